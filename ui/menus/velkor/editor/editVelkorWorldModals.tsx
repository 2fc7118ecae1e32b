/*
 * Turns the state of the open world into dialogs: one while saving, one while loading, and one for
 * each of two failures. The saving and loading flags come from `OpenWorldContext`, whereas a
 * failed save is read from the game's editor record.
 */
import { useContext } from 'react';
import { ShowInState, ShowWhile } from '#kit/messages/showWhile';
import { SavingWorldModal } from '#menus/shared/dialogs/savingWorldModal';
import { CannotContactVelkorsModal, VelkorLoadingModal } from '#menus/shared/dialogs/velkorServiceModals';
import { VelkorWorldEditorState, worldVelkorEditorQueriesFacet } from '#runtime/catalogue/velkorWorlds';
import { useFacetMap } from '#runtime/facets/hooks';
import { useRouterApi } from '#runtime/services/routing';
import { hasFailedAt, useClearEditorState } from './editorState';
import { OpenWorldContext } from './openWorldProvider';

/**
 * Made once, outside the component, as the test depends on nothing but the state it looks for.
 */
const hasFailedToSave = hasFailedAt(VelkorWorldEditorState.Posting);

/** What the player waits for, or learns of, while the game works on the Velkor's world. */
export function EditVelkorWorldModals() {
  const { goBack } = useRouterApi();
  // After a failed save, closing does only this: the player stays in the editor with the settings.
  const clearState = useClearEditorState();
  const { progress, isSaving } = useContext(OpenWorldContext);
  return (
    <>
      <ShowWhile is={isSaving}>
        <SavingWorldModal.Component />
      </ShowWhile>
      <ShowInState of={worldVelkorEditorQueriesFacet} is={hasFailedToSave}>
        <CannotContactVelkorsModal.Component onClickClose={clearState} />
      </ShowInState>
      <ShowWhile
        is={useFacetMap((current) => current === 'loading' || current === 'missing', [], [progress])}
      >
        <VelkorLoadingModal onClickClose={goBack} />
      </ShowWhile>
      <ShowWhile is={useFacetMap((current) => current === 'failed', [], [progress])}>
        <CannotContactVelkorsModal.Component
          onClickClose={() => {
            // Without a loaded world there is nothing to edit, so closing leaves the screen as
            // well as clearing the failure.
            goBack();
            clearState();
          }}
        />
      </ShowWhile>
    </>
  );
}
