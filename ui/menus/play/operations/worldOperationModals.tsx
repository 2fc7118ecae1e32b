import { useContext } from 'react';
import { ShowInState } from '../../../kit/messages/showWhile';
import { isSet } from '../../../kit/shared/isSet';
import { OperationState } from '../../../runtime/catalogue/enums';
import {
  ImportWorldResult,
  StartWorldResult,
  type WorldStartupData,
  worldTransferFacet,
} from '../../../runtime/catalogue/localWorlds';
import { JoinServerResult, networkWorldJoinerFacet } from '../../../runtime/catalogue/networkWorlds';
import { useTranslation } from '../../../runtime/services/translation';
import { StartDialogs } from '../start/startDialogs';
import { SelectedWorldContext } from '../worlds/selectedWorld';
import { ImportWorldErrorModal, ImportWorldProgressModal } from './importModals';
import { JoinFriendServerErrorModal } from './joinFriendServerErrorModal';

/** A test for results, of which a record may also have none. */
const isNoneOf =
  <R,>(...results: readonly R[]) =>
  (result: R | null | undefined): boolean =>
    isSet(result) && !results.includes(result);

// the player hears of a ban and of a lost connection elsewhere
const isJoinError = isNoneOf(
  JoinServerResult.OK,
  JoinServerResult.UserBannedError,
  JoinServerResult.NoInternetError,
);
const isImportError = isNoneOf(ImportWorldResult.Success, ImportWorldResult.InterruptedByUser);

const unexpectedResults: readonly (StartWorldResult | null | undefined)[] = [
  StartWorldResult.WorldSavedInNewerVersion,
  StartWorldResult.WorldNotInLevelList,
  StartWorldResult.UnknownError,
];
const isUnexpected = ({ startLocalWorldResult }: WorldStartupData): boolean =>
  unexpectedResults.includes(startLocalWorldResult);

/** How far the game is with what the player has begun in the list of worlds, and what went wrong. */
export function WorldOperationModals() {
  const { t } = useTranslation('PlayScreen');
  const { getSelectedWorldId, setSelectedWorldId } = useContext(SelectedWorldContext);
  return (
    <>
      <StartDialogs
        worldId={getSelectedWorldId()}
        title={t('.startLocalWorldModal.title')}
        isFailure={isUnexpected}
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
      <ShowInState of={worldTransferFacet} is={({ importWorld }) => isImportError(importWorld.result)}>
        <ImportWorldErrorModal.Component />
      </ShowInState>
      <ShowInState of={networkWorldJoinerFacet} is={(joiner) => isJoinError(joiner.joinFriendServerResult)}>
        <JoinFriendServerErrorModal.Component />
      </ShowInState>
    </>
  );
}
