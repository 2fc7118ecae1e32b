import { useRef } from 'react';
import { type FacetOr, useFacetMap } from '#runtime/facets/hooks';
import { type ClassName, useJoinedClassNames } from '#runtime/renderer/classNames';
import { useWholePixelScale } from './wholePixelScale';
import './pixelImage.css';

interface PixelImageProps {
  src: FacetOr<string>;
  /** The picture's own size in pixels. */
  minWidth: number;
  minHeight: number;
  /** Of the box that the picture fills as far as whole pixels allow. */
  className?: ClassName;
}

/** A picture whose pixels all have the same size on the screen. */
export function PixelImage({ src, minWidth, minHeight, className }: PixelImageProps) {
  const ref = useRef<HTMLElement>(null);
  const scale = useWholePixelScale(ref, minWidth);
  return (
    <fast-div ref={ref} className={useJoinedClassNames('pixel-image', className)}>
      <fast-img
        className="pixel-image-picture"
        src={src}
        style={{
          widthPX: useFacetMap((factor) => minWidth * factor, [minWidth], [scale]),
          heightPX: useFacetMap((factor) => minHeight * factor, [minHeight], [scale]),
        }}
      />
    </fast-div>
  );
}
