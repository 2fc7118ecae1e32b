/*
 * Checks that screens survive facet answers that come late, are errors or have the wrong shape.
 * Each test brings a screen to rest and keeps its text, sends mistakes for the facets in use
 * followed by the right value, and expects no new exceptions and the same text again. The facets
 * in use are worked out from sentEvents, the shared log of what the page has sent, which is why it
 * is emptied before each test.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { comeToRest, shownText } from '../../../host/testing/comeToRest';
import { sentByPage, sentEvents, testEngine } from '../../../host/testing/engine';
import { showMenus } from '../../../host/testing/showMenus';
import { world } from '../../../host/testing/showScreen';
import { frames, holdTimers } from '../../../host/testing/time';
import { menusPaths } from '../../../host/ui/menusPaths';

const update = (name: string, value: unknown) => testEngine.send(`facet:updated:${name}`, value);

/** What the game may send by mistake. */
const mistakes: readonly ((name: string) => void)[] = [
  (name) => update(name, null),
  (name) => testEngine.send(`facet:error:${name}`, 'out of order'),
  (name) => update(name, 7),
  (name) => update(name, {}),
];

/**
 * Replays the log in order, so the last event for a name decides: request, discard, request leaves
 * it in the set, while request, discard takes it out.
 */
function facetsInUse(): Set<string> {
  const names = new Set<string>();
  for (const { name, args } of sentEvents) {
    if (name === 'facet:request') names.add(String(args[0]));
    if (name === 'facet:discard') names.delete(String(args[0]));
  }
  return names;
}

/** Lets React draw what has changed. */
const draw = async () => {
  // A message through a channel arrives as a task of its own and needs no timer, which matters
  // because the tests hold the timers. Three turns leave room for updates that cause further ones.
  for (let turn = 0; turn < 3; turn += 1)
    await new Promise((resolve) => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = resolve;
      port2.postMessage(undefined);
    });
};

/** The game holds its answers back until they are asked for, one after the other. */
function holdAnswers() {
  const held: string[] = [];
  // Taken before the spy replaces it. Calling testEngine.trigger from inside the mock would lead
  // back into the mock without end.
  const { trigger } = testEngine;
  const spy = vi.spyOn(testEngine, 'trigger').mockImplementation((name, ...args) => {
    if (name === 'facet:request') held.push(String(args[0]));
    else trigger.call(testEngine, name, ...args);
  });
  onTestFinished(() => spy.mockRestore());
  return async () => {
    // Requests that come up while a screen draws are pushed onto the same queue, so the loop
    // answers them too and ends once the queue is empty.
    for (let name = held.shift(); name; name = held.shift()) {
      trigger.call(testEngine, 'facet:request', name);
      await draw();
    }
    // From here on requests are answered at once again. The restore on test finish covers a test
    // that fails before it gets this far.
    spy.mockRestore();
  };
}

// Emptied in place, because the engine's helpers write to this same array.
beforeEach(() => {
  sentEvents.length = 0;
});

/** Sends each mistake for each facet, then what is right; the result names those that a screen failed for. */
async function makeMistakes(names: Iterable<string>): Promise<string[]> {
  const failures = () => sentByPage('core:exception').length;
  const culprits: string[] = [];
  for (const name of names) {
    // Taken anew for each facet, so that a failure is put down to the facet that caused it and not
    // to those after it.
    const before = failures();
    for (const send of mistakes) {
      send(name);
      await draw();
    }
    // Puts the right value back before the next facet has its turn; otherwise its mistakes would
    // meet a screen that is already upset.
    update(name, testEngine.getFacet(name));
    if (failures() > before) culprits.push(name);
  }
  return culprits;
}

test.each([...menusPaths.values()])('%s bears answers that come late or are wrong', async (path) => {
  holdTimers();
  showMenus('/sign-in');
  world.stepMs = 10;
  await frames(2);
  // Noted before the screen is opened, so that the facets which the page holds anyway can be taken
  // out below. Those have their own test at the end.
  const ofPage = facetsInUse();
  const giveAnswers = holdAnswers();
  world.read('core.router').history.push(path);
  await draw();
  await giveAnswers();
  const whole = await comeToRest();
  expect(whole).not.toBe('');
  const ofScreen = [...facetsInUse()].filter((name) => !ofPage.has(name));
  expect(await makeMistakes(ofScreen)).toEqual([]);
  await vi.waitFor(() => expect(shownText()).toBe(whole));
});

test('what every screen stands on bears them too', async () => {
  holdTimers();
  showMenus('/play/all');
  const whole = await comeToRest();
  expect(await makeMistakes(facetsInUse())).toEqual([]);
  await vi.waitFor(() => expect(shownText()).toBe(whole));
});
