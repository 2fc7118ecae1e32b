import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { isVelkorOwner } from '#menus/shared/velkorRights';
import { telemetryFacet } from '#runtime/catalogue/runtimeServices';
import { velkorsStoriesVelkorDataFacet } from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

/** What players do about being seen on a Velkor's timeline. */
export type VelkorsStoriesOptInTelemetryEvent =
  | 'OptIn_Success'
  | 'OptIn_WaitingOnOwner'
  | 'OptIn_BadAccountSettings'
  | 'OptIn_TimelineRequired'
  | 'OptOut_InfoDialog'
  | 'OptOut_Settings'
  | 'CancelOptOut_InfoDialog'
  | 'CancelOptOut_Settings'
  | 'BackOut_InfoDialog'
  | 'BackOut_TimelineRequired'
  | 'LearnMore'
  | 'ViewedTimeline_OptInMessage'
  | 'ViewedTimeline_OptedOut_TimelineDisabled'
  | 'ViewedTimeline_OptedIn_TimelineDisabled'
  | 'ViewedTimeline_TimelineContent';

/** Events with the same correlation id belong to one decision. */
export const drawCorrelationId = (): string => `${Math.floor(Math.random() * 1_000_000_000)}`;

const useSources = () =>
  [
    useSharedFacet(telemetryFacet),
    useSharedFacet(velkorsStoriesVelkorDataFacet),
    useRouteVelkorId(),
  ] as const;

export const useVelkorsStoriesOptInTelemetry = (correlationId: string) =>
  useFacetCallback(
    (telemetry, velkor, velkorId) => (event: VelkorsStoriesOptInTelemetryEvent) =>
      telemetry.fireEventVelkorsStoriesOptIn(correlationId, event, velkorId, isVelkorOwner(velkor)),
    [correlationId],
    useSources(),
  );

/** Without a value until events find their way: for those that no player's press brings about. */
export const useCanRecordOptIn = () => useFacetMap(() => true, [], useSources());
