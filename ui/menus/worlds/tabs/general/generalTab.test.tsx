import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { testEngine } from '../../../../../host/testing/engine';
import { hear, played, report, showScreen, world } from '../../../../../host/testing/showScreen';
import { everything } from '../../../../../host/ui/world/everything';
import { GameMode } from '../../../../runtime/catalogue/enums';
import { WorldSettingsMode } from '../../../shared/worldSettingsMode';
import { noWorldActions, WorldActionsContext } from '../../page/worldActions';
import { WorldSettingsModeContext } from '../../page/worldSettingsMode';
import { GeneralTab } from './generalTab';

const { CREATE, EDIT } = WorldSettingsMode;
const { SURVIVAL, CREATIVE } = GameMode;

const onDuplicateWorld = vi.fn();

interface Situation {
  gameMode?: GameMode;
  isHardcore?: boolean;
  isUsingTemplate?: boolean;
  isLockedTemplate?: boolean;
}

function show(mode: WorldSettingsMode, { gameMode = SURVIVAL, isHardcore = false, ...template }: Situation) {
  showScreen(
    <WorldSettingsModeContext value={mode}>
      <WorldActionsContext value={{ ...noWorldActions, onDuplicateWorld }}>
        <GeneralTab />
      </WorldActionsContext>
    </WorldSettingsModeContext>,
    everything(world, testEngine, report, () => {}).values,
  );
  const facet = mode === CREATE ? 'zodired.createNewWorld' : 'zodired.worldEditor';
  world.change(facet, ({ worldData }) => {
    Object.assign(worldData, template);
    Object.assign(worldData.general, { gameMode, isHardcore });
  });
}

/** The names of all fields; those that can't be changed in brackets. */
const fields = () =>
  [...document.querySelectorAll('span.text-body')]
    .map(({ textContent, classList }) => (classList.contains('disabled') ? `(${textContent})` : textContent))
    .join(', ');

const files = 'Files of this world';

test.each<[string, WorldSettingsMode, Situation, string]>([
  ['a new world', CREATE, {}, 'World name, Game mode, Difficulty, Hardcore'],
  ['a new creative world', CREATE, { gameMode: CREATIVE }, 'World name, Game mode, Difficulty, (Hardcore)'],
  ['a new hardcore world', CREATE, { isHardcore: true }, 'World name, (Game mode), (Difficulty), Hardcore'],
  [
    'a new world of a template',
    CREATE,
    { isUsingTemplate: true },
    'World name, Game mode, Difficulty, Hardcore',
  ],
  [
    'a new world of a locked template',
    CREATE,
    { isUsingTemplate: true, isLockedTemplate: true },
    '(World name), (Game mode), (Difficulty), (Hardcore)',
  ],
  ['a stored world', EDIT, {}, `World name, Game mode, Difficulty, (Hardcore), ${files}`],
  [
    'a stored hardcore world',
    EDIT,
    { isHardcore: true },
    `World name, (Game mode), (Difficulty), (Hardcore), ${files}`,
  ],
])('what can be changed in %s', async (_, mode, situation, expected) => {
  show(mode, situation);
  await vi.waitFor(() => expect(fields()).toBe(expected), 5000);
});

test.each([
  ['a new world', CREATE, false, false],
  ['a new world of a template', CREATE, true, true],
  ['a stored world', EDIT, false, true],
])('whether %s can be one for adventures', async (_, mode, isUsingTemplate, expected) => {
  show(mode, { isUsingTemplate });
  await vi.waitFor(() => expect(document.body.textContent).toContain('Creative'), 5000);
  expect(document.body.textContent.includes('Adventure')).toBe(expected);
});

test('hardcore mode shows the hardest difficulty, and keeps the chosen one', async () => {
  show(CREATE, {});
  await userEvent.click(page.getByTestId('hardcore-mode-toggle'));
  await vi.waitFor(() => expect(document.body.textContent).toContain('hunger can kill you'));
  const { general } = world.read('zodired.createNewWorld').worldData;
  expect(general).toMatchObject({ isHardcore: true, difficulty: 2 });
  expect(played).toContain('ui.hardcore_enable');
});

test('a copy of a world that loses its achievements is made only after a warning', async () => {
  show(EDIT, { gameMode: CREATIVE });
  await userEvent.click(page.getByText('Copy world'));
  await hear(/^No achievements in this world/);
  expect(onDuplicateWorld).not.toHaveBeenCalled();
  await userEvent.click(page.getByTestId('achievements-disabled-modal-button'));
  await vi.waitFor(() => expect(onDuplicateWorld).toHaveBeenCalledTimes(1));
});
