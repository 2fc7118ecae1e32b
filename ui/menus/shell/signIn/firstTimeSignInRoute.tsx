/*
 * Chooses between three designs of the first invitation to sign in, by the version in the route's
 * parameters. The modal is the fallback, and the two others fill the screen.
 */
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { NO_VALUE } from '#runtime/facets/values';
import { useRouteParams } from '#runtime/services/routing';
import { FirstTimeSignInHero } from './firstTimeSignInHero';
import { FirstTimeSignInIncentive } from './firstTimeSignInIncentive';
import { signInPictures } from './signInPictures';
import { SignInPrompt } from './signInPrompt';
import { AccountBenefits } from './signInRoutes';

export const FirstTimeSignInModal = () => (
  <SignInPrompt
    screen="FirstTimeSignIn"
    picture={signInPictures.launch}
    gamepadAlias="firstTimeSignInButton"
    enumeratesButtons
  >
    <AccountBenefits scope="FirstTimeSignInRoute" />
  </SignInPrompt>
);

/** Invites a new player to sign in, in the design that the game chooses. */
export function FirstTimeSignInRoute() {
  // The version is optional in the path, so a missing one is mapped to a string that matches
  // neither named design and ends at the modal, as an unknown version does.
  const version = useFacetUnwrap(useFacetMap((params) => params.version ?? '', [], [useRouteParams()]));
  // Draws nothing until the parameters have a value; otherwise the modal could flash up before
  // another design.
  if (version === NO_VALUE) return null;
  if (version === 'incentive') return <FirstTimeSignInIncentive />;
  if (version === 'hero') return <FirstTimeSignInHero />;
  return <FirstTimeSignInModal />;
}
