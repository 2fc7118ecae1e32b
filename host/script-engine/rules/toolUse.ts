/*
 * Changes a block with an axe, a hoe or a shovel and wears the tool in return. One function serves
 * both hooks and answers undefined when the tool makes nothing of the block, which leaves the use
 * to later rules.
 */
import { BlockPermutation } from '../server/blockPermutation';
import { bare, findBlockId } from '../server/identifiers';
import { wearTool } from './itemActions';
import type { BlockUse, Rule } from './rule';

const TILLED: Readonly<Record<string, string>> = {
  coarse_dirt: 'dirt',
  dirt: 'farmland',
  dirt_with_roots: 'dirt',
  grass_block: 'farmland',
  grass_path: 'farmland',
};

const TRODDEN = new Set(['coarse_dirt', 'dirt', 'dirt_with_roots', 'grass_block', 'mycelium', 'podzol']);

/** What the tool makes of the block, if anything. */
function worked(tool: string, block: string): string | undefined {
  // The underscore keeps pickaxes out, since iron_pickaxe does not end in _axe.
  if (tool.endsWith('_axe')) return findBlockId(`stripped_${block}`);
  if (tool.endsWith('_hoe')) return TILLED[block];
  return tool.endsWith('_shovel') && TRODDEN.has(block) ? 'grass_path' : undefined;
}

function work({ player, slot, stack, block }: BlockUse): true | undefined {
  const result = worked(bare(stack?.typeId ?? ''), block.kind);
  if (result === undefined) return undefined;
  // The old states are handed on, such as the axis along which a log lies.
  block.setPermutation(BlockPermutation.resolve(result, block.permutation.getAllStates()));
  wearTool(player, slot);
  return true;
}

/** Axes that strip, hoes that till, shovels that make paths. */
export const toolUse: Rule = { useItemOnBlock: work, interactWithBlock: work };
