import { FocusOrigin } from '#runtime/services/devices/focusOrigin';
import { DelegationOrigin, DelegationReason, FocusNodeType } from '../enums';
import { ancestors, closestDelegator, isAncestorOf, isWithin, upward } from './ancestors';
import { getDelegatedFocus } from './delegation';
import { findItemIds } from './focusElements';
import { findAgain, resolveId } from './names';
import { elementOf, isDelegatingLandmark, isDelegator, isEnabled, isNavigable } from './nodeKinds';
import { isBarred, isFocusable, openBindingLandmark } from './reach';
import { type DelegationResult, type FocusNode, type FocusState, type FocusTree, ROOT_ID } from './tree';

/** Where a change of the tree leads the focus, if anywhere. */
export type Repair = DelegationResult | undefined;

/** A node that has registered, beside what there was before. */
export interface Change {
  readonly tree: FocusTree;
  readonly state: FocusState;
  readonly old: FocusNode | undefined;
  readonly node: FocusNode;
  /** It can have the focus, or let it through, from now on. */
  readonly isAppearing: boolean;
  readonly isRenamed: boolean;
}

const delegate = (tree: FocusTree, id: number): Repair =>
  getDelegatedFocus(tree, id, { delegationOrigin: DelegationOrigin.Mutation });

const isFocusWithin = ({ tree, state }: Change, id: number) => isWithin(tree, id, state.nodeId);

/** The focus as it was before the dialogs opened that held it and close with a node. */
function focusBefore(tree: FocusTree, closedId: number, focusedId: number): FocusState | undefined {
  let before: FocusState | undefined;
  for (const { id } of upward(tree, focusedId)) {
    before = tree.bindingLandmarkStack.get(id) ?? before;
    if (id === closedId) break;
  }
  return before;
}

/** A control of the same item as one that goes. */
function findNeighbour(tree: FocusTree, goingId: number): number | undefined {
  for (const node of ancestors(tree, goingId)) {
    if (isDelegator(node)) return undefined;
    if (node.type !== FocusNodeType.FOCUS_GROUP || !node.keepsFocus) continue;
    const id = findItemIds().find((each) => isAncestorOf(tree, node.id, each) && isFocusable(tree, each));
    if (id !== undefined) return id;
  }
  return undefined;
}

/** Who has opened a dialog from a control that goes meanwhile comes back to its item. */
export function stayBehindDialogs(tree: FocusTree, goingId: number): void {
  for (const [binding, before] of tree.bindingLandmarkStack) {
    if (!before || !isWithin(tree, goingId, before.nodeId)) continue;
    const neighbour = findNeighbour(tree, goingId);
    if (neighbour !== undefined)
      tree.bindingLandmarkStack.set(binding, { ...before, idOrAlias: neighbour, nodeId: neighbour });
  }
}

/** For a focus whose node goes, or something around it: back to where it was before a dialog, or to a place near by. */
export function findNewPlace(tree: FocusTree, closedId: number, focusedId: number): Repair {
  const before = focusBefore(tree, closedId, focusedId);
  const id = before && findAgain(tree, before);
  if (isFocusable(tree, id) && !isBarred(tree, id))
    return delegate(tree, id) ?? { id, reason: DelegationReason.MemoryDelegation };

  const neighbour = findNeighbour(tree, closedId);
  if (neighbour !== undefined && !isBarred(tree, neighbour))
    return { id: neighbour, reason: DelegationReason.ItemDelegation };

  const parentId = tree.parents.get(closedId);
  const start = isBarred(tree, parentId) ? openBindingLandmark(tree)?.id : parentId;
  for (const node of upward(tree, start))
    if (isDelegator(node) && isFocusable(tree, node.id)) return delegate(tree, node.id);
  return undefined;
}

/** A container has been switched off around the focus. An item keeps it: it may say why it is disabled. */
export function whenClosed(change: Change): Repair {
  const { tree, state, old, node } = change;
  if (!old || node.type === FocusNodeType.ITEM || !isFocusWithin(change, node.id)) return undefined;
  const isClosing = isEnabled(old) && !isEnabled(node);
  return isClosing || (state.nodeId === node.id && !isNavigable(node))
    ? findNewPlace(tree, node.id, state.nodeId)
    : undefined;
}

/** A binding landmark opens, or comes back with its screen. One that only changes leaves the focus as it is. */
function whenOpened(change: Change): Repair {
  const { tree, state, node } = change;
  const binding = openBindingLandmark(tree);
  if (!binding || !isWithin(tree, node.id, binding.id) || isFocusWithin(change, binding.id)) return undefined;
  const stack = tree.bindingLandmarkStack;
  // The focus may come from the screen before, and does not go back there.
  const isOpenedHere = isFocusWithin(change, closestDelegator(tree, binding.id)?.id ?? ROOT_ID);
  if (state.nodeId !== ROOT_ID && (isOpenedHere || !stack.get(binding.id))) stack.set(binding.id, state);
  return delegate(tree, binding.id);
}

/** A landmark shows other content, or prefers another node, while focus is inside. */
function whenContentChanges(change: Change): Repair {
  const { tree, old, node, state } = change;
  if (!isDelegatingLandmark(old) || !isDelegatingLandmark(node) || !isFocusWithin(change, node.id))
    return undefined;
  const hasOtherTarget =
    old.delegateFocusByAlias !== node.delegateFocusByAlias && state.origin === FocusOrigin.FocusTreeMutation;
  return hasOtherTarget || old.landmarkKey !== node.landmarkKey ? delegate(tree, node.id) : undefined;
}

/** The focused control itself, or what tells of it while it is disabled. */
function isOfFocusedItem({ tree, state }: Change, node: FocusNode): boolean {
  const focused = tree.elements.get(state.nodeId);
  return focused?.type === FocusNodeType.ITEM && focused.ref?.contains(elementOf(node)) === true;
}

/** A node comes that a landmark around the focus may prefer, by alias or memory, to the one it had to take. */
function whenPreferredComes(change: Change): Repair {
  const { tree, state, node, isAppearing, isRenamed } = change;
  const isReplaceable =
    state.origin === FocusOrigin.FocusTreeMutation && state.reason !== DelegationReason.ItemDelegation;
  if (!isReplaceable || !(isAppearing || isRenamed)) return undefined;
  if (isOfFocusedItem(change, node)) return undefined;
  const delegator = closestDelegator(tree, node.id);
  let preferring: number | undefined;
  for (const around of ancestors(tree, node.id)) {
    if (!isDelegatingLandmark(around) || !isFocusWithin(change, around.id)) continue;
    if (around === delegator) {
      if (around.delegateFocusByAlias !== undefined || around.delegationMemoryStack) preferring = around.id;
      continue;
    }
    const preferred = resolveId(tree, around.delegateFocusByAlias);
    if (preferred !== undefined && isWithin(tree, node.id, preferred)) preferring = around.id;
    // what a landmark further out has chosen here stays
    else if (preferred === state.nodeId) preferring = undefined;
  }
  return preferring === undefined ? undefined : delegate(tree, preferring);
}

/** Focus rests on a container that had nothing to offer until now. */
const whenFilled = ({ tree, state, node, isAppearing }: Change): Repair =>
  isAppearing && isAncestorOf(tree, state.nodeId, node.id) ? delegate(tree, state.nodeId) : undefined;

const whenRenamed = ({ state, node, isRenamed }: Change): Repair =>
  isRenamed && state.nodeId === node.id
    ? { id: node.id, reason: DelegationReason.FocusableAliasMutation }
    : undefined;

export const findFocusAfter = (change: Change): Repair =>
  whenContentChanges(change) ??
  whenOpened(change) ??
  whenPreferredComes(change) ??
  whenFilled(change) ??
  whenRenamed(change);
