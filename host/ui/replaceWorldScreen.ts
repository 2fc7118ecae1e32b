import { VelkorWorldEditorState, VelkorWorldEditorStateStatus } from '#runtime/catalogue/velkorWorlds';
import type { OwnScreen } from './ownScreens';
import type { World } from './world/world';

/** Where the owner of a Velkor puts another world in the place of the one that is there. */
export function replaceWorldScreen(world: World): OwnScreen {
  const { history } = world.read('core.router');
  const leave = () => history.goBack();
  return {
    title: 'Another world for the Velkor',
    buttons: {
      'Replace the world': leave,
      'Fail to replace it'() {
        world.change('zodired.worldVelkorEditorQueries', (editor) => {
          editor.velkorWorldEditorState = VelkorWorldEditorState.Replacing;
          editor.velkorWorldEditorStateStatus = VelkorWorldEditorStateStatus.GenericError;
        });
        leave();
      },
      Cancel: leave,
    },
  };
}
