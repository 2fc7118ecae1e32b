/*
 * Supplies the player's statistics, the choice of a first character and the progress screen, and
 * merges in the achievements and screenshots. Statistics are formatted once, when the facets are
 * built, and loading them again changes only the `loaded` flag. A separate control plays a long
 * operation: it opens the progress page, moves the tracker on with a timer and leaves the page at
 * the end.
 */
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { type PlayerStatistic, StatisticIcon, StatisticName } from '#runtime/catalogue/progress';
import type { Control } from '../controls';
import { achievements } from './progress/achievements';
import { screenshots } from './progress/screenshots';
import { stateOf } from './stateOf';
import type { World } from './world';

/**
 * The fixed locale keeps the separators the same on every machine: 48200 becomes "48,200".
 */
const grouped = (value: number) => value.toLocaleString('en-GB');
/**
 * Rounds down to whole hours: 7260 minutes show as "121" and 5400 as "90".
 */
const inHours = (minutes: number) => grouped(Math.floor(minutes / 60));

/**
 * `own` belongs to the signed-in player and `other` to the player being looked at, who fills the
 * plain `value` members. Raw values stay unformatted, so hours are still minutes there.
 */
const statistic = (
  name: StatisticName,
  label: string,
  icon: StatisticIcon,
  own: number,
  other: number,
  show = grouped,
): PlayerStatistic => ({
  name,
  label,
  icon,
  valueRaw: other,
  valueDisplay: show(other),
  valueNarration: show(other),
  currentUserValueRaw: own,
  currentUserValueDisplay: show(own),
  currentUserValueNarration: show(own),
});

const characters = [
  { id: 'b789cb38-5f14-4dc9-be15-e10dc52ba91b', name: 'Ada' },
  { id: '2e662265-1aab-40ce-80c2-934a0a20d41a', name: 'Bram' },
  { id: '399bae94-f074-4d64-af8a-b4634ef0fc15', name: 'Chidi' },
  { id: 'a40ade20-c28a-4d34-973b-233ec1284d5a', name: 'Dilys' },
  { id: 'fd5c1e0a-5ba3-4467-951b-17103e740a94', name: 'Emre' },
  { id: 'f15a3e5c-26ce-48fc-a2b1-080d18d2acfa', name: 'Freya' },
  { id: '6c8f57cb-fb91-42d2-b621-cd806784cdab', name: 'Goro' },
  { id: 'a3dd013e-2f63-4379-b17e-3c35450305ca', name: 'Hana' },
  { id: '820a57a6-6eb4-4c1a-9a8d-328c107b477d', name: 'Ivo' },
] as const;

/** What the player has reached, and what a new player chooses. */
export function progress(world: World) {
  const statistics = stateOf(world, 'zodired.playerStatistics');
  const choices = stateOf(world, 'zodired.newPlayerChoices');

  return {
    ...achievements(world),
    ...screenshots(world),
    'zodired.playerStatistics': {
      loaded: true,
      data: [
        statistic(StatisticName.HoursPlayed, 'Hours played', StatisticIcon.Clock, 7260, 5400, inHours),
        statistic(StatisticName.DistanceTraveled, 'Distance travelled', StatisticIcon.Boots, 48_200, 61_000),
        statistic(StatisticName.BlocksBroken, 'Blocks broken', StatisticIcon.Pickaxe, 31_044, 12_500),
        statistic(StatisticName.MonstersKilled, 'Monsters killed', StatisticIcon.Sword, 212, 340),
      ],
      load: () => statistics.work({ loaded: false }, () => ({ loaded: true })),
    },
    'zodired.newPlayerChoices': {
      selectableCharacters: characters,
      selectedCharacterId: characters[0].id,
      setSelectedCharacter: (selectedCharacterId) => choices.set({ selectedCharacterId }),
      applySelectedCharacterSkin() {},
      setIsCreative() {},
    },
    'zodired.progressTracker': { progressPercentage: 0.4, progressMessage: 'Building terrain' },
  } satisfies Partial<FacetValues>;
}

/**
 * Each text covers an equal share of the progress, so adding one shortens the others and not the
 * whole operation.
 */
const stages = ['Copying the world', 'Building terrain', 'Waking the animals'];
const STEPS = 30;

/** Shows the progress screen while the game does something that takes some seconds. */
export const longOperation = (world: World): Control => ({
  label: 'Do something that takes long',
  // The page is pushed first, so that one step back at the end returns to where the player was.
  click() {
    const { history } = world.read('core.router');
    history.push('/progress');
    let step = 0;
    const timer = setInterval(() => {
      world.change('zodired.progressTracker', (tracker) => {
        tracker.progressPercentage = step / STEPS;
        // Step 15 of 30 gives 0.5 × 3 = 1.5, rounded down to 1, "Building terrain". Step 30 gives
        // 3, which is past the last stage, and so the text becomes "Done".
        tracker.progressMessage = stages[Math.floor((step / STEPS) * stages.length)] ?? 'Done';
      });
      // Counting up after the tracker is written lets both 0 and 30 be shown. That makes 31 ticks
      // of 200 ms, about 6.2 seconds, before the timer is cleared and the page left; without the
      // clearing it would go back again on each further tick.
      step += 1;
      if (step <= STEPS) return;
      clearInterval(timer);
      history.goBack();
    }, 200);
  },
});
