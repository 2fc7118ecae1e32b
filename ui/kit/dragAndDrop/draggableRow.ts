import { useContext, useEffect, useMemo } from 'react';
import type { PressEvent } from '../../primitives/interactivePress';
import { type FacetOr, useFacetMap, useFacetUnwrap } from '../../runtime/facets/hooks';
import { useLatestCallback } from '../../runtime/facets/latestCallback';
import type { Facet } from '../../runtime/facets/values';
import { DraggablesContext, DroppablesContext, useDragAndDrop } from './dragAndDropProvider';
import {
  type Draggable,
  type DraggableRegistration,
  type Droppable,
  type DroppableRegistration,
  idleDraggable,
} from './dragRecords';
import { untilRelease } from './untilRelease';

function useEnabledDragAndDrop(disabled: FacetOr<boolean>) {
  const dragAndDrop = useDragAndDrop();
  return useFacetUnwrap(disabled) === true ? null : dragAndDrop;
}

interface DraggableOptions extends DraggableRegistration {
  /** Given the function that picks the row up: what has to happen first, such as closing it. */
  onDragStart?: (start: () => void) => void;
  disabled?: FacetOr<boolean>;
}

/** Lets a row be dragged by the control that gets the returned handlers. */
export function useDraggable({ onDragStart, disabled = false, ...registration }: DraggableOptions) {
  const { id, index, data, ref, pointerAxisLock, gamepadDragXOffsetPx, gamepadDragYOffsetPx } = registration;
  const dragAndDrop = useEnabledDragAndDrop(disabled);
  const row = useMemo(
    () => ({ id, index, data, ref, pointerAxisLock, gamepadDragXOffsetPx, gamepadDragYOffsetPx }),
    [id, index, data, ref, pointerAxisLock, gamepadDragXOffsetPx, gamepadDragYOffsetPx],
  );
  useEffect(() => dragAndDrop?.addDraggable(row), [dragAndDrop, row]);
  // not before each new registration: the row may be held
  useEffect(() => () => dragAndDrop?.removeDraggable(id), [dragAndDrop, id]);

  const draggable: Facet<Draggable> = useFacetMap(
    (draggables) => draggables[id] ?? idleDraggable(row),
    [id, row],
    [useContext(DraggablesContext)],
  );

  const begin = (start: () => void) => (onDragStart ? onDragStart(start) : start());
  const handle = (move?: 'up' | 'down') => {
    const current = draggable.get() as Draggable;
    if (current.dragging === 'gamepad' && move) dragAndDrop?.focusDragMove(move);
    return current.dragging !== false;
  };
  return {
    draggable,
    onMouseDown: useLatestCallback((event?: PressEvent | TouchEvent) => {
      const point = event && 'touches' in event ? event.touches[0] : event;
      if (point) begin(untilRelease(() => dragAndDrop?.pointerDragStart(id, point.clientX, point.clientY)));
    }),
    onGamepadClick: useLatestCallback(() => begin(() => dragAndDrop?.focusDragToggle(id))),
    onUp: useLatestCallback(() => handle('up')),
    onDown: useLatestCallback(() => handle('down')),
    onLeft: useLatestCallback(() => handle()),
    onRight: useLatestCallback(() => handle()),
  };
}

interface DroppableOptions<Data> extends Omit<DroppableRegistration, 'data' | 'onDrop'> {
  data: Data;
  onDrop(dragged: Data, target: Data): void;
  disabled?: FacetOr<boolean>;
}

/** Lets rows be dropped on an element. */
export function useDroppable<Data>({
  id,
  index,
  data,
  ref,
  onDrop,
  disabled = false,
}: DroppableOptions<Data>): Facet<Partial<Droppable>> {
  const dragAndDrop = useEnabledDragAndDrop(disabled);
  const drop = useLatestCallback(onDrop);
  useEffect(
    () =>
      dragAndDrop?.addDroppable({ id, index, data, ref, onDrop: drop as DroppableRegistration['onDrop'] }),
    [dragAndDrop, id, index, data, ref, drop],
  );
  useEffect(() => () => dragAndDrop?.removeDroppable(id), [dragAndDrop, id]);
  return useFacetMap((droppables) => droppables[id] ?? {}, [id], [useContext(DroppablesContext)]);
}
