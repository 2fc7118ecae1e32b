/*
 * Plays a night in a bed: the player lies down, other sleepers are added one by one, and the
 * screens close when enough of them sleep. `goToBed` starts a chain of timeouts in `letNightPass`,
 * where each step reads the facet afresh and plans the next one. The controls write to the same
 * facets, so a switch changed during the night is noticed at a following step. One `timer` is
 * shared by all nights.
 */
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { ChatAvailability } from '#runtime/catalogue/inGame';
import { type Control, controlGroup } from '../controls';
import { stateOf } from './stateOf';
import type { World } from './world';
import { closeScreens } from './worldView';

type BedtimeValues = Pick<
  FacetValues,
  'zodired.gameplay.bedtime' | 'zodired.gameplay.localPlayerWeatherLightningFacet'
>;
type Translate = FacetValues['core.locale']['translate'];

const NEXT_SLEEPER_MS = 2000;
const MORNING_MS = 3000;
const BED_PATH = '/gameplay/bedtime';

/** Gives the bedtime screen texts that no element can show, to see what becomes of the page. */
export const breakInBed =
  (translate: Translate): Translate =>
  (key) =>
    key.startsWith('kwui.Bedtime') ? (Symbol('broken text') as unknown as string) : translate(key);

/** How a player goes to bed and the others follow, until it is morning. */
export function bedtime(world: World): { values: BedtimeValues; controls: Node } {
  // Unset until the first night; clearing it before then does nothing.
  let timer: ReturnType<typeof setTimeout>;
  let mendScreen = () => {};

  const bed = stateOf(world, 'zodired.gameplay.bedtime');
  const weather = stateOf(world, 'zodired.gameplay.localPlayerWeatherLightningFacet');
  const locale = stateOf(world, 'core.locale');
  // Searches the whole history and not just its last entry, so the night goes on while another
  // screen lies over the bed.
  const isInBed = () => world.read('core.router').history.list.some(({ pathname }) => pathname === BED_PATH);

  // With 3 sleepers required, the count goes from 1 to 2 after 2 seconds and to 3 after 4; morning
  // comes 3 seconds later, 7 after lying down.
  const letNightPass = () => {
    const { isAbleToSleep, sleepingPlayerCount, requiredSleepingPlayerCount } =
      world.read('zodired.gameplay.bedtime');
    // Decided when the timeout is set, as the delay depends on it. A switch changed during the
    // last 3 seconds no longer stops the morning.
    const isAsleep = isAbleToSleep && sleepingPlayerCount >= requiredSleepingPlayerCount;
    timer = setTimeout(
      () => {
        // Returning without a new timeout ends the chain once the player has left the bed.
        if (!isInBed()) return;
        if (isAsleep) return closeScreens(world);
        // While sleep is impossible the count stands still, but the chain goes on, so it resumes
        // after the switch is turned back.
        if (isAbleToSleep) bed.set({ sleepingPlayerCount: sleepingPlayerCount + 1 });
        letNightPass();
      },
      isAsleep ? MORNING_MS : NEXT_SLEEPER_MS,
    );
  };

  const goToBed = () => {
    if (!world.read('zodired.gameplay.playerRespawn').isAlive) return;
    // Ends the chain of an earlier night, which would otherwise find the new bed screen and count
    // sleepers a second time.
    clearTimeout(timer);
    closeScreens(world);
    bed.set({ sleepingPlayerCount: 1 });
    world.read('core.router').history.push(BED_PATH);
    letNightPass();
  };

  const chat = (chatAvailability: ChatAvailability) => () => bed.set({ chatAvailability });

  const controls: Control[] = [
    { label: 'Thunderstorm', toggle: (isLightning) => weather.set({ isLightning }) },
    { label: 'Able to sleep', on: true, toggle: (isAbleToSleep) => bed.set({ isAbleToSleep }) },
    {
      label: 'May change the sleep settings',
      toggle: (canChangeSleepSettings) => bed.set({ canChangeSleepSettings }),
    },
    {
      label: 'Chat',
      options: {
        open: chat(ChatAvailability.Normal),
        'to read only': chat(ChatAvailability.ChattingDisabled),
        'switched off': chat(ChatAvailability.ChatScreenDisabled),
      },
    },
    {
      label: 'Broken screen',
      toggle(on) {
        if (!on) return mendScreen();
        // Kept before the facet changes, so that switching off puts back the very function that
        // was wrapped.
        const { translate } = world.read('core.locale');
        locale.set({ translate: breakInBed(translate) });
        mendScreen = () => locale.set({ translate });
      },
    },
    { label: 'Go to bed', click: goToBed },
  ];

  return {
    values: {
      'zodired.gameplay.bedtime': {
        sleepingPlayerCount: 1,
        requiredSleepingPlayerCount: 3,
        remotePlayersCount: 3,
        isAbleToSleep: true,
        canChangeSleepSettings: false,
        chatAvailability: ChatAvailability.Normal,
        wakeUp: () => closeScreens(world),
      },
      'zodired.gameplay.localPlayerWeatherLightningFacet': { isLightning: false },
    },
    controls: controlGroup('Bed', controls),
  };
}
