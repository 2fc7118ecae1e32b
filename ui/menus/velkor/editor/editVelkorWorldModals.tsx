import { ShowInState } from '#kit/messages/showWhile';
import { SavingWorldModal } from '#menus/shared/dialogs/savingWorldModal';
import { CannotContactVelkorsModal, VelkorLoadingModal } from '#menus/shared/dialogs/velkorServiceModals';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { JoinVelkorSource } from '#runtime/catalogue/enums';
import { VelkorWorldEditorState, worldVelkorEditorQueriesFacet } from '#runtime/catalogue/velkorWorlds';
import { useRouterApi } from '#runtime/services/routing';
import { VelkorJoinErrorModals } from '../join/velkorJoinErrorModals';
import { hasFailedAt, isAt, useClearEditorState } from './editorState';

const { Posting, Fetching } = VelkorWorldEditorState;
const isSaving = isAt(Posting);
const hasFailedToSave = hasFailedAt(Posting);
const isFetching = isAt(Fetching);
const hasFailedToFetch = hasFailedAt(Fetching);

/** What the player waits for, or learns of, while the game works on the Velkor's world. */
export function EditVelkorWorldModals() {
  const { goBack } = useRouterApi();
  const clearState = useClearEditorState();
  const editor = worldVelkorEditorQueriesFacet;
  return (
    <>
      <ShowInState of={editor} is={isSaving}>
        <SavingWorldModal.Component />
      </ShowInState>
      <ShowInState of={editor} is={hasFailedToSave}>
        <CannotContactVelkorsModal.Component onClickClose={clearState} />
      </ShowInState>
      <ShowInState of={editor} is={isFetching}>
        <VelkorLoadingModal onClickClose={goBack} />
      </ShowInState>
      <ShowInState of={editor} is={hasFailedToFetch}>
        <CannotContactVelkorsModal.Component
          onClickClose={() => {
            goBack();
            clearState();
          }}
        />
      </ShowInState>
      <VelkorJoinErrorModals worldId={useRouteWorldId()} velkorConnectionFlow={JoinVelkorSource.EditWorld} />
    </>
  );
}
