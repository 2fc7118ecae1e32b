import { AppShell, UiScope } from '../../app/appShell';
import { InputLegend } from '../../controls/inputLegend/inputLegend';
import { ErrorModal } from '../../controls/modal/errorModal';
import { zodiredTokenCollection } from '../../theme/collections/zodired';
import { routeTable } from './routeTable';

const scope = [UiScope.InGame, UiScope.OutOfGame];

/** The page of all menus. The game shows a screen by the path that it puts into the history. */
export const MenusApp = () => (
  <AppShell
    scalingMode="legacy"
    defaultRoute="/create-new-world"
    scope={scope}
    errorComponent={ErrorModal}
    semanticCollection={zodiredTokenCollection}
    isKeyboardHintsEnabled
  >
    {routeTable}
    <InputLegend />
  </AppShell>
);
