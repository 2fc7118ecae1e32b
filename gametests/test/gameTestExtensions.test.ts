/*
 * Checks the helper classes of the two packs, mainly through the messages that reach the author of
 * a failing test. Most cases hand a body to `run`, which registers it as a game test, runs it in
 * an empty five-block cube and returns the message it ended with. Helpers that need only the
 * direction of a test get a small stub instead. Rules are passed in just where a case needs
 * entities with special components.
 */
import { ItemStack } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { describe, expect, it } from 'vitest';
import type { Rule } from '../../host/script-engine/rules/rule';
import { registerAsync, takeRegistrations } from '../../host/script-engine/server-gametest/registration';
import { runTest } from '../../host/script-engine/server-gametest/runTest';
import { GameTestExtensions as SecondPackExtensions } from '../zodired_gametest_v2/src/scripts/GameTestExtensions';
import { GameTestExtensions } from '../zq_gametest/src/scripts/GameTestExtensions';

/**
 * Lies inside the cube that `run` provides, so that entities and blocks can be placed there.
 */
const AT = { x: 1, y: 1, z: 1 };

/** What comes of a test with this body: an empty message for success. */
async function run(body: (test: Test) => unknown, rules: readonly Rule[] = []): Promise<string> {
  // The success comes after the body has been awaited, so an error thrown in the body ends the
  // test first and its message is what `run` returns.
  registerAsync('Extensions', 'body', async (test) => {
    await body(test);
    test.succeed();
  });
  // Taking the registration straight away keeps it from being picked up by the next call of `run`.
  const [registration] = takeRegistrations();
  if (!registration) throw new Error('Nothing is registered');
  const { message } = await runTest(
    registration,
    { size: { x: 5, y: 5, z: 5 }, blocks: [], entities: [] },
    rules,
  );
  return message;
}

/**
 * Answers the question for the direction and nothing else; a helper that calls another method of
 * the test would throw a TypeError.
 */
const facing = (direction: string): Test => ({ getTestDirection: () => direction }) as unknown as Test;

/**
 * The line breaks and labels are part of what is compared, so this has to change together with the
 * helpers' wording.
 */
const mismatch = (expected: string, actual: string) =>
  `An exception was thrown, but did not match the expected exception\nExpected: ${expected}\nActual: ${actual}`;

/**
 * Returns a function that throws when called, not at once, so the table of cases can be built
 * without failing. It accepts values that are not errors too.
 */
const raise = (error: unknown) => () => {
  throw error;
};

describe('tolerances', () => {
  // The first two rows bracket the default tolerance: a gap of 0.005 is near, 0.02 is not. In the
  // third row the gap is 0.25, exactly the tolerance, and that does not count as near.
  it.each([
    [1, 1.005, undefined, true],
    [1, 1.02, undefined, false],
    [0.5, 0.25, 0.25, false],
  ])('isNear of %s and %s with tolerance %s', (a, b, tolerance, isNear) => {
    expect(GameTestExtensions.isNear(a, b, tolerance)).toBe(isNear);
  });

  it('measures vectors by the length of their difference', () => {
    const zero = { x: 0, y: 0, z: 0 };
    expect(GameTestExtensions.isNearVec(zero, { x: 0, y: 0, z: 0.0005 })).toBe(true);
    // Each axis differs by 0.0008 only, but the length is about 0.00113. Together with the 0.0005
    // above, this encloses the default tolerance for vectors.
    expect(GameTestExtensions.isNearVec(zero, { x: 0.0008, y: 0, z: 0.0008 })).toBe(false);
  });
});

describe('directions', () => {
  it.each([
    ['Down', 0, 0],
    ['Up', 1, 1],
    ['North', 4, 2],
    ['East', 5, 5],
    ['South', 2, 3],
    ['West', 3, 4],
  ] as const)('%s has its codes', (direction, multiFace, face) => {
    // The codes are expected whatever way the test faces, so one fixed direction is enough.
    const extensions = new GameTestExtensions(facing('South'));
    expect(extensions.getMultiFaceDirection(direction)).toBe(multiFace);
    expect(extensions.getFacingDirection(direction)).toBe(face);
  });

  // Up still yields a code of -1 in the list, so the helper returns normally there and the failure
  // shows in the outcome of the test.
  it('knows vines on the four sides only', async () => {
    const codes: number[] = [];
    const message = await run((test) => {
      const extensions = new GameTestExtensions(test);
      for (const direction of ['South', 'West', 'North', 'East', 'Up'] as const) {
        codes.push(extensions.getVineDirection(direction));
      }
    });
    expect(codes).toEqual([0, 1, 2, 3, -1]);
    expect(message).toBe('Unexpected direction passed to getVineDirection');
  });

  // Angles are turned by the facing of the test and wrapped into the range from -180 up to, but
  // not including, 180. Facing East takes off 90 degrees, so -100 becomes -190 and then 170.
  // Facing North turns 0 into -180, not 180.
  it.each([
    ['South', 0, 0, [1, 2, 3]],
    ['East', -90, -180, [1, 2, -3]],
    ['East', -100, 170, [1, 2, -3]],
    ['West', 0, 90, [-1, 2, 3]],
    ['North', 0, -180, [-1, 2, -3]],
  ])('a test that faces %s turns %s degrees to %s', (direction, angle, turned, volume) => {
    const extensions = new GameTestExtensions(facing(direction));
    const given = { x: 1, y: 2, z: 3 };
    expect(extensions.rotateAngle(angle)).toBe(turned);
    // The volume is changed in place and handed back as the same object, so callers lose the
    // values they passed in.
    expect(extensions.rotateVolume(given)).toBe(given);
    expect(Object.values(given)).toEqual(volume);
  });

  it('takes four blocks each way for the test', async () => {
    const found: boolean[] = [];
    await run((test) => {
      // Along x, 3 is the last place inside and 4 is already outside, although the cube is five
      // blocks wide; -1 tests the near side.
      for (const x of [3, 4, -1]) {
        const place = test.worldBlockLocation({ x, y: 3, z: 3 });
        found.push(new GameTestExtensions(test).isLocationInTest(place));
      }
    });
    expect(found).toEqual([true, false, false]);
  });
});

// The same cases go through three helpers: one for plain functions, one for asynchronous ones, and
// one that also accepts success. An expected text may be just a part of the real one, as `such` is
// of `no such block`.
describe('expected errors', () => {
  it.each([
    ['a text with the expected one', raise('no such block'), 'such', ''],
    ['an error with the expected text', raise(new Error('no such block')), 'such', ''],
    ['any error when no text is expected', raise(new Error('whatever')), undefined, ''],
    ['another text', raise('a'), 'b', mismatch('b', 'a')],
    ['an error with another message', raise(new Error('a')), 'b', mismatch('b', 'a')],
    ['an error without a text', raise(new Error('')), 'b', mismatch('b', '')],
    ['something that is no error', raise(7), 'b', mismatch('b', 'Unknown Exception')],
    ['nothing', () => {}, 'b', 'It did not throw'],
  ])('%s', async (_name, action, expected, message) => {
    expect(
      await run((test) => new GameTestExtensions(test).expectThrow(action, 'It did not throw', expected)),
    ).toBe(message);
    // The async wrapper turns a throw into a rejected promise, which is the form that the
    // asynchronous helpers have to handle.
    const later = async () => action();
    expect(
      await run((test) => new GameTestExtensions(test).expectThrowAsync(later, 'It did not throw', expected)),
    ).toBe(message);
    // Here an action that does not throw is fine, so the one message about a missing error becomes
    // an empty one.
    expect(
      await run((test) => new GameTestExtensions(test).expectSuccessOrThrowKnownErrorAsync(later, expected)),
    ).toBe(message === 'It did not throw' ? '' : message);
  });
});

describe('items', () => {
  it('gives to the first free slot and selects the slot asked for', async () => {
    const message = await run((test) => {
      const player = test.spawnSimulatedPlayer(AT);
      const cart = test.spawn('chest_minecart', AT);
      const extensions = new GameTestExtensions(test);
      // Three stones are given with slot 5 asked for. They land in slot 0, the first free one, and
      // the 5 decides only which slot is selected.
      extensions.giveItem(player, 'stone', 3, 5);
      // A cart has a container but no selected slot, so this call shows that the helper copes with
      // both kinds of owner.
      extensions.giveItem(cart, 'stone', 3, 5);
      test.assert(player.selectedSlotIndex === 5, 'slot 5 is selected');
      for (const owner of [player, cart]) {
        const container = owner.getComponent('inventory')?.container;
        test.assert(container?.getItem(0)?.amount === 3, 'the stack lies in slot 0');
      }
    });
    expect(message).toBe('');
  });

  it('puts a stack into the slot asked for and selects nothing', async () => {
    const message = await run((test) => {
      const player = test.spawnSimulatedPlayer(AT);
      const container = player.getComponent('inventory')?.container;
      // Slot 5 is filled beforehand: finding stone there afterwards proves that the stack was
      // replaced, not moved to a free slot.
      container?.setItem(5, new ItemStack('dirt', 60));
      new SecondPackExtensions(test).giveItemToPlayer(player, 'stone', 3, 5);
      test.assert(container?.getItem(5)?.typeId === 'brickmoor:stone', 'the stack replaced the other');
      test.assert(player.selectedSlotIndex === 0, 'slot 0 stays selected');
    });
    expect(message).toBe('');
  });
});

describe('entities', () => {
  it('spawns adults only, and leaves no baby behind', async () => {
    // Starts at a value that no count can have, so the final check also proves that the count was
    // taken.
    let left = -1;
    const message = await run(
      (test) => {
        // The helper is expected to throw. The finally block counts the pigs while the test is
        // still running, and the error then travels on to become the message.
        try {
          GameTestExtensions.spawnAdult(test, 'pig', AT);
        } finally {
          left = test.getDimension().getEntities({ type: 'pig' }).length;
        }
      },
      [{ entityCreated: (entity) => entity.addComponent('is_baby') }],
    );
    // The rule marks each new entity as a baby, so the spawn can't yield an adult.
    expect(message).toBe('Attempted to spawn an adult pig but baby was spawned instead');
    expect(left).toBe(0);
  });

  // The rule adds the breathable component when the pig is created, before the helper needs it.
  it('leaves an entity one point of health and no air', async () => {
    const message = await run(
      (test) => {
        const pig = test.spawn('pig', AT);
        new GameTestExtensions(test).makeAboutToDrown(pig);
        test.assert(pig.getComponent('health')?.currentValue === 1, 'one point is left');
        test.assert(pig.getComponent('breathable')?.airSupply === 0, 'no air is left');
      },
      [{ entityCreated: (entity) => entity.addComponent('breathable') }],
    );
    expect(message).toBe('');
  });
});

describe('messages', () => {
  // Mind the order of arguments: the JSON and vector helpers take the actual value first, the
  // number helper takes the expected one first. The number helper also indents its lines with
  // tabs.
  it.each<[string, (test: Test) => void]>([
    [
      'm\nExpected: {"a":1}\nActual: {"a":2}',
      (test) => new GameTestExtensions(test).assertJsonEqual({ a: 2 }, { a: 1 }, 'm'),
    ],
    [
      'm\nExpected: 1, 2, 3\nActual: 1, 2, 4',
      (test) =>
        new GameTestExtensions(test).assertVectorEqual({ x: 1, y: 2, z: 4 }, { x: 1, y: 2, z: 3 }, 'm'),
    ],
    ['m\n\tExpected: 1\n\tActual: 2', (test) => new GameTestExtensions(test).assertNumberEqual(1, 2, 'm')],
    ['nothing is not a valid item type', () => GameTestExtensions.getItemTypeOrThrow('nothing')],
    [
      'Component health expected to be defined',
      (test) => GameTestExtensions.getEntityComponentOrAssert(test, test.spawn('boat', AT), 'health'),
    ],
  ])('%j', async (message, body) => {
    expect(await run(body)).toBe(message);
  });
});

// Numbers and booleans compare by meaning, so 1 matches true and 0 matches false. A state that the
// block does not have is not taken for 0, as the last row shows.
it.each([
  ['open_bit', 1, true],
  ['open_bit', true, true],
  ['open_bit', 0, false],
  ['upside_down_bit', 0, true],
  ['no_such_state', 0, false],
])('compares the state %s with %s across kinds', async (state, expected, isEqual) => {
  const message = await run((test) => {
    test.setBlockType('trapdoor', AT);
    test.getBlock(AT).setState('open_bit', true);
    new GameTestExtensions(test).assertBlockProperty(state, expected, AT);
  });
  // An empty message stands for success, so a failure of whatever wording counts as unequal here.
  expect(message === '').toBe(isEqual);
});
