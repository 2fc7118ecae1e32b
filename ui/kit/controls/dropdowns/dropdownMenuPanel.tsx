/*
 * Frames an open list: two nested borders around a scroll view, with the footer underneath, all
 * inside one landmark that binds the focus. The roles choose the colours, and the item role is
 * also provided to the rows, so that rows which inherit their role match the frame.
 */
import { type ReactNode, useRef } from 'react';
import { Landmark } from '#focus/engine/landmark';
import { ScrollView } from '#primitives/scrollView';
import type { FacetOr } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import type { Style } from '#runtime/renderer/jsx-runtime';
import { RoleProvider, useColorTokens, useTokenVariants } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './dropdownMenuPanel.css';

/** The most that the list takes before it scrolls. */
export const MENU_MAX_HEIGHT_REM = 30;

interface DropdownMenuPanelProps {
  children?: ReactNode;
  disabled?: FacetOr<boolean>;
  /** Stands below the list and does not scroll. */
  footer?: ReactNode;
  /**
   * Colours the outer border; `itemRole` colours the inner border, the background and the rows.
   */
  menuRole?: RoleName;
  itemRole?: RoleName;
  /**
   * Goes on the outermost box, so a height given here has to hold the footer as well as the list.
   */
  style?: Style;
}

/** The frame around an open list of options; keeps the focus inside. */
export function DropdownMenuPanel({
  children,
  disabled,
  footer,
  menuRole = 'secondary',
  itemRole = 'neutral60',
  style,
}: DropdownMenuPanelProps) {
  // The landmark and the box must share this ref, since it tells the landmark which element bounds
  // the focus.
  const ref = useRef<HTMLElement>(null);
  const colors = useColorTokens();
  const { dimmest } = useTokenVariants();
  return (
    <Landmark containerRef={ref} shouldBindFocus disabled={disabled}>
      <fast-div ref={ref} className="dropdown-menu-panel" style={style}>
        <fast-div className={joinClassNames('dropdown-menu-panel-frame', colors[menuRole].border.base)}>
          <fast-div
            className={joinClassNames(
              'dropdown-menu-panel-inner-frame',
              colors[itemRole].border.base,
              colors[itemRole].background.base,
              dimmest,
            )}
          >
            <ScrollView flexShrinkWrapper>
              <RoleProvider role={itemRole}>{children}</RoleProvider>
            </ScrollView>
          </fast-div>
        </fast-div>
        {footer}
      </fast-div>
    </Landmark>
  );
}
