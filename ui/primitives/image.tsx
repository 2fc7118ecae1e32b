/*
 * Shows pictures in three ways: as a plain img element, as the background of a block, or as an img
 * laid into a clipped block. Image chooses among them from the box properties, cover and
 * isAnimated. A block gets its height from a top padding in percent, which CSS counts from the
 * width, so the shape holds at any width. For the clipped form the picture's natural size is
 * loaded separately and turned into percentages that fill the box.
 */
import spinnerAnimation from '#assets/animation-074ed0ba8c16bb30e36c.gif';
import {
  type FacetOr,
  useFacetEffect,
  useFacetMap,
  useFacetState,
  useFacetUnwrap,
  useFacetWrap,
} from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { type ClassName, joinClassNames, useJoinedClassNames } from '#runtime/renderer/classNames';
import { cssUrl } from '#theme/tokens/cssUrl';
import './image.css';

export interface Size {
  readonly width: number;
  readonly height: number;
}

type Address = FacetOr<string | null | undefined>;
type CssValue = FacetOr<string | undefined>;

interface PictureProps {
  className?: ClassName;
  src?: Address;
  imageRendering?: CssValue;
  height?: CssValue;
  width?: CssValue;
}

interface PictureBoxProps extends PictureProps {
  paddingTop?: CssValue;
}

/** A block with the picture as its background, cut to fill it. */
export function BackgroundImage({ className, src, ...style }: PictureBoxProps) {
  // Without an address the style becomes an empty string, so cssUrl is not called with null or
  // undefined.
  const backgroundImage = useMapped((address) => (address ? cssUrl(address) : ''), [], [src]);
  return (
    <fast-div
      className={useJoinedClassNames('background-image', className)}
      style={{ ...style, backgroundImage }}
    />
  );
}

interface CoverImageProps extends PictureBoxProps {
  aspectRatio?: Size;
}

/** How large a picture is, in parts of its box, to fill it without distortion. */
export function coverSize(picture: Size, box: Size) {
  // The narrower shape fills the width and overflows in height, and the other way round. A 100 by
  // 100 picture in a 16:9 box has ratio 1 against 1.78, which gives width 1 and height 1.78; the
  // clip cuts the rest.
  const pictureRatio = picture.width / picture.height;
  const boxRatio = box.width / box.height;
  return pictureRatio < boxRatio
    ? { width: 1, height: boxRatio / pictureRatio }
    : { width: pictureRatio / boxRatio, height: 1 };
}

const percent = (part: number) => `${part * 100}%`;

/** Fills a block like a background, for animated pictures, which the game does not play there. */
export function CoverImage({
  className,
  src,
  imageRendering,
  height,
  width,
  paddingTop,
  aspectRatio,
}: CoverImageProps) {
  const address = useFacetWrap(src);
  // Until the picture has loaded it is treated as a square.
  const [naturalSize, setNaturalSize] = useFacetState<Size>({ width: 1, height: 1 });
  useFacetEffect(
    (current) => {
      // The prefix is needed because Image in this module is the component below, not the
      // browser's constructor.
      const picture = new globalThis.Image();
      picture.onload = () => setNaturalSize({ width: picture.naturalWidth, height: picture.naturalHeight });
      if (current) picture.src = current;
      return () => {
        // Keeps a picture that loads late from overwriting the size after the address has changed
        // or the component is gone.
        picture.onload = null;
      };
    },
    [setNaturalSize],
    [address],
  );
  // Without an aspect ratio the shape of the box is unknown, so the picture takes 100% of both
  // sides and may be distorted.
  const size = useFacetMap(
    (natural) => (aspectRatio ? coverSize(natural, aspectRatio) : { width: 1, height: 1 }),
    [aspectRatio],
    [naturalSize],
  );
  const pictureStyle = {
    imageRendering,
    width: useFacetMap((parts) => percent(parts.width), [], [size]),
    height: useFacetMap((parts) => percent(parts.height), [], [size]),
  };
  return (
    <fast-div className={useJoinedClassNames('cover-image', className)} style={{ height, width, paddingTop }}>
      <fast-div className="cover-image-clip">
        <fast-img className="cover-image-picture" src={address} style={pictureStyle} />
      </fast-div>
    </fast-div>
  );
}

interface ImageProps extends PictureProps {
  /** Gives the picture the full width of its place, and the height that follows from it. */
  aspectRatio?: Size;
  /** The same as a share of the width. */
  paddingTopPercentage?: FacetOr<number | string>;
  /** Fills its box; what does not fit is cut. */
  cover?: boolean;
  isGrayscale?: FacetOr<boolean>;
  isAnimated?: FacetOr<boolean>;
}

const aspectRatioToPercentage = ({ width, height }: Size) => `${(height / width) * 100}%`;

export function Image({
  className,
  src,
  imageRendering,
  height,
  width,
  aspectRatio,
  paddingTopPercentage,
  cover = false,
  isGrayscale = false,
  isAnimated = false,
}: ImageProps) {
  const hasBox = aspectRatio !== undefined || paddingTopPercentage !== undefined;
  // Unwrapped to a plain value because it decides which component is rendered, which a facet
  // cannot do without a new render. A facet without a value counts as not playing.
  const isPlaying = useFacetUnwrap(isAnimated) === true;
  // A share of 50 becomes "50%". If the property is missing the result is meaningless, but hasBox
  // keeps it from being used.
  const givenPadding = useMapped((share) => `${share}%`, [], [paddingTopPercentage]);
  const ownClassName = useMapped(
    (isGrey) => joinClassNames('image', hasBox && !isPlaying && 'image-box', isGrey && 'image-grayscale'),
    [hasBox, isPlaying],
    [isGrayscale],
  );
  const picture = {
    className: useJoinedClassNames(ownClassName, className),
    src,
    imageRendering,
    height,
    width,
  };
  if (hasBox || cover) {
    // The aspect ratio wins over a given percentage: 16:9 gives 9 / 16, so 56.25%. With cover
    // alone there is no padding, and the height has to come from the height property or the class.
    const paddingTop = aspectRatio ? aspectRatioToPercentage(aspectRatio) : hasBox ? givenPadding : undefined;
    return isPlaying ? (
      <CoverImage {...picture} paddingTop={paddingTop} aspectRatio={aspectRatio} />
    ) : (
      <BackgroundImage {...picture} paddingTop={paddingTop} />
    );
  }
  // Here isAnimated changes nothing, as an img element is used either way.
  return <fast-img className={picture.className} src={src} style={{ height, width, imageRendering }} />;
}
Image.AspectRatio = {
  '16:9': { width: 16, height: 9 },
  '10:3': { width: 10, height: 3 },
  '1:1': { width: 1, height: 1 },
} as const;
Image.aspectRatioToPercentage = aspectRatioToPercentage;

export const LoadingSpinner = () => (
  <Image src={spinnerAnimation} width="2rem" height="2rem" imageRendering="pixelated" />
);
