import type { ErrorComponentProps } from '../../../runtime/router/errorBoundary';
import { joinNarration } from '../../../runtime/services/narrationReading';
import { useTranslation } from '../../../runtime/services/translation';
import { Button } from '../button/button';
import { Modal } from './modal';

/** Takes the place of a page that has stopped working. */
export function ErrorModal({ errorMessage, onDismiss }: ErrorComponentProps) {
  const { t } = useTranslation('ErrorModal');
  const title = t('.title');
  const goBack = t('.goBack');
  // without a message of its own the page goes back by itself
  const goingBack = t('.goingBack');
  const message = errorMessage || goingBack;
  return (
    <Modal>
      <Modal.Header>{title}</Modal.Header>
      <Modal.Content>
        <Modal.Text narrationText={joinNarration([title, message])}>{message}</Modal.Text>
      </Modal.Content>
      {message !== goingBack && (
        <Modal.Buttons>
          <Button variant="primary" inputLegend={goBack} onClick={onDismiss}>
            {goBack}
          </Button>
        </Modal.Buttons>
      )}
    </Modal>
  );
}
