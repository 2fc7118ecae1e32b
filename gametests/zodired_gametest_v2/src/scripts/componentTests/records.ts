/*
 * Compares the data of healable, ageable and breathable components with expected values. Each test
 * is built by component, which spawns the mob, fetches the component, runs the check given here
 * and then succeeds. Single properties go through assertValues, while lists such as feed items and
 * drops are read through their getters. The ageable tests share one factory and add a last check
 * of their own for each animal.
 */
import { type EntityComponentReturnType, EntityComponentTypes as Types } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { GameTestExtensions } from '../GameTestExtensions';
import { assertValues, component, near } from './values';

/**
 * Destructuring an empty array gives undefined, so the assertion turns an empty list into a clear
 * failure before any property is read.
 */
function firstOf<T>([first]: readonly T[]): T {
  GameTestExtensions.assertDefined(first, 'Expected at least one entry');
  return first;
}

export const healableComponent = component('brickmoor:parrot', Types.Healable, (test, healing) => {
  assertValues(test, healing, ['forceUse', true, 'Unexpected forceUse']);
  const cookie = firstOf(healing.getFeedItems());
  assertValues(
    test,
    cookie,
    ['item', 'brickmoor:cookie', 'Unexpected feedItem item'],
    ['healAmount', 0, 'Unexpected feedItem healAmount'],
  );
  // The effects hang on the feed item, not on the component, so they are read from the cookie
  // found above.
  assertValues(
    test,
    firstOf(cookie.getEffects()),
    ['amplifier', 0, 'Unexpected effect amplifier'],
    ['chance', 1, 'Unexpected effect chance'],
    ['duration', 20000, 'Unexpected effect duration'],
    ['name', 'potion.poison', 'Unexpected effect name'],
  );
});

/** A newborn animal that grows faster when it is fed. */
const ageable = (
  animal: string,
  food: string,
  growth: number,
  check: (test: Test, growing: EntityComponentReturnType<typeof Types.Ageable>) => void,
) =>
  component(`${animal}<brickmoor:entity_born>`, Types.Ageable, (test, growing) => {
    // The duration is the same for every animal built here; food and growth vary and come in as
    // parameters.
    assertValues(test, growing, ['duration', 1200, 'Unexpected duration']);
    assertValues(
      test,
      firstOf(growing.getFeedItems()),
      ['item', food, 'Unexpected feedItem item'],
      ['growth', near(growth), 'Unexpected feedItem growth'],
    );
    // Checked apart from the event name, so growUp has to exist before its content is compared.
    test.assert(growing.growUp !== undefined, 'Expected growUp');
    test.assert(growing.growUp?.eventName === 'brickmoor:ageable_grow_up', 'Expected growUp');
    check(test, growing);
  });

/**
 * A growth such as 0.016 has no exact binary form, so the factory compares it through near and not
 * with strict equality.
 */
export const ageableComponentHorse = ageable('brickmoor:horse', 'brickmoor:wheat', 0.016, (test, growing) =>
  test.assert(growing.getDropItems().length === 0, 'Expected empty dropItems array'),
);

export const ageableComponentTurtle = ageable(
  'brickmoor:turtle',
  'brickmoor:seagrass',
  0.1,
  (test, growing) =>
    test.assert(growing.getDropItems()[0] === 'brickmoor:turtle_shell_piece', 'Unexpected drop item'),
);

export const ageableComponentAxolotl = ageable(
  'brickmoor:axolotl',
  'brickmoor:tropical_fish_bucket',
  0.1,
  (test, growing) =>
    assertValues(test, growing, [
      'transformToItem',
      'brickmoor:water_bucket',
      'Unexpected transform to item',
    ]),
);

export const breathableComponent = component(
  'brickmoor:pig<brickmoor:ageable_grow_up>',
  Types.Breathable,
  (test, breath) => {
    assertValues(
      test,
      breath,
      ['totalSupply', 15, 'Unexpected totalSupply'],
      ['suffocateTime', 0, 'Unexpected suffocateTime'],
      ['inhaleTime', 0, 'Unexpected inhaleTime'],
      ['breathesAir', true, 'Unexpected breathesAir'],
      ['breathesWater', false, 'Unexpected breathesWater'],
      ['breathesLava', true, 'Unexpected breathesLava'],
      ['breathesSolids', false, 'Unexpected breathesSolids'],
      ['generatesBubbles', true, 'Unexpected generatesBubbles'],
    );
    // The block lists come from methods, which assertValues can't call, so their lengths are
    // checked by hand.
    test.assert(breath.getBreatheBlocks().length === 0, 'Unexpected breatheBlocks');
    test.assert(breath.getNonBreatheBlocks().length === 0, 'Unexpected nonBreatheBlocks');
  },
);
