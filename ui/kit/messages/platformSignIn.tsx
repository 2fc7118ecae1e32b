import { PlatformSignInResult } from '#runtime/catalogue/enums';
import { userAccountFacet } from '#runtime/catalogue/players';
import { Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { Icons } from '../icons/icons';
import { createMessageDialog } from './createMessageDialog';
import { EmptyStateMessage } from './emptyStateMessage';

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

interface ModalOfResultProps {
  kind: typeof NoInternetModal;
  result: PlatformSignInResult;
}

function ModalOfResult({ kind, result }: ModalOfResultProps) {
  const account = useSharedFacet(userAccountFacet);
  const currentResult = useFacetMap((data) => data.signInPlatformNetworkTaskResult, [], [account]);
  const { isVisible, show, hide } = kind.useModal();
  useFacetEffect(
    (current) => {
      if (current === result) show();
      else hide();
    },
    [result, show, hide],
    [currentResult],
  );
  const close = useFacetCallback(
    (data) => () => {
      data.resetSignInPlatformNetwork();
      hide();
    },
    [hide],
    [account],
  );
  return (
    <Mount when={isVisible}>
      <kind.Component onClose={close} />
    </Mount>
  );
}

/** Tells why a sign-in to the console's network has failed. */
export const PlatformSignInResultModals = () => (
  <>
    <ModalOfResult kind={GenericErrorMessageModal} result={PlatformSignInResult.ConnectionFailed} />
    <ModalOfResult kind={NoInternetModal} result={PlatformSignInResult.NotConnected} />
  </>
);
