import { useContext, useRef } from 'react';
import { type FacetOr, useFacetEffect, useFacetWrap } from '#runtime/facets/hooks';
import { PlaySoundContext, SILENT_SOUND } from '#runtime/services/sound';

interface SoundEffectProps {
  autoplay: FacetOr<boolean>;
  eventName: FacetOr<string>;
  /** In milliseconds. */
  delay?: number;
  disabled?: boolean;
  /** Cuts the sound short when it no longer applies. */
  cancellable?: boolean;
}

/** Plays a sound whenever its settings change to "play"; never for those that it starts with. */
export function SoundEffect({
  autoplay,
  eventName,
  delay = 0,
  disabled = false,
  cancellable = false,
}: SoundEffectProps) {
  const play = useContext(PlaySoundContext);
  const isFirst = useRef(true);
  useFacetEffect(
    (isPlaying, name) => {
      const isSilent = isFirst.current || disabled || !isPlaying || name === SILENT_SOUND;
      isFirst.current = false;
      if (isSilent) return undefined;
      const stop = play(name, delay);
      return cancellable ? stop : undefined;
    },
    [play, delay, disabled, cancellable],
    [useFacetWrap(autoplay), useFacetWrap(eventName)],
  );
  return null;
}
