import './untraced';
import { afterEach, beforeEach, vi } from 'vitest';
import { glance } from '#focus/engine/glance';
import { sentEvents, testEngine } from './engine';
import './elementLocator';
import './patience';
import { moveMouseAway } from './pointers';
import { endTimers, frames } from './time';

// The tests of a worker share a page, which each must find as the first one did.
beforeEach(async () => {
  if (document.querySelector(':hover')) await moveMouseAway();
  // the last page may have begun something in the frame in which it went
  await frames();
  endTimers();
  testEngine.forget();
  testEngine.answersLater = false;
  sentEvents.length = 0;
  document.body.replaceChildren();
  for (const element of [document.documentElement, document.body])
    for (const name of element.getAttributeNames()) element.removeAttribute(name);
  // the last test may have used a finger
  window.dispatchEvent(new PointerEvent('pointermove', { pointerType: 'mouse' }));
  glance.ms = Number.NEGATIVE_INFINITY;
});

afterEach(() => void vi.useRealTimers());
