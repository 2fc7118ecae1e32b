/*
 * Provides the actions that join worlds of others, and the members that show how far each attempt
 * is. An attempt sets its state to running, waits, asks for its ending and then either enters the
 * world or fails. Velkors, servers and friends' worlds share `join`, which also stores a result
 * code; nearby worlds have a state alone. Clearing a state while the attempt runs cancels it,
 * because the work ends without effect once its state has been changed.
 */
import { TaskState } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import {
  JoinServerResult,
  JoinVelkorResult,
  type NetworkWorldJoinerData,
} from '#runtime/catalogue/networkWorlds';
import { enterWorld } from '../enterWorld';
import type { Report } from '../services';
import { stateOf } from '../stateOf';
import type { World } from '../world';

const JOIN_STEPS = 1.5;
/** In both enums. */
const OK = 0;

type Joiner = NetworkWorldJoinerData;
/**
 * Picks the state members by the pattern of their names, so `join` and `clear` can't be given a
 * misspelt one. `joinFriendServerState` matches too, though it lacks the "Task" of the others.
 */
type StateName = Extract<keyof Joiner, `join${string}State`>;
type ResultName = Extract<keyof Joiner, `join${string}Result`>;

/** The way into worlds that others host. */
export function joining(world: World, { did }: Pick<Report, 'did'>) {
  const joiner = stateOf(world, 'zodired.networkWorldJoiner');
  const endOfVelkor = world.endings.declare('Joining a Velkor', JoinVelkorResult);
  const endOfServer = world.endings.declare('Joining a server', JoinServerResult);
  const endOfFriend = world.endings.declare("Joining a friend's world", JoinServerResult);
  const endOfLan = world.endings.declare('Joining a world nearby', { FAILED: TaskState.FAILED });

  const enter = (id: string) => {
    did(`joins ${id}`);
    enterWorld(world, id);
  };
  // Returns the action for one kind of world. An undefined ending becomes `OK`, so the stored
  // result is 0 and the state done; another code is stored as it is and the state becomes failed.
  const join = (state: StateName, result: ResultName, end: () => number | undefined) => (id: string) =>
    joiner.run(
      state,
      () => {
        const outcome = end() ?? OK;
        if (outcome === OK) enter(id);
        // The state given here replaces the done stage that `run` would set by itself.
        return { [result]: outcome, [state]: outcome === OK ? TaskState.DONE : TaskState.FAILED };
      },
      JOIN_STEPS,
    );
  /** What the owner requires, the player is asked before they come in. */
  const joinVelkor = (id: string) =>
    join('joinVelkorTaskState', 'joinVelkorResult', () => {
      // The question is pushed just when it isn't the page on top, so trying again from there
      // doesn't stack a second copy. The ending is returned all the same, so the attempt doesn't
      // count as joined until a later one succeeds.
      const end = endOfVelkor();
      const { history } = world.read('core.router');
      const question = `/timeline-opt-in-required/${id}`;
      if (end === JoinVelkorResult.TimelineRequired && history.list.at(-1)?.pathname !== question)
        history.push(question);
      return end;
    })(id);
  const clear = (state: StateName, result: ResultName) => () => joiner.clear(state, result);

  return {
    'zodired.networkWorldJoiner': {
      joinVelkorTaskState: TaskState.IDLE,
      joinVelkorResult: null,
      joinVelkorWorld: joinVelkor,
      clearJoinVelkorTaskState: clear('joinVelkorTaskState', 'joinVelkorResult'),

      joinThirdPartyServerTaskState: TaskState.IDLE,
      joinThirdPartyServerResult: null,
      joinThirdPartyServer: join('joinThirdPartyServerTaskState', 'joinThirdPartyServerResult', endOfServer),
      clearJoinThirdPartyServerTaskState: clear(
        'joinThirdPartyServerTaskState',
        'joinThirdPartyServerResult',
      ),

      joinExternalServerTaskState: TaskState.IDLE,
      joinExternalServerResult: null,
      joinExternalServer: join('joinExternalServerTaskState', 'joinExternalServerResult', endOfServer),
      clearJoinExternalServerTaskState: clear('joinExternalServerTaskState', 'joinExternalServerResult'),

      joinFriendServerState: TaskState.IDLE,
      joinFriendServerResult: null,
      joinFriendServer: join('joinFriendServerState', 'joinFriendServerResult', endOfFriend),
      clearJoinFriendServerTaskState: clear('joinFriendServerState', 'joinFriendServerResult'),

      joinLANServerTaskState: TaskState.IDLE,
      joinLanServer: (id) =>
        joiner.run('joinLANServerTaskState', () => {
          // The declared ending is itself a task state, so it can be stored without translation.
          const joinLANServerTaskState = endOfLan() ?? TaskState.DONE;
          if (joinLANServerTaskState === TaskState.DONE) enter(id);
          return { joinLANServerTaskState };
        }),
      clearJoinLANServerTaskState: () => joiner.clear('joinLANServerTaskState'),
    },
  } satisfies Partial<FacetValues>;
}
