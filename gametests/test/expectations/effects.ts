/*
 * Describes ways in which status effects can go wrong, each as a test name, a rule that spoils the
 * game and the exact message the test must then fail with. The whole-pack test puts a `last` rule
 * behind the game's own rules, so the game acts first and the rule then bends the result. The
 * helper builds such rules for a single effect, either pinning its level or striking it out.
 */
import type { Rule } from '../../../host/script-engine/rules/rule';
import type { Expectations } from './expectations';

/** The effect has this level whatever level it was given; 0 stands for no effect. */
const always = (name: string, level: number): Rule => ({
  effectChanged: ({ effects }, changed) => {
    const effect = effects.get(name);
    // Changes to other effects pass untouched, and so does a change that leaves the entity without
    // this effect, since there is nothing to copy the remaining fields from.
    if (changed !== name || !effect) return;
    if (level === 0) effects.delete(name);
    else effects.set(name, { ...effect, amplifier: level - 1 });
  },
});

/**
 * Only the milk case uses `first`: it claims the use of the item before the game's rules can
 * remove the effect.
 */
export const effects: Expectations = {
  faults: [
    {
      test: 'effect_absorption',
      last: {
        // A hit of 18 becomes 19, which leaves 1 HP where the test expects 2.
        adjustDamage: (damage) => {
          damage.amount += 1;
        },
      },
      message:
        'Player without Absorption effect, after receiving 18 damage, should have 2 HP left but 1 was detected instead',
    },
    {
      test: 'effect_blindness_critical',
      last: always('blindness', 0),
      message:
        'Player with Blindness should not be able to strike critically and deal 1 but 1.5 was detected instead',
    },
    {
      test: 'effect_levitation',
      last: always('levitation', 1),
      message:
        'Player with Levitation II was expected to float at least 2 blocks but height change was detected to be only 1.02',
    },
    {
      test: 'effect_resistance',
      last: always('resistance', 0),
      message: 'Player with Resistance I should take 8 damage but 10 was detected instead',
    },
    {
      test: 'effect_slow_falling',
      // The fall is slow, and the landing hurts all the same.
      last: {
        tick({ entities }) {
          for (const entity of entities) {
            // This looks at the present tick alone, so an entity standing on the ground with the
            // effect is struck even if it has not just fallen.
            const hasLanded = entity.isOnGround && entity.effectLevel('slow_falling') > 0;
            if (hasLanded) entity.applyDamage(3, { cause: 'fall' });
          }
        },
      },
      message:
        'Player with slow falling effect should not take any falling damage but loss of 3 HP was detected',
    },
    {
      test: 'effect_slowness',
      last: always('slowness', 0),
      message:
        'Slowness I was expected to slow down the player by 15 percent but 0 percent was detected instead',
    },
    {
      test: 'effect_speed',
      last: always('speed', 0),
      message:
        'Speed I was expected to speed up the player by 20 percent but 0.00 percent was detected instead',
    },
    {
      test: 'effect_strength',
      last: always('strength', 1),
      message: 'Expected damage of Iron Sword with Strength II is 14.13 but the actual damage was 10.10',
    },
    {
      test: 'effect_weakness',
      last: always('weakness', 1),
      message: 'Expected damage of Iron Sword with Weakness II is 3.58 but the actual damage was 5.10',
    },
    {
      test: 'effect_wither',
      last: always('wither', 2),
      message:
        'Wither II should be more potent than Wither I but they were detected to cause 3 and 3 damage respectively,',
    },
    {
      test: 'removal_bad_omen',
      first: { useItem: () => true },
      message: 'Effect bad_omen was not removed after drinking milk',
    },
  ],
};
