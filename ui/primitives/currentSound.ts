import { currentValue } from '#runtime/facets/currentValue';
import { type FacetOr, useFacetEffect, useFacetWrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { usePlaySound } from '#runtime/services/sound';

export type SoundName = FacetOr<string | undefined>;

/** Plays what a sound property holds at the moment. */
export function usePlayCurrentSound(): (sound: SoundName) => void {
  const play = usePlaySound();
  return (sound) => {
    const name = currentValue(sound);
    if (name !== NO_VALUE) play(name);
  };
}

/** Plays the sound whenever the facet becomes true, and a new sound while it is. */
export function useSoundWhile(isPlaying: Facet<boolean>, name: SoundName): void {
  const play = usePlaySound();
  useFacetEffect(
    (isOn, sound) => {
      if (isOn) play(sound);
    },
    [play],
    [isPlaying, useFacetWrap(name)],
  );
}
