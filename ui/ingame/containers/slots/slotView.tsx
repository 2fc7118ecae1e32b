/*
 * Draws a slot with its item and, while it has the focus, reports its rectangle to the context
 * around it, so that a frame can be moved onto it. The pressable primitive writes the focus into a
 * facet, and an effect on that facet measures the element and hands the result on. The place in
 * the grid is expressed through class names.
 */
import { type ReactNode, useContext, useRef } from 'react';
import { BackgroundImage } from '#primitives/image';
import type { PressProps } from '#primitives/interactivePress';
import { InteractivePrimitive } from '#primitives/interactivePrimitive';
import { everyFrame, nextFrame } from '#runtime/facets/frames';
import { useFacetEffect, useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useIsLastInputFocus } from '#runtime/services/devices/deviceContexts';
import { FocusedSlotRectContext } from './focusedSlotRect';
import './slotView.css';

export interface SlotViewProps extends Pick<PressProps, 'onClick' | 'onClickSecondary' | 'onDoubleClick'> {
  image: Facet<string>;
  name: Facet<string>;
  /** Column in the grid, 0 to 9; without one the slot follows the one before it. */
  x?: number;
  /** Row in the grid, 0 to 2. */
  y?: number;
  disabled?: boolean;
  children?: ReactNode;
  'data-testid'?: string;
}

const columns = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];
const rows = [0, 1, 2];

/**
 * Compares with undefined instead of testing for truth, since 0 is a real column and row. An `x`
 * of 10 is not in the list and adds no class, just like a missing one.
 */
const isOneOf = (cells: readonly number[], cell: number | undefined) =>
  cell !== undefined && cells.includes(cell);

/** A slot that looks like one and can be focused and pressed. */
export function SlotView({ image, name, x, y, children, ...interaction }: SlotViewProps) {
  const ref = useRef<HTMLElement>(null);
  const [isFocused, setIsFocused] = useFacetState(false);
  const tellRect = useContext(FocusedSlotRectContext);
  useFacetEffect(
    (hasFocus, isRectShown) => {
      const tell = () => {
        // The frame may come when the element is no longer there.
        if (!ref.current) return;
        // These are pixels in the window; they hide the `x` and `y` of the props, which count
        // cells.
        const { x, y, width, height } = ref.current.getBoundingClientRect();
        tellRect({ x, y, width, height });
      };
      // Without the focus nothing is reported, so the receiver keeps the last rectangle. With it,
      // one measurement is enough as long as the frame is hidden, but a visible frame has to
      // follow the slot.
      if (!hasFocus) return;
      // a slot moves under the focus while the lists around it fill, and with the window
      return isRectShown ? everyFrame(tell) : nextFrame(tell);
    },
    [tellRect],
    [isFocused, useIsLastInputFocus()],
  );
  return (
    <InteractivePrimitive
      {...interaction}
      innerRef={ref}
      className={joinClassNames(
        'slot-view',
        isOneOf(columns, x) && `slot-view-column-${x}`,
        isOneOf(rows, y) && `slot-view-row-${y}`,
      )}
      classNameHovered="slot-view-highlighted"
      classNameFocused="slot-view-highlighted"
      inputLegend="Grab"
      narrationText=""
      tooltip={name}
      onFocusChanged={setIsFocused}
    >
      <fast-div className="slot-view-highlight" />
      <BackgroundImage className="slot-view-item" src={image} imageRendering="pixelated" />
      {children}
    </InteractivePrimitive>
  );
}
