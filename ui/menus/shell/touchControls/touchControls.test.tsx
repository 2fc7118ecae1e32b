/*
 * Drives the touch control selection screen in a browser, with the game's records in world
 * standing behind it. The tests open the screen through open, act by click or gamepad, and then
 * look at the path, the options, the commands sent to the game or the narration. Between them they
 * cover confirming inside and outside world creation.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { TouchControlScheme } from '#runtime/catalogue/gameOptions';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { find, hear, pressGamepad, switchDevice, world } from '../../../../host/testing/showScreen';
import { frames } from '../../../../host/testing/time';
import { CreateWorldTouchControlSelectionRoute } from './createWorldTouchControlSelectionRoute';

/**
 * The stored scheme is set after the route is shown, so a test has to wait until the screen has
 * taken it over.
 */
function open(): void {
  showRoute('/touch-control-selection', CreateWorldTouchControlSelectionRoute, '/touch-control-selection');
  world.change('zodired.options', (options) => {
    options.touchControlScheme = TouchControlScheme.CROSSHAIR;
    options.showTouchControlSelectionScreen = true;
  });
}

test('begins with the stored controls, shows how the chosen ones play, and keeps them', async () => {
  open();
  // Looked up anew on each call, because the class moves from one video element to another when
  // the choice changes.
  const shown = () => find<HTMLVideoElement>('.touch-control-video-shown').src;
  await vi.waitFor(() => expect(shown()).toContain('crosshair'));
  await userEvent.click(page.getByText('Classic', { exact: true }));
  await vi.waitFor(() => expect(shown()).toContain('classic'));
  // the game sends all options for whichever has changed
  world.change('zodired.options', () => {});
  // If the screen took the stored CROSSHAIR over again in these frames, the click below would save
  // that instead of CLASSIC.
  await frames(3);
  const created = vi.spyOn(world.read('zodired.createNewWorld'), 'createWorld');
  await userEvent.click(page.getByTestId('select-touch-control-button'));
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  expect(created).not.toHaveBeenCalled();
  expect(world.read('zodired.options')).toMatchObject({
    touchControlScheme: TouchControlScheme.CLASSIC,
    showTouchControlSelectionScreen: false,
  });
});

test('makes the world that the player came from, once', async () => {
  open();
  // With this flag, confirming has to send createWorld rather than lead back to the path of
  // before.
  world.change('zodired.createNewWorld', (creation) => {
    creation.inWorldCreation = true;
  });
  const commands = vi.spyOn(world, 'onCommand');
  await hear(/^Touch controls/);
  switchDevice(InputMethod.MOUSE);
  const button = find('[data-testid="select-touch-control-button"]');
  // Nothing is awaited between the two clicks, so the second comes before the test gives the page
  // time to react to the first.
  button.click();
  // before the page shows what the game does
  button.click();
  expect(commands.mock.calls.filter(([, member]) => member === 'createWorld')).toHaveLength(1);
  expect(currentPath()).toBe('/touch-control-selection');
});

test('the choices don’t look as if they were switched off', () => {
  open();
  const colorOf = (text: string) => getComputedStyle(page.getByText(text, { exact: true }).element()).color;
  expect(colorOf('Classic')).toBe(colorOf('How do you want to move?'));
});

test('the choices are read with their places', async () => {
  open();
  await hear(/^Touch controls.*Crosshair/);
  pressGamepad('DOWN');
  // Crosshair has the focus at first, and one step down reaches Classic as the second of three
  // choices.
  await hear('Classic .  .  .  . 2 of 3');
});
