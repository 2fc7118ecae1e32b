/*
 * Asks for the opt-in, sends a yes to the game and joins the Velkor's world once that yes is known
 * to stand. A press starts two waits on the shared settings and then sends the command; what the
 * waits deliver decides both the join and the dialogs about posting. Old settings are kept out of
 * both until the player has pressed. The back action and the button for later share one handler,
 * which reports the refusal and steps back past the warning page.
 */
import { useContext, useState } from 'react';
import timelineOptIn from '#assets/timeline-opt-in.png';
import { HeroMessage } from '#kit/cards/heroMessage';
import { CannotContactVelkorsModal, ContactingVelkorsModal } from '#menus/shared/dialogs/velkorServiceModals';
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { oncePerSecond, useSendOnce } from '#menus/shared/sendOnce';
import { useJoinVelkorWorld } from '#menus/velkor/join/joinVelkorWorld';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { TitleBar } from '#primitives/titleBar';
import { newForEachVisit } from '#router/newForEachVisit';
import { JoinVelkorSource, PostStatus } from '#runtime/catalogue/enums';
import {
  StoriesOptIn,
  velkorsStoriesActionsFacet,
  velkorsStoriesSettingsFacet,
} from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { LONGEST_SILENCE_MS, useReply } from '#runtime/services/reply';
import { RouterHistoryContext, useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useVisitEffect } from '#runtime/services/visit';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { drawCorrelationId, useVelkorsStoriesOptInTelemetry } from '../optInTelemetry';
import { PostStatusModals } from '../postStatusModals';

const { OptedIn } = StoriesOptIn;
/**
 * Used twice below, as the alias that takes the focus and as the alias of the primary button. The
 * two must stay equal for the focus to find that button.
 */
const optInAlias = 'timeline-required-opt-in';

/** Asks the player to be seen on the timeline of a Velkor whose owner wants that, and then leads into its world. */
export const VelkorsStoriesTimelineRequiredRoute = newForEachVisit(() => {
  const { t } = useTranslation('VelkorsStories.messages.timelineOptIn');
  // drawCorrelationId is passed uncalled, so React runs it for the first render and keeps the
  // result. The opt-in command and the telemetry of a refusal thus carry the same id.
  const [correlationId] = useState(drawCorrelationId);
  const velkorId = useRouteVelkorId();
  const record = useVelkorsStoriesOptInTelemetry(correlationId);
  // what the game still tells of an earlier choice, perhaps for another Velkor, is neither consent nor a failure
  const latest = useSharedFacet(velkorsStoriesSettingsFacet);
  const [settings, awaitSettings] = useReply(latest);
  // but of a consent that it has already, it may say nothing more
  const [known, awaitKnown] = useReply(latest, LONGEST_SILENCE_MS);
  const [sendOnce] = useSendOnce(latest, oncePerSecond);
  const actions = useSharedFacet(velkorsStoriesActionsFacet);
  const optIn = useFacetCallback(
    (service, id) => () => {
      // Without an id nothing is sent and no wait begins, so the player can press again at once.
      if (!id) return;
      sendOnce(() => {
        // Both waits begin before the command goes out, so that whatever the game changes in
        // answer falls within them. They sit inside sendOnce, so a press that it drops does not
        // restart them.
        awaitSettings();
        awaitKnown();
        service.setPlayerOptInStatusAndPostWithOptInTelemetry(
          id,
          OptedIn,
          correlationId,
          'OptIn_TimelineRequired',
          false,
        );
      });
    },
    [correlationId, sendOnce, awaitSettings, awaitKnown],
    [actions, velkorId],
  );
  const join = useJoinVelkorWorld({
    worldId: velkorId,
    screen: 'VelkorsTabContent',
    button: 'PlayVelkor',
    telemetryLocation: JoinVelkorSource.TimelineRequiredScreen,
    velkorConnectionFlow: JoinVelkorSource.TimelineRequiredScreen,
  });
  // A fresh reply outranks what was known before. If it says OptedIn with PostingFailed, the
  // result is false, even when the known settings say OptedIn. While there is no fresh reply, the
  // known opt-in decides alone: no reply and known OptedIn gives true. Before a press both are
  // empty, which gives false.
  useVisitEffect(
    (_visit, isDone) => {
      if (isDone) join();
    },
    [join],
    [
      useFacetMap(
        (choice, last) =>
          choice
            ? choice.playerOptIn === OptedIn && choice.currentPostState === PostStatus.Success
            : last?.playerOptIn === OptedIn,
        [],
        [settings, known],
      ),
    ],
  );
  const { go } = useRouterApi();
  const leave = useFacetCallback(
    ({ list }) =>
      () => {
        // With /before, the warning and this page in the list, -2 leads to /before. Without a
        // warning, -1 leads to the page before this one.
        record('BackOut_TimelineRequired');
        // the warning has led here, and would only ask again
        go(list.some(({ pathname }) => pathname.includes('/online-play-warning/')) ? -2 : -1);
      },
    [record, go],
    [useContext(RouterHistoryContext)],
  );
  // Closing a dialog clears the status in the game, as there is no local flag for it: the dialogs
  // follow currentPostState of the reply. Until a reply is there they get Idle, so an earlier
  // failure opens none.
  const clearSettings = useFacetCallback((service) => () => service.clearSettingsStatus(), [], [actions]);
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <HeroMessage
        title={t('.requiredTitle')}
        leftContent={<Image src={timelineOptIn} aspectRatio={Image.AspectRatio['16:9']} />}
        rightContent={
          <>
            <TitleBar>
              <Text type="body" align="center" shouldNarrate>
                {t('.ownerRequire.title')}
              </Text>
            </TitleBar>
            <HeroMessage.Content>
              <Text type="paragraphs" shouldNarrate>
                {t('.ownerRequire.body')}
              </Text>
              <Spacing size={3} />
              <Text type="paragraphs" shouldNarrate>
                {t('.body')}
              </Text>
            </HeroMessage.Content>
          </>
        }
        delegateFocusByAlias={optInAlias}
        shouldEnumerateButtons
        buttons={[
          {
            variant: 'primary',
            children: t('.button'),
            inputLegend: 'Select',
            gamepadAlias: optInAlias,
            onClick: optIn,
          },
          { children: t('.maybeLaterButton'), inputLegend: 'Select', onClick: leave },
        ]}
        onGoBack={leave}
      />
      <PostStatusModals
        status={useFacetMap((choice) => choice?.currentPostState ?? PostStatus.Idle, [], [settings])}
        progress={<ContactingVelkorsModal />}
        failure={<CannotContactVelkorsModal.Component onClickClose={clearSettings} />}
        onCloseRateLimit={clearSettings}
      />
    </SemanticTokenCollectionProvider>
  );
});
