/*
 * Checks the world through an engine, the way a page meets it: `listen` asks for a facet and
 * collects its records, and the tests write into these or call their methods. Fake timers hold
 * back what is scheduled until a test moves the clock. The first group runs with `answersLater` on
 * and off and expects the same records from both.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { GameMode, TaskState } from '#runtime/catalogue/enums';
import type { FacetName, FacetValues } from '#runtime/catalogue/facetValues';
import { GameEngine } from '../gameEngine';
import { everything } from './everything';
import { World } from './world';

const report = { spoken() {}, played() {}, telemetry() {}, did() {} };
let engine: GameEngine;
let names: string[];

/** What a page that uses the facet has been sent, in order. */
function listen<N extends FacetName>(name: N): FacetValues[N][] {
  const received: FacetValues[N][] = [];
  // Listens before it asks, or an answer that comes at once would be missed.
  engine.on(`facet:updated:${name}`, (value) => received.push(value));
  engine.trigger('facet:request', name, name, {});
  return received;
}

beforeEach(() => {
  vi.useFakeTimers();
  engine = new GameEngine();
  const world = new World(engine);
  const { values } = everything(world, engine, report, () => {});
  world.start(values);
  names = Object.keys(values);
  // Vitest runs the returned function after each test, so the real timers come back even when one
  // fails.
  return () => vi.useRealTimers();
});

describe.each([true, false])('a game that answers later: %s', (answersLater) => {
  beforeEach(() => {
    // Runs after the outer `beforeEach`, so the world has already started when the flag is set.
    engine.answersLater = answersLater;
  });

  test('every facet has its value from the first request on', () => {
    // Has to follow the number of facets that `everything` returns.
    expect(names).toHaveLength(129);
    for (const name of names) {
      const received = listen(name as FacetName);
      vi.advanceTimersByTime(0);
      expect(received, name).toHaveLength(1);
    }
  });

  test('a command changes the record it is called on at once, and new records follow', () => {
    const received = listen('zodired.worldStartup');
    vi.advanceTimersByTime(0);
    const [first] = received;
    first?.startLocalWorld('w1');
    // No time has passed yet. The record shows the change because its copy is refreshed when its
    // own command changes the state.
    expect(first?.startLocalWorldTaskState).toBe(TaskState.RUNNING);
    vi.advanceTimersByTime(1100);
    // The first record went out before the call and was refreshed in place, hence RUNNING twice:
    // the old record, the new one for the start, then the one for the end.
    expect(received.map((each) => each.startLocalWorldTaskState)).toEqual([
      TaskState.RUNNING,
      TaskState.RUNNING,
      TaskState.DONE,
    ]);
    expect(new Set(received).size).toBe(3);
  });

  test('what a page writes at any depth, even into an old record, joins the newest state', () => {
    const received = listen('zodired.createNewWorld');
    vi.advanceTimersByTime(0);
    const { general, advanced } = (received[0] as FacetValues['zodired.createNewWorld']).worldData;
    general.gameMode = GameMode.CREATIVE;
    vi.advanceTimersByTime(0);
    // `general` belongs to the first record, though a newer one is out by now. Its proxy still
    // writes into the state itself, where both edits meet.
    general.worldName = 'Fernwick';
    advanced.respawnRadius = '12';
    vi.advanceTimersByTime(0);
    expect(received.at(-1)).not.toBe(received[0]);
    expect(received.at(-1)?.worldData).toMatchObject({
      general: { gameMode: GameMode.CREATIVE, worldName: 'Fernwick' },
      advanced: { respawnRadius: '12' },
    });
  });
});

test('work that was cleared meanwhile does not end', () => {
  const received = listen('zodired.worldCloudSyncFacet');
  vi.advanceTimersByTime(0);
  received[0]?.syncWorld('w1');
  received[0]?.clearSyncWorldTaskState();
  // Two steps at the default `stepMs`, time enough for an end that was not called off to show.
  vi.advanceTimersByTime(2000);
  expect(received.at(-1)?.syncWorldTaskState).toBe(TaskState.IDLE);
});

test('a game that starts again forgets what its records have told of each other', () => {
  const world = new World(engine);
  // Values are built anew for each start, because the world keeps them as its states and edits
  // write into them. Used again, they would bring the old edits along.
  const start = () => world.start(everything(world, engine, report, () => {}).values);
  start();
  world.change('zodired.resourcePacks', (packs) => {
    packs.activeBehaviorPacks = packs.availableBehaviorPacks;
  });
  start();
  const received = listen('zodired.createNewWorld');
  vi.advanceTimersByTime(0);
  expect(received[0]?.worldData.achievementsDisabled).toBe(false);
  expect(received[0]?.checkIfUserHasChangedSettings()).toBe(false);
});

test('a world that was not made is forgotten once the player has left its screen', () => {
  const [router, creation] = [listen('core.router'), listen('zodired.createNewWorld')];
  vi.advanceTimersByTime(0);
  const history = router[0]?.history;
  // Makes a move, lets the changes go out and gives the newest name; without a move it only reads.
  const nameAfter = (go?: () => void) => {
    go?.();
    vi.advanceTimersByTime(0);
    return creation.at(-1)?.worldData.general.worldName;
  };
  const first = nameAfter();
  history?.push('/create-new-world/general');
  (creation[0] as FacetValues['zodired.createNewWorld']).worldData.general.worldName = 'Fernwick';
  // The seeds lie under the same path as the other creation screens, so the name outlives going
  // there and back. Only the last step back leaves that path and restores the first name.
  expect(nameAfter(() => history?.push('/create-new-world/seed-templates'))).toBe('Fernwick');
  expect(nameAfter(() => history?.goBack())).toBe('Fernwick');
  expect(nameAfter(() => history?.goBack())).toBe(first);
});
