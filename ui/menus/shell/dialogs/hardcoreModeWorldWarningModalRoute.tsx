/*
 * Shows the warning while its route is active and ties its two outcomes to the history. Consent
 * goes back first and joins afterwards, so the join starts from the entry below. Both handlers
 * share one ref, which keeps an onCancel that follows the consent from going back a second time.
 */
import { useRef } from 'react';
import { HardcoreModeWorldWarningModal } from '#menus/shared/dialogs/hardcoreModeWorldWarningModal';
import { useJoinVelkorWorld } from '#menus/velkor/join/joinVelkorWorld';
import { decodePathValue } from '#router/routePatterns';
import { JoinVelkorSource } from '#runtime/catalogue/enums';
import { Mount } from '#runtime/facets/components';
import { useFacetWrap } from '#runtime/facets/hooks';
import { useIsRouteActive, useRouteParamsValue, useRouterApi } from '#runtime/services/routing';

/** Warns before the player joins a Velkor whose world is in hardcore mode. */
export function HardcoreModeWorldWarningModalRoute() {
  const { goBack } = useRouterApi();
  const { velkorId = '' } = useRouteParamsValue();
  // A ref, since onCancel must see the change at once, without waiting for a render.
  const hasLeft = useRef(false);
  const join = useJoinVelkorWorld({
    worldId: useFacetWrap(decodePathValue(velkorId)),
    screen: 'HardcoreModeWorldWarningModal',
    button: 'PlayNow',
    telemetryLocation: JoinVelkorSource.PlayScreen,
    velkorConnectionFlow: JoinVelkorSource.PlayScreen,
  });
  return (
    <Mount when={useIsRouteActive()}>
      <HardcoreModeWorldWarningModal.Component
        onSubmit={() => {
          hasLeft.current = true;
          goBack();
          join();
        }}
        onCancel={() => {
          if (!hasLeft.current) goBack();
          // the entry before may be another warning
          hasLeft.current = false;
        }}
      />
    </Mount>
  );
}
