/*
 * Connects the focus engine of a page to the values that the game supplies. Shared facets for
 * input, animation and split screen are mapped to single settings and passed to `FocusRoot`
 * together with the input driver. The keyboard map is held here as state, since both the reported
 * keyboard type and `FocusRoot` can change it.
 */
import type { PropsWithChildren } from 'react';
import { KeyboardGamepadMapType } from '#runtime/catalogue/deviceEnums';
import { animationFacet, inputFacet, splitScreenFacet } from '#runtime/catalogue/runtimeServices';
import { useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import { type FocusCallbacks, FocusRoot } from './engine/focusRoot';
import { engineInputDriver } from './inputDriver';
import { fullKeyboardGamepadMap, type KeyboardGamepadMap } from './keyboardMaps';

interface EngineFocusRootProps extends FocusCallbacks {
  /** The map for all but full keyboards. */
  keyboardGamepadMap: KeyboardGamepadMap;
  isKeyboardHintsEnabled?: Facet<boolean>;
}

/**
 * Kept outside the component so that the default is the same facet on each render.
 */
const no = createStaticFacet(false);

/** Follows a value of the game, starting from false: a late one must not keep input or focus waiting. */
function useFlag(source: Facet<boolean>): Facet<boolean> {
  // The state has a value from the first render on, and the effect overwrites it once the source
  // delivers one.
  const [flag, setFlag] = useFacetState(false);
  useFacetEffect(setFlag, [setFlag], [source]);
  return flag;
}

/** The focus root of a page, fed by the game's input devices and settings. */
export function EngineFocusRoot({
  children,
  keyboardGamepadMap,
  isKeyboardHintsEnabled = no,
  ...callbacks
}: PropsWithChildren<EngineFocusRootProps>) {
  const input = useSharedFacet(inputFacet);
  const isAnimationOff = useFacetMap(
    ({ screenAnimationEnabled }) => !screenAnimationEnabled,
    [],
    [useSharedFacet(animationFacet)],
  );
  // One active player gives false, two or more give true.
  const isScreenShared = useFacetMap(
    ({ numActivePlayers }) => numActivePlayers > 1,
    [],
    [useSharedFacet(splitScreenFacet)],
  );

  // Starts with the caller's map, so there is one before the keyboard type is known. The effect
  // then picks the full map for a full keyboard and the caller's map for other types. It replaces
  // whatever `FocusRoot` has set through `setKeyboardGamepadMap` whenever it runs again.
  const [activeMap, setActiveMap] = useFacetState(keyboardGamepadMap);
  useFacetEffect(
    (type) =>
      setActiveMap(
        type === KeyboardGamepadMapType.FullKeyboard ? fullKeyboardGamepadMap : keyboardGamepadMap,
      ),
    [setActiveMap, keyboardGamepadMap],
    [useFacetMap(({ keyboardType }) => keyboardType, [], [input])],
  );

  // Transitions are off when either flag is true. Both pass through `useFlag` first, so that a
  // service without a value yet counts as false and doesn't hold up the other.
  return (
    <FocusRoot
      {...callbacks}
      driver={engineInputDriver}
      swapABButtons={useFlag(useFacetMap(({ swapABButtons }) => swapABButtons, [], [input]))}
      swapXYButtons={useFlag(useFacetMap(({ swapXYButtons }) => swapXYButtons, [], [input]))}
      disabledTransition={useFacetMap(
        (isOff, isShared) => isOff || isShared,
        [],
        [useFlag(isAnimationOff), useFlag(isScreenShared)],
      )}
      isControllerHintsEnabled={useFacetMap(
        ({ enableControllerHints }) => enableControllerHints,
        [],
        [input],
      )}
      isKeyboardHintsEnabled={isKeyboardHintsEnabled}
      keyboardGamepadMap={activeMap}
      setKeyboardGamepadMap={setActiveMap}
    >
      {children}
    </FocusRoot>
  );
}
