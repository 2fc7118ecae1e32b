interface BreedingData {
  readonly food: string;
  /** Laid instead of a baby. */
  readonly egg?: string;
}

/** What animals breed on, by bare name. */
export const BREEDING: Readonly<Record<string, BreedingData>> = {
  axolotl: { food: 'tropical_fish_bucket' },
  cow: { food: 'wheat' },
  goat: { food: 'wheat' },
  sheep: { food: 'wheat' },
  sniffer: { food: 'torchflower_seeds', egg: 'sniffer_egg' },
};
