import { expect, test, vi } from 'vitest';
import { pressGamepad, showPage, world } from '../../../host/testing/showScreen';
import { AppShell } from '../../app/appShell';
import { Button } from '../../controls/button/button';
import { Route } from '../../router/route';
import { useIsPaused } from '../../runtime/facets/deferredMount';
import { zodiredTokenCollection } from '../../theme/collections/zodired';
import { AnimatedRouteTransition } from './animatedRouteTransition';

let rendered: string[] = [];
let pressed: string[] = [];

const List = () => (useIsPaused() ? 'list to come' : 'list');

const route = (name: string) => (
  <Route
    key={name}
    route={`/${name}`}
    transitionComponent={AnimatedRouteTransition}
    component={() => {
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
  const box = screen(name)?.getBoundingClientRect();
  return box?.width ? Math.sign(box.left) : undefined;
};
const sides = () => [side('worlds'), side('settings')];

test('screens slide in and out, and the other way back', async () => {
  const history = showRoutes(true);
  await vi.waitFor(() => expect(screen('worlds')?.textContent).toContain('list to come'));
  await vi.waitFor(() => expect(screen('worlds')?.textContent).not.toContain('to come'));
  expect(sides()).toEqual([0, undefined]);

  history.push('/settings');
  await vi.waitFor(() => expect(sides()).toEqual([-1, 1]));
  expect(screen('settings')?.textContent).toContain('list to come');
  pressGamepad('A');
  await vi.waitFor(() => expect(pressed).toEqual(['settings']));
  await vi.waitFor(() => expect(sides()).toEqual([undefined, 0]));
  expect(screen('settings')?.textContent).not.toContain('to come');

  history.goBack();
  await vi.waitFor(() => expect(sides()).toEqual([-1, 1]));
  await vi.waitFor(() => expect(screen('settings')).toBeNull());
  expect(sides()).toEqual([0, undefined]);
  expect(rendered).toEqual(['worlds', 'settings']);
});

test('without animations, screens change at once', () => {
  const history = showRoutes(false);
  expect(sides()).toEqual([0, undefined]);
  history.push('/settings');
  expect(sides()).toEqual([undefined, 0]);
});
