import type { TrackedOptionName } from '../../../runtime/catalogue/enums';
import { telemetryFacet } from '../../../runtime/catalogue/runtimeServices';
import { useFacetCallback } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import { useIsCreatingWorld } from '../page/worldSettingsMode';

/** Reports a changed option; a world that is only being created has none to report. */
export function useTrackedChange(name: TrackedOptionName): (oldValue: number, newValue: number) => void {
  const isCreating = useIsCreatingWorld();
  return useFacetCallback(
    (telemetry) => (oldValue: number, newValue: number) => {
      if (!isCreating) telemetry.trackOptionChanged(name, oldValue, newValue);
    },
    [isCreating, name],
    [useSharedFacet(telemetryFacet)],
  );
}
