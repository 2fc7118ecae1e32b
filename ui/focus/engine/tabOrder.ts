import { FocusNodeType } from '../enums';
import { focusableIdOf } from './delegation';
import {
  bindingAround,
  FOCUSABLE_ID_ATTRIBUTE,
  type FocusTree,
  isAncestorOf,
  isOff,
  isUnderDisabledOrHidden,
} from './tree';

/** The item after or before the focused node in document order, round the ends; it stays in a binding landmark. */
export function findTabTarget(tree: FocusTree, focused: number, isBackward: boolean): number | undefined {
  const ids = Array.from(document.body.querySelectorAll(`[${FOCUSABLE_ID_ATTRIBUTE}]`), focusableIdOf);
  const binding = bindingAround(tree, focused);
  const isReachable = (id: number | undefined): id is number =>
    id !== undefined &&
    tree.elements.has(id) &&
    !isUnderDisabledOrHidden(tree, id) &&
    (!binding || isAncestorOf(tree, binding.id, id));

  const own = ids.indexOf(focused);
  // on a container; the first of the page may belong to a screen that is kept behind this one
  if (own === -1) return ids.find(isReachable);
  const step = isBackward ? ids.length - 1 : 1;
  for (let index = (own + step) % ids.length; index !== own; index = (index + step) % ids.length) {
    const id = ids[index];
    const node = id === undefined ? undefined : tree.elements.get(id);
    if (node?.type === FocusNodeType.ITEM && !isOff(node) && isReachable(id)) return id;
  }
  return focused;
}
