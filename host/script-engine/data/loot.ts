export interface Loot {
  readonly item: string;
  readonly min: number;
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
