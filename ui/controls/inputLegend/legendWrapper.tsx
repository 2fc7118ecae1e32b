import type { ReactNode } from 'react';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useSafeZone } from '#runtime/services/scale/safeZone';
import type { Insets } from '#runtime/services/scale/safeZoneInsets';
import './legendWrapper.css';

/** The bar's height; it stands on the safe zone. */
export const legendHeight = (safeZoneBottom: number): string => `calc(4rem + ${safeZoneBottom}px)`;

interface LegendWrapperProps {
  /** In pixels; the page's unless given. */
  safeZone?: Insets;
  left?: ReactNode;
  right?: ReactNode;
  /** A mode of the theme, such as "inGame". */
  presentation?: string;
}

/** The bar that holds the hints. */
export function LegendWrapper({ safeZone, left, right, presentation }: LegendWrapperProps) {
  const pageSafeZone = useSafeZone();
  const insets = safeZone ?? pageSafeZone;
  return (
    <fast-div
      className={joinClassNames('input-legend-wrapper', presentation)}
      style={{ height: legendHeight(insets.bottom) }}
    >
      <fast-div
        className="input-legend-row"
        style={{ marginLeft: `${insets.left}px`, marginRight: `${insets.right}px` }}
      >
        {left && <fast-div className="input-legend-left">{left}</fast-div>}
        {right && <fast-div className="input-legend-right">{right}</fast-div>}
      </fast-div>
    </fast-div>
  );
}
