/*
 * Sets up focus handling for a page and hands it to the components below through contexts. One set
 * of operations, made on the first render, holds the focus tree and moves the focus; later renders
 * only refresh the settings it reads. An input driver feeds button presses and stick movements
 * into it and is restarted when navigation is switched off or on, or buttons are swapped. Changes
 * of window size, rem size or safe zone bring the focused control back into view on the next
 * frame.
 */
import { type PropsWithChildren, useContext, useEffect, useMemo, useState } from 'react';
import type { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { useKeptCurrent } from '#runtime/facets/currentValue';
import { nextFrame } from '#runtime/facets/frames';
import {
  type FacetOr,
  useFacetEffect,
  useFacetMap,
  useFacetRef,
  useFacetState,
  useFacetWrap,
} from '#runtime/facets/hooks';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import { useIsLastInputFocus } from '#runtime/services/devices/deviceContexts';
import { FocusOrigin, FocusOriginContext } from '#runtime/services/devices/focusOrigin';
import { RemSizeContext } from '#runtime/services/scale/guiScale';
import { useSafeZone } from '#runtime/services/scale/safeZone';
import { windowSize } from '#runtime/services/scale/windowSize';
import {
  ButtonSwapContext,
  FocusedIdProvider,
  FocusParentStackContext,
  FocusRootContext,
  InputHintsContext,
  InputLegendsContext,
  KeyboardGamepadMapContext,
  NavigationDisabledContext,
  SetFocusContext,
  TriggerShortcutContext,
} from '../contexts';
import { type ButtonByKey, invertKeyboardMap, type KeyboardGamepadMap } from '../keyboardMaps';
import { createFocusOperations, type FocusSettings } from './operations';
import type { NavigateToDirection } from './spatialNavigation';
import { createFocusTree, type FocusTree, type IdOrAlias, ROOT_ID } from './tree';

/** Feeds a device's input into the focus root until the returned function is called. */
export type InputDriver = (
  press: (button: GamepadButton, origin?: FocusOrigin, isHeld?: boolean) => void,
  /** Takes four axis values, in the order of the axes of `GamepadButton`. */
  onJoystickMovement: (axes: readonly number[]) => void,
  swapABButtons: boolean,
  swapXYButtons: boolean,
  buttonByKey: { readonly current: ButtonByKey | undefined },
) => () => void;

/** The ways that the owner of a focus root takes part in where focus goes. */
export interface FocusCallbacks {
  /** Gets what focuses a node, also one that is not there yet; returns what ends the requests. */
  notifyFocusRequest?: (request: (idOrAlias: IdOrAlias) => void) => () => void;
  onFocusedIdChange?: (idOrAlias: IdOrAlias) => void;
  /** A direction press has led nowhere. */
  onFocusedIdChangeFail?: () => void;
}

interface FocusRootProps extends FocusCallbacks {
  /**
   * Without one the root takes no device input, and focus moves only through requests and changes
   * of the tree.
   */
  driver?: InputDriver;
  /**
   * Read on the first render only, like initialFocusedId; a later value has no effect.
   */
  initialFocusTree?: FocusTree;
  initialFocusedId?: IdOrAlias;
  onFocusTreeChange?: (tree: FocusTree) => void;
  /**
   * Goes into the settings on each render, so it may be replaced at any time.
   */
  navigateToDirection?: NavigateToDirection;
  isControllerHintsEnabled?: FacetOr<boolean>;
  isKeyboardHintsEnabled?: FacetOr<boolean>;
  swapABButtons?: FacetOr<boolean>;
  swapXYButtons?: FacetOr<boolean>;
  /** True: focused nodes come into view at once, without animation. */
  disabledTransition?: FacetOr<boolean>;
  /**
   * The driver gets it inverted, from key to button.
   */
  keyboardGamepadMap?: Facet<KeyboardGamepadMap>;
  setKeyboardGamepadMap?: (map: KeyboardGamepadMap) => void;
}

/**
 * Defaults made once outside the component: a new facet or function on each render would undo the
 * memo of the map pair and give its consumers a new context value each time.
 */
const noKeys = createStaticFacet<KeyboardGamepadMap>({});
const noSetter = () => {};
/**
 * The parents of the topmost nodes: just the root. As a constant it keeps the context value the
 * same from render to render.
 */
const rootOnly = [ROOT_ID];

/** Owns the page's focus tree and gives it to everything below. */
export function FocusRoot({
  children,
  driver,
  initialFocusTree,
  initialFocusedId = ROOT_ID,
  notifyFocusRequest,
  onFocusedIdChange,
  onFocusTreeChange,
  onFocusedIdChangeFail,
  navigateToDirection,
  isControllerHintsEnabled = true,
  isKeyboardHintsEnabled = false,
  swapABButtons = false,
  swapXYButtons = false,
  disabledTransition = false,
  keyboardGamepadMap = noKeys,
  setKeyboardGamepadMap = noSetter,
}: PropsWithChildren<FocusRootProps>) {
  // A new object on each render, and the hooks in it must run on each one, so nothing may return
  // before this.
  const settings: FocusSettings = {
    isLastInputFocus: useIsLastInputFocus(),
    disabledTransition: useFacetWrap(disabledTransition),
    onFocusedIdChange,
    onFocusTreeChange,
    onFocusedIdChangeFail,
    navigateToDirection,
  };
  // Keeps the object of the first render, the one that the operations hold on to. Later settings
  // are copied into it; passing a new object instead would leave the operations with old
  // callbacks.
  const [latestSettings] = useState(settings);
  // Children register, and may move focus, before this component's own effects run.
  Object.assign(latestSettings, settings);
  useKeptCurrent(settings.isLastInputFocus, settings.disabledTransition);

  // The function form makes tree and operations once per mounted root. Without an initial tree
  // each root gets one of its own.
  const [operations] = useState(() =>
    createFocusOperations(initialFocusTree ?? createFocusTree(), initialFocusedId, latestSettings),
  );
  // These stay the same for the life of the root, so effects that list them as dependencies don't
  // run again because of them.
  const { api, focusState, inputLegends, setFocus, requestFocus, triggerShortcut, moveStick } = operations;
  // One holder object for the context, so that a render of the root alone gives its consumers no
  // new value.
  const [apiHolder] = useState({ current: api });

  const [navigationDisabled, setNavigationDisabled] = useFacetState(false);
  // The pair is kept from the first render, as a new array each time would render all consumers
  // again. Whether navigation is disabled travels inside the facet.
  const [navigationDisabledPair] = useState([navigationDisabled, setNavigationDisabled] as const);
  const swapAB = useFacetWrap(swapABButtons);
  const swapXY = useFacetWrap(swapXYButtons);
  // The driver gets a ref and reads the map when it needs it, so new key bindings reach a running
  // driver without a restart. An empty map serves as the initial value.
  const buttonByKey = useFacetRef(useFacetMap(invertKeyboardMap, [], [keyboardGamepadMap]), new Map());
  useFacetEffect(
    (isDisabled, isABSwapped, isXYSwapped) => {
      // With nothing returned here no driver runs: the cleanup of the previous run has already
      // stopped it.
      if (isDisabled || !driver) return;
      // A driver may pass the button alone; the press then counts as one of unknown origin that is
      // not held.
      const press = (button: GamepadButton, origin = FocusOrigin.Unknown, isHeld = false) =>
        api.press(button, origin, isHeld);
      // What the driver returns becomes the cleanup, so the old one is stopped before one with
      // other swap settings starts, and no press is taken twice.
      return driver(press, moveStick, isABSwapped, isXYSwapped, buttonByKey);
    },
    [driver, api, moveStick, buttonByKey],
    [navigationDisabled, swapAB, swapXY],
  );

  // The function that notifyFocusRequest returns ends the requests on unmount, or before another
  // notifier is connected.
  useEffect(() => notifyFocusRequest?.(requestFocus), [notifyFocusRequest, requestFocus]);
  // whatever changes the room on the screen may take the focused control out of view
  useFacetEffect(
    () => nextFrame(api.showFocus),
    [api],
    [windowSize, useContext(RemSizeContext), useFacetWrap(useSafeZone())],
  );

  // Origin and node are split into facets of their own, so a consumer can follow one without the
  // other.
  const focusOrigin = useFacetMap(({ origin }) => origin, [], [focusState]);
  const focusedId = useFacetMap(({ idOrAlias }) => idOrAlias, [], [focusState]);
  const inputHints = useFacetMap(
    (isController, isKeyboard) => ({
      isControllerHintsEnabled: isController,
      isKeyboardHintsEnabled: isKeyboard,
    }),
    [],
    [useFacetWrap(isControllerHintsEnabled), useFacetWrap(isKeyboardHintsEnabled)],
  );
  // The same wrapped facets restart the driver, so what is shown and what the buttons do follow
  // one source.
  const buttonSwap = useFacetMap(
    (isABSwapped, isXYSwapped) => ({ swapABButtons: isABSwapped, swapXYButtons: isXYSwapped }),
    [],
    [swapAB, swapXY],
  );
  // Unlike the pair above, both parts are props that the owner may replace, so a memo is used
  // instead of a value fixed on the first render.
  const mapPair = useMemo(
    () => [keyboardGamepadMap, setKeyboardGamepadMap] as const,
    [keyboardGamepadMap, setKeyboardGamepadMap],
  );

  // Only the children are drawn; the providers add no elements to the page.
  return (
    <NavigationDisabledContext value={navigationDisabledPair}>
      <FocusParentStackContext value={rootOnly}>
        <KeyboardGamepadMapContext value={mapPair}>
          <SetFocusContext value={setFocus}>
            <FocusOriginContext value={focusOrigin}>
              <InputHintsContext value={inputHints}>
                <ButtonSwapContext value={buttonSwap}>
                  <FocusRootContext value={apiHolder}>
                    <InputLegendsContext value={inputLegends}>
                      <TriggerShortcutContext value={triggerShortcut}>
                        <FocusedIdProvider value={focusedId}>{children}</FocusedIdProvider>
                      </TriggerShortcutContext>
                    </InputLegendsContext>
                  </FocusRootContext>
                </ButtonSwapContext>
              </InputHintsContext>
            </FocusOriginContext>
          </SetFocusContext>
        </KeyboardGamepadMapContext>
      </FocusParentStackContext>
    </NavigationDisabledContext>
  );
}
