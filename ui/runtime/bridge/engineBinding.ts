import type { Unsubscribe } from '../facets/values';

// biome-ignore lint/suspicious/noExplicitAny: each event has arguments of its own
type EngineHandler = (...args: any[]) => void;

/** The game's side of every page: the embedding runtime places it in the page before our script runs. */
export interface EngineBinding {
  on(name: string, handler: EngineHandler): void;
  off(name: string, handler: EngineHandler): void;
  trigger(name: string, ...args: unknown[]): void;
}

declare global {
  interface Window {
    engine: EngineBinding;
  }
}

export const engine: EngineBinding = window.engine;

/** Listens to an engine event; the returned function ends just this listener. */
export function onEngineEvent(name: string, handler: EngineHandler): Unsubscribe {
  engine.on(name, handler);
  return () => engine.off(name, handler);
}

export const triggerEngineEvent = (name: string, ...args: readonly unknown[]): void =>
  engine.trigger(name, ...args);
