/*
 * Draws a player with avatar, name and status in a ListItem and opens the profile when the row is
 * pressed. The outer component gives the list item the player's id; RowContent inside it gets
 * texts, handlers and the side button from usePlayerRow. It also provides ListItem as the row
 * frame, without which the tag and the button would be built from the parts of FlatListItem.
 */
import { Avatar } from '#kit/icons/avatar';
import { ListItem } from '#kit/lists/listItem';
import { isSet } from '#kit/shared/isSet';
import { Text } from '#primitives/text';
import { useFacetMap } from '#runtime/facets/hooks';
import { useRouterApi } from '#runtime/services/routing';
import { profilePathOf } from '../friends/profilePaths';
import { useCanPlayWithOthers } from '../join/joinFriend';
import { playerIdOf } from './playerRow';
import { simpleRowActions } from './rowActions';
import { PlayerRowFrameContext } from './rowButton';
import { type PlayerRowProps, usePlayerRow } from './rowParts';

function RowContent(row: PlayerRowProps) {
  const { item, grayscaleAvatarWhenOffline } = row;
  const { push } = useRouterApi();
  // Joining takes both the right to play with others and a server to go to: a friend who is online
  // but on no server gets no join button.
  const canJoin = useFacetMap(
    ({ playingOnServerId }, canPlay) => canPlay && isSet(playingOnServerId),
    [],
    [item, useCanPlayWithOthers()],
  );
  const { status, badge, mainAction, statusTag, sideAction } = usePlayerRow(row, {
    actions: simpleRowActions,
    canJoin,
    // Only the route is added here, since usePlayerRow has already recorded the opening.
    onPress: (player) => push(profilePathOf(player)),
  });
  return (
    <PlayerRowFrameContext value={ListItem}>
      <ListItem.Action {...mainAction}>
        <Avatar
          variant="large"
          src={useFacetMap(({ gamerIcon }) => gamerIcon, [], [item])}
          statusBadge={badge}
          grayscaleAvatar={grayscaleAvatarWhenOffline}
          shouldShowNewStatus
        />
        <ListItem.Main>
          <Text type="body" overflowEllipsis>
            {useFacetMap(({ callsign }) => callsign, [], [item])}
          </Text>
          <Text type="captionShort" variant="dimmest" overflowEllipsis>
            {status}
          </Text>
        </ListItem.Main>
        {statusTag}
      </ListItem.Action>
      {sideAction}
    </PlayerRowFrameContext>
  );
}

/** A player in the lists of the add-friend screen and of profiles: the row itself opens the profile. */
export const SimplePlayerListItem = (props: PlayerRowProps) => (
  <ListItem itemId={useFacetMap(playerIdOf, [], [props.item])}>
    <RowContent {...props} />
  </ListItem>
);
