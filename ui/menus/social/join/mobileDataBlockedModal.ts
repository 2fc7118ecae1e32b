import { createMessageDialog } from '../../../kit/messages/createMessageDialog';
import { useRouterApi } from '../../../runtime/services/routing';

interface MobileDataBlockedInputs {
  /** Plays this once over mobile data. */
  joinServer(): void;
  onClose(): void;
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
