/*
 * Builds three announcement designs on one modal frame, which supplies the header, the scrolling
 * text and the button that closes. The designs differ in how they arrange pictures and where the
 * call to action stands. Frame and call to action each take their handlers from
 * `useAnnouncementActions` for the same message, so no callbacks pass between them.
 */
import type { ReactNode } from 'react';
import { Button } from '#controls/button/button';
import { Modal } from '#controls/modal/modal';
import { AnimatedImage } from '#menus/shared/pictures/animatedImage';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { Message } from '#runtime/catalogue/messages';
import { useTranslation } from '#runtime/services/translation';
import { findMessageButton, messageButtonText, messagePicture } from '../messages/messageParts';
import { useAnnouncementActions } from './announcementActions';
import { CALL_TO_ACTION, DISMISS } from './announcementRules';
import { AnnouncementCallToActionButton } from './callToActionButton';
import './modalAnnouncements.css';

interface AnnouncementProps {
  announcement: Message;
}

/**
 * `picture` may be any content above the text, not just an image; one design puts its main button
 * there.
 */
interface FrameProps extends AnnouncementProps {
  picture: ReactNode;
  /** Beside the one that dismisses. */
  button?: ReactNode;
}

/**
 * Whether `button` is given decides the layout: with one, both buttons stand side by side with a
 * space between them; without one, the closing button is alone.
 */
function Frame({ announcement, picture, button }: FrameProps) {
  const { t } = useTranslation('AnnouncementModalRoute');
  // The closing button and the header share `close`. The message's dismiss button gives only the
  // label here; its action isn't followed.
  const { close } = useAnnouncementActions(announcement);
  const body = announcement.body ?? '';
  return (
    <Modal>
      <Modal.Header onClose={close}>{announcement.header ?? ''}</Modal.Header>
      <Modal.Content focusableIfScrollable>
        {picture}
        <Modal.Text narrationText={body}>
          <Text type="captionLong" align="left" whiteSpace="preWrap">
            {body}
          </Text>
        </Modal.Text>
      </Modal.Content>
      <Modal.Buttons horizontal={Boolean(button)}>
        <Button horizontal={Boolean(button)} inputLegend={t('.confirmInputLegend')} onClick={close}>
          {messageButtonText(announcement, DISMISS, t('.continue'))}
        </Button>
        {button && (
          <>
            <Spacing size={4} />
            {button}
          </>
        )}
      </Modal.Buttons>
    </Modal>
  );
}

/**
 * The id selects which of the message's pictures to show. `messagePicture` supplies the image's
 * props, and the ratio is fixed here at 16:9.
 */
const Picture = ({ announcement, id = 'Primary' }: AnnouncementProps & { id?: string }) => (
  <AnimatedImage {...messagePicture(announcement, id)} aspectRatio={Image.AspectRatio['16:9']} />
);

/**
 * Works in both places where it is used: `horizontal` is set in the row of modal buttons and left
 * out beside the thumbnail.
 */
function CallToAction({ announcement, horizontal }: AnnouncementProps & { horizontal?: boolean }) {
  const { t } = useTranslation('AnnouncementModalRoute');
  const { callToAction } = useAnnouncementActions(announcement);
  const button = findMessageButton(announcement, CALL_TO_ACTION);
  // Also narrows the type, since the button below needs a real `MessageButton`.
  if (!button) return null;
  return (
    <AnnouncementCallToActionButton
      announcement={announcement}
      button={button}
      horizontal={horizontal}
      inputLegend={t('.confirmInputLegend')}
      onPress={callToAction}
    >
      {messageButtonText(announcement, CALL_TO_ACTION, t('.unlock'))}
    </AnnouncementCallToActionButton>
  );
}

const CentredPicture = (props: AnnouncementProps) => (
  <fast-div className="announcement-picture">
    <Picture {...props} />
  </fast-div>
);

/**
 * Passes no `button`, so a call to action in the message is not shown in this design.
 */
export const ImageTextAnnouncement = ({ announcement }: AnnouncementProps) => (
  <Frame announcement={announcement} picture={<CentredPicture announcement={announcement} />} />
);

/**
 * Looks for the button before creating the element. `<CallToAction>` is truthy even when it
 * renders nothing, so `Frame` would otherwise lay out a row with an empty space in it.
 */
export const HeroImageAnnouncement = ({ announcement }: AnnouncementProps) => (
  <Frame
    announcement={announcement}
    picture={<CentredPicture announcement={announcement} />}
    button={
      findMessageButton(announcement, CALL_TO_ACTION) && (
        <CallToAction announcement={announcement} horizontal />
      )
    }
  />
);

/**
 * The main picture stands on one side, the second picture with the call to action under it on the
 * other. As that button sits in the `picture` slot, `Frame` gets none and keeps its closing button
 * alone.
 */
export const ImageThumbnailAnnouncement = ({ announcement }: AnnouncementProps) => (
  <Frame
    announcement={announcement}
    picture={
      <fast-div className="announcement-row">
        <fast-div className="announcement-main">
          <Picture announcement={announcement} />
        </fast-div>
        <fast-div className="announcement-side">
          <Picture announcement={announcement} id="Secondary" />
          <CallToAction announcement={announcement} />
        </fast-div>
      </fast-div>
    }
  />
);
