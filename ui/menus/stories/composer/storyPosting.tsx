/*
 * Follows the game's post status and brings a story to its end. usePostStoryStatus passes on what
 * belongs to this visit, and its result goes to StoryPosting, which shows the loading message or
 * the failure and, on Success, runs finish: notice, clearing, emptying the story, then leaving. A
 * story may succeed while another screen is in front or after the player has left, so emptying it
 * does not wait for the screen, and the next visit makes up for it if no composer was there.
 */
import { useContext, useRef } from 'react';
import { ShowWhile } from '#kit/messages/showWhile';
import { useSnackbar } from '#kit/shared/snackbar';
import { PostStatus } from '#runtime/catalogue/enums';
import {
  type VelkorsStoriesPersistentDataData,
  velkorsStoriesActionsFacet,
  velkorsStoriesPersistentDataFacet,
  velkorsStoriesStoriesFacet,
  velkorsStoriesVelkorDataFacet,
} from '#runtime/catalogue/velkorStories';
import {
  useFacetCallback,
  useFacetEffect,
  useFacetLayoutEffect,
  useFacetMap,
  useFacetState,
} from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { RouterHistoryContext, useRouterApi } from '#runtime/services/routing';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useTranslation } from '#runtime/services/translation';
import { useOncePerVisit, useUntilShown, useVisitEffect } from '#runtime/services/visit';
import { PostStatusModals } from '../postStatusModals';
import { isAboutToEnd, isPosting } from '../statuses';
import { comesFromScreenshot, stepsBack } from './newStory';
import { PostingStoryErrorModal, PostingStoryModal } from './postingStoryModals';

/** The next story begins empty, and the feed shows the posted one. */
function endStory(unsent: VelkorsStoriesPersistentDataData): void {
  unsent.postInProgressBody = '';
  unsent.storyScreenshotSelectionFilePath = '';
  unsent.newPostAvailable = true;
}

/** How the posting of the story goes. What had ended before the player came was about another one. */
export function usePostStoryStatus(): Facet<PostStatus> {
  const stories = useSharedFacet(velkorsStoriesStoriesFacet);
  const [status, setStatus] = useFacetState(PostStatus.Idle);
  const isOfThisVisit = useRef(false);
  useFacetLayoutEffect(
    ({ postStoryStatus }) => {
      // Once true it stays true. If the first status seen is Success, nothing is passed on and
      // status stays Idle; after Idle or a running post, the Success that follows gets through.
      isOfThisVisit.current ||= postStoryStatus === PostStatus.Idle || isPosting(postStoryStatus);
      if (isOfThisVisit.current) setStatus(postStoryStatus);
    },
    [setStatus],
    [stories],
  );
  useOncePerVisit(
    (_visit, { postStoryStatus }, service, unsent) => {
      // The effect above has to have set the flag by now, or a story of this visit would be
      // cleared as an old one.
      if (isOfThisVisit.current) return true;
      // A failed story is cleared as well but keeps its text, so the player can try again.
      service.clearPostStoryStatus();
      // the player had left before it was posted
      if (postStoryStatus === PostStatus.Success) endStory(unsent);
      return true;
    },
    [],
    [stories, useSharedFacet(velkorsStoriesActionsFacet), useSharedFacet(velkorsStoriesPersistentDataFacet)],
  );
  return status;
}

interface PostingProps {
  /**
   * Has to be the result of usePostStoryStatus: the game's own status could still hold the Success
   * of an earlier story and run finish for it.
   */
  status: Facet<PostStatus>;
}

/** Tells how the posting of a story goes, and leaves the screen once it is posted. */
export function StoryPosting({ status }: PostingProps) {
  const { t } = useTranslation('VelkorsStories');
  const { go } = useRouterApi();
  const notify = useSnackbar();
  const actions = useSharedFacet(velkorsStoriesActionsFacet);
  const clear = useFacetCallback((service) => () => service.clearPostStoryStatus(), [], [actions]);
  const history = useContext(RouterHistoryContext);
  const leave = useFacetCallback(
    ({ list }) =>
      () =>
        go(stepsBack(list)),
    [go],
    [history],
  );
  const velkorName = useRef('');
  // a link may open another Velkor before the story is posted
  useVisitEffect(
    (_visit, { name }) => {
      velkorName.current = name;
    },
    [],
    [useSharedFacet(velkorsStoriesVelkorDataFacet)],
  );
  const untilShown = useUntilShown();
  const finish = useTaskRunner(
    ({ list }, unsent) =>
      function* () {
        if (comesFromScreenshot(list)) notify(t('.postedTo', [velkorName.current]));
        clear();
        endStory(unsent);
        // go counts from the current entry, so leaving has to wait until this screen is in front;
        // otherwise it would take the player away from another one.
        yield untilShown;
        leave();
      },
    [t, notify, clear, untilShown, leave],
    [history, useSharedFacet(velkorsStoriesPersistentDataFacet)],
  );
  useFacetEffect(
    (isPosted) => {
      if (isPosted) finish();
    },
    [finish],
    [useFacetMap((current) => current === PostStatus.Success, [], [status])],
  );
  return (
    <>
      <ShowWhile is={useFacetMap(isAboutToEnd, [], [status])} behind>
        <PostingStoryModal />
      </ShowWhile>
      <PostStatusModals
        status={status}
        failure={<PostingStoryErrorModal.Component onClose={clear} />}
        onCloseRateLimit={clear}
      />
    </>
  );
}
