/*
 * Derives the narrated description of a screenshot from the screenshot itself and the current
 * platform. It is a facet, so the text follows when either of them changes.
 */
import { useContext } from 'react';
import { isNintendoPlatform } from '#kit/permissions/platforms';
import type { Screenshot } from '#runtime/catalogue/progress';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';

/** Says when a screenshot was taken, and what others see of it. */
export function useScreenshotNarrationSuffix(screenshot: Facet<Screenshot | undefined>): Facet<string> {
  const { t } = useTranslation('ScreenshotDetailsLayout');
  const { t: narrate } = useTranslation('ScreenshotDetailsLayout.narration');
  return useFacetMap(
    (shown, platform) => {
      // The list may not hold the screenshot, and then there is nothing to say.
      if (!shown) return '';
      const { captureTimeLabel, featured, showcased } = shown;
      // The capture time is left out on Nintendo platforms or when it has no label. Being featured
      // outranks being showcased: a screenshot that is both is narrated as featured alone.
      return joinNarration([
        !isNintendoPlatform(platform) && captureTimeLabel && narrate('.screenshotHint', [captureTimeLabel]),
        featured ? t('.featured') : showcased && narrate('.showcased'),
      ]);
    },
    [t, narrate],
    [screenshot, useContext(PlatformContext)],
  );
}
