/*
 * Draws the bar at the top of a screen with a left, a center and a right part, and a shadow strip
 * below it. The role is used directly for the bar's own colors and also provided to the parts, so
 * anything in them that inherits its role matches the bar.
 */
import type { ReactNode, RefObject } from 'react';
import { LightingEffect } from '#primitives/layoutPrimitives';
import { joinClassNames } from '#runtime/renderer/classNames';
import type { Insets } from '#runtime/services/scale/safeZoneInsets';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './navigationBar.css';

export interface NavigationBarProps {
  left?: ReactNode;
  center?: ReactNode;
  right?: ReactNode;
  /**
   * The insets become padding in pixels, so the background reaches under the unsafe edges while
   * the parts keep clear of them. The bottom inset is not used.
   */
  safeZone: Insets;
  /**
   * Points at the row inside the padding, so its measured height leaves out the top inset.
   */
  innerRef?: RefObject<HTMLElement | null>;
  role?: RoleName;
  showDropShadow?: boolean;
}

/** The bar across the top of a screen. */
export function NavigationBar({
  left,
  center,
  right,
  safeZone,
  innerRef,
  role = 'neutral20',
  showDropShadow = true,
}: NavigationBarProps) {
  // The hook runs above the `RoleProvider` rendered below, so it needs the role as an argument.
  const { background, shadow } = useColorTokens(role);
  return (
    <RoleProvider role={role}>
      <fast-div
        className={joinClassNames('navigation-bar', background.base)}
        style={{
          paddingTop: `${safeZone.top}px`,
          paddingRight: `${safeZone.right}px`,
          paddingLeft: `${safeZone.left}px`,
        }}
      >
        <LightingEffect role={role} interactive={false} top={false} left={false} right={false} />
        <fast-div ref={innerRef} className="navigation-bar-row">
          <fast-div className="navigation-bar-center">{center}</fast-div>
          <fast-div className="navigation-bar-side navigation-bar-left">{left}</fast-div>
          <fast-div className="navigation-bar-side navigation-bar-right">{right}</fast-div>
        </fast-div>
      </fast-div>
      <fast-div className={joinClassNames('navigation-bar-shadow', shadow.base)}>
        {showDropShadow && (
          <fast-div className="navigation-bar-drop-shadow">
            <LightingEffect
              effect="bevel"
              role={role}
              interactive={false}
              top={false}
              left={false}
              right={false}
            />
          </fast-div>
        )}
      </fast-div>
    </RoleProvider>
  );
}
