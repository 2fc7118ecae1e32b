import type { Block } from '../../server/block';
import { BlockPermutation } from '../../server/blockPermutation';
import { LEVEL_SIDES, opposite } from '../../server/directions';
import { isDust } from './dust';
import type { Power } from './power';
import { readingOf } from './readings';
import { frontOf, holdOf } from './sides';
import { FULL_POWER, fullIf, outputOf } from './sources';

interface Change {
  readonly output: number;
  readonly due: number;
}

/** What gives power as an answer to what it is fed, and some ticks later. */
const PARTS: readonly {
  readonly kinds: RegExp;
  readonly answer: (block: Block, power: Power) => number;
}[] = [
  {
    kinds: /powered_repeater$/,
    answer: (repeater, power) => fullIf(power.from(repeater, opposite(frontOf(repeater))) > 0),
  },
  { kinds: /powered_comparator$/, answer: compare },
  { kinds: /redstone_torch$/, answer: (torch, power) => fullIf(power.from(torch, holdOf(torch)) === 0) },
  { kinds: /^observer$/, answer: ({ data }) => fullIf(data.hasSeenChange === true) },
];

export const PART_KINDS = new RegExp(PARTS.map(({ kinds }) => kinds.source).join('|'));

/** Two ticks, but for repeaters that are set to more. */
const delayOf = ({ permutation }: Block): number =>
  2 * (1 + Number(permutation.getState('repeater_delay') ?? 0));

/** What lies behind a comparator counts before the power there, even with a solid block between. */
function measure(comparator: Block, power: Power): number {
  const back = opposite(frontOf(comparator));
  const behind = comparator.beside(back);
  const reading =
    readingOf(behind) ?? (behind.permutation.isConductor ? readingOf(behind.beside(back)) : undefined);
  return reading ?? power.from(comparator, back);
}

const isDiode = ({ kind }: Block): boolean => /powered_(repeater|comparator)$/.test(kind);

const flanksOf = (block: Block) => {
  const front = frontOf(block);
  return LEVEL_SIDES.filter((side) => side !== front && side !== opposite(front));
};

function compare(comparator: Block, power: Power): number {
  const main = measure(comparator, power);
  const besides = flanksOf(comparator).map((side) => {
    const neighbour = comparator.beside(side);
    return isDust(neighbour) || isDiode(neighbour) ? power.from(comparator, side) : 0;
  });
  const against = Math.max(...besides);
  const isSubtracting = comparator.permutation.getState('output_subtract_bit') === true;
  if (against > main) return 0;
  return Math.min(isSubtracting ? main - against : main, FULL_POWER);
}

const changeOf = ({ data }: Block): Change | undefined => data.change as Change | undefined;

function dueChangeOf(block: Block): Change | undefined {
  const change = changeOf(block);
  return change && change.due <= block.dimension.world.tick ? change : undefined;
}

/** A repeater stays as it is while another one, or a comparator, powers its side. */
const isLocked = (block: Block): boolean =>
  block.kind.endsWith('repeater') &&
  flanksOf(block).some((side) => {
    const neighbour = block.beside(side);
    const isFacing = isDiode(neighbour) && frontOf(neighbour) === opposite(side);
    // One that changes just now counts as it will be, whichever of the two comes first.
    return isFacing && (dueChangeOf(neighbour)?.output ?? outputOf(neighbour)) > 0;
  });

/** Notes what the part will give; until then it takes no notice of anything else. */
export function plan(block: Block, power: Power): void {
  if (isLocked(block)) delete block.data.change;
  else if (!changeOf(block)) {
    const output = PARTS.find(({ kinds }) => kinds.test(block.kind))?.answer(block, power) ?? 0;
    // The tick that ends now is the first of the delay.
    const due = power.tick + delayOf(block) - 1;
    if (output !== outputOf(block)) block.data.change = { output, due };
  }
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
export function carryOut(block: Block): void {
  const change = dueChangeOf(block);
  if (!change) return;
  const type = typeFor(block.kind, change.output > 0);
  block.setPermutation(BlockPermutation.resolve(type, block.permutation.getAllStates()));
  delete block.data.change;
  block.data.output = change.output;
  block.data.hasSeenChange = false;
}
