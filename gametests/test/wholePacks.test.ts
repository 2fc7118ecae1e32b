/*
 * Runs the tests of both packs in three kinds of world: one that follows the game's rules, one
 * without rules, and one with a single fault. The expectation groups are merged into lookups by
 * test name, and a test not listed there must plainly succeed. This shows both that the tests pass
 * when they should and that they notice when something is wrong.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { gameRules } from '../../host/script-engine/rules/gameRules';
import { isInLiquid } from '../../host/script-engine/rules/motion';
import type { Rule } from '../../host/script-engine/rules/rule';
import { distance, floor } from '../../host/script-engine/server/vector';
import { runTest } from '../../host/script-engine/server-gametest/runTest';
import { components } from './expectations/components';
import { creatures } from './expectations/creatures';
import { effects } from './expectations/effects';
import { redstone } from './expectations/redstone';
import { runner } from './expectations/runner';
import { survival } from './expectations/survival';
import { type GameTest, gameTestNamed, gameTests } from './packs';

const groups = [runner, effects, survival, redstone, components, creatures];
/**
 * Groups without outcomes add nothing. If two groups named the same test, the later one would win.
 */
const outcomes = Object.assign({}, ...groups.map((group) => group.outcomes));
const inertSuccesses = Object.assign({}, ...groups.map((group) => group.inertSuccesses));
const faults = groups.flatMap((group) => group.faults ?? []);

const named = gameTests.map((gameTest): [string, GameTest] => [
  `${gameTest.registration.className}:${gameTest.registration.testName}`,
  gameTest,
]);

// Test bodies write to the console.
beforeEach(() => {
  for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockReturnValue();
});
afterEach(() => {
  vi.restoreAllMocks();
});

/** Tests that spawn somebody inside a wall fail. */
const walls: Rule = {
  entityCreated({ typeId, dimension, location }) {
    // The location is rounded down to find the block that the entity stands in.
    const { type, solidSpan } = dimension.permutationAt(floor(location));
    if (solidSpan?.[1] === 1) throw new Error(`${typeId} is spawned inside ${type.id}`);
  },
};

const SWIMMERS = /^(axolotl|salmon|tropicalfish)$/;
const REACH = 3;

/** Who lives in water doesn't stay where it is put on land, and players can't touch what is far away. */
const restless: Rule = {
  tick({ entities, tick }) {
    for (const entity of entities) {
      // The heading turns slowly, with a full circle in about 126 ticks, so a stranded swimmer
      // wanders instead of leaving in a straight line.
      const heading = { x: Math.sin(tick / 20), y: 0, z: Math.cos(tick / 20) };
      if (SWIMMERS.test(entity.kind) && !isInLiquid(entity)) entity.goal = { heading };
    }
  },
  // Undefined leaves the answer to the rules that follow, while false refuses the touch. A
  // distance of exactly 3 is still within reach.
  interactWithEntity: ({ player, entity }) =>
    distance(player.location, entity.location) > REACH ? false : undefined,
};

describe('in a world that behaves', () => {
  it.each(named)('%s ends as it should', async (_name, { registration, structure }) => {
    // The two strict rules come first, so they can object or answer before the game's rules do.
    const { result, message } = await runTest(registration, structure, [walls, restless, ...gameRules]);
    expect({ result, message }).toEqual(
      outcomes[registration.testName] ?? { result: 'success', message: '' },
    );
  });
});

describe('in a world where nothing happens', () => {
  it.each(named)('%s notices', async (_name, { registration, structure }) => {
    const { result } = await runTest(registration, structure, []);
    // Works both ways: an unlisted test that succeeds is an error, and so is a listed one that no
    // longer does.
    expect(result === 'success').toBe(registration.testName in inertSuccesses);
  });
});

describe('in a world with a fault', () => {
  it.each(faults.map((fault): [string, typeof fault] => [fault.test, fault]))(
    '%s says what is wrong',
    async (_name, { test, first = {}, last = {}, message }) => {
      const { registration, structure } = gameTestNamed(test);
      // The fault encloses the game's rules, which lets it either answer ahead of them or alter
      // what they did.
      const outcome = await runTest(registration, structure, [first, ...gameRules, last]);
      // Checked apart from the message, so that a success can't slip through.
      expect(outcome.result).not.toBe('success');
      expect(outcome.message).toBe(message);
    },
  );
});
