import type { GamepadButton } from '#runtime/catalogue/deviceEnums';
import type { FocusOrigin } from '#runtime/services/devices/focusOrigin';
import {
  type DelegationOrigin,
  type DelegationReason,
  FocusNodeType,
  type NavigationDirection,
  type ScrollAxis,
} from '../enums';
import type { GridCell, GridState, Rectangle } from './focusGrid';

/** Names a node: its number, or the alias that it keeps across re-mounts. */
export type IdOrAlias = number | string;

export const ROOT_ID = 1;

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
export interface GroupNode extends NodeRecord {
  readonly type: FocusNodeType.FOCUS_GROUP;
  /** True: focus whose control goes stays inside while anything here can have it. */
  readonly keepsFocus: boolean;
}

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
  /** Called when a node comes inside while an event has placed the focus. */
  readonly onDynastyUpdated?: () => void;
}

export interface RootNode extends NodeRecord {
  readonly type: FocusNodeType.ROOT;
  readonly ref: null;
  readonly scrollAxis: null;
}

export type FocusNode = ItemNode | GroupNode | LandmarkNode | RootNode;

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
  /** The binding landmarks, the last opened last, each with the focus as it was before. */
  readonly bindingLandmarkStack: Map<number, FocusState | undefined>;
  readonly grids: Map<number, GridState>;
  /** Where the current run of moves along one axis began. */
  lastDirectionChange?: readonly [NavigationDirection, number];
}

export interface FocusState {
  /** The node's alias, which outlives it, wherever that means the node. */
  readonly idOrAlias: IdOrAlias;
  /** The node that it meant then, whatever takes its alias later. */
  readonly nodeId: number;
  readonly gridCell?: GridCell;
  readonly origin: FocusOrigin;
  /** Why it is here after a change of the tree. */
  readonly reason?: DelegationReason;
}

/** Moves focus; the returned function brings it back. */
export type SetFocus = (
  idOrAlias: IdOrAlias,
  keepCurrentIfFocusable?: boolean,
  origin?: FocusOrigin,
) => () => void;

/** The nodes that a landmark or the root is the closest delegator of. */
export type Dynasty = Pick<ReadonlySet<number>, 'has'>;

export interface DelegationResult {
  readonly id: number;
  readonly reason: DelegationReason;
}

export interface Preference {
  readonly name: IdOrAlias;
  readonly reason: DelegationReason;
}

export interface DelegationOptions {
  readonly delegationOrigin: DelegationOrigin;
  /** Who should have the focus rather than the first node inside; absent for the landmark's own rule. */
  readonly preferences?: readonly Preference[];
}

/** What components do with the focus tree of their page. */
export interface FocusRootApi {
  generateId(): number;
  /** `isHeld` for a key that presses again because the player hasn't let go of it. */
  press(button: GamepadButton, origin: FocusOrigin, isHeld?: boolean): void;
  /** Registers a node, or replaces its record whole. */
  putNode(node: FocusNode, parentId: number | undefined): void;
  removeNode(id: number): void;
  putShortcut(id: number, button: GamepadButton, shortcut: FocusShortcut): void;
  removeShortcut(id: number, button: GamepadButton): void;
  updateGridNodeDimensions(id: number, rect?: Rectangle): void;
  /**
   * Focuses a node as soon as it is there and no dialog holds the focus, unless the focus is moved before. With the origin
   * `Initial` the player begins at this place, whatever item comes there, until the focus is set again.
   */
  setFocusWhenPossible(idOrAlias: IdOrAlias, origin?: FocusOrigin): void;
  /** Brings the focused node back into view after the page has been laid out anew. */
  showFocus(): void;
  /** Lets a node have the focus in the place of another one, also if a dialog has it for the time being. */
  passFocus(id: number, newId: number): void;
  isFocused(id: number): boolean;
  /**
   * The node inside a container that the player is at, or comes back to when a dialog closes. None where the page has
   * put the focus.
   */
  getChosenWithin(id: number): number | undefined;
  isFocusable(idOrAlias: IdOrAlias): boolean;
  containerHasEnabledItems(idOrAlias: IdOrAlias): boolean;
  getElement(idOrAlias: IdOrAlias): FocusNode | undefined;
  getBindingAncestorId(id: number): number | null;
  isAncestorOf(ancestorId: number, id: number): boolean;
  getDynasty(id: number): Dynasty | undefined;
  getEnabledBindingLandmarkDescendant(id: number): LandmarkNode | undefined;
  getClosestGrid(id: number): LandmarkNode | null;
  /** The node that should take the focus which is sent to a landmark. */
  getDelegatedFocus(id: number, options: DelegationOptions): DelegationResult | undefined;
}

/** A tree that holds only its root. */
export function createFocusTree(): FocusTree {
  const root: RootNode = {
    type: FocusNodeType.ROOT,
    id: ROOT_ID,
    disabled: false,
    hidden: false,
    ref: null,
    scrollAxis: null,
  };
  return {
    elements: new Map<number, FocusNode>([[ROOT_ID, root]]),
    children: new Map(),
    parents: new Map(),
    aliases: new Map(),
    shortcuts: new Map(),
    bindingLandmarkStack: new Map(),
    grids: new Map(),
  };
}
