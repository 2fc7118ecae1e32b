/**
 * Holds the body size of each known entity kind, with health for creatures and slots for those
 * that carry items. Creatures are written as compact tuples and unfolded on lookup, while things
 * are stored in their final form. `entityTypeData` searches things first, then creatures, and
 * refuses names found in neither.
 */
export interface EntityTypeData {
  /** Health points; things without any can't be hurt. */
  readonly health?: number;
  readonly width: number;
  /**
   * Breathing puts the eyes at 0.85 of this, so a player 1.8 high has them 1.53 above its
   * location.
   */
  readonly height: number;
  readonly inventory?: { readonly size: number; readonly type: string };
}

/** Full health and body size (width, height) of creatures, by bare name. */
const CREATURES: Readonly<Record<string, readonly [health: number, width: number, height: number]>> = {
  armadillo: [12, 0.7, 0.65],
  axolotl: [14, 0.75, 0.42],
  bat: [6, 0.5, 0.9],
  bee: [10, 0.55, 0.5],
  blaze: [20, 0.5, 1.8],
  cat: [10, 0.48, 0.56],
  chicken: [4, 0.6, 0.8],
  cow: [10, 0.9, 1.3],
  donkey: [20, 1.4, 1.6],
  drowned: [20, 0.6, 1.9],
  goat: [10, 0.9, 1.3],
  horse: [20, 1.4, 1.6],
  husk: [20, 0.6, 1.9],
  iron_golem: [100, 1.4, 2.9],
  llama: [20, 0.9, 1.87],
  mule: [20, 1.4, 1.6],
  parrot: [6, 0.5, 1],
  phantom: [20, 0.9, 0.5],
  pig: [10, 0.9, 0.9],
  piglin: [16, 0.6, 1.9],
  pillager: [24, 0.6, 1.9],
  player: [20, 0.6, 1.8],
  polar_bear: [30, 1.3, 1.4],
  rabbit: [3, 0.67, 0.67],
  ravager: [100, 1.95, 2.2],
  salmon: [6, 0.5, 0.5],
  sheep: [8, 0.9, 1.3],
  silverfish: [8, 0.4, 0.3],
  slime: [16, 2.08, 2.08],
  sniffer: [14, 1.9, 1.75],
  spider: [16, 1.4, 0.9],
  squid: [10, 0.95, 0.95],
  strider: [20, 0.9, 1.7],
  trader_llama: [20, 0.9, 1.87],
  tropicalfish: [6, 0.4, 0.4],
  turtle: [30, 1.2, 0.4],
  vazerar: [20, 0.6, 1.8],
  villager_v2: [20, 0.6, 1.9],
  wandering_trader: [20, 0.6, 1.9],
  wolf: [8, 0.6, 0.8],
  zombie: [20, 0.6, 1.9],
};

/**
 * No entry here has health, which is what marks these kinds as things that can't be hurt.
 */
const THINGS: Readonly<Record<string, EntityTypeData>> = {
  boat: { width: 1.4, height: 0.45 },
  chest_minecart: { width: 0.98, height: 0.7, inventory: { size: 27, type: 'minecart_chest' } },
  hopper_minecart: { width: 0.98, height: 0.7, inventory: { size: 5, type: 'minecart_hopper' } },
  item: { width: 0.25, height: 0.25 },
  minecart: { width: 0.98, height: 0.7 },
  tnt_minecart: { width: 0.98, height: 0.7 },
  xp_orb: { width: 0.25, height: 0.25 },
};

/**
 * Takes a bare name; for example `cow` becomes health 10, width 0.9 and height 1.3.
 */
export function entityTypeData(name: string): EntityTypeData {
  const thing = THINGS[name];
  if (thing) return thing;
  const creature = CREATURES[name];
  // An unlisted kind stops with an error instead of getting a made-up size, so a new kind needs an
  // entry first.
  if (!creature) throw new Error(`The entity type "${name}" has no data yet`);
  const [health, width, height] = creature;
  const body = { health, width, height };
  // Only the player among the creatures has an inventory, and the tuples have no place for one, so
  // it is added here.
  return name === 'player' ? { ...body, inventory: { size: 36, type: 'inventory' } } : body;
}
