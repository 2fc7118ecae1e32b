/*
 * Puts a friends drawer beside a screen and hands the screen the controls to open, close and
 * toggle it. Two facets hold the state: whether the drawer is open, and whether the last move
 * skips the animation. The controls write both, Drawer reads them, and the panel inside holds the
 * focus and the ways to close. What fills the drawer, its colours and its texts come from the
 * DrawerKind props, so that different drawers can share this host.
 */
import { type ComponentType, type ReactNode, useMemo, useRef } from 'react';
import { Landmark } from '#focus/engine/landmark';
import { Drawer } from '#kit/drawers/drawer';
import { FriendsDrawerShortcut } from '#kit/drawers/friendsDrawerShortcut';
import type { FriendsDrawerControls, FriendsDrawerHostProps } from '#menus/shared/frame/friendsDrawer';
import { Shortcut } from '#primitives/shortcut';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { useFacetMap, useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useScreenAnimationEnabled } from '#runtime/services/screenAnimation';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useTranslation } from '#runtime/services/translation';
import { useOncePerVisit } from '#runtime/services/visit';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { ColorRole } from '#theme/tokens/vocabulary';
import { DRAWER_BODY } from './drawerBody';
import { useFriendsTelemetry } from './friendsTelemetry';
import './drawerHost.css';

/** Whether the drawer is open, and how it opens and closes. */
function useDrawerControls() {
  const [isOpen, setIsOpen] = useFacetState(false);
  const [isInstant, setIsInstant] = useFacetState(false);
  const controls = useMemo((): FriendsDrawerControls => {
    // The animation is settled before the drawer moves, so that the change of isOpen already meets
    // the right setting. Each move sets both, so an instant move doesn't make the next one
    // instant.
    const move = (opens: boolean, skipAnimation = false) => {
      setIsInstant(skipAnimation);
      setIsOpen(opens);
    };
    return {
      isFriendsDrawerOpen: isOpen,
      openFriendsDrawer: (skipAnimation) => move(true, skipAnimation),
      closeFriendsDrawer: (skipAnimation) => move(false, skipAnimation),
      // Anything but true, also a facet without a value, counts as closed and so opens the drawer.
      toggleFriendsDrawer: () => move(isOpen.get() !== true),
    };
  }, [isOpen, setIsOpen, setIsInstant]);
  // on the way back it is as the player left it
  useOncePerVisit(
    () => {
      // Instant, so that a new visit to the screen doesn't begin with a drawer sliding shut.
      controls.closeFriendsDrawer(true);
      return true;
    },
    [controls],
    [],
  );
  // Either reason is enough: with skips false and screen animations off, false || !false gives
  // true and the drawer moves without animation.
  const isStill = useFacetMap(
    (skips, isAnimated) => skips || !isAnimated,
    [],
    [isInstant, useScreenAnimationEnabled()],
  );
  return { controls, isStill };
}

interface DrawerPanelProps {
  isShown: Facet<boolean>;
  role: ColorRole;
  backLegend: string;
  onClose(): void;
  onShortcut(): void;
  children: ReactNode;
}

/** Keeps the focus while the drawer is open, and so also needs the way out that the screen has. */
function DrawerPanel({ isShown, role, backLegend, onClose, onShortcut, children }: DrawerPanelProps) {
  const ref = useRef<HTMLElement>(null);
  const { background, border } = useColorTokens(role);
  // While the drawer is hidden the landmark is disabled, so that its contents don't take part in
  // the focus. When it is shown, the focus is passed on by alias to the drawer's body, so the
  // content has to render a DrawerBody for that alias to be found.
  return (
    <Landmark
      containerRef={ref}
      disabled={useFacetMap((shown) => !shown, [], [isShown])}
      shouldBindFocus
      delegateFocusByAlias={DRAWER_BODY}
      delegateFocusFromMemory
    >
      <Shortcut options={{ button: GamepadButton.B, inputLegend: backLegend }} onClick={onClose} />
      <FriendsDrawerShortcut onClick={onShortcut} />
      <fast-div ref={ref} className={joinClassNames('friends-drawer', background.base, border.base)}>
        {children}
      </fast-div>
      <PaintMarker type="contentful" renderingCompleted />
      <PaintMarker type="meaningful" renderingCompleted />
    </Landmark>
  );
}

/**
 * What the host hands to the content of whichever drawer it shows.
 */
export interface DrawerContentProps {
  /** The screen's name in telemetry. */
  screenAnalyticsId: string;
  isDrawerOpen: Facet<boolean>;
  closeFriendsDrawer(): void;
}

/**
 * What sets one drawer apart from another; a wrapper adds these to the props that a screen gives.
 */
export interface DrawerKind {
  Content: ComponentType<DrawerContentProps>;
  role: ColorRole;
  /** Where the content has its texts. */
  textScope: string;
}

/** A screen with the drawer of the player's friends at its side. */
export function DrawerHost({
  screenAnalyticsId = '',
  Content,
  role,
  textScope,
  children,
}: FriendsDrawerHostProps & DrawerKind) {
  // The scope needs a text .backButton, which the host itself uses as the legend of the B button.
  const { t } = useTranslation(textScope);
  const { controls, isStill } = useDrawerControls();
  const recordButton = useFriendsTelemetry(screenAnalyticsId);
  // Takes no arguments on purpose: an event passed by a click handler would otherwise arrive as
  // skipAnimation and, being truthy, make the drawer close without animation.
  const close = () => controls.closeFriendsDrawer();
  // Recorded for opening and closing alike, as the shortcut does both.
  const toggleByShortcut = () => {
    recordButton('FriendsShortcut');
    controls.toggleFriendsDrawer();
  };
  // The shortcut stands twice: in the panel for when the open drawer has bound the focus, and
  // beside the drawer for when it is closed. Both share one handler, so they behave and are
  // recorded the same.
  return (
    <>
      <Drawer
        isOpen={controls.isFriendsDrawerOpen}
        disableAnimation={isStill}
        onOverlayClick={close}
        drawerContent={(isShown) => (
          <DrawerPanel
            isShown={isShown}
            role={role}
            backLegend={t('.backButton')}
            onClose={close}
            onShortcut={toggleByShortcut}
          >
            <Content
              screenAnalyticsId={screenAnalyticsId}
              isDrawerOpen={controls.isFriendsDrawerOpen}
              closeFriendsDrawer={close}
            />
          </DrawerPanel>
        )}
      >
        {children(controls)}
      </Drawer>
      <FriendsDrawerShortcut onClick={toggleByShortcut} />
    </>
  );
}
