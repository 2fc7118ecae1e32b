import { FocusNodeType } from '../enums';
import {
  type Delegator,
  isBindingLandmark,
  isDelegatingLandmark,
  isDelegator,
  isEnabled,
  isGridLandmark,
} from './nodeKinds';
import type { Dynasty, FocusNode, FocusTree, LandmarkNode } from './tree';

/** The records from a node upward, as far as the links go. */
export function* upward(tree: FocusTree, start: number | undefined): Generator<FocusNode, void, undefined> {
  for (let id = start; id !== undefined; id = tree.parents.get(id)) {
    const node = tree.elements.get(id);
    if (!node) return;
    yield node;
  }
}

/** The records above a node, nearest first. */
export const ancestors = (tree: FocusTree, id: number) => upward(tree, tree.parents.get(id));

function findAround<N extends FocusNode>(
  tree: FocusTree,
  id: number,
  isWanted: (node: FocusNode) => node is N,
): N | undefined {
  for (const node of ancestors(tree, id)) if (isWanted(node)) return node;
  return undefined;
}

export const isAncestorOf = (tree: FocusTree, ancestorId: number, id: number): boolean =>
  findAround(tree, id, (node): node is FocusNode => node.id === ancestorId) !== undefined;

export const isWithin = (tree: FocusTree, containerId: number, id: number): boolean =>
  containerId === id || isAncestorOf(tree, containerId, id);

export const closestDelegator = (tree: FocusTree, id: number): Delegator | undefined =>
  findAround(tree, id, isDelegator);

export const bindingAncestor = (tree: FocusTree, id: number): LandmarkNode | undefined =>
  findAround(tree, id, isBindingLandmark);

/** The binding landmark that focus on a node may not leave: one that holds the focus itself binds it, too. */
export function bindingAround(tree: FocusTree, id: number): LandmarkNode | undefined {
  const node = tree.elements.get(id);
  return isBindingLandmark(node) ? node : bindingAncestor(tree, id);
}

export function closestGrid(tree: FocusTree, id: number): LandmarkNode | undefined {
  const node = findAround(
    tree,
    id,
    (above): above is LandmarkNode => isGridLandmark(above) || isDelegatingLandmark(above),
  );
  return isGridLandmark(node) ? node : undefined;
}

/** The landmarks around a node that scroll, nearest first. */
export const scrollersAround = (tree: FocusTree, id: number): LandmarkNode[] =>
  [...ancestors(tree, id)].filter(
    (node): node is LandmarkNode =>
      node.type === FocusNodeType.LANDMARK && node.scrollAxis !== undefined && isEnabled(node),
  );

export const dynastyOf = (tree: FocusTree, id: number): Dynasty | undefined =>
  isDelegator(tree.elements.get(id))
    ? { has: (member) => closestDelegator(tree, member)?.id === id }
    : undefined;
