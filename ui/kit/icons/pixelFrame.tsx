import { type ReactNode, useRef } from 'react';
import { useFacetMap } from '#runtime/facets/hooks';
import { type ClassName, useJoinedClassNames } from '#runtime/renderer/classNames';
import { useWholePixelScale } from './wholePixelScale';
import './pixelFrame.css';

interface PixelFrameProps {
  children?: ReactNode;
  /** The room inside the frame in the picture's own pixels. */
  minWidth: number;
  minHeight: number;
  minBorderWidth: number;
  /** Of the box that the frame fills as far as whole pixels allow. */
  containerClassName?: ClassName;
  /** Draws the frame. */
  frameClassName?: ClassName;
}

/** A frame whose pixels all have the same size on the screen. */
export function PixelFrame({
  children,
  minWidth,
  minHeight,
  minBorderWidth,
  containerClassName,
  frameClassName,
}: PixelFrameProps) {
  const ref = useRef<HTMLElement>(null);
  const fullWidth = minWidth + 2 * minBorderWidth;
  const fullHeight = minHeight + 2 * minBorderWidth;
  const scale = useWholePixelScale(ref, fullWidth);
  return (
    <fast-div ref={ref} className={useJoinedClassNames('pixel-frame', containerClassName)}>
      <fast-div
        className={useJoinedClassNames('pixel-frame-border', frameClassName)}
        style={{
          widthPX: useFacetMap((factor) => fullWidth * factor, [fullWidth], [scale]),
          heightPX: useFacetMap((factor) => fullHeight * factor, [fullHeight], [scale]),
          borderWidth: useFacetMap((factor) => `${minBorderWidth * factor}px`, [minBorderWidth], [scale]),
        }}
      >
        {children}
      </fast-div>
    </fast-div>
  );
}
