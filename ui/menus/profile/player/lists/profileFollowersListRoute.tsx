/*
 * Shows the followers as a list, or a message with a picture when there are none. One shared facet
 * feeds the emptiness check, the loading flag and the rows, so these agree with each other. Rows
 * are converted to the shape that the common profile list takes.
 */
import noFollowers from '#assets/no-followers.png';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { ArtMessage } from '#kit/messages/artMessage';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { toPlayerRow } from '#menus/social/players/playerRow';
import { Spacing } from '#primitives/spacing';
import { FavoriteStatus, Presence } from '#runtime/catalogue/enums';
import {
  AddFriendSource,
  followersListFacet,
  type PlayerRow,
  ProfileEntryPoint,
} from '#runtime/catalogue/players';
import { Mount } from '#runtime/facets/components';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { ProfilePlayerList } from './profilePlayerList';

/**
 * A row here is already a follower, so following them back makes the relation mutual; that is why
 * two variants are enough. The favorite status is fixed and not read from the row. The location
 * tells from which list a friend was added.
 */
const toFollowerListItem = ({ zuid, callsign, gamerIcon, isFollowedByMe, isOnline }: PlayerRow) =>
  toPlayerRow(
    {
      zuid,
      callsign,
      gamerIcon,
      presence: isOnline ? Presence.Online : Presence.Offline,
      favoriteStatus: FavoriteStatus.NOT_FAVORITE,
    },
    isFollowedByMe ? 'added-mutual' : 'add-friend',
    { location: AddFriendSource.PROFILE_FOLLOWERSLIST },
  );

/** Who follows the player. */
export function ProfileFollowersListRoute() {
  const { t } = useTranslation('ProfileFollowersListRoute');
  const followers = useSharedFacet(followersListFacet);
  // An empty list counts only once loading is over. With isLoading true and no players this is
  // false, so the list stays mounted and can show its loading state; with isLoading false and no
  // players the message takes its place.
  const isEmpty = useFacetMap(
    ({ isLoading, playerList }) => !isLoading && playerList.length === 0,
    [],
    [followers],
  );
  // The two mounts use the same facet with opposite conditions, so exactly one is shown. The hooks
  // written inside the second belong to this component and run on each render, whichever mount is
  // visible. The list's alias has to equal delegateByAlias.
  return (
    <ZodiredScreenLayout
      title={t('.header')}
      screenAnalyticsId="ProfileFollowersList"
      gamepadAlias="profile-followers-list-route"
      delegateByAlias="profile-followers-list"
    >
      <Mount when={isEmpty}>
        <Grid narrowBreakpointWidth={102}>
          <Spacing size={4} />
          <MiddleColumn>
            <ArtMessage
              gamepadAlias="no-followers-error"
              imgSrc={noFollowers}
              title={t('.errorMessageTitle')}
              text={t('.errorMessage')}
            />
          </MiddleColumn>
        </Grid>
      </Mount>
      <Mount when={isEmpty} condition={false}>
        <ProfilePlayerList
          players={useFacetMemo(({ playerList }) => playerList.map(toFollowerListItem), [], [followers])}
          isLoading={useFacetMap(({ isLoading }) => isLoading, [], [followers])}
          gamepadAlias="profile-followers-list"
          profileEntryPoint={ProfileEntryPoint.Profile_FollowersList}
        />
      </Mount>
    </ZodiredScreenLayout>
  );
}
