import { FocusNodeType } from '../enums';
import { isAncestorOf, isWithin } from './ancestors';
import { isDrawn } from './boxes';
import { elementOf, isBindingLandmark, isEnabled, isNavigable } from './nodeKinds';
import { type FocusNode, type FocusTree, type ItemNode, type LandmarkNode, ROOT_ID } from './tree';

/** With everything around it. */
export function isEnabledInTree(tree: FocusTree, id: number | undefined): boolean {
  for (let next = id; next !== undefined; next = tree.parents.get(next)) {
    const node = tree.elements.get(next);
    if (!node || !isEnabled(node)) return false;
  }
  return id !== undefined;
}

/** Whether the focus may be there. */
export function isFocusable(tree: FocusTree, id: number | undefined): id is number {
  const node = id === undefined ? undefined : tree.elements.get(id);
  // of nodes that go together, the last are still in the tree when the first leave it
  return isNavigable(node) && elementOf(node)?.isConnected !== false && isEnabledInTree(tree, id);
}

/** Whether a player can move there: to an item that is drawn, or a landmark that holds one. */
export function isWithinReach(tree: FocusTree, id: number): boolean {
  const node = tree.elements.get(id);
  return isFocusable(tree, id) && (node?.type === FocusNodeType.ITEM ? hasSize(node) : hasContent(tree, id));
}

const hasSize = ({ ref }: ItemNode) => ref !== null && isDrawn(ref);

/** The items inside a node that players see, also disabled ones. */
export function seenItems(tree: FocusTree, around: number): number[] {
  const isSeen = (node: FocusNode) =>
    node.type === FocusNodeType.ITEM && isWithin(tree, around, node.id) && hasSize(node);
  return [...tree.elements.values()].filter(isSeen).map(({ id }) => id);
}

/** Whether a container, if it is enabled, has anything that a player can move to. */
export function hasContent(tree: FocusTree, id: number): boolean {
  for (const childId of tree.children.get(id) ?? []) {
    const child = tree.elements.get(childId);
    if (!child || !isEnabled(child)) continue;
    if (child.type === FocusNodeType.ITEM ? hasSize(child) : hasContent(tree, childId)) return true;
  }
  return false;
}

/** Of the binding landmarks below a node the one that has the focus: the last opened, or one inside it. */
export function openBindingLandmark(tree: FocusTree, around = ROOT_ID): LandmarkNode | undefined {
  let open: LandmarkNode | undefined;
  for (const id of tree.bindingLandmarkStack.keys()) {
    const node = tree.elements.get(id);
    if (!isBindingLandmark(node) || !isAncestorOf(tree, around, id) || !isEnabledInTree(tree, id)) continue;
    if (!open || !isAncestorOf(tree, id, open.id)) open = node;
  }
  return open;
}

/** Whether an open binding landmark keeps the focus from a node. */
export function isBarred(tree: FocusTree, id: number | undefined): boolean {
  const binding = openBindingLandmark(tree);
  return binding !== undefined && (id === undefined || !isWithin(tree, binding.id, id));
}
