/*
 * Lists the redstone tests that pass even in a dead world, and the faults that each named test has
 * to notice. A fault either answers power queries before the game does, or undoes what the game
 * has done to blocks and entities. Tests listed as inert successes also appear among the faults,
 * which shows that they can fail at all.
 */
import type { Rule } from '../../../host/script-engine/rules/rule';
import type { Expectations } from './expectations';

/** Every place reads the same. */
const powerEverywhere = (power: number): Rule => ({ redstonePower: () => power });

/**
 * A flat power of 1 contradicts an expected 0 as well as an expected 13 or 15, so one rule serves
 * three tests. The furnace test expects 1 and therefore needs a flat 0.
 */
export const redstone: Expectations = {
  inertSuccesses: {
    wire_redirect_trevane: 'asks only for what has to stay off',
    dust_loop_depowering_trevane: 'the source is gone before any power is checked',
    dust_propagation_trevane: 'the source is gone before any power is checked',
  },
  faults: [
    {
      test: 'wire_redirect_trevane',
      first: powerEverywhere(1),
      message: 'Expected power 0 at (5, 2, 4), found 1',
    },
    {
      test: 'dust_loop_depowering_trevane',
      first: powerEverywhere(1),
      message: 'Expected power 13 at (0, 2, 1), found 1',
    },
    {
      test: 'dust_propagation_trevane',
      first: powerEverywhere(1),
      message: 'Expected power 15 at (2, 2, 1), found 1',
    },
    {
      test: 'comparator_measure_furnace',
      first: powerEverywhere(0),
      message: 'Detected 0 but expected 1 redstone output',
    },
    {
      test: 'comparator_measure_chest_minecart',
      last: { entityCreated: (entity) => entity.removeComponent('inventory') },
      message: 'Inventory component was not found on brickmoor:chest_minecart',
    },
    {
      test: 'repeater_delay_lines_trevane',
      last: {
        // Takes the power back as soon as a repeater gets it. The replacement is of another kind,
        // so a change reported for it does nothing more.
        blockChanged: (block) => {
          if (block.kind === 'powered_repeater') block.setType('unpowered_repeater');
        },
      },
      message: 'Unexpected Block State. Expected: powered. Actual: unpowered',
    },
    {
      test: 'torch_monostable_trevane',
      last: {
        // Closes the trapdoors once, at tick 12, and leaves the game free before and after.
        tick: ({ dimension, tick }) => {
          if (tick === 12)
            for (const door of dimension.blocksOf('trapdoor')) door.setState('open_bit', false);
        },
      },
      message: 'What should fail the test has come about',
    },
    {
      test: 'comparator_logic',
      last: {
        // Each `player` is a jukebox block; as stone it no longer offers the component that the
        // test looks up.
        start: ({ dimension }) => {
          for (const player of dimension.blocksOf('jukebox')) player.setType('stone');
        },
      },
      message: 'Component record_player expected to be defined',
    },
  ],
};
