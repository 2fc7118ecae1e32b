/*
 * Keeps columns of pointed dripstone in order when blocks change, and lets hanging blocks that
 * nothing holds fall and hurt. A changed block and its neighbours above and below are settled:
 * each breaks, starts to fall, or gets the thickness that its place asks for. Falling pieces are
 * no longer blocks but entries in a list per world, which the tick moves down until they enter a
 * solid block and become items.
 */
import type { Block } from '../server/block';
import { Direction } from '../server/enums';
import { ItemStack } from '../server/itemStack';
import { add, floor, isInBlock, standingPoint, type Vector3 } from '../server/vector';
import type { World } from '../server/world';
import type { Rule } from './rule';

const KIND = 'pointed_dripstone';

/** A block of a stalactite on its way down. */
interface Piece {
  /**
   * The height at which the fall began; damage grows with the distance from here.
   */
  readonly from: number;
  location: Vector3;
  speed: number;
}

const GRAVITY = 0.04;

/** Points that a falling piece takes for each block that it fell. */
const PIERCING = 2;

/**
 * Weak keys let a list go together with its world.
 */
const falling = new WeakMap<World, Piece[]>();

const isHanging = ({ permutation }: Block): boolean => permutation.getState('hanging') === true;

/**
 * Direction counts too, so a stalactite and a stalagmite that meet stay two columns.
 */
const isPartOf = (column: Block, other: Block): boolean =>
  other.kind === KIND && isHanging(other) === isHanging(column);

const towardsTip = (block: Block): Block => block.beside(isHanging(block) ? Direction.Down : Direction.Up);
const towardsBase = (block: Block): Block => block.beside(isHanging(block) ? Direction.Up : Direction.Down);

/**
 * Dripstone behind holds a block only if it points the same way; any other block holds it if it
 * has a solid span.
 */
function isHeld(block: Block): boolean {
  const behind = towardsBase(block);
  return behind.kind === KIND ? isPartOf(block, behind) : behind.permutation.solidSpan !== undefined;
}

/**
 * Looks up to two blocks towards the tip and one towards the base. A column of four gives, from
 * its tip, tip, frustum, middle and base; a column of two gives tip and frustum.
 */
function thicknessOf(block: Block): string {
  const ahead = towardsTip(block);
  if (!isPartOf(block, ahead)) return ahead.kind === KIND ? 'merge' : 'tip';
  if (!isPartOf(block, towardsTip(ahead))) return 'frustum';
  return isPartOf(block, towardsBase(block)) ? 'middle' : 'base';
}

export function breakUp(block: Block): void {
  block.setType('air');
  block.dimension.spawnItem(new ItemStack(KIND), standingPoint(block.location));
}

function letFall(block: Block): void {
  const { world } = block.dimension;
  const location = standingPoint(block.location);
  falling.set(world, [...(falling.get(world) ?? []), { from: location.y, location, speed: 0 }]);
  block.setType('air');
}

/** What nothing holds comes down; the others get as thick as their place in the column asks for. */
function settle(block: Block): void {
  if (block.kind !== KIND) return;
  if (!isHeld(block)) {
    if (isHanging(block)) letFall(block);
    else breakUp(block);
    return;
  }
  const thickness = thicknessOf(block);
  if (block.permutation.getState('dripstone_thickness') !== thickness) {
    block.setState('dripstone_thickness', thickness);
  }
}

/** Says whether the piece is still in the air. */
function fall(piece: Piece, { dimension }: World): boolean {
  piece.speed += GRAVITY;
  const next = add(piece.location, { x: 0, y: -piece.speed, z: 0 });
  // The item appears on top of the block that was entered: a piece that gets to height 63.4 leaves
  // it at 64.
  if (dimension.permutationAt(floor(next)).solidSpan) {
    dimension.spawnItem(new ItemStack(KIND), { ...next, y: Math.floor(next.y) + 1 });
    return false;
  }
  piece.location = next;
  for (const entity of dimension.getEntities()) {
    if (!isInBlock(entity.location, next)) continue;
    // A piece that started at 70 and is now at 66.5 deals ceil(3.5 * 2) = 7 points.
    entity.applyDamage(Math.ceil((piece.from - next.y) * PIERCING), { cause: 'stalactite' });
  }
  return true;
}

/** Pointed dripstone: columns that merge, break, fall and hurt. */
export const dripstone: Rule = {
  blockChanged(block) {
    for (const each of [block, block.beside(Direction.Up), block.beside(Direction.Down)]) settle(each);
  },

  landed(entity, height) {
    const below = entity.dimension.getBlock({ ...entity.location, y: entity.location.y - 0.1 });
    // A fall of 1 block or less does no harm here; 3.5 blocks give ceil(2.5 * 2) = 5 points.
    const damage = Math.ceil((height - 1) * 2);
    if (below?.kind === KIND && !isHanging(below) && damage > 0) {
      entity.applyDamage(damage, { cause: 'stalagmite' });
    }
  },

  tick(world) {
    const pieces = falling.get(world) ?? [];
    falling.set(
      world,
      pieces.filter((piece) => fall(piece, world)),
    );
  },
};
