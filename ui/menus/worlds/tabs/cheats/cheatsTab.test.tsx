/*
 * Mounts the cheats tab in a browser and checks what reaches the world data and what is reported.
 * The first test runs once for a world being created and once for one being edited; the second
 * follows a tick speed from typing to correction and reset. Changes arrive asynchronously, so the
 * checks of new values wait with vi.waitFor.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { DaylightCycle } from '#runtime/catalogue/worldCreation';
import { find, hear, pressGamepad, world } from '../../../../../host/testing/showScreen';
import { changeWorldData, showWorldTab } from '../../../../../host/testing/showWorldTab';
import { CheatsTab } from './cheatsTab';

const { CREATE, EDIT } = WorldSettingsMode;

// Each row gives a mode and the reports expected in it. A report holds the option, the old value
// and the new one: cheats going from off to on read as 0 and 1.
test.each([
  [CREATE, []],
  [
    EDIT,
    [
      ['cheats_changed', 0, 1],
      ['daylight_cycle_changed', 0, 2],
    ],
  ],
])('what changes in a world to %s is reported', async (mode, expected) => {
  const trackOptionChanged = vi.fn();
  showWorldTab(<CheatsTab />, mode);
  // The mock has to be in place before the first click, or the change of the cheats switch would
  // miss it.
  world.change('zodired.telemetry', (telemetry) => Object.assign(telemetry, { trackOptionChanged }));
  await userEvent.click(page.getByText('Commands that change the world'));
  // The modes offer different cycles: 'Stopped' is missing while creating, and 'Always day' is
  // there in both CREATE and EDIT.
  await userEvent.click(page.getByText(mode === EDIT ? 'Stopped' : 'Always day'));
  await vi.waitFor(() =>
    expect(
      world.read(mode === EDIT ? 'zodired.worldEditor' : 'zodired.createNewWorld').worldData.cheats,
    ).toMatchObject({
      cheatsEnabled: true,
      daylightCycle: mode === EDIT ? DaylightCycle.LOCK_TIME : DaylightCycle.ALWAYS_DAY,
    }),
  );
  expect(trackOptionChanged.mock.calls).toEqual(expected);
});

test('a tick speed is written while it is typed, and corrected afterwards', async () => {
  showWorldTab(<CheatsTab />);
  changeWorldData(({ cheats }) => {
    cheats.cheatsEnabled = true;
  });
  const speed = () => world.read('zodired.createNewWorld').worldData.cheats.tickSpeed;
  const input = await vi.waitFor(() => find<HTMLInputElement>('input'));
  // Four digits pass the length limit of the field, yet 9999 lies above the maximum of 4096, so
  // the raw text is stored first.
  await userEvent.fill(input, '9999');
  await vi.waitFor(() => expect(speed()).toBe('9999'));
  // Leaving the field sets off the correction, which is spoken and then lowers the stored 9999 to
  // '4096'.
  pressGamepad('B');
  await hear(/too fast/);
  expect(speed()).toBe('4096');
  await userEvent.click(page.getByText('Reset'));
  await vi.waitFor(() => expect(input.value).toBe('1'));
});
