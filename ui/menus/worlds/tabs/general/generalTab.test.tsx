/*
 * Browser tests of the general tab, each of which mounts it in a settings mode, changes the
 * simulated world data and checks the text, the narration or the stored data. Most steps settle
 * later than the call that starts them, so the checks wait for a text or a narration first.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { GameMode } from '#runtime/catalogue/enums';
import { hear, played, world } from '../../../../../host/testing/showScreen';
import { changeWorldData, showWorldTab } from '../../../../../host/testing/showWorldTab';
import { GeneralTab } from './generalTab';

const { CREATE, EDIT } = WorldSettingsMode;

// The last column tells whether Adventure is offered. Only creating without a template gives
// false.
test.each([
  ['a new world', CREATE, false, false],
  ['a new world of a template', CREATE, true, true],
  ['a stored world', EDIT, false, true],
])('whether %s can be one for adventures', async (_, mode, isUsingTemplate, expected) => {
  showWorldTab(<GeneralTab />, mode);
  changeWorldData((data) => Object.assign(data, { isUsingTemplate }));
  // The wait for Creative proves that the options are there. Without it, the case that expects no
  // Adventure would also pass on a tab that is still empty.
  await vi.waitFor(() => expect(document.body.textContent).toContain('Creative'), 5000);
  expect(document.body.textContent.includes('Adventure')).toBe(expected);
});

test('hardcore mode shows the hardest difficulty, and keeps the chosen one', async () => {
  showWorldTab(<GeneralTab />);
  await userEvent.click(page.getByTestId('hardcore-mode-toggle'));
  await vi.waitFor(() => expect(document.body.textContent).toContain('hunger can kill you'));
  const { general } = world.read('zodired.createNewWorld').worldData;
  // The text shown belongs to the hardest difficulty, but the stored one still reads 2, so the
  // switch must not write to it.
  expect(general).toMatchObject({ isHardcore: true, difficulty: 2 });
  expect(played).toContain('ui.hardcore_enable');
});

test('a mode brings achievements back only if the one before has taken them', async () => {
  showWorldTab(<GeneralTab />, EDIT);
  // An exact match keeps descriptions that merely contain the word from being clicked.
  await userEvent.click(page.getByText('Adventure', { exact: true }));
  // an active behaviour pack takes them
  await hear(/^Selected\W*$/);
});

test('the size and the age of a stored world may be unknown', async () => {
  showWorldTab(<GeneralTab />, EDIT);
  world.change('zodired.worldEditor', (editor) => {
    // With no summary, both the size and the date have to fall back to a dash.
    editor.worldSummary = null;
  });
  await vi.waitFor(() => expect(document.body.textContent).toContain('Size: -. Last saved: -'), 5000);
});

test('a copy of a world that loses its achievements is made only after a warning', async () => {
  const onDuplicateWorld = vi.fn();
  showWorldTab(<GeneralTab />, EDIT, { onDuplicateWorld });
  changeWorldData(({ general }) => Object.assign(general, { gameMode: GameMode.CREATIVE }));
  await userEvent.click(page.getByText('Copy world'));
  // Hearing the warning first shows that the click was handled, so the check that nothing was
  // copied yet means something. Only the button in the dialog may lead to the single call.
  await hear(/^No achievements in this world/);
  expect(onDuplicateWorld).not.toHaveBeenCalled();
  await userEvent.click(page.getByTestId('achievements-disabled-modal-button'));
  await vi.waitFor(() => expect(onDuplicateWorld).toHaveBeenCalledTimes(1));
});
