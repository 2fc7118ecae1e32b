/*
 * Holds the expectations for tests of creature behaviour, taming, damage and a few block
 * interactions. It has the same two parts as the components table: reasons for tests that succeed
 * although nothing happens, and faults that pair a rule with a failure message. The rules work by
 * answering an interaction with false, by altering a damage record in place, or by overwriting
 * entity state on each tick.
 */
import type { Rule } from '../../../host/script-engine/rules/rule';
import { ItemStack } from '../../../host/script-engine/server/itemStack';
import { Player } from '../../../host/script-engine/server/player';
import { add } from '../../../host/script-engine/server/vector';
import type { Expectations } from './expectations';

/** No creature minds what players offer. */
const indifferent: Rule = { interactWithEntity: () => false };

/**
 * The reasons concern tests that check for an absence, which holds by itself when nothing acts.
 * Their faults therefore have to bring something about, such as water, suffering or an attack.
 */
export const creatures: Expectations = {
  inertSuccesses: {
    no_water_nether: 'water that nobody pours is not there',
    silverfish_no_suffocate: 'nobody is hurt',
    axolotl_lure_no_attack: 'nobody is hurt',
  },
  faults: [
    {
      test: 'no_water_nether',
      last: {
        // The offset from the origin is the same (1, 2, 1) that the message reports, and setting
        // it on each tick keeps the water there whenever the test looks.
        tick: ({ dimension, origin }) =>
          dimension.getBlock(add(origin, { x: 1, y: 2, z: 1 }))?.setType('water'),
      },
      message: 'Expected no brickmoor:water at (1, 2, 1), found brickmoor:water',
    },
    {
      test: 'silverfish_no_suffocate',
      last: { entityCreated: (entity) => entity.addComponent('breathable') },
      message: 'Expected this brickmoor:silverfish in the test area',
    },
    {
      test: 'zombie_burn',
      // Nothing burns, and the zombie walks about.
      first: {
        // Changes the amount in the record that it is given; the hit still takes place but costs
        // no health.
        adjustDamage: (damage) => {
          damage.amount = 0;
        },
        tick({ entities, tick }) {
          for (const zombie of entities) {
            // Sine and cosine of the same angle give a heading of length 1. Dividing the tick by
            // 20 makes a full circle take about 126 ticks, so the zombie keeps moving off its
            // place.
            zombie.goal = { heading: { x: Math.sin(tick / 20), y: 0, z: Math.cos(tick / 20) } };
          }
        },
      },
      message: 'Expected no brickmoor:zombie at (1, 2, 1)',
    },
    {
      // The player looks for something else, and the axolotl for its usual prey.
      test: 'axolotl_lure_no_attack',
      first: {
        tick({ entities }) {
          // Repeated on each tick, so that a selection made by the test, such as the one in
          // giveItem, does not last.
          for (const entity of entities) if (entity instanceof Player) entity.selectedSlotIndex = 1;
        },
      },
      message: '',
    },
    {
      test: 'parrot_taming',
      first: indifferent,
      message: 'Player did not tame a parrot after 64 attempts.',
    },
    {
      test: 'parrot_tamed_sit',
      first: indifferent,
      message: 'Expected brickmoor:parrot at (3, 1, 1)',
    },
    {
      test: 'breeding_goat',
      first: { entityCreated: (entity) => entity.addComponent('is_baby') },
      message: 'Attempted to spawn an adult brickmoor:goat but baby was spawned instead',
    },
    {
      test: 'armadillo_rollup_state',
      first: {
        adjustDamage: (damage) => {
          // One point more per hit is enough: a first attack that should leave 6 health leaves 5.
          damage.amount += 1;
        },
      },
      message: 'Armadillo should have 6 health after first attack.',
    },
    {
      test: 'polar_bear_neutral_until_attacked',
      // The bear bears a grudge against everybody.
      first: {
        tick({ entities }) {
          const player = entities.find((entity) => entity instanceof Player);
          // Set anew on each tick, so the grudge is there before the player has struck. Until a
          // player exists the value is undefined.
          for (const entity of entities) entity.lastAttacker = player;
        },
      },
      message: 'Sim player should have full health before attacking polar bear',
    },
    {
      test: 'piglin_should_drop_different_loots',
      first: indifferent,
      message: 'Failed to obtain 2 or more unique items from bartering',
    },
    {
      test: 'stalactite_fall_no_dupe',
      first: {
        // Adds one item before the test's own five come down, which makes the count 6.
        start: ({ dimension, origin }) =>
          dimension.spawnItem(new ItemStack('pointed_dripstone'), add(origin, { x: 2, y: 2, z: 2 })),
      },
      message: 'Expected 5 items brickmoor:pointed_dripstone at (2, 2, 2), found 6',
    },
    {
      test: 'bed_explode_end',
      first: { interactWithBlock: () => false },
      message: 'Bed was not interacted with',
    },
  ],
};
