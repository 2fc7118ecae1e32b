import { createContext, useContext } from 'react';
import type { EntryPart } from './entryParts';

export type EntryKind = 'story' | 'comment' | 'moderation';

/** What the aliases of all parts of a post or comment begin with, by its place in the list, from 0. */
export const entryAliasPrefix = (kind: EntryKind, index: number): string => `${kind}-entry-${index}-`;

const mainParts: Readonly<Record<EntryKind, EntryPart>> = {
  story: 'like',
  comment: 'like',
  moderation: 'content',
};

/** Of a part of a post or comment; without one, of that which the focus is sent to. */
export const entryAlias = (kind: EntryKind, index: number, part: string = mainParts[kind]): string =>
  entryAliasPrefix(kind, index) + part;

/** What the aliases of the parts around a component begin with. */
export const EntryAliasPrefixContext = createContext('');

/** Of a part of the post or comment around it. */
export function useEntryPartAlias(part: EntryPart | 'delete'): string | undefined {
  const prefix = useContext(EntryAliasPrefixContext);
  return prefix && prefix + part;
}
