import { NO_VALUE } from '../../facets/values';

export const ROOT_NARRATION_ID = 'root';

/** A text that is asked for when it is read. */
export type LateText = () => string | typeof NO_VALUE;

export interface NarrationNode {
  /** Empty for the root. */
  parentNarrationId: string;
  text?: string;
  /** Asked when the node is read, if it has no `text`. */
  getText?: LateText;
  getSuffix?: LateText;
  /** The text has changed since the player heard it. */
  hasNewText?: boolean;
  /** The focus has left it since the player heard it. */
  isLeft?: boolean;
  /** What the player heard is in another place now, and something else here. */
  isReplaced?: boolean;
}

export type NarrationTree = Map<string, NarrationNode>;

export interface Reading {
  /** Node ids, root first. */
  ancestry: readonly string[];
  texts: readonly string[];
}

type Parts = readonly (string | false | null | undefined)[];

const pause = ' . ';

/** Joins the parts that have a text, with a pause between them. */
export const joinNarration = (parts: Parts): string => parts.filter(Boolean).join(pause);

/** Joins all parts: one without a text still makes its pause. */
export const joinWithPauses = (parts: Parts): string => parts.map((part) => part || '').join(pause);

function countShared(a: readonly string[], b: readonly string[]): number {
  let count = 0;
  while (count < a.length && count < b.length && a[count] === b[count]) count++;
  return count;
}

export function lateText(getText: LateText | undefined): string {
  const text = getText?.() ?? '';
  return text === NO_VALUE ? '' : text;
}

export function findAncestry(tree: NarrationTree, id: string): string[] {
  const ancestry: string[] = [];
  let current = id;
  for (let node = tree.get(current); node; node = tree.get(current)) {
    ancestry.unshift(current);
    current = node.parentNarrationId;
  }
  return ancestry;
}

export const collectTexts = (tree: NarrationTree, ancestry: readonly string[]): string[] =>
  ancestry
    .map((id) => {
      const node = tree.get(id);
      return (node?.text ?? lateText(node?.getText)).trim();
    })
    .filter((text) => text !== '');

/** The texts of a reading that the player has not just heard. */
export function selectNewTexts(previous: Reading, next: Reading): readonly string[] {
  if (previous.texts.length === 0) return next.texts;
  const sharedTexts = countShared(previous.texts, next.texts);
  if (sharedTexts < next.texts.length) return next.texts.slice(sharedTexts);
  const sharedIds = countShared(previous.ancestry, next.ancestry);
  const isReadAgain = sharedIds === next.ancestry.length;
  return isReadAgain ? next.texts.slice(-1) : next.texts.slice(sharedIds);
}

export const withSuffix = (text: string, suffix: string): string =>
  suffix === '' ? text : `${text} . ${suffix}`;
