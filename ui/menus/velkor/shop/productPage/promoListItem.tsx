/*
 * Shows a small picture beside a title and a text, in a card that can take focus. The narration
 * joins title, role, place in the list and text in that order. Title, text and image may be
 * facets, so the narration is joined by a hook.
 */
import { useJoinedNarration } from '#kit/shared/joinedNarration';
import { placeInList } from '#kit/shared/placeInList';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { FacetOr } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { InfoCard } from './infoCard';
import './promoListItem.css';

interface PromoListItemProps {
  title: FacetOr<string>;
  text: FacetOr<string>;
  image: FacetOr<string>;
  index?: number;
  maxIndex?: number;
}

/**
 * The same 16:9 shape as the other product pictures: 128 / 72 = 16 / 9.
 */
const pictureSize = { width: 128, height: 72 };

/** One good thing about the product. */
export function PromoListItem({ title, text, image, index = -1, maxIndex = -1 }: PromoListItemProps) {
  const { t } = useTranslation('PromoListItem');
  // Tests against zero and not for truthiness, because index 0 is the first item. If either number
  // is left at its default of -1, the place is not narrated.
  const hasPlace = index >= 0 && maxIndex >= 0;
  return (
    <InfoCard
      narrationText={useJoinedNarration(
        title,
        t('.role'),
        hasPlace && t('.enumeration', placeInList(index, maxIndex)),
        text,
      )}
    >
      <fast-div className="promo-list-item">
        <fast-div className="promo-list-item-picture">
          <Image src={image} aspectRatio={pictureSize} imageRendering="pixelated" />
        </fast-div>
        <fast-div className="promo-list-item-texts">
          <Text type="body">{title}</Text>
          <Spacing size={2} />
          <Text type="captionLong" variant="dimmer">
            {text}
          </Text>
        </fast-div>
      </fast-div>
    </InfoCard>
  );
}
