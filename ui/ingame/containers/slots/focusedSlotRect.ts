import { createContext } from 'react';

/** In pixels, from the page's top left corner. */
export interface SlotRect {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** Slots tell it where they are while they have the focus. */
export const FocusedSlotRectContext = createContext<(rect: SlotRect) => void>(() => {});
