import { PlayerRelation } from '#runtime/catalogue/enums';
import { userAccountFacet } from '#runtime/catalogue/players';
import { screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { PrivacyTag, telemetryFacet } from '#runtime/catalogue/runtimeServices';
import { useEffectUntilDone } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsRouteActive } from '#runtime/services/routing';
import { useFireTelemetryEvent } from '#runtime/services/telemetry/telemetry';

const metadata = <T>(value: T) => ({ value, privacyTag: PrivacyTag.SystemMetadata });

/** Tells once how full the gallery is that the player looks at. */
export function useGalleryLoadedTelemetry(): void {
  const fireEvent = useFireTelemetryEvent();
  useEffectUntilDone(
    (isActive, { isLoadGalleryInProgress, count, screenshots }, { currentZuid }) => {
      if (!isActive || isLoadGalleryInProgress) return false;
      fireEvent('ScreenshotGalleryLoaded', {
        profileZuid: { value: currentZuid, privacyTag: PrivacyTag.EUPI },
        relationToCurrentUser: metadata(PlayerRelation.Self),
        numberOfScreenshots: metadata(count),
        numberOfShowcased: metadata(screenshots.filter(({ showcased }) => showcased).length),
        hasFeatured: metadata(screenshots.some(({ featured }) => featured)),
      });
      return true;
    },
    [fireEvent],
    [
      useIsRouteActive(),
      useSharedFacet(screenshotGalleryFacet),
      useSharedFacet(userAccountFacet),
      // what is told before the game can listen would be lost
      useSharedFacet(telemetryFacet),
    ],
  );
}
