/*
 * Holds the contexts through which screens learn of the device: platform, screen type, glyph
 * family and a record of flags about input. The defaults describe a TV without any input method,
 * and they are what a component reads when no provider is above it. The hooks at the end return a
 * facet and not a boolean, so the caller has to observe or unwrap it.
 */
import { createContext, useContext } from 'react';
import { GlyphFamily, Platform, ScreenType } from '../../catalogue/deviceEnums';
import { createFacetContext } from '../../facets/hooks';
import { createStaticFacet, type Facet } from '../../facets/values';

/**
 * The casts type each context by its whole enum, so that a provider may give any member and not
 * just the default.
 */
export const PlatformContext = createFacetContext(Platform.ZELL as Platform);
export const ScreenTypeContext = createFacetContext(ScreenType.TV_SCREEN_TYPE as ScreenType);
export const GlyphFamilyContext = createFacetContext(GlyphFamily.ZELL as GlyphFamily);

const no: Facet<boolean> = createStaticFacet(false);

/**
 * The type of the flags is taken from this object, so a flag added here has to be computed in
 * InputMethodProvider too, or that no longer compiles.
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

export const InputMethodContext = createContext<InputMethodFlags>(withoutInput);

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
