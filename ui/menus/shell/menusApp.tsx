import { AppShell, UiScope } from '../../app/appShell';
import { InputLegend } from '../../controls/inputLegend/inputLegend';
import { ErrorModal } from '../../controls/modal/errorModal';
import { zodiredTokenCollection } from '../../theme/collections/zodired';
import { FriendsDrawerContext } from '../shared/frame/friendsDrawer';
import { LayoutFriendsButton } from '../social/drawer/layoutFriendsButton';
import { SocialDrawerHost } from '../social/drawer/socialDrawerHost';
import { routeTable } from './routeTable';

const scope = [UiScope.InGame, UiScope.OutOfGame];
const friendsDrawer = { Host: SocialDrawerHost, LayoutFriendsButton };

/** The page of all menus. The game shows a screen by the path that it puts into the history. */
export const MenusApp = () => (
  <FriendsDrawerContext value={friendsDrawer}>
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
  </FriendsDrawerContext>
);
