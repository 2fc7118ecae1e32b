/*
 * Tests the settings page from the grouping of its entries to the commands that its rows send. The
 * grouping is checked as a plain function, the rows through the real route with clicks, narration
 * and a gamepad.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { type SettingEntry, SettingType } from '#runtime/catalogue/settings';
import { showRoute } from '../../../../host/testing/showRoute';
import { hear, pressGamepad, report } from '../../../../host/testing/showScreen';
import { sectionsOf } from './settingSections';
import { SettingsRoute } from './settingsRoute';

test('each text begins a section; what comes before belongs to none', () => {
  const entry = (id: string, type = SettingType.Number): SettingEntry => ({ id, type });
  const volumes = [entry('volumes', SettingType.Text), entry('main')];
  const voices = [entry('voices', SettingType.Text)];
  expect(sectionsOf([entry('lost'), ...volumes, ...voices])).toEqual([volumes, voices]);
  expect(sectionsOf([entry('lost')])).toEqual([]);
});

// The switch starts on, so the first click must be told as Off and the second as On.
test('a setting shows what the game makes of it', async () => {
  showRoute('/settings/audio', SettingsRoute, '/settings/audio');
  const waves = page.getByText('Sound of the sea');
  await userEvent.click(waves);
  await hear(/^Off/);
  await userEvent.click(waves);
  await hear(/^On/);
});

test('an action that asks for it runs only once the player has agreed', async () => {
  const did = vi.spyOn(report, 'did');
  showRoute('/settings/video', SettingsRoute, '/settings/video');
  // Without exact the search would also find longer texts that contain the word, such as the
  // dialog's title.
  const reset = page.getByText('Reset', { exact: true });
  await userEvent.click(reset);
  await userEvent.click(page.getByText('Cancel'));
  await hear(/All as it was . Reset . Action . Takes back/);
  await userEvent.click(reset);
  await hear(/^Reset the video settings/);
  // By now one question was cancelled and a second is open, and neither may have run the action.
  expect(did).not.toHaveBeenCalled();
  pressGamepad('A');
  await vi.waitFor(() => expect(did).toHaveBeenCalledExactlyOnceWith('runs the action video.reset'));
});
