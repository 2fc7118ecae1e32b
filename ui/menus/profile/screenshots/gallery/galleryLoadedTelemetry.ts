/*
 * Sends one telemetry event about the player's own gallery as soon as it has loaded. The callback
 * runs with the gallery, the account and the telemetry data, and its result tells useOncePerVisit
 * whether the job is done.
 */
import { PlayerRelation } from '#runtime/catalogue/enums';
import { userAccountFacet } from '#runtime/catalogue/players';
import { screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { PrivacyTag, telemetryFacet } from '#runtime/catalogue/runtimeServices';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useFireTelemetryEvent } from '#runtime/services/telemetry/telemetry';
import { useOncePerVisit } from '#runtime/services/visit';

/**
 * Tags a value as system metadata; the player's id below gets a different tag and so doesn't go
 * through here.
 */
const metadata = <T>(value: T) => ({ value, privacyTag: PrivacyTag.SystemMetadata });

/** Tells once how full the gallery is that the player looks at. */
export function useGalleryLoadedTelemetry(): void {
  const fireEvent = useFireTelemetryEvent();
  useOncePerVisit(
    (_visit, { isLoadGalleryInProgress, count, screenshots }, { currentZuid }) => {
      // While loading, the counts would be incomplete. False leaves the event still to be sent, so
      // a later change gets another try.
      if (isLoadGalleryInProgress) return false;
      fireEvent('ScreenshotGalleryLoaded', {
        profileZuid: { value: currentZuid, privacyTag: PrivacyTag.EUPI },
        relationToCurrentUser: metadata(PlayerRelation.Self),
        numberOfScreenshots: metadata(count),
        numberOfShowcased: metadata(screenshots.filter(({ showcased }) => showcased).length),
        hasFeatured: metadata(screenshots.some(({ featured }) => featured)),
      });
      // Marks the event as sent, so later changes to the gallery don't send it again during this
      // visit.
      return true;
    },
    [fireEvent],
    [
      useSharedFacet(screenshotGalleryFacet),
      useSharedFacet(userAccountFacet),
      // what is told before the game can listen would be lost
      useSharedFacet(telemetryFacet),
    ],
  );
}
