/*
 * Wraps content that can't be pressed for its own sake in a primitive that is interactive only
 * while narration is on. The setting is read as a facet, so the block can gain or lose the focus
 * while it is shown. The caller's class is added to the block's own, and the legend for input is
 * off unless asked for.
 */
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName } from '#primitives/layoutPrimitives';
import { useJoinedClassNames } from '#runtime/renderer/classNames';
import { useIsNarrationEnabled } from '#runtime/services/narration/narration';
import './narratedBlock.css';

/**
 * The choice of props leaves out isInteractive and classNameFocused, for the block sets both
 * itself.
 */
type NarratedBlockProps = Pick<
  InteractivePrimitiveProps,
  | 'children'
  | 'narrationText'
  | 'getNarrationText'
  | 'gamepadAlias'
  | 'inputLegend'
  | 'onClick'
  | 'className'
  | 'data-testid'
>;

/** Something that only informs: the focus passes it by, unless the player has the page read aloud. */
export const NarratedBlock = ({
  children,
  className,
  inputLegend = false,
  ...control
}: NarratedBlockProps) => (
  <InteractivePrimitive.Maybe
    {...control}
    isInteractive={useIsNarrationEnabled()}
    inputLegend={inputLegend}
    className={useJoinedClassNames('narrated-block', className)}
    classNameFocused={focusOutlineClassName}
  >
    <FocusOutline withoutBorders />
    {children}
  </InteractivePrimitive.Maybe>
);
