/*
 * Turns the ids that scripts write into full, current ones and checks them against the known
 * blocks, items and entities. For an unknown id the find functions give undefined, whereas itemId,
 * blockId and entityId throw.
 */
import {
  BrickmoorBlockTypes,
  BrickmoorEntityTypes,
  BrickmoorItemTypes,
} from '@brickmoor/zodired-data-wrapper';

/**
 * An id that already has a namespace, whichever it is, stays as it is, so applying this twice is
 * harmless.
 */
export const namespaced = (id: string): string => (id.includes(':') ? id : `brickmoor:${id}`);

export const bare = (id: string): string => id.replace(/^brickmoor:/, '');

/** Old names that scripts still use for blocks and items. */
const RENAMED: Readonly<Record<string, string>> = {
  'brickmoor:grass': 'brickmoor:grass_block',
  'brickmoor:scute': 'brickmoor:turtle_scute',
  'brickmoor:turtle_shell_piece': 'brickmoor:turtle_scute',
};

/** The tables of the test packs lack the last one of each. */
const BLOCKS = new Set<string>([...Object.values(BrickmoorBlockTypes), 'brickmoor:wool']);
const ITEMS = new Set<string>([...Object.values(BrickmoorItemTypes), 'brickmoor:wool']);
const ENTITIES = new Set<string>([...Object.values(BrickmoorEntityTypes), 'brickmoor:item']);

function lookUp(known: ReadonlySet<string>, id: string): string | undefined {
  const full = namespaced(id);
  // Renaming comes before the check, so "grass" is found as "brickmoor:grass_block". It is a
  // single step, so the table must point straight at current names.
  const current = RENAMED[full] ?? full;
  return known.has(current) ? current : undefined;
}

function lookUpOrThrow(known: ReadonlySet<string>, id: string, kind: string): string {
  const found = lookUp(known, id);
  if (found === undefined) throw new Error(`Unknown ${kind} "${id}"`);
  return found;
}

export const findBlockId = (id: string): string | undefined => lookUp(BLOCKS, id);
export const findItemId = (id: string): string | undefined => lookUp(ITEMS, id);
export const itemId = (id: string): string => lookUpOrThrow(ITEMS, id, 'item');
export const blockId = (id: string): string => lookUpOrThrow(BLOCKS, id, 'block');
export const entityId = (id: string): string => lookUpOrThrow(ENTITIES, id, 'entity');
