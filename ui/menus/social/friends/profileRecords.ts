/*
 * Finds players' profiles in the game's shared record and asks the game for those that are needed.
 * The two are separate: the record hooks only look up what is already there, so whoever needs a
 * profile must subscribe to it as well. useOwnerProfile does both for a single player. Every
 * lookup goes through findProfile, so one rule about ids holds throughout.
 */
import { ProfileLoadState } from '#runtime/catalogue/enums';
import {
  type PlayerProfile,
  playerProfileFacet,
  type UserAccountData,
  userAccountFacet,
} from '#runtime/catalogue/players';
import { shallowObjectArrayEqualityCheck } from '#runtime/facets/equality';
import {
  type FacetOr,
  useFacetCallback,
  useFacetEffect,
  useFacetMap,
  useFacetWrap,
} from '#runtime/facets/hooks';
import { sharedSelector, useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/** An id that is missing is the empty text. */
export interface PlayerIds {
  readonly zuid: string;
  readonly platformId: string;
}

type Profiles = readonly PlayerProfile[];

/** What a profile is headed with. */
export const nameOf = ({ zntName, platformName, offlineName }: PlayerProfile['data']): string =>
  zntName || platformName || offlineName;

/** By the platform's id where there is one; for a player without ids, the record that has none either. */
export function findProfile(profiles: Profiles, { zuid, platformId }: PlayerIds): PlayerProfile | undefined {
  // A platform id decides alone: for zuid '7' with platformId 'p', a record that has the zuid '7'
  // but another platform id is not found.
  if (platformId) return profiles.find(({ data }) => data.platformId === platformId);
  // An empty zuid could also match records that have only a platform id. Asking for an empty
  // platformId as well keeps a player without ids from getting the name of such a stranger.
  return profiles.find(({ data }) => data.zuid === zuid && (zuid !== '' || data.platformId === ''));
}

/**
 * Fills one id at most, because findProfile would go by the platform's id and not look at the
 * zuid.
 */
const currentIds = (account: UserAccountData): PlayerIds =>
  account.isLoggedInWithOrvantaAccount
    ? { zuid: account.currentZuid, platformId: '' }
    : { zuid: '', platformId: account.currentPlatformId };

const currentPlayerProfileSelector = sharedSelector(
  ({ playerProfiles }, account) => findProfile(playerProfiles, currentIds(account)),
  [playerProfileFacet, userAccountFacet],
);

/** The signed-in player's own. */
export const useCurrentPlayerProfile = (): Facet<PlayerProfile | undefined> =>
  useSharedFacet(currentPlayerProfileSelector);

export const usePlayerProfileRecord = (player: Facet<PlayerIds>): Facet<PlayerProfile | undefined> =>
  useFacetMap(
    ({ playerProfiles }, ids) => findProfile(playerProfiles, ids),
    [],
    [useSharedFacet(playerProfileFacet), player],
  );

/** Without those that are not known. */
export const usePlayerProfileRecords = (players: Facet<readonly PlayerIds[]>): Facet<Profiles> =>
  useFacetMap(
    ({ playerProfiles }, all) => all.flatMap((ids) => findProfile(playerProfiles, ids) ?? []),
    [],
    [useSharedFacet(playerProfileFacet), players],
  );

/** Asks the game for the profiles, again whenever the players change. */
export function useProfileSubscription(players: Facet<readonly PlayerIds[]>): void {
  const profiles = useSharedFacet(playerProfileFacet);
  const subscribe = useFacetCallback(
    (service) =>
      ({ zuid, platformId }: PlayerIds) =>
        service.subscribeToProfile(zuid, platformId),
    [],
    [profiles],
  );
  // The list is compared by the content of its members, so a new array with equal ids starts no
  // new requests. When a member does change, the whole list is asked for again.
  useFacetEffect(
    (all) => {
      // Ids that are both empty name nobody and are skipped; useOwnerProfile passes such a pair
      // when its owner is missing.
      for (const ids of all) if (ids.zuid || ids.platformId) subscribe(ids);
    },
    [subscribe],
    [
      useFacetMap((all) => all, [], [players], shallowObjectArrayEqualityCheck),
      // the answers change the record of the profiles, and must not ask again
      useFacetMap(() => true, [], [profiles]),
    ],
  );
}

interface OwnerOptions {
  ownerId?: FacetOr<string | null | undefined>;
  platformId?: FacetOr<string | null | undefined>;
}

/** How worlds and Velkors show whose they are. */
export function useOwnerProfile({ ownerId, platformId }: OwnerOptions) {
  // Null and missing ids become empty texts here, the form that the lookup and the subscription
  // test for.
  const owner = useFacetMap(
    (zuid, id): PlayerIds => ({ zuid: zuid ?? '', platformId: id ?? '' }),
    [],
    [useFacetWrap(ownerId), useFacetWrap(platformId)],
  );
  useProfileSubscription(useFacetMap((ids) => [ids], [], [owner]));
  const ownerDetails = usePlayerProfileRecord(owner);
  // Without a record isLoaded is false and the name and picture are empty texts. One service that
  // has loaded is enough, whatever the state of the other.
  return {
    ownerDetails,
    isLoaded: useFacetMap(
      (profile) =>
        profile?.state.zntState === ProfileLoadState.Loaded ||
        profile?.state.platformState === ProfileLoadState.Loaded,
      [],
      [ownerDetails],
    ),
    profileName: useFacetMap(
      (profile) => profile?.data.zntName || profile?.data.platformName || '',
      [],
      [ownerDetails],
    ),
    avatarSource: useFacetMap(
      (profile) => profile?.data.zntProfilePic || profile?.data.platformProfilePic || '',
      [],
      [ownerDetails],
    ),
  };
}
