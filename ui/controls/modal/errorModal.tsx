import { useEffect } from 'react';
import type { ErrorComponentProps } from '#router/errorBoundary';
import { useNarrateText } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { ScreenReaderNarrationProvider } from '#runtime/services/narration/screenReader';
import { useTranslation } from '#runtime/services/translation';
import { Button } from '../button/button';
import { Modal } from './modal';

function Announcement({ text }: { text: string }) {
  const { narrateText } = useNarrateText();
  useEffect(() => narrateText(text), [narrateText, text]);
  return null;
}

/** Takes the place of a page that has stopped working. */
export function ErrorModal({ errorMessage, onDismiss }: ErrorComponentProps) {
  const { t } = useTranslation('ErrorModal');
  const title = t('.title');
  const goBack = t('.goBack');
  // without a message of its own the page goes back by itself
  const goingBack = t('.goingBack');
  const message = errorMessage || goingBack;
  const narration = joinNarration([title, message]);
  return (
    <>
      {/* focus and narration have gone with the page, so nothing else would be heard */}
      <ScreenReaderNarrationProvider>
        <Announcement text={narration} />
      </ScreenReaderNarrationProvider>
      <Modal>
        <Modal.Header>{title}</Modal.Header>
        <Modal.Content>
          <Modal.Text narrationText={narration}>{message}</Modal.Text>
        </Modal.Content>
        {message !== goingBack && (
          <Modal.Buttons>
            <Button variant="primary" inputLegend={goBack} onClick={onDismiss}>
              {goBack}
            </Button>
          </Modal.Buttons>
        )}
      </Modal>
    </>
  );
}
