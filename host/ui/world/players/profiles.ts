/*
 * Keeps the profiles that pages ask for and carries out what the player does to other people. A
 * profile is built from the shared person behind its ids, first as loading and a little later as
 * loaded or failed, and replaces the earlier one for the same ids. Social actions do not go
 * through that loading: they patch the matching rows in the profiles and in the lists of other
 * facets at once, so that the places showing a person agree.
 */
import { FavoriteStatus, PlayerRelation, ProfileLoadState } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { AvatarState, type PlayerProfile, ProfileErrorCode } from '#runtime/catalogue/players';
import { everybody, nobody, type Person, platformFriend, self } from '../people';
import type { Report } from '../services';
import type { World } from '../world';

const character = new URL('../../../../ui/assets/character-thumbnail-ada.png', import.meta.url).href;

const { Loading, Loaded, Error } = ProfileLoadState;

/** Which account of a console's network belongs to a player, by the player's zuid. */
const linkedAccounts = new Map([['1006', { platformId: 'console-8', platformName: 'SundayPadder' }]]);

/**
 * The platform id is compared first, so "console-7" finds the platform friend whatever the zuid
 * is. That friend is not in `everybody` and could not be found by zuid.
 */
const findPerson = (zuid: string, platformId: string): Person | undefined =>
  platformId === platformFriend.platformId ? platformFriend : everybody.find((each) => each.zuid === zuid);

/**
 * Makes a full profile even for ids that lead to nobody, since the page needs one to show the
 * loading and error states.
 */
function newProfile(zuid: string, platformId: string, zntState: ProfileLoadState): PlayerProfile {
  // `nobody` has a value for each member, so the fields below need no checks. It also serves as
  // the mark for an unknown person, and the error is held back while the state is still Loading.
  const person = findPerson(zuid, platformId) ?? nobody;
  const isKnown = person !== nobody;
  return {
    state: {
      zntState,
      platformState: zntState,
      zntError: isKnown || zntState === Loading ? ProfileErrorCode.None : ProfileErrorCode.UserNotFound,
    },
    data: {
      zuid,
      platformId,
      zntName: zuid && person.callsign,
      platformName: zuid ? '' : person.callsign,
      ...linkedAccounts.get(zuid),
      offlineName: '',
      realName: person === self ? 'Robin Moss' : '',
      relation: person.relation,
      presence: person.presence,
      presenceMessage: person.presenceMessage,
      favoriteStatus: person.favoriteStatus,
      isBlocked: person.isBlocked,
      isMuted: person.isMuted,
      zntProfilePic: '',
      platformProfilePic: '',
      avatar: isKnown ? character : '',
      avatarState: isKnown ? AvatarState.Success : AvatarState.Failure,
      titleName: person.titleName,
      playingOnServerId: person.playingOnServerId,
      isInSameGame: person.isInSameGame,
      url: 'https://players.brickmoor.example/mossyanvil',
      qrCode: 'qr://players.brickmoor.example/mossyanvil',
    },
  };
}

/** Whether these ids ask for the profile. Its own may tell of a linked account, too. */
const isOf = ({ data }: PlayerProfile, zuid: string, platformId: string) =>
  data.zuid === zuid && (zuid !== '' || data.platformId === platformId);

/** The profiles that the page has asked for, and what the player does with the people behind them. */
export function profiles(world: World, report: Report) {
  // Also used directly as `refetchProfile`, so it starts over even when the profile is already
  // there.
  const load = (zuid: string, platformId: string) => {
    // Takes out the old profile for these ids before adding the new one at the end, so loading
    // twice leaves one entry and not two.
    const put = (state: ProfileLoadState) =>
      world.change('zodired.playerProfile', (record) => {
        const isOther = (each: PlayerProfile) => !isOf(each, zuid, platformId);
        record.playerProfiles = [
          ...(record.playerProfiles as PlayerProfile[]).filter(isOther),
          newProfile(zuid, platformId, state),
        ] as typeof record.playerProfiles;
      });
    put(Loading);
    // The person is looked up by the same rule as in `newProfile`, so the Error state and
    // UserNotFound come together.
    world.later(0.6, () => put(findPerson(zuid, platformId) ? Loaded : Error));
  };

  /** Shows a change in a player's profile and in every list. */
  const mark = (zuid: string, change: Partial<Person>) => {
    // Takes a missing list as an empty one. Rows are changed in place, and members not named in
    // `change` keep their values.
    const edit = (list: readonly { zuid: string }[] | null | undefined) => {
      for (const each of list ?? []) if (each.zuid === zuid) Object.assign(each, change);
    };
    // The id of a profile sits in its `data`, so that part is handed over and gets the same
    // treatment as a list row.
    world.change('zodired.playerProfile', ({ playerProfiles }) =>
      edit(playerProfiles.map(({ data }) => data)),
    );
    world.change('zodired.friendsListFacet', ({ zntFriends }) => edit(zntFriends));
    world.change('zodired.followersList', ({ playerList }) => edit(playerList));
    world.change('zodired.recommendedFriendsList', ({ playerList }) => edit(playerList));
    world.change('zodired.recentlyPlayedWithList', ({ playerList }) => edit(playerList));
    world.change('zodired.callsignSearch', ({ searchResults }) => edit(searchResults));
  };
  // Adding somebody leads to Following, not to TwoWayFriend; accepting a request is what sets the
  // two-way relation. Taking a friend away goes straight to Stranger.
  const befriend = (zuid: string, isFriend: boolean) =>
    mark(zuid, {
      isFollowedByMe: isFriend,
      relation: isFriend ? PlayerRelation.Following : PlayerRelation.Stranger,
    });

  return {
    'zodired.playerProfile': {
      playerProfiles: [newProfile(self.zuid, '', Loaded)],
      // A profile that is still loading or has failed counts as known, because the check looks at
      // ids and not at the state. Subscribing again does not start a second load; trying again
      // after a failure takes `refetchProfile`.
      subscribeToProfile(zuid, platformId) {
        const isKnown = world
          .read('zodired.playerProfile')
          .playerProfiles.some((each) => isOf(each, zuid, platformId));
        if (!isKnown) load(zuid, platformId);
      },
      refetchProfile: load,
    },
    'zodired.friendsManagerFacet': {
      acceptRequest: (zuid) => mark(zuid, { relation: PlayerRelation.TwoWayFriend, isFollowedByMe: true }),
      rejectRequest: (zuid) => mark(zuid, { relation: PlayerRelation.Stranger }),
    },
    'zodired.playerSocialManager': {
      addFriend: (zuid) => befriend(zuid, true),
      removeFriend(zuid) {
        befriend(zuid, false);
        // Marking alone would leave the row among the friends with its new relation, so it is
        // taken out here. In the other lists the person stays and shows as a stranger. A null list
        // becomes an empty one.
        world.change('zodired.friendsListFacet', (list) => {
          list.zntFriends = list.zntFriends?.filter((each) => each.zuid !== zuid) ?? [];
        });
      },
      favorite: (zuid) => mark(zuid, { favoriteStatus: FavoriteStatus.FAVORITE }),
      unfavorite: (zuid) => mark(zuid, { favoriteStatus: FavoriteStatus.NOT_FAVORITE }),
      block: (zuid) => mark(zuid, { isBlocked: true }),
      unblock: (zuid) => mark(zuid, { isBlocked: false }),
      mute: (zuid) => mark(zuid, { isMuted: true }),
      unmute: (zuid) => mark(zuid, { isMuted: false }),
      showZellProfileCard: () => report.did('opens the profile card of a player'),
    },
  } satisfies Partial<FacetValues>;
}
