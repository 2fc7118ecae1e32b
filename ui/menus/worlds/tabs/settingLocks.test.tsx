import { expect, test, vi } from 'vitest';
import { testEngine } from '../../../../host/testing/engine';
import { report, showScreen, world } from '../../../../host/testing/showScreen';
import { everything } from '../../../../host/ui/world/everything';
import type { State } from '../../../../host/ui/world/world';
import { newWorldData } from '../../../../host/ui/world/worldSettings/worldData';
import { GameMode } from '../../../runtime/catalogue/enums';
import type { WorldData } from '../../../runtime/catalogue/worldCreation';
import { WorldSettingsMode } from '../../shared/worldSettingsMode';
import { WorldSettingsModeContext } from '../page/worldSettingsMode';
import { AdvancedTab } from './advanced/advancedTab';
import { CheatsTab } from './cheats/cheatsTab';
import { ExperimentalTab } from './experimental/experimentalTab';
import { GeneralTab } from './general/generalTab';

const { CREATE, EDIT, EDIT_VELKOR } = WorldSettingsMode;

type Change = (data: State<WorldData>) => void;

const withCheats: Change = ({ cheats }) => {
  cheats.cheatsEnabled = true;
};
const hardcore: Change = (data) => {
  withCheats(data);
  data.general.isHardcore = true;
  data.advanced.bonusChest = true;
};
const creative: Change = ({ general }) => {
  general.gameMode = GameMode.CREATIVE;
};
const open: Change = (data) => {
  withCheats(data);
  data.isUsingTemplate = true;
};
const locked: Change = (data) => {
  open(data);
  data.isLockedTemplate = true;
};

/**
 * What each field shows in the situations below, one after the other: the state of a switch, a dot for any other, a
 * line where there is none, and in brackets all that can't be changed.
 */
const table = `
World name                   ·     ·     ·     ·     ·     (·)    ·     ·     (·)    -     -
Game mode                    ·     ·     ·     (·)   ·     (·)    ·     (·)   (·)    -     -
Difficulty                   ·     ·     ·     (·)   ·     (·)    ·     (·)   (·)    -     -
Hardcore                     off   (off) off   on    off   (off)  (off) (on)  (off)  -     -
Files of this world          -     -     -     -     -     -      ·     ·     ·      -     -
Seed                         ·     ·     ·     ·     ·     ·      ·     ·     ·      -     -
Flat world                   off   off   off   off   (off) (off)  (off) (off) (off)  -     -
Starting map                 off   off   off   (off) (off) (off)  (off) (off) (off)  -     -
Bonus chest                  off   off   off   (off) (off) (off)  (off) (off) (off)  -     -
Show coordinates             off   off   off   off   off   off    off   off   off    -     -
Show the days                off   off   off   off   off   off    off   off   off    -     -
Fire spreads                 on    on    on    on    on    on     on    on    on     -     -
TNT explodes                 on    on    on    on    on    on     on    on    on     -     -
Creatures drop loot          on    on    on    on    on    on     on    on    on     -     -
Natural healing              on    on    on    on    on    on     on    on    on     -     -
Blocks drop                  on    on    on    on    on    on     on    on    on     -     -
Sleep through the night      on    on    on    on    on    on     on    on    on     -     -
Players who must sleep       ·     ·     ·     ·     ·     ·      ·     ·     ·      -     -
Come back at once            off   off   off   off   (off) (off)  off   off   (off)  -     -
Beds can explode             on    on    on    on    on    on     on    on    on     -     -
Respawn radius               ·     ·     ·     ·     (·)   (·)    ·     ·     (·)    -     -
Simulation distance          ·     ·     ·     ·     ·     (·)    ·     ·     (·)    -     -
Cheats                       off   off   on    (off) on    (on)   on    (off) (on)   on    (off)
Time of day                  (·)   (·)   ·     (·)   ·     (·)    ·     (·)   (·)    ·     (·)
Keep your things             (off) (off) off   (off) off   (off)  off   (off) (off)  off   (off)
Creatures appear             (on)  (on)  on    (on)  on    (on)   on    (on)  (on)   on    (on)
Creatures change blocks      (on)  (on)  on    (on)  on    (on)   on    (on)  (on)   on    (on)
Things drop loot             (on)  (on)  on    (on)  on    (on)   on    (on)  (on)   on    (on)
Weather changes              (on)  (on)  on    (on)  on    (on)   on    (on)  (on)   on    (on)
Command blocks work          (on)  (on)  on    (on)  on    (on)   on    (on)  (on)   on    (on)
School edition               (off) (off) off   (off) off   (off)  off   (off) (off)  -     -
Random tick speed            (·)   (·)   ·     (·)   ·     (·)    ·     (·)   (·)    ·     (·)
Floating gardens             off   off   off   off   off   (off)  off   off   (off)  -     -
Long winter                  off   off   off   off   off   (off)  off   off   (off)  -     -
Softer light                 off   off   off   off   off   (off)  off   off   (off)  -     -
Scripts for packs            off   off   off   off   off   (off)  off   off   (off)  -     -
Old cameras                  (off) (off) (off) (off) (off) (off)  (off) (off) (off)  -     -
`;

interface Situation {
  name: string;
  mode: WorldSettingsMode;
  change: Change;
}

/** The columns of the table. */
const situations: readonly Situation[] = [
  { name: 'a new world', mode: CREATE, change: () => {} },
  { name: 'a new creative world', mode: CREATE, change: creative },
  { name: 'a new world with cheats', mode: CREATE, change: withCheats },
  { name: 'a new hardcore world', mode: CREATE, change: hardcore },
  { name: 'a new world of an open template', mode: CREATE, change: open },
  { name: 'a new world of a locked template', mode: CREATE, change: locked },
  { name: 'a stored world with cheats', mode: EDIT, change: withCheats },
  { name: 'a stored hardcore world', mode: EDIT, change: hardcore },
  { name: 'a stored world of a locked template', mode: EDIT, change: locked },
  { name: 'a world with cheats on a Velkor', mode: EDIT_VELKOR, change: withCheats },
  { name: 'a hardcore world on a Velkor', mode: EDIT_VELKOR, change: hardcore },
];

const expectedFields = (column: number) =>
  Object.fromEntries(
    table
      .trim()
      .split('\n')
      .map((row) => row.split(/ {2,}(.*)/))
      .map(([name = '', cells = '']) => [name, cells.split(/ +/)[column]])
      .filter(([, cell]) => cell !== '-'),
  );

function shownFields(): Record<string, string> {
  const labels = [...document.querySelectorAll('span.text-body:not(.slider-value)')].filter(
    (label) => !label.closest('.collapsible-content:not(.collapsible-content-expanded)'),
  );
  return Object.fromEntries(
    labels.map((label) => {
      const thumb = label.closest('.surface-panel')?.querySelector('.switch-thumb');
      const state = /-(on|off)$/.exec(thumb?.className ?? '')?.[1] ?? '·';
      return [label.textContent, label.classList.contains('disabled') ? `(${state})` : state];
    }),
  );
}

test.each([CREATE, EDIT, EDIT_VELKOR])(
  'what can be changed where the page is open to "%s"',
  async (mode) => {
    showScreen(
      <WorldSettingsModeContext value={mode}>
        {mode !== EDIT_VELKOR && (
          <>
            <GeneralTab />
            <AdvancedTab />
            <ExperimentalTab />
          </>
        )}
        <CheatsTab />
      </WorldSettingsModeContext>,
      everything(world, testEngine, report, () => {}).values,
    );
    for (const [column, { name, mode: ownMode, change }] of situations.entries()) {
      if (ownMode !== mode) continue;
      const data = newWorldData('My World');
      change(data);
      world.change('zodired.createNewWorld', (creation) => Object.assign(creation, { worldData: data }));
      world.change('zodired.worldEditor', (editor) => Object.assign(editor, { worldData: data }));
      world.change('zodired.worldVelkorEditorQueries', (editor) =>
        Object.assign(editor, { velkorWorldData: data }),
      );
      await vi.waitFor(
        () => expect({ name, ...shownFields() }).toEqual({ name, ...expectedFields(column) }),
        20_000,
      );
    }
  },
  60_000,
);
