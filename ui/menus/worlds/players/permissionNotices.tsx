/*
 * Turns flags of the permissions facet into messages, and holds them back while a modal is open.
 * Changed permissions and the outcome of a kick appear as snackbars; a player who left and revoked
 * operator commands appear as modals. Once a message has been shown or closed, its flag is cleared
 * in the game, so that the same event isn't told again.
 */
import { useIsAnyModalVisible } from '#controls/modal/modalVisibility';
import { ShowWhile } from '#kit/messages/showWhile';
import { useSnackbar } from '#kit/shared/snackbar';
import { KickCommandState, PermissionsErrorFlag, playerPermissionsFacet } from '#runtime/catalogue/players';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useWhileShown } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { OperatorRevokedErrorModal, PlayerLeftErrorModal } from './permissionQuestions';
import { useGoToOwnPage, type useLeftPlayer, useSelectedPlayerId } from './selectedPlayer';

/** Lets the player answer an open question before something else is said. */
function useOnceAnswered(isDue: Facet<boolean>): Facet<boolean> {
  const [isSaid, setIsSaid] = useFacetState(false);
  useFacetEffect(
    (due, isOpen) => {
      // An open modal on its own changes nothing here. A notice that is a modal itself therefore
      // isn't withdrawn by its own appearance; it goes when `isDue` turns false.
      if (!due) setIsSaid(false);
      else if (!isOpen) setIsSaid(true);
    },
    [setIsSaid],
    [isDue, useIsAnyModalVisible()],
  );
  return isSaid;
}

export interface PermissionNoticesProps {
  leftPlayer: ReturnType<typeof useLeftPlayer>;
}

/** Tells what happens in the world while the player looks at it, one thing after the other. */
export function PermissionNotices({ leftPlayer }: PermissionNoticesProps) {
  const { t } = useTranslation('PlayerPermissionsRoute.Details');
  const permissions = useSharedFacet(playerPermissionsFacet);
  const showNotice = useSnackbar();
  const goToOwnPage = useGoToOwnPage();
  const clearFlag = useFacetCallback(
    (current) => (flag: PermissionsErrorFlag) => current.clearErrorFlag(flag),
    [],
    [permissions],
  );
  const isQuestionOpen = useIsAnyModalVisible();
  // False while a question is open, though the flag stays set in the game. Closing the question
  // turns this true, and the snackbar follows then.
  const hasChanged = useFacetMap(
    ({ selectedPlayerPermissionsChangedFlag }, isOpen) => selectedPlayerPermissionsChangedFlag && !isOpen,
    [],
    [permissions, isQuestionOpen],
  );
  // Passes for idle while a question is open, so the outcome of a kick is held back in the same
  // way.
  const kickState = useFacetMap(
    ({ kickCommandState }, isOpen) => (isOpen ? KickCommandState.Idle : kickCommandState),
    [],
    [permissions, isQuestionOpen],
  );
  useFacetEffect(
    (is) => {
      // The effect also gets the false that follows the clearing of the flag, and has nothing to
      // say then.
      if (!is) return;
      showNotice(t('.notification.selectedPlayerPermissionsChangedFlag'));
      clearFlag(PermissionsErrorFlag.SelectedPlayerPermissionsChanged);
    },
    [showNotice, t, clearFlag],
    [useWhileShown(hasChanged)],
  );
  useFacetEffect(
    (state) => {
      if (state === KickCommandState.Idle) return;
      // Whatever is neither idle nor a success is told as a failure.
      const isKicked = state === KickCommandState.Success;
      showNotice(t(isKicked ? '.notification.kickCommandSuccess' : '.notification.kickCommandFailedFlag'));
      // Runs after a success as well as after a failure.
      clearFlag(PermissionsErrorFlag.KickCommandFailed);
    },
    [showNotice, t, clearFlag],
    [useWhileShown(kickState)],
  );
  const hasLeft = useOnceAnswered(
    useFacetMap(
      // once another player is selected, that is over, though a slow game still says so
      (player, selectedId) => player?.id === selectedId,
      [],
      [leftPlayer, useSelectedPlayerId()],
    ),
  );
  const isRevoked = useOnceAnswered(
    useFacetMap(({ operatorCommandsRevokedFlag }) => operatorCommandsRevokedFlag, [], [permissions]),
  );
  return (
    <>
      <ShowWhile is={hasLeft}>
        <UnwrapFacet data={leftPlayer}>
          {(player) => (
            <PlayerLeftErrorModal.Component
              playerName={player?.name ?? ''}
              onCloseModal={() => {
                clearFlag(PermissionsErrorFlag.SelectedPlayerLeftWorld);
                // Selecting another player also ends `hasLeft`, because the ids no longer match.
                // The modal can thus go even before the game has cleared the flag.
                goToOwnPage();
              }}
            />
          )}
        </UnwrapFacet>
      </ShowWhile>
      <ShowWhile is={isRevoked}>
        <OperatorRevokedErrorModal.Component
          onCloseModal={() => clearFlag(PermissionsErrorFlag.OperatorCommandsPermissionRevoked)}
        />
      </ShowWhile>
    </>
  );
}
