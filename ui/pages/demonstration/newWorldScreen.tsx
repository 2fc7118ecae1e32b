/*
 * A form for a new world whose values live in the shared creation facet, not in React state. The
 * labels are mapped from facets, and the handlers write into the object that the creation facet
 * holds. Creating is left to that object's own createWorld, while the remaining buttons push
 * routes. Several hooks are called inside the markup, so those parts must not become conditional.
 */
import { Text } from '../../focus/controls/text';
import { InputMethod } from '../../focus/enums';
import { GameMode } from '../../runtime/catalogue/enums';
import { inputFacet } from '../../runtime/catalogue/runtimeServices';
import { createNewWorldFacet } from '../../runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap } from '../../runtime/facets/hooks';
import { useSharedFacet } from '../../runtime/facets/sharedFacets';
import { useRouterApi } from '../../runtime/router/routeContexts';
import { useRouteParams } from '../../runtime/router/routerHooks';
import { Button } from '../../theme/controls/button/button';
import { TextField } from '../../theme/controls/textField/textField';
import { DemonstrationScreen } from './demonstrationScreen';

export function NewWorldScreen() {
  const { push } = useRouterApi();
  const creation = useSharedFacet(createNewWorldFacet);
  const params = useRouteParams();
  const input = useSharedFacet(inputFacet);
  // The outer function receives the facet's value and returns the handler that the text field
  // calls with the new name. The empty list is right because nothing from the render is captured.
  const rename = useFacetCallback(
    ({ worldData }) =>
      (name: string) => {
        worldData.general.worldName = name;
      },
    [],
    [creation],
  );
  const changeMode = useFacetCallback(
    ({ worldData: { general } }) =>
      () => {
        // Any mode other than CREATIVE turns into CREATIVE, so from SURVIVAL two presses lead to
        // CREATIVE and back to SURVIVAL.
        general.gameMode = general.gameMode === GameMode.CREATIVE ? GameMode.SURVIVAL : GameMode.CREATIVE;
      },
    [],
    [creation],
  );
  return (
    <DemonstrationScreen>
      <Text type="header2">{useFacetMap(({ tab }) => `New world: ${tab ?? 'no tab'}`, [], [params])}</Text>
      <Text type="body">
        {useFacetMap((data) => `Last device: ${InputMethod[data.currentInputType]}`, [], [input])}
      </Text>
      <fast-div className="demonstration-row">
        <TextField
          label="World name"
          value={useFacetMap((data) => data.worldData.general.worldName, [], [creation])}
          onChange={rename}
        />
      </fast-div>
      <fast-div className="demonstration-row">
        <Button onClick={changeMode}>
          {useFacetMap((data) => `Mode: ${GameMode[data.worldData.general.gameMode]}`, [], [creation])}
        </Button>
        <Button
          variant="primary"
          disabled={useFacetMap((data) => data.isCreatingWorld, [], [creation])}
          onClick={useFacetCallback((data) => () => data.createWorld(), [], [creation])}
        >
          {useFacetMap((data) => (data.isCreatingWorld ? 'Creating...' : 'Create'), [], [creation])}
        </Button>
        <Button onClick={() => push('/worlds')}>Worlds</Button>
        <Button onClick={() => push('/settings')}>The game's settings</Button>
        <Button variant="destructive" onClick={() => push('/broken')}>
          Broken screen
        </Button>
      </fast-div>
    </DemonstrationScreen>
  );
}
