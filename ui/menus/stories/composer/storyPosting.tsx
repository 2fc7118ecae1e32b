import { useContext } from 'react';
import { ShowWhile } from '#kit/messages/showWhile';
import { useSnackbar } from '#kit/shared/snackbar';
import { PostStatus } from '#runtime/catalogue/enums';
import {
  velkorsStoriesActionsFacet,
  velkorsStoriesPersistentDataFacet,
  velkorsStoriesStoriesFacet,
  velkorsStoriesVelkorDataFacet,
} from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { RouterHistoryContext, useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { PostStatusModals } from '../postStatusModals';
import { isPosting } from '../statuses';
import { comesFromScreenshot, stepsBack } from './newStory';
import { PostingStoryErrorModal, PostingStoryModal } from './postingStoryModals';

export const usePostStoryStatus = (): Facet<PostStatus> =>
  useFacetMap(({ postStoryStatus }) => postStoryStatus, [], [useSharedFacet(velkorsStoriesStoriesFacet)]);

/** The game is at it, or the screen is about to be left. */
export const useIsPostingStory = (): Facet<boolean> =>
  useFacetMap((status) => isPosting(status) || status === PostStatus.Success, [], [usePostStoryStatus()]);

/** Tells how the posting of a story goes, and leaves the screen once it is posted. */
export function StoryPosting() {
  const { t } = useTranslation('VelkorsStories');
  const { go } = useRouterApi();
  const notify = useSnackbar();
  const status = usePostStoryStatus();
  const actions = useSharedFacet(velkorsStoriesActionsFacet);
  const clear = useFacetCallback((service) => () => service.clearPostStoryStatus(), [], [actions]);
  const finish = useFacetCallback(
    ({ list }, { name }, unsent) =>
      () => {
        if (comesFromScreenshot(list)) notify(t('.postedTo', [name]));
        clear();
        unsent.postInProgressBody = '';
        unsent.storyScreenshotSelectionFilePath = '';
        unsent.newPostAvailable = true;
        go(stepsBack(list));
      },
    [t, notify, clear, go],
    [
      useContext(RouterHistoryContext),
      useSharedFacet(velkorsStoriesVelkorDataFacet),
      useSharedFacet(velkorsStoriesPersistentDataFacet),
    ],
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
      <ShowWhile is={useIsPostingStory()} behind>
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
