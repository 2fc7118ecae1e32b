/*
 * Puts together the dialogs for starting and importing worlds from the play screen's list.
 * `StartDialogs` follows the selected world and drops the selection when the player gives up. The
 * two import dialogs each watch the transfer facet: progress shows behind others and only once it
 * is above 0, while an error shows for a result that is set and not exempt. Failed starts that are
 * not among the unexpected ones go to `useForgetStart`.
 */
import { useContext } from 'react';
import { ShowInState } from '#kit/messages/showWhile';
import { isSet } from '#kit/shared/isSet';
import { OperationState } from '#runtime/catalogue/enums';
import {
  ImportWorldResult,
  StartWorldResult,
  type WorldStartupData,
  worldTransferFacet,
} from '#runtime/catalogue/localWorlds';
import { useTranslation } from '#runtime/services/translation';
import { hasStartFailed } from '../dialogs/unexpectedLaunchErrorModal';
import { useForgetStart } from '../start/forgetStart';
import { StartDialogs } from '../start/startDialogs';
import { SelectedWorldContext } from '../worlds/selectedWorld';
import { ImportWorldErrorModal, ImportWorldProgressModal } from './importModals';

/**
 * An import that succeeded or that the player stopped needs no error dialog.
 */
const noImportErrors: readonly unknown[] = [ImportWorldResult.Success, ImportWorldResult.InterruptedByUser];

/**
 * The type admits null and undefined so that `includes` can take a result that is not there yet;
 * the answer is then false.
 */
const unexpectedResults: readonly (StartWorldResult | null | undefined)[] = [
  StartWorldResult.WorldSavedInNewerVersion,
  StartWorldResult.WorldNotInLevelList,
  StartWorldResult.UnknownError,
];
const isUnexpected = ({ startLocalWorldResult }: WorldStartupData): boolean =>
  unexpectedResults.includes(startLocalWorldResult);
/**
 * Without the second condition, a failure such as `UnknownError` would also count as quiet, though
 * the player still has to be told of it.
 */
const isQuiet = (startup: WorldStartupData): boolean => hasStartFailed(startup) && !isUnexpected(startup);

/** How far the game is with what the player has begun in the list of worlds, and what went wrong. */
export function WorldOperationModals() {
  const { t } = useTranslation('PlayScreen');
  const { getSelectedWorldId, setSelectedWorldId } = useContext(SelectedWorldContext);
  useForgetStart(isQuiet);
  return (
    <>
      <StartDialogs
        worldId={getSelectedWorldId()}
        title={t('.startLocalWorldModal.title')}
        isForAll
        hasFailed={isUnexpected}
        onGiveUp={() => setSelectedWorldId(null)}
      />
      <ShowInState
        behind
        of={worldTransferFacet}
        is={({ importWorld: { state, progress } }) =>
          state === OperationState.InProgress && (progress ?? 0) > 0
        }
      >
        <ImportWorldProgressModal.Component />
      </ShowInState>
      <ShowInState
        of={worldTransferFacet}
        is={({ importWorld: { result } }) => isSet(result) && !noImportErrors.includes(result)}
      >
        <ImportWorldErrorModal.Component />
      </ShowInState>
    </>
  );
}
