import { bindingAround, isAncestorOf } from './ancestors';
import { findItemIds } from './focusElements';
import { isWithinReach } from './reach';
import type { FocusTree } from './tree';

/** The item after or before the focused node in document order, round the ends; it stays in a binding landmark. */
export function findTabTarget(tree: FocusTree, focused: number, isBackward: boolean): number | undefined {
  const ids = findItemIds();
  const binding = bindingAround(tree, focused);
  // on a container there is no place to go on from
  const own = ids.indexOf(focused);
  const following = [...ids.slice(own + 1), ...ids.slice(0, Math.max(own, 0))];
  return (isBackward && own !== -1 ? following.reverse() : following).find(
    (id) => (!binding || isAncestorOf(tree, binding.id, id)) && isWithinReach(tree, id),
  );
}
