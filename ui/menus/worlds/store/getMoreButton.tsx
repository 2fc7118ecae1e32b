/*
 * Draws one wide pressable card with a picture, a title and a smaller line of text, and leaves it
 * to the caller what a press does.
 */
import marketplaceIcon from '#assets/marketplace-icon.png';
import { Pressable } from '#controls/pressable/pressable';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { useTranslation } from '#runtime/services/translation';
import './getMoreButton.css';

/**
 * Both texts are shown and narrated as given, so they have to be translated already.
 */
interface GetMoreButtonProps {
  titleText: string;
  bodyText: string;
  onClick(): void;
}

/** The way into the store, at the end of what the player has. */
export function GetMoreButton({ titleText, bodyText, onClick }: GetMoreButtonProps) {
  // This scope supplies only the input legend and the word for the button. The narration puts that
  // word between the title and the body, so a listener learns what can be pressed before the
  // details follow.
  const { t } = useTranslation('GetMoreButton');
  return (
    <Pressable
      variant="neutral"
      reflection="bevel"
      delayedClick
      inputLegend={t('.inputLegend')}
      narrationText={`${titleText} . ${t('.buttonNarration')} , ${bodyText}`}
      onClick={onClick}
    >
      <fast-div className="get-more-button">
        <Image src={marketplaceIcon} width="4.8rem" height="4.8rem" imageRendering="pixelated" />
        <Spacing size={3} />
        <fast-div className="get-more-button-texts">
          <Text type="body">{titleText}</Text>
          <Text type="captionShort" variant="dimmer">
            {bodyText}
          </Text>
        </fast-div>
      </fast-div>
    </Pressable>
  );
}
