/*
 * Runs the queue on a clock and animation frames that the tests move by hand. `costing` pushes
 * `now` forward, which the queue reads back through `performance.now` as the cost of a part, and
 * `nextFrame` runs the callbacks that the queue has left in `frames`. Clock and frames start anew
 * before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createMountQueue, type ResumeQueue } from './mountQueue';

let now = 0;
let frames = new Map<number, FrameRequestCallback>();

beforeEach(() => {
  now = 0;
  frames = new Map();
  let lastId = 0;
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  vi.spyOn(window, 'requestAnimationFrame').mockImplementation((step) => {
    frames.set(++lastId, step);
    return lastId;
  });
  vi.spyOn(window, 'cancelAnimationFrame').mockImplementation((id) => void frames.delete(id));
});
afterEach(() => {
  vi.restoreAllMocks();
});

function nextFrame() {
  // A step asks for its next frame while it runs. Copied and cleared first, the map keeps that
  // request for the next call; a loop over the map itself would run it at once.
  const due = [...frames.values()];
  frames.clear();
  for (const step of due) step(now);
}

const costing = (ms: number, log: unknown[], name: unknown) => () => {
  now += ms;
  log.push(name);
  return undefined;
};

test.each([
  { cost: 5, parts: 10, perFrame: [3, 3, 3, 1] },
  { cost: 40, parts: 3, perFrame: [1, 1, 1] },
])('turns of $cost ms fill a budget of 16 ms', ({ cost, parts, perFrame }) => {
  const drained = vi.fn();
  const mounted: number[] = [];
  const queue = createMountQueue(16, drained);
  for (let i = 0; i < parts; i++) queue.request(costing(cost, mounted, i));
  expect(mounted).toEqual([]);

  // At 5 ms the first part measures the cost, and the 11 ms left fit ceil(11 / 5) - 1 = 2 more. At
  // 40 ms each frame still grants one turn.
  const counts = perFrame.map(() => {
    expect(drained).not.toHaveBeenCalled();
    const before = mounted.length;
    nextFrame();
    return mounted.length - before;
  });
  expect(counts).toEqual(perFrame);
  expect(mounted).toEqual([...mounted].sort((a, b) => a - b));
  expect(drained).toHaveBeenCalledTimes(1);
  expect(frames.size).toBe(0);
});

test('what the window shows comes first and together, also where the player scrolls to', () => {
  const onReady = vi.fn();
  const mounted: number[] = [];
  const queue = createMountQueue(16, onReady);
  let top = 0;
  for (let i = 0; i < 300; i++) queue.request(costing(40, mounted, i), () => i >= top && i < top + 12);
  nextFrame();
  expect(mounted).toHaveLength(12);
  expect(onReady).toHaveBeenCalled();
  nextFrame();
  expect(mounted).toHaveLength(13);
  top = 250;
  // The look goes on at position 200 of the 287 waiting parts, which holds 213 to 299, so 250 to
  // 261 come before 13.
  for (let i = 0; i < 3; i++) nextFrame();
  expect(mounted).toEqual(expect.arrayContaining([250, 261]));
});

test('a withdrawn part gets no turn', () => {
  const mounted: string[] = [];
  const queue = createMountQueue(16, () => {});
  const withdraw = queue.request(costing(1, mounted, 'left'));
  queue.request(costing(1, mounted, 'stayed'));
  withdraw();
  nextFrame();
  expect(mounted).toEqual(['stayed']);
});

test('a part that pauses the queue holds the next one until it resumes', () => {
  const drained = vi.fn();
  const mounted: string[] = [];
  let resume: ResumeQueue = () => {};
  const queue = createMountQueue(16, drained);
  queue.request(() => (given) => {
    resume = given;
  });
  queue.request(() => (given) => given());
  queue.request(costing(1, mounted, 'last'));
  nextFrame();
  nextFrame();
  expect(mounted).toEqual([]);
  resume();
  // The second part resumes within its own turn, so this one frame reaches the last part as well.
  nextFrame();
  expect(mounted).toEqual(['last']);
  expect(drained).toHaveBeenCalledTimes(1);
});

test('a part that throws leaves the turns of the others', () => {
  const mounted: string[] = [];
  const queue = createMountQueue(16, () => {});
  queue.request(() => {
    throw new Error('broken part');
  });
  queue.request(costing(1, mounted, 'next'));
  // The part left the queue before it ran, and the next frame was asked for before its turn, so
  // the error costs the other part only this frame.
  expect(nextFrame).toThrow('broken part');
  nextFrame();
  expect(mounted).toEqual(['next']);
});
