/*
 * Turns the text of a layout into a Structure. parseLayout strips comments and blank lines and
 * feeds the rest, in order, to one LayoutReader, which collects the size, blocks, entities, key
 * letters and current layer until finish hands them over. Order matters: the size must come before
 * any block, a key letter before the rows that use it, and a block before its items. Where
 * commands overlap, the later one wins.
 */
import { bare, blockId, entityId, itemId } from '../server/identifiers';
import { isWithin, placesBetween, type Vector3 } from '../server/vector';
import type { Structure, StructureBlock, StructureEntity, StructureItem } from './structure';

type Values = Readonly<Record<string, boolean | number | string>>;

interface BlockText {
  readonly block: string;
  readonly states?: Values;
  readonly data?: Values;
}

function parseValue(text: string): boolean | number | string {
  if (text === 'true' || text === 'false') return text === 'true';
  // The empty text needs its own check because Number('') is 0. So `3` becomes the number 3, while
  // `north` and an empty value stay text.
  return text === '' || Number.isNaN(Number(text)) ? text : Number(text);
}

function parseValues(text: string): Values {
  return Object.fromEntries(
    text.split(',').map((pair) => {
      const [name = '', value = ''] = pair.split('=');
      return [name, parseValue(value)];
    }),
  );
}

/** `name`, `name[state=value,...]`, `name{data=value,...}` or both. */
function parseBlock(text: string): BlockText {
  // States must come before data. `lever[open_bit=true]` gives `lever` and `open_bit=true`, with
  // the third group undefined. A text may hold no blanks, since readLine has already split the
  // command at them.
  const match = /^([\w:]+)(?:\[([^\]]*)\])?(?:\{([^}]*)\})?$/.exec(text);
  if (!match?.[1]) throw new Error(`"${text}" is no block`);
  return {
    block: bare(blockId(match[1])),
    ...(match[2] === undefined ? {} : { states: parseValues(match[2]) }),
    ...(match[3] === undefined ? {} : { data: parseValues(match[3]) }),
  };
}

class LayoutReader {
  private size: Vector3 | undefined;
  /**
   * Keyed by "x y z", so a place holds at most one block; a place without an entry is air.
   */
  private readonly blocks = new Map<string, StructureBlock>();
  private readonly entities: StructureEntity[] = [];
  private readonly key = new Map<string, BlockText>();
  private layer: { readonly y: number; z: number } | undefined;

  readLine(line: string): void {
    // Rows are taken before the split into words, because each blank in them stands for a column.
    if (this.layer && line.startsWith('|')) {
      this.readRow(line.slice(1), this.layer.y, this.layer.z);
      this.layer.z += 1;
      return;
    }
    const [word, ...rest] = line.split(/\s+/);
    // Picks out whole numbers wherever they stand, which skips the names. For `items 1 2 1 dirt 64
    // 27` it gives 1, 2, 1, 64, 27; addItems reads just the first three and gets the item, amount
    // and count from `rest.slice(3)`.
    const numbers = () => rest.filter((part) => /^-?\d+$/.test(part)).map(Number);
    if (word === 'size') this.size = this.vectors(numbers(), 1)[0];
    else if (word === 'fill') this.fill(rest[0] ?? '', numbers());
    else if (word === 'set') this.set(rest[0] ?? '', numbers());
    else if (word === 'key') this.key.set(rest[0] ?? '', parseBlock(rest[1] ?? ''));
    else if (word === 'layer') this.layer = { y: numbers()[0] ?? 0, z: 0 };
    else if (word === 'items') this.addItems(numbers(), rest.slice(3));
    else if (word === 'entity')
      this.entities.push({ type: bare(entityId(rest[0] ?? '')), at: this.vectors(numbers(), 1)[0] });
    else throw new Error(`"${word}" is no layout command`);
  }

  private vectors(numbers: number[], count: number): [Vector3, ...Vector3[]] {
    const vectors: Vector3[] = [];
    for (let i = 0; i + 2 < numbers.length; i += 3) {
      vectors.push({ x: numbers[i] ?? 0, y: numbers[i + 1] ?? 0, z: numbers[i + 2] ?? 0 });
    }
    const [first, ...others] = vectors;
    // Refuses leftover numbers as well as too few positions: `0 0 0 4` fails for any command, and
    // `0 0 0` fails for `fill`, which asks for two corners.
    if (!first || numbers.length % 3 !== 0 || vectors.length < count)
      throw new Error('Positions need x, y, z');
    return [first, ...others];
  }

  private put(at: Vector3, block: BlockText): void {
    const { size } = this;
    if (!size) throw new Error('The size comes first');
    const place = `${at.x} ${at.y} ${at.z}`;
    // With size 5 4 5, x and z run from 0 to 4 and y from 0 to 3.
    if (!isWithin(at, size)) throw new Error(`${place} lies outside the structure`);
    // Air is stored as the lack of an entry. Any other block replaces the whole entry, including
    // items added to it before.
    if (block.block === 'air') this.blocks.delete(place);
    else this.blocks.set(place, { at, ...block });
  }

  private fill(text: string, numbers: number[]): void {
    const [from, to = from] = this.vectors(numbers, 2);
    const block = parseBlock(text);
    // The corners may come in either order. `0 0 0 4 1 4` covers 5 × 2 × 5 = 50 places, each with
    // an entry of its own.
    for (const at of placesBetween(from, to)) this.put(at, block);
  }

  private set(text: string, numbers: number[]): void {
    const block = parseBlock(text);
    for (const at of this.vectors(numbers, 1)) this.put(at, block);
  }

  private readRow(row: string, y: number, z: number): void {
    [...row].forEach((letter, x) => {
      if (letter === ' ') return;
      // With `c` as chest, the first row `..c` of layer 2 clears 0 2 0 and 1 2 0 and puts the
      // chest at 2 2 0.
      const block = letter === '.' ? { block: 'air' } : this.key.get(letter);
      if (!block) throw new Error(`The key lacks "${letter}"`);
      this.put({ x, y, z }, block);
    });
  }

  private addItems([x = 0, y = 0, z = 0]: number[], [item = '', amount = '1', times = '1']: string[]): void {
    const place = `${x} ${y} ${z}`;
    const block = this.blocks.get(place);
    if (!block) throw new Error(`There is no block for items at ${place}`);
    // Amount and count are 1 unless given. `dirt 64 27` makes 27 separate entries of 64.
    const stacks: StructureItem[] = Array.from({ length: Number(times) }, () => ({
      item: bare(itemId(item)),
      amount: Number(amount),
    }));
    // Adds to the stacks already there, so several `items` commands for a block add up. A new
    // entry is stored because the old one is readonly.
    this.blocks.set(place, { ...block, items: [...(block.items ?? []), ...stacks] });
  }

  finish(): Structure {
    if (!this.size) throw new Error('The layout has no size');
    return { size: this.size, blocks: [...this.blocks.values()], entities: this.entities };
  }
}

/**
 * Reads a structure from a text of one command a line; `#` starts a comment, all else is air. Names that the
 * game doesn't know are errors.
 *
 *     size 5 4 5                      the first line
 *     fill stone 0 0 0 4 1 4          a box, both corners included
 *     set lever[open_bit=true] 1 2 1  one or more places
 *     items 1 2 1 dirt 64 27          27 stacks of 64 into the block there
 *     entity zombie 1 2 1
 *     key c chest                     a letter for the rows below; `.` is air, a blank changes nothing
 *     layer 2                         rows of y 2, north to south, x from left to right
 *     |..c
 */
export function parseLayout(text: string): Structure {
  const reader = new LayoutReader();
  text.split('\n').forEach((line, index) => {
    // The `|` at the start of a row protects its leading blanks from the trim. A `#` cuts off a
    // row too, so it can't serve as a key letter.
    const command = line.replace(/#.*$/, '').trim();
    if (command === '') return;
    try {
      reader.readLine(command);
    } catch (error) {
      // Lines are counted in the full text, blank and comment lines included, so the number
      // matches what an editor shows.
      throw new Error(`Line ${index + 1}: ${error instanceof Error ? error.message : error}`);
    }
  });
  return reader.finish();
}
