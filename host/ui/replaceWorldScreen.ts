/*
 * Offers an owner the outcomes of replacing a world. Success and failure both go through end,
 * which records the status and then goes back; cancelling goes back without touching the editor's
 * state.
 */
import { VelkorWorldEditorState, VelkorWorldEditorStateStatus } from '#runtime/catalogue/velkorWorlds';
import type { OwnScreen } from './ownScreens';
import { stateOf } from './world/stateOf';
import type { World } from './world/world';
import { newWorldData } from './world/worldSettings/worldData';

/** Where the owner of a Velkor puts another world in the place of the one that is there; `search` names the Velkor. */
export function replaceWorldScreen(world: World, search: string): OwnScreen {
  const leave = () => world.read('core.router').history.goBack();
  const end = (velkorWorldEditorStateStatus: VelkorWorldEditorStateStatus) => {
    // Comes before leave, so that the outcome is already there when the page returns to the
    // earlier screen.
    stateOf(world, 'zodired.worldVelkorEditorQueries').set({
      velkorWorldEditorState: VelkorWorldEditorState.Replacing,
      velkorWorldEditorStateStatus,
    });
    leave();
  };
  return {
    title: 'Another world for the Velkor',
    buttons: {
      'Replace the world'() {
        const velkorId = new URLSearchParams(search).get('velkorId') ?? '';
        // The new world is stored as JSON under the Velkor's id before the status says Done.
        world.savedSettings.set(velkorId, JSON.stringify(newWorldData('The Sandpit')));
        end(VelkorWorldEditorStateStatus.Done);
      },
      'Fail to replace it': () => end(VelkorWorldEditorStateStatus.GenericError),
      Cancel: leave,
    },
  };
}
