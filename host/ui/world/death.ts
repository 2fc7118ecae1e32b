/*
 * Runs the player's death, the respawn and the way out of the world. `die` marks the player dead
 * and pushes the death screen; the page then calls `respawn` or one of the leaving functions from
 * the facet values. A respawn takes two timeouts, one for the player and a later one for the
 * screens. The flags at the top of `death` are shared by these steps and the controls, and are not
 * visible to the page.
 */
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { type Control, controlGroup } from '../controls';
import type { OwnScreens } from '../ownScreens';
import { enterWorld } from './enterWorld';
import { stateOf } from './stateOf';
import type { World } from './world';
import { closeScreens, WORLD_PATH } from './worldView';

type DeathValues = Pick<
  FacetValues,
  | 'zodired.gameplay.playerRespawn'
  | 'zodired.gameplay.playerDeathInfo'
  | 'zodired.gameplay.immediateRespawn'
  | 'zodired.gameplay.activeLevelHardcoreMode'
  | 'zodired.gameplay.leaveGame'
>;

const LEFT_PATH = '/left';
const RESPAWN_MS = 1200;
/** The world stays behind the fading death screen for a moment. */
const FADE_MS = 900;
const LEAVE_MS = 1500;
/** So many requests it takes to wake a slow game. */
const SLOW_REQUESTS = 3;

const causes = {
  Lava: '§6Robin§r took a bath in lava',
  Fall: '§6Robin§r looked up while walking down',
  Hunger: '§6Robin§r forgot to have breakfast',
  'A long story':
    '§6Robin§r was chased by §cseven hungry wolves§r over the hills, through the swamp and into a cave that had no way out',
  'Words without end': `§6Robin§r fell from ${'Llanfairpwllgwyngyllgogerychwyrndrobwllllantysiliogogogoch '.repeat(12)}`,
};

/** How a player dies, respawns or leaves the world. */
export function death(world: World): { values: DeathValues; controls: Node; screens: OwnScreens } {
  // Read at the moment of death, so a new choice changes the next death and not the text already
  // shown.
  let cause: string = causes.Lava;
  let isSlow = false;
  let requests = 0;
  let isRespawning = false;

  const player = stateOf(world, 'zodired.gameplay.playerRespawn');
  const info = stateOf(world, 'zodired.gameplay.playerDeathInfo');
  const level = stateOf(world, 'zodired.gameplay.activeLevelHardcoreMode');
  const rule = stateOf(world, 'zodired.gameplay.immediateRespawn');

  const die = () => {
    // The player is alive again 0.9 seconds before the death screen closes. Dying in that gap is
    // refused, or the pending timeout would close the new death screen.
    if (isRespawning || !world.read('zodired.gameplay.playerRespawn').isAlive) return;
    // Each death counts its requests from the start.
    requests = 0;
    closeScreens(world);
    player.set({ isAlive: false });
    info.set({ deathInfo: cause });
    world.read('core.router').history.push('/gameplay/death');
  };

  const respawn = () => {
    requests += 1;
    // In a slow game requests one and two are only counted, and the third starts the respawn.
    // Further requests are ignored while one is under way, so the timeouts are never doubled.
    if (isRespawning || (isSlow && requests < SLOW_REQUESTS)) return;
    isRespawning = true;
    // Alive after 1200 ms, screens closed after 2100.
    setTimeout(() => player.set({ isAlive: true }), RESPAWN_MS);
    setTimeout(() => {
      // Reset together with the closing, so the player can die again from then on.
      isRespawning = false;
      closeScreens(world);
    }, RESPAWN_MS + FADE_MS);
  };

  const leave = () => {
    closeScreens(world);
    // Replaces the current entry, so going back doesn't lead from the farewell to the entry it
    // replaced.
    world.read('core.router').history.replace(LEFT_PATH);
  };

  // Leaving may have happened from the death screen, so the player has to be made alive here too,
  // without the delays of a respawn.
  const comeBack = () => {
    player.set({ isAlive: true });
    world.read('core.router').history.replace(WORLD_PATH);
  };

  const choose = (text: string) => () => {
    cause = text;
  };
  const controls: Control[] = [
    {
      label: 'Cause',
      options: Object.fromEntries(Object.entries(causes).map(([name, text]) => [name, choose(text)])),
    },
    { label: 'Only one life', toggle: (isHardcoreMode) => level.set({ isHardcoreMode }) },
    { label: 'Respawn at once', toggle: (immediateRespawn) => rule.set({ immediateRespawn }) },
    {
      label: 'Slow game',
      toggle: (on) => {
        isSlow = on;
      },
    },
    { label: 'Die', click: die },
  ];

  return {
    values: {
      'zodired.gameplay.playerRespawn': { isAlive: true, respawn },
      'zodired.gameplay.playerDeathInfo': { deathInfo: '' },
      'zodired.gameplay.immediateRespawn': { immediateRespawn: false },
      'zodired.gameplay.activeLevelHardcoreMode': { isHardcoreMode: false },
      'zodired.gameplay.leaveGame': {
        // `void` drops the timer's id, so the page gets no result from the call.
        leaveGame: () => void setTimeout(leave, LEAVE_MS),
        leaveGameThenJoinFriendsWorld: (id) => world.later(1.5, () => enterWorld(world, id)),
      },
    },
    controls: controlGroup('Death', controls),
    screens: {
      [LEFT_PATH]: { title: 'You have left the world', buttons: { 'Play again': comeBack } },
    },
  };
}
