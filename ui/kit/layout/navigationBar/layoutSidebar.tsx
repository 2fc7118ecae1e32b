/*
 * Draws a panel at a screen's left or right side, either beside the content or floating over it. A
 * collapsed panel is still rendered and only gets another class, so its children keep their state.
 */
import type { ReactNode } from 'react';
import { ScrollView } from '#primitives/scrollView';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { Overlay } from '../overlay';
import './layoutSidebar.css';

interface LayoutSidebarProps {
  children?: ReactNode;
  collapsed?: boolean;
  /** Stands over the content instead of beside it. */
  floating?: boolean;
  /**
   * Called by a click on the overlay, so it matters only while the panel floats and is open.
   */
  onDismiss?: () => void;
  align?: 'left' | 'right';
}

/** A panel at the side of a screen. */
export function LayoutSidebar({
  children,
  collapsed = false,
  floating = false,
  onDismiss,
  align = 'left',
}: LayoutSidebarProps) {
  const { background, border } = useColorTokens('neutral80');
  // Clicks inside the panel stop there, so that handlers further out do not take them for clicks
  // on the screen.
  return (
    <>
      {floating && !collapsed && <Overlay onClick={onDismiss} />}
      <fast-div
        className={joinClassNames(
          'layout-sidebar',
          `layout-sidebar-${align}`,
          floating && 'layout-sidebar-floating',
          collapsed && 'layout-sidebar-collapsed',
          background.base,
          border.base,
        )}
        onClick={(event) => event.stopPropagation()}
      >
        <ScrollView>{children}</ScrollView>
      </fast-div>
    </>
  );
}
