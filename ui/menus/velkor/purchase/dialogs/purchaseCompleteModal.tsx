/*
 * Shows the closing dialog of a purchase, with a picture, two texts and two ways to start playing.
 * It keeps no state of its own: the caller's flags decide which buttons can be used, and the
 * caller's handlers do the work for both buttons and for closing.
 */
import keyArt from '#assets/velkors-key-art.png';
import { Button } from '#controls/button/button';
import { Modal } from '#controls/modal/modal';
import { createModal } from '#controls/modal/modalManager';
import { placeInList } from '#kit/shared/placeInList';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';

/**
 * Used twice below, as the dialog's default focus and as the alias of the solo button. Both must
 * stay the same, or the focus no longer finds that button, which is the second one and not the
 * primary.
 */
const playSoloAlias = 'velkors-purchase-complete-play-solo';

interface PurchaseCompleteModalProps {
  /** The game has told which Velkor is the new one. */
  canInvite: boolean;
  /**
   * Governs the solo button alone; canInvite governs the other, so either can be disabled while
   * its neighbour works.
   */
  canPlay: boolean;
  onPlayWithFriends(): void;
  onPlaySolo(): void;
  onClose(): void;
}

/** Offers to play on the new Velkor. */
export const PurchaseCompleteModal = createModal(
  ({ canInvite, canPlay, onPlayWithFriends, onPlaySolo, onClose }: PurchaseCompleteModalProps) => {
    const { t } = useTranslation('VelkorsPurchaseSubscriptionRoute.PurchaseCompleteModal');
    // The body texts appear twice, joined for narration and separately on screen, so a change to
    // them belongs in both places.
    return (
      <Modal defaultFocusAlias={playSoloAlias}>
        <Modal.Header onClose={onClose}>{t('.title')}</Modal.Header>
        <Modal.Content>
          <Modal.Paragraphs center narrationText={joinNarration([t('.body1'), t('.body2')])}>
            <Image src={keyArt} height="20rem" width="16rem" imageRendering="pixelated" />
            <Text type="captionLong" align="center">
              {t('.body1')}
            </Text>
            <Text type="captionLong" align="center">
              {t('.body2')}
            </Text>
          </Modal.Paragraphs>
        </Modal.Content>
        <Modal.Buttons>
          <Button
            variant="primary"
            disabled={!canInvite}
            inputLegend={t('.playWithFriends')}
            narrationSuffix={t('.enumeration', placeInList(0, 3))}
            onClick={onPlayWithFriends}
          >
            {t('.playWithFriends')}
          </Button>
          <Spacing size={1} />
          <Button
            disabled={!canPlay}
            gamepadAlias={playSoloAlias}
            inputLegend={t('.playSolo')}
            narrationSuffix={t('.enumeration', placeInList(1, 3))}
            onClick={onPlaySolo}
          >
            {t('.playSolo')}
          </Button>
        </Modal.Buttons>
      </Modal>
    );
  },
);
