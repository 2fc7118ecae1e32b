import type { TrackedOptionName } from '#runtime/catalogue/enums';
import { telemetryFacet } from '#runtime/catalogue/runtimeServices';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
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

/** A command to change a setting that reports the change first. */
export function useTracked<T extends number | boolean>(
  name: TrackedOptionName,
  [value, change]: readonly [Facet<T>, (value: T) => void],
): (value: T) => void {
  const track = useTrackedChange(name);
  return useFacetCallback(
    (oldValue) => (newValue: T) => {
      track(Number(oldValue), Number(newValue));
      change(newValue);
    },
    [track, change],
    [value],
  );
}
