/*
 * Draws one announcement message as a wide modal with a still 16:9 picture, a header, a scrolling
 * body text and, where the message has a call-to-action button, a footer for it. Texts and picture
 * come from the message through the messageParts helpers, and what the presses do comes from
 * useAnnouncementActions. One scroll ref ties the ScrollView to useScrollKeys, so that the
 * keyboard can move the body text.
 */
import { useRef } from 'react';
import { Image } from '#primitives/image';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { Message } from '#runtime/catalogue/messages';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { findMessageButton, messageButtonText, messageImageStillUrl } from '../messages/messageParts';
import { useAnnouncementActions } from './announcementActions';
import { CALL_TO_ACTION } from './announcementRules';
import { AnnouncementCallToActionButton } from './callToActionButton';
import { useScrollKeys, WideAnnouncementModal } from './wideAnnouncementModal';
import './showcaseAnnouncement.css';

/** Shows off something that players have made. */
export function ShowcaseAnnouncement({ announcement }: { announcement: Message }) {
  const { t } = useTranslation('AnnouncementModalRoute');
  const { close, callToAction } = useAnnouncementActions(announcement);
  // Handed to both useScrollKeys and the ScrollView below; if either one lost it, Home and End
  // would do nothing here.
  const scrollRef = useRef<HTMLElement>(null);
  useScrollKeys(scrollRef);
  // The result becomes part of a class name, so 'narrow' gives showcase-narrow, and the stylesheet
  // depends on these exact values.
  const breakpoint = useBreakpoint(82);
  // Header and body are each used twice, drawn as text and read as narration. The empty string
  // stands in for a missing one, because narrationText must be a string.
  const header = announcement.header ?? '';
  const body = announcement.body ?? '';
  // Decides both the footer and the first focus. With a button the focus goes to its alias;
  // without one there is no footer, and the focus goes to the close button, which is there because
  // the body gets onCloseButtonClick.
  const button = findMessageButton(announcement, CALL_TO_ACTION);
  return (
    <WideAnnouncementModal
      className={`showcase showcase-${breakpoint}`}
      narrationText={header}
      narrationSuffix={body}
      delegateFocusByAlias={button ? CALL_TO_ACTION : WideAnnouncementModal.CLOSE_ALIAS}
      onOverlayClick={close}
    >
      <WideAnnouncementModal.Body className="showcase-body" onCloseButtonClick={close}>
        <fast-div className="showcase-picture">
          <Image
            src={messageImageStillUrl(announcement, 'Primary')}
            aspectRatio={Image.AspectRatio['16:9']}
            imageRendering="pixelated"
          />
        </fast-div>
        <Spacing size={5} />
        <fast-div className="showcase-texts">
          <Text type="header5A">{header}</Text>
          <Spacing size={2} />
          <ScrollView floating innerRef={scrollRef} emptyFocusableNarrationText={body}>
            <fast-div className="showcase-text">
              <Text type="captionLong" whiteSpace="preWrap" overflowWrap="break-word">
                {body}
              </Text>
            </fast-div>
          </ScrollView>
        </fast-div>
      </WideAnnouncementModal.Body>
      {button && (
        <WideAnnouncementModal.Footer role="neutral60">
          <AnnouncementCallToActionButton
            announcement={announcement}
            button={button}
            inputLegend={t('.confirmInputLegend')}
            gamepadAlias={CALL_TO_ACTION}
            onPress={callToAction}
          >
            {messageButtonText(announcement, CALL_TO_ACTION, t('.continue'))}
          </AnnouncementCallToActionButton>
        </WideAnnouncementModal.Footer>
      )}
    </WideAnnouncementModal>
  );
}
