/*
 * Turns the engine's device and input records into the facets that screens read through the device
 * contexts. DeviceInformationProvider hands the engine's methods to useInputMethods, which adds
 * what the page itself sees, and InputMethodProvider derives the rest from the result: the last
 * pointer and focus methods, the flags, the screen type and the glyph family. A change of input
 * travels through these facets while the context values stay the same objects. The last method
 * also sets the cursor and a class on the document body, which the whole page shares.
 */
import { type PropsWithChildren, useMemo, useRef } from 'react';
import { InputMethod, type Platform } from '../../catalogue/deviceEnums';
import { deviceInformationFacet, inputFacet } from '../../catalogue/runtimeServices';
import { defaultEqualityCheck } from '../../facets/equality';
import { useFacetEffect, useFacetMap, useFacetMemo, useFacetState } from '../../facets/hooks';
import { mapFacetsCached } from '../../facets/mapping';
import { useSharedFacet } from '../../facets/sharedFacets';
import type { Facet } from '../../facets/values';
import {
  GlyphFamilyContext,
  InputMethodContext,
  type InputMethodFlags,
  PlatformContext,
  ScreenTypeContext,
} from './deviceContexts';
import { useInputMethods } from './inputMethods';
import {
  type ByPlatform,
  knownPlatform,
  platformFocusMethods,
  platformGlyphFamilies,
  platformPointerMethods,
  platformScreenTypes,
} from './platformTraits';
import './deviceInformation.css';

const { GAMEPAD, KEYBOARD, MOUSE, TOUCH } = InputMethod;

type MethodTest = (method: InputMethod | null) => boolean;

/**
 * Null passes neither this test nor the next, so both can be given the last method before there is
 * one.
 */
export const isPointerInputMethod: MethodTest = (method) => method === MOUSE || method === TOUCH;
export const isFocusInputMethod: MethodTest = (method) => method === GAMEPAD || method === KEYBOARD;

export interface DeviceInformationOptions {
  trackAllUserInput?: boolean;
}

export function DeviceInformationProvider({
  children,
  trackAllUserInput,
}: PropsWithChildren<DeviceInformationOptions>) {
  const device = useSharedFacet(deviceInformationFacet);
  const platform = useFacetMap((data) => data.platform, [], [device]);
  // copied, so that a record without the list fails here and not in what lives on the list
  const offeredMethods = useFacetMap((data) => [...data.inputMethods], [], [device]);
  // by itself: any other change of the input settings must not bring the engine's last method back
  const engineMethod = useFacetMap((data) => data.currentInputType, [], [useSharedFacet(inputFacet)]);
  // The names in this result are those of the props of InputMethodProvider, which is why it can be
  // spread there.
  const methods = useInputMethods(engineMethod, offeredMethods, { trackAllUserInput });
  return (
    <InputMethodProvider {...methods} platform={platform}>
      {children}
    </InputMethodProvider>
  );
}

/** The last method used of one kind; before there is any, the platform's usual one. */
function useMethodOfKind(
  isOfKind: MethodTest,
  platformMethods: ByPlatform<InputMethod | null>,
  lastMethod: Facet<InputMethod | null>,
  platform: Facet<Platform>,
) {
  const [method, setMethod] = useFacetState<InputMethod | null>(null);
  // A ref and not state: it is read and written in the effect alone, and a change of it needs no
  // render.
  const isDecidedRef = useRef(false);
  // On IOS with no input yet, the pointer method becomes TOUCH and the focus method stays null. If
  // the gamepad is used later, the focus method becomes GAMEPAD and the pointer method remains
  // TOUCH.
  useFacetEffect(
    (last, currentPlatform, current) => {
      // A method of the other kind changes nothing here, so going from mouse to keyboard still
      // leaves the mouse as the pointer method.
      if (isOfKind(last)) setMethod(last);
      else if (!isDecidedRef.current && current === null) setMethod(platformMethods[currentPlatform]);
      // From here on the platform's method is no longer considered, even if the platform changes;
      // just the use of a method of this kind changes the value.
      isDecidedRef.current = true;
    },
    [isOfKind, platformMethods, setMethod],
    [lastMethod, platform, method],
  );
  return method;
}

interface InputMethodProviderProps {
  lastInputMethodUsed: Facet<InputMethod | null>;
  supportedInputMethods: Facet<readonly InputMethod[]>;
  platform: Facet<Platform>;
}

export function InputMethodProvider({
  lastInputMethodUsed: last,
  supportedInputMethods: supported,
  platform,
  children,
}: PropsWithChildren<InputMethodProviderProps>) {
  // The tables have no entry for a platform they don't know, so lookups go through this facet.
  // PlatformContext below still gets the platform as it was reported.
  const known = useFacetMap(knownPlatform, [], [platform]);
  const pointer = useMethodOfKind(isPointerInputMethod, platformPointerMethods, last, known);
  const focus = useMethodOfKind(isFocusInputMethod, platformFocusMethods, last, known);

  // Depends on the facets and not on what they hold. A new record for each change of input would
  // render every reader of the context again.
  const flags = useMemo<InputMethodFlags>(() => {
    // The equality check is for flags whose answer stays the same: from gamepad to keyboard,
    // isLastInputFocus remains true while isLastInputGamepad and isLastInputKeyboard change.
    const when = <T,>(facet: Facet<T>, test: (value: T) => boolean) =>
      mapFacetsCached([facet], test, defaultEqualityCheck);
    // Available means that a method of the kind is known from use or from the platform, whereas
    // the flags for support ask the list. On PS5 with an empty list, isFocusInputAvailable is true
    // and isFocusSupported false.
    const isAvailable: MethodTest = (method) => method !== null;
    const is =
      (expected: InputMethod): MethodTest =>
      (method) =>
        method === expected;
    return {
      isPointerInputMouse: when(pointer, is(MOUSE)),
      isPointerInputTouch: when(pointer, is(TOUCH)),
      isPointerInputAvailable: when(pointer, isAvailable),
      isFocusInputGamepad: when(focus, is(GAMEPAD)),
      isFocusInputKeyboard: when(focus, is(KEYBOARD)),
      isFocusInputAvailable: when(focus, isAvailable),
      isLastInputMouse: when(last, is(MOUSE)),
      isLastInputTouch: when(last, is(TOUCH)),
      isLastInputGamepad: when(last, is(GAMEPAD)),
      isLastInputKeyboard: when(last, is(KEYBOARD)),
      isLastInputPointer: when(last, isPointerInputMethod),
      isLastInputFocus: when(last, isFocusInputMethod),
      isGamepadSupported: when(supported, (methods) => methods.includes(GAMEPAD)),
      isKeyboardSupported: when(supported, (methods) => methods.includes(KEYBOARD)),
      isMouseSupported: when(supported, (methods) => methods.includes(MOUSE)),
      isTouchSupported: when(supported, (methods) => methods.includes(TOUCH)),
      isPointerSupported: when(supported, (methods) => methods.some(isPointerInputMethod)),
      isFocusSupported: when(supported, (methods) => methods.some(isFocusInputMethod)),
    };
  }, [pointer, focus, last, supported]);

  const screenType = useFacetMemo((value) => platformScreenTypes[value], [], [known]);
  const glyphFamily = useFacetMemo((value) => platformGlyphFamilies[value], [], [known]);

  useFacetEffect(
    (method) => {
      // Null counts as no mouse, so the cursor is hidden until the mouse is the last method.
      document.body.style.cursor = method === MOUSE ? 'auto' : 'none';
      document.body.classList.toggle('without-pointer', method !== MOUSE);
    },
    [],
    [last],
  );

  return (
    <InputMethodContext value={flags}>
      <PlatformContext value={platform}>
        <ScreenTypeContext value={screenType}>
          <GlyphFamilyContext value={glyphFamily}>{children}</GlyphFamilyContext>
        </ScreenTypeContext>
      </PlatformContext>
    </InputMethodContext>
  );
}
