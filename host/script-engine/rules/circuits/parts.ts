import type { Block } from '../../server/block';
import { BlockPermutation } from '../../server/blockPermutation';
import { opposite } from '../../server/directions';
import { isDust } from './dust';
import type { Power } from './power';
import { readingOf } from './readings';
import { beside, frontOf, holdOf, LEVEL_SIDES } from './sides';
import { FULL_POWER, outputOf } from './sources';

/** A part that answers late to what it is fed. */
interface Part {
  readonly kinds: RegExp;
  readonly delay: (block: Block) => number;
  readonly answer: (block: Block, power: Power) => number;
}

interface Change {
  readonly output: number;
  readonly due: number;
}

/** Everything in a circuit takes a multiple of this many ticks. */
const STEP = 2;

const PARTS: readonly Part[] = [
  {
    kinds: /powered_repeater$/,
    delay: ({ permutation }) => (1 + Number(permutation.getState('repeater_delay') ?? 0)) * STEP,
    answer: (repeater, power) => Number(power.from(repeater, opposite(frontOf(repeater))) > 0) * FULL_POWER,
  },
  { kinds: /powered_comparator$/, delay: () => STEP, answer: compare },
  {
    kinds: /redstone_torch$/,
    delay: () => STEP,
    answer: (torch, power) => Number(power.from(torch, holdOf(torch)) === 0) * FULL_POWER,
  },
  {
    kinds: /^observer$/,
    delay: () => STEP,
    answer: ({ data }) => Number(data.hasSeenChange === true) * FULL_POWER,
  },
];

export const PART_KINDS = new RegExp(PARTS.map(({ kinds }) => kinds.source).join('|'));

/** What lies behind a comparator counts before the power there, even with a solid block between. */
function measure(comparator: Block, power: Power): number {
  const back = opposite(frontOf(comparator));
  const behind = beside(comparator, back);
  const reading =
    readingOf(behind) ?? (behind.permutation.isConductor ? readingOf(beside(behind, back)) : undefined);
  return reading ?? power.from(comparator, back);
}

const isDiode = ({ kind }: Block): boolean => /powered_(repeater|comparator)$/.test(kind);

const flanksOf = (block: Block) => {
  const front = frontOf(block);
  return LEVEL_SIDES.filter((side) => side !== front && side !== opposite(front));
};

function compare(comparator: Block, power: Power): number {
  const main = measure(comparator, power);
  const aside = flanksOf(comparator).map((side) => {
    const neighbour = beside(comparator, side);
    return isDust(neighbour) || isDiode(neighbour) ? power.from(comparator, side) : 0;
  });
  const against = Math.max(...aside);
  if (comparator.permutation.getState('output_subtract_bit') === true) {
    return Math.min(Math.max(main - against, 0), FULL_POWER);
  }
  return main >= against ? Math.min(main, FULL_POWER) : 0;
}

const changeOf = ({ data }: Block): Change | undefined => data.change as Change | undefined;

const isDue = (block: Block, tick: number): boolean =>
  (changeOf(block)?.due ?? Number.POSITIVE_INFINITY) <= tick;

/** A repeater keeps to what it gives while another one, or a comparator, powers its side. */
function isLocked(block: Block, tick: number): boolean {
  if (!block.kind.endsWith('repeater')) return false;
  return flanksOf(block).some((side) => {
    const neighbour = beside(block, side);
    if (!isDiode(neighbour) || frontOf(neighbour) !== opposite(side)) return false;
    return (isDue(neighbour, tick) ? changeOf(neighbour)?.output : outputOf(neighbour)) !== 0;
  });
}

/** Notes what the part will give; until then it takes no notice of anything else. */
export function plan(block: Block, power: Power): void {
  const part = PARTS.find(({ kinds }) => kinds.test(block.kind));
  if (isLocked(block, power.tick)) {
    delete block.data.change;
    return;
  }
  if (!part || changeOf(block)) return;
  const output = part.answer(block, power);
  // What scripts see in this tick is answered when they have seen `delay` more.
  if (output !== outputOf(block)) block.data.change = { output, due: power.tick + part.delay(block) - 1 };
}

/** Types that tell whether the part is on. */
const LIT: Readonly<Record<string, string>> = {
  unlit_redstone_torch: 'redstone_torch',
  unpowered_comparator: 'powered_comparator',
  unpowered_repeater: 'powered_repeater',
};

function typeFor(kind: string, isOn: boolean): string {
  const [unlit, lit] = Object.entries(LIT).find((types) => types.includes(kind)) ?? [kind, kind];
  return isOn ? lit : unlit;
}

/** Lets the part give what it was to give by now. */
export function carryOut(block: Block, tick: number): void {
  const change = changeOf(block);
  if (!change || !isDue(block, tick)) return;
  const type = typeFor(block.kind, change.output > 0);
  block.setPermutation(BlockPermutation.resolve(type, block.permutation.getAllStates()));
  delete block.data.change;
  block.data.output = change.output;
  block.data.hasSeenChange = false;
}
