import { useCallback, useRef } from 'react';
import { ShowWhile } from '#kit/messages/showWhile';
import { HardcoreModeWorldWarningModal } from '#menus/shared/dialogs/hardcoreModeWorldWarningModal';
import { ContactingVelkorsModal } from '#menus/shared/dialogs/velkorServiceModals';
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { untilGivenUp, useSendOnce } from '#menus/shared/sendOnce';
import { joinedVelkorId } from '#menus/velkor/join/joinedVelkor';
import { VelkorJoinErrorModals } from '#menus/velkor/join/velkorJoinErrorModals';
import { newForEachVisit } from '#router/newForEachVisit';
import { path } from '#router/routePatterns';
import { JoinVelkorSource, TaskState } from '#runtime/catalogue/enums';
import { notificationOptionsFacet } from '#runtime/catalogue/messages';
import { networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { velkorsStoriesActionsFacet, velkorsStoriesVelkorDataFacet } from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { LONGEST_SILENCE_MS, useReply } from '#runtime/services/reply';
import { useIsOnScreen, useRouterApi } from '#runtime/services/routing';
import { useVisitEffect } from '#runtime/services/visit';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { MissingVelkorModal } from '../missingVelkorModal';
import { useVelkorsStoriesSettingsInit } from '../settings/settingsInit';
import { VelkorStoryShareLinkModal } from './velkorStoryShareLinkModal';

/** Who has joined is in the world by then, and may come back from there. */
const WAY_INTO_WORLD_MS = 5000;

/** True for a while after each join that succeeds, as long as the screen stays. */
function useHasJustJoined(): Facet<boolean> {
  const [hasJustJoined, setHasJustJoined] = useFacetState(false);
  // the end of an earlier join may still stand there
  const wasDone = useRef(true);
  useFacetEffect(
    (isDone, isOnScreen) => {
      const isNews = isOnScreen && isDone && !wasDone.current;
      wasDone.current = isDone;
      setHasJustJoined(isNews);
      if (!isNews) return undefined;
      const end = setTimeout(() => setHasJustJoined(false), WAY_INTO_WORLD_MS);
      return () => clearTimeout(end);
    },
    [setHasJustJoined],
    [
      useFacetMap(
        ({ joinVelkorTaskState }) => joinVelkorTaskState === TaskState.DONE,
        [],
        [useSharedFacet(networkWorldJoinerFacet)],
      ),
      useIsOnScreen(),
    ],
  );
  return hasJustJoined;
}

/** Where the link to a Velkor leads that somebody has shared: into its world or to its stories. */
export const VelkorsStoryShareLinkModalRoute = newForEachVisit(() => {
  const { goBack, replace } = useRouterApi();
  const velkorId = useRouteVelkorId();
  // until then it may be about another Velkor
  const [velkor, awaitVelkor] = useReply(useSharedFacet(velkorsStoriesVelkorDataFacet), LONGEST_SILENCE_MS);
  useVelkorsStoriesSettingsInit(awaitVelkor);
  const question = VelkorStoryShareLinkModal.useModal();
  const warning = HardcoreModeWorldWarningModal.useModal();
  const ask = useCallback(() => {
    warning.hide();
    question.show();
  }, [warning, question]);
  // also on the way back, or there would be no way out
  useVisitEffect(ask, [ask], []);

  const joiner = useSharedFacet(networkWorldJoinerFacet);
  const [sendOnce, isJoinAwaited] = useSendOnce(joiner, untilGivenUp);
  const join = useFacetCallback(
    (actions, id) => () =>
      sendOnce(() => {
        joinedVelkorId.set(id);
        actions.joinVelkorFromInvite();
      }),
    [sendOnce],
    [useSharedFacet(velkorsStoriesActionsFacet), velkorId],
  );
  const playNow = useFacetCallback(
    (current, { doNotShowHardcoreModeWarning }) =>
      () => {
        if (current?.isHardcore && !doNotShowHardcoreModeWarning) {
          question.hide();
          warning.show();
        } else join();
      },
    [question, warning, join],
    [velkor, useSharedFacet(notificationOptionsFacet)],
  );
  const openStories = useFacetCallback(
    (id) => () => {
      question.hide();
      replace(path`/velkors-story-entry-route/feed/${id}`);
    },
    [question, replace],
    [velkorId],
  );
  // a join of another Velkor may never end
  const isJoining = useFacetMap(
    ({ joinVelkorTaskState }, joinedId, id) => joinVelkorTaskState === TaskState.RUNNING && joinedId === id,
    [],
    [joiner, joinedVelkorId, velkorId],
  );
  // until the join has led into the world, or nowhere
  const isWaiting = useFacetMap(
    (current, isAwaited, joins, hasJustJoined) =>
      !current || current.isFetchingVelkorWorld || isAwaited || joins || hasJustJoined,
    [],
    [velkor, isJoinAwaited, isJoining, useHasJustJoined()],
  );
  const isAsked = useFacetMap(
    (current, isVisible, waits) => isVisible && current?.isVelkorWorldValid === true && !waits,
    [],
    [velkor, question.isVisible, isWaiting],
  );
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <ShowWhile is={isWaiting}>
        <ContactingVelkorsModal onClickClose={goBack} />
      </ShowWhile>
      <Mount when={useFacetMap((current) => current !== undefined, [], [velkor])}>
        <MissingVelkorModal />
      </Mount>
      <ShowWhile is={isAsked}>
        <VelkorStoryShareLinkModal.Component playNow={playNow} openStories={openStories} />
      </ShowWhile>
      <ShowWhile is={warning.isVisible}>
        <HardcoreModeWorldWarningModal.Component
          onSubmit={join}
          onCancel={() => {
            warning.hide();
            replace('/play/all');
          }}
        />
      </ShowWhile>
      <VelkorJoinErrorModals velkorConnectionFlow={JoinVelkorSource.InviteLink} />
    </SemanticTokenCollectionProvider>
  );
});
