import { containerSizeOf } from '../data/blockTypes';
import type { Block } from '../server/block';
import { BlockPermutation, type BlockStates } from '../server/blockPermutation';
import { Direction, GameMode } from '../server/enums';
import { bare, findBlockId } from '../server/identifiers';
import { consume } from './itemActions';
import type { BlockUse, Rule } from './rule';

/** What grows from an item, by bare name. */
const PLANTS: Readonly<Record<string, string>> = {
  beetroot_seeds: 'beetroot',
  carrot: 'carrots',
  melon_seeds: 'melon_stem',
  potato: 'potatoes',
  pumpkin_seeds: 'pumpkin_stem',
  wheat_seeds: 'wheat',
};

/** Harvests that share their name with the plant. */
const HARVESTS = new Set(['beetroot', 'wheat']);

/** Blocks that a player works instead of building onto them. */
const WORKED = /(^|_)(frame|button|lever|door|trapdoor|fence_gate|comparator|repeater|bed)$/;

/** The side by which a torch holds on, by the face that it was put on. */
const TORCH_HOLDS: Readonly<Record<Direction, string>> = {
  Down: 'unknown',
  Up: 'top',
  North: 'south',
  South: 'north',
  East: 'west',
  West: 'east',
};

/** Stairs rise the way the player looks; in steps of 90 degrees from south over west. */
const STAIR_DIRECTIONS = [2, 1, 3, 0];

function stairStates({ player, face, facePoint }: BlockUse): BlockStates {
  const quarter = ((Math.round(player.bodyRotation / 90) % 4) + 4) % 4;
  const isOnSide = face !== Direction.Up && face !== Direction.Down;
  return {
    upside_down_bit: face === Direction.Down || (isOnSide && facePoint.y > 0.5),
    weirdo_direction: STAIR_DIRECTIONS[quarter] ?? 0,
  };
}

function statesFor(name: string, use: BlockUse): BlockStates {
  if (name.endsWith('torch')) return { torch_facing_direction: TORCH_HOLDS[use.face] };
  return name.endsWith('_stairs') ? stairStates(use) : {};
}

const isFree = ({ isAir, permutation }: Block): boolean => isAir || permutation.isLiquid;

/** The free place for something that is put on the block: its own, or the one at the face. */
export const placeFor = ({ block, face }: BlockUse): Block | undefined =>
  [block, block.beside(face)].find(isFree);

const isWorked = ({ kind }: Block): boolean => WORKED.test(kind) || containerSizeOf(kind) > 0;

function put(use: BlockUse, blockId: string): boolean {
  const { player, stack, block } = use;
  const place = placeFor(use);
  const isAllowed =
    player.gameMode !== GameMode.Adventure || stack?.canPlaceOn.includes(block.typeId) === true;
  if (!isAllowed || !place) return false;
  place.setPermutation(BlockPermutation.resolve(blockId, statesFor(bare(blockId), use)));
  consume(use);
  return true;
}

/** Block items that are placed, and seeds that are planted. */
export const placing: Rule = {
  useItemOnBlock(use) {
    const { block, face, stack } = use;
    const item = bare(stack?.typeId ?? '');
    const plant = PLANTS[item];
    if (plant !== undefined) {
      return block.kind === 'farmland' && face === Direction.Up && put(use, plant);
    }
    const blockId = HARVESTS.has(item) ? undefined : findBlockId(item);
    if (blockId === undefined || isWorked(block)) return undefined;
    return put(use, blockId);
  },
};
