import { RECORD_POWERS } from '../../data/recordPowers';
import type { Block } from '../../server/block';
import type { Container } from '../../server/container';
import { bare } from '../../server/identifiers';
import { isInBlock } from '../../server/vector';
import { FULL_POWER } from './sources';

/** 1 for the first item up to 15 for full slots; how much fills a slot depends on the item. */
function fullness(container: Container): number {
  let fill = 0;
  for (let slot = 0; slot < container.size; slot++) {
    const stack = container.getItem(slot);
    if (stack) fill += stack.amount / stack.maxAmount;
  }
  return fill === 0 ? 0 : Math.floor(1 + (14 * fill) / container.size);
}

const state = (name: string) => (block: Block) => Number(block.permutation.getState(name) ?? 0);

const honey = state('honey_level');

const numberIn = ({ data }: Block, name: string): number => Number(data[name] ?? 0);

/** How far the book is read. */
function lectern(block: Block): number {
  const [pages, page] = [numberIn(block, 'pages'), numberIn(block, 'page')];
  if (pages <= 1) return pages * FULL_POWER;
  return Math.floor(1 + (14 * (page - 1)) / (pages - 1));
}

function record({ container }: Block): number {
  const disc = container?.getItem(0);
  return disc ? (RECORD_POWERS[bare(disc.typeId).replace('music_disc_', '')] ?? 0) : 0;
}

const frame = (block: Block): number => (block.data.item === undefined ? 0 : 1 + numberIn(block, 'turns'));

/** Blocks that are read by something else than their items, by bare name. */
const READINGS: Readonly<Record<string, (block: Block) => number>> = {
  bee_nest: honey,
  beehive: honey,
  cake: (block) => 14 - 2 * state('bite_counter')(block),
  cauldron: (block) => Math.ceil(state('fill_level')(block) / 2),
  chiseled_bookshelf: (block) => numberIn(block, 'lastSlot'),
  command_block: (block) => numberIn(block, 'successCount'),
  composter: state('composter_fill_level'),
  end_portal_frame: (block) => state('end_portal_eye_bit')(block) * FULL_POWER,
  frame,
  glow_frame: frame,
  jukebox: record,
  lectern,
  respawn_anchor: (block) => Math.floor((state('respawn_anchor_charge')(block) / 4) * FULL_POWER),
};

function minecartOn({ dimension, location }: Block): Container | undefined {
  const minecart = dimension
    .getEntities()
    .find((entity) => entity.kind.endsWith('minecart') && isInBlock(entity.location, location));
  return minecart?.container;
}

/** What a comparator reads off the block, if there is anything to read. */
export function readingOf(block: Block): number | undefined {
  const read = READINGS[block.kind];
  if (read) return read(block);
  const container = block.kind === 'detector_rail' ? minecartOn(block) : block.container;
  return container && fullness(container);
}
