import type { Block } from '../../server/block';
import { opposite } from '../../server/directions';
import { Direction } from '../../server/enums';
import { frontOf, holdOf } from './sides';

export const FULL_POWER = 15;

/** What gives power of its own, and to which sides. */
interface Source {
  readonly kinds: RegExp;
  readonly power: (block: Block) => number;
  readonly feeds: (block: Block, side: Direction) => boolean;
  /** Whether a solid block on that side is charged: it then powers all that touches it, dust too. */
  readonly charges: (block: Block, side: Direction) => boolean;
  /** Whether dust on that side turns towards the source. */
  readonly attractsDust: (block: Block, side: Direction) => boolean;
}

export const fullIf = (isOn: boolean): number => (isOn ? FULL_POWER : 0);

/** The power that a repeater, comparator, torch or observer gives; what nobody switched is as its type says. */
export const outputOf = ({ data, kind }: Block): number =>
  typeof data.output === 'number' ? data.output : fullIf(/^(powered_|redstone_torch)/.test(kind));

const always = () => true;

const isFront = (block: Block, side: Direction): boolean => side === frontOf(block);
const isBack = (block: Block, side: Direction): boolean => side === opposite(frontOf(block));
const isHold = (block: Block, side: Direction): boolean => side === holdOf(block);

const SOURCES: readonly Source[] = [
  {
    kinds: /^lever$|_button$/,
    power: ({ permutation }) =>
      fullIf((permutation.getState('open_bit') ?? permutation.getState('button_pressed_bit')) === true),
    feeds: always,
    charges: isHold,
    attractsDust: always,
  },
  {
    kinds: /^redstone_block$/,
    power: () => FULL_POWER,
    feeds: always,
    charges: () => false,
    attractsDust: always,
  },
  {
    kinds: /redstone_torch$/,
    power: outputOf,
    feeds: always,
    charges: (_block, side) => side === Direction.Up,
    attractsDust: always,
  },
  { kinds: /powered_comparator$/, power: outputOf, feeds: isFront, charges: isFront, attractsDust: always },
  {
    kinds: /powered_repeater$/,
    power: outputOf,
    feeds: isFront,
    charges: isFront,
    attractsDust: (block, side) => isFront(block, side) || isBack(block, side),
  },
  { kinds: /^observer$/, power: outputOf, feeds: isBack, charges: isBack, attractsDust: isBack },
];

export const sourceOf = (block: Block): Source | undefined => {
  const { kind } = block;
  return SOURCES.find(({ kinds }) => kinds.test(kind));
};
