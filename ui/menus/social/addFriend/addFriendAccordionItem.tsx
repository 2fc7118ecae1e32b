/*
 * Shows one player of an accordion as a row and works out whether they can be added or already
 * are. The row merges the player's record, the signed-in player's own profile and a local note of
 * who was added from this row, so an addition shows before the record reports it. Clicking the
 * row's additional action writes that note; a change of the record's follow flag clears it.
 */
import { FavoriteStatus, Presence } from '#runtime/catalogue/enums';
import type { AddFriendSource, PlayerRow, ProfileEntryPoint } from '#runtime/catalogue/players';
import { useFacetEffect, useFacetMap, useFacetState, useFacetUnwrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useCurrentPlayerProfile } from '../friends/profileRecords';
import { type PlayerListItemVariant, toPlayerRow } from '../players/playerRow';
import { SimplePlayerListItem } from '../players/simplePlayerListItem';

/**
 * The order of the checks matters: the player themselves wins over everything, then an addition
 * made here counts like isFollowedByMe. Someone who follows the player, was just added and is
 * still reported as not followed gives 'added-mutual'.
 */
export function variantOf(
  { zuid, isFollowedByMe, isFollowingMe }: Pick<PlayerRow, 'zuid' | 'isFollowedByMe' | 'isFollowingMe'>,
  ownZuid: string | undefined,
  isAddedHere: boolean,
): PlayerListItemVariant {
  if (zuid === ownZuid) return 'self';
  if (!isFollowedByMe && !isAddedHere) return 'add-friend';
  return isFollowingMe ? 'added-mutual' : 'added-not-mutual';
}

/**
 * The accordion id keeps the same player apart when two lists contain them. AddFriendAccordion
 * needs the same string to focus a row, so both go through this function.
 */
export const playerAlias = ({ callsign, zuid }: PlayerRow, accordionId: string): string =>
  `${callsign}${zuid}${accordionId}`;

interface AddFriendAccordionItemProps {
  player: Facet<PlayerRow>;
  accordionId: string;
  index: number;
  visiblePlayers: Facet<readonly PlayerRow[]>;
  addFriendLocation: AddFriendSource;
  profileEntryPoint: ProfileEntryPoint;
}

/** A player whom the player can add. */
export function AddFriendAccordionItem({
  player,
  accordionId,
  index,
  visiblePlayers,
  addFriendLocation,
  profileEntryPoint,
}: AddFriendAccordionItemProps) {
  const recordButton = useButtonPressedTelemetry();
  // by player: the place in the list may come to show another one
  const [addedHere, setAddedHere] = useFacetState('');
  // whoever was added and removed again on their profile can be added once more
  useFacetEffect(
    () => setAddedHere(''),
    [setAddedHere],
    [useFacetMap(({ isFollowedByMe }) => isFollowedByMe, [], [player])],
  );
  // The fixed fields come after the spread and so override whatever toPlayerRow supplies for them.
  const item = useFacetMap(
    (current, profile, added) => ({
      ...toPlayerRow(current, variantOf(current, profile?.data?.zuid, current.zuid === added), {
        location: addFriendLocation,
      }),
      favoriteStatus: FavoriteStatus.NOT_FAVORITE,
      presence: Presence.Unknown,
      presenceMessage: '',
      titleName: '',
    }),
    [addFriendLocation],
    [player, useCurrentPlayerProfile(), addedHere],
  );
  const listLength = useFacetMap((all) => all.length, [], [visiblePlayers]);
  const alias = useFacetUnwrap(
    useFacetMap((current) => playerAlias(current, accordionId), [accordionId], [player]),
  );
  // Has to stay below the hooks, which must run on each render even while there is no player to
  // name.
  if (alias === NO_VALUE) return null;
  return (
    <SimplePlayerListItem
      item={item}
      index={index}
      listLength={listLength}
      gamepadAlias={alias}
      profileEntryPoint={profileEntryPoint}
      onAdditionalActionClick={() => {
        const current = player.get();
        if (current !== NO_VALUE) setAddedHere(current.zuid);
        recordButton({ button: 'AddFriend', screen: 'AddFriends' });
      }}
    />
  );
}
