/*
 * Shows the player's own row by turning their profile into the same row format that friends use.
 * OwnProfileRow holds the profile back while the friends load, and once there is one, OwnRow maps
 * it through toOwnRow for PlayerListItem.
 */
import type { ReactNode } from 'react';
import { FavoriteStatus, Presence } from '#runtime/catalogue/enums';
import type { PlayerProfile } from '#runtime/catalogue/players';
import { With } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import { useCurrentPlayerProfile } from '../friends/profileRecords';
import { PlayerListItem, type PlayerListItemProps } from '../players/playerListItem';
import { toPlayerRow } from '../players/playerRow';

/**
 * The own row counts as a list of a single item.
 */
const one = createStaticFacet(1);

function toOwnRow({ data }: PlayerProfile, nameSuffix: string) {
  const { zuid, platformId, presenceMessage, titleName } = data;
  const ofService = { zuid, callsign: data.zntName, gamerIcon: data.zntProfilePic };
  const ofPlatform = { platformId, callsign: data.platformName, gamerIcon: data.platformProfilePic };
  // A profile with a zuid shows its zntName and zntProfilePic; one without it falls back to the
  // platform's id, name and picture. The two sets are never mixed.
  const player = zuid ? ofService : ofPlatform;
  // Presence is fixed to online rather than read from the profile.
  return toPlayerRow(
    {
      ...player,
      callsign: player.callsign + nameSuffix,
      favoriteStatus: FavoriteStatus.NOT_FAVORITE,
      presence: Presence.Online,
      presenceMessage,
      titleName,
    },
    'self',
  );
}

export interface OwnProfileRowProps
  extends Pick<
    PlayerListItemProps,
    'profileEntryPoint' | 'screenAnalyticsId' | 'onMainActionClick' | 'testId'
  > {
  /** Of the friends, whose list it belongs to. */
  loading: Facet<boolean>;
  nameSuffix?: string;
  /** Stands above the row, and comes and goes with it. */
  heading?: ReactNode;
}

/** The player's own row, as soon as the game knows who they are. */
export function OwnProfileRow({ loading, nameSuffix = '', heading, ...row }: OwnProfileRowProps) {
  // Undefined while loading, so that the heading and the row appear together and not before the
  // friends are there.
  const profile = useFacetMap(
    (current, isLoading) => (isLoading ? undefined : current),
    [],
    [useCurrentPlayerProfile(), loading],
  );
  return (
    <With data={profile}>
      {(current) => (
        <>
          {heading}
          <OwnRow {...row} profile={current} nameSuffix={nameSuffix} />
        </>
      )}
    </With>
  );
}

interface OwnRowProps extends Omit<OwnProfileRowProps, 'loading' | 'heading'> {
  profile: Facet<PlayerProfile>;
  nameSuffix: string;
}

/**
 * The alias own-profile is also named by useCurrentPage, which focuses it when the drawer opens,
 * and by FriendList for delegated focus, so all of them must change together.
 */
const OwnRow = ({ profile, nameSuffix, ...row }: OwnRowProps) => (
  <PlayerListItem
    {...row}
    item={useFacetMap((current) => toOwnRow(current, nameSuffix), [nameSuffix], [profile])}
    index={0}
    listLength={one}
    gamepadAlias="own-profile"
  />
);
