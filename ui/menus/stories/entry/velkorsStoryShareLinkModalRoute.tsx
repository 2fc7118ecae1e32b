/*
 * Asks whoever followed a shared link whether to play on the Velkor or see its stories, and covers
 * the time in which there is nothing to ask. Two facets steer this: isWaiting holds while the
 * record is awaited or a join is under way, and isAsked lets the question through when neither is
 * so and the world is valid. Playing may lead through the hardcore warning first; both ways end in
 * the same join. Opening the stories replaces this route with the story entry.
 */
import { useCallback } from 'react';
import { ShowWhile } from '#kit/messages/showWhile';
import { HardcoreModeWorldWarningModal } from '#menus/shared/dialogs/hardcoreModeWorldWarningModal';
import { ContactingVelkorsModal } from '#menus/shared/dialogs/velkorServiceModals';
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { newForEachVisit } from '#router/newForEachVisit';
import { path } from '#router/routePatterns';
import { notificationOptionsFacet } from '#runtime/catalogue/messages';
import { velkorsStoriesVelkorDataFacet } from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { LONGEST_SILENCE_MS, useReply } from '#runtime/services/reply';
import { useRouterApi } from '#runtime/services/routing';
import { useVisitEffect } from '#runtime/services/visit';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { MissingVelkorModal } from '../missingVelkorModal';
import { useVelkorsStoriesSettingsInit } from '../settings/settingsInit';
import { useJoinFromLink } from './joinFromLink';
import { VelkorStoryShareLinkModal } from './velkorStoryShareLinkModal';

/** Where the link to a Velkor leads that somebody has shared: into its world or to its stories. */
export const VelkorsStoryShareLinkModalRoute = newForEachVisit(() => {
  const { goBack, replace } = useRouterApi();
  const velkorId = useRouteVelkorId();
  // what the record said before may be about another Velkor
  const [velkor, awaitVelkor] = useReply(useSharedFacet(velkorsStoriesVelkorDataFacet), LONGEST_SILENCE_MS);
  // The waiting for the record is started through the callback handed over here. Until a reply is
  // in, velkor is undefined and isWaiting holds.
  useVelkorsStoriesSettingsInit(awaitVelkor);
  const question = VelkorStoryShareLinkModal.useModal();
  const warning = HardcoreModeWorldWarningModal.useModal();
  // Question and warning take turns: the one is hidden before the other is shown, here and in
  // playNow.
  const ask = useCallback(() => {
    warning.hide();
    question.show();
  }, [warning, question]);
  // also on the way back, or there would be no way out
  useVisitEffect(ask, [ask], []);

  const [join, isJoining] = useJoinFromLink();
  const playNow = useFacetCallback(
    (current, { doNotShowHardcoreModeWarning }) =>
      () => {
        // The warning comes first if the Velkor is hardcore and the player has not turned the
        // warning off. In the other case the question stays marked as visible while isWaiting
        // covers it, so it comes back by itself if the join leads nowhere.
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
  const isWaiting = useFacetMap(
    (current, joins) => !current || current.isFetchingVelkorWorld || joins,
    [],
    [velkor, isJoining],
  );
  // Asking requires that isWaiting is false, so the question and the contacting dialog do not ask
  // for attention together. A world whose validity is false or not known is not asked about.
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
            // Cancelling leaves the link for the play screen and does not return to the question.
            warning.hide();
            replace('/play/all');
          }}
        />
      </ShowWhile>
    </SemanticTokenCollectionProvider>
  );
});
