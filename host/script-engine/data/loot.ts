/**
 * Lists what creatures drop and what piglins barter, as bare item names with a range for the
 * count. A creature's entries belong together, whereas bartering picks a single entry from its
 * list with equal chance, so each of the ten comes up one time in ten.
 */
export interface Loot {
  readonly item: string;
  /**
   * Zero where the item may be missing, as with a cow's leather.
   */
  readonly min: number;
  /**
   * Equals `min` where the count is fixed.
   */
  readonly max: number;
}

/** What creatures leave when they die, by bare name. */
export const LOOT: Readonly<Record<string, readonly Loot[]>> = {
  cow: [
    { item: 'beef', min: 1, max: 3 },
    { item: 'leather', min: 0, max: 2 },
  ],
  parrot: [{ item: 'feather', min: 1, max: 2 }],
  pig: [{ item: 'porkchop', min: 1, max: 3 }],
  sheep: [
    { item: 'mutton', min: 1, max: 2 },
    { item: 'white_wool', min: 1, max: 1 },
  ],
  spider: [
    { item: 'string', min: 0, max: 2 },
    { item: 'spider_eye', min: 0, max: 1 },
  ],
  zombie: [{ item: 'rotten_flesh', min: 0, max: 2 }],
};

/** What piglins give for gold. */
export const BARTERED: readonly Loot[] = [
  { item: 'blackstone', min: 8, max: 16 },
  { item: 'ender_pearl', min: 2, max: 4 },
  { item: 'fire_charge', min: 1, max: 1 },
  { item: 'gravel', min: 8, max: 16 },
  { item: 'iron_nugget', min: 10, max: 36 },
  { item: 'leather', min: 2, max: 4 },
  { item: 'obsidian', min: 1, max: 1 },
  { item: 'quartz', min: 5, max: 12 },
  { item: 'soul_sand', min: 2, max: 8 },
  { item: 'string', min: 3, max: 9 },
];
