/*
 * Chooses one of two sources for a single image: the moving one while the screen animation setting
 * is on and the caller has not disabled it, otherwise the still one. The choice lives in facets,
 * so a change of the setting or of either source swaps the picture by itself.
 */
import { Image, type Size } from '#primitives/image';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { ClassName } from '#runtime/renderer/classNames';
import { useScreenAnimationEnabled } from '#runtime/services/screenAnimation';

interface AnimatedImageProps {
  gifSrc: FacetOr<string>;
  /** Stands still. */
  imageSrc: FacetOr<string>;
  className?: ClassName;
  aspectRatio?: Size;
  disableAnimation?: FacetOr<boolean>;
}

/** A picture that moves as long as the player lets screens move. */
export function AnimatedImage({
  gifSrc,
  imageSrc,
  className,
  aspectRatio,
  disableAnimation = false,
}: AnimatedImageProps) {
  // With the setting on and `disableAnimation` true this gives false, so `imageSrc` is shown.
  const isAnimated = useFacetMap(
    (isEnabled, isDisabled) => isEnabled && !isDisabled,
    [],
    [useScreenAnimationEnabled(), useFacetWrap(disableAnimation)],
  );
  const src = useFacetMap(
    (plays, moving, still) => (plays ? moving : still),
    [],
    [isAnimated, useFacetWrap(gifSrc), useFacetWrap(imageSrc)],
  );
  return (
    <Image
      src={src}
      isAnimated={isAnimated}
      imageRendering="pixelated"
      className={className}
      aspectRatio={aspectRatio}
    />
  );
}
