/*
 * Keeps the maps of the focus tree in step as nodes come, change and go, and answers where the
 * focus should move because of it. A registration stores the record and its links first, then
 * hands the old and new record as one Change to the repairs. A removal picks the new place while
 * the links around the node still stand, and only then takes the node out. Both update the stack
 * of binding landmarks, whose entries hold the focus from before each one opened.
 */
import { FocusOrigin } from '#runtime/services/devices/focusOrigin';
import { ancestors, isWithin } from './ancestors';
import { markElement } from './focusElements';
import type { GridKeeper } from './gridKeeper';
import { aliasOf, isBindingLandmark, isDelegatingLandmark, isEnabled, isNavigable } from './nodeKinds';
import { isEnabledInTree } from './reach';
import {
  type Change,
  findFocusAfter,
  findNewPlace,
  type Repair,
  stayBehindDialogs,
  whenClosed,
} from './repairs';
import type { FocusNode, FocusState, FocusTree } from './tree';

function addTo<K>(sets: Map<K, Set<number>>, key: K, id: number): void {
  const ids = sets.get(key);
  if (ids) ids.add(id);
  else sets.set(key, new Set([id]));
}

function removeFrom<K>(sets: Map<K, Set<number>>, key: K, id: number): void {
  const ids = sets.get(key);
  ids?.delete(id);
  // An emptied set goes with its key, so no key is left with an empty set.
  if (ids?.size === 0) sets.delete(key);
}

function storeAlias(
  tree: FocusTree,
  id: number,
  oldAlias: string | undefined,
  alias: string | undefined,
): void {
  if (oldAlias === alias) return;
  if (oldAlias !== undefined) removeFrom(tree.aliases, oldAlias, id);
  if (alias !== undefined) addTo(tree.aliases, alias, id);
}

/** What came up from this dialog gives the focus back to where it was before both. */
function leaveBindingStack(tree: FocusTree, id: number): void {
  const stack = tree.bindingLandmarkStack;
  const before = stack.get(id);
  if (!stack.delete(id)) return;
  // If 5 opened from node 2, and 8 from node 6 inside 5, closing 5 makes 8 remember 2 instead of
  // 6. Setting a key that exists keeps its place, so the order of opening stays.
  for (const [other, state] of stack) if (state && isWithin(tree, id, state.nodeId)) stack.set(other, before);
}

/** Stores a node's record in place of its last one; answers where focus should go because of it. */
export function register(
  tree: FocusTree,
  getState: () => FocusState,
  node: FocusNode,
  parentId: number | undefined,
): Repair {
  const old = tree.elements.get(node.id);
  storeAlias(tree, node.id, aliasOf(old), aliasOf(node));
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

  // Read only now, as the callbacks above may have moved the focus.
  const state = getState();
  const change: Change = {
    tree,
    state,
    old,
    node,
    isAppearing: isEnabledInTree(tree, node.id) && !(old && isEnabled(old)),
    isRenamed: aliasOf(old) !== aliasOf(node),
  };
  // Comes before the stack is changed, because the way back is read from the entry that a closing
  // landmark is about to lose.
  const newPlace = whenClosed(change);
  if (!isBindingLandmark(node) || !isEnabled(node)) leaveBindingStack(tree, node.id);
  else if (!tree.bindingLandmarkStack.has(node.id)) tree.bindingLandmarkStack.set(node.id, undefined);
  return newPlace ?? findFocusAfter(change);
}

/** Removes a node; answers where focus should go because of it. */
export function unregister(tree: FocusTree, grids: GridKeeper, state: FocusState, id: number): Repair {
  const node = tree.elements.get(id);
  if (!node) return undefined;
  // what is inside still stands there, and must not get the focus
  tree.elements.set(id, { ...node, hidden: true } as FocusNode);
  // The search climbs from the node through its parents, so it runs before they are unlinked.
  const newPlace = isWithin(tree, id, state.nodeId) ? findNewPlace(tree, id, state.nodeId) : undefined;

  // Needs the parent link too. An entry that it moves to a neighbour no longer points inside the
  // node, so the next call leaves it alone.
  stayBehindDialogs(tree, id);
  leaveBindingStack(tree, id);
  grids.remove(id);
  storeAlias(tree, id, aliasOf(node), undefined);
  const parentId = tree.parents.get(id);
  if (parentId !== undefined) removeFrom(tree.children, parentId, id);
  tree.parents.delete(id);
  tree.elements.delete(id);
  tree.shortcuts.delete(id);
  return newPlace;
}
