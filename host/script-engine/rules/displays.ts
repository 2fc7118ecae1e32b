import { Direction } from '../server/enums';
import type { Vector3 } from '../server/vector';
import { consume } from './itemActions';
import type { BlockUse, Rule } from './rule';

const TURNS = 8;

/** The fronts of bookshelves, by their state. */
const FRONTS = [Direction.South, Direction.West, Direction.North, Direction.East];

/** How far to the right a point of a face lies, from 0 to 1, for who looks at the face. */
const ACROSS: Readonly<Partial<Record<Direction, (point: Vector3) => number>>> = {
  North: ({ x }) => 1 - x,
  East: ({ z }) => 1 - z,
  South: ({ x }) => x,
  West: ({ z }) => z,
};

/** Three books above three. */
function shelfSlot({ block, face, facePoint }: BlockUse): number | undefined {
  if (face !== FRONTS[Number(block.permutation.getState('direction') ?? 0)]) return undefined;
  const column = Math.floor((ACROSS[face]?.(facePoint) ?? 0) * 3);
  return (facePoint.y < 0.5 ? 3 : 0) + Math.min(column, 2);
}

/** Item frames, and bookshelves that take single books. */
export const displays: Rule = {
  interactWithBlock(use) {
    const { block, stack } = use;
    if (!/^(glow_)?frame$/.test(block.kind)) return undefined;
    if (block.data.item !== undefined) {
      block.data.turns = (Number(block.data.turns ?? 0) + 1) % TURNS;
      return true;
    }
    if (!stack) return false;
    block.data.item = stack.typeId;
    consume(use);
    return true;
  },

  useItemOnBlock(use) {
    const { block, stack } = use;
    if (block.kind !== 'chiseled_bookshelf' || !stack?.typeId.endsWith('book')) return undefined;
    const { container } = block;
    const slot = shelfSlot(use);
    if (slot === undefined || !container || container.getItem(slot)) return false;
    const book = stack.clone();
    book.amount = 1;
    container.setItem(slot, book);
    block.data.lastSlot = slot + 1;
    consume(use);
    return true;
  },
};
