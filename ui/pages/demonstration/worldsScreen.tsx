import { Text } from '../../focus/controls/text';
import { useRouterApi } from '../../focus/routeContexts';
import {
  type LocalWorld,
  localWorldListFacet,
  worldOperationsFacet,
} from '../../runtime/catalogue/localWorlds';
import { Map } from '../../runtime/facets/components';
import { useFacetCallback, useFacetMap } from '../../runtime/facets/hooks';
import { useSharedFacet } from '../../runtime/facets/sharedFacets';
import type { Facet } from '../../runtime/facets/values';
import { Button } from '../../theme/controls/button/button';
import './demonstration.css';

function WorldRow({ world }: { world: Facet<LocalWorld> }) {
  const operations = useSharedFacet(worldOperationsFacet);
  return (
    <fast-div className="demonstration-row">
      <Text type="body">{useFacetMap(({ name }) => name, [], [world])}</Text>
      <Button
        onClick={useFacetCallback(
          (data, { id }) =>
            () =>
              data.startDuplicateWorld(id),
          [],
          [operations, world],
        )}
      >
        Duplicate
      </Button>
      <Button
        variant="destructive"
        onClick={useFacetCallback(
          (data, { id }) =>
            () =>
              data.deleteWorld(id),
          [],
          [operations, world],
        )}
      >
        Delete
      </Button>
    </fast-div>
  );
}

export function WorldsScreen() {
  const { goBack } = useRouterApi();
  const worlds = useFacetMap(({ localWorlds }) => localWorlds, [], [useSharedFacet(localWorldListFacet)]);
  return (
    <fast-div className="demonstration">
      <Text type="header2">{useFacetMap(({ length }) => `Worlds: ${length}`, [], [worlds])}</Text>
      <Map array={worlds}>{(world) => <WorldRow world={world} />}</Map>
      <fast-div className="demonstration-row">
        <Button onClick={goBack}>Back</Button>
      </fast-div>
    </fast-div>
  );
}
