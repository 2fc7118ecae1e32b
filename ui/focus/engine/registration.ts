import { FocusOrigin } from '../../runtime/services/devices/focusOrigin';
import { DelegationOrigin, DelegationReason, FocusNodeType } from '../enums';
import type { GridKeeper } from './gridKeeper';
import {
  aliasOf,
  ancestors,
  closestDelegator,
  closestGrid,
  type DelegationResult,
  type Delegator,
  elementOf,
  enabledBindingLandmarkBelow,
  FOCUSABLE_ID_ATTRIBUTE,
  type FocusNode,
  type FocusState,
  type FocusTree,
  focusedNodeId,
  hasEnabledDynasty,
  type IdOrAlias,
  isAncestorOf,
  isBindingLandmark,
  isDelegatingLandmark,
  isDelegator,
  isEnabled,
  isEnabledInTree,
  isGridLandmark,
  isLive,
  isNavigable,
  isWithin,
  LANDMARK_ID_ATTRIBUTE,
  resolveId,
} from './tree';

/** Focus that a change of the tree leads to. */
type Repair = { readonly id: IdOrAlias; readonly reason: DelegationReason } | undefined;

const delegate = (node: FocusNode | undefined): DelegationResult | undefined =>
  isDelegator(node) ? node.getDelegatedFocus({ delegationOrigin: DelegationOrigin.Mutation }) : undefined;

/** Asks the nearest container that can answer, from the node itself upward. */
function delegateUpward(tree: FocusTree, start: number): Repair {
  for (let id: number | undefined = start; id !== undefined; id = tree.parents.get(id)) {
    const node = tree.elements.get(id);
    if (!node) return undefined;
    if (isDelegator(node) && isEnabledInTree(tree, id)) return delegate(node);
  }
  return undefined;
}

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

function unlistBindingLandmark(tree: FocusTree, id: number): void {
  for (const ids of tree.bindingLandmarkDescendants.values()) ids.delete(id);
}

function link(tree: FocusTree, old: FocusNode | undefined, node: FocusNode, parentId: number): void {
  addTo(tree.children, parentId, node.id);
  tree.parents.set(node.id, parentId);
  if (isBindingLandmark(node)) {
    for (const above of ancestors(tree, node.id)) {
      addTo(tree.bindingLandmarkDescendants, above.id, node.id);
      if (isBindingLandmark(above)) break;
    }
  } else if (isBindingLandmark(old)) {
    unlistBindingLandmark(tree, node.id);
    tree.bindingLandmarkStack = tree.bindingLandmarkStack.filter((id) => id !== node.id);
  }
}

function markElement(node: FocusNode): void {
  const isItem = node.type === FocusNodeType.ITEM;
  const element = elementOf(node);
  element?.setAttribute(isItem ? FOCUSABLE_ID_ATTRIBUTE : LANDMARK_ID_ATTRIBUTE, String(node.id));
  element?.removeAttribute(isItem ? LANDMARK_ID_ATTRIBUTE : FOCUSABLE_ID_ATTRIBUTE);
}

/** What a registration found and changed. */
interface Change {
  readonly tree: FocusTree;
  readonly state: FocusState;
  readonly focusedId: number | undefined;
  readonly old: FocusNode | undefined;
  readonly node: FocusNode;
  readonly delegator: Delegator | undefined;
  readonly wasDelegatorEmpty: boolean;
  readonly isFocusableEnabled: boolean;
  readonly isFocusableBecomingEnabled: boolean;
  readonly isFocusableBeingAddedEnabled: boolean;
}

const isFocusWithin = ({ tree, focusedId }: Change, id: number) =>
  focusedId !== undefined && isWithin(tree, id, focusedId);

/** A landmark shows other content, or prefers another node, while focus is inside. */
function delegateFocusOnLandmarkIdentityChanged(change: Change): Repair {
  const { old, node, state } = change;
  if (!isDelegatingLandmark(old) || !isDelegatingLandmark(node) || !isFocusWithin(change, node.id))
    return undefined;
  const hasOtherTarget =
    old.delegateFocusByAlias !== node.delegateFocusByAlias && state.origin === FocusOrigin.FocusTreeMutation;
  return hasOtherTarget || old.landmarkKey !== node.landmarkKey ? delegate(node) : undefined;
}

/** The binding landmark that was opened last, of those on the screen shown. */
const innermostBinding = (tree: FocusTree): FocusNode | undefined =>
  tree.elements.get(tree.bindingLandmarkStack.filter((id) => isEnabledInTree(tree, id)).at(-1) ?? -1);

/** A landmark that closes gives focus back to the binding landmark opened before, or to what is around it. */
function delegateFocusOnBindingLandmarkClosed(change: Change): Repair {
  const { tree, focusedId, old, node } = change;
  if (!old || !isLive(old) || isLive(node)) return undefined;
  const discarded = tree.bindingLandmarkStack.filter((id) => isWithin(tree, node.id, id));
  tree.bindingLandmarkStack = tree.bindingLandmarkStack.filter((id) => !discarded.includes(id));
  const wasInDiscarded = focusedId !== undefined && discarded.some((id) => isAncestorOf(tree, id, focusedId));
  return (
    (wasInDiscarded ? delegate(innermostBinding(tree)) : undefined) ??
    (isFocusWithin(change, node.id) ? delegateUpward(tree, node.id) : undefined)
  );
}

/** A binding landmark that opens, or comes back with its screen, takes the focus; one that only changes leaves it. */
function delegateFocusOnBindingLandmarkOpened(change: Change): Repair {
  const { tree, old, node } = change;
  if (!change.isFocusableEnabled) return undefined;
  const isOpening = isBindingLandmark(node) && !(old && isLive(old) && isBindingLandmark(old));
  const binding = isOpening ? node : enabledBindingLandmarkBelow(tree, node.id);
  const stack = tree.bindingLandmarkStack;
  if (binding && (isOpening || !stack.includes(binding.id)))
    tree.bindingLandmarkStack = [...stack.filter((id) => id !== binding.id), binding.id];
  const innermost = innermostBinding(tree);
  return innermost && isWithin(tree, node.id, innermost.id) && !isFocusWithin(change, innermost.id)
    ? delegate(innermost)
    : undefined;
}

/** A node appears that a landmark around the focus may prefer, by alias or memory, to the one it had to take. */
function delegateFocusIfFocusableAliasChanged(change: Change, hasNewAlias: boolean): Repair {
  const { tree, state, old, node, delegator, isFocusableEnabled, isFocusableBecomingEnabled } = change;
  const isNew = !old || hasNewAlias || isFocusableBecomingEnabled;
  if (!isNew || !isFocusableEnabled || state.origin !== FocusOrigin.FocusTreeMutation) return undefined;

  let preferring: FocusNode | undefined;
  for (const around of ancestors(tree, node.id)) {
    if (!isDelegatingLandmark(around) || !isFocusWithin(change, around.id)) continue;
    const preferred = resolveId(tree, around.delegateFocusByAlias);
    if (around === delegator) {
      if (around.delegateFocusByAlias !== undefined || around.delegationMemoryStack) preferring = around;
    } else if (preferred !== undefined && isWithin(tree, node.id, preferred)) preferring = around;
    // what a landmark further out has chosen here stays
    else if (preferred !== undefined && preferred === change.focusedId) preferring = undefined;
  }
  return delegate(preferring);
}

/** Focus rests on a container that had nothing to offer until now. */
function delegateFocusOnDelegatingAncestorHasNoEnabledChildren(change: Change): Repair {
  const { delegator, focusedId, isFocusableBecomingEnabled, isFocusableBeingAddedEnabled } = change;
  return (isFocusableBecomingEnabled || isFocusableBeingAddedEnabled) &&
    change.wasDelegatorEmpty &&
    focusedId === delegator?.id
    ? delegate(delegator)
    : undefined;
}

/** A container that only groups has been switched off around the focus. */
function delegateFocusOnGroupTurnedOff(change: Change): Repair {
  const { tree, focusedId, old, node, delegator } = change;
  const isTurningOff =
    old !== undefined && ((!old.disabled && node.disabled) || (!old.hidden && node.hidden));
  return isTurningOff && focusedId !== undefined && isAncestorOf(tree, node.id, focusedId)
    ? delegate(delegator)
    : undefined;
}

/** Stores a node's record in place of its last one; answers where focus should go because of it. */
export function register(
  tree: FocusTree,
  getState: () => FocusState,
  node: FocusNode,
  parentId: number | undefined,
): Repair {
  const old = tree.elements.get(node.id);
  const parent = parentId === undefined ? undefined : tree.elements.get(parentId);
  const delegator = parent && (isDelegator(parent) ? parent : closestDelegator(tree, parent.id));
  let state = getState();
  let focusedId = focusedNodeId(tree, state);
  const isFocusableEnabled = isEnabled(node) && isEnabledInTree(tree, parentId);
  // Asked only where the answer matters: it walks over everything below.
  const wasDelegatorEmpty =
    focusedId !== undefined && focusedId === delegator?.id && !hasEnabledDynasty(tree, focusedId);

  const newName = storeAlias(tree, old, node);
  tree.elements.set(node.id, node);
  if (parentId !== undefined) link(tree, old, node, parentId);
  if (isNavigable(node)) {
    markElement(node);
    for (const around of ancestors(tree, node.id))
      if (isDelegatingLandmark(around)) around.onDynastyUpdated?.(state);
    // The landmark may have moved focus to the new node.
    if (getState() !== state) {
      state = getState();
      focusedId = focusedNodeId(tree, state);
    }
  }
  const change: Change = {
    tree,
    state,
    focusedId,
    old,
    node,
    delegator,
    wasDelegatorEmpty,
    isFocusableEnabled,
    isFocusableBecomingEnabled: isFocusableEnabled && old !== undefined && !isEnabled(old),
    isFocusableBeingAddedEnabled: isFocusableEnabled && !old,
  };
  if (!isNavigable(node))
    return (
      delegateFocusOnBindingLandmarkOpened(change) ??
      delegateFocusIfFocusableAliasChanged(change, false) ??
      delegateFocusOnDelegatingAncestorHasNoEnabledChildren(change) ??
      delegateFocusOnGroupTurnedOff(change)
    );
  return (
    (node.type === FocusNodeType.LANDMARK
      ? (delegateFocusOnLandmarkIdentityChanged(change) ??
        delegateFocusOnBindingLandmarkClosed(change) ??
        delegateFocusOnBindingLandmarkOpened(change))
      : undefined) ??
    delegateFocusIfFocusableAliasChanged(change, newName !== undefined) ??
    delegateFocusOnDelegatingAncestorHasNoEnabledChildren(change) ??
    (newName !== undefined && focusedId === node.id
      ? { id: newName, reason: DelegationReason.FocusableAliasMutation }
      : undefined)
  );
}

/** Enters a newly registered node into the grids that it makes or lies in; measures, so not while registering. */
export function updateGrids(tree: FocusTree, grids: GridKeeper, id: number): void {
  const node = tree.elements.get(id);
  if (isGridLandmark(node)) grids.fill(id);
  if (isNavigable(node) || isGridLandmark(node)) grids.place(id);
}

export const needsGridUpdate = (tree: FocusTree, node: FocusNode): boolean =>
  isGridLandmark(node) || (isNavigable(node) && closestGrid(tree, node.id) !== undefined);

function leaveBindingStack(tree: FocusTree, id: number): Repair {
  const place = tree.bindingLandmarkStack.indexOf(id);
  if (place === -1) return undefined;
  const wasInnermost = place === tree.bindingLandmarkStack.length - 1;
  tree.bindingLandmarkStack.length = place;
  if (!wasInnermost) return undefined;
  return delegate(innermostBinding(tree));
}

/** Removes a node; answers where focus should go because of it. */
export function unregister(tree: FocusTree, grids: GridKeeper, state: FocusState, id: number): Repair {
  const node = tree.elements.get(id);
  if (!node) return undefined;
  const parentId = tree.parents.get(id);
  const focusedId = focusedNodeId(tree, state);
  const hadFocus = focusedId !== undefined && isWithin(tree, id, focusedId);

  const alias = aliasOf(node);
  if (alias !== undefined) removeFrom(tree.aliases, alias, id);
  grids.remove(id);
  if (isBindingLandmark(node)) unlistBindingLandmark(tree, id);
  tree.bindingLandmarkDescendants.delete(id);
  if (parentId !== undefined) removeFrom(tree.children, parentId, id);
  tree.parents.delete(id);
  tree.elements.delete(id);
  tree.shortcuts.delete(id);

  const answer = isBindingLandmark(node) ? leaveBindingStack(tree, id) : undefined;
  return answer ?? (hadFocus && parentId !== undefined ? delegateUpward(tree, parentId) : undefined);
}
