/*
 * Checks tab panels inside a real `AppShell`, with the router, the focus and the telemetry that
 * the page sends. The tests change the route through the router's `history` and then look at what
 * is in the document, what has the focus and how many paints were reported. They cover a panel's
 * life from its first showing through being hidden, leaving the screen and coming back. The last
 * test compares the measured place of a centred tab with that of ordinary grid columns.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { AppShell } from '#app/appShell';
import { Button } from '#controls/button/button';
import { Route } from '#router/route';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { useFacetMap } from '#runtime/facets/hooks';
import { createFacet } from '#runtime/facets/values';
import { useIsRouteActive, useRouterApi } from '#runtime/services/routing';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { sentByPage } from '../../../../host/testing/engine';
import {
  focusedText,
  pressGamepad,
  showPage,
  switchDevice,
  world,
} from '../../../../host/testing/showScreen';
import { frames } from '../../../../host/testing/time';
import { Grid } from '../../layout/grid';
import { NavigationBarLayout } from '../../layout/navigationBar/navigationBarLayout';
import { CenteredTabPanel, TabContent, TabPanel, useIsScreenActive } from './tabPanel';

/** What each tab's content does to leave the screen. */
const leave: Record<string, () => void> = {};

function Content({ name }: { name: string }) {
  const { push } = useRouterApi();
  // Filled in as the content renders, so a tab that was never shown has no entry; hence the
  // optional calls in the test.
  leave[name] = () => push('/other');
  // First whether this tab is active, then whether the screen is: a hidden tab on a shown screen
  // reads "false true".
  const flags = useFacetMap(
    (tabActive, screenActive) => `${tabActive} ${screenActive}`,
    [],
    [useIsRouteActive(), useIsScreenActive()],
  );
  return (
    <fast-div data-testid={name}>
      <Button>{name}</Button>
      <fast-text text={flags} />
    </fast-div>
  );
}

test('a tab is made when it is first shown, and rests while another one is', async () => {
  showPage(
    <AppShell defaultRoute="/screen/maps" semanticCollection={zodiredTokenCollection}>
      <Route
        route="/screen/:tab"
        component={() =>
          ['maps', 'skins', 'packs'].map((tab) => (
            <TabPanel key={tab} tab={tab}>
              <Content name={tab} />
            </TabPanel>
          ))
        }
      />
      <Route route="/other" component={() => null} />
    </AppShell>,
  );
  const history = () => world.read('core.router').history;
  // Read anew at each call, since `list` changes with every navigation; the last entry is where
  // the player is.
  const path = () => history().list.at(-1)?.pathname;
  // For each tab null while it is not in the document, else whether it is seen, followed by its
  // two flags.
  const shown = () =>
    ['maps', 'skins', 'packs'].map((tab) => {
      const content = page.getByTestId(tab).query() as HTMLElement | null;
      // `offsetParent` is null for an element inside one with `display: none`, which tells a kept
      // but hidden tab from a shown one.
      return content && `${content.offsetParent ? 'seen' : 'hidden'} ${content.lastChild?.textContent}`;
    });
  // Only the tab that the route names is made; the other two are not even hidden elements.
  expect(shown()).toEqual(['seen true true', null, null]);
  history().replace('/screen/skins');
  // The first tab stays in the document. Its own flag drops to false while that of the screen
  // stays true.
  expect(shown()).toEqual(['hidden false true', 'seen true true', null]);
  pressGamepad('DOWN');
  // The button of the hidden tab comes first in the document, yet the focus must skip it.
  expect(focusedText()).toBe('skins');
  leave.maps?.();
  // A push from a tab that is not active must change nothing, though its content is still mounted
  // and its function can still be called.
  expect(path()).toBe('/screen/skins');
  leave.skins?.();
  expect(path()).toBe('/other');
  // Both flags are false once the screen is left. Whether the second tab is still seen is left
  // open, as the panel stays current while its screen goes; the third was never shown and so was
  // never made.
  expect(shown()).toEqual(['hidden false false', expect.stringContaining('false false'), null]);
});

test('the game learns once that a tab is shown, and not again when something in it comes back', async () => {
  const isThere = createFacet({ initialValue: true });
  showPage(
    <AppShell defaultRoute="/screen/maps" semanticCollection={zodiredTokenCollection}>
      <Route
        route="/screen/:tab"
        component={() =>
          ['maps', 'skins'].map((tab) => (
            <TabPanel key={tab} tab={tab}>
              <TabContent isCurrent={isThere}>{tab}</TabContent>
            </TabPanel>
          ))
        }
      />
    </AppShell>,
  );
  // Counts all the paints reported so far, after two frames in which a new report can arrive.
  const countPaints = async () => {
    await frames(2);
    return sentByPage('core:telemetry:firstContentfulPaint').length;
  };
  expect(await countPaints()).toBe(1);
  world.read('core.router').history.replace('/screen/skins');
  expect(await countPaints()).toBe(2);
  // Hides and shows only the inner `TabContent`. The paint marker belongs to the `TabPanel` around
  // it, which stays current, so the count must remain 2.
  isThere.set(false);
  isThere.set(true);
  expect(await countPaints()).toBe(2);
});

test('a player who comes back to a tab is where they were', async () => {
  showPage(
    <AppShell defaultRoute="/screen/maps" semanticCollection={zodiredTokenCollection}>
      <Route
        route="/screen/:tab"
        component={() => (
          <NavigationBarLayout delegateFocusFromMemory>
            <Button>Above</Button>
            <TabPanel tab="maps">
              {['First', 'Second', 'Third'].map((name) => (
                <Button key={name}>{name}</Button>
              ))}
            </TabPanel>
          </NavigationBarLayout>
        )}
      />
      <Route route="/other" component={() => <Button>Other</Button>} />
    </AppShell>,
  );
  const { history } = world.read('core.router');
  // Puts the focus on a button that is not the first, so that a return to the default place could
  // not pass for a remembered one.
  await userEvent.hover(page.getByText('Second'));
  switchDevice(InputMethod.GAMEPAD);
  await vi.waitFor(() => expect(focusedText()).toBe('Second'));
  // Leaving the screen does not make the tab lose its place as the current one, so its focus group
  // stays enabled and can give the focus back after `goBack`.
  history.push('/other');
  await vi.waitFor(() => expect(focusedText()).toBe('Other'));
  history.goBack();
  await vi.waitFor(() => expect(focusedText()).toBe('Second'));
});

test('a tab in the middle of the grid has the places of its columns', () => {
  // Returns a component rather than an element, because `CenteredTabPanel` takes a component to
  // render.
  const box = (name: string) => () => <fast-div data-testid={name}>{name}</fast-div>;
  const Above = box('above');
  showPage(
    <AppShell defaultRoute="/screen/maps" semanticCollection={zodiredTokenCollection}>
      <Route
        route="/screen/:tab"
        component={() => (
          <Grid>
            <Grid.Row>
              <Grid.Column wideSize={3} />
              <Grid.Column wideSize={6}>
                <Above />
              </Grid.Column>
            </Grid.Row>
            <CenteredTabPanel route="maps" Component={box('tab')} wideSize={6} narrowSize={8} />
          </Grid>
        )}
      />
    </AppShell>,
  );
  // Rounded to whole pixels, so that fractions from the column widths do not matter.
  const place = (name: string) => {
    const { left, width } = page.getByTestId(name).element().getBoundingClientRect();
    return [Math.round(left), Math.round(width)];
  };
  // Three empty columns before six of 12 leave three after them, which is just where a centred
  // content of six stands.
  expect(place('tab')).toEqual(place('above'));
  // Two collapsed boxes would have equal places too; the width shows that the columns really took
  // their room.
  expect(place('tab')[1]).toBeGreaterThan(300);
});
