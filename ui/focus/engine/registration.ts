import { FocusOrigin } from '../../runtime/services/devices/focusOrigin';
import { ancestors, isWithin } from './ancestors';
import { markElement } from './focusElements';
import type { GridKeeper } from './gridKeeper';
import { focusedNodeId } from './names';
import { aliasOf, isBindingLandmark, isDelegatingLandmark, isEnabled, isNavigable } from './nodeKinds';
import { isEnabledInTree } from './reach';
import { type Change, findFocusAfter, findNewPlace, type Repair, whenClosed } from './repairs';
import type { FocusNode, FocusState, FocusTree, IdOrAlias } from './tree';

function addTo<K>(sets: Map<K, Set<number>>, key: K, id: number): void {
  const ids = sets.get(key);
  if (ids) ids.add(id);
  else sets.set(key, new Set([id]));
}

function removeFrom<K>(sets: Map<K, Set<number>>, key: K, id: number): void {
  const ids = sets.get(key);
  ids?.delete(id);
  if (ids?.size === 0) sets.delete(key);
}

/** Returns what the node is now called, if that changed. */
function storeAlias(tree: FocusTree, old: FocusNode | undefined, node: FocusNode): IdOrAlias | undefined {
  const oldAlias = aliasOf(old);
  const alias = aliasOf(node);
  if (oldAlias === alias) return undefined;
  if (oldAlias !== undefined) removeFrom(tree.aliases, oldAlias, node.id);
  if (alias !== undefined) addTo(tree.aliases, alias, node.id);
  return alias ?? node.id;
}

/** What came up from this dialog gives the focus back to where it was before both. */
function leaveBindingStack(tree: FocusTree, id: number): void {
  const stack = tree.bindingLandmarkStack;
  const before = stack.get(id);
  if (!stack.delete(id)) return;
  for (const [other, state] of stack)
    if (state?.nodeId !== undefined && isWithin(tree, id, state.nodeId)) stack.set(other, before);
}

/** Stores a node's record in place of its last one; answers where focus should go because of it. */
export function register(
  tree: FocusTree,
  getState: () => FocusState,
  node: FocusNode,
  parentId: number | undefined,
): Repair {
  const old = tree.elements.get(node.id);
  const newName = storeAlias(tree, old, node);
  tree.elements.set(node.id, node);
  if (parentId !== undefined) {
    addTo(tree.children, parentId, node.id);
    tree.parents.set(node.id, parentId);
  }
  if (isNavigable(node)) {
    markElement(node);
    // They may move the focus to the new node.
    if (getState().origin === FocusOrigin.LandmarkController)
      for (const around of ancestors(tree, node.id))
        if (isDelegatingLandmark(around)) around.onDynastyUpdated?.();
  }

  const state = getState();
  const change: Change = {
    tree,
    state,
    focusedId: focusedNodeId(tree, state),
    old,
    node,
    isAppearing: isEnabledInTree(tree, node.id) && !(old && isEnabled(old)),
    newName,
  };
  const newPlace = whenClosed(change);
  if (!isBindingLandmark(node) || !isEnabled(node)) leaveBindingStack(tree, node.id);
  else if (!tree.bindingLandmarkStack.has(node.id)) tree.bindingLandmarkStack.set(node.id, undefined);
  return newPlace ?? findFocusAfter(change);
}

/** Removes a node; answers where focus should go because of it. */
export function unregister(tree: FocusTree, grids: GridKeeper, state: FocusState, id: number): Repair {
  const node = tree.elements.get(id);
  if (!node) return undefined;
  const focusedId = focusedNodeId(tree, state);
  // what is inside still stands there, and must not get the focus
  tree.elements.set(id, { ...node, hidden: true } as FocusNode);
  const newPlace =
    focusedId !== undefined && isWithin(tree, id, focusedId) ? findNewPlace(tree, id, focusedId) : undefined;

  leaveBindingStack(tree, id);
  grids.remove(id);
  const alias = aliasOf(node);
  if (alias !== undefined) removeFrom(tree.aliases, alias, id);
  const parentId = tree.parents.get(id);
  if (parentId !== undefined) removeFrom(tree.children, parentId, id);
  tree.parents.delete(id);
  tree.elements.delete(id);
  tree.shortcuts.delete(id);
  return newPlace;
}
