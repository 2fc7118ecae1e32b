import type { ReactNode } from 'react';
import { joinClassNames } from '#runtime/renderer/classNames';
import './fixedGrid.css';

interface FixedGridProps {
  /** 1 to 10. */
  columns?: number;
  /** 1 to 3; without them the slots decide. */
  rows?: number;
  children?: ReactNode;
}

/** Slots in rows of one width, or at places of their own. */
export const FixedGrid = ({ columns = 9, rows, children }: FixedGridProps) => (
  <fast-div
    className={joinClassNames(
      'fixed-grid',
      `fixed-grid-columns-${columns}`,
      rows !== undefined && `fixed-grid-rows-${rows}`,
    )}
  >
    {children}
  </fast-div>
);
