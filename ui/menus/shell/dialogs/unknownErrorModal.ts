import { createMessageDialog, type DialogText } from '#kit/messages/createMessageDialog';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';

interface UnknownErrorInputs {
  errorCode?: number | string;
  title?: Facet<string>;
  bodyText?: Facet<string>;
  /** Read in place of all texts. */
  narrationText?: Facet<string>;
  /** One step back, if not given. */
  onClose?: () => void;
}

const nothing = createStaticFacet('');

/** Says that something went wrong, with a code for the people who help. */
export const UnknownErrorModal = createMessageDialog<UnknownErrorInputs>(
  'PlayScreen.unknownErrorModal',
  ({ errorCode, title, bodyText, narrationText, onClose }) => {
    const { goBack } = useRouterApi();
    const body: DialogText = bodyText ?? '.body';
    const code: DialogText = ['.errorCode', String(errorCode)];
    return {
      title,
      texts: [
        { text: body, narration: narrationText ?? body },
        errorCode !== undefined && { text: code, narration: narrationText ? nothing : code },
      ],
      buttons: [{ label: '.action', alias: 'velkors-modal-error' }],
      onClose: onClose ?? goBack,
    };
  },
);
