import type { ReactNode } from 'react';
import { Spacing } from '../../focus/controls/spacing';
import { Grid } from './grid';

interface MiddleColumnProps {
  children?: ReactNode;
  /** Of the free columns at each side, in twelfths; narrow grids have none. */
  sideSize?: number | undefined;
}

/** A row of the grid with something in its middle, such as a message in the place of a screen's content. */
export function MiddleColumn({ children, sideSize = 1 }: MiddleColumnProps) {
  const side = <Grid.Column wideSize={sideSize} narrowSize={0} />;
  return (
    <Grid.Row>
      {side}
      <Grid.Column wideSize={12 - 2 * sideSize} narrowSize={8}>
        <Spacing size={4} />
        {children}
      </Grid.Column>
      {side}
    </Grid.Row>
  );
}
