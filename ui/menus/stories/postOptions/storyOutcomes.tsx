/*
 * Watches the statuses that the service keeps on a post or comment and turns each ending into a
 * dialog or a short notice. A status stays on the item until it is cleared, so each way out of a
 * notice here ends in a clear command, or the same ending would be told again. Rate limits of
 * several options share one dialog, while the other endings have their own.
 */
import { ShowWhile } from '#kit/messages/showWhile';
import { useSnackbar } from '#kit/shared/snackbar';
import { VelkorRateLimitModal } from '#menus/shared/dialogs/velkorServiceModals';
import { PostStatus } from '#runtime/catalogue/enums';
import {
  type StoryComment,
  type StoryPost,
  velkorsStoriesActionsFacet,
} from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { useVisitEffect } from '#runtime/services/visit';
import { hasPostFailed, isPosting, isRateLimited } from '../statuses';
import { ReportResultModal, StoryDeleteFailedModal, StoryNotifyFailedModal } from './storyDialogs';

/** What can come of an option, and the command with which the player has taken note of it. */
const clearCommands = {
  deleteStatus: 'clearDeleteStatus',
  reportToClubOwnerStatus: 'clearReportToClubOwnerStatus',
  reportToZellStatus: 'clearReportToZellStatus',
} as const;
/**
 * Adding an outcome takes a line in clearCommands and a place in ofPosts or ofComments; without
 * the latter its rate limit is neither shown nor cleared.
 */
type Outcome = keyof typeof clearCommands;

const ofPosts: readonly Outcome[] = ['reportToClubOwnerStatus', 'reportToZellStatus'];
/**
 * A comment adds its deletion to what a post has, so a rate limited deletion opens the shared
 * dialog here for comments but not for posts.
 */
const ofComments: readonly Outcome[] = ['deleteStatus', ...ofPosts];

/**
 * Success and failure both count as an answer. A rate limit doesn't, because the shared dialog
 * tells of it and two dialogs would otherwise open for one status.
 */
const hasAnswer = (status: PostStatus) =>
  status !== PostStatus.Idle && !isPosting(status) && !isRateLimited(status);

interface StoryOutcomesProps {
  item: Facet<StoryPost | StoryComment>;
  /** The feed itself tells of a post that wasn't deleted. */
  isComment?: boolean;
}

/** Tells how the options of a post or comment have ended. */
export function StoryOutcomes({ item, isComment = false }: StoryOutcomesProps) {
  const { t } = useTranslation('VelkorsStories.feedPost');
  const showNotice = useSnackbar();
  const outcomes = isComment ? ofComments : ofPosts;
  const clear = useFacetCallback(
    ({ id }, actions) =>
      (outcome: Outcome) =>
        actions[clearCommands[outcome]](id),
    [],
    [item, useSharedFacet(velkorsStoriesActionsFacet)],
  );
  const clearRateLimits = useFacetCallback(
    (current) => () => {
      // One dialog may stand for several options, so closing it clears all that are limited. If
      // both reports are limited, both are cleared; if one has failed instead, it keeps its status
      // and its own dialog.
      for (const outcome of outcomes.filter((each) => isRateLimited(current[each]))) clear(outcome);
    },
    [outcomes, clear],
    [item],
  );
  const ownerStatus = useFacetMap((current) => current.reportToClubOwnerStatus, [], [item]);
  const reportStatus = useFacetMap((current) => current.reportToZellStatus, [], [item]);
  useVisitEffect(
    (_visit, status) => {
      // Failures and rate limits have dialogs below whose closing clears them. Success has only a
      // passing notice, so this effect must clear it by itself.
      if (status !== PostStatus.Success) return;
      showNotice(t('.options.notify.toast'));
      clear('reportToClubOwnerStatus');
    },
    [t, showNotice, clear],
    [ownerStatus],
  );
  // The conditions are independent, so two different endings, such as a failed notification and an
  // answered report, can both have their dialog at once.
  return (
    <>
      <ShowWhile
        is={useFacetMap(({ deleteStatus }) => isComment && hasPostFailed(deleteStatus), [isComment], [item])}
      >
        <StoryDeleteFailedModal.Component isCommentOptions onClose={() => clear('deleteStatus')} />
      </ShowWhile>
      <ShowWhile is={useFacetMap(hasPostFailed, [], [ownerStatus])}>
        <StoryNotifyFailedModal.Component onClose={() => clear('reportToClubOwnerStatus')} />
      </ShowWhile>
      <ShowWhile
        is={useFacetMap(
          (current) => outcomes.some((outcome) => isRateLimited(current[outcome])),
          [outcomes],
          [item],
        )}
      >
        <VelkorRateLimitModal.Component onClickClose={clearRateLimits} />
      </ShowWhile>
      <ShowWhile is={useFacetMap(hasAnswer, [], [reportStatus])}>
        <ReportResultModal.Component
          reportStatus={reportStatus}
          onClose={() => clear('reportToZellStatus')}
        />
      </ShowWhile>
    </>
  );
}
