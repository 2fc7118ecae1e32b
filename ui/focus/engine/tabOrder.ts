import { focusableIdOf } from './delegation';
import {
  bindingAround,
  FOCUSABLE_ID_ATTRIBUTE,
  type FocusTree,
  isAncestorOf,
  isUnderDisabledOrHidden,
  isWithinReach,
} from './tree';

/** The item after or before the focused node in document order, round the ends; it stays in a binding landmark. */
export function findTabTarget(tree: FocusTree, focused: number, isBackward: boolean): number | undefined {
  const ids = Array.from(document.body.querySelectorAll(`[${FOCUSABLE_ID_ATTRIBUTE}]`), focusableIdOf);
  const binding = bindingAround(tree, focused);
  const isReachable = (id: number | undefined): id is number => {
    const node = id === undefined ? undefined : tree.elements.get(id);
    return (
      node !== undefined &&
      !isUnderDisabledOrHidden(tree, node.id) &&
      (!binding || isAncestorOf(tree, binding.id, node.id)) &&
      isWithinReach(node)
    );
  };

  // on a container there is no place to go on from
  const own = ids.indexOf(focused);
  const following = [...ids.slice(own + 1), ...ids.slice(0, Math.max(own, 0))];
  return (isBackward && own !== -1 ? following.reverse() : following).find(isReachable);
}
