/*
 * Builds a side menu from one post: an optional picture on top, then sender, time and text. The
 * same sender, time and text are also joined into the narration, so a reader hears what the menu
 * shows. The container type decides only how the picture is framed.
 */
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { joinClassNames } from '#runtime/renderer/classNames';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { EventPicture } from './eventPicture';
import './sideStoryPostContainer.css';

/** How a post's picture is shown. */
export enum StoryPostContainerType {
  /**
   * The default, and the one type that puts a border around the picture.
   */
  STORY = 0,
  MEDIUM_EVENT = 1,
  LARGE_EVENT = 2,
}

/**
 * `src` may stay a facet, but `type` is a plain value, because the branches in `Picture` need it
 * while rendering. The caller unwraps it first.
 */
interface PictureProps {
  src: FacetOr<string>;
  type: StoryPostContainerType;
}

/**
 * Medium events go to `EventPicture`; the other two share one 16:9 image, which a large event
 * shows bare and a story shows inside a bordered box. A new type without a branch of its own would
 * be drawn like a story.
 */
function Picture({ src, type }: PictureProps) {
  const { border } = useColorTokens('neutral');
  if (type === StoryPostContainerType.MEDIUM_EVENT) return <EventPicture src={src} />;
  const picture = <Image src={src} aspectRatio={Image.AspectRatio['16:9']} />;
  if (type === StoryPostContainerType.LARGE_EVENT) return picture;
  return <fast-div className={joinClassNames('side-story-picture', border.base)}>{picture}</fast-div>;
}

interface SideStoryPostContainerProps {
  sender: FacetOr<string>;
  timestamp?: FacetOr<string>;
  /**
   * Shown with its own line breaks kept, and long words are broken so that they fit the menu.
   */
  content?: FacetOr<string>;
  /** Empty for none. */
  image?: FacetOr<string>;
  containerType?: FacetOr<StoryPostContainerType>;
}

/** Shows what a screen is about, beside what the player does there. */
export function SideStoryPostContainer({
  sender,
  timestamp = '',
  content = '',
  image = '',
  containerType = StoryPostContainerType.STORY,
}: SideStoryPostContainerProps) {
  // `t` is also a dependency of the mapped narration below, so another translation rebuilds the
  // spoken text.
  const { t } = useTranslation('SideStoryPostContainer');
  // The picture's item and the spacing after it are mounted together, so an empty `image` leaves
  // no gap above the sender.
  return (
    <SideMenu
      flexShrinkWrapper
      spacingAroundSideMenu={<Spacing size={2} />}
      narrationPrefix={t('.name')}
      narrationRole={t('.role')}
      narrationSuffix={useMapped(
        (name, time, text) => joinNarration([t('.hint', [name]), time, text]),
        [t],
        [sender, timestamp, content],
      )}
    >
      <Mount when={useFacetMap((address) => address !== '', [], [useFacetWrap(image)])}>
        <SideMenu.Item>
          <UnwrapFacet data={useFacetWrap(containerType)}>
            {(type) => <Picture src={image} type={type} />}
          </UnwrapFacet>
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
