/*
 * Gives a component one function that sends the player's opt-in choice along with the telemetry
 * event that goes with it. The caller supplies the correlation id, the route the Velkor id, and
 * the Velkor data whether the player owns it.
 */
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { oncePerSecond, useSendOnce } from '#menus/shared/sendOnce';
import { isVelkorOwner } from '#menus/shared/velkorRights';
import {
  type StoriesOptIn,
  velkorsStoriesActionsFacet,
  velkorsStoriesSettingsFacet,
  velkorsStoriesVelkorDataFacet,
} from '#runtime/catalogue/velkorStories';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { VelkorsStoriesOptInTelemetryEvent } from './optInTelemetry';

/** Tells the service whether the player wants to be seen on the Velkor's timeline. */
export function useOptInChoice(correlationId: string) {
  const [sendOnce] = useSendOnce(useSharedFacet(velkorsStoriesSettingsFacet), oncePerSecond);
  // The request goes to sendOnce as a closure, so calling the returned function doesn't itself
  // reach the service: sendOnce decides whether the closure runs.
  return useFacetCallback(
    (actions, velkorId, velkor) => (choice: StoriesOptIn, event: VelkorsStoriesOptInTelemetryEvent) =>
      sendOnce(() =>
        actions.setPlayerOptInStatusAndPostWithOptInTelemetry(
          velkorId,
          choice,
          correlationId,
          event,
          isVelkorOwner(velkor),
        ),
      ),
    [correlationId, sendOnce],
    [
      useSharedFacet(velkorsStoriesActionsFacet),
      useRouteVelkorId(),
      useSharedFacet(velkorsStoriesVelkorDataFacet),
    ],
  );
}
