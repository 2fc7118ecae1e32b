/*
 * Walks through a whole settings page with gamepad buttons only and checks that each control can
 * be reached and changed. The values live in facets at module level: the controls write to them
 * through onChange, and the test reads them back. The page keeps its tab in the route, and the
 * steps build on each other, since each goTo starts where the last press left the focus.
 */
import { useRef } from 'react';
import { expect, test, vi } from 'vitest';
import { AppShell } from '#app/appShell';
import { useSetFocus } from '#focus/contexts';
import { Landmark } from '#focus/engine/landmark';
import { ScrollView } from '#primitives/scrollView';
import { Route } from '#router/route';
import { useFacetMap } from '#runtime/facets/hooks';
import { createFacet, type Facet, NO_VALUE } from '#runtime/facets/values';
import { useRouteParams, useRouterApi } from '#runtime/services/routing';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { type ButtonName, pressGamepad, showPage } from '../../../host/testing/showScreen';
import { frames } from '../../../host/testing/time';
import { VirtualGridList } from '../lists/virtualGridList';
import { DropdownField } from './dropdowns/dropdown';
import { ModalMenuDropdownField } from './dropdowns/modalMenuDropdownField';
import { Slider } from './sliders/slider';
import { Switch } from './switches/switch';
import { SwitchAccordion } from './switches/switchAccordion';
import { TabBar } from './tabs/tabBar';
import { TabPanel } from './tabs/tabPanel';
import { Toggles } from './toggles/toggles';

/**
 * Makes a value together with the setter that answers a control at once. The pair has the names of
 * the controls' props, so it can be spread on them.
 */
function setting<T>(initialValue: T) {
  const value = createFacet({ initialValue });
  return { value, onChange: (next: T) => value.set(next) };
}

/**
 * The value of an option is its index in the list, so choosing "Hard" gives 3.
 */
const difficulties = ['Peaceful', 'Easy', 'Normal', 'Hard'].map((label, value) => ({ label, value }));
const weathers = ['Sun', 'Rain'].map((label, value) => ({ label, value }));
const biomes = Array.from({ length: 9 }, (_, value) => ({ value, label: `Biome ${value}` }));

/**
 * Shared by the page and the test, and not reset anywhere: a second test in this module would
 * start with what the first one has left.
 */
const settings = {
  cheats: setting(false),
  flatWorld: setting(false),
  grass: setting(false),
  difficulty: setting(1),
  distance: setting(6),
  biome: setting(0),
  weather: setting(0),
};

interface Player {
  name: string;
  mayBuild: boolean;
}

/**
 * Ten thousand entries, so that the players tab needs a list that scrolls.
 */
const players = createFacet<readonly Player[]>({
  initialValue: Array.from({ length: 10_000 }, (_, index) => ({ name: `Player ${index}`, mayBuild: false })),
});

function PlayerSwitch({ player }: { player: Facet<Player> }) {
  return (
    <Switch
      title={useFacetMap(({ name }) => name, [], [player])}
      value={useFacetMap(({ mayBuild }) => mayBuild, [], [player])}
      onChange={(mayBuild) => {
        // The player is read when the switch changes, since the facet of a row may hold another
        // one by then. It is found by identity, so it has to be the very object in the array. Only
        // that entry is replaced by a copy; the others stay the same objects.
        const changed = player.get();
        players.setWithCallback((all) =>
          all === NO_VALUE ? all : all.map((one) => (one === changed ? { ...one, mayBuild } : one)),
        );
      }}
    />
  );
}

const { cheats, flatWorld, grass, difficulty, distance, biome, weather } = settings;

const WorldSettings = () => (
  <ScrollView delegateFocusFromMemory>
    <Switch title="Cheats" {...cheats} />
    <SwitchAccordion title="Flat world" {...flatWorld}>
      <Switch title="Grass" {...grass} />
    </SwitchAccordion>
    <Toggles title="Difficulty" options={difficulties} {...difficulty} />
    <Slider title="View distance" range={[2, 10]} step={2} {...distance} />
    <DropdownField label="Biome" options={biomes} {...biome} />
    <ModalMenuDropdownField
      title="Weather"
      options={weathers}
      value={weather.value}
      focusOnSelectedItem
      onItemSelect={weather.onChange}
    />
  </ScrollView>
);

const tabs = [
  { value: 'world', label: 'World' },
  { value: 'players', label: 'Players' },
];

function SettingsPage() {
  const { replace } = useRouterApi();
  const setFocus = useSetFocus();
  const ref = useRef<HTMLElement>(null);
  return (
    <Landmark containerRef={ref} delegateFocusFromMemory>
      <fast-div ref={ref} style={{ display: 'flex', flexDirection: 'column', height: '100%' }}>
        <TabBar
          tabs={tabs}
          value={useFacetMap(({ tab = '' }) => tab, [], [useRouteParams()])}
          onChange={(tab) => {
            // The tab bar takes its value from the route, so this call is what changes the tab.
            // The focus alias has to be built with the same "settings" that the bar gets as
            // gamepadAliasNamespace.
            replace(`/settings/${tab}`);
            setFocus(TabBar.getFocusAlias('settings', tab));
          }}
          gamepadAliasNamespace="settings"
          narrationTitle="Settings"
          enableGamepadShortcuts
        />
        <TabPanel tab="world">
          <WorldSettings />
        </TabPanel>
        <TabPanel tab="players">
          <VirtualGridList
            data={players}
            columnCount={1}
            rowSizeRem={5}
            renderItem={({ item }) => <PlayerSwitch player={item} />}
          />
        </TabPanel>
      </fast-div>
    </Landmark>
  );
}

/** What the focus is on; a slider has no text of its own. */
function focused(): string | null | undefined {
  // `||` and not `??`, because a control without text gives an empty string, and the text of the
  // panel around it should count then. With no visible focus outline the result is undefined.
  const control = document.querySelector('.focus-outline-visible');
  return control?.textContent || control?.closest('.surface-panel')?.textContent;
}

/** Presses a button until the focus is where it should be. */
async function goTo(text: string, button: ButtonName = 'DOWN'): Promise<void> {
  // Makes no press if the focus is already there. The limit of 200 lets a wrong path end in the
  // failing expectation below instead of an endless loop. A part of the text is enough, so order
  // matters: going down, "Player 40" is met before "Player 400".
  for (let presses = 0; presses < 200 && !focused()?.includes(text); presses += 1) {
    pressGamepad(button);
    // rows of long lists come while they scroll
    await frames();
  }
  expect(focused()).toContain(text);
}

test('a gamepad alone reaches and changes every setting of a page', async () => {
  showPage(
    <AppShell defaultRoute="/settings/world" semanticCollection={zodiredTokenCollection}>
      <Route route="/settings/:tab" component={SettingsPage} />
    </AppShell>,
  );
  // A press of A may show in the facet only later, so the value is asked for repeatedly until it
  // fits.
  const becomes = (changed: Facet<unknown>, value: unknown) =>
    vi.waitFor(() => expect(changed.get()).toBe(value));
  await goTo('Cheats');
  pressGamepad('A');
  await becomes(cheats.value, true);
  await goTo('Flat world');
  pressGamepad('A');
  await becomes(flatWorld.value, true);
  await goTo('Grass');
  pressGamepad('A');
  await becomes(grass.value, true);
  await goTo('Easy');
  // Difficulty starts at 1, "Easy". The focus moves right, past "Normal", and A then chooses
  // "Hard", whose value is 3.
  await goTo('Hard', 'RIGHT');
  pressGamepad('A');
  await becomes(difficulty.value, 3);
  await goTo('View distance');
  // One step of 2 down from the initial 6 gives 4. This is checked without waiting, so the slider
  // has to report in the same turn as the press.
  pressGamepad('LEFT');
  expect(distance.value.get()).toBe(4);
  // The closed field is known by its current option, "Biome 0". A opens the list, and "Biome 8" is
  // the last of the nine.
  await goTo('Biome 0');
  pressGamepad('A');
  await goTo('Biome 8');
  pressGamepad('A');
  await becomes(biome.value, 8);
  await goTo('Sun');
  pressGamepad('A');
  await goTo('Rain');
  pressGamepad('A');
  await becomes(weather.value, 1);
  // Waits for the focus to rest on exactly "Rain" before the bumper is pressed.
  await vi.waitFor(() => expect(focused()).toBe('Rain'));

  // The bumpers change the tab from within the page, and the focus has to be on the new tab right
  // after the press.
  pressGamepad('RIGHT_BUMPER');
  expect(focused()).toBe('Players');
  await goTo('Player 40');
  pressGamepad('A');
  await vi.waitFor(() => expect(players.get()).toMatchObject({ 40: { mayBuild: true } }));
  pressGamepad('LEFT_BUMPER');
  expect(focused()).toBe('World');
  // The weather chosen before is still there after the visit to the other tab, and can be reached
  // from the tab bar.
  await goTo('Rain');
});
