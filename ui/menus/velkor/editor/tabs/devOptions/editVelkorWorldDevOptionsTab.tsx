/*
 * Loads the build information for the world in the path, and shows either the build browser or,
 * when fetching has failed, an error panel with a retry. Both the first load and the retry send
 * the same command.
 */
import { FirstMatch } from '#kit/shared/firstMatch';
import { VelkorsServiceErrorPanel } from '#menus/shared/velkorsServiceErrorPanel';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { WorldSettingsTabContainer } from '#menus/worlds/page/worldSettingsTabContainer';
import {
  CommitPickerState,
  velkorsCommitCommandsFacet,
  velkorsCommitQueriesFacet,
} from '#runtime/catalogue/velkorWorlds';
import { useEffectUntilDone, useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { VelkorCommitBrowser } from './velkorCommitBrowser';

/** For testers: the server build that the Velkor runs. */
export function EditVelkorWorldDevOptionsTab() {
  const commands = useSharedFacet(velkorsCommitCommandsFacet);
  const worldId = useRouteWorldId();
  useEffectUntilDone(
    (builds, id) => {
      builds.loadVelkorsConfigInfo(id);
      // Reports the work as done, so that the load isn't sent again; further ones come from
      // `retry`.
      return true;
    },
    [],
    [commands, worldId],
  );
  const retry = useFacetCallback(
    (builds, id) => () => builds.loadVelkorsConfigInfo(id),
    [],
    [commands, worldId],
  );
  // Only a failed fetch replaces the whole browser. A failed selection has a state of its own,
  // which the browser answers with a dialog while its content stays in place.
  const hasFailed = useFacetMap(
    ({ state }) => state === CommitPickerState.FetchError,
    [],
    [useSharedFacet(velkorsCommitQueriesFacet)],
  );
  return (
    <WorldSettingsTabContainer label=".devTabLabel">
      <FirstMatch cases={[[hasFailed, <VelkorsServiceErrorPanel key="failed" velkorsFetchRetry={retry} />]]}>
        <VelkorCommitBrowser />
      </FirstMatch>
    </WorldSettingsTabContainer>
  );
}
