/*
 * Converts a Structure to JSON text and back. Writing splits each block into its place and its
 * kind and stores equal kinds once, in a palette; reading joins them again by index.
 */
import type { Structure, StructureBlock } from './structure';

const FORMAT = 1;

/** Blocks are lists of a palette index, x, y and z. All other places are air, whatever was there before. */
interface StructureFile {
  readonly format: typeof FORMAT;
  readonly size: Structure['size'];
  readonly palette: readonly Omit<StructureBlock, 'at'>[];
  readonly blocks: readonly (readonly [kind: number, x: number, y: number, z: number])[];
  readonly entities: Structure['entities'];
}

export function writeStructure({ size, blocks, entities }: Structure): string {
  const palette = new Map<string, number>();
  const entries = blocks.map(({ at, ...kind }) => {
    const text = JSON.stringify(kind);
    // A new kind gets the next free index: the first gets 0, the second 1. Setting a known key
    // again keeps its position in the Map, so the order of keys() below matches the indexes.
    const index = palette.get(text) ?? palette.size;
    palette.set(text, index);
    return [index, at.x, at.y, at.z] as const;
  });
  const file: StructureFile = {
    format: FORMAT,
    size,
    palette: [...palette.keys()].map((kind) => JSON.parse(kind)),
    blocks: entries,
    entities,
  };
  return `${JSON.stringify(file)}\n`;
}

export function readStructure(text: string): Structure {
  const file: StructureFile = JSON.parse(text);
  if (file.format !== FORMAT) throw new Error(`Structure format ${file.format} is not known`);
  const blocks = file.blocks.map(([kind, x, y, z]) => {
    const block = file.palette[kind];
    if (!block) throw new Error(`The palette has no entry ${kind}`);
    // The copy is shallow, so blocks of one kind share their states, data and items objects.
    return { at: { x, y, z }, ...block };
  });
  return { size: file.size, blocks, entities: file.entities };
}
