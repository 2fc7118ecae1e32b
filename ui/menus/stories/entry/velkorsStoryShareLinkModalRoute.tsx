import { useCallback } from 'react';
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
import { type NetworkWorldJoinerData, networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { velkorsStoriesActionsFacet, velkorsStoriesVelkorDataFacet } from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useVisitEffect } from '#runtime/services/visit';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { MissingVelkorModal } from '../missingVelkorModal';
import { useVelkorsStoriesSettingsInit } from '../settings/settingsInit';
import { VelkorStoryShareLinkModal } from './velkorStoryShareLinkModal';

const joining = {
  ...untilGivenUp,
  // who has joined is led into the world soon, and may come back from there
  isAnswer: ({ joinVelkorTaskState: state }: NetworkWorldJoinerData) =>
    state !== TaskState.RUNNING && state !== TaskState.DONE,
};

/** Where the link to a Velkor leads that somebody has shared: into its world or to its stories. */
export const VelkorsStoryShareLinkModalRoute = newForEachVisit(() => {
  useVelkorsStoriesSettingsInit();
  const { goBack, replace } = useRouterApi();
  const velkorId = useRouteVelkorId();
  const velkor = useSharedFacet(velkorsStoriesVelkorDataFacet);
  const question = VelkorStoryShareLinkModal.useModal();
  const warning = HardcoreModeWorldWarningModal.useModal();
  const ask = useCallback(() => {
    warning.hide();
    question.show();
  }, [warning, question]);
  // also on the way back, or there would be no way out
  useVisitEffect(ask, [ask], []);

  const joiner = useSharedFacet(networkWorldJoinerFacet);
  const [sendOnce, isJoinAwaited] = useSendOnce(joiner, joining);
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
    ({ isHardcore }, { doNotShowHardcoreModeWarning }) =>
      () => {
        if (isHardcore && !doNotShowHardcoreModeWarning) {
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
  // until the join has led into the world, or nowhere
  const isWaiting = useFacetMap(
    ({ isFetchingVelkorWorld }, isAwaited, { joinVelkorTaskState }) =>
      isFetchingVelkorWorld || isAwaited || joinVelkorTaskState === TaskState.RUNNING,
    [],
    [velkor, isJoinAwaited, joiner],
  );
  const isAsked = useFacetMap(
    ({ isVelkorWorldValid }, isVisible, waits) => isVisible && isVelkorWorldValid && !waits,
    [],
    [velkor, question.isVisible, isWaiting],
  );
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <ShowWhile is={isWaiting}>
        <ContactingVelkorsModal onClickClose={goBack} />
      </ShowWhile>
      <MissingVelkorModal />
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
