import './untraced';
import { afterEach, beforeEach, vi } from 'vitest';
import { glance } from '#focus/engine/glance';
import { sentEvents, testEngine } from './engine';
import './elementLocator';
import './patience';
import { moveMouseAway } from './pointers';

// Runs before each test file: those of one worker share a page, which each must find as the first one did.
testEngine.forget();
testEngine.answersLater = false;
sentEvents.length = 0;
document.body.replaceChildren();
for (const element of [document.documentElement, document.body])
  for (const name of element.getAttributeNames()) element.removeAttribute(name);
await moveMouseAway();

afterEach(() => void vi.useRealTimers());
beforeEach(() => {
  glance.ms = Number.NEGATIVE_INFINITY;
});
