/*
 * Draws the arrow button that turns one page back or forward. The `disabled` facet decides the
 * button's state, its picture and what is narrated, so the three change together. The press goes
 * straight to the caller's onClick, which is among the props passed on.
 */
import arrowForward from '#assets/arrowForward.png';
import arrowForwardDisabled from '#assets/arrowForwardDisabled.png';
import { Image } from '#primitives/image';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { IconButton, type IconButtonProps } from '../../icons/iconButton';
import { useLateNarration } from '../../shared/lateNarration';
import './paginationStepButton.css';

interface PaginationStepButtonProps extends Pick<IconButtonProps, 'inputLegend' | 'onClick' | 'data-testid'> {
  /**
   * Reaches only the class name of the image. Both directions use the same two forward arrow
   * pictures, so the stylesheet has to tell them apart.
   */
  direction: 'previous' | 'next';
  disabled: Facet<boolean>;
  narrationText: Facet<string>;
  /** Read in its place while there is no further page. */
  disabledNarration: string;
}

interface Texts {
  isDisabled: boolean;
  narrationText: string;
  disabledNarration: string;
}

/**
 * While the button is disabled, narrationText is ignored, whatever it holds.
 */
const describe = ({ isDisabled, narrationText, disabledNarration }: Texts) =>
  isDisabled ? disabledNarration : narrationText;

/** Turns to the page before or after. */
export function PaginationStepButton({
  direction,
  disabled,
  narrationText,
  disabledNarration,
  ...button
}: PaginationStepButtonProps) {
  return (
    <IconButton
      {...button}
      isElevated
      disabled={disabled}
      getNarrationText={useLateNarration(
        { isDisabled: disabled, narrationText, disabledNarration },
        describe,
      )}
    >
      <Image
        className={`pagination-arrow pagination-arrow-${direction}`}
        imageRendering="pixelated"
        src={useFacetMap((isDisabled) => (isDisabled ? arrowForwardDisabled : arrowForward), [], [disabled])}
      />
    </IconButton>
  );
}
