import { useFacetMap, useFacetRef } from '#runtime/facets/hooks';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useFriendsList } from '../friends/friendsList';

/** Tells of a press that opens or closes the friends, and how many there are. */
export function useFriendsTelemetry(
  screen: string,
  withFriendsOfFriends?: boolean,
): (button: string) => void {
  const recordButton = useButtonPressedTelemetry();
  const { friends } = useFriendsList(withFriendsOfFriends);
  // the drawer opens also before the friends have come
  const count = useFacetRef(
    useFacetMap(({ length }) => length, [], [friends]),
    0,
  );
  return (button) => recordButton({ button, screen, details: { friendsCount: `${count.current}` } });
}
