/*
 * Puts the cards of TidemarkView into a wide modal and adds a footer with a dismiss button and, if
 * the message has one, a call-to-action button. The message goes down whole to the view, which
 * picks out what it draws, while presses come back up to the handlers from useAnnouncementActions.
 * The scroll ref is made here but attached inside the view, so that the keys work on the card
 * list.
 */
import { useRef } from 'react';
import { Button } from '#controls/button/button';
import { placeInList } from '#kit/shared/placeInList';
import { Spacing } from '#primitives/spacing';
import type { Message } from '#runtime/catalogue/messages';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { findMessageButton, messageButtonText } from '../messages/messageParts';
import { useAnnouncementActions } from './announcementActions';
import { CALL_TO_ACTION, DISMISS } from './announcementRules';
import { AnnouncementCallToActionButton } from './callToActionButton';
import { TidemarkView } from './tidemarkView';
import { useScrollKeys, WideAnnouncementModal } from './wideAnnouncementModal';
import './tidemarkAnnouncement.css';

/** Tells what a new version of the game brings. */
export function TidemarkAnnouncement({ announcement }: { announcement: Message }) {
  const { t } = useTranslation('AnnouncementModalRoute');
  // Three ways out: close answers a click on the overlay, dismiss the first footer button, and
  // callToAction both the second footer button and the button on the last card. The body gets no
  // onCloseButtonClick, so there is no cross in the corner.
  const { close, dismiss, callToAction } = useAnnouncementActions(announcement);
  const scrollRef = useRef<HTMLElement>(null);
  // The ref stays null when the view draws nothing, as for a message without tidemark data; the
  // keys are then ignored.
  useScrollKeys(scrollRef);
  const isNarrow = useBreakpoint() === 'narrow';
  const button = findMessageButton(announcement, CALL_TO_ACTION);
  // Counts from zero in the order of drawing: place(0) belongs to the dismiss button and place(1)
  // to the call to action. If the buttons change places, these numbers must change with them.
  const place = (index: number) => t('.narration.enumeration', placeInList(index, 2));
  return (
    <WideAnnouncementModal
      narrationText={announcement.header ?? ''}
      narrationSuffix={joinNarration([announcement.subtitle, announcement.body])}
      delegateFocusByAlias={CALL_TO_ACTION}
      onOverlayClick={close}
    >
      <WideAnnouncementModal.Body
        className={isNarrow ? 'tidemark-announcement-narrow' : 'tidemark-announcement'}
        disableSpecular
      >
        <TidemarkView
          hideOuterBorders
          message={announcement}
          scrollViewRef={scrollRef}
          onButtonClick={callToAction}
        />
      </WideAnnouncementModal.Body>
      <WideAnnouncementModal.Footer role="neutral">
        <Button
          horizontal
          inputLegend={t('.confirmInputLegend')}
          narrationSuffix={joinNarration([findMessageButton(announcement, DISMISS)?.description, place(0)])}
          onClick={dismiss}
        >
          {messageButtonText(announcement, DISMISS, t('.continue'))}
        </Button>
        {button && (
          <>
            <Spacing size={2} />
            <AnnouncementCallToActionButton
              horizontal
              announcement={announcement}
              button={button}
              inputLegend={t('.confirmInputLegend')}
              gamepadAlias={CALL_TO_ACTION}
              narrationSuffix={joinNarration([place(1), button.description])}
              onPress={callToAction}
            >
              {messageButtonText(announcement, CALL_TO_ACTION, t('.continue'))}
            </AnnouncementCallToActionButton>
          </>
        )}
      </WideAnnouncementModal.Footer>
    </WideAnnouncementModal>
  );
}
