import { completeLastPress } from '#runtime/bridge/lastPress';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { batch, scheduleTask } from '#runtime/facets/batch';
import { nextFrame } from '#runtime/facets/frames';
import { throttle } from '#runtime/facets/pacing';
import { createFacet, type Facet, NO_VALUE } from '#runtime/facets/values';
import { FocusOrigin } from '#runtime/services/devices/focusOrigin';
import {
  DelegationReason,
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
  isWithin,
  scrollersAround,
} from './ancestors';
import { getDelegatedFocus } from './delegation';
import type { GridCell } from './focusGrid';
import { rememberFocus } from './focusMemory';
import { glance } from './glance';
import { createGridKeeper } from './gridKeeper';
import { findAgain, resolveFocusTarget, resolveId, resolveNode } from './names';
import { elementOf, isBindingLandmark, isDelegatingLandmark, isNavigable } from './nodeKinds';
import { hasContent, isBarred, isFocusable, openBindingLandmark, seenItems } from './reach';
import { register, unregister } from './registration';
import type { Repair } from './repairs';
import { isScrolledAway, scrollIntoView } from './scrollIntoView';
import { areSameLegends, collectLegends, findShortcut } from './shortcuts';
import { type NavigateToDirection, navigateToDirection } from './spatialNavigation';
import { findTabTarget } from './tabOrder';
import {
  type DirectionHandlers,
  type FocusNode,
  type FocusRootApi,
  type FocusShortcut,
  type FocusState,
  type FocusTree,
  type IdOrAlias,
  type InputLegends,
  ROOT_ID,
  type SetFocus,
} from './tree';

const STICK_PRESS_INTERVAL_MS = 125;
const STICK_SCROLL_PX = 20;
/** Who holds their key down has pressed once; the others lead on from one place to the next. */
const actingButtons: readonly GamepadButton[] = [
  GamepadButton.A,
  GamepadButton.B,
  GamepadButton.X,
  GamepadButton.Y,
];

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
  let state: FocusState = { idOrAlias: ROOT_ID, nodeId: ROOT_ID, origin: FocusOrigin.Initial };
  const focusState = createFacet({ initialValue: state });
  let legends = collectLegends(tree, state);
  const inputLegends = createFacet({ initialValue: legends });
  const grids = createGridKeeper(tree);
  let stopScrolling: (() => void) | undefined;
  /** What gets the focus as soon as that is possible. */
  let wanted: { idOrAlias: IdOrAlias; origin: FocusOrigin } | undefined;
  let lastId = ROOT_ID;
  /** When the page had drawn the focus where it is; infinite until then. */
  let shownAt = Number.POSITIVE_INFINITY;
  /**
   * What A may be meant for in haste: the control that it has met last, and those that the player saw, still disabled, where
   * it has met none since. Empty while A has met none: then it may be anything.
   */
  let meantIds: ReadonlySet<number> = new Set();
  /** The last press may have opened a dialog that the player knows. */
  let isDialogExpected = false;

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

  const scrollTo = (node: FocusNode | undefined, isInstant: boolean) => {
    stopScrolling =
      isNavigable(node) && node.type !== FocusNodeType.ROOT
        ? scrollIntoView(node, scrollersAround(tree, node.id), isInstant)
        : undefined;
  };

  const tellFocus = (focus: FocusState, origin: FocusOrigin, reason?: DelegationReason) => {
    state = focus;
    focusState.set(focus);
    settings.onFocusedIdChange?.(focus.idOrAlias);
    tellLandmarks(focus.idOrAlias, focus.nodeId, origin, reason);
  };

  const moveFocus = (
    nodeId: number,
    gridCell: GridCell | undefined,
    origin: FocusOrigin,
    reason?: DelegationReason,
  ) => {
    const isLastInputFocus = settings.isLastInputFocus.get();
    const isInstant = settings.disabledTransition.get();
    if (isLastInputFocus === NO_VALUE || isInstant === NO_VALUE) return;
    const idOrAlias = resolveFocusTarget(tree, nodeId);
    if (nodeId === state.nodeId) {
      // a new name changes nothing about how the focus has come here
      if (reason === DelegationReason.FocusableAliasMutation)
        batch(() => tellFocus({ ...state, idOrAlias }, origin, reason));
      // from now on the player is at the item that is here
      else if (state.origin === FocusOrigin.Initial) state = { ...state, origin };
      return;
    }
    const previous = tree.elements.get(state.nodeId);
    const next = tree.elements.get(nodeId);
    if (origin !== FocusOrigin.FocusTreeMutation) wanted = undefined;
    else if (meantIds.size === 0) {
      const dialog = bindingAncestor(tree, nodeId);
      // it has come by itself, and the player still presses what they saw before
      if (dialog && !isDialogExpected && !isWithin(tree, dialog.id, state.nodeId))
        meantIds = new Set([state.nodeId]);
    }
    isDialogExpected = false;
    batch(() => {
      shownAt = Number.POSITIVE_INFINITY;
      // a frame may take long to draw, and a press made meanwhile comes before the next one
      nextFrame(() =>
        nextFrame(() => {
          if (state.nodeId === nodeId) shownAt = performance.now();
        }),
      );
      tellFocus({ idOrAlias, nodeId, gridCell, origin, reason }, origin, reason);
      if (previous?.type === FocusNodeType.ITEM) previous.onBlur?.();
      if (next?.type === FocusNodeType.ITEM && state.nodeId === nodeId) next.onFocus?.();
      // what was told may have moved the focus on
      if (state.nodeId !== nodeId) return;
      updateLegends();
      // a press comes from keys or a gamepad, also when the game tells of the device only later
      if (isLastInputFocus || origin === FocusOrigin.FocusInput) scrollTo(next, isInstant);
    });
  };

  const pressDirection = (direction: NavigationDirection, origin: FocusOrigin) => {
    const node = tree.elements.get(state.nodeId);
    if (node?.type === FocusNodeType.ITEM && node[HANDLERS[direction]]?.() === true) return;
    const navigate = settings.navigateToDirection ?? navigateToDirection;
    const [target, gridCell] = navigate(tree, state.nodeId, state.gridCell, direction);
    if (target === state.nodeId && target !== ROOT_ID) settings.onFocusedIdChangeFail?.();
    moveFocus(target, gridCell, origin);
  };

  const pressTab = (isBackward: boolean) => {
    const target = findTabTarget(tree, state.nodeId, isBackward);
    if (target !== undefined) moveFocus(target, undefined, FocusOrigin.FocusInput);
  };

  const findPressed = (button: GamepadButton): FocusShortcut | undefined => {
    const shortcut = findShortcut(tree, state.nodeId, button);
    const isOnItem = tree.elements.get(state.nodeId)?.type === FocusNodeType.ITEM;
    if (shortcut || button !== GamepadButton.A || !isOnItem) return shortcut;
    // A disabled item still hears its own press, and decides for itself.
    return tree.shortcuts.get(state.nodeId)?.get(button);
  };

  const press = (button: GamepadButton, origin: FocusOrigin, shortcut: FocusShortcut | undefined) => {
    const direction = directionByButton[button];
    if (shortcut) shortcut.callback();
    else if (direction !== undefined) pressDirection(direction, origin);
    else if (button === GamepadButton.NEXT || button === GamepadButton.PREV)
      pressTab(button === GamepadButton.PREV);
  };

  const setFocus: SetFocus = (
    target,
    keepCurrentIfFocusable = false,
    origin = FocusOrigin.ImperativeSetFocus,
  ) => {
    const id = resolveId(tree, target);
    if (!isFocusable(tree, id)) return noRestore;
    tree.lastDirectionChange = undefined;
    if (isBarred(tree, id) || (keepCurrentIfFocusable && isFocusable(tree, state.nodeId))) return noRestore;
    const previous = state;
    moveFocus(id, undefined, origin);
    return () => {
      tree.lastDirectionChange = undefined;
      const previousId = findAgain(tree, previous);
      if (isFocusable(tree, previousId)) moveFocus(previousId, previous.gridCell, previous.origin);
    };
  };

  /** Moves the focus after a change of the tree. */
  const settle = (repair: Repair) => {
    const wantedId = resolveId(tree, wanted?.idOrAlias);
    if (wanted && isFocusable(tree, wantedId) && !isBarred(tree, wantedId)) {
      const { origin } = wanted;
      wanted = undefined;
      setFocus(wantedId, false, origin);
    } else if (repair) moveFocus(repair.id, undefined, FocusOrigin.FocusTreeMutation, repair.reason);
  };

  const want = (idOrAlias: IdOrAlias, origin: FocusOrigin) => {
    wanted = { idOrAlias, origin };
    settle(undefined);
  };

  const pressNext = (button: GamepadButton, origin: FocusOrigin, isHeld = false) => {
    if (isHeld && actingButtons.includes(button)) return;
    // before the batch: the press is for the page that the last one has made
    completeLastPress();
    const { nodeId } = state;
    const isInHaste = button === GamepadButton.A && performance.now() - shownAt < glance.ms;
    const shortcut = findPressed(button);
    // the player has yet to see what came in the place of the control
    if (shortcut && isInHaste && meantIds.size > 0 && !meantIds.has(nodeId)) return;
    isDialogExpected = shortcut !== undefined;
    if (button !== GamepadButton.A) meantIds = new Set();
    else if (shortcut) meantIds = new Set([nodeId]);
    else if (meantIds.size > 0) meantIds = new Set([...meantIds, ...seenItems(tree, nodeId)]);
    batch(() => press(button, origin, shortcut));
  };

  const pressByStick = throttle(
    (button: GamepadButton) => pressNext(button, FocusOrigin.FocusInput),
    STICK_PRESS_INTERVAL_MS,
  );

  const moveStick = (axes: readonly number[]) => {
    const horizontal = axes[GamepadButton.RIGHT_HORIZONTAL_AXIS] ?? 0;
    const vertical = axes[GamepadButton.RIGHT_VERTICAL_AXIS] ?? 0;
    const landmark = horizontal === 0 && vertical === 0 ? undefined : scrollersAround(tree, state.nodeId)[0];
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
    press: pressNext,
    putNode(node, parentId) {
      const wasBinding = isBindingLandmark(tree.elements.get(node.id));
      const repair = register(tree, () => state, node, parentId);
      grids.enter(node);
      settle(repair);
      // the shortcuts above it come within reach, or leave it
      if (wasBinding !== isBindingLandmark(node)) updateLegends();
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
    setFocusWhenPossible: (target, origin = FocusOrigin.ImperativeSetFocus) => want(target, origin),
    showFocus() {
      if (settings.isLastInputFocus.get() === true) scrollTo(tree.elements.get(state.nodeId), true);
    },
    passFocus(id, newId) {
      if (state.nodeId === id) {
        const element = elementOf(tree.elements.get(id));
        const isAway = element && isScrolledAway(element, scrollersAround(tree, id));
        setFocus(newId);
        if (isAway) stopScrolling?.();
      }
      const idOrAlias = resolveFocusTarget(tree, newId);
      for (const [binding, before] of tree.bindingLandmarkStack) {
        if (before?.nodeId !== id) continue;
        tree.bindingLandmarkStack.set(binding, { ...before, idOrAlias, nodeId: newId });
        tellLandmarks(idOrAlias, newId, FocusOrigin.ImperativeSetFocus);
      }
    },
    isFocused: (id) => state.nodeId === id,
    getChosenWithin(id) {
      const isChosen =
        state.origin === FocusOrigin.FocusTreeMutation
          ? state.reason === DelegationReason.MemoryDelegation ||
            state.reason === DelegationReason.ItemDelegation
          : state.origin !== FocusOrigin.Initial;
      const states = [isChosen ? state : undefined, ...tree.bindingLandmarkStack.values()];
      return states.find((each) => each && isWithin(tree, id, each.nodeId))?.nodeId;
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

  if (initialFocusedId !== ROOT_ID) want(initialFocusedId, FocusOrigin.Initial);

  return {
    api,
    focusState,
    inputLegends,
    setFocus,
    // The location that asks also switches the screens, and those that slide in come one tick later.
    requestFocus: (target) =>
      scheduleTask(() =>
        setTimeout(() => {
          if (!isBarred(tree, resolveId(tree, target))) want(target, FocusOrigin.URL);
        }),
      ),
    triggerShortcut: (button) => findShortcut(tree, state.nodeId, button)?.callback(),
    moveStick,
  };
}
