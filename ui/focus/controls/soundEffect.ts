import { type FacetOr, useFacetEffect, useFacetRef, useFacetWrap } from '../../runtime/facets/hooks';
import { useLatestCallback } from '../../runtime/facets/latestCallback';
import type { Facet } from '../../runtime/facets/values';
import { usePlaySound } from '../../runtime/services/sound';

export type SoundName = FacetOr<string | undefined>;

/** Plays the sound, if there is one. */
export function useSoundEffect(name: SoundName): () => void {
  const play = usePlaySound();
  const current = useFacetRef(useFacetWrap(name), undefined);
  return () => play(current.current);
}

/** Plays the sound whenever the facet becomes true, and a new sound while it is. */
export function useSoundWhile(isPlaying: Facet<boolean>, name: SoundName): void {
  // the player function changes with the game's sound settings, and must not repeat the sound then
  const play = useLatestCallback(usePlaySound());
  useFacetEffect(
    (isOn, sound) => {
      if (isOn) play(sound);
    },
    [play],
    [isPlaying, useFacetWrap(name)],
  );
}
