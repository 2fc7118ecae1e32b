/*
 * Runs the three tasks around membership: looking up a Velkor by its code, joining it and leaving
 * one. Each goes through `membership.run` under the name of its progress field, and its callback
 * returns the fields to show at the end. Joining and leaving also rewrite the list facet that the
 * rest of the host reads. The lookup and the join use the same fixed sample, so joining takes no
 * code.
 */
import { TaskState } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { FetchVelkorError, JoinVelkorError, LeaveVelkorResult } from '#runtime/catalogue/velkors';
import { stateOf } from '../stateOf';
import type { World } from '../world';
import { invitingVelkor } from './samples';

/** Becoming a member of a Velkor by its code, and leaving it. */
export function velkorMembership(world: World) {
  const membership = stateOf(world, 'zodired.velkorsMembership');
  const list = stateOf(world, 'zodired.velkorsListFacet');
  const endOfFetch = world.endings.declare('Looking up an invitation', FetchVelkorError);
  const endOfJoining = world.endings.declare('Becoming a member of a Velkor', JoinVelkorError);
  const endOfLeaving = world.endings.declare('Leaving a Velkor', LeaveVelkorResult);
  const all = () => world.read('zodired.velkorsListFacet').velkors ?? [];

  return {
    'zodired.velkorsMembership': {
      fetchVelkorProgress: TaskState.IDLE,
      fetchVelkorResult: null,
      fetchVelkorError: null,
      /** The codes "E0" to "E8" lead to the errors with these numbers, and others are good. */
      fetchVelkor: (code) =>
        membership.run('fetchVelkorProgress', () => {
          const [, number] = /^E([0-8])$/.exec(code) ?? [];
          // A declared ending wins over the code. Otherwise "E4" gives 4, and "E0" gives 0, since
          // the matched text "0" is still truthy. A code without a match leaves undefined.
          const fetchVelkorError = endOfFetch() ?? (number && (Number(number) as FetchVelkorError));
          // Asks for the type and not the truth, because error 0 is a failure too.
          if (typeof fetchVelkorError === 'number')
            return { fetchVelkorError, fetchVelkorProgress: TaskState.FAILED };
          const { velkorName, ownerZuid } = invitingVelkor.world;
          return { fetchVelkorResult: { velkorName, ownerZuid } };
        }),
      clearFetchVelkor: () =>
        membership.clear('fetchVelkorProgress', 'fetchVelkorResult', 'fetchVelkorError'),
      joinVelkorProgress: TaskState.IDLE,
      joinVelkorError: null,
      joinedVelkorId: 0,
      joinedVelkorName: '',
      joinVelkor: () =>
        membership.run('joinVelkorProgress', () => {
          const joinVelkorError = endOfJoining();
          if (joinVelkorError !== undefined) return { joinVelkorError, joinVelkorProgress: TaskState.FAILED };
          const { id, velkorName } = invitingVelkor.world;
          // Takes out an entry with the same id first, so joining twice leaves one entry, at the
          // end of the list.
          list.set({ velkors: [...all().filter((entry) => entry.world.id !== id), invitingVelkor] });
          return { joinedVelkorId: id, joinedVelkorName: velkorName };
        }),
      clearJoinVelkor: () => membership.clear('joinVelkorProgress', 'joinVelkorError'),
      leaveVelkorProgress: TaskState.IDLE,
      leaveVelkorResult: LeaveVelkorResult.Unknown,
      leaveVelkor: (id) =>
        membership.run('leaveVelkorProgress', () => {
          // Success is a member of this enum, so no declared ending has to be turned into it. With
          // another result the list stays as it was.
          const leaveVelkorResult = endOfLeaving() ?? LeaveVelkorResult.Success;
          if (leaveVelkorResult !== LeaveVelkorResult.Success) return { leaveVelkorResult };
          list.set({ velkors: all().filter((entry) => entry.world.id !== id) });
          return { leaveVelkorResult };
        }),
      // Written out because the result rests at Unknown, while the results and errors handed to
      // `clear` above start as null.
      clearLeaveVelkor: () =>
        membership.set({
          leaveVelkorProgress: TaskState.IDLE,
          leaveVelkorResult: LeaveVelkorResult.Unknown,
        }),
    },
  } satisfies Partial<FacetValues>;
}
