/*
 * Draws the row under a post or comment with its counts and its buttons for liking, commenting and
 * further options. The list of parts decides what is there, and usePart turns it into both the
 * visibility and the spoken place of each control, so the two can't drift apart. Likes and
 * comments come in as finished texts, and presses go out through the callbacks; the row keeps no
 * state of its own.
 */
import { useRef } from 'react';
import emptyHeart from '#assets/heart-empty.png';
import fullHeart from '#assets/heart-full.png';
import commentsPicture from '#assets/story-comments.png';
import optionsPicture from '#assets/story-options.png';
import { Landmark } from '#focus/engine/landmark';
import { ListItem } from '#kit/lists/listItem';
import { useJoinedNarration } from '#kit/shared/joinedNarration';
import { NarratedBlock } from '#kit/shared/narratedBlock';
import { InteractivePrimitive } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName } from '#primitives/layoutPrimitives';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { entryLikeAlias } from './entryAliases';
import { type EntryPart, placeOfPart } from './entryParts';
import { PostButton, type PostButtonProps, PostPicture } from './postButton';
import './entryRow.css';

/**
 * Each control takes the whole list and not just its own flag, because its spoken place depends on
 * how many others are there.
 */
interface PartProps {
  /** All that is there. */
  parts: Facet<readonly EntryPart[]>;
}

/**
 * With all six parts, 'like' has index 3 and is read as the fourth of six. For a reader who can't
 * like, 'comments' has that index, now as the fourth of four. For a part that isn't there the
 * index is -1 and the place means nothing, so callers must go by isThere before they show
 * anything.
 */
function usePart(parts: Facet<readonly EntryPart[]>, part: EntryPart) {
  const { t } = useTranslation('VelkorsStories.feedPost');
  return {
    t,
    isThere: useFacetMap((all) => all.includes(part), [part], [parts]),
    place: useFacetMap((all) => t('.enumeration', placeOfPart(all, part)), [t, part], [parts]),
  };
}

/**
 * Not a button, yet a stop of its own in the list of parts, so that the number of likes is read
 * out with a place like the other controls.
 */
function LikesCount({ parts, children }: PartProps & { children: Facet<string> }) {
  const { t, isThere, place } = usePart(parts, 'likesCount');
  const narration = useJoinedNarration(t('.likesNarration'), t('.role.textBlock'), place, children);
  return (
    <Mount when={isThere}>
      <NarratedBlock className="entry-row-count" narrationText={narration}>
        <PostPicture src={fullHeart} />
        <Spacing size={1} />
        <Text type="captionShort">{children}</Text>
      </NarratedBlock>
    </Mount>
  );
}

interface CommentsCountProps extends PartProps {
  children: FacetOr<string>;
  onClick(): void;
}

/**
 * Opens the same comments as the button further on. In a narrow layout entryParts leaves this one
 * out, and a post still has the other.
 */
function CommentsCount({ parts, onClick, children }: CommentsCountProps) {
  const { t, isThere, place } = usePart(parts, 'commentsCount');
  // The order of the arguments is the order in which they are read: what it is, its role, its
  // place, the number, and last what a press does.
  const narration = useJoinedNarration(
    t('.commentsNarration'),
    t('.role.button'),
    place,
    children,
    t('.commentsHint'),
  );
  return (
    <Mount when={isThere}>
      <InteractivePrimitive
        className="entry-row-count"
        classNameFocused={focusOutlineClassName}
        inputLegend={t('.viewComments')}
        narrationText={narration}
        onClick={onClick}
      >
        <FocusOutline withoutBorders />
        <Text type="captionShort">{children}</Text>
      </InteractivePrimitive>
    </Mount>
  );
}

/**
 * Leaves out narrationText and hidden, because EntryButton derives both from the parts and a
 * caller could otherwise contradict them.
 */
interface EntryButtonProps extends PartProps, Omit<PostButtonProps, 'narrationText' | 'hidden'> {
  part: EntryPart;
  /** What is read before and after its place in the post. */
  narration: readonly [name: string, hint: FacetOr<string>];
}

/**
 * Shared by like, comments and options, which differ only in the part they stand for and in what
 * they pass through to PostButton.
 */
function EntryButton({ parts, part, narration, ...button }: EntryButtonProps) {
  const { isThere, place } = usePart(parts, part);
  const [name, hint] = narration;
  // The spread comes first, so that the derived hidden and narrationText win over anything in it.
  return (
    <PostButton
      {...button}
      hidden={useFacetMap((isShown) => !isShown, [], [isThere])}
      narrationText={useJoinedNarration(name, place, hint)}
    />
  );
}

/**
 * The hints tell what a press will do, not how things stand: a comment that is already liked gets
 * '.unlikeCommentHint'. Posts and comments have separate texts for both cases.
 */
const likeHints = {
  story: { liked: '.unlikeHint', notLiked: '.likeHint' },
  comment: { liked: '.unlikeCommentHint', notLiked: '.likeCommentHint' },
} as const;

/**
 * The parts should come from the same state as isComment: the parts say which buttons are there,
 * while isComment picks their alias and their hints.
 */
export interface EntryRowProps extends PartProps {
  /** Of the post or comment in its list, from 0. */
  index: number;
  isComment: boolean;
  isSmall: boolean;
  totalComments: FacetOr<string>;
  totalLikes: Facet<string>;
  /**
   * Drives the heart, the caption, the role and the hint of the like button together, so a change
   * shows in all of them.
   */
  hasLiked: Facet<boolean>;
  openCommentsCallback(): void;
  toggleLikeCallback(): void;
  openOptionsCallback(): void;
}

/** What others think of a post or comment, and what the player can do about it. */
export function EntryRow({
  parts,
  index,
  isComment,
  isSmall,
  totalComments,
  totalLikes,
  hasLiked,
  openCommentsCallback,
  toggleLikeCallback,
  openOptionsCallback,
}: EntryRowProps) {
  const { t } = useTranslation('VelkorsStories.feedPost');
  const rowRef = useRef<HTMLElement>(null);
  const button = t('.role.button');
  // The focus is sent to an entry by this name, so it depends on the entry's place and not on its
  // id: the post at index 2 answers to 'story-entry-like-2'. An entry that moves up the list takes
  // over the name of the place it comes to.
  const alias = entryLikeAlias(isComment ? 'comment' : 'story', index);
  // Has two uses below: it switches the landmark's focus control off, and it decides which button
  // bears the alias. At most one of them may have it, or a focus sent there would have two
  // targets.
  const canLike = useFacetMap((all) => all.includes('like'), [], [parts]);
  // Follows hasLiked, so the hint turns around after a press without the row being told
  // separately.
  const likeHint = useFacetMap(
    (isLiked) => t(likeHints[isComment ? 'comment' : 'story'][isLiked ? 'liked' : 'notLiked']),
    [t, isComment],
    [hasLiked],
  );
  // The controls are drawn in the order in which entryParts lists them. Moving one here without
  // moving it there would make the spoken places wrong. The content is drawn outside this row but
  // counts as the first part, so nothing here is read as the first.
  return (
    <ListItem small={isSmall}>
      {/* alone at the side, the button for comments lies too far from the way down */}
      <Landmark containerRef={rowRef} focusControlDisabled={canLike}>
        <fast-div ref={rowRef} className="entry-row">
          <fast-div className="entry-row-counts">
            <LikesCount parts={parts}>{totalLikes}</LikesCount>
            <CommentsCount parts={parts} onClick={openCommentsCallback}>
              {totalComments}
            </CommentsCount>
          </fast-div>
          <NarrationGroup text={joinNarration([t('.postActions'), t('.postActionsRole')])}>
            <fast-div className="entry-row-buttons">
              <EntryButton
                parts={parts}
                part="like"
                gamepadAlias={alias}
                picture={useFacetMap((isLiked) => (isLiked ? fullHeart : emptyHeart), [], [hasLiked])}
                caption={useFacetMap((isLiked) => t(isLiked ? '.liked' : '.like'), [t], [hasLiked])}
                inputLegend={t('.like')}
                narration={[joinNarration([t('.like'), button]), likeHint]}
                role={useFacetMap((isLiked) => (isLiked ? 'primary' : 'neutral'), [], [hasLiked])}
                isSelected={hasLiked}
                onClick={toggleLikeCallback}
              />
              <EntryButton
                parts={parts}
                part="comments"
                // for who only reads, the focus that is sent to a post comes here
                gamepadAlias={useFacetMap(
                  (isLikeThere) => (isLikeThere ? undefined : alias),
                  [alias],
                  [canLike],
                )}
                picture={commentsPicture}
                caption={t('.comments')}
                inputLegend={t('.viewComments')}
                narration={[joinNarration([t('.comments'), button]), t('.commentsHint')]}
                onClick={openCommentsCallback}
              />
              <EntryButton
                parts={parts}
                part="options"
                picture={optionsPicture}
                caption={t('.options')}
                inputLegend={t('.options')}
                narration={[joinNarration([t('.options'), button, t('.collapsed')]), t('.optionsHint')]}
                onClick={openOptionsCallback}
              />
            </fast-div>
          </NarrationGroup>
        </fast-div>
      </Landmark>
    </ListItem>
  );
}
