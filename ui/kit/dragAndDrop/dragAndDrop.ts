import { nextFrame } from '#runtime/facets/frames';
import { createFacet, type Facet } from '#runtime/facets/values';
import { findTouch } from '#runtime/services/devices/touches';
import {
  createRegister,
  type Draggable,
  type DraggableRegistration,
  type Droppable,
  type DroppableRegistration,
  displacementOf,
  findNearest,
  idleDraggable,
  type Place,
  type Register,
} from './dragRecords';
import { scrollToMiddle } from './scrollToMiddle';

export interface DragAndDrop {
  readonly draggables: Facet<Register<Draggable>>;
  readonly droppables: Facet<Register<Droppable>>;
  addDraggable(draggable: DraggableRegistration): void;
  removeDraggable(id: string): void;
  addDroppable(droppable: DroppableRegistration): void;
  removeDroppable(id: string): void;
  /** Picks a row up with the mouse, or with the finger of this number. */
  pointerDragStart(id: string, x: number, y: number, finger?: number): void;
  pointerDragMove(x: number, y: number): void;
  /** Among the fingers of an event the one that holds the row. */
  findHolder(touches: TouchList): Touch | undefined;
  /** Picks a row up with the gamepad, or drops the one it holds. */
  focusDragToggle(id: string): void;
  focusDragMove(direction: string): void;
  focusDragStop(): void;
  /** Drops the held row where it hovers, whatever holds it. */
  drop(): void;
  /** Drops the held row where it came from. */
  putBack(): void;
}

const steps: Readonly<Record<string, number>> = { up: -1, down: 1 };

const translate = (x: number, y: number) => (x || y ? `translate(${x}px, ${y}px)` : 'translate(0, 0)');

/** Where the element is, or would be if the held row around it lay in its place. */
function measure(element: Element | null, held: Element | null): Place | undefined {
  const rect = element?.getBoundingClientRect();
  if (!rect || (!rect.width && !rect.height)) return undefined;
  const { e: movedX, f: movedY } = new DOMMatrixReadOnly(
    held?.contains(element) ? getComputedStyle(held).transform : undefined,
  );
  const left = rect.left - movedX;
  const top = rect.top - movedY;
  return { left, top, centerX: left + rect.width / 2, centerY: top + rect.height / 2 };
}

/** Keeps the rows of one list that can be dragged, and the places that they can be dropped on. */
export function createDragAndDrop(): DragAndDrop {
  const rows = createRegister<Draggable>();
  const places = createRegister<Droppable>();
  const draggables = createFacet({ initialValue: rows });
  const droppables = createFacet({ initialValue: places });
  const measurements = new Map<string, () => void>();
  let pointer = { x: 0, y: 0 };
  let holder: number | undefined;
  let heldId = '';

  const findHeld = () => rows[heldId];
  const findPlace = (index: number) => Object.values(places).find((place) => place.index === index);
  const ownPlace = ({ id, index }: Draggable) => places[id] ?? findPlace(index);

  const hover = (row: Draggable, hovered: Droppable | undefined) => {
    for (const place of Object.values(places)) {
      place.hovering = place === hovered;
      place.displacement = displacementOf(place.index, row.index, hovered?.index ?? row.index);
    }
    droppables.set(places);
  };

  const measureAll = (held: Element | null) => {
    for (const place of Object.values(places)) Object.assign(place, measure(place.ref.current, held));
  };

  const pickUp = (id: string, dragging: 'pointer' | 'gamepad') => {
    const row = rows[id];
    // a second finger must not take what the first one holds
    if (!row || findHeld()) return undefined;
    measureAll(null);
    heldId = id;
    row.dragging = dragging;
    row.zIndex = 4;
    return row;
  };

  const followPointer = (row: Draggable) => {
    const { x, y } = pointer;
    const nearest = findNearest(Object.values(places), x, y);
    if (row.startX !== null && row.startY !== null) {
      const { pointerAxisLock } = row;
      row.transform = translate(
        pointerAxisLock === 'y' ? 0 : x - row.startX,
        pointerAxisLock === 'x' ? 0 : y - row.startY,
      );
      row.pointerHoverIndex = nearest?.index ?? row.index;
      if (row.pointerHoverIndex !== row.index) row.hasDraggedPointerBeyondStartArea = true;
    }
    draggables.set(rows);
    hover(row, nearest);
  };

  const holdAbove = (row: Draggable, target: Droppable | undefined) => {
    const own = ownPlace(row);
    row.startX = own?.left ?? 0;
    row.startY = own?.top ?? 0;
    row.gamepadHoverIndex = target?.index ?? row.index;
    const { gamepadDragXOffsetPx = 0, gamepadDragYOffsetPx = 0 } = row;
    row.transform =
      !target || target.index === row.index
        ? translate(0, 0)
        : translate(
            target.left - row.startX + gamepadDragXOffsetPx,
            target.top - row.startY + gamepadDragYOffsetPx,
          );
    draggables.set(rows);
    hover(row, target);
  };

  /**
   * Rows may come and go while one is held: it stays over what it hovers. Otherwise nobody needs to hear of them, and
   * hundreds may move at once.
   */
  const follow = () => {
    const row = findHeld();
    if (row?.dragging === 'pointer') followPointer(row);
    else if (row) holdAbove(row, Object.values(places).find(({ hovering }) => hovering) ?? ownPlace(row));
  };

  const rest = () => {
    const row = findHeld();
    if (row) rows[heldId] = idleDraggable(row);
    heldId = '';
    for (const place of Object.values(places)) {
      place.hovering = false;
      place.displacement = null;
    }
    draggables.set(rows);
    droppables.set(places);
  };

  const drop = () => {
    const row = findHeld();
    if (!row) return;
    const targets = Object.values(places).filter(({ hovering }) => hovering);
    // first, for the game may answer with the new order at once
    rest();
    for (const target of targets) target.onDrop(row.data, target.data);
  };

  const stopMeasuring = (id: string) => {
    measurements.get(id)?.();
    measurements.delete(id);
  };

  const putPlace = (id: string, measured: Place, registration: Omit<DroppableRegistration, 'id'>) => {
    const held = findHeld();
    const before = places[id];
    if (held?.id === id && before && held.startX !== null && held.startY !== null) {
      // the row's own place has moved, and the row with it: it goes back to the pointer
      held.startX += measured.left - before.left;
      held.startY += measured.top - before.top;
    }
    places[id] = {
      ...registration,
      ...measured,
      hovering: before?.hovering ?? false,
      displacement: before?.displacement ?? null,
    };
    follow();
  };

  return {
    draggables,
    droppables,

    addDraggable(registration) {
      const { id } = registration;
      if (!id) return;
      const before = rows[id];
      // a held row stays held while the list around it changes
      rows[id] = before?.dragging ? { ...before, ...registration } : idleDraggable(registration);
      follow();
    },

    removeDraggable(id) {
      if (!rows[id]) return;
      if (rows[id].dragging) rest();
      delete rows[id];
    },

    addDroppable({ id, ...registration }) {
      if (!id) return;
      stopMeasuring(id);
      if (places[id]) {
        // at once: a drop before the next frame must not tell an old position
        Object.assign(places[id], registration);
        // all are measured when a row is picked up
        if (!findHeld()) return;
        follow();
      }
      // not before the list is drawn in its new order, and the element has a size
      const measureSoon = () => {
        const cancel = nextFrame(() => {
          const measured = measure(registration.ref.current, findHeld()?.ref.current ?? null);
          if (measured) putPlace(id, measured, registration);
          else measureSoon();
        });
        measurements.set(id, cancel);
      };
      measureSoon();
    },

    removeDroppable(id) {
      stopMeasuring(id);
      if (!places[id]) return;
      delete places[id];
      follow();
    },

    pointerDragStart(id, x, y, finger) {
      const row = pickUp(id, 'pointer');
      if (!row) return;
      pointer = { x, y };
      holder = finger;
      const rect = row.ref.current?.getBoundingClientRect();
      if (rect) {
        const beyondX = row.pointerAxisLock === 'y' ? 0 : x - rect.left;
        const beyondY = row.pointerAxisLock === 'x' ? 0 : y - rect.top;
        // the row may have moved away from under the pointer since it was pressed
        const isBeyond = beyondX > rect.width || beyondY > rect.height;
        row.transform = isBeyond ? translate(beyondX, beyondY) : translate(0, 0);
        row.startX = isBeyond ? x - beyondX : x;
        row.startY = isBeyond ? y - beyondY : y;
      }
      draggables.set(rows);
      hover(row, places[id]);
    },

    pointerDragMove(x, y) {
      const row = findHeld();
      if (row?.dragging !== 'pointer') return;
      pointer = { x, y };
      followPointer(row);
    },

    findHolder: (touches) => findTouch(touches, holder),

    focusDragToggle(id) {
      if (rows[id]?.dragging) {
        drop();
        return;
      }
      const row = pickUp(id, 'gamepad');
      if (!row) return;
      draggables.set(rows);
      hover(row, places[id]);
    },

    focusDragMove(direction) {
      const row = findHeld();
      if (row?.dragging !== 'gamepad') return;
      const target = findPlace(row.gamepadHoverIndex + (steps[direction] ?? 0));
      if (!target?.ref.current) return;
      scrollToMiddle(target.ref.current);
      measureAll(row.ref.current);
      holdAbove(row, target);
    },

    focusDragStop() {
      if (findHeld()?.dragging === 'gamepad') drop();
    },

    drop,
    putBack() {
      const row = findHeld();
      if (row) hover(row, ownPlace(row));
      drop();
    },
  };
}
