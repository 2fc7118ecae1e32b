/*
 * Offers reset, replace and download for a Velkor's world and shows how the first two are going.
 * Reset and replace ask for confirmation through OpenWorldContext before they act, while download
 * first passes through useSaveFirst. The buttons only start things: the progress and error dialogs
 * follow the editor's state, not the press. The route supplies the world's id and the Velkor's
 * context its name and active slot.
 */
import { useContext } from 'react';
import { Button } from '#controls/button/button';
import { ButtonPanel } from '#kit/controls/buttonPanel/buttonPanel';
import { ProgressSpinnerModal } from '#kit/messages/progressSpinnerModal';
import { ShowInState } from '#kit/messages/showWhile';
import { ButtonRow } from '#menus/worlds/fields/buttonRow';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { isStorageFull } from '#menus/worlds/storage/storageSpace';
import { FileManagementPanel } from '#menus/worlds/tabs/general/fileManagementPanel';
import { Spacing } from '#primitives/spacing';
import { path } from '#router/routePatterns';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import {
  SaveVelkorWorldExitAction,
  VelkorWorldEditorState,
  velkorBackupsCommandsFacet,
  velkorBackupsQueriesFacet,
  velkorsWorldContextQueriesFacet,
  worldVelkorEditorCommandsFacet,
  worldVelkorEditorQueriesFacet,
} from '#runtime/catalogue/velkorWorlds';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import {
  ConfirmReplaceVelkorWorldModal,
  ConfirmResetVelkorWorldModal,
  VelkorReplaceErrorModal,
  VelkorResetErrorModal,
} from '../dialogs/editorModals';
import { hasFailedAt, isAt } from '../editorState';
import { OpenWorldContext } from '../openWorldProvider';
import { useSaveFirst } from '../saveFirst';

/** Starts the Velkor's world over, exchanges it for another, or copies it to this device. */
export function VelkorWorldFileManagement() {
  const { t } = useTranslation('EditVelkorWorld.general');
  const isExpired = useFacetMap(
    ({ expired }) => expired,
    [],
    [useSharedFacet(velkorsWorldContextQueriesFacet)],
  );
  // The name becomes part of the translation key: label('Reset') reads
  // .fileManagementResetWorldLabel. Renaming one means renaming the other. The text serves both as
  // the button's content and as its input legend.
  const label = (name: string) => {
    const text = t(`.fileManagement${name}WorldLabel`);
    return { inputLegend: text, children: text };
  };
  // Size and date each fall back to a dash, so the line is complete even before there is a
  // summary. Reset and replace are barred by expiry, download only by full storage, so expiry does
  // not disable the copy.
  return (
    <>
      <FileManagementPanel
        details={useFacetMap(
          ({ velkorWorldSummary }) =>
            t('.fileDetails', [velkorWorldSummary?.fileSize || '-', velkorWorldSummary?.lastSaved || '-']),
          [t],
          [useSharedFacet(velkorBackupsQueriesFacet)],
        )}
      >
        <ButtonRow>
          <Button linebreak horizontal {...label('Reset')} disabled={isExpired} onClick={useReset()} />
          <ButtonPanel.ButtonSpacing />
          <Button linebreak horizontal {...label('Replace')} disabled={isExpired} onClick={useReplace()} />
        </ButtonRow>
        <Spacing size={1} />
        <ButtonRow>
          <Button
            linebreak
            horizontal
            {...label('Download')}
            disabled={useFacetMap(isStorageFull, [], [useSharedFacet(deviceInformationFacet)])}
            onClick={useDownload()}
          />
        </ButtonRow>
      </FileManagementPanel>
      <FileDialogs />
    </>
  );
}

/**
 * Nothing is sent until the player confirms. The command is not awaited here; FileDialogs picks up
 * its course from the editor's state.
 */
function useReset(): () => void {
  const { ask } = useContext(OpenWorldContext);
  return useFacetCallback(
    (commands, worldId) => () =>
      ask(ConfirmResetVelkorWorldModal, { onConfirm: () => commands.resetVelkorWorld(worldId) }),
    [ask],
    [useSharedFacet(worldVelkorEditorCommandsFacet), useRouteWorldId()],
  );
}

/**
 * Confirming replaces nothing yet, it only leads to the page where the other world is chosen.
 */
function useReplace(): () => void {
  const { push } = useRouterApi();
  const { ask } = useContext(OpenWorldContext);
  return useFacetCallback(
    ({ activeSlotIndex }, worldId) =>
      () =>
        ask(ConfirmReplaceVelkorWorldModal, {
          // Both values are needed, since the slot says which of the Velkor's worlds gives way:
          // Velkor 71 with slot 2 leads to /velkors-replace-world?velkorId=71&slotId=2.
          onConfirm: () => push(path`/velkors-replace-world?velkorId=${worldId}&slotId=${activeSlotIndex}`),
        }),
    [push, ask],
    [useSharedFacet(velkorsWorldContextQueriesFacet), useRouteWorldId()],
  );
}

/** The game copies what it has saved: changed settings are saved first, or given up. */
function useDownload(): () => void {
  const saveFirst = useSaveFirst();
  const { reload } = useContext(OpenWorldContext);
  return useFacetCallback(
    (commands, { velkorName, activeSlotIndex }, worldId) =>
      () => {
        // Shared by both ways out below, so that each copies the same world, name and slot.
        const download = () => commands.downloadVelkorWorld(worldId, velkorName, activeSlotIndex);
        // The exit action is handed over together with the callbacks, so that the saving side
        // knows that a download is to follow.
        saveFirst({
          afterSaving: SaveVelkorWorldExitAction.DownloadWorld,
          goOn: download,
          // Giving up the changes still downloads, from what was saved last. The reload comes on
          // top, because the page otherwise keeps showing settings that were never saved. The goOn
          // path needs none.
          discard() {
            download();
            reload();
          },
        });
      },
    [saveFirst, reload],
    [
      useSharedFacet(velkorBackupsCommandsFacet),
      useSharedFacet(velkorsWorldContextQueriesFacet),
      useRouteWorldId(),
    ],
  );
}

/**
 * These checks are built once for the module, so ShowInState gets the same function on each
 * render.
 */
const isResetting = isAt(VelkorWorldEditorState.Resetting);
const hasFailedToReset = hasFailedAt(VelkorWorldEditorState.Resetting);
const hasFailedToReplace = hasFailedAt(VelkorWorldEditorState.Replacing);

/**
 * Resetting has a spinner and an error here, replacing only an error. As the dialogs hang on the
 * shared editor state, they also appear if that state is already set when this tab is mounted.
 */
function FileDialogs() {
  const { t } = useTranslation('EditVelkorWorld.general');
  return (
    <>
      <ShowInState of={worldVelkorEditorQueriesFacet} is={isResetting}>
        <ProgressSpinnerModal.Component title={t('.resettingModal')} />
      </ShowInState>
      <ShowInState of={worldVelkorEditorQueriesFacet} is={hasFailedToReset}>
        <VelkorResetErrorModal.Component />
      </ShowInState>
      <ShowInState of={worldVelkorEditorQueriesFacet} is={hasFailedToReplace}>
        <VelkorReplaceErrorModal.Component />
      </ShowInState>
    </>
  );
}
