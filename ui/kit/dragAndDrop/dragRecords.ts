import type { RefObject } from 'react';

type ElementRef = RefObject<HTMLElement | null>;

/** What a row tells of itself to be picked up. */
export interface DraggableRegistration {
  id: string;
  /** The row's position in the list. */
  index: number;
  /** Handed to the place that the row is dropped on. */
  data: unknown;
  /** The element that moves. */
  ref: ElementRef;
  /** The only direction in which a pointer moves the row. */
  pointerAxisLock?: 'x' | 'y';
  /** How far from a place a gamepad holds the row above it. */
  gamepadDragXOffsetPx?: number;
  gamepadDragYOffsetPx?: number;
}

export interface Draggable extends DraggableRegistration {
  dragging: false | 'pointer' | 'gamepad';
  /** The styles to draw the moving element with. */
  transform: string;
  zIndex: '' | 4;
  /** Where the drag began, in pixels of the window. */
  startX: number | null;
  startY: number | null;
  /** The position in the list that the drag has reached. */
  pointerHoverIndex: number;
  gamepadHoverIndex: number;
  /** Whether the pointer has been over another place since it picked the row up. */
  hasDraggedPointerBeyondStartArea: boolean;
}

/** What a place tells of itself to have rows dropped on it. */
export interface DroppableRegistration {
  id: string;
  index: number;
  data: unknown;
  /** The element to measure: what steps aside for a held row stands inside it. */
  ref: ElementRef;
  onDrop(dragged: unknown, target: unknown): void;
}

/** In pixels of the window. */
export interface Place {
  centerX: number;
  centerY: number;
  left: number;
  top: number;
}

export interface Droppable extends Omit<DroppableRegistration, 'id'>, Place {
  /** The held row is over this place. */
  hovering: boolean;
  /** How many places this row steps down for the held one; null while none is held. */
  displacement: -1 | 0 | 1 | null;
}

export type Register<Entry> = Record<string, Entry>;

/** Without the names that every object knows: an id may be any text. */
export const createRegister = <Entry>(): Register<Entry> => Object.create(null);

export const idleDraggable = (registration: DraggableRegistration): Draggable => ({
  ...registration,
  dragging: false,
  transform: '',
  zIndex: '',
  startX: null,
  startY: null,
  pointerHoverIndex: registration.index,
  gamepadHoverIndex: registration.index,
  hasDraggedPointerBeyondStartArea: false,
});

/** The rows between the held row's old place and the hovered one step towards the old place. */
export function displacementOf(index: number, draggedIndex: number, hoverIndex: number): -1 | 0 | 1 {
  if (draggedIndex < index && hoverIndex >= index) return -1;
  if (draggedIndex > index && hoverIndex <= index) return 1;
  return 0;
}

export function findNearest<P extends Pick<Place, 'centerX' | 'centerY'>>(
  places: readonly P[],
  x: number,
  y: number,
): P | undefined {
  let nearest: P | undefined;
  let least = Number.POSITIVE_INFINITY;
  for (const place of places) {
    const distance = Math.hypot(place.centerX - x, place.centerY - y);
    if (distance < least) {
      least = distance;
      nearest = place;
    }
  }
  return nearest;
}
