import { SaveChangesModal } from '#menus/shared/dialogs/saveChangesModal';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import {
  type SaveVelkorWorldExitAction,
  worldVelkorEditorCommandsFacet,
  worldVelkorEditorQueriesFacet,
} from '#runtime/catalogue/velkorWorlds';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

interface NextStep {
  /** What the game does by itself once it has saved the world. */
  afterSaving: SaveVelkorWorldExitAction;
  goOn(): void;
  /** In the place of `goOn`, when the player gives up what they have changed. */
  discard?(): void;
}

/** Goes on, or asks first what to do with changed settings. */
export function useSaveFirst(): (next: NextStep) => void {
  const askToSave = SaveChangesModal.useShowModal();
  return useFacetCallback(
    ({ velkorWorldHasBeenModified }, commands, worldId) =>
      ({ afterSaving, goOn, discard = goOn }: NextStep) => {
        if (!velkorWorldHasBeenModified) {
          goOn();
          return;
        }
        askToSave({
          saveChanges: () => commands.saveVelkorWorld(worldId, afterSaving),
          discardChanges: discard,
        });
      },
    [askToSave],
    [
      useSharedFacet(worldVelkorEditorQueriesFacet),
      useSharedFacet(worldVelkorEditorCommandsFacet),
      useRouteWorldId(),
    ],
  );
}
