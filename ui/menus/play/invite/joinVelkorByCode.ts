import { useContext } from 'react';
import { isSet } from '#kit/shared/isSet';
import { useSnackbar } from '#kit/shared/snackbar';
import { path } from '#router/routePatterns';
import { TaskState, VelkorsListState } from '#runtime/catalogue/enums';
import { velkorsListFacet, velkorsMembershipFacet } from '#runtime/catalogue/velkors';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createFacet, type Facet } from '#runtime/facets/values';
import { engineTask } from '#runtime/services/engineTask';
import { RouterHistoryContext, useNavigate } from '#runtime/services/routing';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useUntilShown } from '#runtime/services/visit';

/** The Velkor that the player has wanted to become a member of last: they may read of a failure on another invitation. */
export const invitingVelkorName = createFacet({ initialValue: '' });

/** A join goes on until the game has also loaded the list in which the new Velkor stands. */
export const useJoinVelkorProgress = (): Facet<TaskState> =>
  useFacetMap(
    ({ joinVelkorProgress }, { state }) =>
      joinVelkorProgress === TaskState.DONE && state === VelkorsListState.Loading
        ? TaskState.RUNNING
        : joinVelkorProgress,
    [],
    [useSharedFacet(velkorsMembershipFacet), useSharedFacet(velkorsListFacet)],
  );

/** Shows the Velkor in the place of the screens that led to it, unless another invitation has taken their place. */
function useOpenJoinedVelkor(shownCode: Facet<string>): (id: number, inviteCode: string) => void {
  const navigate = useNavigate();
  return useFacetCallback(
    ({ list }, code) =>
      (id: number, inviteCode: string) => {
        if (code !== inviteCode) return;
        navigate((router) => {
          // an invitation link opens this screen without the form
          const isFormBelow = list.at(-2)?.pathname === '/join-velkors-server';
          router.go(isFormBelow ? -2 : -1);
          router.replace(path`/play/velkors/${id}`);
        });
      },
    [navigate],
    [useContext(RouterHistoryContext), shownCode],
  );
}

/**
 * Makes the player a member of the Velkor that the code invites to, and resolves when that has ended. An error stays in
 * the game's record.
 */
export function useJoinVelkorByCode(code: Facet<string>): () => Promise<void> {
  const { t } = useTranslation('JoinVelkorsServerTransient');
  const membership = useSharedFacet(velkorsMembershipFacet);
  const progress = useJoinVelkorProgress();
  const recordButton = useButtonPressedTelemetry();
  const showNotice = useSnackbar();
  const open = useOpenJoinedVelkor(code);
  const untilShown = useUntilShown();
  return useTaskRunner(
    (inviteCode) =>
      function* () {
        recordButton({ button: 'JoinVelkor', screen: 'JoinVelkorsServerTransient' });
        const end = yield* engineTask(membership, 'joinVelkorProgress', (data) => {
          invitingVelkorName.set(data.fetchVelkorResult?.velkorName ?? '');
          data.clearJoinVelkor();
          data.joinVelkor(inviteCode);
        });
        yield progress;
        if (isSet(end.joinVelkorError)) return;
        const { joinedVelkorId, joinedVelkorName } = end;
        showNotice(t('.successSnackbar', [joinedVelkorName]));
        // or it would go on whenever the list loads again, should the player be elsewhere for good
        end.clearJoinVelkor();
        yield untilShown;
        open(joinedVelkorId, inviteCode);
      },
    [t, membership, progress, recordButton, showNotice, untilShown, open],
    [code, membership],
  );
}
