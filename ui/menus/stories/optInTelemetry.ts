import { telemetryFacet } from '../../runtime/catalogue/runtimeServices';
import { velkorsStoriesVelkorDataFacet } from '../../runtime/catalogue/velkorStories';
import { useFacetCallback } from '../../runtime/facets/hooks';
import { useSharedFacet } from '../../runtime/facets/sharedFacets';
import type { Facet } from '../../runtime/facets/values';

/** What players do about being seen on a Velkor's timeline. */
type VelkorsStoriesOptInTelemetryEvent = 'OptIn_TimelineRequired' | 'BackOut_TimelineRequired';

/** Events with the same correlation id belong to one decision. */
export const useVelkorsStoriesOptInTelemetry = (correlationId: string, velkorId: Facet<string>) =>
  useFacetCallback(
    (telemetry, { userZuid, ownerZuid }, id) =>
      (event: VelkorsStoriesOptInTelemetryEvent) =>
        telemetry.fireEventVelkorsStoriesOptIn(correlationId, event, id, userZuid === ownerZuid),
    [correlationId],
    [useSharedFacet(telemetryFacet), useSharedFacet(velkorsStoriesVelkorDataFacet), velkorId],
  );
