/*
 * Lists the local worlds with a button to duplicate and one to delete each of them. The list facet
 * feeds both the heading and the rows, and a row calls the shared world operations with its
 * world's id. The rows do not change the list themselves; they show what the facet holds. Map here
 * is the facet component that renders an array, and it hides JavaScript's own Map in this module.
 */
import { Shortcut } from '../../focus/controls/shortcut';
import { Text } from '../../focus/controls/text';
import { GamepadButton } from '../../focus/enums';
import {
  type LocalWorld,
  localWorldListFacet,
  worldOperationsFacet,
} from '../../runtime/catalogue/localWorlds';
import { Map } from '../../runtime/facets/components';
import { useFacetCallback, useFacetMap } from '../../runtime/facets/hooks';
import { useSharedFacet } from '../../runtime/facets/sharedFacets';
import type { Facet } from '../../runtime/facets/values';
import { useRouterApi } from '../../runtime/router/routeContexts';
import { NarrationGroup } from '../../runtime/services/narration';
import { Button } from '../../theme/controls/button/button';
import { DemonstrationScreen } from './demonstrationScreen';

/**
 * Takes the world as a facet rather than a plain object. Both handlers are built from the
 * operations and that facet together, so the id they pass on belongs to the world that the row
 * shows.
 */
function WorldRow({ world }: { world: Facet<LocalWorld> }) {
  const operations = useSharedFacet(worldOperationsFacet);
  const name = useFacetMap((data) => data.name, [], [world]);
  return (
    <NarrationGroup text={name}>
      <fast-div className="demonstration-row">
        <Text type="body">{name}</Text>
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
    </NarrationGroup>
  );
}

export function WorldsScreen() {
  const { goBack } = useRouterApi();
  // With three worlds the heading reads "Worlds: 3"; with none it reads "Worlds: 0", and the Back
  // button is still there.
  const worlds = useFacetMap(({ localWorlds }) => localWorlds, [], [useSharedFacet(localWorldListFacet)]);
  return (
    <DemonstrationScreen>
      <Shortcut options={{ button: GamepadButton.B }} onClick={goBack} />
      <Text type="header2">{useFacetMap(({ length }) => `Worlds: ${length}`, [], [worlds])}</Text>
      <Map array={worlds}>{(world) => <WorldRow world={world} />}</Map>
      <fast-div className="demonstration-row">
        <Button onClick={goBack}>Back</Button>
      </fast-div>
    </DemonstrationScreen>
  );
}
