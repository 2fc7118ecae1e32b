/*
 * Shows a dialog when joining a friend's world has ended in an error that is not told elsewhere.
 * The joiner's facet holds the result: JoinFriendServerErrors decides from it whether the dialog
 * stands, and the dialog reads it again to choose its words.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { ShowInState } from '#kit/messages/showWhile';
import { isSet } from '#kit/shared/isSet';
import { JoinServerResult, networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

const JoinFriendServerErrorModal = createMessageDialog('FriendsDrawer.joinFriendServerErrorModal', () => {
  const joiner = useSharedFacet(networkWorldJoinerFacet);
  // Unwrapped to a plain value, because the keys below are built as strings during rendering.
  const result = useFacetUnwrap(
    useFacetMap(({ joinFriendServerResult }) => joinFriendServerResult, [], [joiner]),
  );
  // BlockedByVersionError leads to '.blockedByVersion.title' and '.blockedByVersion.message';
  // other results share the '.UnknownError' pair.
  const error = result === JoinServerResult.BlockedByVersionError ? '.blockedByVersion' : '.UnknownError';
  return {
    title: `${error}.title`,
    texts: [`${error}.message`],
    buttons: [{ label: '.cancel', alias: 'join-friend-server-error-cancel' }],
    onClose: useFacetCallback((data) => () => data.clearJoinFriendServerTaskState(), [], [joiner]),
    hideCloseButton: true,
  };
});

/**
 * Results that open no dialog here; a result that is not set opens none either.
 */
const { OK, UserBannedError, NoInternetError } = JoinServerResult;

// the player hears of a ban and of a lost connection elsewhere
const noErrors: readonly unknown[] = [OK, UserBannedError, NoInternetError];

/** Tells why the player has not come into a friend's world. */
export const JoinFriendServerErrors = () => (
  <ShowInState
    of={networkWorldJoinerFacet}
    is={({ joinFriendServerResult }) =>
      isSet(joinFriendServerResult) && !noErrors.includes(joinFriendServerResult)
    }
  >
    <JoinFriendServerErrorModal.Component />
  </ShowInState>
);
