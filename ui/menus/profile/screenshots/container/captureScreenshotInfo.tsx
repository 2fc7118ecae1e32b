/*
 * Derives from the current platform the capture hint that an empty gallery shows: the F2 key with
 * the keyboard wording where there is a keyboard, a picture of a camera button with the
 * touchscreen wording elsewhere.
 */
import { type ReactNode, useContext } from 'react';
import cameraButton from '#assets/camera-button.png';
import { KeyboardKeyIcon } from '#controls/buttonGlyphs/buttonIcon';
import { isKeyboardPlatform } from '#kit/permissions/platforms';
import { Image } from '#primitives/image';
import { KeyboardKey } from '#runtime/catalogue/deviceEnums';
import { useFacetMemo } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useTranslation } from '#runtime/services/translation';

interface CaptureScreenshotInfo {
  /** What takes a screenshot on the player's device. */
  icon: ReactNode;
  text: string;
  title: string;
}

export function useCaptureScreenshotInfo(): Facet<CaptureScreenshotInfo> {
  const { t } = useTranslation('useCaptureScreenshotInfo');
  return useFacetMemo(
    (platform) => {
      // One test picks both the icon and the text, so the two cannot speak of different controls.
      // Whatever platform fails it gets the touchscreen pair.
      const hasKeyboard = isKeyboardPlatform(platform);
      return {
        icon: hasKeyboard ? (
          <KeyboardKeyIcon keyCode={KeyboardKey.F2} />
        ) : (
          <Image src={cameraButton} imageRendering="pixelated" width="4.8rem" height="4.8rem" />
        ),
        text: t(hasKeyboard ? '.controlHint.keyboard' : '.controlHint.touchscreen'),
        title: t('.emptyGalleryTitle'),
      };
    },
    [t],
    [useContext(PlatformContext)],
  );
}
