/*
 * Builds one page's tree. AppShell first makes the screens, a route switch that ends in the
 * redirect from "/" to defaultRoute, and then sets them innermost in a fixed nest of providers,
 * whose order settles which service can read which. The props it reads go straight to the
 * component that uses them; defaults are filled in only for the keyboard map, the two switches and
 * the wrapper. The error boundary parts the nest in two: what stands above it outlives a page that
 * throws, what stands below goes with the page.
 */
import { type ComponentType, Fragment, type PropsWithChildren, type ReactNode } from 'react';
import type { UiScope } from '../../focus/enums';
import { type KeyboardGamepadMap, standardKeyboardGamepadMap } from '../../focus/keyboardMaps';
import { ModalFocusManager } from '../../theme/controls/modal/modalVisibility';
import { TexturePreloader } from '../../theme/textures/texturePreloader';
import {
  SemanticTokenCollectionProvider,
  SemanticTokenRegistryProvider,
} from '../../theme/tokens/tokenRegistry';
import type { SemanticTokenCollection } from '../../theme/tokens/vocabulary';
import { themeTextureAddresses } from '../../theme/variables/themeTextures';
import { triggerEngineEvent } from '../bridge/engineBinding';
import { QueryCacheProvider, queryFacetDriver } from '../bridge/queries';
import { sharedFacetDriver } from '../bridge/sharedFacetDriver';
import { VirtualKeyboardEventsProvider } from '../bridge/virtualKeyboard';
import { SharedFacetDriverProvider } from '../facets/sharedFacets';
import { ErrorBoundary, type ErrorComponentProps } from '../router/errorBoundary';
import { RouterProvider } from '../router/routerProvider';
import { Redirect, RouteSwitch } from '../router/routeSwitch';
import { ControllerSpecificButtonNarration } from '../services/buttonNarration';
import { type DeviceInformationOptions, DeviceInformationProvider } from '../services/deviceInformation';
import { FeatureFlagsDriver } from '../services/featureFlags';
import type { ScalingMode } from '../services/guiScaleRules';
import { ModalManager } from '../services/modals';
import { PaintTelemetryProvider } from '../services/paintTelemetry';
import { PointerStateProvider } from '../services/pointerState';
import { SafeZoneDriver } from '../services/safeZone';
import { ScreenReaderNarrationProvider } from '../services/screenReader';
import { SoundDriverProvider } from '../services/sound';
import { SplitScreenDriver } from '../services/splitScreen';
import { TranslationProvider } from '../services/translation';
import { ScalingProvider } from './scalingProvider';
import '../../theme/levels.css';

export interface AppShellProps {
  /** The page's routes and whatever else stands on every screen. */
  children?: ReactNode;
  /** Where "/" leads. */
  defaultRoute: string;
  /** Takes the place of a page that threw; without one, errors empty the page. */
  errorComponent?: ComponentType<ErrorComponentProps>;
  /**
   * Goes to the error boundary together with errorComponent; left out, it arrives there as
   * undefined, since no default is set here.
   */
  dismissTimeout?: number;
  scalingMode?: ScalingMode;
  /**
   * Left out, it becomes standardKeyboardGamepadMap; a map given here replaces that one whole,
   * nothing is merged.
   */
  keyboardGamepadMap?: KeyboardGamepadMap;
  /**
   * Handed on even when undefined: its provider is in the tree either way, so the nest keeps its
   * shape when a collection comes later.
   */
  semanticCollection?: SemanticTokenCollection;
  /**
   * Spread into the provider's props, so each field becomes a prop of its own; undefined spreads
   * to none.
   */
  deviceInformationOptions?: DeviceInformationOptions;
  /**
   * Off unless given; the narration provider knows it as shouldUseQueueSystem.
   */
  shouldUseNarrationQueueSystem?: boolean;
  /** Stands around the screens. */
  wrapperComponent?: ComponentType<PropsWithChildren>;
  isKeyboardHintsEnabled?: boolean;
  /** For the game's tools; the page doesn't read it. */
  scope?: readonly UiScope[];
}

/**
 * Made outside the component, so that the route switch gets the same function at each render.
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
  // The wrapper stands inside the providers and the error boundary, so it can read their contexts,
  // and an error it throws while rendering is caught like one of a screen. Fragment does as its
  // default because it takes children and adds no element.
  const screens = (
    <Wrapper>
      <RouteSwitch onNotFound={reportNotFound}>
        {children}
        {/* last, so that a route of the page may take "/" */}
        <Redirect key="default-redirect" from="/" to={defaultRoute} />
      </RouteSwitch>
    </Wrapper>
  );
  // An error component has only what stands above the boundary: ErrorModal, for one, needs
  // TranslationProvider to be outside it. Contexts provided further in, such as
  // ModalFocusManager's ModalVisibilityContext, fall back to their defaults there. An error thrown
  // by a provider above the boundary isn't caught by it. The texture preloader is beside the
  // screens, not among the routes, so the route switch doesn't mount and unmount it with a screen.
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
