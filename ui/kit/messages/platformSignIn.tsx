/*
 * Offers a sign-in button and shows the dialogs for its failures, with the shared account record
 * as the link between them. A click calls the record's sign-in; the outcome is read from
 * signInPlatformNetworkTaskResult, and PlatformSignInResultModals shows the dialog that fits it.
 */
import { PlatformSignInResult } from '#runtime/catalogue/enums';
import { type UserAccountData, userAccountFacet } from '#runtime/catalogue/players';
import { type FacetOr, useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { Icons } from '../icons/icons';
import { createMessageDialog } from './createMessageDialog';
import { EmptyStateMessage } from './emptyStateMessage';
import { ShowInState } from './showWhile';

/** Starts the sign-in to the console's own network. */
export const PlatformNetworkSignInButton = ({ buttonText }: { buttonText: FacetOr<string> }) => (
  <>
    <EmptyStateMessage.ButtonSpacer />
    <EmptyStateMessage.Button
      Icon={Icons.ExternalLink}
      buttonTestId="log-in-to-network-button"
      onClick={useFacetCallback(
        (account) => () => account.signInToPlatformNetwork(true),
        [],
        [useSharedFacet(userAccountFacet)],
      )}
    >
      {buttonText}
    </EmptyStateMessage.Button>
  </>
);

interface ClosableModal {
  onClose(): void;
}

export const GenericErrorMessageModal = createMessageDialog<ClosableModal>(
  'GenericErrorMessageModal',
  ({ onClose }) => ({
    texts: ['.text'],
    buttons: [{ label: '.closeButton', alias: 'pop-up-modal-sign-in-to-platform-generic-error-modal' }],
    onClose,
  }),
);

export const NoInternetModal = createMessageDialog<ClosableModal>('NoInternetModal', ({ onClose }) => ({
  texts: ['.text'],
  buttons: [{ label: '.button', alias: 'pop-up-modal-sign-in-to-platform-no-internet-error-modal' }],
  onClose,
}));

/**
 * Takes the result first and the record later, so each predicate is made once, outside rendering.
 * ShowInState lists its predicate as a dependency of the mapping, and one written inline would be
 * new on every render.
 */
const endedWith =
  (result: PlatformSignInResult) =>
  ({ signInPlatformNetworkTaskResult }: UserAccountData): boolean =>
    signInPlatformNetworkTaskResult === result;
const hasFailed = endedWith(PlatformSignInResult.ConnectionFailed);
const wasOffline = endedWith(PlatformSignInResult.NotConnected);

/** Tells why a sign-in to the console's network has failed. */
export function PlatformSignInResultModals() {
  // Closing only asks the record to reset; a dialog goes when the record no longer holds its
  // result. As both compare the same field, no more than one stands at a time.
  const reset = useFacetCallback(
    (account) => () => account.resetSignInPlatformNetwork(),
    [],
    [useSharedFacet(userAccountFacet)],
  );
  return (
    <>
      <ShowInState of={userAccountFacet} is={hasFailed}>
        <GenericErrorMessageModal.Component onClose={reset} />
      </ShowInState>
      <ShowInState of={userAccountFacet} is={wasOffline}>
        <NoInternetModal.Component onClose={reset} />
      </ShowInState>
    </>
  );
}
