/*
 * Runs the circuits of a world and tells the other rules which blocks gained or lost power. In a
 * tick all parts plan against one picture of the power, then carry out their plans, and then the
 * worked blocks are compared with the picture after that. The picture is kept per world for one
 * tick, and a block change drops it early.
 */
import type { Block } from '../server/block';
import { opposite, SIDES } from '../server/directions';
import type { World } from '../server/world';
import { carryOut, PART_KINDS, plan } from './circuits/parts';
import { Power } from './circuits/power';
import { frontOf } from './circuits/sides';
import { outputOf } from './circuits/sources';
import type { Rule } from './rule';

const OPENING = /trapdoor$|fence_gate$/;

/** Blocks that do something when their power comes or goes. */
const WORKED = /trapdoor$|fence_gate$|^command_block$|^crafter$|^piston$/;

const powers = new WeakMap<World, Power>();

function powerIn(world: World): Power {
  const known = powers.get(world);
  if (known?.tick === world.tick) return known;
  const power = new Power(world.dimension);
  powers.set(world, power);
  return power;
}

function work(block: Block, power: Power): void {
  const isPowered = power.into(block) > 0;
  // A block that was not looked at before counts as unpowered, so it raises no call until it first
  // gets power.
  if (isPowered === (block.data.isPowered === true)) return;
  block.data.isPowered = isPowered;
  block.dimension.world.rules.each('powerChanged', block, isPowered);
}

/** Dust, torches, repeaters, comparators and observers, and the blocks that they work. */
export const redstone: Rule = {
  tick(world) {
    const { dimension } = world;
    const parts = dimension.blocksLike(PART_KINDS);
    const before = powerIn(world);
    // This loop must end before the next one starts, or a part would plan on what another has just
    // done.
    for (const part of parts) plan(part, before);
    for (const part of parts) carryOut(part);
    const after = powerIn(world);
    for (const block of dimension.blocksLike(WORKED)) work(block, after);
  },

  blockChanged(block) {
    powers.delete(block.dimension.world);
    for (const side of SIDES) {
      const neighbour = block.beside(side);
      // The side leads from the changed block to the observer, so the observer's front has to
      // point back the opposite way.
      const isWatching = neighbour.kind === 'observer' && frontOf(neighbour) === opposite(side);
      if (isWatching && outputOf(neighbour) === 0) neighbour.data.hasSeenChange = true;
    }
  },

  powerChanged(block, isPowered) {
    if (OPENING.test(block.kind)) block.setState('open_bit', isPowered);
  },

  redstonePower: (block) => powerIn(block.dimension.world).at(block),
};
