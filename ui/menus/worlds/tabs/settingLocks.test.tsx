/*
 * Compares what the tabs of the world settings show with a table of expected states and locks.
 * `bringAbout` writes a situation into the world data, `shownFields` reads the page back in the
 * notation of the table, and `expectedFields` cuts the matching column out of it. The page is
 * mounted once for each mode and then taken through all situations of that mode, so a situation
 * has to overwrite whatever the one before it has set.
 */
import { expect, test, vi } from 'vitest';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { GameMode } from '#runtime/catalogue/enums';
import { changeWorldData, showWorldTab } from '../../../../host/testing/showWorldTab';
import { AdvancedTab } from './advanced/advancedTab';
import { CheatsTab } from './cheats/cheatsTab';
import { ExperimentalTab } from './experimental/experimentalTab';
import { GeneralTab } from './general/generalTab';

const { CREATE, EDIT, EDIT_VELKOR } = WorldSettingsMode;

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

/**
 * What an entry leaves out falls back to the defaults of `bringAbout`: survival, no cheats, not
 * hardcore, no template. The position of an entry in `situations` picks its column, so a new one
 * needs a column at the same place in every row.
 */
interface Situation {
  /**
   * It is compared along with the fields, so that a failure tells which situation it belongs to.
   */
  name: string;
  mode: WorldSettingsMode;
  gameMode?: GameMode;
  cheatsEnabled?: boolean;
  isHardcore?: boolean;
  isUsingTemplate?: boolean;
  isLockedTemplate?: boolean;
}

const cheats = { cheatsEnabled: true };
/**
 * Cheats are on in the data, yet the table expects "(off)" for them in both hardcore columns. This
 * shows that the field goes by hardcore and not just by the stored value.
 */
const hardcore = { cheatsEnabled: true, isHardcore: true };
const template = { cheatsEnabled: true, isUsingTemplate: true };
/**
 * It differs from the open template by a single flag, so the two columns show what the lock alone
 * does: "Cheats" goes from "on" to "(on)", and "World name" from "·" to "(·)".
 */
const lockedTemplate = { ...template, isLockedTemplate: true };

/** The columns of the table. */
const situations: readonly Situation[] = [
  { name: 'a new world', mode: CREATE },
  { name: 'a new creative world', mode: CREATE, gameMode: GameMode.CREATIVE },
  { name: 'a new world with cheats', mode: CREATE, ...cheats },
  { name: 'a new hardcore world', mode: CREATE, ...hardcore },
  { name: 'a new world of an open template', mode: CREATE, ...template },
  { name: 'a new world of a locked template', mode: CREATE, ...lockedTemplate },
  { name: 'a stored world with cheats', mode: EDIT, ...cheats },
  { name: 'a stored hardcore world', mode: EDIT, ...hardcore },
  { name: 'a stored world of a locked template', mode: EDIT, ...lockedTemplate },
  { name: 'a world with cheats on a Velkor', mode: EDIT_VELKOR, ...cheats },
  { name: 'a hardcore world on a Velkor', mode: EDIT_VELKOR, ...hardcore },
];

/**
 * The defaults matter because the page stays mounted. Without them the hardcore flag of the fourth
 * column would still be set in the fifth, which doesn't mention it.
 */
function bringAbout({
  gameMode = GameMode.SURVIVAL,
  cheatsEnabled = false,
  isHardcore = false,
  isUsingTemplate = false,
  isLockedTemplate = false,
}: Situation) {
  // The bonus chest is turned on for hardcore worlds only, where the table expects "(off)". A
  // field that merely repeated the stored value would fail there.
  changeWorldData((data) => {
    Object.assign(data, { isUsingTemplate, isLockedTemplate });
    Object.assign(data.general, { gameMode, isHardcore });
    Object.assign(data.cheats, { cheatsEnabled });
    // hardcore worlds show none
    Object.assign(data.advanced, { bonusChest: isHardcore });
  });
}

/**
 * The first run of two or more spaces ends the name, so names may contain single spaces. The group
 * in the pattern keeps the rest of the row: "Hardcore   off   (off) off" gives "Hardcore" and "off
 * (off) off", of which column 1 is "(off)". Rows with a dash are dropped, so such a field must be
 * missing from the page, and showing it makes the comparison fail.
 */
const expectedFields = (column: number) =>
  Object.fromEntries(
    table
      .trim()
      .split('\n')
      .map((row) => row.split(/ {2,}(.*)/))
      .map(([name = '', cells = '']) => [name, cells.split(/ +/)[column]])
      .filter(([, cell]) => cell !== '-'),
  );

/**
 * Turns the page into the same pairs of name and cell that `expectedFields` returns. Names have to
 * be unique over all mounted tabs, since of two equal labels only the last would remain.
 */
function shownFields(): Record<string, string> {
  // The value beside a slider has the same text class as a label and would otherwise count as a
  // field. Labels in a collapsed section are in the document too, but the player doesn't see them.
  const labels = [...document.querySelectorAll('span.text-body:not(.slider-value)')].filter(
    (label) => !label.closest('.collapsible-content:not(.collapsible-content-expanded)'),
  );
  return Object.fromEntries(
    labels.map((label) => {
      // The switch is looked up from the panel around the label. A field without one leaves
      // `thumb` undefined, the pattern then finds nothing in the empty class name, and the state
      // becomes the dot.
      const thumb = label.closest('.surface-panel')?.querySelector('.switch-thumb');
      // The pattern is tied to the end of the whole class name, so the class that tells the state
      // has to come last.
      const state = /-(on|off)$/.exec(thumb?.className ?? '')?.[1] ?? '·';
      // Whether a field is locked is read from its label and not from its control, so it works
      // alike for switches, sliders and text fields.
      return [label.textContent, label.classList.contains('disabled') ? `(${state})` : state];
    }),
  );
}

test.each([CREATE, EDIT, EDIT_VELKOR])(
  'what can be changed where the page is open to "%s"',
  async (mode) => {
    // On a Velkor only the cheats are mounted, which is why all rows of the other tabs have a dash
    // in the last two columns.
    showWorldTab(
      <>
        {mode !== EDIT_VELKOR && (
          <>
            <GeneralTab />
            <AdvancedTab />
            <ExperimentalTab />
          </>
        )}
        <CheatsTab />
      </>,
      mode,
    );
    // Situations of other modes are skipped here and not filtered out beforehand, because that
    // would number them anew: the first EDIT situation belongs to column 6, not 0.
    for (const [column, situation] of situations.entries()) {
      if (situation.mode !== mode) continue;
      bringAbout(situation);
      const { name } = situation;
      // The page may take a moment to follow the data, so the comparison is repeated until it
      // holds or the time is up.
      await vi.waitFor(() => expect({ name, ...shownFields() }).toEqual({ name, ...expectedFields(column) }));
    }
  },
  60_000,
);
