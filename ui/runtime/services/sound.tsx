import { createContext, type PropsWithChildren, useCallback, useContext, useMemo } from 'react';
import { soundFacet } from '../catalogue/runtimeServices';
import { useKeptCurrent } from '../facets/currentValue';
import { askGame } from '../facets/gameFacet';
import { useSharedFacet } from '../facets/sharedFacets';
import { NO_VALUE } from '../facets/values';

/** Starts a sound after `delay` ms and returns the function that stops it. */
export type PlaySound = (name: string, delay?: number, volume?: number, pitch?: number) => () => void;

interface SoundDriver {
  play: PlaySound;
}

/** Stands for "no sound" where a sound name is asked for; never sent to the game. */
export const SILENT_SOUND = 'silent';

export const PlaySoundContext = createContext<PlaySound>(() => () => {});

type PlayToEnd = (name: string | null | undefined, delay?: number, volume?: number, pitch?: number) => void;

const PlayToEndContext = createContext<PlayToEnd>(() => {});

export function SoundPlayProvider({ driver, children }: PropsWithChildren<{ driver: SoundDriver }>) {
  const { play } = driver;
  // once for the page: every control plays sounds
  const playToEnd = useCallback<PlayToEnd>(
    (name, delay = 0, volume = 1, pitch = 1) => {
      if (name && name !== SILENT_SOUND) play(name, delay, volume, pitch);
    },
    [play],
  );
  return (
    <PlaySoundContext value={play}>
      <PlayToEndContext value={playToEnd}>{children}</PlayToEndContext>
    </PlaySoundContext>
  );
}

export function SoundDriverProvider({ children }: PropsWithChildren) {
  const facet = useSharedFacet(soundFacet);
  useKeptCurrent(facet);
  // one for the page's life: every control plays sounds, and would be drawn anew, and heard again, for another
  const driver = useMemo<SoundDriver>(
    () => ({
      play: (name, delay = 0, volume = 1, pitch = 1) => {
        const sound = facet.get();
        let id: number | undefined;
        let timer: ReturnType<typeof setTimeout> | undefined;
        const start = () => {
          if (sound !== NO_VALUE) id = askGame('core.sound', () => sound.play(name, volume, pitch));
          else console.log('Trevane Sound driver not yet initialized while playing', name);
        };
        if (delay > 0) timer = setTimeout(start, delay);
        else start();
        return () => {
          clearTimeout(timer);
          if (sound === NO_VALUE) {
            console.log('Trevane Sound driver not yet initialized while stopping', name);
          } else if (id !== undefined && sound.isPlaying(id)) sound.fadeOut(id, 0);
        };
      },
    }),
    [facet],
  );
  return <SoundPlayProvider driver={driver}>{children}</SoundPlayProvider>;
}

/** For sounds that run to their end; a component that cuts its sound short takes `PlaySoundContext`. */
export const usePlaySound = (): PlayToEnd => useContext(PlayToEndContext);
