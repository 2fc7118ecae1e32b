import { FocusOrigin } from '../../runtime/services/devices/focusOrigin';
import { DelegationOrigin, DelegationReason, FocusNodeType } from '../enums';
import { ancestors, closestDelegator, isAncestorOf, isWithin, upward } from './ancestors';
import { getDelegatedFocus } from './delegation';
import { resolveFocusTarget, resolveId } from './names';
import { isDelegatingLandmark, isDelegator, isEnabled, isNavigable } from './nodeKinds';
import { isBarred, isEnabledInTree, isFocusable, openBindingLandmark } from './reach';
import {
  type DelegationResult,
  type FocusNode,
  type FocusState,
  type FocusTree,
  type IdOrAlias,
  ROOT_ID,
} from './tree';

/** Where a change of the tree leads the focus, if anywhere. */
export type Repair = DelegationResult | undefined;

/** A node that has registered, beside what there was before. */
export interface Change {
  readonly tree: FocusTree;
  readonly state: FocusState;
  readonly focusedId: number | undefined;
  readonly old: FocusNode | undefined;
  readonly node: FocusNode;
  /** It can have the focus, or let it through, from now on. */
  readonly isAppearing: boolean;
  /** What it is called from now on. */
  readonly newName: IdOrAlias | undefined;
}

const delegate = (tree: FocusTree, id: number): Repair =>
  getDelegatedFocus(tree, id, { delegationOrigin: DelegationOrigin.Mutation });

const isFocusWithin = ({ tree, focusedId }: Change, id: number) =>
  focusedId !== undefined && isWithin(tree, id, focusedId);

/** The focus as it was before the dialogs opened that held it and close with a node. */
function focusBefore(tree: FocusTree, closedId: number, focusedId: number): FocusState | undefined {
  let before: FocusState | undefined;
  for (const { id } of upward(tree, focusedId)) {
    before = tree.bindingLandmarkStack.get(id) ?? before;
    if (id === closedId) break;
  }
  return before;
}

/** For a focus whose node goes, or something around it: back to where it was before a dialog, or to a place near by. */
export function findNewPlace(tree: FocusTree, closedId: number, focusedId: number): Repair {
  const before = focusBefore(tree, closedId, focusedId);
  for (const id of before ? [before.nodeId, resolveId(tree, before.id)] : [])
    if (id !== ROOT_ID && isFocusable(tree, id) && !isWithin(tree, closedId, id) && !isBarred(tree, id))
      return isDelegatingLandmark(tree.elements.get(id))
        ? delegate(tree, id)
        : { id: resolveFocusTarget(tree, id), reason: DelegationReason.MemoryDelegation };

  const parentId = tree.parents.get(closedId);
  const start = isBarred(tree, parentId) ? openBindingLandmark(tree)?.id : parentId;
  for (const node of upward(tree, start))
    if (isDelegator(node) && isEnabledInTree(tree, node.id)) return delegate(tree, node.id);
  return undefined;
}

/** A container has been switched off around the focus. An item keeps it: it may say why it is disabled. */
export function whenClosed({ tree, focusedId, old, node }: Change): Repair {
  if (!old || node.type === FocusNodeType.ITEM || focusedId === undefined) return undefined;
  const isClosing = isEnabled(old) && !isEnabled(node) && isWithin(tree, node.id, focusedId);
  return isClosing || (focusedId === node.id && !isNavigable(node))
    ? findNewPlace(tree, node.id, focusedId)
    : undefined;
}

/** A binding landmark opens, or comes back with its screen. One that only changes leaves the focus as it is. */
function whenOpened(change: Change): Repair {
  const { tree, state, focusedId, node } = change;
  const binding = openBindingLandmark(tree);
  if (!binding || !isWithin(tree, node.id, binding.id) || isFocusWithin(change, binding.id)) return undefined;
  if (focusedId !== undefined && focusedId !== ROOT_ID) tree.bindingLandmarkStack.set(binding.id, state);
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

/** A node comes that a landmark around the focus may prefer, by alias or memory, to the one it had to take. */
function whenPreferredComes(change: Change): Repair {
  const { tree, state, focusedId, node, isAppearing, newName } = change;
  if (state.origin !== FocusOrigin.FocusTreeMutation || !(isAppearing || newName !== undefined))
    return undefined;
  const delegator = closestDelegator(tree, node.id);
  let preferring: number | undefined;
  for (const around of ancestors(tree, node.id)) {
    if (!isDelegatingLandmark(around) || !isFocusWithin(change, around.id)) continue;
    const preferred = resolveId(tree, around.delegateFocusByAlias);
    if (around === delegator) {
      if (around.delegateFocusByAlias !== undefined || around.delegationMemoryStack) preferring = around.id;
    } else if (preferred !== undefined && isWithin(tree, node.id, preferred)) preferring = around.id;
    // what a landmark further out has chosen here stays
    else if (preferred !== undefined && preferred === focusedId) preferring = undefined;
  }
  return preferring === undefined ? undefined : delegate(tree, preferring);
}

/** Focus rests on a container that had nothing to offer until now. */
const whenFilled = ({ tree, focusedId, node, isAppearing }: Change): Repair =>
  isAppearing && focusedId !== undefined && isAncestorOf(tree, focusedId, node.id)
    ? delegate(tree, focusedId)
    : undefined;

const whenRenamed = ({ focusedId, node, newName }: Change): Repair =>
  newName !== undefined && focusedId === node.id
    ? { id: newName, reason: DelegationReason.FocusableAliasMutation }
    : undefined;

export const findFocusAfter = (change: Change): Repair =>
  whenContentChanges(change) ??
  whenOpened(change) ??
  whenPreferredComes(change) ??
  whenFilled(change) ??
  whenRenamed(change);
