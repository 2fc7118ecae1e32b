import type { GamepadButton } from '../../runtime/catalogue/deviceEnums';
import type { FocusOrigin } from '../../runtime/services/devices/focusOrigin';
import {
  type DelegationOrigin,
  type DelegationReason,
  FocusNodeType,
  type NavigationDirection,
  type ScrollAxis,
} from '../enums';
import type { GridCell, GridState, Rectangle } from './focusGrid';
import { isDrawn } from './measuredBoxes';

/** Names a node: its number, or the alias that it keeps across re-mounts. */
export type IdOrAlias = number | string;

export const ROOT_ID = 1;
export const FOCUSABLE_ID_ATTRIBUTE = 'data-focusable-id';
export const LANDMARK_ID_ATTRIBUTE = 'data-landmark-id';

interface NodeRecord {
  readonly id: number;
  readonly disabled: boolean;
  readonly hidden: boolean;
}

/** Returns true when it used up the direction press. */
export type DirectionHandler = () => unknown;

export interface DirectionHandlers {
  readonly onLeft?: DirectionHandler;
  readonly onRight?: DirectionHandler;
  readonly onUp?: DirectionHandler;
  readonly onDown?: DirectionHandler;
}

/** A control that takes focus. */
export interface ItemNode extends NodeRecord, DirectionHandlers {
  readonly type: FocusNodeType.ITEM;
  readonly alias?: string;
  readonly ref: Element | null;
  readonly scrollSpeedFactor?: number;
  readonly scrollAlign?: string;
  readonly scrollOffset?: number;
  readonly disableScrollIntoView?: boolean;
  readonly onFocus?: () => void;
  readonly onBlur?: () => void;
}

/** A container that only disables or hides what is below it. */
interface GroupNode extends NodeRecord {
  readonly type: FocusNodeType.FOCUS_GROUP;
}

export interface DelegationOptions {
  /** Elements inside the landmark, in document order, to look at instead of asking the document. */
  readonly cachedDescendantElements?: Iterable<Element>;
  readonly delegationOrigin: DelegationOrigin;
}

export interface DelegationResult {
  readonly id: IdOrAlias;
  readonly reason: DelegationReason;
}

type GetDelegatedFocus = (options: DelegationOptions) => DelegationResult | undefined;

export interface GridOptions {
  readonly gridCellWidth?: number;
  readonly gridCellHeight?: number;
  readonly gridColumns?: number;
  readonly gridRows?: number;
  readonly gridOffsetVertical?: number;
  readonly gridOffsetHorizontal?: number;
  /** The cells take the size of the smallest item. */
  readonly gridCellSizeAuto?: boolean;
}

export interface LandmarkScrollOptions {
  readonly scrollIntoViewAlign?: string;
  readonly scrollIntoViewOffset?: number;
  readonly scrollIntoViewSpeedFactor?: number;
  readonly shouldScrollWithAnalog?: boolean;
}

/** A container that can hold focus itself and hands it on to a node below it. */
export interface LandmarkNode extends NodeRecord, GridOptions, LandmarkScrollOptions {
  readonly type: FocusNodeType.LANDMARK;
  readonly alias?: string;
  readonly ref: Element | null;
  readonly scrollAxis?: ScrollAxis;
  /** True: it only groups, and neither takes focus nor hands it on. */
  readonly focusControlDisabled: boolean;
  readonly isGrid: boolean;
  /** True: focus may not leave it. */
  readonly shouldBindFocus?: true;
  readonly delegateFocusByAlias?: string;
  readonly landmarkKey?: string;
  /** For each landmark key the nodes that last had focus, newest first; absent while nothing is remembered. */
  readonly delegationMemoryStack?: Map<string, readonly IdOrAlias[]>;
  readonly getDelegatedFocus?: GetDelegatedFocus;
  readonly onFocusableOfDynastyFocused?:
    | ((idOrAlias: IdOrAlias, origin: FocusOrigin, reason?: DelegationReason) => void)
    | undefined;
  readonly onDynastyUpdated?: (focusState: FocusState) => void;
}

export interface RootNode extends NodeRecord {
  readonly type: FocusNodeType.ROOT;
  readonly ref: null;
  readonly scrollAxis: null;
  readonly getDelegatedFocus: GetDelegatedFocus;
}

export type FocusNode = ItemNode | GroupNode | LandmarkNode | RootNode;
type NavigableNode = ItemNode | LandmarkNode | RootNode;
export type DelegatingLandmark = LandmarkNode & { readonly getDelegatedFocus: GetDelegatedFocus };

export interface FocusShortcut {
  readonly callback: () => void;
  readonly inputLegend?: string;
}

export type InputLegends = { readonly [button in GamepadButton]?: string | undefined };

/** Everything that can take or route focus, held apart from the elements; changed in place. */
export interface FocusTree {
  /** In order of first registration, on which ties between candidates depend. */
  readonly elements: Map<number, FocusNode>;
  readonly children: Map<number, Set<number>>;
  readonly parents: Map<number, number>;
  /** For each alias the nodes that have it, in the order in which they took it. */
  readonly aliases: Map<string, Set<number>>;
  readonly shortcuts: Map<number, Map<GamepadButton, FocusShortcut>>;
  /** Open binding landmarks in the order they were entered, the innermost last. */
  bindingLandmarkStack: number[];
  /** For each node the binding landmarks below it, up to the next binding landmark. */
  readonly bindingLandmarkDescendants: Map<number, Set<number>>;
  readonly grids: Map<number, GridState>;
  /** Where the current run of moves along one axis began. */
  lastDirectionChange?: readonly [NavigationDirection, number];
}

export interface FocusState {
  /** As it was given: an alias and the number of the same node differ. */
  readonly id: IdOrAlias;
  /** The node that it meant then, whatever takes its alias later; absent while that is still to come. */
  readonly nodeId?: number;
  readonly gridCell?: GridCell;
  readonly origin: FocusOrigin;
}

/** Moves focus; the returned function brings it back. */
export type SetFocus = (
  idOrAlias: IdOrAlias,
  keepCurrentIfFocusable?: boolean,
  origin?: FocusOrigin,
) => () => void;

/** The nodes that a landmark or the root may hand focus to: those it is the closest delegator of. */
type Dynasty = Pick<ReadonlySet<number>, 'has'>;

/** What components do with the focus tree of their page. */
export interface FocusRootApi {
  generateId(): number;
  press(button: GamepadButton, origin: FocusOrigin): void;
  /** Registers a node, or replaces its record whole. */
  putNode(node: FocusNode, parentId: number | undefined): void;
  removeNode(id: number): void;
  putShortcut(id: number, button: GamepadButton, shortcut: FocusShortcut): void;
  removeShortcut(id: number, button: GamepadButton): void;
  updateGridNodeDimensions(id: number, rect?: Rectangle): void;
  isFocused(id: number, alias?: string): boolean;
  isFocusable(idOrAlias: IdOrAlias): boolean;
  containerHasEnabledItems(idOrAlias: IdOrAlias): boolean;
  getElement(idOrAlias: IdOrAlias): FocusNode | undefined;
  getBindingAncestorId(id: number): number | null;
  isAncestorOf(ancestorId: number, id: number): boolean;
  getDynasty(id: number): Dynasty | undefined;
  getEnabledBindingLandmarkDescendant(id: number): DelegatingLandmark | undefined;
  getClosestGrid(id: number): LandmarkNode | null;
}

export const isNavigable = (node: FocusNode | undefined): node is NavigableNode =>
  node !== undefined &&
  (node.type === FocusNodeType.LANDMARK
    ? !node.focusControlDisabled
    : node.type !== FocusNodeType.FOCUS_GROUP);

export const elementOf = (node: FocusNode | undefined): Element | null =>
  node === undefined || node.type === FocusNodeType.FOCUS_GROUP ? null : node.ref;

export const aliasOf = (node: FocusNode | undefined): string | undefined =>
  isNavigable(node) && node.type !== FocusNodeType.ROOT ? node.alias || undefined : undefined;

export const isOff = (node: FocusNode): boolean => node.disabled || node.hidden;

/** By itself: containers above it may still be off. */
export const isEnabled = (node: FocusNode): boolean =>
  !isOff(node) && (!isNavigable(node) || node.ref !== null);

export const isLive = (node: FocusNode): node is NavigableNode => isNavigable(node) && isEnabled(node);

export const isShown = (node: FocusNode): boolean => !isOff(node) && elementOf(node) !== null;

/** What a player can move to, as far as the node itself tells. */
export const isWithinReach = (node: FocusNode): boolean => {
  const element = isOff(node) ? null : elementOf(node);
  return element !== null && isDrawn(element);
};

export const isDelegatingLandmark = (node: FocusNode | undefined): node is DelegatingLandmark =>
  node?.type === FocusNodeType.LANDMARK && !node.focusControlDisabled && node.getDelegatedFocus !== undefined;

export const isBindingLandmark = (node: FocusNode | undefined): node is DelegatingLandmark =>
  isDelegatingLandmark(node) && node.shouldBindFocus === true;

export const isGridLandmark = (node: FocusNode | undefined): node is LandmarkNode =>
  node?.type === FocusNodeType.LANDMARK && node.isGrid;

export const isDelegator = (node: FocusNode | undefined): node is Delegator =>
  node?.type === FocusNodeType.ROOT || isDelegatingLandmark(node);

/** An alias means the node on the screen shown: the screens kept behind it may use the same names. */
function findByAlias(tree: FocusTree, alias: string): number | undefined {
  const newestFirst = [...(tree.aliases.get(alias) ?? [])].reverse();
  const shown = newestFirst.filter((id) => !isUnderDisabledOrHidden(tree, id));
  const enabled = shown.filter((id) => isEnabledInTree(tree, id));
  return enabled.find((id) => bindingAncestor(tree, id)) ?? enabled[0] ?? shown[0];
}

export function resolveId(tree: FocusTree, idOrAlias: IdOrAlias | undefined): number | undefined {
  if (typeof idOrAlias === 'string') return findByAlias(tree, idOrAlias);
  return idOrAlias !== undefined && tree.elements.has(idOrAlias) ? idOrAlias : undefined;
}

/** Focus is held by alias, which outlives the node, wherever that means the node. */
export function nameOf(tree: FocusTree, id: number): IdOrAlias {
  const alias = aliasOf(tree.elements.get(id));
  return alias !== undefined && resolveId(tree, alias) === id ? alias : id;
}

export const focusedNodeId = (tree: FocusTree, { nodeId }: FocusState): number | undefined =>
  resolveId(tree, nodeId);

export function resolveNode(tree: FocusTree, idOrAlias: IdOrAlias | undefined): FocusNode | undefined {
  const id = resolveId(tree, idOrAlias);
  return id === undefined ? undefined : tree.elements.get(id);
}

/** The records above a node, nearest first, as far as the links go. */
export function* ancestors(tree: FocusTree, id: number): Generator<FocusNode, void, undefined> {
  for (let above = tree.parents.get(id); above !== undefined; above = tree.parents.get(above)) {
    const node = tree.elements.get(above);
    if (!node) return;
    yield node;
  }
}

export function isAncestorOf(tree: FocusTree, ancestorId: number, id: number): boolean {
  for (const node of ancestors(tree, id)) if (node.id === ancestorId) return true;
  return false;
}

export const isWithin = (tree: FocusTree, containerId: number, id: number): boolean =>
  containerId === id || isAncestorOf(tree, containerId, id);

export function isUnderDisabledOrHidden(tree: FocusTree, id: number): boolean {
  for (const node of ancestors(tree, id)) if (isOff(node)) return true;
  return false;
}

export function isEnabledInTree(tree: FocusTree, id: number | undefined): boolean {
  let next = id;
  while (next !== undefined) {
    const node = tree.elements.get(next);
    if (!node) return false;
    if (node.type === FocusNodeType.ROOT) return true;
    if (!isEnabled(node)) return false;
    next = tree.parents.get(next);
  }
  return id !== undefined;
}

export function isFocusable(tree: FocusTree, id: number | undefined): id is number {
  const node = id === undefined ? undefined : tree.elements.get(id);
  // of nodes that go together, the last are still in the tree when the first leave it
  return isNavigable(node) && elementOf(node)?.isConnected !== false && isEnabledInTree(tree, id);
}

export type Delegator = DelegatingLandmark | RootNode;

export function closestDelegator(tree: FocusTree, id: number): Delegator | undefined {
  for (const node of ancestors(tree, id)) if (isDelegator(node)) return node;
  return undefined;
}

export function bindingAncestor(tree: FocusTree, id: number): DelegatingLandmark | undefined {
  for (const node of ancestors(tree, id)) if (isBindingLandmark(node)) return node;
  return undefined;
}

/** The binding landmark that focus on a node may not leave: one that holds the focus itself binds it, too. */
export function bindingAround(tree: FocusTree, id: number): DelegatingLandmark | undefined {
  const node = tree.elements.get(id);
  return isBindingLandmark(node) ? node : bindingAncestor(tree, id);
}

export function closestGrid(tree: FocusTree, id: number): LandmarkNode | undefined {
  for (const node of ancestors(tree, id)) {
    if (isGridLandmark(node)) return node;
    if (isDelegatingLandmark(node)) return undefined;
  }
  return undefined;
}

export function scrollingAncestor(tree: FocusTree, id: number): LandmarkNode | undefined {
  for (const node of ancestors(tree, id))
    if (node.type === FocusNodeType.LANDMARK && node.scrollAxis !== undefined) return node;
  return undefined;
}

/** The landmarks around a node that are shown, nearest first. */
export function shownLandmarksAround(tree: FocusTree, id: number): LandmarkNode[] {
  const landmarks: LandmarkNode[] = [];
  for (const node of ancestors(tree, id))
    if (node.type === FocusNodeType.LANDMARK && isShown(node)) landmarks.push(node);
  return landmarks;
}

/** Whether a container holds anything that a player can move to. */
export function hasEnabledContent(tree: FocusTree, id: number): boolean {
  for (const childId of tree.children.get(id) ?? []) {
    const child = tree.elements.get(childId);
    if (!child) continue;
    if (child.type === FocusNodeType.ITEM ? isWithinReach(child) : isOpenContainer(tree, child)) return true;
  }
  return false;
}

const isOpenContainer = (tree: FocusTree, node: FocusNode): boolean =>
  node.type !== FocusNodeType.ROOT && isEnabled(node) && hasEnabledContent(tree, node.id);

export const dynastyOf = (tree: FocusTree, id: number): Dynasty | undefined =>
  isDelegator(tree.elements.get(id))
    ? { has: (member) => closestDelegator(tree, member)?.id === id }
    : undefined;

/** Whether a delegator has anything to hand focus to. */
export function hasEnabledDynasty(tree: FocusTree, id: number): boolean {
  for (const childId of tree.children.get(id) ?? []) {
    const child = tree.elements.get(childId);
    if (!child || !isEnabled(child)) continue;
    if (child.type === FocusNodeType.ITEM || isDelegatingLandmark(child)) {
      if (isEnabledInTree(tree, childId)) return true;
    } else if (hasEnabledDynasty(tree, childId)) return true;
  }
  return false;
}

/** The first enabled binding landmark registered below a node; only that one is looked at. */
export function enabledBindingLandmarkBelow(tree: FocusTree, id: number): DelegatingLandmark | undefined {
  for (const descendant of tree.bindingLandmarkDescendants.get(id) ?? []) {
    if (!isEnabledInTree(tree, descendant)) continue;
    const node = tree.elements.get(descendant);
    return isBindingLandmark(node) ? node : undefined;
  }
  return undefined;
}
