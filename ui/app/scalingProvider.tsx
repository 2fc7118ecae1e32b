/*
 * Gathers what the GUI scale depends on, computes it and hands it to the screen below.
 * `ScalingProvider` turns shared facets into five inputs and holds back its children until each
 * input has a value. `GuiScaleController` then joins four of them with the window size and the
 * screen type into one scale facet, and passes the animation flag on untouched. The locale and the
 * text direction come from the translation context on the way. Once the scale is applied, an event
 * tells the engine.
 */
import { type ReactNode, useContext } from 'react';
import { triggerEngineEvent } from '#runtime/bridge/engineBinding';
import {
  animationFacet,
  customScalingFacet,
  type DeviceInformationData,
  deviceInformationFacet,
} from '#runtime/catalogue/runtimeServices';
import { WhenValue } from '#runtime/facets/components';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { ScreenTypeContext } from '#runtime/services/devices/deviceContexts';
import { computeGuiScale, type ScalingMode } from '#runtime/services/scale/guiScaleRules';
import { windowSize } from '#runtime/services/scale/windowSize';
import { TranslationContext } from '#runtime/services/translation';
import { ScreenSetupProvider } from './screenSetup';

interface ScalingProviderProps {
  scalingMode?: ScalingMode;
  children?: ReactNode;
}

/** Chooses the GUI scale; draws nothing until the game has told what it depends on. */
export function ScalingProvider({ scalingMode = 'default', children }: ScalingProviderProps) {
  const deviceInformation = useSharedFacet(deviceInformationFacet);
  const customScaling = useSharedFacet(customScalingFacet);
  const screenAnimationEnabled = useFacetMap(
    (animation) => animation.screenAnimationEnabled,
    [],
    [useSharedFacet(animationFacet)],
  );
  // The `||` lets an empty override count as none: '' with the prop 'default' gives 'default',
  // while an override of 'fixed' wins over it.
  const mode = useFacetMap(
    ({ scalingModeOverride }): string => scalingModeOverride || scalingMode,
    [scalingMode],
    [customScaling],
  );
  const fixedModifier = useFacetMap((scaling) => scaling.fixedGuiScaleModifier, [], [customScaling]);
  const accessible = useFacetMap((scaling) => scaling.guiAccessibilityScaling ?? false, [], [customScaling]);
  // The mapped value is constant; what counts is that the map has no value while one of its five
  // inputs lacks one, which keeps `WhenValue` closed.
  const guiScaleReady = useFacetMap(
    () => true,
    [],
    [deviceInformation, screenAnimationEnabled, fixedModifier, mode, accessible],
  );
  return (
    <WhenValue data={guiScaleReady}>
      <GuiScaleController
        mode={mode}
        deviceInformation={deviceInformation}
        screenAnimationEnabled={screenAnimationEnabled}
        fixedModifier={fixedModifier}
        accessible={accessible}
      >
        {children}
      </GuiScaleController>
    </WhenValue>
  );
}

interface GuiScaleControllerProps {
  mode: Facet<string>;
  deviceInformation: Facet<DeviceInformationData>;
  screenAnimationEnabled: Facet<boolean>;
  fixedModifier: Facet<number>;
  accessible: Facet<boolean>;
  children?: ReactNode;
}

/**
 * Stands outside the component, so that each render passes on the same function.
 */
const tellEngine = () => triggerEngineEvent('core:gui:resize-hack');

function GuiScaleController({
  mode,
  deviceInformation,
  screenAnimationEnabled,
  fixedModifier,
  accessible,
  children,
}: GuiScaleControllerProps) {
  const { locale, isRtl } = useContext(TranslationContext);
  // Computed again when one of the five observed facets changes. The modifier depends on the mode:
  // 'fixed' takes the game's `fixedGuiScaleModifier`, and other modes take the device's
  // `guiScaleModifier`.
  const guiScale = useFacetMemo(
    ({ guiScaleModifier, pixelsPerMillimeter }, fixed, isAccessible, window, currentScreenType) => {
      // read, not observed: a new mode alone doesn't rescale a page in use, it counts from the next change on
      const currentMode = mode.get();
      // Passing the missing value on leaves the scale without a value too, instead of computing
      // one with no mode.
      if (currentMode === NO_VALUE) return NO_VALUE;
      return computeGuiScale({
        mode: currentMode,
        screenType: currentScreenType,
        modifier: currentMode === 'fixed' ? fixed : guiScaleModifier,
        window,
        pixelsPerMillimeter,
        accessible: isAccessible,
      });
    },
    [mode],
    [deviceInformation, fixedModifier, accessible, windowSize, useContext(ScreenTypeContext)],
  );
  return (
    <ScreenSetupProvider
      guiScale={guiScale}
      accessibleGuiScale={accessible}
      onGuiScaleApplied={tellEngine}
      screenAnimationEnabled={screenAnimationEnabled}
      locale={locale}
      isRtl={isRtl}
    >
      {children}
    </ScreenSetupProvider>
  );
}
