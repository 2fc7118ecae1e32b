import type { ReactNode } from 'react';
import { FocusGroup } from '#focus/focusGroup';
import { isMeant } from '#primitives/meantClicks';
import { KeptMount } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useIsRouteActive } from '#runtime/services/routing';
import { useSafeZone } from '#runtime/services/scale/safeZone';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { SoundEffect } from './soundEffect';
import './drawer.css';

/** The edge that a drawer comes from; left and right change places where people read from the right. */
enum Anchor {
  Left,
  Right,
  Top,
  Bottom,
}

export interface DrawerProps {
  /** The page under the drawer. */
  children?: ReactNode;
  drawerContent: (isOpen: Facet<boolean>) => ReactNode;
  isOpen?: FacetOr<boolean>;
  anchor?: Anchor;
  /** Of the shade over the page. */
  role?: RoleName;
  onOverlayClick?: () => void;
  disableAnimation?: FacetOr<boolean>;
}

/** A panel that slides over the page from one of its edges. */
export function Drawer({
  children,
  drawerContent,
  isOpen = false,
  anchor = Anchor.Right,
  role = 'inherit',
  onOverlayClick,
  disableAnimation = false,
}: DrawerProps) {
  const isWanted = useFacetWrap(isOpen);
  // one that was left open must not cover the screen in front of its own
  const isShown = useFacetMap((wanted, isActive) => wanted && isActive, [], [isWanted, useIsRouteActive()]);
  const stateClassName = useFacetMap(
    (shown, isStill) =>
      joinClassNames('drawer-layer', shown && 'drawer-layer-open', isStill && 'drawer-layer-still'),
    [],
    [isShown, useFacetWrap(disableAnimation)],
  );
  const { top, right, bottom, left } = useSafeZone();
  return (
    <>
      {children}
      <fast-div className={stateClassName}>
        <fast-div
          className={joinClassNames('drawer-overlay', useColorTokens(role).overlay.base)}
          onClick={(event) => isMeant(event) && onOverlayClick?.()}
        />
        <fast-div
          className="drawer-area"
          style={{ topPX: top, rightPX: right, bottomPX: bottom, leftPX: left }}
        >
          <fast-div className={`drawer-panel drawer-panel-${Anchor[anchor].toLowerCase()}`}>
            <KeptMount from={isShown}>
              <FocusGroup disabled={useFacetMap((shown) => !shown, [], [isShown])}>
                {drawerContent(isShown)}
              </FocusGroup>
            </KeptMount>
          </fast-div>
        </fast-div>
      </fast-div>
      <SoundEffect autoplay={isWanted} eventName="ui.drawer_open" />
      <SoundEffect autoplay={useFacetMap((wanted) => !wanted, [], [isWanted])} eventName="ui.drawer_close" />
    </>
  );
}
Drawer.Anchor = Anchor;
