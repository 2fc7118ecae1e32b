/*
 * Puts together what a page needs around its routes: a deep nest of providers with the route
 * switch at its core. Values from the game enter through the shared facet driver and the query
 * cache near the top, and the device, scale, sound and narration services below draw on them. The
 * screens therefore stay away until the game has delivered what these services wait for. Routing,
 * focus and dialogs sit innermost, under an error boundary, so a screen that throws takes them
 * down but leaves the outer services running. The order of nesting is the order of dependence: a
 * provider moved above one it reads from would find no value there.
 */
import { type ComponentType, Fragment, type PropsWithChildren, type ReactNode } from 'react';
import { ModalManager } from '#controls/modal/modalManager';
import { ModalFocusManager } from '#controls/modal/modalVisibility';
import { type KeyboardGamepadMap, standardKeyboardGamepadMap } from '#focus/keyboardMaps';
import { ErrorBoundary, type ErrorComponentProps } from '#router/errorBoundary';
import { RouterProvider } from '#router/routerProvider';
import { Redirect, RouteSwitch } from '#router/routeSwitch';
import { triggerEngineEvent } from '#runtime/bridge/engineBinding';
import { QueryCacheProvider, queryFacetDriver } from '#runtime/bridge/queries';
import { sharedFacetDriver } from '#runtime/bridge/sharedFacetDriver';
import { VirtualKeyboardEventsProvider } from '#runtime/bridge/virtualKeyboard';
import { SharedFacetDriverProvider } from '#runtime/facets/sharedFacets';
import {
  type DeviceInformationOptions,
  DeviceInformationProvider,
} from '#runtime/services/devices/deviceInformation';
import { PointerStateProvider } from '#runtime/services/devices/pointerState';
import { FeatureFlagsDriver } from '#runtime/services/features/featureFlags';
import { ControllerSpecificButtonNarration } from '#runtime/services/narration/buttonNarration';
import { ScreenReaderNarrationProvider } from '#runtime/services/narration/screenReader';
import type { ScalingMode } from '#runtime/services/scale/guiScaleRules';
import { SafeZoneDriver } from '#runtime/services/scale/safeZone';
import { SplitScreenDriver } from '#runtime/services/scale/splitScreen';
import { SoundDriverProvider } from '#runtime/services/sound';
import { PaintTelemetryProvider } from '#runtime/services/telemetry/paintTelemetry';
import { TranslationProvider } from '#runtime/services/translation';
import { SemanticTokenCollectionProvider, SemanticTokenRegistryProvider } from '#theme/tokens/tokenRegistry';
import type { SemanticTokenCollection } from '#theme/tokens/vocabulary';
import { TexturePreloader } from '#theme/variables/texturePreloader';
import { themeTextureAddresses } from '#theme/variables/themeTextures';
import { ScalingProvider } from './scalingProvider';

export enum UiScope {
  InGame = 'in-game',
  OutOfGame = 'out-of-game',
}

import '#theme/levels.css';

export interface AppShellProps {
  /** The page's routes and whatever else stands on every screen. */
  children?: ReactNode;
  /** Where "/" leads. */
  defaultRoute: string;
  /** Takes the place of a page that threw; without one, errors empty the page. */
  errorComponent?: ComponentType<ErrorComponentProps>;
  /**
   * Goes to the error boundary together with errorComponent; the shell itself sets no default.
   */
  dismissTimeout?: number;
  /**
   * The page's own choice, which the game can overrule: with "legacy" here and a
   * scalingModeOverride of "fixed" in core.customScaling, the fixed mode applies.
   */
  scalingMode?: ScalingMode;
  /**
   * Replaces the standard map as a whole; the two are not merged, so a map given here must hold
   * every key the page needs.
   */
  keyboardGamepadMap?: KeyboardGamepadMap;
  /**
   * Its provider stands outside nearly everything else, so the services, the screens and the error
   * component are all within its reach.
   */
  semanticCollection?: SemanticTokenCollection;
  /**
   * Spread as single props onto the device provider; left out, it adds none.
   */
  deviceInformationOptions?: DeviceInformationOptions;
  /**
   * Read by the screen reader's provider only; off unless asked for.
   */
  shouldUseNarrationQueueSystem?: boolean;
  /** Stands around the screens. */
  wrapperComponent?: ComponentType<PropsWithChildren>;
  /**
   * Handed to the router's provider beside the key map; off unless asked for.
   */
  isKeyboardHintsEnabled?: boolean;
  /** For the game's tools; the page doesn't read it. */
  scope?: readonly UiScope[];
}

/**
 * Kept outside the component so that the switch gets the same function at every render, and an
 * effect depending on it wouldn't run again. The event carries no path, only the fact.
 */
const reportNotFound = () => triggerEngineEvent('core:routing:not-found');

/** The root of a page: every page-wide service, each above those that need it, and the screens. */
export function AppShell({
  children,
  defaultRoute,
  errorComponent,
  dismissTimeout,
  scalingMode,
  keyboardGamepadMap = standardKeyboardGamepadMap,
  semanticCollection,
  deviceInformationOptions,
  shouldUseNarrationQueueSystem = false,
  wrapperComponent: Wrapper = Fragment,
  isKeyboardHintsEnabled = false,
}: AppShellProps) {
  // Only elements so far: they are rendered where they are placed below, inside the modal manager,
  // so routes and wrapper can use every provider above that spot. Without a wrapper the Fragment
  // adds no element to the page. Routes are tried in order, so with the redirect last, a page that
  // has its own "/" route shows that, while any other goes from "/" to defaultRoute.
  const screens = (
    <Wrapper>
      <RouteSwitch onNotFound={reportNotFound}>
        {children}
        {/* last, so that a route of the page may take "/" */}
        <Redirect key="default-redirect" from="/" to={defaultRoute} />
      </RouteSwitch>
    </Wrapper>
  );
  // The error boundary's place divides the nest. Above it are translation, device, sound and
  // scaling, which the error component can still use; errors thrown by these providers themselves
  // pass it by. Below it are the router, narration and dialogs, which vanish with the broken
  // screen, so an error component can't rely on their contexts. The texture preloader is a sibling
  // of the screens and not part of them, so changing the route doesn't unmount it and the wrapper
  // doesn't enclose it.
  return (
    <SemanticTokenRegistryProvider>
      <SemanticTokenCollectionProvider collection={semanticCollection}>
        <SharedFacetDriverProvider value={sharedFacetDriver}>
          <QueryCacheProvider driver={queryFacetDriver}>
            <TranslationProvider>
              <ControllerSpecificButtonNarration>
                <DeviceInformationProvider {...deviceInformationOptions}>
                  <PointerStateProvider>
                    <SplitScreenDriver>
                      <SafeZoneDriver>
                        <FeatureFlagsDriver>
                          <SoundDriverProvider>
                            <ScalingProvider scalingMode={scalingMode}>
                              <ErrorBoundary errorComponent={errorComponent} dismissTimeout={dismissTimeout}>
                                <VirtualKeyboardEventsProvider>
                                  <RouterProvider
                                    keyboardGamepadMap={keyboardGamepadMap}
                                    isKeyboardHintsEnabled={isKeyboardHintsEnabled}
                                  >
                                    <ScreenReaderNarrationProvider
                                      shouldUseQueueSystem={shouldUseNarrationQueueSystem}
                                    >
                                      <ModalFocusManager>
                                        <PaintTelemetryProvider>
                                          <ModalManager>
                                            {screens}
                                            <TexturePreloader textures={themeTextureAddresses} />
                                          </ModalManager>
                                        </PaintTelemetryProvider>
                                      </ModalFocusManager>
                                    </ScreenReaderNarrationProvider>
                                  </RouterProvider>
                                </VirtualKeyboardEventsProvider>
                              </ErrorBoundary>
                            </ScalingProvider>
                          </SoundDriverProvider>
                        </FeatureFlagsDriver>
                      </SafeZoneDriver>
                    </SplitScreenDriver>
                  </PointerStateProvider>
                </DeviceInformationProvider>
              </ControllerSpecificButtonNarration>
            </TranslationProvider>
          </QueryCacheProvider>
        </SharedFacetDriverProvider>
      </SemanticTokenCollectionProvider>
    </SemanticTokenRegistryProvider>
  );
}
