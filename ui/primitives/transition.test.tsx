/*
 * Runs transitions under fake timers and compares the statuses reported, and the content drawn,
 * after each stretch of time. A table covers the usual courses through a common runner; a separate
 * test changes the exit settings while the way out is under way.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useFacetMap } from '#runtime/facets/hooks';
import { mapFacetsCached } from '#runtime/facets/mapping';
import { createFacet, type Facet } from '#runtime/facets/values';
import { render } from '#runtime/renderer/render';
import { Transition, type TransitionProps, type TransitionState } from './transition';

/**
 * Shared by all the tests, so each must leave it empty; `afterEach` sees to that.
 */
const box = document.createElement('div');
let unmount = () => {};
beforeEach(() => {
  vi.useFakeTimers();
});
// Unmounting comes first, while the fake timers are still installed, so that the transition's
// cleanup clears its timer in the same clock that set it.
afterEach(() => {
  unmount();
  vi.useRealTimers();
});

function Content({ state }: { state: Facet<TransitionState> }) {
  return (
    <fast-text text={useFacetMap(([status, inverse]) => `${status}${inverse ? ' back' : ''}`, [], [state])} />
  );
}

/**
 * With null, `visible` stays as it is and only time passes.
 */
type Step = [visible: boolean | null, ms: number];

/** The statuses reported at each step, and the content at its end. */
function run(props: Partial<TransitionProps>, first: boolean, steps: Step[]) {
  const visible = createFacet({ initialValue: first });
  let statuses: string[] = [];
  unmount = render(
    <Transition {...props} visible={visible} timeout={400} onStatusChange={(status) => statuses.push(status)}>
      {(state) => <Content state={state} />}
    </Transition>,
    box,
  );
  // The added first step reports what mounting did, which is why each row expects one result more
  // than it has steps. Even 0 ms lets the zero-delay timer fire, so `exited,entering` can appear
  // together.
  return [[null, 0] as Step, ...steps].map(([next, ms]) => {
    if (next !== null) visible.set(next);
    vi.advanceTimersByTime(ms);
    const seen = [statuses.join(), box.textContent];
    statuses = [];
    return seen;
  });
}

/**
 * `alwaysMounted` overrides `unmountOnExit`, so the way out ends in `exited`.
 */
const always = { alwaysMounted: true, unmountOnExit: true };
// The final status comes 500 ms after the animation's status: the timeout of 400 plus the 100 that
// `Transition` adds. Hence 499 ms bring nothing and one more brings `entered`. Turning round after
// 300 ms starts a full 500 again, not the 200 that were left.
test.each<[string, Partial<TransitionProps>, boolean, Step[], (string | null)[][]]>([
  [
    'is there at once',
    {},
    true,
    [[null, 600]],
    [
      ['entered', 'entered'],
      ['', 'entered'],
    ],
  ],
  [
    'appears',
    { appear: true },
    true,
    [
      [null, 499],
      [null, 1],
    ],
    [
      ['exited,entering', 'entering'],
      ['', 'entering'],
      ['entered', 'entered'],
    ],
  ],
  [
    'comes and goes, and stays mounted',
    {},
    false,
    [
      [true, 0],
      [null, 500],
      [false, 0],
      [null, 500],
    ],
    [
      ['unmounted', ''],
      ['exited,entering', 'entering'],
      ['entered', 'entered'],
      ['exiting', 'exiting'],
      ['exited', 'exited'],
    ],
  ],
  [
    'is dropped after its way out',
    { unmountOnExit: true },
    true,
    [
      [false, 0],
      [null, 500],
      [true, 500],
    ],
    [
      ['entered', 'entered'],
      ['exiting', 'exiting'],
      ['unmounted', ''],
      ['exited,entering,entered', 'entered'],
    ],
  ],
  [
    'turns round on its way out',
    { unmountOnExit: true },
    true,
    [
      [false, 300],
      [true, 499],
      [null, 1],
    ],
    [
      ['entered', 'entered'],
      ['exiting', 'exiting'],
      ['entering', 'entering'],
      ['entered', 'entered'],
    ],
  ],
  [
    'is never dropped when always mounted',
    always,
    false,
    [
      [true, 500],
      [false, 500],
    ],
    [
      ['exited', 'exited'],
      ['entering,entered', 'entered'],
      ['exiting,exited', 'exited'],
    ],
  ],
])('content that %s', (_name, props, first, steps, expected) => {
  expect(run(props, first, steps)).toEqual(expected);
});

test('what happens at the way out is decided when it begins', () => {
  const goesBack = createFacet({ initialValue: false });
  const kept = mapFacetsCached([goesBack], (isBack) => isBack);
  const visible = createFacet({ initialValue: true });
  unmount = render(
    <Transition visible={visible} inverse={kept} unmountOnExit={kept} timeout={400}>
      {(state) => <Content state={state} />}
    </Transition>,
    box,
  );
  // Must be set before `visible`, whose change is the moment when both settings are read.
  goesBack.set(true);
  visible.set(false);
  vi.advanceTimersByTime(100);
  // Too late to matter: the content still animates backwards, and after 100 + 400 ms it is
  // unmounted although `unmountOnExit` is false by then.
  goesBack.set(false);
  expect(box.textContent).toBe('exiting back');
  vi.advanceTimersByTime(400);
  expect(box.textContent).toBe('');
});
