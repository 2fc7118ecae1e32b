/*
 * Sets up the shell with its token collection, error modal and three routes, and starts on the
 * general tab of the world creation screen.
 */
import { Route } from '../../runtime/router/route';
import { AppShell } from '../../runtime/shell/appShell';
import { zodiredTokenCollection } from '../../theme/collections/zodired';
import { ErrorModal } from '../../theme/controls/modal/errorModal';
import { NewWorldScreen } from './newWorldScreen';
import { WorldsScreen } from './worldsScreen';

/**
 * Throws while rendering, so opening /broken gives the shell an error to handle with its
 * errorComponent.
 */
const BrokenScreen = () => {
  throw new Error('This screen always fails');
};

/** Shows what the menus stand on until their own screens do. */
export const Menus = () => (
  <AppShell
    defaultRoute="/create-new-world/general"
    semanticCollection={zodiredTokenCollection}
    errorComponent={ErrorModal}
    dismissTimeout={5000}
  >
    <Route route="/create-new-world/:tab?" component={NewWorldScreen} />
    <Route route="/worlds" component={WorldsScreen} />
    <Route route="/broken" component={BrokenScreen} />
  </AppShell>
);
