import { vi } from 'vitest';
import { GameEngine, type SentEvent } from '../ui/gameEngine';

/** The game's end of the engine in tests: answers at once and remembers what passed. */
export const testEngine = new GameEngine();
export const sentEvents: SentEvent[] = [];

testEngine.watch = (event) => void sentEvents.push(event);
window.engine = testEngine;

/** What the page has sent under a name, each with its arguments. */
export const sentByPage = (name: string): (readonly unknown[])[] =>
  sentEvents.filter((event) => event.from === 'page' && event.name === name).map((event) => event.args);

/** Keeps back what the game answers to the page, until the returned function is called. */
export function holdAnswers(): () => void {
  const answers: (() => void)[] = [];
  const hold = vi.spyOn(testEngine, 'answerSoon').mockImplementation((answer) => void answers.push(answer));
  return () => {
    hold.mockRestore();
    for (const answer of answers) answer();
  };
}
