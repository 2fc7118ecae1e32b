/*
 * Puts together the tab of the timeline: it picks a panel by state, keeps the timeline itself
 * mounted beside the panels, and lays the dialogs of a pending or refused choice over both. The
 * state is derived from the shared facets of device, settings and sessions, so a choice made
 * deeper down changes the tab through those facets and not through callbacks. One correlation id
 * ties together what is recorded here, in the invitation and in the timeline.
 */
import { Fragment, type ReactNode, useContext, useState } from 'react';
import { TabContent } from '#kit/controls/tabs/tabPanel';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import { CannotContactVelkorsModal, ContactingVelkorsModal } from '#menus/shared/dialogs/velkorServiceModals';
import { genericEmptyStateImage, useEmptyStateImageClass } from '#menus/shared/emptyStateImage';
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import {
  velkorsStoriesActionsFacet,
  velkorsStoriesSessionsFacet,
  velkorsStoriesSettingsFacet,
} from '#runtime/catalogue/velkorStories';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { RouteInBackgroundContext } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useVisitEffect } from '#runtime/services/visit';
import { LoadingBlock } from '../loadingBlock';
import { drawCorrelationId, useCanRecordOptIn, useVelkorsStoriesOptInTelemetry } from '../optInTelemetry';
import { PostStatusModals } from '../postStatusModals';
import { VelkorsStoriesNoInternetMessage, VelkorsStoriesUnknownErrorMessage } from '../serviceMessages';
import { useFocusAfterChoice } from './choiceFocus';
import { Timeline } from './timeline';
import { TimelineOptInMessage } from './timelineOptInMessage';
import { type TimelineTabState, timelineTabState, viewEventOf } from './timelineTabState';

function TimelineOffMessage() {
  const { t } = useTranslation('VelkorsStories.messages.timelineOff');
  return (
    <EmptyStateMessage
      title={t('.title')}
      text={t('.body')}
      imgSrc={genericEmptyStateImage}
      imgClass={useEmptyStateImageClass()}
    />
  );
}

const WholeRow = ({ children }: { children: ReactNode }) => (
  <Grid.Row fullHeight>
    <Grid.Column wideSize={12} narrowSize={8}>
      {children}
    </Grid.Column>
  </Grid.Row>
);

/** When the members of a Velkor play, for those who let the others see it too. */
export function VelkorsStoriesTimelineTab() {
  const { t } = useTranslation('VelkorsStories');
  // The function itself is passed, so React draws the id once, when the tab is mounted, and keeps
  // it over later renders.
  const [correlationId] = useState(drawCorrelationId);
  const record = useVelkorsStoriesOptInTelemetry(correlationId);
  const velkorId = useRouteVelkorId();
  const actions = useSharedFacet(velkorsStoriesActionsFacet);
  const settings = useSharedFacet(velkorsStoriesSettingsFacet);
  const state = useFacetMap(
    ({ isOnline }, choices, sessions) => timelineTabState(isOnline, choices, sessions),
    [],
    [useSharedFacet(deviceInformationFacet), settings, useSharedFacet(velkorsStoriesSessionsFacet)],
  );
  useVisitEffect(
    (_visit, current, choices, isInBackground) => {
      // Nothing is recorded while the route is in the background, nor for states without an event,
      // such as loading.
      const event = !isInBackground && viewEventOf(current, choices);
      if (event) record(event);
    },
    [record],
    [state, settings, useContext(RouteInBackgroundContext), useCanRecordOptIn()],
  );
  // Either fetch can lead to the error panel, so both are started again. The settings are asked
  // for by Velkor, the sessions without an id.
  const fetchAgain = useFacetCallback(
    (service, id) => () => {
      service.fetchSessions();
      service.fetchSettings(id);
    },
    [],
    [actions, velkorId],
  );
  const goToPanel = useFocusAfterChoice();
  // Runs however the player leaves the dialog of a failure or of a rate limit. Until the status is
  // cleared, the tab still shows the panel that was asked for: after a refused opt-in that is the
  // timeline. Clearing it brings back the panel of the stored choice, and fetching replaces the
  // settings with what the service holds.
  const dropFailure = useFacetCallback(
    (service, id, { playerOptIn }) =>
      () => {
        service.clearSettingsStatus();
        service.fetchSettings(id);
        // Gets the stored playerOptIn, not the refused one, so that the focus goes to the panel
        // that returns.
        goToPanel(playerOptIn);
      },
    [goToPanel],
    [actions, velkorId, settings],
  );
  // The Record needs an entry for each state, so a new state without a panel doesn't compile.
  // "no-message" is null because the timeline has its own place below.
  const panels: Readonly<Record<TimelineTabState, ReactNode>> = {
    'no-internet-message': (
      <MiddleColumn>
        <VelkorsStoriesNoInternetMessage />
      </MiddleColumn>
    ),
    'fetch-status-error-message': (
      <MiddleColumn>
        <VelkorsStoriesUnknownErrorMessage pageName={t('.timeline')} onClick={fetchAgain} />
      </MiddleColumn>
    ),
    'settings-loading': (
      <WholeRow>
        <LoadingBlock role="neutral80" testId="timeline-fetching-spinner" />
      </WholeRow>
    ),
    'timeline-off-message': (
      <MiddleColumn>
        <TimelineOffMessage />
      </MiddleColumn>
    ),
    'velkors-opt-in-message': (
      <WholeRow>
        <TimelineOptInMessage correlationId={correlationId} />
      </WholeRow>
    ),
    'no-message': null,
  };
  // The key makes React mount a panel afresh when the state changes; without it, two panels that
  // begin with the same wrapper would share that wrapper's instance. The dialogs stand outside the
  // panels, since posting a choice changes the panel while they are open.
  return (
    <>
      <UnwrapFacet data={state}>
        {(current) => <Fragment key={current}>{panels[current]}</Fragment>}
      </UnwrapFacet>
      {/* the player finds it again as they had left it, for the rest may stand there only for a moment */}
      <TabContent isCurrent={useFacetMap((current) => current === 'no-message', [], [state])}>
        <WholeRow>
          <Timeline correlationId={correlationId} />
        </WholeRow>
      </TabContent>
      <PostStatusModals
        status={useFacetMap(({ currentPostState }) => currentPostState, [], [settings])}
        progress={<ContactingVelkorsModal />}
        failure={<CannotContactVelkorsModal.Component onClickClose={dropFailure} />}
        onCloseRateLimit={dropFailure}
      />
    </>
  );
}
