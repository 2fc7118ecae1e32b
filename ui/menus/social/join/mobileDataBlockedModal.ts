import { useCallback } from 'react';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { optionsFacet } from '#runtime/catalogue/gameOptions';
import { useSharedFacetPropSetter } from '#runtime/facets/sharedFacets';
import { ask } from '#runtime/services/ask';
import { useRouterApi } from '#runtime/services/routing';

interface MobileDataBlockedInputs {
  /** Plays this once over mobile data. */
  joinServer(): void;
  onClose?(): void;
}

/** Tells that the player allows games with others only over Wi-Fi. */
export const MobileDataBlockedModal = createMessageDialog<MobileDataBlockedInputs>(
  'MobileDataBlockedModal',
  ({ joinServer, onClose }) => {
    const { push } = useRouterApi();
    return {
      texts: ['.onlyWifi', '.costWarning'],
      buttons: [
        {
          label: '.changeSettings',
          variant: 'primary',
          alias: 'backButton',
          delayedClick: true,
          onClick: () => push('/settings/general'),
        },
        {
          label: '.playOnceWithData',
          testId: 'play-once-with-data',
          delayedClick: true,
          onClick: joinServer,
        },
      ],
      onClose,
    };
  },
);

/** A step of a task: it ends there unless the player allows mobile data for this once. */
export function useAskForMobileData() {
  const showQuestion = MobileDataBlockedModal.useShowModal();
  const setUseMobileDataOnce = useSharedFacetPropSetter(optionsFacet, 'useMobileDataOnce');
  return useCallback(
    function* () {
      yield* ask(showQuestion, (answer) => ({ joinServer: answer(true) }));
      setUseMobileDataOnce(true);
    },
    [showQuestion, setUseMobileDataOnce],
  );
}
