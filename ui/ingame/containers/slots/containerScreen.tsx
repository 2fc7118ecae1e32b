import type { PropsWithChildren } from 'react';
import { shallowObjectEqualityCheck } from '#runtime/facets/equality';
import { useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useIsLastInputFocus } from '#runtime/services/devices/deviceContexts';
import { useRemToPxFacet } from '#runtime/services/scale/guiScale';
import { FocusedSlotRectContext, type SlotRect } from './focusedSlotRect';
import './containerScreen.css';

/** A screen of slots, with a frame that moves to the one that keys or gamepad have chosen. */
export function ContainerScreen({ children }: PropsWithChildren) {
  const [rect, setRect] = useFacetState<SlotRect>(
    { x: 0, y: 0, width: 0, height: 0 },
    shallowObjectEqualityCheck,
  );
  const distance = useRemToPxFacet(0.4);
  const growth = useRemToPxFacet(0.6);
  const className = useFacetMap(
    (isShown) =>
      isShown ? 'container-screen-focus container-screen-focus-visible' : 'container-screen-focus',
    [],
    [useIsLastInputFocus()],
  );
  const style = {
    // not in the sheet, whose mirrored twin would move the right edge
    transition: 'left 80ms ease-in-out, top 80ms ease-in-out',
    leftPX: useFacetMap(({ x }, px) => x - px, [], [rect, distance]),
    topPX: useFacetMap(({ y }, px) => y - px, [], [rect, distance]),
    widthPX: useFacetMap(({ width }, px) => width + px, [], [rect, growth]),
    heightPX: useFacetMap(({ height }, px) => height + px, [], [rect, growth]),
  };
  return (
    <FocusedSlotRectContext value={setRect}>
      <fast-div className={className} style={style} />
      {children}
    </FocusedSlotRectContext>
  );
}
