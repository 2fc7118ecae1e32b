/*
 * Builds the frame of a screen from nested focus landmarks: one around the whole, and inside it
 * one for the bar, one for the content with its sidebars and one for an optional footer. The
 * caller owns the collapsed state of both sidebars; the layout reads the two flags and calls the
 * toggles, from the bar's menu buttons as well as from a sidebar's dismissal. The width of the
 * window decides how the flags count: in a narrow one the sidebars float, and an open left sidebar
 * switches off the focus group of the content.
 */
import { type ReactNode, type RefObject, useRef } from 'react';
import { Landmark } from '#focus/engine/landmark';
import { FocusGroup } from '#focus/focusGroup';
import { Shortcut } from '#primitives/shortcut';
import { Spacing } from '#primitives/spacing';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import type { FacetOr } from '#runtime/facets/hooks';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { useIsNarrowWindow } from '#runtime/services/scale/breakpoints';
import { useSafeZone } from '#runtime/services/scale/safeZone';
import { useTranslation } from '#runtime/services/translation';
import { BackButton } from './backButton';
import { DebugButton, DeleteButton, Divider, MenuButton } from './barButtons';
import { FriendsButton } from './friendsButton';
import { LayoutSidebar } from './layoutSidebar';
import { NavigationBar, type NavigationBarProps } from './navigationBar';
import './navigationBarLayout.css';

export interface NavigationBarLayoutProps extends Pick<NavigationBarProps, 'left' | 'center' | 'right'> {
  children?: ReactNode;
  /**
   * When set, it also puts a menu button into the bar, but only in narrow windows, where the
   * sidebar can be collapsed.
   */
  leftSidebar?: ReactNode;
  /**
   * When set, it also puts a filter button at the right end of the bar, whatever the width of the
   * window.
   */
  rightSidebar?: ReactNode;
  /** Counts only in narrow windows: wide ones always show the left sidebar. */
  collapsedLeftSidebar?: boolean;
  /**
   * Counts at every width, unlike the left one. The focus group of the content stays enabled while
   * this sidebar is open, even when it floats.
   */
  collapsedRightSidebar?: boolean;
  /**
   * Has to flip the flag that the caller passes in: the menu button calls it in both states, to
   * open and to close, and the sidebar calls it when dismissed.
   */
  onToggleCollapsedLeftSidebar?: () => void;
  onToggleCollapsedRightSidebar?: () => void;
  /** Without it there is no way back. */
  onBackButton?: () => void;
  /**
   * Reaches only the button on the screen; the legend of the gamepad shortcut is the translated
   * text.
   */
  backButtonHint?: string;
  /** Of the button on the screen; the gamepad's own still leads back. */
  backButtonDisabled?: FacetOr<boolean>;
  footer?: ReactNode;
  narrationText?: FacetOr<string>;
  navigationBarRole?: NavigationBarProps['role'];
  navigationBarShowDropShadow?: boolean;
  /** Of the content, which takes the focus first. */
  gamepadAlias?: string;
  /** What takes it there. */
  delegateByAlias?: string;
  /**
   * Goes to the landmark of the content alone; the outer landmark and that of the bar always
   * delegate from memory.
   */
  delegateFocusFromMemory?: boolean;
  /** The bar may take the focus first. */
  shouldNotDelegateToContent?: boolean;
  /**
   * Takes the place of the layout's own ref when given, and then serves the outer landmark as its
   * container too.
   */
  innerRef?: RefObject<HTMLElement | null>;
}

const doNothing = () => {};

/** The frame of a screen: a bar above the content, and sidebars beside it. */
export function NavigationBarLayout({
  children,
  left,
  center,
  right,
  leftSidebar,
  rightSidebar,
  collapsedLeftSidebar = true,
  collapsedRightSidebar = true,
  onToggleCollapsedLeftSidebar = doNothing,
  onToggleCollapsedRightSidebar = doNothing,
  onBackButton,
  backButtonHint,
  backButtonDisabled,
  footer,
  narrationText = '',
  navigationBarRole,
  navigationBarShowDropShadow,
  gamepadAlias,
  delegateByAlias,
  delegateFocusFromMemory,
  shouldNotDelegateToContent = false,
  innerRef,
}: NavigationBarLayoutProps) {
  const { t } = useTranslation('BackButton');
  // Created even when the caller brings a ref, because hooks must run in the same order on each
  // render.
  const ownRef = useRef<HTMLElement>(null);
  const rootRef = innerRef ?? ownRef;
  const barRef = useRef<HTMLElement>(null);
  const contentRef = useRef<HTMLElement>(null);
  const footerRef = useRef<HTMLElement>(null);
  const safeZone = useSafeZone();
  const isNarrow = useIsNarrowWindow();
  // In a wide window this is false whatever the flag says, so a sidebar that was collapsed while
  // the window was narrow comes back when it widens.
  const isLeftCollapsed = isNarrow && collapsedLeftSidebar;
  // True while the left sidebar is open in a narrow window. The check for a sidebar matters: with
  // the flag at false and no sidebar given, the focus group of the content would otherwise be
  // disabled with nothing there to dismiss.
  const isContentCovered = isNarrow && Boolean(leftSidebar) && !collapsedLeftSidebar;
  // The gamepadAlias is used twice: it names the landmark of the content, and it is the target to
  // which the outer landmark delegates, so both have to get the same value. The body takes the
  // left, right and bottom insets of the safe zone but not the top one, because the bar stands
  // above it and gets the whole safe zone itself.
  return (
    <NarrationGroup text={narrationText}>
      <Landmark
        containerRef={rootRef}
        delegateFocusFromMemory
        delegateFocusByAlias={shouldNotDelegateToContent ? undefined : gamepadAlias}
      >
        {onBackButton && (
          <Shortcut options={{ button: GamepadButton.B, inputLegend: t('.back') }} onClick={onBackButton} />
        )}
        <fast-div ref={rootRef} className="navigation-bar-layout">
          <Landmark containerRef={barRef} delegateFocusFromMemory>
            <NavigationBar
              innerRef={barRef}
              safeZone={safeZone}
              role={navigationBarRole}
              showDropShadow={navigationBarShowDropShadow}
              left={
                <>
                  {onBackButton && (
                    <BackButton disabled={backButtonDisabled} hint={backButtonHint} onClick={onBackButton} />
                  )}
                  {left}
                  {isNarrow && leftSidebar && (
                    <MenuButton selected={!collapsedLeftSidebar} onClick={onToggleCollapsedLeftSidebar} />
                  )}
                </>
              }
              center={center}
              right={
                <>
                  {right}
                  {rightSidebar && (
                    <>
                      <MenuButton
                        type="filter"
                        selected={!collapsedRightSidebar}
                        onClick={onToggleCollapsedRightSidebar}
                      />
                      <Spacing size={3} />
                    </>
                  )}
                </>
              }
            />
          </Landmark>
          <Landmark
            containerRef={contentRef}
            alias={gamepadAlias}
            delegateFocusByAlias={delegateByAlias}
            delegateFocusFromMemory={delegateFocusFromMemory}
          >
            <fast-div ref={contentRef} className="navigation-bar-layout-content">
              <fast-div
                className="navigation-bar-layout-body"
                style={{ leftPX: safeZone.left, rightPX: safeZone.right, bottomPX: safeZone.bottom }}
              >
                {leftSidebar && (
                  <FocusGroup disabled={isLeftCollapsed}>
                    <LayoutSidebar
                      floating={isNarrow}
                      collapsed={isLeftCollapsed}
                      onDismiss={onToggleCollapsedLeftSidebar}
                    >
                      {leftSidebar}
                    </LayoutSidebar>
                  </FocusGroup>
                )}
                <FocusGroup disabled={isContentCovered}>{children}</FocusGroup>
                {rightSidebar && (
                  <FocusGroup disabled={collapsedRightSidebar}>
                    <LayoutSidebar
                      align="right"
                      floating={isNarrow}
                      collapsed={collapsedRightSidebar}
                      onDismiss={onToggleCollapsedRightSidebar}
                    >
                      {rightSidebar}
                    </LayoutSidebar>
                  </FocusGroup>
                )}
              </fast-div>
            </fast-div>
          </Landmark>
          {footer && (
            <Landmark containerRef={footerRef}>
              <fast-div ref={footerRef}>{footer}</fast-div>
            </Landmark>
          )}
        </fast-div>
      </Landmark>
    </NarrationGroup>
  );
}
NavigationBarLayout.displayName = 'NavigationBarLayout';
// These let a screen fill the slots of the bar from one import. The layout already adds the back
// button and the menu buttons by itself when their props are given.
NavigationBarLayout.BackButton = BackButton;
NavigationBarLayout.MenuButton = MenuButton;
NavigationBarLayout.DeleteButton = DeleteButton;
NavigationBarLayout.FriendsButton = FriendsButton;
NavigationBarLayout.DebugButton = DebugButton;
NavigationBarLayout.Divider = Divider;
