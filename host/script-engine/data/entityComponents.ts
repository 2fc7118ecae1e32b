/** Components by bare id, each with its own properties. */
export type Components = Readonly<Record<string, object>>;

/** How far a creature turns in a tick, in degrees. */
const TURN = { maxTurn: 30 };

/** How creatures get about, by bare name; all others walk. */
const MOVEMENTS: Readonly<Record<string, Components>> = {
  axolotl: { 'movement.amphibious': { maxTurn: 15 } },
  bee: { 'movement.hover': TURN },
  drowned: { 'movement.generic': TURN },
  parrot: { 'movement.fly': TURN },
  phantom: { 'movement.glide': { ...TURN, startSpeed: 0.1, speedWhenTurning: 0.2 } },
  rabbit: { 'movement.skip': TURN },
  salmon: { 'movement.sway': { ...TURN, swayAmplitude: 0, swayFrequency: 0.5 } },
  // Slimes turn between jumps.
  slime: { 'movement.jump': { maxTurn: 0.42 } },
  tropicalfish: { 'movement.sway': { ...TURN, swayAmplitude: 0, swayFrequency: 0.5 } },
  turtle: { 'movement.amphibious': { maxTurn: 5 } },
};
const WALKING: Components = { 'movement.basic': TURN };

const POISON = { amplifier: 0, chance: 1, duration: 20000, name: 'potion.poison' };

/** What else some kinds have from the start. */
const OWN: Readonly<Record<string, Components>> = {
  bee: { flying_speed: { value: 0.15 } },
  blaze: { fire_immune: {} },
  chest_minecart: { is_stackable: {} },
  hopper_minecart: { is_stackable: {} },
  llama: { strength: { value: 3, max: 5 } },
  minecart: { is_stackable: {} },
  parrot: {
    healable: {
      forceUse: true,
      getFeedItems: () => [{ item: 'brickmoor:cookie', healAmount: 0, getEffects: () => [POISON] }],
    },
  },
  sheep: { color: {} },
  spider: { can_climb: {} },
  strider: { fire_immune: {}, lava_movement: { defaultValue: 0.32 } },
  tnt_minecart: { is_stackable: {} },
  trader_llama: { strength: { value: 3, max: 5 } },
};

export const creatureComponentsOf = (name: string): Components => ({
  ...(MOVEMENTS[name] ?? WALKING),
  movement: {},
  is_hidden_when_invisible: {},
});

export const ownComponentsOf = (name: string): Components => OWN[name] ?? {};

interface Growth {
  /** By what part of its childhood each food brings the young on. */
  readonly food: Readonly<Record<string, number>>;
  readonly drops?: readonly string[];
  /** What is left of the food. */
  readonly rest?: string;
}

/** Seconds of a childhood. */
const CHILDHOOD = 1200;

const GROWTH: Readonly<Record<string, Growth>> = {
  axolotl: { food: { tropical_fish_bucket: 0.1 }, rest: 'brickmoor:water_bucket' },
  horse: { food: { wheat: 1 / 60, sugar: 0.025, hay_block: 0.15, apple: 0.05 } },
  turtle: { food: { seagrass: 0.1 }, drops: ['brickmoor:turtle_shell_piece'] },
};

/** Young animals are half as big as their parents, or this big. */
const YOUNG_SCALES: Readonly<Record<string, number>> = { rabbit: 0.4 };

/** What an animal has for as long as it is young. */
export function youngComponentsOf(name: string): Components {
  const { food = {}, drops = [], rest = '' } = GROWTH[name] ?? {};
  return {
    is_baby: {},
    scale: { value: YOUNG_SCALES[name] ?? 0.5 },
    ageable: {
      duration: CHILDHOOD,
      growUp: { eventName: 'brickmoor:ageable_grow_up' },
      transformToItem: rest,
      getDropItems: () => [...drops],
      getFeedItems: () =>
        Object.entries(food).map(([item, growth]) => ({ item: `brickmoor:${item}`, growth })),
    },
  };
}
