/*
 * Provides the frame for wide announcements, made of an overlay, a centred landmark that holds the
 * focus, and Body and Footer parts that callers put inside as children. The role set on the modal
 * reaches the frame and the parts through RoleProvider, and they read it as 'inherit'. Clicks
 * outside the frame go to onOverlayClick, while those inside are stopped before they reach the
 * overlay. A separate hook, useScrollKeys, lets a caller's scrolling element follow the keyboard.
 */
import { type ReactNode, type RefObject, useRef } from 'react';
import cross from '#assets/crossWhite-0f6ce1fda32c98dfb02d.png';
import { ModalOverlay } from '#controls/modal/modalOverlay';
import { useOnModalMount } from '#controls/modal/modalVisibility';
import { Landmark } from '#focus/engine/landmark';
import { Grid } from '#kit/layout/grid';
import { Image } from '#primitives/image';
import { LightingEffect } from '#primitives/layoutPrimitives';
import { Shortcut } from '#primitives/shortcut';
import { TitleBarButton } from '#primitives/titleBar';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { useWindowEvent } from '#runtime/facets/windowEvent';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './wideAnnouncementModal.css';

/**
 * Names the cross in the corner for the focus. Callers get it as WideAnnouncementModal.CLOSE_ALIAS
 * and can pass it as delegateFocusByAlias, which makes sense just when their Body has an
 * onCloseButtonClick, because the cross isn't drawn otherwise.
 */
const CLOSE_ALIAS = 'wide-announcement-close';

interface WideAnnouncementModalProps {
  children?: ReactNode;
  className?: string;
  narrationText: string;
  narrationSuffix?: string;
  /**
   * The alias of the control inside that should get the focus. The landmark also has
   * delegateFocusFromMemory set.
   */
  delegateFocusByAlias?: string;
  onOverlayClick: () => void;
  role?: RoleName;
}

/** The frame of announcements that need the width of the page. */
export function WideAnnouncementModal({ role = 'neutral80', ...frame }: WideAnnouncementModalProps) {
  // Frame is a component of its own so that its useColorTokens('inherit') runs below this provider
  // and finds the role given here.
  return (
    <RoleProvider role={role}>
      <Frame {...frame} />
    </RoleProvider>
  );
}

function Frame({
  children,
  className,
  narrationText,
  narrationSuffix,
  delegateFocusByAlias,
  onOverlayClick,
}: Omit<WideAnnouncementModalProps, 'role'>) {
  const { t } = useTranslation('WideAnnouncementModal');
  // Shared by the landmark and the element it encloses; the landmark needs it to know its
  // container.
  const ref = useRef<HTMLElement>(null);
  const { background, border, text } = useColorTokens('inherit');
  useOnModalMount();
  // The narration is joined as text, modal words, suffix, so the header is heard before the body.
  // The inner element stops the propagation of clicks; without that, a press on any button inside
  // would also count as a click on the overlay and call onOverlayClick.
  return (
    <ModalOverlay onClick={onOverlayClick}>
      {/* keeps the button from the screen below */}
      <Shortcut options={{ button: GamepadButton.B, inputLegend: t('.back') }} onClick={() => {}} />
      <Grid centerContentVertically>
        <Grid.Row>
          <Grid.Column wideSize={12} narrowSize={8}>
            <NarrationGroup text={joinNarration([narrationText, t('.narration.modal'), narrationSuffix])}>
              <Landmark
                containerRef={ref}
                shouldBindFocus
                delegateFocusFromMemory
                delegateFocusByAlias={delegateFocusByAlias}
              >
                <fast-div
                  ref={ref}
                  className={joinClassNames(
                    'wide-announcement',
                    background.base,
                    border.base,
                    text.base,
                    className,
                  )}
                  onClick={(event) => event.stopPropagation()}
                >
                  {children}
                </fast-div>
              </Landmark>
            </NarrationGroup>
          </Grid.Column>
        </Grid.Row>
      </Grid>
    </ModalOverlay>
  );
}

interface BodyProps {
  children?: ReactNode;
  className?: string;
  outerRef?: RefObject<HTMLElement | null>;
  /** Without it there is no button for it. */
  onCloseButtonClick?: () => void;
  /**
   * Leaves out the LightingEffect of the body, for content that brings its own, as the tidemark
   * cards do.
   */
  disableSpecular?: boolean;
}

/**
 * The outer element carries background and light, the inner one the caller's className. The close
 * button is a sibling of the content and not a part of it, so a caller's layout classes don't move
 * it.
 */
function Body({ children, className, outerRef, onCloseButtonClick, disableSpecular = false }: BodyProps) {
  const { t } = useTranslation('WideAnnouncementModal.narration');
  const { background, text } = useColorTokens('inherit');
  return (
    <fast-div ref={outerRef} className={joinClassNames('wide-announcement-body', background.base)}>
      {!disableSpecular && <LightingEffect />}
      <fast-div className={joinClassNames('wide-announcement-content', text.base, className)}>
        {children}
      </fast-div>
      {onCloseButtonClick && (
        <fast-div className="wide-announcement-close">
          <TitleBarButton
            gamepadAlias={CLOSE_ALIAS}
            inputLegend={t('.close')}
            narrationText={joinNarration([t('.close'), t('.button')])}
            onClick={onCloseButtonClick}
          >
            <Image src={cross} imageRendering="pixelated" width="1.6rem" height="1.6rem" />
          </TitleBarButton>
        </fast-div>
      )}
    </fast-div>
  );
}

interface FooterProps {
  children?: ReactNode;
  role?: RoleName;
}

/**
 * Uses the role for its own colours and bevel but opens no RoleProvider. Children that read
 * 'inherit' therefore get the role of the modal, not the one given here.
 */
function Footer({ children, role = 'inherit' }: FooterProps) {
  const { background, border, text } = useColorTokens(role);
  return (
    <fast-div className={joinClassNames('wide-announcement-footer', background.base, border.base, text.base)}>
      <LightingEffect effect="bevel" role={role} left={false} right={false} />
      {children}
    </fast-div>
  );
}

// Attached as properties, so that callers reach the parts and the alias through the one import of
// the modal.
WideAnnouncementModal.Body = Body;
WideAnnouncementModal.Footer = Footer;
WideAnnouncementModal.CLOSE_ALIAS = CLOSE_ALIAS;

/** Home and End lead to both ends of what scrolls. */
export function useScrollKeys(ref: RefObject<HTMLElement | null>): void {
  // Listens on the window, so the keys work wherever the focus is. The ref is read when a key is
  // pressed and not while rendering, because it is filled just after the element has been mounted.
  useWindowEvent('keydown', ({ key, repeat }) => {
    const element = ref.current;
    // Nothing to scroll before mounting or when the content isn't drawn. A held key acts once, as
    // its repeats are dropped.
    if (!element || repeat) return;
    if (key === 'Home') element.scrollTop = 0;
    // Goes past the end on purpose, as the browser limits scrollTop to the largest possible
    // offset: 900 pixels of content in a view of 300 stop at 600.
    if (key === 'End') element.scrollTop = element.scrollHeight;
  });
}
