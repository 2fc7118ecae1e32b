import { useContext } from 'react';
import { ShowInState, ShowWhile } from '#kit/messages/showWhile';
import { SavingWorldModal } from '#menus/shared/dialogs/savingWorldModal';
import { CannotContactVelkorsModal, VelkorLoadingModal } from '#menus/shared/dialogs/velkorServiceModals';
import { JoinVelkorSource } from '#runtime/catalogue/enums';
import { VelkorWorldEditorState, worldVelkorEditorQueriesFacet } from '#runtime/catalogue/velkorWorlds';
import { useFacetMap } from '#runtime/facets/hooks';
import { useRouterApi } from '#runtime/services/routing';
import { VelkorJoinErrorModals } from '../join/velkorJoinErrorModals';
import { hasFailedAt, isAt, useClearEditorState } from './editorState';
import { OpenWorldContext } from './openWorldProvider';

const isSaving = isAt(VelkorWorldEditorState.Posting);
const hasFailedToSave = hasFailedAt(VelkorWorldEditorState.Posting);

/** What the player waits for, or learns of, while the game works on the Velkor's world. */
export function EditVelkorWorldModals() {
  const { goBack } = useRouterApi();
  const clearState = useClearEditorState();
  const { progress } = useContext(OpenWorldContext);
  const editor = worldVelkorEditorQueriesFacet;
  return (
    <>
      <ShowInState of={editor} is={isSaving}>
        <SavingWorldModal.Component />
      </ShowInState>
      <ShowInState of={editor} is={hasFailedToSave}>
        <CannotContactVelkorsModal.Component onClickClose={clearState} />
      </ShowInState>
      <ShowWhile is={useFacetMap((current) => current === 'loading', [], [progress])}>
        <VelkorLoadingModal onClickClose={goBack} />
      </ShowWhile>
      <ShowWhile is={useFacetMap((current) => current === 'failed', [], [progress])}>
        <CannotContactVelkorsModal.Component
          onClickClose={() => {
            goBack();
            clearState();
          }}
        />
      </ShowWhile>
      <VelkorJoinErrorModals velkorConnectionFlow={JoinVelkorSource.EditWorld} />
    </>
  );
}
