/*
 * Shows the players that a profile's owner follows, under a title that depends on whose profile it
 * is. The rows combine the shared following list with the viewer's own zuid, because the button on
 * a row depends on how the viewer, not the profile's owner, stands to that player.
 */
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { type PlayerListItemVariant, toPlayerRow } from '#menus/social/players/playerRow';
import { FavoriteStatus, PlayerRelation, Presence, ProfileLoadState } from '#runtime/catalogue/enums';
import {
  AddFriendSource,
  type PlayerProfile,
  type PlayerRow,
  ProfileEntryPoint,
  playerFollowingListFacet,
} from '#runtime/catalogue/players';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { useOwnProfile } from '../target/ownProfile';
import { ProfilePlayerList } from './profilePlayerList';

const { Loaded } = ProfileLoadState;

function variantOf(
  { zuid, isFollowedByMe, isFollowingMe }: PlayerRow,
  ownZuid: string,
): PlayerListItemVariant {
  // Comes first because the viewer can appear in someone else's list, and would otherwise be
  // offered to themselves as a friend to add.
  if (zuid === ownZuid) return 'self';
  if (!isFollowedByMe) return 'add-friend';
  return isFollowingMe ? 'added-mutual' : 'added-not-mutual';
}

/** Whom a player follows. */
export function ProfileFriendsListRoute({ profile }: { profile: Facet<PlayerProfile> }) {
  const { t } = useTranslation('ProfileFriendsListRoute');
  const following = useSharedFacet(playerFollowingListFacet);
  // One of the two states being loaded is enough to take the zuid. Before that, or without an own
  // profile, the value is an empty string, and the rows are worked out again when it changes.
  const ownZuid = useFacetMap(
    (own) => (own && [own.state.zntState, own.state.platformState].includes(Loaded) ? own.data.zuid : ''),
    [],
    [useOwnProfile()],
  );
  // Presence is given as unknown here, unlike in the followers list, which reads isOnline.
  const players = useFacetMemo(
    ({ playerList }, own) =>
      playerList.map((player) =>
        toPlayerRow(
          {
            zuid: player.zuid,
            callsign: player.callsign,
            gamerIcon: player.gamerIcon,
            presence: Presence.Unknown,
            favoriteStatus: FavoriteStatus.NOT_FAVORITE,
          },
          variantOf(player, own),
          { location: AddFriendSource.PROFILE_FRIENDSLIST },
        ),
      ),
    [],
    [following, ownZuid],
  );
  // Name and relation are read only after zntState is Loaded; until then the title is the same as
  // for one's own profile.
  const title = useFacetMap(
    ({ state, data }) =>
      state.zntState === Loaded && data.relation !== PlayerRelation.Self
        ? t('.headerOther', [data.zntName])
        : t('.headerSelf'),
    [t],
    [profile],
  );
  return (
    <ZodiredScreenLayout
      title={title}
      screenAnalyticsId="ProfileFriendsList"
      gamepadAlias="profile-friends-list-route"
      delegateByAlias="profile-friends-list"
    >
      <ProfilePlayerList
        players={players}
        isLoading={useFacetMap(({ isLoading }) => isLoading, [], [following])}
        gamepadAlias="profile-friends-list"
        profileEntryPoint={ProfileEntryPoint.Profile_FriendsList}
      />
    </ZodiredScreenLayout>
  );
}
