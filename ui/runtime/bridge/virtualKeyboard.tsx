/*
 * Hands the engine's on-screen keyboard events to components through a context. A component takes
 * the context value, registers a handler and gets back a function that ends just that
 * registration. Changes pass through toChange first, so handlers see text as strings even where
 * the engine sent a number, such as '5' for 5.
 */
import { createContext, type PropsWithChildren, type ReactNode } from 'react';
import type { Unsubscribe } from '../facets/values';
import { onEngineEvent } from './engineBinding';

/** What one change of the on-screen keyboard's text did, and where. */
export interface VirtualKeyboardChange {
  addedChars: string;
  removedChars: string;
  invalidChars: string;
  index: number;
}

interface VirtualKeyboardEvents {
  changedCB(handler: (change: VirtualKeyboardChange) => void): Unsubscribe;
  submittedCB(handler: () => void): Unsubscribe;
  dismissedCB(handler: () => void): Unsubscribe;
  tabbedCB(handler: () => void): Unsubscribe;
}

/**
 * Null outside the provider, so a reader has to allow for having no keyboard events.
 */
export const VirtualKeyboardEventsContext = createContext<VirtualKeyboardEvents | null>(null);

// The engine sends digits as numbers.
const toChange = (event: Record<keyof VirtualKeyboardChange, unknown>): VirtualKeyboardChange => ({
  addedChars: String(event.addedChars),
  removedChars: String(event.removedChars),
  invalidChars: String(event.invalidChars),
  index: Number(event.index),
});

/**
 * One object for the page's life, so a new render of the provider does not make the readers of the
 * context render again.
 */
const engineKeyboard: VirtualKeyboardEvents = {
  changedCB: (handler) => onEngineEvent('core:keyboard:changed', (event) => handler(toChange(event))),
  submittedCB: (handler) => onEngineEvent('core:keyboard:submitted', handler),
  dismissedCB: (handler) => onEngineEvent('core:keyboard:dismissed', handler),
  tabbedCB: (handler) => onEngineEvent('core:keyboard:tabbed', handler),
};

export function VirtualKeyboardEventsProvider({ children }: PropsWithChildren): ReactNode {
  return <VirtualKeyboardEventsContext value={engineKeyboard}>{children}</VirtualKeyboardEventsContext>;
}
