import type { ReactNode } from 'react';
import { FocusGroup } from '#focus/focusGroup';
import { Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetUnwrap, useFacetWrap } from '#runtime/facets/hooks';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { entryParts } from './entryParts';
import { EntryRow, type EntryRowProps } from './entryRow';

interface StoryEntryFrameProps
  extends Pick<
    EntryRowProps,
    'index' | 'totalLikes' | 'hasLiked' | 'toggleLikeCallback' | 'openOptionsCallback'
  > {
  /** What was written, or what happened. */
  content: ReactNode;
  /** A comment has none. */
  totalComments?: FacetOr<string>;
  hideLikes: FacetOr<boolean>;
  /** The player can open the comments, and no more. */
  readOnly?: FacetOr<boolean>;
  openCommentsCallback?(): void;
}

/** A post or comment with what belongs to it. */
export function StoryEntryFrame({
  content,
  totalComments = '',
  hideLikes,
  readOnly = false,
  openCommentsCallback = () => {},
  ...row
}: StoryEntryFrameProps) {
  const isComment = totalComments === '';
  const isNarrow = useBreakpoint() === 'narrow';
  const isReadOnly = useFacetWrap(readOnly);
  const parts = useFacetMap(
    (hidesLikes, onlyReads) =>
      entryParts({ isComment, hasLikes: !hidesLikes, isReadOnly: onlyReads, isNarrow }),
    [isComment, isNarrow],
    [useFacetWrap(hideLikes), isReadOnly],
  );
  return (
    <>
      <FocusGroup>{content}</FocusGroup>
      <Mount when={useFacetMap((all) => all.length > 1, [], [parts])}>
        <EntryRow
          {...row}
          parts={parts}
          isComment={isComment}
          isSmall={useFacetUnwrap(isReadOnly) === true && isComment}
          totalComments={totalComments}
          openCommentsCallback={openCommentsCallback}
        />
      </Mount>
    </>
  );
}
