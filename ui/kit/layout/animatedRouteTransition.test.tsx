/*
 * Runs routes with the sliding transition inside the app's shell and looks at the real layout:
 * where each screen stands, what pointer and gamepad reach, and what has been mounted. The tests
 * of the slide itself hold the timers and pass the time by hand. showRoutes() empties rendered and
 * pressed, which the routes fill.
 */
import { expect, onTestFinished, test } from 'vitest';
import { AppShell } from '#app/appShell';
import { Button } from '#controls/button/button';
import { Route } from '#router/route';
import { Redirect } from '#router/routeSwitch';
import { useIsPaused } from '#runtime/facets/deferredMount';
import { useFacetEffect } from '#runtime/facets/hooks';
import { useSearchParams } from '#runtime/services/routing';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { testEngine } from '../../../host/testing/engine';
import { find, pressGamepad, showPage, world } from '../../../host/testing/showScreen';
import { freezeAnimations, holdTimers, passTime } from '../../../host/testing/time';
import { AnimatedRouteTransition } from './animatedRouteTransition';

let rendered: string[] = [];
let pressed: string[] = [];

/**
 * Tells whether the mounts around it are still paused, which they are until the screen has fully
 * entered.
 */
const List = () => (useIsPaused() ? 'list to come' : 'list');

const route = (name: string) => (
  <Route
    key={name}
    route={`/${name}`}
    transitionComponent={AnimatedRouteTransition}
    component={() => {
      // Runs at each render of the content and not just at its mount, so a slide that rendered the
      // screen again would show in the list.
      rendered.push(name);
      return (
        <fast-div data-testid={name}>
          <Button onClick={() => pressed.push(name)} />
          <List />
        </fast-div>
      );
    }}
  />
);

function showRoutes(screenAnimationEnabled: boolean) {
  rendered = [];
  pressed = [];
  showPage(
    <AppShell defaultRoute="/worlds" semanticCollection={zodiredTokenCollection}>
      {route('worlds')}
      {route('settings')}
    </AppShell>,
    { 'core.animation': { screenAnimationEnabled } },
  );
  return world.read('core.router').history;
}

const screen = (name: string) => document.querySelector(`[data-testid="${name}"]`);
/** On which side of its place the screen is: 1 for the right, 0 for there, nothing while it is not shown. */
const side = (name: string) => {
  // A screen to the left gives -1. One that is hidden has no width and gives undefined, just like
  // one that is not in the document.
  const box = screen(name)?.getBoundingClientRect();
  return box?.width ? Math.sign(box.left) : undefined;
};
/** Whether the pointer can press what is on the screen, at the edge that is still to be seen. */
function isInReach(name: string): boolean {
  const { left, right, top, bottom } = find(`[data-testid="${name}"] > *`).getBoundingClientRect();
  // A screen that is partly off to the left is probed 5 pixels inside its right edge, any other 5
  // pixels inside its left edge.
  const x = left < 0 ? right - 5 : left + 5;
  return document.elementFromPoint(x, (top + bottom) / 2)?.closest(`[data-testid="${name}"]`) !== null;
}
const sides = () => [side('worlds'), side('settings')];

test('screens slide in and out, and the other way back', async () => {
  holdTimers();
  const history = showRoutes(true);
  await passTime(20);
  expect(screen('worlds')?.textContent).toBe('list to come');
  await passTime();
  expect([screen('worlds')?.textContent, sides()]).toEqual(['list', [0, undefined]]);

  history.push('/settings');
  await passTime(20);
  // The slide takes 400 ms, so at 200 both screens are partly in view: the old one to the left,
  // the new one to the right.
  freezeAnimations(200);
  expect([screen('settings')?.textContent, sides()]).toEqual(['list to come', [-1, 1]]);
  expect([isInReach('settings'), isInReach('worlds')]).toEqual([true, false]);
  // Pressed in the middle of the slide: the new screen takes the focus as soon as it starts to
  // enter, and the old one has already lost it.
  pressGamepad('A');
  await passTime();
  expect(pressed).toEqual(['settings']);
  expect([screen('settings')?.textContent, sides()]).toEqual(['list', [undefined, 0]]);

  history.goBack();
  await passTime(20);
  freezeAnimations(200);
  // The same sides as on the way there, but with the parts swapped: worlds now comes in from the
  // left and settings leaves to the right.
  expect(sides()).toEqual([-1, 1]);
  await passTime();
  expect(screen('settings')).toBeNull();
  expect(sides()).toEqual([0, undefined]);
  // One entry for each route after going there and back: worlds stayed mounted while it was
  // hidden, and the movement rendered neither of them again.
  expect(rendered).toEqual(['worlds', 'settings']);
});

test('a screen that slides out does not take the query of the next one for its own', async () => {
  holdTimers();
  const seen: string[] = [];
  const Player = () => {
    // Notes the query each time the screen is told of a new one.
    useFacetEffect((params) => void seen.push(`${params}`), [], [useSearchParams()]);
    return null;
  };
  showPage(
    <AppShell defaultRoute="/player/overview" semanticCollection={zodiredTokenCollection}>
      <Route route="/player/:tab" transitionComponent={AnimatedRouteTransition} component={Player} />
      <Redirect from="/player" to="/player/overview" keepQuery />
      {route('settings')}
    </AppShell>,
    { 'core.animation': { screenAnimationEnabled: true } },
  );
  await passTime();
  // Switched on only after the first screen is up. The engine is shared between tests, so the
  // setting is put back even when this one fails.
  testEngine.answersLater = true;
  onTestFinished(() => {
    testEngine.answersLater = false;
  });
  const { history } = world.read('core.router');
  // by a path that is none of the screen's own
  history.push('/player?id=7');
  await passTime();
  history.replace('/player/stats?id=7');
  await passTime();
  history.push('/settings?page=2');
  await passTime();
  // The empty entry is the query of the opening address. The id is noted once although several
  // addresses carry it, and the page, which belongs to settings, does not reach the player's
  // screen while that slides out.
  expect(seen).toEqual(['', 'id=7']);
});

test('without animations, screens change at once', () => {
  const history = showRoutes(false);
  // No time is passed in this test: the change has to be complete as soon as push() returns.
  expect(sides()).toEqual([0, undefined]);
  history.push('/settings');
  expect(sides()).toEqual([undefined, 0]);
});

test('who switches animations off and on again keeps what they have begun on the screen', () => {
  showRoutes(true);
  const begun = screen('worlds');
  for (const isOn of [false, true]) {
    world.change('core.animation', (animation) => {
      animation.screenAnimationEnabled = isOn;
    });
    // Compares the element itself, so a screen that was mounted anew would fail even if it looked
    // the same.
    expect(screen('worlds')).toBe(begun);
  }
});
