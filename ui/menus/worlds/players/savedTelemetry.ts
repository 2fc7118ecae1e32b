/*
 * Turns the current list of permissions into one telemetry event, with a property for each ability
 * that holds whether it is enabled. The list and the right to report it come from two shared
 * facets, so callers run the returned callback without arguments.
 */
import { PlayerAbility, playerPermissionsFacet, worldPlayersListFacet } from '#runtime/catalogue/players';
import { PrivacyTag } from '#runtime/catalogue/runtimeServices';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useFireTelemetryEvent } from '#runtime/services/telemetry/telemetry';
import { abilityOf } from './permissionLevels';

/** Reports what the loaded player may do, for those who could have changed it. */
export function usePlayerPermissionsSavedTelemetry(): () => void {
  const fireEvent = useFireTelemetryEvent();
  return useFacetCallback(
    ({ canEditPermissions, playerPermissionList }, { isLocalPlayerHosting }) =>
      () => {
        // Hosting or the right to edit is enough; with neither, no event is sent.
        if (!isLocalPlayerHosting && !canEditPermissions) return;
        // Two entries of the same ability would end as one property, since Object.fromEntries
        // keeps the last.
        const properties = playerPermissionList.map((entry) => [
          `PlayerPermission${PlayerAbility[abilityOf(entry)]}`,
          { value: entry.isEnabled, privacyTag: PrivacyTag.CustomerContent },
        ]);
        fireEvent('PlayerPermissionsSaved', Object.fromEntries(properties));
      },
    [fireEvent],
    [useSharedFacet(playerPermissionsFacet), useSharedFacet(worldPlayersListFacet)],
  );
}
