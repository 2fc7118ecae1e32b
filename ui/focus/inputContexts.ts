/*
 * Declares the React contexts through which components learn of the input devices and reach the
 * focus tree, with hooks that read most of them. Each context has a default for components with no
 * provider above them: flags that are false, setters that do nothing, and a focus API that stores
 * nothing and finds nothing. Many of the values are facets, so what they hold can change while the
 * context value itself stays the same.
 */
import { createContext, useContext } from 'react';
import { createFacetContext } from '../runtime/facets/hooks';
import { createStaticFacet, type Facet } from '../runtime/facets/values';
import type { FocusRootApi, IdOrAlias, InputLegends, SetFocus } from './engine/tree';
import { ROOT_ID } from './engine/tree';
import { FocusOrigin, type GamepadButton, GlyphFamily, Platform, ScreenType } from './enums';
import { type KeyboardGamepadMap, standardKeyboardGamepadMap } from './keyboardMaps';

/**
 * The cast widens the one enum member to the whole enum; without it the context's type could
 * narrow to this member and refuse other values. The casts further down serve the same end.
 */
export const PlatformContext = createFacetContext(Platform.ZELL as Platform);
export const ScreenTypeContext = createFacetContext(ScreenType.TV_SCREEN_TYPE as ScreenType);
export const GlyphFamilyContext = createFacetContext(GlyphFamily.ZELL as GlyphFamily);

/**
 * One facet can stand for all the flags below, as none of them differs from the others by default.
 */
const no: Facet<boolean> = createStaticFacet(false);

/**
 * This object is both the default value and the source of the type InputMethodFlags. A flag added
 * here is therefore required of each provider as well.
 */
const withoutInput = {
  isPointerInputMouse: no,
  isPointerInputTouch: no,
  isPointerInputAvailable: no,
  isFocusInputGamepad: no,
  isFocusInputKeyboard: no,
  isFocusInputAvailable: no,
  isLastInputMouse: no,
  isLastInputTouch: no,
  isLastInputGamepad: no,
  isLastInputKeyboard: no,
  /** Mouse or touch. */
  isLastInputPointer: no,
  /** Gamepad or keyboard. */
  isLastInputFocus: no,
  isGamepadSupported: no,
  isKeyboardSupported: no,
  isMouseSupported: no,
  isTouchSupported: no,
  isPointerSupported: no,
  isFocusSupported: no,
};
export type InputMethodFlags = Readonly<typeof withoutInput>;

/**
 * A plain context around an object of facets: while a provider passes the same object, a change of
 * one flag reaches only those who follow that facet.
 */
export const InputMethodContext = createContext<InputMethodFlags>(withoutInput);

/**
 * This hook and those after it return the facet and not its boolean. The facet is an object and so
 * truthy, which makes a bare condition on the result hold even while the flag is false.
 */
export const useIsPointerInputMouse = () => useContext(InputMethodContext).isPointerInputMouse;
export const useIsFocusInputGamepad = () => useContext(InputMethodContext).isFocusInputGamepad;
export const useIsFocusInputKeyboard = () => useContext(InputMethodContext).isFocusInputKeyboard;
export const useIsFocusInputAvailable = () => useContext(InputMethodContext).isFocusInputAvailable;
export const useIsLastInputMouse = () => useContext(InputMethodContext).isLastInputMouse;
export const useIsLastInputTouch = () => useContext(InputMethodContext).isLastInputTouch;
export const useIsLastInputGamepad = () => useContext(InputMethodContext).isLastInputGamepad;
export const useIsLastInputKeyboard = () => useContext(InputMethodContext).isLastInputKeyboard;
export const useIsLastInputPointer = () => useContext(InputMethodContext).isLastInputPointer;
export const useIsLastInputFocus = () => useContext(InputMethodContext).isLastInputFocus;

/** The keyboard map in force, and what replaces it. */
export const KeyboardGamepadMapContext = createContext<
  readonly [Facet<KeyboardGamepadMap>, (map: KeyboardGamepadMap) => void]
>([createStaticFacet(standardKeyboardGamepadMap), () => {}]);
/**
 * Returns a pair: the facet with the map, then the function that replaces it. Without a provider
 * that function ignores its argument, and the standard map stays.
 */
export const useKeyboardGamepadMap = () => useContext(KeyboardGamepadMapContext);

interface InputHints {
  readonly isControllerHintsEnabled: boolean;
  readonly isKeyboardHintsEnabled: boolean;
}
export const InputHintsContext = createFacetContext<InputHints>({
  isControllerHintsEnabled: true,
  isKeyboardHintsEnabled: false,
});
export const useInputHints = () => useContext(InputHintsContext);

/**
 * The engine's input driver ignores both flags, so index 0 from the engine means A whether or not
 * the buttons are swapped.
 */
export interface ButtonSwap {
  readonly swapABButtons: boolean;
  readonly swapXYButtons: boolean;
}
export const ButtonSwapContext = createFacetContext<ButtonSwap>({
  swapABButtons: false,
  swapXYButtons: false,
});
export const useButtonSwap = () => useContext(ButtonSwapContext);

/**
 * Lets code written against the focus API run where there is no focus root: what it puts is
 * dropped, and questions are answered with false, null or undefined.
 */
const withoutFocusRoot: FocusRootApi = {
  // Each call gives the same -1, so ids are not unique here; nothing is stored under them either.
  generateId: () => -1,
  press() {},
  putNode() {},
  removeNode() {},
  putShortcut() {},
  removeShortcut() {},
  updateGridNodeDimensions() {},
  isFocused: () => false,
  isFocusable: () => false,
  containerHasEnabledItems: () => false,
  getElement: () => undefined,
  getBindingAncestorId: () => null,
  isAncestorOf: () => false,
  getDynasty: () => undefined,
  getEnabledBindingLandmarkDescendant: () => undefined,
  getClosestGrid: () => null,
};
/**
 * Has the shape of a ref, so a provider can pass a React ref as it is, and readers take current
 * when they need it.
 */
export const FocusRootContext = createContext<{ readonly current: FocusRootApi }>({
  current: withoutFocusRoot,
});

/** The ids of the focus containers around a component, the innermost last. */
export const FocusParentStackContext = createContext<readonly number[]>([]);

/**
 * The default moves no focus, but still returns a function, for callers that expect one back.
 */
export const SetFocusContext = createContext<SetFocus>(() => () => {});
export const useSetFocus = () => useContext(SetFocusContext);

export const FocusOriginContext = createFacetContext(FocusOrigin.Initial as FocusOrigin);
export const useFocusOrigin = () => useContext(FocusOriginContext);

/**
 * The focused node may be named by its alias as well as by its id, hence the wider type.
 */
export const FocusedIdContext = createFacetContext(ROOT_ID as IdOrAlias);
export const FocusedIdProvider = FocusedIdContext.Provider;

/** The legends of the buttons that do something where focus is. */
export const InputLegendsContext = createFacetContext<InputLegends>({});
export const useInputLegends = () => useContext(InputLegendsContext);

/**
 * The default here is undefined and not an empty function, so callers must check before they call,
 * and can tell that nobody listens.
 */
export const TriggerShortcutContext = createContext<((button: GamepadButton) => void) | undefined>(undefined);
export const useTriggerShortcut = () => useContext(TriggerShortcutContext);

/** While true no input reaches the focus tree. */
export const NavigationDisabledContext = createContext<
  readonly [Facet<boolean>, (disabled: boolean) => void]
>([createStaticFacet(true as boolean), () => {}]);
/**
 * Without a provider the facet is true and the setter does nothing, so navigation counts as
 * disabled until a provider says otherwise.
 */
export const useNavigationDisabled = () => useContext(NavigationDisabledContext);
