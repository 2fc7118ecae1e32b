import thorns from '#assets/hardcore-world-border.png';
import greyThorns from '#assets/hardcore-world-border-grey.png';
import { BackgroundImage } from '#primitives/image';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { type ClassName, useJoinedClassNames } from '#runtime/renderer/classNames';
import './hardcoreWorldBorder.css';

interface HardcoreWorldBorderProps {
  /** The player has died, and the world is over. */
  useGreyBorder: FacetOr<boolean>;
  className?: ClassName;
}

/** Lies over the picture of a hardcore world. */
export const HardcoreWorldBorder = ({ useGreyBorder: isGrey, className }: HardcoreWorldBorderProps) => (
  <BackgroundImage
    src={useFacetMap((isOver) => (isOver ? greyThorns : thorns), [], [useFacetWrap(isGrey)])}
    imageRendering="pixelated"
    className={useJoinedClassNames('hardcore-world-border', className)}
  />
);
