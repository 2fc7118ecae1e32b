import { GameMode } from '../server/enums';
import { ItemStack } from '../server/itemStack';
import type { Player } from '../server/player';
import type { ItemUse } from './rule';

/** Takes one item from the slot that was used; creative players keep theirs. */
export function consume({ player, slot }: ItemUse): void {
  const stack = slot === undefined ? undefined : player.container?.getItem(slot);
  if (slot === undefined || !stack || player.gameMode === GameMode.Creative) return;
  stack.amount -= 1;
  player.container?.setItem(slot, stack.amount > 0 ? stack : undefined);
}

/** Turns one item of the slot that was used into another, such as a bucket into a full one. */
export function exchange(use: ItemUse, result: string | ItemStack): void {
  const { player, slot, stack } = use;
  if (slot === undefined) return;
  const given = typeof result === 'string' ? new ItemStack(result) : result;
  if (stack?.amount === 1 && player.gameMode !== GameMode.Creative) {
    player.container?.setItem(slot, given);
    return;
  }
  consume(use);
  player.container?.addItem(given);
}

/** Wears the tool in the slot by a point; it breaks when it has taken all it can. */
export function wearTool(player: Player, slot: number | undefined): void {
  const stack = slot === undefined ? undefined : player.container?.getItem(slot);
  const durability = stack?.getComponent('durability');
  if (slot === undefined || !durability || player.gameMode === GameMode.Creative) return;
  durability.damage += 1;
  player.container?.setItem(slot, durability.damage > durability.maxDurability ? undefined : stack);
}
