import type { ReactNode } from 'react';
import { useDisplayIf } from '#runtime/renderer/display';
import { useIsFocusInputGamepad } from '#runtime/services/devices/deviceContexts';
import { useSafeZone } from '#runtime/services/scale/safeZone';
import { legendHeight } from './legendWrapper';

export interface LegendSpaceProps {
  extraSpace?: ReactNode;
  addSafeZone?: boolean;
}

/** Keeps what stands above it clear of the bar while the player uses a gamepad. */
export function LegendSpace({ extraSpace, addSafeZone = true }: LegendSpaceProps) {
  const { bottom } = useSafeZone();
  return (
    <fast-div style={{ display: useDisplayIf(useIsFocusInputGamepad()) }}>
      <fast-div style={{ height: legendHeight(addSafeZone ? bottom : 0) }} />
      {extraSpace}
    </fast-div>
  );
}
