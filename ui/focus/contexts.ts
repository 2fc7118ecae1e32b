/*
 * Defines the React contexts through which components below a focus root reach its state and its
 * functions, with a hook to read most of them. Nearly every context has a working default, so a
 * component can render without a provider: its questions get neutral answers and its commands do
 * nothing.
 */
import { createContext, useContext } from 'react';
import type { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { createFacetContext } from '#runtime/facets/hooks';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import type { FocusRootApi, IdOrAlias, InputLegends, SetFocus } from './engine/tree';
import { ROOT_ID } from './engine/tree';
import { type KeyboardGamepadMap, standardKeyboardGamepadMap } from './keyboardMaps';

/** The keyboard map in force, and what replaces it. */
export const KeyboardGamepadMapContext = createContext<
  readonly [Facet<KeyboardGamepadMap>, (map: KeyboardGamepadMap) => void]
>([createStaticFacet(standardKeyboardGamepadMap), () => {}]);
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
 * Both swaps are off unless a provider says otherwise.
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
 * Answers as a tree without nodes would: nothing is focused or focusable, and there is no grid,
 * ancestor or element to find. Components can therefore call the API without asking first whether
 * there is a root.
 */
const withoutFocusRoot: FocusRootApi = {
  // The same id for every caller; they can't clash, as putNode stores nothing.
  generateId: () => -1,
  press() {},
  putNode() {},
  removeNode() {},
  putShortcut() {},
  removeShortcut() {},
  updateGridNodeDimensions() {},
  setFocusWhenPossible() {},
  showFocus() {},
  passFocus() {},
  isFocused: () => false,
  getChosenWithin: () => undefined,
  isFocusable: () => false,
  containerHasEnabledItems: () => false,
  getElement: () => undefined,
  getBindingAncestorId: () => null,
  isAncestorOf: () => false,
  getDynasty: () => undefined,
  getEnabledBindingLandmarkDescendant: () => undefined,
  getClosestGrid: () => null,
  getDelegatedFocus: () => undefined,
};
export const FocusRootContext = createContext<{ readonly current: FocusRootApi }>({
  current: withoutFocusRoot,
});

/** The ids of the focus containers around a component, the innermost last. */
export const FocusParentStackContext = createContext<readonly number[]>([]);

/**
 * The default is a function that returns a function, so what setFocus returns can be called
 * without a provider as well.
 */
export const SetFocusContext = createContext<SetFocus>(() => () => {});
export const useSetFocus = () => useContext(SetFocusContext);
/** For a control that is still to come, or behind the dialog that asks for it. */
export const useSetFocusWhenPossible = () => useContext(FocusRootContext).current.setFocusWhenPossible;

export const FocusedIdContext = createFacetContext(ROOT_ID as IdOrAlias);
export const FocusedIdProvider = FocusedIdContext.Provider;

/** The legends of the buttons that do something where focus is. */
export const InputLegendsContext = createFacetContext<InputLegends>({});
export const useInputLegends = () => useContext(InputLegendsContext);

export const TriggerShortcutContext = createContext<((button: GamepadButton) => void) | undefined>(undefined);
export const useTriggerShortcut = () => useContext(TriggerShortcutContext);

/** While true no input reaches the focus tree. */
export const NavigationDisabledContext = createContext<
  readonly [Facet<boolean>, (disabled: boolean) => void]
>([createStaticFacet(true as boolean), () => {}]);
/**
 * Without a provider the facet says true and the setter changes nothing, so navigation counts as
 * disabled there.
 */
export const useNavigationDisabled = () => useContext(NavigationDisabledContext);
