import { FocusNodeType } from '../enums';
import { elementOf } from './nodeKinds';
import type { FocusNode } from './tree';

const FOCUSABLE_ID = 'data-focusable-id';
const LANDMARK_ID = 'data-landmark-id';
const ITEMS = `[${FOCUSABLE_ID}]`;
const ALL = `${ITEMS}, [${LANDMARK_ID}]`;

/** Lets the document's order tell that of the nodes. */
export function markElement(node: FocusNode): void {
  const isItem = node.type === FocusNodeType.ITEM;
  const element = elementOf(node);
  element?.setAttribute(isItem ? FOCUSABLE_ID : LANDMARK_ID, String(node.id));
  element?.removeAttribute(isItem ? LANDMARK_ID : FOCUSABLE_ID);
}

const idOf = (element: Element) =>
  Number(element.getAttribute(FOCUSABLE_ID) ?? element.getAttribute(LANDMARK_ID));

/** The control that an element belongs to. */
export const findItemAround = (element: Element): Element | null => element.closest(ITEMS);

export const findItemIds = (): number[] => Array.from(document.body.querySelectorAll(ITEMS), idOf);

/**
 * The ids of all nodes inside a container, in document order. Mostly the first one is wanted, and a list that is
 * being filled asks for it at each row: the others are looked up only on demand.
 */
export function* findNodeIds(container: Element): Generator<number, void, undefined> {
  const first = container.querySelector(ALL);
  if (!first) return;
  yield idOf(first);
  for (const element of container.querySelectorAll(ALL)) if (element !== first) yield idOf(element);
}
