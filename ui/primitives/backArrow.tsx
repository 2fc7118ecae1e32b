/*
 * Draws a pixelated back arrow, choosing among three pictures by the light flag and the disabled
 * state.
 */
import arrowBack from '#assets/arrowBack.png';
import arrowBackDisabled from '#assets/arrowBackDisabled.png';
import arrowBackWhite from '#assets/arrowBackWhite-2eb911f920897a21e30e.png';
import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { Image } from './image';
import './backArrow.css';

interface BackArrowProps {
  /**
   * Has no effect on a light arrow: the light picture is chosen before this is looked at, so light
   * with disabled still gives arrowBackWhite.
   */
  disabled?: FacetOr<boolean | undefined>;
  /** For dark bars. */
  light?: boolean;
}

/** Points against the reading direction. */
export const BackArrow = ({ disabled, light = false }: BackArrowProps) => (
  <Image
    className="back-arrow"
    imageRendering="pixelated"
    src={useMapped(
      (isDisabled) => (light ? arrowBackWhite : isDisabled ? arrowBackDisabled : arrowBack),
      [light],
      [disabled],
    )}
  />
);
