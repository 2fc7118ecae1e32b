/*
 * Shows the kick button for the selected player and puts a question between the press and the
 * kick. The press opens `KickPlayerModal` with the player's name, and its confirming button runs
 * `kick`, which tells the game and then goes to the own page.
 */
import { Button } from '#controls/button/button';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { playerPermissionsFacet } from '#runtime/catalogue/players';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { KickPlayerModal } from './permissionQuestions';
import { useGoToOwnPage, useSelectedPlayer } from './selectedPlayer';

/** Sends the selected player away, after a question. */
export function KickButton() {
  const { t } = useTranslation('PlayerPermissionsRoute.Details');
  const permissions = useSharedFacet(playerPermissionsFacet);
  const player = useSelectedPlayer();
  const askToKick = KickPlayerModal.useShowModal();
  const goToOwnPage = useGoToOwnPage();
  const kick = useFacetCallback(
    (current) => (id: string) => {
      current.kickPlayer(id);
      // of whoever has left meanwhile, the player hears here
      if (!current.selectedPlayerLeftFlag) goToOwnPage();
    },
    [goToOwnPage],
    [permissions],
  );
  // Takes id and name together at the press, so the question names the same player that the kick
  // removes, even if the selection changes before the answer.
  const ask = useFacetCallback(
    ({ id, name }) =>
      () =>
        askToKick({ playerName: name, onKickPlayer: () => kick(id) }),
    [askToKick, kick],
    [player],
  );
  // A host never gets this button: with `canKickPlayer` true and `isHosting` true the result is
  // still false.
  const canKick = useFacetMap(
    ({ isHosting }, { canKickPlayer }) => canKickPlayer && !isHosting,
    [],
    [player, permissions],
  );
  return (
    <Mount when={canKick}>
      <SurfacePanel>
        <Button
          linebreak
          horizontal
          variant="destructive"
          inputLegend={t('.kickButton.inputLegend')}
          onClick={ask}
        >
          {useFacetMap(({ name }) => t('.kickButton', [name]), [t], [player])}
        </Button>
      </SurfacePanel>
    </Mount>
  );
}
