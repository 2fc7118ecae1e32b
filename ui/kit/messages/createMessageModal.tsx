import { createModal, type ModalKind } from '../../runtime/services/modals';
import { useTranslation } from '../../runtime/services/translation';
import { MessageModal, type MessageModalButton, type MessageModalProps } from './messageModal';

interface ButtonRecord<Action extends string>
  extends Omit<MessageModalButton, 'label' | 'inputLegend' | 'onClick'> {
  label: string;
  /** The label's, if not given. */
  inputLegend?: string;
  /** Which of the dialog's properties says what follows once it is closed. */
  onClick?: Action;
}

interface MessageRecord<Action extends string>
  extends Omit<MessageModalProps, 'title' | 'texts' | 'buttons' | 'onClose'> {
  texts: readonly string[];
  buttons: readonly ButtonRecord<Action>[];
}

type Handlers<Action extends string> = { readonly [A in Action | 'onClose']: () => void };

/**
 * A kind of dialog that is nothing but texts and buttons: a record of translation keys in its scope, with
 * ".title" for the title. Whoever shows it gives `onClose` and what the buttons do.
 */
export function createMessageModal<const Action extends string = never>(
  scope: string,
  { texts, buttons, ...settings }: MessageRecord<Action>,
): ModalKind<Handlers<Action>> {
  return createModal((handlers: Handlers<Action>) => {
    const { t } = useTranslation(scope);
    return (
      <MessageModal
        {...settings}
        title={t('.title')}
        texts={texts.map((key) => t(key))}
        buttons={buttons.map(({ label, inputLegend = label, onClick, ...button }) => ({
          ...button,
          label: t(label),
          inputLegend: t(inputLegend),
          onClick: onClick && handlers[onClick],
        }))}
        onClose={handlers.onClose}
      />
    );
  });
}
