import { useEffect, useRef } from 'react';
import { useSetFocus } from '#focus/contexts';
import { FavoriteStatus, Presence } from '#runtime/catalogue/enums';
import type { AddFriendSource, PlayerRow, ProfileEntryPoint } from '#runtime/catalogue/players';
import { nextFrame } from '#runtime/facets/frames';
import { useFacetEffect, useFacetMap, useFacetState, useFacetUnwrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useCurrentPlayerProfile } from '../friends/profileRecords';
import { type PlayerListItemVariant, toPlayerRow } from '../players/playerRow';
import { SimplePlayerListItem } from '../players/simplePlayerListItem';
import { firstOfLastStep, PLAYERS_PER_STEP } from './playerSteps';

export function variantOf(
  { zuid, isFollowedByMe, isFollowingMe }: Pick<PlayerRow, 'zuid' | 'isFollowedByMe' | 'isFollowingMe'>,
  ownZuid: string | undefined,
  isAddedHere: boolean,
): PlayerListItemVariant {
  if (zuid === ownZuid) return 'self';
  if (!isFollowedByMe && !isAddedHere) return 'add-friend';
  return isFollowingMe ? 'added-mutual' : 'added-not-mutual';
}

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
  const length = useFacetUnwrap(listLength);
  const alias = useFacetUnwrap(
    useFacetMap(({ callsign, zuid }) => `${callsign}${zuid}${accordionId}`, [accordionId], [player]),
  );
  useFocusFirstNewRow(alias === NO_VALUE ? '' : alias, index, length === NO_VALUE ? 0 : length);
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

/** When the player has more of the list shown, they go on where it went on. */
function useFocusFirstNewRow(alias: string, index: number, listLength: number): void {
  const setFocus = useSetFocus();
  const atMount = useRef({ alias, listLength });
  useEffect(() => {
    const { current } = atMount;
    if (current.listLength <= PLAYERS_PER_STEP || index !== firstOfLastStep(current.listLength)) return;
    let cancel = nextFrame(() => {
      cancel = nextFrame(() => setFocus(current.alias));
    });
    return () => cancel();
  }, [index, setFocus]);
}
