import { bare } from '../server/identifiers';
import { ItemStack } from '../server/itemStack';
import { standingPoint } from '../server/vector';
import { exchange } from './itemActions';
import { placeFor } from './placing';
import type { Rule } from './rule';

/** What is caught in which bucket, by bare names. */
const CATCHES: Readonly<Record<string, string>> = {
  axolotl: 'axolotl_bucket',
  salmon: 'salmon_bucket',
  tropicalfish: 'tropical_fish_bucket',
};

/** What a full bucket leaves, and who swims in it. */
function contentsOf(bucket: string): { readonly liquid: string; readonly animal?: string } | undefined {
  if (bucket === 'lava_bucket') return { liquid: 'lava' };
  if (bucket === 'water_bucket') return { liquid: 'water' };
  const animal = Object.keys(CATCHES).find((kind) => CATCHES[kind] === bucket);
  return animal === undefined ? undefined : { liquid: 'water', animal };
}

/** Buckets that are emptied, and water buckets that catch what swims. */
export const buckets: Rule = {
  interactWithEntity(use) {
    const { entity, stack } = use;
    const bucket = CATCHES[entity.kind];
    if (bucket === undefined || stack?.typeId !== 'brickmoor:water_bucket') return undefined;
    const full = new ItemStack(bucket);
    full.memory.isCatch = true;
    exchange(use, full);
    entity.remove();
    return true;
  },

  useItemOnBlock(use) {
    const { stack } = use;
    const contents = contentsOf(bare(stack?.typeId ?? ''));
    if (!contents) return undefined;
    const { animal, liquid } = contents;
    const place = placeFor(use);
    if (!place) return false;
    const { dimension, location } = place;
    const evaporates = liquid === 'water' && dimension.id === 'brickmoor:nether';
    if (!evaporates) place.setType(liquid);
    if (animal) {
      // Who was caught comes back; a bucket that nobody filled brings a new one.
      dimension.spawnEntity(animal, standingPoint(location), stack?.memory.isCatch ? 'Loaded' : 'Spawned');
    }
    exchange(use, 'bucket');
    return true;
  },
};
