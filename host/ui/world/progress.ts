import type { FacetValues } from '../../../ui/runtime/catalogue/facetValues';
import { type PlayerStatistic, StatisticIcon, StatisticName } from '../../../ui/runtime/catalogue/progress';
import type { Control } from '../controls';
import { achievements } from './progress/achievements';
import { screenshots } from './progress/screenshots';
import { stateOf } from './stateOf';
import type { World } from './world';

const statistic = (
  name: StatisticName,
  label: string,
  icon: StatisticIcon,
  own: number,
  other: number,
): PlayerStatistic => ({
  name,
  label,
  icon,
  valueRaw: other,
  valueDisplay: String(other),
  valueNarration: String(other),
  currentUserValueRaw: own,
  currentUserValueDisplay: String(own),
  currentUserValueNarration: String(own),
});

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
        statistic(StatisticName.HoursPlayed, 'Hours played', StatisticIcon.Clock, 7260, 5400),
        statistic(StatisticName.DistanceTraveled, 'Distance travelled', StatisticIcon.Boots, 48_200, 61_000),
        statistic(StatisticName.BlocksBroken, 'Blocks broken', StatisticIcon.Pickaxe, 31_044, 12_500),
        statistic(StatisticName.MonstersKilled, 'Monsters killed', StatisticIcon.Sword, 212, 340),
      ],
      load: () => statistics.work({ loaded: false }, () => ({ loaded: true })),
    },
    'zodired.newPlayerChoices': {
      selectableCharacters: ['Ada', 'Bram', 'Chidi', 'Dilys', 'Emre', 'Freya', 'Goro', 'Hana', 'Ivo'].map(
        (name) => ({
          id: name.toLowerCase(),
          name,
        }),
      ),
      selectedCharacterId: 'ada',
      setSelectedCharacter: (selectedCharacterId) => choices.set({ selectedCharacterId }),
      applySelectedCharacterSkin() {},
      setIsCreative() {},
    },
    'zodired.progressTracker': { progressPercentage: 0.4, progressMessage: 'Building terrain' },
  } satisfies Partial<FacetValues>;
}

const stages = ['Copying the world', 'Building terrain', 'Waking the animals'];
const STEPS = 30;

/** Shows the progress screen while the game does something that takes some seconds. */
export const longOperation = (world: World): Control => ({
  label: 'Do something that takes long',
  click() {
    const { history } = world.read('core.router');
    history.push('/progress');
    let step = 0;
    const timer = setInterval(() => {
      world.change('zodired.progressTracker', (tracker) => {
        tracker.progressPercentage = step / STEPS;
        tracker.progressMessage = stages[Math.floor((step / STEPS) * stages.length)] ?? 'Done';
      });
      step += 1;
      if (step <= STEPS) return;
      clearInterval(timer);
      history.goBack();
    }, 200);
  },
});
