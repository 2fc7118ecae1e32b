/*
 * Breaks blocks bit by bit for players who are at work on one. Each tick adds a part, which
 * depends on tool, effects, surroundings and hardness, to the progress in the player's memory.
 * When the sum reaches one, or at once in creative mode, the block turns to air, the tool wears
 * and the drop appears. One test of tool and tier affects both the speed and the drop.
 */
import { type MiningData, miningDataOf, TOOL_TIERS } from '../data/mining';
import type { Block } from '../server/block';
import { GameMode } from '../server/enums';
import { bare } from '../server/identifiers';
import { ItemStack } from '../server/itemStack';
import { Player } from '../server/player';
import { add } from '../server/vector';
import { wearTool } from './itemActions';
import { isInLiquid } from './motion';
import type { Rule } from './rule';

const CENTRE = { x: 0.5, y: 0.25, z: 0.5 };

const SHEARS_SPEED = 5;

/** Being in water, and being off the ground, each make mining this much slower. */
const HINDRANCE = 5;

/** Guards against sums like 0.1 + 0.2. */
const ALMOST_ONE = 1 - 1e-9;

function toolOf(stack: ItemStack | undefined): { kind: string; tier: number; speed: number } {
  const name = bare(stack?.typeId ?? '');
  if (name === 'shears') return { kind: 'shears', tier: 0, speed: SHEARS_SPEED };
  // From iron_pickaxe come the material iron and the kind pickaxe; a name that does not fit the
  // pattern leaves both empty.
  const [, material = '', kind = ''] = /^([a-z]+)_(pickaxe|axe|shovel|hoe)$/.exec(name) ?? [];
  return { kind, ...(TOOL_TIERS[material] ?? { tier: -1, speed: 1 }) };
}

const givesDrop = ({ tool, tier }: MiningData, stack: ItemStack | undefined): boolean =>
  tier === undefined || (toolOf(stack).kind === tool && toolOf(stack).tier >= tier);

/** The part of the block that the player breaks in a tick. */
function progressOf(player: Player, data: MiningData): number {
  const held = player.heldItem;
  const tool = toolOf(held);
  let speed = tool.kind === data.tool ? tool.speed : 1;
  // Only the stronger of the two effects counts, they do not add up: level II gives 1.2 ** 2 =
  // 1.44 times the speed.
  speed *= 1.2 ** Math.max(player.effectLevel('haste'), player.effectLevel('conduit_power'));
  speed *= 0.3 ** player.effectLevel('mining_fatigue');
  if (isInLiquid(player)) speed /= HINDRANCE;
  if (!player.isOnGround) speed /= HINDRANCE;
  // Speed 6 on hardness 1.5 gives 6 / 1.5 / 30 = 0.133 a tick, so the block breaks on the eighth.
  // Hardness 0 gives infinity, which is enough at once.
  return speed / data.hardness / (givesDrop(data, held) ? 30 : 100);
}

function breakBlock(player: Player, block: Block, data: MiningData): void {
  const drop = data.drop ?? block.kind;
  // Settled before the tool wears, because wear can remove the held tool that the drop depends on.
  const isDropped = player.gameMode !== GameMode.Creative && givesDrop(data, player.heldItem) && drop !== '';
  block.setType('air');
  wearTool(player, player.selectedSlotIndex);
  if (isDropped) block.dimension.spawnItem(new ItemStack(drop), add(block.location, CENTRE));
}

function mine(player: Player, block: Block): void {
  const data = miningDataOf(block.kind);
  // Progress belongs to one block object; turning to another starts again from 0.
  const isNew = player.memory.mined !== block;
  const progress = (isNew ? 0 : Number(player.memory.progress)) + progressOf(player, data);
  player.memory.mined = block;
  player.memory.progress = progress;
  if (progress < ALMOST_ONE && player.gameMode !== GameMode.Creative) return;
  player.breaking = undefined;
  breakBlock(player, block, data);
}

export const mining: Rule = {
  tick({ entities }) {
    for (const player of entities) {
      if (!(player instanceof Player) || !player.isPresent || !player.breaking) continue;
      // In adventure mode the held item must list the block; an empty hand breaks nothing.
      const isAllowed =
        player.gameMode !== GameMode.Adventure ||
        player.heldItem?.canDestroy.includes(player.breaking.typeId) === true;
      if (player.breaking.isAir || !isAllowed) player.breaking = undefined;
      else mine(player, player.breaking);
    }
  },
};
