import { useContext, useEffect } from 'react';
import { useWindowEvent } from '#runtime/facets/windowEvent';
import { PointerState, PointerStateContext } from '#runtime/services/devices/pointerState';
import { pointerPercent } from './sliderSteps';

interface ThumbDragProps {
  /** Of the slider when the drag began. */
  rect: DOMRect;
  /** Called with the pointer's place on the track, from 0 to 100. */
  onMove: (percent: number) => void;
  onEnd: () => void;
}

/** Follows the pointer that holds the thumb, wherever on the page it goes. */
export function ThumbDrag({ rect, onMove, onEnd }: ThumbDragProps) {
  const { setPointerState } = useContext(PointerStateContext);
  const follow = ({ clientX }: Pick<MouseEvent, 'clientX'>) => {
    setPointerState(PointerState.DRAGGING);
    onMove(pointerPercent(clientX, rect));
  };
  useWindowEvent('mousemove', follow);
  useWindowEvent('touchmove', ({ touches: [touch] }) => touch && follow(touch));
  useWindowEvent('mouseup', onEnd);
  useWindowEvent('touchend', onEnd);
  useWindowEvent('touchcancel', onEnd);
  useEffect(() => () => setPointerState(PointerState.NORMAL), [setPointerState]);
  return null;
}
