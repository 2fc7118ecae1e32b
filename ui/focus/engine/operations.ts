import { GamepadButton } from '../../runtime/catalogue/deviceEnums';
import { batch, scheduleTask } from '../../runtime/facets/batch';
import { nextFrame } from '../../runtime/facets/frames';
import { throttle } from '../../runtime/facets/pacing';
import { createFacet, type Facet, NO_VALUE } from '../../runtime/facets/values';
import { FocusOrigin } from '../../runtime/services/devices/focusOrigin';
import {
  type DelegationReason,
  directionByButton,
  FocusNodeType,
  NavigationDirection,
  ScrollAxis,
} from '../enums';
import {
  ancestors,
  bindingAncestor,
  closestGrid,
  dynastyOf,
  isAncestorOf,
  scrollersAround,
} from './ancestors';
import { getDelegatedFocus } from './delegation';
import type { GridCell } from './focusGrid';
import { rememberFocus } from './focusMemory';
import { createGridKeeper } from './gridKeeper';
import { focusedNodeId, resolveFocusTarget, resolveId, resolveNode } from './names';
import { isDelegatingLandmark, isNavigable } from './nodeKinds';
import { hasContent, isBarred, isFocusable, openBindingLandmark } from './reach';
import { register, unregister } from './registration';
import type { Repair } from './repairs';
import { scrollIntoView } from './scrollIntoView';
import { areSameLegends, collectLegends, findShortcut } from './shortcuts';
import { type NavigateToDirection, navigateToDirection } from './spatialNavigation';
import { findTabTarget } from './tabOrder';
import {
  type DirectionHandlers,
  type FocusRootApi,
  type FocusState,
  type FocusTree,
  type IdOrAlias,
  type InputLegends,
  ROOT_ID,
  type SetFocus,
} from './tree';

const STICK_PRESS_INTERVAL_MS = 125;
const STICK_SCROLL_PX = 20;

/** What the owner of the tree may change while the tree lives; read at each use. */
export interface FocusSettings {
  /** While one of these two has no value, focus stays where it is. */
  isLastInputFocus: Facet<boolean>;
  disabledTransition: Facet<boolean>;
  onFocusedIdChange?: (idOrAlias: IdOrAlias) => void;
  onFocusTreeChange?: (tree: FocusTree) => void;
  /** A direction press has led nowhere. */
  onFocusedIdChangeFail?: () => void;
  navigateToDirection?: NavigateToDirection;
}

interface FocusOperations {
  readonly api: FocusRootApi;
  readonly focusState: Facet<FocusState>;
  readonly inputLegends: Facet<InputLegends>;
  readonly setFocus: SetFocus;
  /** As `setFocus`, but also for a node that is not there yet. */
  requestFocus(idOrAlias: IdOrAlias): void;
  triggerShortcut(button: GamepadButton): void;
  /** Takes the four values of a gamepad's sticks. */
  moveStick(axes: readonly number[]): void;
}

const HANDLERS: Record<NavigationDirection, keyof DirectionHandlers> = {
  [NavigationDirection.UP]: 'onUp',
  [NavigationDirection.RIGHT]: 'onRight',
  [NavigationDirection.DOWN]: 'onDown',
  [NavigationDirection.LEFT]: 'onLeft',
};

const noRestore = () => {};

/** Everything that input and components do with one focus tree. All focus changes go through `moveFocus`. */
export function createFocusOperations(
  tree: FocusTree,
  initialFocusedId: IdOrAlias,
  settings: FocusSettings,
): FocusOperations {
  let state: FocusState = {
    id: initialFocusedId,
    nodeId: resolveId(tree, initialFocusedId),
    origin: FocusOrigin.Initial,
  };
  const focusState = createFacet({ initialValue: state });
  let legends = collectLegends(tree, state);
  const inputLegends = createFacet({ initialValue: legends });
  const grids = createGridKeeper(tree);
  let stopScrolling: (() => void) | undefined;
  /** What code wants focused as soon as that is possible. */
  let wanted: IdOrAlias | undefined;
  let lastId = ROOT_ID;

  const focusedId = () => focusedNodeId(tree, state);
  const notifyTreeChange = () => settings.onFocusTreeChange?.(tree);

  const updateLegends = () => {
    const next = collectLegends(tree, state);
    if (areSameLegends(legends, next)) return;
    legends = next;
    inputLegends.set(next);
  };

  /** Each landmark hears of the one below it, the nearest of the target itself. */
  const tellLandmarks = (target: IdOrAlias, id: number, origin: FocusOrigin, reason?: DelegationReason) => {
    let focused = target;
    for (const node of ancestors(tree, id)) {
      if (!isDelegatingLandmark(node)) continue;
      rememberFocus(tree, node, focused, origin, reason);
      focused = node.alias ?? node.id;
    }
  };

  const scrollTo = (id: number | undefined, isInstant: boolean) => {
    const node = id === undefined ? undefined : tree.elements.get(id);
    stopScrolling =
      isNavigable(node) && node.type !== FocusNodeType.ROOT
        ? scrollIntoView(node, scrollersAround(tree, node.id), isInstant)
        : undefined;
  };

  const moveFocus = (
    target: IdOrAlias | undefined,
    gridCell: GridCell | undefined,
    origin: FocusOrigin,
    reason?: DelegationReason,
  ) => {
    const isLastInputFocus = settings.isLastInputFocus.get();
    const isInstant = settings.disabledTransition.get();
    if (isLastInputFocus === NO_VALUE || isInstant === NO_VALUE) return;
    const id = resolveId(tree, target);
    const previousId = focusedId();
    if (target === undefined || (target === state.id && id === previousId)) return;
    const previous = resolveNode(tree, previousId);
    if (origin !== FocusOrigin.FocusTreeMutation) wanted = undefined;
    batch(() => {
      state = { id: target, nodeId: id, gridCell, origin };
      focusState.set(state);
      settings.onFocusedIdChange?.(target);
      if (id !== undefined) tellLandmarks(target, id, origin, reason);
      const next = id === undefined ? undefined : tree.elements.get(id);
      if (previous?.type === FocusNodeType.ITEM && previous.id !== id) previous.onBlur?.();
      if (next?.type === FocusNodeType.ITEM && state.id === target) next.onFocus?.();
      // what was told may have moved the focus on
      if (state.id !== target) return;
      updateLegends();
      if (isLastInputFocus) scrollTo(id, isInstant);
    });
  };

  /** A node that had the focus before it was there, or before its screen was shown. */
  const welcomeAwaited = (registeredId: number) => {
    const nodeId = focusedId() === undefined ? resolveId(tree, state.id) : undefined;
    if (nodeId === undefined) return;
    state = { ...state, nodeId };
    focusState.set(state);
    // one that registers asks for itself
    const node = tree.elements.get(nodeId);
    if (nodeId !== registeredId && node?.type === FocusNodeType.ITEM) node.onFocus?.();
    updateLegends();
  };

  const pressDirection = (direction: NavigationDirection, origin: FocusOrigin) => {
    const id = focusedId();
    const node = id === undefined ? undefined : tree.elements.get(id);
    if (node?.type === FocusNodeType.ITEM && node[HANDLERS[direction]]?.() === true) return;
    const navigate = settings.navigateToDirection ?? navigateToDirection;
    const [target, gridCell] = navigate(tree, id, state.gridCell, direction);
    if (target === id && target !== ROOT_ID) settings.onFocusedIdChangeFail?.();
    moveFocus(resolveFocusTarget(tree, target), gridCell, origin);
  };

  const pressTab = (isBackward: boolean) => {
    const id = focusedId();
    const target = id === undefined ? undefined : findTabTarget(tree, id, isBackward);
    if (target !== undefined) moveFocus(resolveFocusTarget(tree, target), undefined, FocusOrigin.FocusInput);
  };

  const press = (button: GamepadButton, origin: FocusOrigin) => {
    const id = focusedId();
    const shortcut = findShortcut(tree, id, button);
    const direction = directionByButton[button];
    if (shortcut) shortcut.callback();
    else if (direction !== undefined) pressDirection(direction, origin);
    else if (button === GamepadButton.NEXT || button === GamepadButton.PREV)
      pressTab(button === GamepadButton.PREV);
    else if (
      button === GamepadButton.A &&
      id !== undefined &&
      tree.elements.get(id)?.type === FocusNodeType.ITEM
    )
      // A disabled item still hears its own press, and decides for itself.
      tree.shortcuts.get(id)?.get(button)?.callback();
  };

  const changeFocus = (target: IdOrAlias, keepCurrentIfFocusable: boolean, origin: FocusOrigin) => {
    tree.lastDirectionChange = undefined;
    const previous = state;
    const id = resolveId(tree, target);
    if (isBarred(tree, id)) return noRestore;
    if (keepCurrentIfFocusable && isFocusable(tree, focusedId())) return noRestore;
    moveFocus(typeof target === 'number' ? resolveFocusTarget(tree, target) : target, undefined, origin);
    return () => {
      tree.lastDirectionChange = undefined;
      if (isFocusable(tree, resolveId(tree, previous.id)))
        moveFocus(previous.id, previous.gridCell, previous.origin);
    };
  };

  /** Moves the focus after a change of the tree. */
  const settle = (repair: Repair) => {
    const id = resolveId(tree, wanted);
    if (isFocusable(tree, id) && !isBarred(tree, id)) {
      wanted = undefined;
      changeFocus(id, false, FocusOrigin.ImperativeSetFocus);
    } else if (repair) moveFocus(repair.id, undefined, FocusOrigin.FocusTreeMutation, repair.reason);
  };

  const pressByStick = throttle(
    (button: GamepadButton) => batch(() => press(button, FocusOrigin.FocusInput)),
    STICK_PRESS_INTERVAL_MS,
  );

  const moveStick = (axes: readonly number[]) => {
    const horizontal = axes[GamepadButton.RIGHT_HORIZONTAL_AXIS] ?? 0;
    const vertical = axes[GamepadButton.RIGHT_VERTICAL_AXIS] ?? 0;
    const id = focusedId();
    const landmark =
      (horizontal === 0 && vertical === 0) || id === undefined ? undefined : scrollersAround(tree, id)[0];
    if (!landmark?.ref) {
      pressByStick.cancel();
      return;
    }
    const isHorizontal = landmark.scrollAxis === ScrollAxis.HORIZONTAL;
    const value = isHorizontal ? horizontal : vertical;
    if (landmark.shouldScrollWithAnalog) {
      stopScrolling?.();
      landmark.ref[isHorizontal ? 'scrollLeft' : 'scrollTop'] += STICK_SCROLL_PX * value;
    } else if (isHorizontal)
      pressByStick(value >= 0 ? GamepadButton.LEFT_ANALOG_RIGHT : GamepadButton.LEFT_ANALOG_LEFT);
    else pressByStick(value >= 0 ? GamepadButton.LEFT_ANALOG_DOWN : GamepadButton.LEFT_ANALOG_UP);
  };

  const api: FocusRootApi = {
    generateId: () => {
      lastId += 1;
      return lastId;
    },
    press: (button, origin) => batch(() => press(button, origin)),
    putNode(node, parentId) {
      const repair = register(tree, () => state, node, parentId);
      grids.enter(node);
      settle(repair);
      welcomeAwaited(node.id);
      notifyTreeChange();
    },
    removeNode(id) {
      const repair = unregister(tree, grids, state, id);
      settle(repair);
      notifyTreeChange();
    },
    putShortcut(id, button, shortcut) {
      const shortcuts = tree.shortcuts.get(id);
      if (shortcuts) shortcuts.set(button, shortcut);
      else tree.shortcuts.set(id, new Map([[button, shortcut]]));
      updateLegends();
      notifyTreeChange();
    },
    removeShortcut(id, button) {
      const shortcuts = tree.shortcuts.get(id);
      shortcuts?.delete(button);
      if (shortcuts?.size === 0) tree.shortcuts.delete(id);
      updateLegends();
      notifyTreeChange();
    },
    updateGridNodeDimensions(id, rect) {
      if (!closestGrid(tree, id)) return;
      nextFrame(() => {
        grids.place(id, rect);
        notifyTreeChange();
      });
    },
    setFocusWhenPossible(target) {
      wanted = target;
      settle(undefined);
    },
    isFocused(id, alias) {
      const focused = focusedId();
      return focused === undefined ? state.id === id || state.id === alias : focused === id;
    },
    isFocusable: (idOrAlias) => isFocusable(tree, resolveId(tree, idOrAlias)),
    containerHasEnabledItems(idOrAlias) {
      const node = resolveNode(tree, idOrAlias);
      const isContainer = node?.type === FocusNodeType.LANDMARK || node?.type === FocusNodeType.FOCUS_GROUP;
      return isContainer && hasContent(tree, node.id);
    },
    getElement: (idOrAlias) => resolveNode(tree, idOrAlias),
    getBindingAncestorId: (id) => bindingAncestor(tree, id)?.id ?? null,
    isAncestorOf: (ancestorId, id) => isAncestorOf(tree, ancestorId, id),
    getDynasty: (id) => dynastyOf(tree, id),
    getEnabledBindingLandmarkDescendant: (id) => openBindingLandmark(tree, id),
    getClosestGrid: (id) => closestGrid(tree, id) ?? null,
    getDelegatedFocus: (id, options) => getDelegatedFocus(tree, id, options),
  };

  return {
    api,
    focusState,
    inputLegends,
    setFocus: (target, keepCurrentIfFocusable = false, origin = FocusOrigin.ImperativeSetFocus) =>
      isFocusable(tree, resolveId(tree, target))
        ? changeFocus(target, keepCurrentIfFocusable, origin)
        : noRestore,
    // The location that asks also switches the screens, and these do so one wave of tasks later.
    requestFocus: (target) =>
      scheduleTask(() => scheduleTask(() => void changeFocus(target, false, FocusOrigin.URL))),
    triggerShortcut: (button) => findShortcut(tree, focusedId(), button)?.callback(),
    moveStick,
  };
}
