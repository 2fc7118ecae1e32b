/*
 * Connects the bed screen to the game: it splits the bedtime data into one facet per value for
 * BedtimeView and supplies what the two buttons do. It also decides when the view counts as shown,
 * from whether the route is active and whether screens are animated. The same flag shows the input
 * legend, which lies beside the view and not within it.
 */
import { bedtimeFacet, localPlayerWeatherLightningFacet } from '#runtime/catalogue/inGame';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsRouteActive, useRouterApi } from '#runtime/services/routing';
import { useScreenAnimationEnabled } from '#runtime/services/screenAnimation';
import { GameplayInputLegend } from '../gameplayInputLegend';
import { BedtimeView } from './bedtimeView';
import './bedtimeScreen.css';

/** What a player in bed sees. */
export function BedtimeScreen() {
  const { push } = useRouterApi();
  const bedtime = useSharedFacet(bedtimeFacet);
  const isScreenAnimationEnabled = useScreenAnimationEnabled();
  const [isShown, setIsShown] = useFacetState(false);

  useFacetEffect(
    (isActive, isAnimated) => {
      // Without animations there is nothing to wait for. The flag then stays true even when the
      // route is left, as this branch does not look at isActive.
      if (!isAnimated) {
        setIsShown(true);
        return undefined;
      }
      // The timer hands isActive on to setIsShown, so entering the route shows the screen and
      // leaving it hides the screen, both in a later task.
      const timer = setTimeout(setIsShown, 0, isActive);
      // If the route or the setting changes before the timer fires, the outdated value must not be
      // set after the new one.
      return () => clearTimeout(timer);
    },
    [setIsShown],
    [useIsRouteActive(), isScreenAnimationEnabled],
  );

  // Opening the chat pushes a route on top of the bed, so going back returns here. Leaving the bed
  // calls the wakeUp that comes with the bedtime data.
  return (
    <>
      <BedtimeView
        chatAvailability={useFacetMap((data) => data.chatAvailability, [], [bedtime])}
        sleepingPlayerCount={useFacetMap((data) => data.sleepingPlayerCount, [], [bedtime])}
        requiredSleepingPlayerCount={useFacetMap((data) => data.requiredSleepingPlayerCount, [], [bedtime])}
        remotePlayersCount={useFacetMap((data) => data.remotePlayersCount, [], [bedtime])}
        isAbleToSleep={useFacetMap((data) => data.isAbleToSleep, [], [bedtime])}
        canChangeSleepSettings={useFacetMap((data) => data.canChangeSleepSettings, [], [bedtime])}
        isLightning={useFacetMap(
          (data) => data.isLightning === true,
          [],
          [useSharedFacet(localPlayerWeatherLightningFacet)],
        )}
        isScreenAnimationEnabled={isScreenAnimationEnabled}
        showScreen={isShown}
        onClickOpenChat={() => push('/gameplay/chat')}
        onClickWakeUp={useFacetCallback((data) => () => data.wakeUp(), [], [bedtime])}
      />
      <fast-div
        className={useFacetMap(
          (isVisible) => (isVisible ? 'bedtime-legend bedtime-legend-shown' : 'bedtime-legend'),
          [],
          [isShown],
        )}
      >
        <GameplayInputLegend />
      </fast-div>
    </>
  );
}
