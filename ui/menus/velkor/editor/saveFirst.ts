import { useContext } from 'react';
import { SaveChangesModal } from '#menus/shared/dialogs/saveChangesModal';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { JoinVelkorSource } from '#runtime/catalogue/enums';
import { SaveVelkorWorldExitAction, worldVelkorEditorCommandsFacet } from '#runtime/catalogue/velkorWorlds';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { lastVelkorJoin } from '../join/lastVelkorJoin';
import { OpenWorldContext } from './openWorldProvider';

interface NextStep {
  /** What the game does by itself once it has saved the world. */
  afterSaving: SaveVelkorWorldExitAction;
  goOn(): void;
  /** In the place of `goOn`, when the player gives up what they have changed. */
  discard?(): void;
}

/** Goes on, or asks first what to do with changed settings. */
export function useSaveFirst(): (next: NextStep) => void {
  const { hasChanges, ask, saveOnce } = useContext(OpenWorldContext);
  return useFacetCallback(
    (commands, worldId, isChanged) =>
      ({ afterSaving, goOn, discard = goOn }: NextStep) => {
        if (!isChanged) {
          goOn();
          return;
        }
        ask(SaveChangesModal, {
          saveChanges: () =>
            saveOnce(() => {
              if (afterSaving === SaveVelkorWorldExitAction.ExitToJoinGame)
                lastVelkorJoin.set({ velkorId: worldId, velkorConnectionFlow: JoinVelkorSource.EditWorld });
              commands.saveVelkorWorld(worldId, afterSaving);
            }),
          discardChanges: discard,
        });
      },
    [ask, saveOnce],
    [useSharedFacet(worldVelkorEditorCommandsFacet), useRouteWorldId(), hasChanges],
  );
}
