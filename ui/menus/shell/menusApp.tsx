/*
 * Puts the whole page of menus together: the shell around the route table, and beside the table
 * the parts that must stay mounted whichever screen is open, such as news and error dialogs. The
 * friends drawer is handed down by context, so screens can use it without importing it.
 */
import { AppShell, UiScope } from '#app/appShell';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { ErrorModal } from '#controls/modal/errorModal';
import { JoinNews } from '#menus/play/join/joinNews';
import { DeletionNews } from '#menus/profile/screenshots/deletion';
import { FriendsDrawerContext } from '#menus/shared/frame/friendsDrawer';
import { LayoutFriendsButton } from '#menus/social/drawer/layoutFriendsButton';
import { SocialDrawerHost } from '#menus/social/drawer/socialDrawerHost';
import { SettingsNews } from '#menus/stories/settings/settingsNews';
import { VelkorDownloadErrors } from '#menus/velkor/editor/dialogs/velkorDownloadErrors';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { routeTable } from './routeTable';

/**
 * This and the next value are made once, outside the component. A new object at each render would
 * make everything that reads the context render again.
 */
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
      <DeletionNews />
      <SettingsNews />
      <JoinNews />
      <VelkorDownloadErrors />
      <InputLegend />
    </AppShell>
  </FriendsDrawerContext>
);
