import type { OwnScreen } from './ownScreens';
import type { World } from './world/world';

/** Where the page sends a player to sign in; `search` says where to go from there. */
export function signInScreen(world: World, search: string): OwnScreen {
  const { history } = world.read('core.router');
  const wishes = new URLSearchParams(search);
  const signIn = () => {
    world.change('zodired.userAccount', (account) => {
      account.isLoggedInWithOrvantaAccount = true;
      account.isSignedInPlatformNetwork = true;
    });
    const target = wishes.get('redirectTo');
    if (!target || wishes.has('replacePreviousRouteAfterSignIn')) history.goBack();
    if (target) history.replace(target);
  };
  return {
    title: `Sign in, for ${wishes.get('signInSource')}`,
    buttons: { 'Sign in': signIn, Cancel: () => history.goBack() },
  };
}
