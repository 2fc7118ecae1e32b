/*
 * Works out which node gets the focus when it is sent to a landmark or the page root. A landmark
 * that binds the focus is tried first, then preferred names, then the nodes inside in document
 * order, and at last the delegator itself. A delegating landmark met on the way is asked in turn
 * by recursion, and an undefined answer from it lets the outer search go on.
 */
import { DelegationOrigin, DelegationReason, FocusNodeType } from '../enums';
import { isAncestorOf } from './ancestors';
import { findNodeIds } from './focusElements';
import { memoryOf } from './focusMemory';
import { resolveId } from './names';
import { type Delegator, isDelegatingLandmark, isDelegator, isEnabled } from './nodeKinds';
import { isFocusable, isWithinReach, openBindingLandmark } from './reach';
import type {
  DelegationOptions,
  DelegationResult,
  FocusNode,
  FocusTree,
  LandmarkNode,
  Preference,
} from './tree';

/**
 * Keeps the order of the memory, so the node focused last is tried first. Entries may be gone or
 * disabled by now; getDelegatedFocus checks each one.
 */
export const preferRemembered = (landmark: LandmarkNode): Preference[] =>
  memoryOf(landmark).map((name) => ({ name, reason: DelegationReason.MemoryDelegation }));

export const preferNamed = (alias: string | undefined): Preference[] =>
  alias === undefined ? [] : [{ name: alias, reason: DelegationReason.AliasDelegation }];

/**
 * Memory goes before the alias, which counts only when no remembered node can take the focus.
 */
const ownPreferences = (delegator: Delegator): Preference[] =>
  delegator.type === FocusNodeType.ROOT
    ? []
    : [...preferRemembered(delegator), ...preferNamed(delegator.delegateFocusByAlias)];

/** Names the node inside a landmark, or on the page, that should take the focus sent there; at last itself. */
export function getDelegatedFocus(
  tree: FocusTree,
  id: number,
  { delegationOrigin, preferences }: DelegationOptions,
): DelegationResult | undefined {
  const delegator = tree.elements.get(id);
  if (delegator?.type === FocusNodeType.LANDMARK && delegator.focusControlDisabled)
    console.warn('Asked a FocusControlDisabled Landmark to delegate, abort mission. (find out why)');
  if (!isDelegator(delegator)) return undefined;

  // The caller's preferences are not handed down: a nested landmark chooses by its own, and the
  // reason returned is that of the innermost choice.
  const enter = (node: FocusNode, reason: DelegationReason) =>
    isDelegatingLandmark(node)
      ? getDelegatedFocus(tree, node.id, { delegationOrigin })
      : { id: node.id, reason };
  // A player passes by what isn't drawn and by empty landmarks; a changing tree may rest there until that changes.
  const isOpen = delegationOrigin === DelegationOrigin.Mutation ? isFocusable : isWithinReach;

  const binding = openBindingLandmark(tree, id);
  const bound = binding && enter(binding, DelegationReason.DefaultDelegation);
  if (bound) return bound;

  // Given preferences replace the landmark's own, so an empty list skips both memory and alias.
  for (const preference of preferences ?? ownPreferences(delegator)) {
    const preferredId = resolveId(tree, preference.name);
    const preferred = preferredId === undefined ? undefined : tree.elements.get(preferredId);
    // Names are resolved in the whole tree, so a match may lie outside this delegator.
    if (!preferred || !isAncestorOf(tree, id, preferred.id) || !isOpen(tree, preferred.id)) continue;
    const answer = enter(preferred, preference.reason);
    if (answer) return answer;
  }

  const container = delegator.type === FocusNodeType.ROOT ? document.body : delegator.ref;
  // Landmarks are candidates too and come before their contents, so a nested one gets to choose
  // first.
  for (const candidateId of container ? findNodeIds(container) : []) {
    const candidate = tree.elements.get(candidateId);
    if (!candidate || !isAncestorOf(tree, id, candidateId) || !isOpen(tree, candidateId)) continue;
    const answer = enter(candidate, DelegationReason.FirstFoundDelegation);
    if (answer) return answer;
  }
  // A disabled delegator gives undefined, which sends an outer call on to its next candidate.
  return isEnabled(delegator) ? { id, reason: DelegationReason.DefaultDelegation } : undefined;
}

/** Where focus goes that a player sends to a landmark; nothing for other nodes. */
export const enterLandmark = (tree: FocusTree, node: FocusNode | undefined): number | undefined =>
  isDelegatingLandmark(node)
    ? getDelegatedFocus(tree, node.id, { delegationOrigin: DelegationOrigin.UserInput })?.id
    : undefined;
