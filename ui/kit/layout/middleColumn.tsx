import type { ReactNode } from 'react';
import { Grid } from './grid';

interface MiddleColumnProps {
  children?: ReactNode;
  /** In twelfths of the row. */
  wideSize?: number;
  /** In eighths of the row, on narrow grids. */
  narrowSize?: number;
  /** Takes the height that the other rows leave. */
  fullHeight?: boolean;
}

/** A row of the grid with one column, and the rest of the width in equal parts beside it. */
export function MiddleColumn({ children, wideSize = 10, narrowSize = 8, fullHeight }: MiddleColumnProps) {
  const side = <Grid.Column wideSize={(12 - wideSize) / 2} narrowSize={(8 - narrowSize) / 2} />;
  return (
    <Grid.Row fullHeight={fullHeight}>
      {side}
      <Grid.Column wideSize={wideSize} narrowSize={narrowSize}>
        {children}
      </Grid.Column>
      {side}
    </Grid.Row>
  );
}
