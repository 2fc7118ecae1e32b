/*
 * Brings the document in line with the locale and nests the providers for animation, scale and
 * tooltips around the page. The tooltip providers stand inside the scale provider, so they can use
 * its scale. Props not named here go on to `GuiScaleProvider` unchanged.
 */
import { type ReactNode, useLayoutEffect } from 'react';
import { TooltipBubble } from '#primitives/tooltipBubble';
import type { Facet } from '#runtime/facets/values';
import { GuiScaleProvider, type GuiScaleProviderProps } from '#runtime/services/scale/guiScale';
import { ScreenAnimationEnabledContext } from '#runtime/services/screenAnimation';
import { TooltipHost } from '#runtime/services/tooltips/tooltipHost';
import { applyLocaleFonts, applyTextDirection } from './documentLocale';

interface ScreenSetupProps extends GuiScaleProviderProps {
  screenAnimationEnabled: Facet<boolean>;
  isRtl?: boolean;
  locale: string;
  children?: ReactNode;
}

/** Follows the locale in the document and places the providers that depend on the scale. */
export function ScreenSetupProvider({
  screenAnimationEnabled,
  isRtl = false,
  locale,
  children,
  ...scale
}: ScreenSetupProps) {
  // A layout effect runs before the browser paints, so no frame shows the new texts in the old
  // direction.
  useLayoutEffect(() => applyTextDirection(isRtl), [isRtl]);
  useLayoutEffect(() => applyLocaleFonts(locale), [locale]);
  return (
    <ScreenAnimationEnabledContext value={screenAnimationEnabled}>
      <GuiScaleProvider {...scale}>
        <TooltipHost>
          <TooltipBubble.Provider>{children}</TooltipBubble.Provider>
        </TooltipHost>
      </GuiScaleProvider>
    </ScreenAnimationEnabledContext>
  );
}
