/*
 * Builds a screen's grid out of rows and columns that adapt to the window's width. `Grid` works
 * out the breakpoint, the gutters and the height rule once and shares them by context, with the
 * rows' greatest width in a context of its own. Rows and columns read these, so they need no
 * layout props from their parent. Outside a `Grid` they fall back to the contexts' defaults:
 * desktop, no gutters, not full screen, 128rem.
 */
import { type ReactNode, type RefObject, useContext, useMemo } from 'react';
import { type ClassName, joinClassNames, useJoinedClassNames } from '#runtime/renderer/classNames';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import {
  type ColumnSizes,
  columnWidth,
  type GridLayout,
  GridLayoutContext,
  GridMaxWidthContext,
} from './gridLayout';
import './grid.css';

/**
 * Gutters come with the breakpoint's class: a row on a tablet grid with gutters gets `grid-row
 * grid-row-tablet`, and without them just `grid-row`.
 */
const layoutClassName = (
  name: 'grid' | 'grid-row' | 'grid-column',
  { breakpoint, hasGutters, isFullScreen }: GridLayout,
) => joinClassNames(name, hasGutters && `${name}-${breakpoint}`, isFullScreen && 'grid-full-screen');

interface PartProps {
  children?: ReactNode;
  innerRef?: RefObject<HTMLElement | null>;
  /** May be higher than what holds it. */
  ignoreFullScreenGrid?: boolean;
}

/**
 * Makes a copy to switch the height rule off for one part. The context's object is shared by the
 * whole grid and must not be changed.
 */
function usePartLayout(ignoreFullScreenGrid: boolean): GridLayout {
  const layout = useContext(GridLayoutContext);
  return ignoreFullScreenGrid ? { ...layout, isFullScreen: false } : layout;
}

interface GridRowProps extends PartProps {
  /** Takes the height that the other rows leave. */
  fullHeight?: boolean;
  className?: ClassName;
}

function GridRow({
  children,
  fullHeight = false,
  className,
  innerRef,
  ignoreFullScreenGrid = false,
}: GridRowProps) {
  const maxWidth = useContext(GridMaxWidthContext);
  const ownClassName = joinClassNames(
    layoutClassName('grid-row', usePartLayout(ignoreFullScreenGrid)),
    fullHeight && 'grid-row-full-height',
  );
  return (
    <fast-div
      ref={innerRef}
      className={useJoinedClassNames(ownClassName, className)}
      style={{ maxWidth: `${maxWidth}rem` }}
    >
      {children}
    </fast-div>
  );
}

interface GridColumnProps extends PartProps, ColumnSizes {}

function GridColumn({ children, innerRef, ignoreFullScreenGrid = false, ...sizes }: GridColumnProps) {
  const layout = usePartLayout(ignoreFullScreenGrid);
  // Three results matter here: 0 hides the column, a number becomes its share in per cent, and
  // `undefined` sets no width. So `wideSize={0} narrowSize={4}` is gone on a desktop grid and
  // takes 49.99999% on a narrow one.
  const width = columnWidth(sizes, layout.breakpoint);
  return (
    <fast-div
      ref={innerRef}
      className={layoutClassName('grid-column', layout)}
      style={{ display: width === 0 ? 'none' : '', width: width === undefined ? '' : `${width}%` }}
    >
      {children}
    </fast-div>
  );
}

export interface GridProps {
  children?: ReactNode;
  /** The window's width in rem below which the grid is narrow. */
  narrowBreakpointWidth?: number;
  /** Wide windows keep their gutters. */
  noGutters?: boolean;
  centerContentVertically?: boolean;
  /** Of each row, in rem. */
  maxWidth?: number;
  /** May be higher than what holds it. */
  nonFullScreen?: boolean;
}

/** The columns of a screen, which move and shrink with the window. */
export function Grid({
  children,
  narrowBreakpointWidth,
  noGutters = false,
  centerContentVertically = false,
  maxWidth = 128,
  nonFullScreen = false,
}: GridProps) {
  const breakpoint = useBreakpoint(narrowBreakpointWidth);
  // Memoized because a new object would make each reader of the context render again whenever
  // `Grid` does. `noGutters` counts only below the desktop breakpoint: at `desktop` the first half
  // of the condition is already true.
  const layout = useMemo(
    () => ({
      breakpoint,
      hasGutters: breakpoint === 'desktop' || !noGutters,
      isFullScreen: !nonFullScreen,
    }),
    [breakpoint, noGutters, nonFullScreen],
  );
  return (
    <GridMaxWidthContext value={maxWidth}>
      <GridLayoutContext value={layout}>
        <fast-div
          className={joinClassNames(
            layoutClassName('grid', layout),
            centerContentVertically && 'grid-centered',
          )}
        >
          {children}
        </fast-div>
      </GridLayoutContext>
    </GridMaxWidthContext>
  );
}
Grid.displayName = 'Grid';
Grid.Row = GridRow;
Grid.Column = GridColumn;
