import { useContext, useEffect } from 'react';
import { useWindowEvent } from '#runtime/facets/windowEvent';
import { PointerState, PointerStateContext } from '#runtime/services/devices/pointerState';
import { findTouch } from '#runtime/services/devices/touches';
import { pointerPercent } from './sliderSteps';

interface ThumbDragProps {
  /** Of the slider when the drag began. */
  rect: DOMRect;
  /** What holds the thumb, by its number; a mouse has none. */
  finger: number | undefined;
  /** Called with the pointer's place on the track, from 0 to 100. */
  onMove: (percent: number) => void;
  onEnd: () => void;
}

/** Follows the pointer that holds the thumb, wherever on the page it goes. */
export function ThumbDrag({ rect, finger, onMove, onEnd }: ThumbDragProps) {
  const { setPointerState } = useContext(PointerStateContext);
  const follow = ({ clientX }: Pick<MouseEvent, 'clientX'>) => {
    setPointerState(PointerState.DRAGGING);
    onMove(pointerPercent(clientX, rect));
  };
  useWindowEvent('mousemove', (event) => finger === undefined && follow(event));
  useWindowEvent('touchmove', ({ changedTouches }) => {
    const touch = findTouch(changedTouches, finger);
    if (touch) follow(touch);
  });
  const endWithFinger = ({ touches }: TouchEvent) => !findTouch(touches, finger) && onEnd();
  useWindowEvent('mouseup', onEnd);
  useWindowEvent('touchend', endWithFinger);
  useWindowEvent('touchcancel', endWithFinger);
  useEffect(() => () => setPointerState(PointerState.NORMAL), [setPointerState]);
  return null;
}
