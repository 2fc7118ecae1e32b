/*
 * Drives the advanced tab in a browser against simulated game data, and checks what the page shows
 * as well as what is written back. User events play the player, while world.change and
 * changeWorldData change the data from outside, as the game would. Updates reach the page with a
 * delay, so checks that depend on one wait for it.
 */
import { Profiler } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { GeneratorType } from '#runtime/catalogue/worldCreation';
import { find, hear, world } from '../../../../../host/testing/showScreen';
import { changeWorldData, showWorldTab } from '../../../../../host/testing/showWorldTab';
import { frames } from '../../../../../host/testing/time';
import { AdvancedTab } from './advancedTab';
import { sleepPercentText } from './sleepPercentText';

const { CREATE, EDIT } = WorldSettingsMode;
/**
 * Read anew on each call, so that every retry inside waitFor sees the latest data.
 */
const advanced = () => world.read('zodired.createNewWorld').worldData.advanced;
/**
 * Takes the first panel whose text begins with the name; a name that stands further inside does
 * not match. The panel must already be on the page, because the cast lets a missing one through to
 * the locator.
 */
const field = (name: string) =>
  page.elementLocator(
    [...document.querySelectorAll('.surface-panel')].find(({ textContent }) =>
      textContent.startsWith(name),
    ) as Element,
  );

// The edges matter here: 50 is half but 49 is only some, 0 still means one sleeper, and 150 reads
// as disabled.
test.each([
  [150, '.disabled'],
  [100, '.all (100%)'],
  [75, '.most (75%)'],
  [50, '.half (50%)'],
  [49, '.some (49%)'],
  [0, '.one'],
  [-1, ''],
])('%d per cent of sleepers are "%s"', (percent, text) =>
  expect(sleepPercentText(percent).join(' ')).toBe(text),
);

test('each rule is written under its own name', async () => {
  showWorldTab(<AdvancedTab />);
  await userEvent.click(page.getByText('Tells players where they are.'));
  await userEvent.click(page.getByText('They do so where nobody is meant to sleep.'));
  await userEvent.fill(field('Respawn radius').getByRole('spinbutton'), '64');
  // The radius arrives as the text '64' and not as a number. The days played were not touched and
  // must stay false, which shows that a click did not write to a neighbouring rule.
  await vi.waitFor(() =>
    expect(advanced()).toMatchObject({
      showCoordinates: true,
      showDaysPlayed: false,
      respawnBlocksExplode: false,
      respawnRadius: '64',
    }),
  );
});

// The slider is meant to follow its facet without React rendering, and the Profiler would notice
// any render inside the tab.
test('a slider that moves runs no component again', async () => {
  const onRender = vi.fn();
  showWorldTab(
    <Profiler id="tab" onRender={onRender}>
      <AdvancedTab />
    </Profiler>,
  );
  await vi.waitFor(() => expect(document.body.textContent).toContain('Simulation distance'));
  // Waiting for the new percentage makes sure that the change has reached the page before anything
  // is counted.
  const move = async (sleepSkipNightPercent: number) => {
    changeWorldData((data) => Object.assign(data.advanced, { sleepSkipNightPercent }));
    await vi.waitFor(() =>
      expect(find('.slider-value').textContent).toContain(`(${sleepSkipNightPercent}%)`),
    );
  };
  // A first move and three frames let late mounts settle, and the renders counted so far are
  // cleared. Only the move from 75 to 50 is measured.
  await move(75);
  await frames(3);
  onRender.mockClear();
  await move(50);
  expect(onRender).not.toHaveBeenCalled();
});

test('a flat world lists its layers, and the picture of the world shows them', async () => {
  const onWorldPreviewPathChange = vi.fn();
  showWorldTab(<AdvancedTab />, CREATE, { onWorldPreviewPathChange });
  const flat = page.getByText('The ground is even everywhere.');
  const choose = async (preset: string) => {
    await userEvent.click(page.elementLocator(find('.toggle-inner-wrapper')));
    await userEvent.click(page.elementLocator(find('.modal-menu-content')).getByText(preset));
  };
  // The text of the table comes without gaps: the headings Block and Height, then each block with
  // its height, such as Grass 1 and Dirt 2.
  const layers = () => find('.flat-world-description').textContent;
  await userEvent.click(flat);
  await vi.waitFor(() => expect(layers()).toBe('BlockHeightGrass1Dirt2Trevane1'));
  await choose('Desert');
  await vi.waitFor(() => expect(layers()).toMatch(/^BlockHeightSand8Sandstone52/));
  await choose('The void');
  await vi.waitFor(() => expect(layers()).toMatch(/^Nothing at all/));
  await userEvent.click(flat);
  // Switching the flat world off keeps the preset, so TheVoid is still stored next to a false
  // useFlatWorld.
  await vi.waitFor(() =>
    expect(advanced()).toMatchObject({ useFlatWorld: false, flatWorldPreset: 'TheVoid' }),
  );
  // Exactly one call for each change, in order: switching on, two presets, and switching off.
  expect(onWorldPreviewPathChange.mock.calls).toEqual([
    [expect.stringContaining('preset-ClassicFlat')],
    [expect.stringContaining('preset-Desert')],
    [expect.stringContaining('preset-TheVoid')],
    [''],
  ]);
});

test('the seed of a stored world can only be heard and copied', async () => {
  const copyToClipboard = vi.fn();
  showWorldTab(<AdvancedTab />, EDIT);
  // The spy stands in for the clipboard function of the game, so the copied text can be checked.
  world.change('zodired.clipboard', (clipboard) => Object.assign(clipboard, { copyToClipboard }));
  changeWorldData((data) => Object.assign(data.advanced, { worldSeed: '4281' }));
  await hear(/Copy . Button . For the seed of the world . 4281/);
  await userEvent.click(page.getByText('Copy'));
  expect(copyToClipboard).toHaveBeenCalledWith('4281');
  // In EDIT mode the panel has no text box, so the seed cannot be typed over.
  expect(field('Seed').getByRole('textbox').elements()).toHaveLength(0);
});

test('a project for the world editor has a seed only where there is a landscape', async () => {
  showWorldTab(<AdvancedTab />);
  // Set after the tab is shown, so the tab has to swap its fields while it is mounted.
  world.change('zodired.createNewWorld', (creation) => Object.assign(creation, { isEditorWorld: true }));
  const seed = () => field('Seed').getByRole('textbox').elements();
  await vi.waitFor(() => expect(seed()).toHaveLength(1));
  // The void generator has no landscape to grow, so the box for the seed must go.
  changeWorldData((data) => Object.assign(data.advanced, { generatorType: GeneratorType.Void }));
  await vi.waitFor(() => expect(seed()).toHaveLength(0));
  // The flat world setting belongs to ordinary worlds and is not mounted for an editor project.
  expect(document.body.textContent).not.toContain('Flat world');
});

test('a device without a choice shows what others can do', async () => {
  showWorldTab(<AdvancedTab />);
  world.change('zodired.simulationDistanceOptions', (offered) => {
    // Only 4 is on offer, yet the field must still list 6 and 8 and say that this device cannot
    // reach them.
    offered.simulationDistanceOptions = [4];
  });
  await vi.waitFor(() =>
    expect(field('Simulation distance').element().textContent).toMatch(
      /4 chunks6 chunks8 chunks.*64 blocks.*This device can do no more/,
    ),
  );
});
