/*
 * Holds the expected endings and faults for tests about game modes, animals and crafting. Small
 * helpers build the rules: they overwrite an inventory slot, deal damage regardless of game mode,
 * or swap what lies in a chest. Rules under `first` replace the game's answer to an action, while
 * those under `last` correct the world after the game has acted.
 */
import type { Rule } from '../../../host/script-engine/rules/rule';
import type { Entity } from '../../../host/script-engine/server/entity';
import { ItemStack } from '../../../host/script-engine/server/itemStack';
import type { Expectations } from './expectations';

/**
 * Without an item the slot is emptied. An entity that has no inventory or container is passed over
 * silently.
 */
const putInSlot = (entity: Entity, slot: number, item?: string): void =>
  entity
    .getComponent('inventory')
    ?.container?.setItem(slot, item === undefined ? undefined : new ItemStack(item));

/** Nobody is safe from damage. */
const harmful: Rule = {
  // Subtracts the amount without looking at the game mode, and returns true to answer for the
  // game's rules behind it. This is how a player in creative mode comes to lose health from a
  // fall.
  hurt({ entity, amount }) {
    const health = entity.getComponent('health');
    health?.setCurrentValue(health.currentValue - amount);
    return true;
  },
};

/** What reaches the crafter's chest turns into something else. */
const chestHolds = (item: string, amount: number): Rule => ({
  // Runs on each tick but leaves an empty first slot alone, so the test still has to get something
  // into the chest before it finds the wrong item or the wrong amount.
  tick({ dimension }) {
    for (const chest of dimension.blocksOf('chest')) {
      const container = dimension.containerAt(chest.location);
      if (container?.getItem(0)) container.setItem(0, new ItemStack(item, amount));
    }
  },
});

/**
 * The torch test appears twice because it checks two things: sticks trip the check of the kind,
 * and a single torch passes that but trips the check of the amount.
 */
export const survival: Expectations = {
  outcomes: {
    // Four hits of a stone sword are more than a zombie can take.
    survival_fight_zombie: {
      result: 'failure',
      message: 'Expected this brickmoor:zombie in the test area',
    },
  },
  inertSuccesses: {
    survival_solid_wall_collision: 'nobody gets past a wall',
    creative_placing_blocks: 'asks only whether the items are still there',
    creative_fall_damage: 'nobody is hurt',
    creative_aggro: 'nobody is hurt',
  },
  faults: [
    {
      test: 'survival_solid_wall_collision',
      last: {
        // A wall vanishes as it is built, so the player can walk to the place that should stay out
        // of reach.
        blockChanged: (block) => {
          if (block.kind === 'stone') block.setType('air');
        },
      },
      message: 'Expected no brickmoor:player at (1, 2, 2)',
    },
    {
      test: 'creative_placing_blocks',
      first: {
        // Empties the slot that was used, or slot 0 when none is given, and reports the use as
        // done.
        useItemOnBlock: ({ player, slot = 0 }) => {
          putInSlot(player, slot);
          return true;
        },
      },
      message: 'Item in slot 0 should be defined',
    },
    {
      test: 'creative_fall_damage',
      first: harmful,
      message: 'Player in creative mode should not take any fall damage',
    },
    {
      test: 'creative_aggro',
      last: {
        // Sets the health directly instead of dealing damage, so no rule about damage can prevent
        // it.
        tick: ({ entities }) => {
          for (const entity of entities)
            if (entity.kind === 'player') entity.getComponent('health')?.setCurrentValue(17);
        },
      },
      message: 'Simulated player in creative mode should not lose health as a result of a husk attack',
    },
    {
      test: 'adventure_mob_interaction',
      first: {
        // The interaction counts as done, but the player holds water where the test looks for
        // milk.
        interactWithEntity: ({ player }) => {
          putInSlot(player, 0, 'water_bucket');
          return true;
        },
      },
      message:
        'Expected the player to have milk bucket after milking a cow but brickmoor:water_bucket was detected instead',
    },
    {
      test: 'survival_shear_sheep',
      first: {
        // The string goes to slot 1, so slot 0 keeps what it held.
        interactWithEntity: ({ player }) => {
          putInSlot(player, 1, 'string');
          return true;
        },
      },
      message: 'Sheep should drop wool after shearing but collected brickmoor:string instead',
    },
    {
      test: 'craft_torch',
      last: chestHolds('stick', 4),
      message: 'Expected torch to be crafted but got brickmoor:stick',
    },
    {
      test: 'craft_torch',
      last: chestHolds('torch', 1),
      message: 'Expected 4 torch items to be crafted but got 1',
    },
    {
      test: 'horse_armor_iron_equip',
      first: { command: () => 0 },
      message: 'iron armor was not detected on the horse',
    },
  ],
};
