import type { ReactNode } from 'react';
import qrCode from '#assets/velkors-safety-qr-code.png';
import { Button } from '#controls/button/button';
import { Modal } from '#controls/modal/modal';
import { createModal } from '#controls/modal/modalManager';
import { Link } from '#kit/controls/link/link';
import { Icons } from '#kit/icons/icons';
import { useOpenHelp } from '#kit/shared/openHelp';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { HelpLink } from '#runtime/catalogue/enums';
import { velkorSafetyPage } from '#runtime/catalogue/helpPages';
import { privacyAndOnlineSafetyFacet } from '#runtime/catalogue/players';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import './privacyAndOnlineSafetyModal.css';

const SCOPE = 'PrivacyAndOnlineSafetyModal';
const TRY_AGAIN = 'privacy-and-online-safety-try-again-button';

interface FrameProps {
  onClose(): void;
  /** The game can open web pages there; elsewhere players scan the page's address. */
  isBrowserFriendly: boolean;
  addExtraSpace?: boolean;
  children: ReactNode;
}

export function PrivacyAndOnlineSafetyModalFrame({
  onClose,
  isBrowserFriendly,
  addExtraSpace = false,
  children,
}: FrameProps) {
  const { t } = useTranslation(SCOPE);
  const openPage = useOpenHelp(HelpLink.VelkorsSafetyPage);
  const tryAgain = useFacetCallback(
    (checks) => () => checks.checkClubAndMultiplayerPermissions(),
    [],
    [useSharedFacet(privacyAndOnlineSafetyFacet)],
  );
  return (
    <Modal defaultFocusAlias={TRY_AGAIN}>
      <Modal.Header onClose={onClose}>{t('.header')}</Modal.Header>
      <Modal.Content>
        <fast-div className="privacy-modal-content">
          {!isBrowserFriendly && (
            <>
              <Spacing size={4} />
              <Image src={qrCode} width="16rem" height="16rem" imageRendering="pixelated" />
            </>
          )}
          <fast-div className="privacy-modal-texts">
            {children}
            <fast-div className="privacy-modal-address">
              {!isBrowserFriendly && addExtraSpace && <Spacing size={4} />}
              <Text type="captionLong" align="left" overflowWrap="break-word">
                {isBrowserFriendly ? <Link onClick={openPage}>{velkorSafetyPage}</Link> : velkorSafetyPage}
              </Text>
            </fast-div>
          </fast-div>
        </fast-div>
      </Modal.Content>
      <Modal.Buttons horizontal>
        <Button horizontal gamepadAlias={TRY_AGAIN} inputLegend={t('.tryAgain')} onClick={tryAgain}>
          {t('.tryAgain')}
        </Button>
        {isBrowserFriendly && (
          <>
            <Spacing size={2} />
            <Button
              horizontal
              variant="primary"
              Icon={Icons.ExternalLink}
              inputLegend={t('.buttonAction')}
              narrationSuffix={t('.linkButtonHint')}
              onClick={openPage}
            >
              {t('.externalLinkText')}
            </Button>
          </>
        )}
      </Modal.Buttons>
    </Modal>
  );
}

interface PrivacyAndOnlineSafetyInputs {
  closeCallback(): void;
  isBrowserFriendly: boolean;
}

/** Tells players whose account may not use stories where that can be changed. */
export const PrivacyAndOnlineSafetyModal = createModal(
  ({ closeCallback, isBrowserFriendly }: PrivacyAndOnlineSafetyInputs) => {
    const { t } = useTranslation(SCOPE);
    const texts = [t('.fromOnlineSafety'), t('.toAccessVelkorsStories'), t('.clubPermissionMessage')];
    return (
      <PrivacyAndOnlineSafetyModalFrame
        onClose={closeCallback}
        isBrowserFriendly={isBrowserFriendly}
        addExtraSpace
      >
        <Modal.Paragraphs
          spaceBetweenParagraphs={null}
          narrationText={joinNarration([...texts, !isBrowserFriendly && t('.qrCodeHint')])}
        >
          {texts.map((text) => (
            <Text key={text} type="captionLong" align="left" overflowWrap="break-word">
              {text}
            </Text>
          ))}
        </Modal.Paragraphs>
      </PrivacyAndOnlineSafetyModalFrame>
    );
  },
);
