import type { FacetValues } from '../../../ui/runtime/catalogue/facetNames';
import { ChatAvailability } from '../../../ui/runtime/catalogue/inGame';
import { type Control, controlGroup } from '../controls';
import type { OwnScreens } from '../ownScreens';
import type { World } from './world';

type GameplayValues = Pick<
  FacetValues,
  | 'zodired.gameplay.playerRespawn'
  | 'zodired.gameplay.playerDeathInfo'
  | 'zodired.gameplay.immediateRespawn'
  | 'zodired.gameplay.activeLevelHardcoreMode'
  | 'zodired.gameplay.leaveGame'
  | 'zodired.gameplay.bedtime'
  | 'zodired.gameplay.localPlayerWeatherLightningFacet'
  | 'zodired.resourcePackOverrides'
>;

/** The plain view of the world: no screen of the page answers it. */
export const WORLD_PATH = '/hud';
/** Where the player stands who has left the world. */
export const LEFT_PATH = '/left';

const RESPAWN_MS = 1200;
/** The world stays behind the fading death screen for a moment. */
const FADE_MS = 900;
const LEAVE_MS = 1500;
/** A slow game hears only every so many requests. */
const SLOW_REQUESTS = 3;
const NEXT_SLEEPER_MS = 2000;
const MORNING_MS = 3000;

const causes = {
  Lava: '§6Robin§r took a bath in lava',
  Fall: '§6Robin§r looked up while walking down',
  Hunger: '§6Robin§r forgot to have breakfast',
  'A long story':
    '§6Robin§r was chased by §cseven hungry wolves§r over the hills, through the swamp and into a cave that had no way out',
};

type Translate = FacetValues['core.locale']['translate'];

/** Makes the bedtime screen throw, to see what becomes of the page. */
const breakInBed =
  (translate: Translate): Translate =>
  (key) => {
    if (key.startsWith('kwui.Bedtime')) throw new Error('The bed has no texts');
    return translate(key);
  };

/** A little world in which a player dies, respawns and goes to bed. */
export function gameplay(world: World): { values: GameplayValues; controls: Node[]; screens: OwnScreens } {
  let cause: string = causes.Lava;
  let isSlow = false;
  let requests = 0;
  let isRespawning = false;
  let night: ReturnType<typeof setTimeout>;

  const history = () => world.read('core.router').history;
  const back = () => history().goBack();
  const live = (isAlive: boolean) =>
    world.change('zodired.gameplay.playerRespawn', (player) => {
      player.isAlive = isAlive;
    });

  const closeScreens = () => {
    clearTimeout(night);
    history().go(1 - history().length);
  };

  const die = () => {
    if (isRespawning || !world.read('zodired.gameplay.playerRespawn').isAlive) return;
    requests = 0;
    closeScreens();
    live(false);
    world.change('zodired.gameplay.playerDeathInfo', (death) => {
      death.deathInfo = cause;
    });
    history().push('/gameplay/death');
  };

  const respawn = () => {
    requests += 1;
    if (isRespawning || (isSlow && requests < SLOW_REQUESTS)) return;
    isRespawning = true;
    setTimeout(() => live(true), RESPAWN_MS);
    setTimeout(() => {
      isRespawning = false;
      closeScreens();
    }, RESPAWN_MS + FADE_MS);
  };

  const sleep = () => {
    const { isAbleToSleep, sleepingPlayerCount, requiredSleepingPlayerCount } =
      world.read('zodired.gameplay.bedtime');
    if (!isAbleToSleep) return;
    if (sleepingPlayerCount >= requiredSleepingPlayerCount) {
      night = setTimeout(closeScreens, MORNING_MS);
      return;
    }
    night = setTimeout(() => {
      world.change('zodired.gameplay.bedtime', (bedtime) => {
        bedtime.sleepingPlayerCount += 1;
      });
      sleep();
    }, NEXT_SLEEPER_MS);
  };

  const goToBed = () => {
    if (!world.read('zodired.gameplay.playerRespawn').isAlive) return;
    closeScreens();
    world.change('zodired.gameplay.bedtime', (bedtime) => {
      bedtime.sleepingPlayerCount = 1;
    });
    history().push('/gameplay/bedtime');
    sleep();
  };

  const chat = (availability: ChatAvailability) => () =>
    world.change('zodired.gameplay.bedtime', (bedtime) => {
      bedtime.chatAvailability = availability;
    });

  const deathControls: Control[] = [
    {
      label: 'Cause',
      options: Object.fromEntries(
        Object.entries(causes).map(([name, text]) => [
          name,
          () => {
            cause = text;
          },
        ]),
      ),
    },
    {
      label: 'Only one life',
      toggle: (on) =>
        world.change('zodired.gameplay.activeLevelHardcoreMode', (level) => {
          level.isHardcoreMode = on;
        }),
    },
    {
      label: 'Respawn at once',
      toggle: (on) =>
        world.change('zodired.gameplay.immediateRespawn', (rule) => {
          rule.immediateRespawn = on;
        }),
    },
    {
      label: 'Slow game',
      toggle: (on) => {
        isSlow = on;
      },
    },
    { label: 'Die', click: die },
  ];

  const setTranslate = (translate: Translate) =>
    world.change('core.locale', (locale) => {
      locale.translate = translate;
    });
  let mendScreen = () => {};
  const bedControls: Control[] = [
    {
      label: 'Thunderstorm',
      toggle: (on) =>
        world.change('zodired.gameplay.localPlayerWeatherLightningFacet', (weather) => {
          weather.isLightning = on;
        }),
    },
    {
      label: 'Able to sleep',
      on: true,
      toggle: (on) =>
        world.change('zodired.gameplay.bedtime', (bedtime) => {
          bedtime.isAbleToSleep = on;
        }),
    },
    {
      label: 'May change the sleep settings',
      toggle: (on) =>
        world.change('zodired.gameplay.bedtime', (bedtime) => {
          bedtime.canChangeSleepSettings = on;
        }),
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
        const { translate } = world.read('core.locale');
        setTranslate(breakInBed(translate));
        mendScreen = () => setTranslate(translate);
      },
    },
    { label: 'Go to bed', click: goToBed },
  ];

  return {
    values: {
      'zodired.gameplay.playerRespawn': { isAlive: true, respawn },
      'zodired.gameplay.playerDeathInfo': { deathInfo: '' },
      'zodired.gameplay.immediateRespawn': { immediateRespawn: false },
      'zodired.gameplay.activeLevelHardcoreMode': { isHardcoreMode: false },
      'zodired.gameplay.leaveGame': {
        leaveGame: () =>
          void setTimeout(() => {
            closeScreens();
            history().replace(LEFT_PATH);
          }, LEAVE_MS),
        leaveGameThenJoinFriendsWorld() {},
      },
      'zodired.gameplay.bedtime': {
        sleepingPlayerCount: 1,
        requiredSleepingPlayerCount: 3,
        remotePlayersCount: 3,
        isAbleToSleep: true,
        canChangeSleepSettings: false,
        chatAvailability: ChatAvailability.Normal,
        wakeUp: closeScreens,
      },
      'zodired.gameplay.localPlayerWeatherLightningFacet': { isLightning: false },
      'zodired.resourcePackOverrides': { lastUpdated: 1, definitions: [] },
    },
    controls: [controlGroup('Death', deathControls), controlGroup('Bed', bedControls)],
    screens: {
      '/gameplay/menu': { title: 'Game menu', button: 'Back', click: back },
      '/gameplay/chat': { title: 'Chat', button: 'Back', click: back },
      [LEFT_PATH]: {
        title: 'You have left the world',
        button: 'Play again',
        click() {
          live(true);
          history().replace(WORLD_PATH);
        },
      },
    },
  };
}
