import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { isVelkorOwner } from '#menus/shared/velkorRights';
import {
  type StoriesOptIn,
  velkorsStoriesActionsFacet,
  velkorsStoriesVelkorDataFacet,
} from '#runtime/catalogue/velkorStories';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { VelkorsStoriesOptInTelemetryEvent } from './optInTelemetry';

/** Tells the service whether the player wants to be seen on the Velkor's timeline. */
export const useOptInChoice = (correlationId: string) =>
  useFacetCallback(
    (actions, velkorId, velkor) => (choice: StoriesOptIn, event: VelkorsStoriesOptInTelemetryEvent) =>
      actions.setPlayerOptInStatusAndPostWithOptInTelemetry(
        velkorId,
        choice,
        correlationId,
        event,
        isVelkorOwner(velkor),
      ),
    [correlationId],
    [
      useSharedFacet(velkorsStoriesActionsFacet),
      useRouteVelkorId(),
      useSharedFacet(velkorsStoriesVelkorDataFacet),
    ],
  );
