/*
 * Runs the long operations of the whole game on fake time. Each test gets a new engine and world,
 * calls methods on a facet's record as a page would, moves the clock with `wait` and reads the
 * record again. The overlapping case and the moving progress depend on the exact lengths of these
 * waits.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { OperationState, TaskState } from '#runtime/catalogue/enums';
import type { FacetName, FacetValues } from '#runtime/catalogue/facetValues';
import { DuplicateWorldError, StartWorldResult } from '#runtime/catalogue/localWorlds';
import { PackErrorCode, PackType } from '#runtime/catalogue/templatesAndPacks';
import { GameEngine } from '../gameEngine';
import { everything } from './everything';
import { sampleVelkors } from './velkors/samples';
import { World } from './world';

const report = { spoken() {}, played() {}, telemetry() {}, did() {} };
let world: World;
let engine: GameEngine;

beforeEach(() => {
  // Comes first, so that timers set and times read while the game is built are already fake.
  vi.useFakeTimers();
  engine = new GameEngine();
  world = new World(engine);
  // The world must exist before `everything` can declare its endings there, and only then are
  // there values to start it with.
  world.start(everything(world, engine, report, () => {}).values);
  // Vitest calls a function returned from `beforeEach` after the test, which brings the real
  // timers back.
  return () => vi.useRealTimers();
});

/** The record that a page would hold now. */
const record = <N extends FacetName>(name: N) => engine.getFacet(name) as FacetValues[N];
/**
 * A step is 1000 ms, and the extra 100 ms carry the clock past its end: `wait(1)` moves it by 1100
 * ms, while `wait(0)` leaves 100 ms for answers that come soon.
 */
const wait = (steps: number) => vi.advanceTimersByTime(steps * 1000 + 100);

test('an operation ends once as the host has chosen, and then well again', () => {
  world.endings.choose('Copying a world', 'InsufficientDiskSpace');
  // Runs the same operation twice after a single choice: the second run shows that the first used
  // the choice up.
  const outcomes = [0, 1].map(() => {
    record('zodired.worldOperations').startDuplicateWorld('w1');
    wait(1);
    const { duplicateWorldTaskState, duplicateWorldError } = record('zodired.worldOperations');
    return [duplicateWorldTaskState, duplicateWorldError];
  });
  expect(outcomes).toEqual([
    [TaskState.FAILED, DuplicateWorldError.InsufficientDiskSpace],
    [TaskState.DONE, DuplicateWorldError.Ok],
  ]);
});

test('only the newer one of two overlapping operations ends', () => {
  const editor = () => record('zodired.worldEditor');
  const backup = () => record('zodired.worldStartup').backupThenStartLocalWorld;
  const velkor = () => record('zodired.velkorsStories.velkorData');
  // Begins three operations together and moves on by 600 ms, less than one step, so the next call
  // overlaps them.
  const begin = (id: string, velkorId: string) => {
    editor().loadWorld(id);
    backup().run(id);
    record('zodired.velkorsStories.actions').init(velkorId);
    wait(0.5);
  };
  begin('w1', '71');
  begin('w2', '72');
  // The clock is at 1200 ms. The first load, begun at 0, would have ended at 1000, yet the state
  // still says running: only the load begun at 600 counts.
  expect([editor().loadWorldTaskState, velkor().isFetchingVelkorWorld]).toEqual([TaskState.RUNNING, true]);
  // Another 500 ms lead to 1700, past the end of the second load at 1600.
  wait(0.4);
  expect([editor().currentWorldId, velkor().name]).toEqual(['w2', sampleVelkors[1]?.world.velkorName]);
  wait(2);
  expect(backup().state).toBe(OperationState.Completed);
  // Only 'w2' was copied. If the older backup had ended too, a 'Copy of Harbour Town' would be
  // among the first two.
  expect(
    record('zodired.localWorldList')
      .localWorlds.map(({ name }) => name)
      .slice(0, 2),
  ).toEqual(['Copy of The Long Valley', 'Harbour Town']);
});

test('a world that lacks packs starts once they are there', () => {
  const start = () => {
    record('zodired.worldStartup').startLocalWorld('w7');
    wait(1);
    return record('zodired.worldStartup');
  };
  const { startLocalWorldResult, missingPacksToStart, missingTemplateToStart } = start();
  expect(startLocalWorldResult).toBe(StartWorldResult.MissingDependencies);
  // Downloads just what the failed start reported, so the test also checks that the lists of
  // missing parts are complete: the second start succeeds only if nothing else is lacking.
  record('zodired.worldPackages').downloadPacks(
    'w7',
    missingPacksToStart.map(({ id }) => id),
  );
  wait(8);
  expect(record('zodired.worldPackages').packDownloadTaskState).toBe(TaskState.DONE);
  record('zodired.worldTemplateOperations').downloadWorldTemplate(missingTemplateToStart);
  wait(5);
  expect(record('zodired.worldTemplateOperations').downloadingTaskState).toBe(TaskState.DONE);
  expect(start().startLocalWorldResult).toBe(StartWorldResult.Ok);
});

test('the progress of a download moves', () => {
  record('zodired.resourcePacks').activate('tides', false);
  const progress = new Set<number>();
  // 32 rounds of 250 ms each, 150 from the steps and 100 from `wait`, make 8 seconds in all.
  for (let steps = 0; steps < 8; steps += 0.25) {
    wait(0.15);
    const { downloadProgress, importProgress } = record('zodired.resourcePacks');
    // The sum of both numbers moves in either phase, and the set keeps each different sum once, so
    // a progress that stood still would add nothing.
    progress.add(downloadProgress + importProgress);
  }
  expect(progress.size).toBeGreaterThan(10);
  const { lastActivatedPackId, activeTexturePacks } = record('zodired.resourcePacks');
  expect([lastActivatedPackId, activeTexturePacks[0]?.id]).toEqual(['tides', 'tides']);
});

test('some packs are switched on only after a question', () => {
  const { activatePack, continuePackActivation } = record('zodired.worldPackages');
  // The call answers with a warning and leaves the pack off; `continuePackActivation` then
  // switches it on without being told its id again.
  expect(activatePack('w1', 'gulls', PackType.Behavior, false)).toBe(PackErrorCode.PackDataWarning);
  const active = () => record('zodired.worldPackages').worldPacksData.activeBehaviorPacks.map(({ id }) => id);
  expect(active()).toEqual(['carts']);
  expect(continuePackActivation('w1')).toBeUndefined();
  wait(0);
  expect(active()).toEqual(['gulls', 'carts']);

  record('zodired.resourcePacks').activate('reefs', false);
  wait(0);
  const { prompt } = record('zodired.resourcePacks');
  // Here the question comes in the facet's `prompt` and not as the result of the call.
  expect(prompt).toMatchObject({ active: true, actions: [{ label: 'Activate both' }, { label: 'Cancel' }] });
  // Answers with the first action, 'Activate both', by its place in the list, given as text.
  prompt.handleAction('0');
  wait(0);
  expect(record('zodired.resourcePacks')).toMatchObject({
    lastActivatedPackId: 'reefs',
    prompt: { active: false },
  });
});
