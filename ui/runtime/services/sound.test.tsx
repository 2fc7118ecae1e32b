/*
 * Follows one sound provider through its life: before the game has a sound facet, with a fake one
 * that records its calls, and with a broken one. Fake timers make the delays exact. Ids come from
 * the order of starts, so the expected fades tell which sound was stopped.
 */
import { useContext } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { testEngine } from '../../../host/testing/engine';
import { showWithEngine } from '../../../host/testing/showWithEngine';
import { type PlaySound, PlaySoundContext, SILENT_SOUND, SoundDriverProvider, usePlaySound } from './sound';

afterEach(() => void vi.useRealTimers());

test('sounds start after their delay and can be stopped before and after that', () => {
  vi.useFakeTimers();
  let play: PlaySound = () => () => {};
  let playToEnd: ReturnType<typeof usePlaySound> = () => {};
  let renders = 0;
  function Control() {
    renders += 1;
    play = useContext(PlaySoundContext);
    playToEnd = usePlaySound();
    return null;
  }
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  showWithEngine(
    <SoundDriverProvider>
      <Control />
    </SoundDriverProvider>,
  );
  // Without a driver both starting and stopping must log and return instead of throwing.
  play('early')();
  expect(log.mock.calls).toEqual([
    ['Trevane Sound driver not yet initialized while playing', 'early'],
    ['Trevane Sound driver not yet initialized while stopping', 'early'],
  ]);

  const playing = new Set<number>();
  const started: unknown[] = [];
  const faded: unknown[] = [];
  testEngine.setFacet('core.sound', {
    play: (...sound: unknown[]) => {
      // `push` returns the new length, so the id is the index in `started`. The first id is 0,
      // which catches a stop function that takes 0 for "no id".
      playing.add(started.push(sound) - 1);
      return started.length - 1;
    },
    isPlaying: (id: number) => playing.has(id),
    fadeOut: (id: number, time: number) => {
      faded.push([id, time]);
      playing.delete(id);
    },
  });
  // every control plays sounds, and none is drawn anew for it
  expect(renders).toBe(1);
  const stop = play('random.click');
  stop();
  // The second stop finds the sound no longer playing and must not fade it again.
  stop();
  expect(faded).toEqual([[0, 0]]);

  const stopLate = play('late', 250, 0.5, 2);
  const stopNever = play('never', 250);
  // Stopped before its 250 ms are over, this sound has no id yet: its timer is cleared, and
  // nothing starts or fades.
  stopNever();
  // Of these names only "hover" may reach the game. It has no delay, so it starts at once and
  // comes before "late" in the list.
  for (const name of ['', undefined, SILENT_SOUND, 'hover']) playToEnd(name);
  vi.advanceTimersByTime(249);
  expect(started).toHaveLength(2);
  vi.advanceTimersByTime(1);
  expect(started).toEqual([
    ['random.click', 1, 1],
    ['hover', 1, 1],
    ['late', 0.5, 2],
  ]);
  // "late" started third and has id 2.
  stopLate();
  expect(faded).toEqual([
    [0, 0],
    [2, 0],
  ]);

  // whoever plays a sound has more to do than that
  testEngine.setFacet('core.sound', {});
  // The driver has no `play` now, so the call fails; the failure must end as a warning and not
  // reach the caller.
  playToEnd('random.click');
  expect(console.warn).toHaveBeenLastCalledWith(expect.stringContaining('while using facet core.sound'));
});
