import { GameEngine, type SentEvent } from '../ui/gameEngine';

/** The game's end of the engine in tests: answers at once and remembers what passed. */
export const testEngine = new GameEngine();
export const sentEvents: SentEvent[] = [];

testEngine.watch = (event) => void sentEvents.push(event);
window.engine = testEngine;

/** What the page has sent under a name, each with its arguments. */
export const sentByPage = (name: string): (readonly unknown[])[] =>
  sentEvents.filter((event) => event.from === 'page' && event.name === name).map((event) => event.args);
