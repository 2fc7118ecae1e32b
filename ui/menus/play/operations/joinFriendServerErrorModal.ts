/*
 * Builds the dialog for a failed join from the result in the joiner facet. Closing it clears the
 * state of the join task, so the same failure is not left standing.
 */
import { createMessageDialog } from '../../../kit/messages/createMessageDialog';
import { JoinServerResult, networkWorldJoinerFacet } from '../../../runtime/catalogue/networkWorlds';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';

/** Tells why the player has not come into a friend's world. */
export const JoinFriendServerErrorModal = createMessageDialog(
  'FriendsDrawer.joinFriendServerErrorModal',
  () => {
    const joiner = useSharedFacet(networkWorldJoinerFacet);
    const result = useFacetUnwrap(
      useFacetMap(({ joinFriendServerResult }) => joinFriendServerResult, [], [joiner]),
    );
    // Only the version error has texts of its own; any other result, such as `InvalidUserError`,
    // falls back to the unknown error. The prefix is put before both text keys.
    const error = result === JoinServerResult.BlockedByVersionError ? '.blockedByVersion' : '.UnknownError';
    return {
      title: `${error}.title`,
      texts: [`${error}.message`],
      buttons: [{ label: '.cancel', alias: 'join-friend-server-error-cancel' }],
      onClose: useFacetCallback((data) => () => data.clearJoinFriendServerTaskState(), [], [joiner]),
      hideCloseButton: true,
    };
  },
);
