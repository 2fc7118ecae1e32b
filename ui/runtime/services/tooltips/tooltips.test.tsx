/*
 * Tests the tooltip host with fake timers and the placement function with plain rectangles. In the
 * first test, facets switch targets on and off while the clock moves past the delays or stops just
 * short of them, and the bubble's opacity and text are read from the page. The second runs a table
 * of cases in a window of 200 by 200 pixels.
 */
import { useRef } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createFacet, type WritableFacet } from '../../facets/values';
import { render } from '../../renderer/render';
import { TooltipHost } from './tooltipHost';
import { placeTooltip } from './tooltipPlacement';
import { type TooltipComponentProps, TooltipDefinition, TooltipTarget } from './tooltips';

const Bubble = ({ innerRef, text }: TooltipComponentProps) => (
  <fast-div ref={innerRef} className="bubble">
    <fast-text text={text} />
  </fast-div>
);

interface TargetProps {
  text: string;
  visible: WritableFacet<boolean>;
  priority?: boolean;
}
function Target({ priority = false, ...request }: TargetProps) {
  const ref = useRef<HTMLElement>(null);
  return (
    <fast-div ref={ref} style={{ position: 'absolute', top: '100px', left: '200px', width: '80px' }}>
      <TooltipTarget targetRef={ref} priority={priority} {...request} />
    </fast-div>
  );
}

const page = document.createElement('div');
let unmount = () => {};
beforeEach(() => {
  // An element outside the document has no layout, and its rectangles would be all zero.
  document.body.append(page);
  vi.useFakeTimers();
});
afterEach(() => {
  // Runs before the real timers return, so that the host's cleanup meets the clock its timers were
  // made with.
  unmount();
  vi.useRealTimers();
  page.remove();
});

const hidden = () => createFacet({ initialValue: false });
const bubble = () => page.querySelector<HTMLElement>('.bubble');
/** The text that the player sees in a bubble. */
const seen = () => (bubble()?.style.opacity === '1' ? bubble()?.textContent : undefined);

test('one tooltip at a time, after a pause, the urgent ones first', () => {
  const [plain, urgent, without] = [hidden(), hidden(), hidden()];
  unmount = render(
    <TooltipHost>
      <TooltipDefinition TooltipComponent={Bubble} margin={4}>
        <Target text="plain" visible={plain} />
        <Target text="urgent" visible={urgent} priority />
      </TooltipDefinition>
      <Target text="without a look" visible={without} />
    </TooltipHost>,
    page,
  );
  // No definition stands above this target, so no bubble shows however long it waits.
  without.set(true);
  vi.advanceTimersByTime(1000);
  expect(seen()).toBeUndefined();
  // Left on, it would be the oldest request and would be chosen before the plain one.
  without.set(false);

  plain.set(true);
  vi.advanceTimersByTime(390);
  // At 390 ms the text is in place, as its delay is 200 ms, while the bubble stays hidden until
  // 400 ms.
  expect([seen(), bubble()?.textContent]).toEqual([undefined, 'plain']);
  vi.advanceTimersByTime(50);
  expect(seen()).toBe('plain');
  // The target's top is at 100, so the bubble stands above it.
  expect(bubble()?.getBoundingClientRect().bottom).toBeLessThanOrEqual(100);

  urgent.set(true);
  vi.advanceTimersByTime(450);
  expect(seen()).toBe('urgent');
  // The plain request was never withdrawn, so it comes back after the usual pause.
  urgent.set(false);
  vi.advanceTimersByTime(450);
  expect(seen()).toBe('plain');
  plain.set(false);
  // With no request left the bubble hides at once, without a delay.
  expect(seen()).toBeUndefined();

  plain.set(true);
  vi.advanceTimersByTime(390);
  // Withdrawn 10 ms before the delay ends, the waiting call has to be cancelled.
  plain.set(false);
  vi.advanceTimersByTime(1000);
  expect(seen()).toBeUndefined();
});

const target = { x: 100, y: 100, width: 20, height: 10 };
// In the first row left is 100 - 40 / 2 + 20 / 2 = 90 and top is 100 - 20 - 3 = 77. With y at 27
// the place above would be 4, which is not more than the margin, so the top is 27 + 10 + 3 = 40.
// With x at 190 the centred 180 is cut to 200 - 40 - 4 = 156.
test.each([
  ['above, centred', target, {}, { leftPX: 90, topPX: 77, maxWidthPX: 192 }],
  ['below, where above lacks room', { ...target, y: 27 }, {}, { leftPX: 90, topPX: 40, maxWidthPX: 192 }],
  ['inside the right edge', { ...target, x: 190 }, {}, { leftPX: 156, topPX: 77, maxWidthPX: 192 }],
  ['inside the left edge', { ...target, x: 0 }, {}, { leftPX: 4, topPX: 77, maxWidthPX: 192 }],
  ['no wider than its look', target, { maxWidth: 50 }, { leftPX: 90, topPX: 77, maxWidthPX: 42 }],
])('a bubble stands %s', (_where, rect, spacing, placement) => {
  const size = { x: 0, y: 0, width: 40, height: 20 };
  const look = { margin: 4, offset: 3, maxWidth: 0, ...spacing };
  expect(placeTooltip(size, rect, look, { width: 200, height: 200 })).toEqual(placement);
});
