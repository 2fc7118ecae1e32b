/*
 * Draws one post in a side menu: its image, if there is one, above sender, timestamp and text. The
 * same texts are joined into one narration for players who have the screen read to them. Inputs
 * may be plain values or facets, and both take the same path.
 */
import { SideMenu } from '../../../kit/sideMenu/sideMenu';
import { Image } from '../../../primitives/image';
import { Spacing } from '../../../primitives/spacing';
import { Text } from '../../../primitives/text';
import { Mount } from '../../../runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '../../../runtime/facets/hooks';
import { useMappedSettings } from '../../../runtime/facets/mappedSettings';
import { joinNarration } from '../../../runtime/services/narration/narrationReading';
import { useTranslation } from '../../../runtime/services/translation';

interface SideStoryPostContainerProps {
  sender: FacetOr<string>;
  timestamp?: FacetOr<string>;
  /**
   * Shown with preWrap, so its line breaks are kept, and a long word is broken rather than left to
   * overflow.
   */
  content?: FacetOr<string>;
  /** Empty for none. */
  image?: FacetOr<string>;
}

/** Shows what a screen is about, beside what the player does there. */
export function SideStoryPostContainer({
  sender,
  timestamp = '',
  content = '',
  image = '',
}: SideStoryPostContainerProps) {
  const { t } = useTranslation('SideStoryPostContainer');
  // The narration is worked out from all three texts together, with the sender put into the hint.
  // The spacing under the image is mounted with it, so a post without an image has no gap in its
  // place.
  return (
    <SideMenu
      spacingAroundSideMenu={<Spacing size={2} />}
      narrationPrefix={t('.name')}
      narrationRole={t('.role')}
      narrationSuffix={useMappedSettings({ sender, timestamp, content }, (post) =>
        joinNarration([t('.hint', [post.sender]), post.timestamp, post.content]),
      )}
    >
      <Mount when={useFacetMap((address) => address !== '', [], [useFacetWrap(image)])}>
        <SideMenu.Item>
          <Image src={image} aspectRatio={Image.AspectRatio['16:9']} />
        </SideMenu.Item>
        <Spacing size={2} />
      </Mount>
      <SideMenu.Item>
        <Text type="captionShort">{sender}</Text>
        <Text type="captionShort" variant="dimmer">
          {timestamp}
        </Text>
        <Spacing size={2} />
        <Text type="captionLong" overflowWrap="break-word" whiteSpace="preWrap">
          {content}
        </Text>
      </SideMenu.Item>
    </SideMenu>
  );
}
