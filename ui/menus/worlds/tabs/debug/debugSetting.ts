/*
 * Binds one debug option, given by its name, to a facet with its value and a command that writes
 * it. Both work on the shared debug settings, so fields that name the same option stay in step.
 */
import { type DebugSettingsData, debugSettingsFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/** One of the options for developers, and the command to change it. */
export function useDebugSetting<K extends keyof DebugSettingsData>(
  name: K,
): [value: Facet<DebugSettingsData[K]>, change: (value: DebugSettingsData[K]) => void] {
  const settings = useSharedFacet(debugSettingsFacet);
  // The name is among the dependencies of both hooks, so another name gives another value and
  // another target to write to. The key type K ties the value to its option.
  return [
    useFacetMap((data) => data[name], [name], [settings]),
    useFacetCallback(
      (data) => (value: DebugSettingsData[K]) => {
        data[name] = value;
      },
      [name],
      [settings],
    ),
  ];
}
