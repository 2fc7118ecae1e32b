import { isAncestorOf } from './ancestors';
import { aliasOf } from './nodeKinds';
import { isEnabledInTree, isFocusable, openBindingLandmark } from './reach';
import type { FocusNode, FocusState, FocusTree, IdOrAlias } from './tree';

/** An alias means the node on the screen shown: the screens kept behind it may use the same names. */
function findByAlias(tree: FocusTree, alias: string): number | undefined {
  const newestFirst = [...(tree.aliases.get(alias) ?? [])].reverse();
  const shown = newestFirst.filter((id) => isEnabledInTree(tree, tree.parents.get(id)));
  const enabled = shown.filter((id) => isEnabledInTree(tree, id));
  const binding = enabled.length > 1 ? openBindingLandmark(tree) : undefined;
  return enabled.find((id) => binding && isAncestorOf(tree, binding.id, id)) ?? enabled[0] ?? shown[0];
}

export function resolveId(tree: FocusTree, idOrAlias: IdOrAlias | undefined): number | undefined {
  if (typeof idOrAlias === 'string') return findByAlias(tree, idOrAlias);
  return idOrAlias !== undefined && tree.elements.has(idOrAlias) ? idOrAlias : undefined;
}

export function resolveNode(tree: FocusTree, idOrAlias: IdOrAlias | undefined): FocusNode | undefined {
  const id = resolveId(tree, idOrAlias);
  return id === undefined ? undefined : tree.elements.get(id);
}

/** Focus is held by alias, which outlives the node, wherever that means the node. */
export function resolveFocusTarget(tree: FocusTree, id: number): IdOrAlias {
  const alias = aliasOf(tree.elements.get(id));
  return alias !== undefined && resolveId(tree, alias) === id ? alias : id;
}

/** The node that had the focus then, or what has its alias since. */
export const findAgain = (tree: FocusTree, { idOrAlias, nodeId }: FocusState): number | undefined =>
  isFocusable(tree, nodeId) ? nodeId : resolveId(tree, idOrAlias);
