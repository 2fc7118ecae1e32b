/*
 * Registers a list row with the drag and drop around it, both as something to pick up and as a
 * place to drop on, and turns presses into drag operations. The hooks write into the registers
 * through the provider's operations and read their own record back by id, so changes made during a
 * drag reach the row as facets. A row's position doubles as its data, so a drop reports two
 * positions. Registration follows the position, while removal waits for unmounting or for a new id
 * or provider.
 */
import { useContext, useEffect, useMemo } from 'react';
import type { PressEvent } from '#primitives/interactivePress';
import {
  type FacetOr,
  useFacetEffect,
  useFacetMap,
  useFacetUnwrap,
  useFacetWrap,
} from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import type { Facet } from '#runtime/facets/values';
import { DraggablesContext, DroppablesContext, useDragAndDrop } from './dragAndDropProvider';
import {
  type Draggable,
  type DraggableRegistration,
  type Droppable,
  type DroppableRegistration,
  idleDraggable,
} from './dragRecords';
import { untilRelease } from './untilRelease';

/**
 * Null both outside a provider and for a disabled row; the callers use optional calls, so a
 * disabled row neither registers nor starts a drag.
 */
function useEnabledDragAndDrop(disabled: FacetOr<boolean>) {
  const dragAndDrop = useDragAndDrop();
  return useFacetUnwrap(disabled) === true ? null : dragAndDrop;
}

interface RowOptions {
  /** The row's position in the list, which a drop tells. It changes without the row being rendered again. */
  index: FacetOr<number>;
  disabled?: FacetOr<boolean>;
}

interface DraggableOptions extends RowOptions, Omit<DraggableRegistration, 'index' | 'data'> {
  /** Given the function that picks the row up: what has to happen first, such as closing it. */
  onDragStart?: (start: () => void) => void;
}

/** Lets a row be dragged by the control that gets the returned handlers. */
export function useDraggable({ index, onDragStart, disabled = false, ...registration }: DraggableOptions) {
  const { id, ref, pointerAxisLock, gamepadDragXOffsetPx, gamepadDragYOffsetPx } = registration;
  const dragAndDrop = useEnabledDragAndDrop(disabled);
  // The rest object is new on each render; this memo keeps one identity until a field changes, so
  // that the effect below does not register the row again for nothing.
  const row = useMemo(
    () => ({ id, ref, pointerAxisLock, gamepadDragXOffsetPx, gamepadDragYOffsetPx }),
    [id, ref, pointerAxisLock, gamepadDragXOffsetPx, gamepadDragYOffsetPx],
  );
  useFacetEffect(
    (place) => dragAndDrop?.addDraggable({ ...row, index: place, data: place }),
    [dragAndDrop, row],
    [useFacetWrap(index)],
  );
  // not before each new registration: the row may be held
  useEffect(() => () => dragAndDrop?.removeDraggable(id), [dragAndDrop, id]);

  // Until the row is registered, or while it is disabled, an idle record stands in, so that
  // readers need no null check. Its index of 0 is a filler, not the row's position.
  const draggable: Facet<Draggable> = useFacetMap(
    (draggables) => draggables[id] ?? idleDraggable({ ...row, index: 0, data: 0 }),
    [id, row],
    [useContext(DraggablesContext)],
  );

  const begin = (start: () => void) => (onDragStart ? onDragStart(start) : start());
  // Reports whether the row is held, by pointer or gamepad, but moves it for a gamepad alone. Left
  // and right pass no move: they change nothing and still give the same answer.
  const handle = (move?: 'up' | 'down') => {
    const current = draggable.get() as Draggable;
    if (current.dragging === 'gamepad' && move) dragAndDrop?.focusDragMove(move);
    return current.dragging !== false;
  };
  return {
    draggable,
    onMouseDown: useLatestCallback((event?: PressEvent) => {
      if (!event) return;
      const { clientX, clientY, finger } = event;
      // The watch for the release starts now, at the press, and not when onDragStart calls back.
      // If the player lets go in between, the late start does nothing. The coordinates are those
      // of the press, too.
      begin(untilRelease(finger, () => dragAndDrop?.pointerDragStart(id, clientX, clientY, finger)));
    }),
    onGamepadClick: useLatestCallback(() => begin(() => dragAndDrop?.focusDragToggle(id))),
    onUp: useLatestCallback(() => handle('up')),
    onDown: useLatestCallback(() => handle('down')),
    onLeft: useLatestCallback(() => handle()),
    onRight: useLatestCallback(() => handle()),
  };
}

interface DroppableOptions extends RowOptions, Pick<DroppableRegistration, 'id' | 'ref'> {
  onDrop(draggedIndex: number, targetIndex: number): void;
}

/** Lets rows be dropped on an element. */
export function useDroppable({
  id,
  index,
  ref,
  onDrop,
  disabled = false,
}: DroppableOptions): Facet<Partial<Droppable>> {
  const dragAndDrop = useEnabledDragAndDrop(disabled);
  const drop = useLatestCallback(onDrop);
  // The cast relies on useDraggable also registering its position as data: both unknown values are
  // then numbers. A row from position 2 dropped on position 0 calls onDrop(2, 0).
  useFacetEffect(
    (place) =>
      dragAndDrop?.addDroppable({
        id,
        index: place,
        data: place,
        ref,
        onDrop: drop as DroppableRegistration['onDrop'],
      }),
    [dragAndDrop, id, ref, drop],
    [useFacetWrap(index)],
  );
  // Kept apart from the registration, so that a mere change of index does not take the record out
  // of the register.
  useEffect(() => () => dragAndDrop?.removeDroppable(id), [dragAndDrop, id]);
  // Empty before registration and while disabled, so each field may be undefined.
  return useFacetMap((droppables) => droppables[id] ?? {}, [id], [useContext(DroppablesContext)]);
}
