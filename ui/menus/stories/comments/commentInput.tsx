/*
 * Shows a text field with a button and posts what was written as a comment on the story given by
 * postId. The draft lives in shared persistent data: typing goes there through setText and comes
 * back as text. Posting writes the story id into the same data and calls the service, whose answer
 * arrives as postCommentStatus. That status locks the field while posting, empties the draft on
 * success and feeds the dialogs, which get clear as their way to close.
 */
import { useRef } from 'react';
import { TextField } from '#controls/textField/textField';
import { Landmark } from '#focus/engine/landmark';
import { ProfanityWarningModalRoute, useProfanityCheck } from '#kit/messages/profanityCheck';
import { useJoinedNarration } from '#kit/shared/joinedNarration';
import { placeInList } from '#kit/shared/placeInList';
import { PostingCommentFailedModal } from '#menus/shared/dialogs/velkorServiceModals';
import { useSendOnce } from '#menus/shared/sendOnce';
import { PostStatus } from '#runtime/catalogue/enums';
import {
  velkorsStoriesActionsFacet,
  velkorsStoriesCommentsFacet,
  velkorsStoriesPersistentDataFacet,
} from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet, useSharedFacetPropSetter } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { PostStatusModals } from '../postStatusModals';
import { isPosting } from '../statuses';

const MAX_LENGTH = 350;
/**
 * The comments screen delegates its focus to the landmark with this alias.
 */
export const commentInputAlias = 'comments-text-box';
/**
 * Comment entries name this alias as the place for focus once their list is empty.
 */
export const commentFieldAlias = 'comments-text-field';

interface CommentInputProps {
  /** The story that the comment is about. */
  postId: Facet<string>;
}

/** Where the player writes a comment. The game keeps it until it is posted. */
export function CommentInput({ postId }: CommentInputProps) {
  const { t } = useTranslation('VelkorsStories.CommentsScreen');
  const ref = useRef<HTMLElement>(null);
  const actions = useSharedFacet(velkorsStoriesActionsFacet);
  const unsent = useSharedFacet(velkorsStoriesPersistentDataFacet);
  const text = useFacetMap(({ commentInProgressBody }) => commentInProgressBody, [], [unsent]);
  const setText = useSharedFacetPropSetter(velkorsStoriesPersistentDataFacet, 'commentInProgressBody');
  const comments = useSharedFacet(velkorsStoriesCommentsFacet);
  const status = useFacetMap(({ postCommentStatus }) => postCommentStatus, [], [comments]);
  // isAnswerDue stands beside the status further down, because a comment that was just sent may
  // not be reported as posting yet, and the field has to be locked in that gap too.
  const [sendOnce, isAnswerDue] = useSendOnce(comments);
  const isDisabled = useFacetMap(
    (written, current) => written === '' || isPosting(current),
    [],
    [text, status],
  );
  const [check, warning] = useProfanityCheck(false);
  const post = useFacetCallback(
    (service, data, id) => () => {
      // The text is checked on the press as well as on blur. Anything but VALID ends here, before
      // sendOnce, so the draft stays as it is and can be changed.
      if (check(data.commentInProgressBody, () => {}) !== TextField.ValidationResult.VALID) return;
      sendOnce(() => {
        // the comments of another story may have been opened since
        data.currentStoryId = id;
        // postComment takes no arguments, so the story id has to be in the shared data before this
        // call.
        service.postComment();
      });
    },
    [check, sendOnce],
    [actions, unsent, postId],
  );
  const clear = useFacetCallback((service) => () => service.clearPostCommentStatus(), [], [actions]);
  // The draft is emptied on Success and not on the press, so a comment that was refused keeps its
  // text and can be sent again once its dialog is closed.
  useFacetEffect(
    (isPosted) => {
      if (!isPosted) return;
      setText('');
      clear();
    },
    [setText, clear],
    [useFacetMap((current) => current === PostStatus.Success, [], [status])],
  );
  // Field and button are narrated as places 0 and 1 of two, which is heard as "1 of 2" and "2 of
  // 2". The field reads out its text, or a hint while that is empty. The comparison with false
  // keeps the button secondary until it is known to be enabled.
  return (
    <Landmark containerRef={ref} alias={commentInputAlias}>
      <fast-div ref={ref}>
        <TextField.WithButton
          gamepadAlias={commentFieldAlias}
          placeholder={t('.writeYourComment')}
          maxLength={MAX_LENGTH}
          value={text}
          // what is typed meanwhile would go with the posted text
          textDisabled={useFacetMap(
            (isSent, current) => isSent || isPosting(current),
            [],
            [isAnswerDue, status],
          )}
          narrationOverride={useJoinedNarration(
            t('.writeYourComment'),
            t('.inputField'),
            t('.enumeration', placeInList(0, 2)),
            useFacetMap((written) => written || t('.inputFieldHint'), [t], [text]),
            useFacetMap((isOff) => isOff && t('.textFieldEmptyStateNarration'), [t], [isDisabled]),
          )}
          onChange={setText}
          onBlur={check}
          buttonText={t('.post')}
          buttonInputLegend={t('.select')}
          buttonVariant={useFacetUnwrap(isDisabled) === false ? 'primary' : 'secondary'}
          buttonDisabled={isDisabled}
          buttonNarrationHint={t('.enumeration', placeInList(1, 2))}
          buttonOnClick={post}
        />
      </fast-div>
      <Mount when={warning.isVisible}>
        <ProfanityWarningModalRoute.Component onClose={warning.hide} />
      </Mount>
      <PostStatusModals
        status={status}
        failure={<PostingCommentFailedModal.Component onClickClose={clear} />}
        onCloseRateLimit={clear}
      />
    </Landmark>
  );
}
