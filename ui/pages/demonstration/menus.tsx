import { Text } from '../../focus/controls/text';
import type { ErrorComponentProps } from '../../runtime/router/errorBoundary';
import { Route } from '../../runtime/router/route';
import { AppShell } from '../../runtime/shell/appShell';
import { zodiredTokenCollection } from '../../theme/collections/zodired';
import { NewWorldScreen } from './newWorldScreen';
import { WorldsScreen } from './worldsScreen';

const Failure = ({ onDismiss }: ErrorComponentProps) => (
  <fast-div className="demonstration" onClick={onDismiss}>
    <Text type="header3">This screen has failed. Click to go back.</Text>
  </fast-div>
);

const BrokenScreen = () => {
  throw new Error('This screen always fails');
};

/** Shows what the menus stand on until their own screens do. */
export const Menus = () => (
  <AppShell
    defaultRoute="/create-new-world/general"
    semanticCollection={zodiredTokenCollection}
    errorComponent={Failure}
  >
    <Route route="/create-new-world/:tab?" component={NewWorldScreen} />
    <Route route="/worlds" component={WorldsScreen} />
    <Route route="/broken" component={BrokenScreen} />
  </AppShell>
);
