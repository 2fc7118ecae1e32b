import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { StoryPlayer } from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { MemberPicture } from '../members/memberPicture';
import { PostHeader } from './postBox';
import './writtenPost.css';

interface WrittenPostProps {
  author: Facet<StoryPlayer>;
  timePosted: Facet<string>;
  body: Facet<string>;
  /** Empty for none. */
  image: Facet<string>;
  isUnread?: FacetOr<boolean>;
}

/** Who wrote a post or comment, when, and all of it. */
export function WrittenPost({ author, timePosted, body, image, isUnread }: WrittenPostProps) {
  const { border } = useColorTokens('neutral');
  return (
    <>
      <MemberPicture member={author} />
      <Spacing size={4} />
      <fast-div className="written-post">
        <PostHeader
          title={useFacetMap(({ callsign }) => callsign, [], [author])}
          timePosted={timePosted}
          isUnread={isUnread}
        />
        <Mount when={useFacetMap(Boolean, [], [image])}>
          <Spacing size={2} />
          <fast-div className={joinClassNames('written-post-picture', border.base)}>
            <Image src={image} aspectRatio={Image.AspectRatio['16:9']} />
          </fast-div>
        </Mount>
        <Mount when={useFacetMap(Boolean, [], [body])}>
          <Spacing size={2} />
          <Text type="paragraphs" role="neutral80" overflowWrap="break-word" whiteSpace="preWrap">
            {body}
          </Text>
        </Mount>
      </fast-div>
    </>
  );
}
