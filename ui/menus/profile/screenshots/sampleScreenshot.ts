import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

const samples = Object.values(
  import.meta.glob<string>('../../../assets/screenshot-sample-*.png', { eager: true, import: 'default' }),
);

/** Which of the samples stands for a player. */
export function sampleIndex(playerId: string): number {
  let sum = 0;
  for (let index = 0; index < playerId.length; index += 1) sum += playerId.charCodeAt(index);
  return sum % samples.length;
}

/** A picture for players who feature none of their own, always the same for each. */
export const useSampleScreenshot = (playerId: Facet<string>): Facet<string> =>
  useFacetMap((id) => samples[sampleIndex(id)] ?? '', [], [playerId]);
