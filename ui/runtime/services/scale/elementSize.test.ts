/*
 * Checks in a real layout that `observeElementRect` reports sizes later than the call, keeps
 * elements and observers apart, and falls silent once stopped.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { frames } from '../../../../host/testing/time';
import { observeElementRect } from './elementSize';

const added: HTMLElement[] = [];
function addBox(width: number): HTMLElement {
  const box = document.createElement('div');
  box.style.width = `${width}px`;
  box.style.height = '10px';
  document.body.append(box);
  added.push(box);
  return box;
}
afterEach(() => {
  // `splice(0)` empties the list while handing out its boxes, so the next test starts with none.
  for (const box of added.splice(0)) box.remove();
});

test('every element hears of its newest size, also when several change in one frame', async () => {
  const widths = { a: [] as number[], b: [] as number[] };
  const a = addBox(10);
  const b = addBox(20);
  const stops = [
    observeElementRect(a, (rect) => widths.a.push(rect.width)),
    observeElementRect(b, (rect) => widths.b.push(rect.width)),
  ];
  // Nothing may be reported during the call itself.
  expect(widths).toEqual({ a: [], b: [] });
  await vi.waitFor(() => expect([widths.a[0], widths.b[0]]).toEqual([10, 20]));
  // Lets outstanding reports pass, so that the changes below start from rest.
  await frames(3);

  // the second element changes in the very frame in which the first one's size is due
  a.style.width = '11px';
  await frames(1);
  b.style.width = '21px';
  await frames(3);
  expect([widths.a.at(-1), widths.b.at(-1)]).toEqual([11, 21]);

  b.style.display = 'none';
  await frames(3);
  // A hidden element has no box, yet no width of 0 is reported: the last one stays 21.
  expect(widths.b.at(-1)).toBe(21);

  for (const stop of stops) stop();
  a.style.width = '12px';
  await frames(3);
  // The box is 12 wide by now, but its observer was stopped at 11.
  expect(widths.a.at(-1)).toBe(11);
});

test('two observers of one element end apart', async () => {
  const box = addBox(10);
  const first = vi.fn();
  const second = vi.fn();
  const stopFirst = observeElementRect(box, first);
  const stopSecond = observeElementRect(box, second);
  await frames(3);
  stopFirst();
  // Forgets the report of the first width, so that only calls after the stop count.
  first.mockClear();
  box.style.width = '15px';
  // Once the second observer has heard of 15, the change has been delivered, and the silence of
  // the first means something.
  await vi.waitFor(() => expect(second.mock.lastCall?.[0].width).toBe(15));
  expect(first).not.toHaveBeenCalled();
  stopSecond();
});
