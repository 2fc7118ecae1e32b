/*
 * Shows the app shell with its routes and checks which box has the focus as screens come and go.
 * The second test goes back and forth between two screens whose main buttons share an alias, and
 * disables a control on the one that isn't shown. The mock pressed records the screen whose button
 * took the press, which tells the two apart where the alias can't.
 */
import { expect, test, vi } from 'vitest';
import { AppShell } from '#app/appShell';
import { AnimatedRouteTransition } from '#kit/layout/animatedRouteTransition';
import { Route } from '#router/route';
import { createFacet, type Facet } from '#runtime/facets/values';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { sentByPage, sentEvents } from '../../host/testing/engine';
import { Area, Box, focusedBox } from '../../host/testing/focusPage';
import { pressGamepad, showPage, world } from '../../host/testing/showScreen';

/**
 * Shared by all screens and never cleared here, so the tests look only at its last call.
 */
const pressed = vi.fn();

/** Two screens of one kind: their main buttons have the same alias. */
const screen = (name: string, disabled: Facet<boolean>) => () => (
  <Area at={[0, 0, 200, 200]} delegateFocusFromMemory>
    <Box name={`${name} name`} at={[0, 0, 100, 20]} />
    <Box
      name={`${name} button`}
      alias="main-button"
      at={[0, 40, 100, 20]}
      disabled={disabled}
      onSelect={() => pressed(name)}
    />
  </Area>
);

const FormScreen = () => (
  <>
    <Box name="first" at={[0, 0, 100, 20]} />
    <Area at={[0, 40, 100, 40]}>
      <Box name="field" at={[0, 0, 100, 20]} />
    </Area>
  </>
);

/**
 * Asks again until the focus is there, because with an animated transition it may arrive some time
 * after the route has changed.
 */
const comesTo = (box: string) => vi.waitFor(() => expect(focusedBox()).toBe(box));

const history = () => world.read('core.router').history;

test('a new screen gives the focus to its first control, and to no other before', () => {
  // Emptied in place, as the array is imported and can't be replaced; the count below then covers
  // this page alone.
  sentEvents.length = 0;
  showPage(
    <AppShell defaultRoute="/form" semanticCollection={zodiredTokenCollection}>
      <Route route="/form" component={FormScreen} />
    </AppShell>,
  );
  // Checked without waiting, so the focus must be there when showPage returns. A single navigation
  // event then shows that it took no detour by way of another box.
  expect(focusedBox()).toBe('first');
  expect(sentByPage('core:telemetry:eventfulNavigation')).toHaveLength(1);
});

test('an alias means the control on the screen shown, whatever changes on those behind it', async () => {
  const isCreateOff = createFacet({ initialValue: false });
  const isEditOff = createFacet({ initialValue: false });
  showPage(
    <AppShell defaultRoute="/create" semanticCollection={zodiredTokenCollection}>
      <Route
        route="/create"
        component={screen('create', isCreateOff)}
        transitionComponent={AnimatedRouteTransition}
      />
      <Route
        route="/edit"
        component={screen('edit', isEditOff)}
        transitionComponent={AnimatedRouteTransition}
      />
    </AppShell>,
  );
  await comesTo('create name');
  // Moves off the first box, so that the return further down can show that the screen remembered
  // its place.
  pressGamepad('DOWN');
  await comesTo('create button');

  history().push('/edit');
  await comesTo('edit name');
  pressGamepad('DOWN');
  // Changes the button on the screen behind, which has the same alias. The press that follows must
  // still reach the button of the edit screen.
  isCreateOff.set(true);
  isCreateOff.set(false);
  pressGamepad('A');
  expect([focusedBox(), pressed.mock.lastCall]).toEqual(['edit button', ['edit']]);
  pressGamepad('UP');
  await comesTo('edit name');
  pressGamepad('DOWN');

  history().goBack();
  // The screen gives the focus back to the box it was left on, not to its first.
  await comesTo('create button');
  pressGamepad('A');
  expect(pressed.mock.lastCall).toEqual(['create']);

  // the location may name it, too
  pressGamepad('UP');
  history().push('/edit?alias=main-button');
  await comesTo('edit button');
  // The create screen was left on its name box, so it is the alias in the location that leads to
  // the button, not memory.
  history().push('/create?alias=main-button');
  await comesTo('create button');
});
