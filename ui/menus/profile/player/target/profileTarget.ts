import type { PlayerIds } from '#menus/social/friends/profileRecords';
import { type UserAccountData, userAccountFacet } from '#runtime/catalogue/players';
import { createOptionalValueEqualityCheck, shallowObjectEqualityCheck } from '#runtime/facets/equality';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useVisit } from '#runtime/services/visit';

type Account = Pick<
  UserAccountData,
  'currentZuid' | 'currentPlatformId' | 'isLoggedInWithOrvantaAccount' | 'isSignInInProgress'
>;

const targetCheck = createOptionalValueEqualityCheck(shallowObjectEqualityCheck);

/** Whose profile the path asks for: without an id the player's own. */
export function profileTarget(params: URLSearchParams, account: Account): PlayerIds {
  const zuid = params.get('zuid');
  const platformId = params.get('platformId');
  if (zuid === null)
    return platformId === null
      ? { zuid: account.currentZuid, platformId: account.currentPlatformId }
      : { zuid: '', platformId };
  // the online service shows nothing to those who are signed out
  const knowsService = account.isLoggedInWithOrvantaAccount || account.isSignInInProgress;
  return { zuid: platformId === null || knowsService ? zuid : '', platformId: platformId ?? '' };
}

interface ProfileTarget extends PlayerIds {
  /** What can be loaded is known only once the player has signed in. */
  isSigningIn: boolean;
  /** The game may say so only after the end of the sign-in. */
  isSignedIn: boolean;
}

/** Undefined while the profile is hidden. */
export const useProfileTarget = (): Facet<ProfileTarget | undefined> =>
  useFacetMap(
    (visit, account) =>
      visit && {
        ...profileTarget(visit.query, account),
        isSigningIn: account.isSignInInProgress,
        isSignedIn: account.isLoggedInWithOrvantaAccount,
      },
    [],
    [useVisit(), useSharedFacet(userAccountFacet)],
    targetCheck,
  );
