/*
 * Works out the damage of a player's hit from the name of the held item and from whether the
 * player is falling, then wears the tool only if the target was really hurt.
 */
import { bare } from '../server/identifiers';
import type { Player } from '../server/player';
import { wearTool } from './itemActions';
import { isInLiquid } from './motion';
import type { Rule } from './rule';

const SWORD_DAMAGE: Readonly<Record<string, number>> = {
  wooden: 5,
  golden: 5,
  stone: 6,
  copper: 6,
  iron: 7,
  diamond: 8,
  netherite: 9,
};

/** An axe, pickaxe or shovel of the same tier hits this much weaker than the sword. */
const WEAKER_BY: Readonly<Record<string, number>> = { sword: 0, axe: 1, pickaxe: 2, shovel: 3 };

const BARE_HAND = 1;

function attackDamageOf(itemTypeId: string | undefined): number {
  const [, tier = '', tool = ''] = /^([a-z]+)_([a-z]+)$/.exec(bare(itemTypeId ?? '')) ?? [];
  // A name that is missing from either table makes the difference NaN, which is falsy, so the bare
  // hand counts instead. An iron_pickaxe gives 7 - 2 = 5, which a critical hit raises to 7.5.
  return (SWORD_DAMAGE[tier] ?? Number.NaN) - (WEAKER_BY[tool] ?? Number.NaN) || BARE_HAND;
}

/** Who hits while falling hits harder, unless blind. */
const isCritical = (player: Player): boolean =>
  player.fallStart > player.location.y &&
  !player.isFlying &&
  !isInLiquid(player) &&
  player.effectLevel('blindness') === 0;

const CRITICAL = 1.5;

export const combat: Rule = {
  attack(player, target) {
    const amount = attackDamageOf(player.heldItem?.typeId) * (isCritical(player) ? CRITICAL : 1);
    const isHurt = target.applyDamage(amount, { cause: 'entityAttack', damagingEntity: player });
    if (isHurt) wearTool(player, player.selectedSlotIndex);
    return isHurt;
  },
};
