/*
 * Gives the settings tabs a common frame: narration, paint reports, and a scroll view with the
 * notifications above the fields. The outer component does no more than supply the
 * `DeferredMountProvider`, since `Container` asks `useIsPaused` and therefore has to stand below
 * it. Whether the spinner shows depends on `WorldSettingsLoadingContext`, which counts as not
 * loading where no screen provides it.
 */
import { type ReactNode, useContext } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { useIsDragging } from '#kit/dragAndDrop/isDragging';
import { useIsListLoading } from '#kit/lists/listScrollView';
import { RoleSurface } from '#kit/shared/roleSurface';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { useResetScrollOnRouteExit } from '#router/resetScrollOnRouteExit';
import { DeferredMount, DeferredMountProvider, useIsPaused } from '#runtime/facets/deferredMount';
import { createFacetContext, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { useIsRouteActive } from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useScreenAnimationEnabled } from '#runtime/services/screenAnimation';
import { PaintBlocker, PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useTranslation } from '#runtime/services/translation';
import {
  WorldSettingsNotifications,
  type WorldSettingsNotificationsProps,
} from './banners/worldSettingsNotifications';
import { useTabName } from './worldSettingsTabs';

/** Whether all settings of the page are about to change. */
export const WorldSettingsLoadingContext = createFacetContext(false as boolean);

interface WorldSettingsTabContainerProps extends WorldSettingsNotificationsProps {
  /** Key of the tab's name in the side menu. */
  label: string;
  /**
   * Placed as they are: the container wraps just the notifications in a `DeferredMount`, so a
   * field that is to wait its turn needs one of its own.
   */
  children?: ReactNode;
  /** The tab has tabs of its own, which report what they paint. */
  nestedRoutes?: boolean;
}

/** Holds the fields of a tab, which it mounts one after the other, below what there is to know about them. */
export const WorldSettingsTabContainer = (props: WorldSettingsTabContainerProps) => (
  <DeferredMountProvider>
    <Container {...props} />
  </DeferredMountProvider>
);

/**
 * Whatever is not named here goes to the notifications, so a new prop of theirs needs no change in
 * this function.
 */
function Container({
  label,
  children,
  nestedRoutes = false,
  ...notifications
}: WorldSettingsTabContainerProps) {
  const { t } = useTranslation('CreateNewWorld');
  // Comes from the same hook as the names in the side menu, so the narration and the menu agree.
  const name = useTabName()(label);
  const isDesktop = useBreakpoint() === 'desktop';
  const isLoading = useIsListLoading(useContext(WorldSettingsLoadingContext));
  // An unwrapped facet may have no value yet; comparing with `true` treats that as not animated,
  // and the spinner then gets a solid background.
  const isAnimated = useFacetUnwrap(useScreenAnimationEnabled()) === true;
  // Both take the same props. With nested tabs the blocker stands in, because those tabs report
  // their own painting.
  const PaintReport = nestedRoutes ? PaintBlocker : PaintMarker;
  // The contentful report is complete at once, the meaningful one when loading ends. While the tab
  // is paused the scroll view stays but its content is left out. Scroll dimensions are tracked
  // just on an active route; one whose state has no value yet counts as inactive.
  return (
    <NarrationGroup text={`${t('.tabContainerNarrationSuffix')}. ${name}`}>
      <PaintReport type="contentful" renderingCompleted />
      <PaintReport type="meaningful" renderingCompleted={useFacetMap((isOn) => !isOn, [], [isLoading])} />
      <ScrollView
        loading={isLoading}
        innerRef={useResetScrollOnRouteExit<HTMLElement>()}
        floating={!isDesktop}
        delegateFocusFromMemory
        stopTrackingScrollDimensions={useFacetUnwrap(useIsRouteActive()) !== true}
        disableScrolling={useIsDragging() ?? false}
        spinnerBackgroundColor={isAnimated ? undefined : '#48494A'}
      >
        {!useIsPaused() && (
          <>
            {isDesktop && <Spacing size={2} />}
            <RoleSurface>
              <DeferredMount>
                <WorldSettingsNotifications {...notifications} />
              </DeferredMount>
              {children}
            </RoleSurface>
            <InputLegend.Space extraSpace={<Spacing size={1} />} />
          </>
        )}
      </ScrollView>
    </NarrationGroup>
  );
}
