/*
 * Gives the starting values and the actions of the facets about the signed-in player's account,
 * privacy, bans, online safety and profanity. Actions that take time go through the state handles
 * for the account and the privacy facet, first with a patch for the waiting time and then with a
 * callback for the outcome. Two of them can end in another way, which the endings declared up
 * front decide. Actions that would leave the game's own pages just tell `report` what happened.
 */
import { PlatformSignInResult, TaskState } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { self } from '../people';
import type { Report } from '../services';
import { stateOf } from '../stateOf';
import type { World } from '../world';

/**
 * A new object for each call, so the three permissions never share one `denyReasons` array.
 */
const allowed = () => ({ allowed: true, denyReasons: [] });

/** The signed-in player, and what the game checks for them. */
export function account(world: World, report: Report) {
  const user = stateOf(world, 'zodired.userAccount');
  const privacy = stateOf(world, 'zodired.playerPrivacy');
  // Declared once while the facets are built, then asked each time the action finishes. When it
  // yields nothing, the `??` at the place of use picks the good outcome, here `TaskState.DONE`.
  const endOfUnlinking = world.endings.declare('Unlinking the account', { FAILED: TaskState.FAILED });
  const endOfSignIn = world.endings.declare("Signing in to the console's network", PlatformSignInResult);

  return {
    'zodired.userAccount': {
      currentZuid: self.zuid,
      currentPlatformId: '',
      isLoggedInWithOrvantaAccount: true,
      isSignInInProgress: false,
      isSignedInPlatformNetwork: true,
      hasPremiumNetworkAccess: true,
      hasValidCrossPlatformSkin: true,
      isBanned: false,
      banReason: '',
      banExpiration: '',
      isTrovecardSubscriptionActive: false,
      isVelkorsPlusSubscriptionActive: false,
      userPermissions: { multiplayer: allowed(), addFriends: allowed(), viewProfiles: allowed() },
      signInPlatformNetworkTaskResult: PlatformSignInResult.Anonymous,
      signInToPlatformNetwork: () =>
        user.work({ isSignInInProgress: true }, () => {
          // Connected is the one result that leaves the player signed in to the network. Any other
          // declared ending is stored as the task result and sets `isSignedInPlatformNetwork` to
          // false, even if it was true before. The progress flag goes off either way, since the
          // first patch switched it on.
          const result = endOfSignIn() ?? PlatformSignInResult.Connected;
          return {
            isSignInInProgress: false,
            isSignedInPlatformNetwork: result === PlatformSignInResult.Connected,
            signInPlatformNetworkTaskResult: result,
          };
        }),
      // Anonymous is also the starting value, so this puts the task back to where it was before
      // the first attempt. Whether the player is signed in stays as it is.
      resetSignInPlatformNetwork: () =>
        user.set({ signInPlatformNetworkTaskResult: PlatformSignInResult.Anonymous }),
      showPremiumNetworkUpsellModal: () => report.did('offers the membership of the platform'),
      updateMultiplayerPrivilegeUsingSystemModal: () => report.did('asks for the right to play with others'),
      manageOrvantaAccount: () => report.did('opens the account page'),
      signOutOfOrvantaAccount: () => user.set({ isLoggedInWithOrvantaAccount: false }),
      accountUnlinkState: TaskState.IDLE,
      unlinkOrvantaAccount: () =>
        user.run('accountUnlinkState', () => ({ accountUnlinkState: endOfUnlinking() ?? TaskState.DONE })),
      clearAccountUnlinkState: () => user.clear('accountUnlinkState'),
    },
    'zodired.playerPrivacy': {
      loaded: true,
      data: { viewTargetProfile: true },
      // Just `loaded` goes off and on again; `data` is not part of either patch.
      load: () => privacy.work({ loaded: false }, () => ({ loaded: true })),
    },
    'zodired.playerBanned': {
      openBannedInfoPage: () => report.did('opens the page about bans'),
      openZellLiveBannedInfoPage: () => report.did('opens the page about bans'),
    },
    'zodired.privacyAndOnlineSafetyFacet': {
      getClubCheckResult: true,
      getAllowCapturesResult: true,
      checkClubAndMultiplayerPermissions() {},
    },
    'zodired.profanityFilter': { isProfanityInString: (text) => /\bdarn\b/i.test(text) },
  } satisfies Partial<FacetValues>;
}
