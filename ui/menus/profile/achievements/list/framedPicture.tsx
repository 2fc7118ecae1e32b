/*
 * Draws a picture in its frame as two images, the frame first and the picture after it, with any
 * children last. The locked state picks the frame and decides whether the picture gets the dimming
 * class, and both follow the same value, so they change together.
 */
import type { ReactNode } from 'react';
import { Image } from '#primitives/image';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { joinClassNames } from '#runtime/renderer/classNames';
import './framedPicture.css';

interface FramedPictureProps {
  /**
   * Null, undefined and an empty address all give way to the placeholder, because the fallback
   * tests for truth and not just for null.
   */
  src: FacetOr<string | null | undefined>;
  placeholder: string;
  /**
   * A dependency of the mapped frame address, so pass a constant object and not one built anew in
   * each render.
   */
  frames: Readonly<Record<'locked' | 'unlocked', string>>;
  isLocked: FacetOr<boolean>;
  isLarge?: boolean;
  /** Lies over the picture. */
  children?: ReactNode;
}

/** The picture of an achievement or of its reward, which is dim until the player has it. */
export const FramedPicture = ({
  src,
  placeholder,
  frames,
  isLocked,
  isLarge = false,
  children,
}: FramedPictureProps) => (
  <fast-div className={isLarge ? 'framed-picture framed-picture-large' : 'framed-picture'}>
    <Image
      src={useMapped((locked) => (locked ? frames.locked : frames.unlocked), [frames], [isLocked])}
      className="framed-picture-layer"
      imageRendering="pixelated"
    />
    <Image
      src={useFacetMap((address) => address || placeholder, [placeholder], [useFacetWrap(src)])}
      className={useMapped(
        (locked) =>
          joinClassNames('framed-picture-layer framed-picture-inner', locked && 'framed-picture-locked'),
        [],
        [isLocked],
      )}
      imageRendering="pixelated"
    />
    {children}
  </fast-div>
);
