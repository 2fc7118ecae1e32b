/*
 * Joins the parts for death and for bedtime into one set of values, controls and screens, and adds
 * two plain screens whose Back button goes back in the router's history.
 */
import type { OwnScreens } from '../ownScreens';
import { bedtime } from './bedtime';
import { death } from './death';
import type { World } from './world';

/** A little world in which a player dies, respawns and goes to bed. */
export function gameplay(world: World) {
  const inDeath = death(world);
  const inBed = bedtime(world);
  // Reads the router only when called: while `gameplay` runs, the values of the world are still
  // being put together.
  const back = () => world.read('core.router').history.goBack();
  const screens: OwnScreens = {
    ...inDeath.screens,
    '/gameplay/menu': { title: 'Game menu', buttons: { Back: back } },
    '/gameplay/chat': { title: 'Chat', buttons: { Back: back } },
  };
  return {
    values: {
      ...inDeath.values,
      ...inBed.values,
      'zodired.resourcePackOverrides': { lastUpdated: 1, definitions: [] },
    },
    controls: [inDeath.controls, inBed.controls],
    screens,
  };
}
