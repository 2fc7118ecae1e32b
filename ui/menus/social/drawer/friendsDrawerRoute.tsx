import { useEffect, useRef } from 'react';
import type { FriendsDrawerControls } from '#menus/shared/frame/friendsDrawer';
import { newForEachVisit } from '#router/newForEachVisit';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useRouterApi, useSearchParams } from '#runtime/services/routing';
import { useScreenAnimationEnabled } from '#runtime/services/screenAnimation';
import { useVisitEffect } from '#runtime/services/visit';
import { SocialDrawerHost } from './socialDrawerHost';

/** The screen can draw itself closed first, so that the drawer is seen to open. */
const OPENING_DELAY_MS = 10;
const CLOSING_MS = 275;

const screenNames = new Map([
  ['start', 'Start'],
  ['ingame', 'Ingame'],
]);

/** Opens the drawer with the screen, and leaves the screen once the drawer has closed. */
function FriendsDrawerRouteOpener({ openFriendsDrawer, isFriendsDrawerOpen }: FriendsDrawerControls) {
  const { goBack } = useRouterApi();
  const isAnimated = useScreenAnimationEnabled();
  const hasBeenOpen = useRef(false);
  const isOver = useRef(false);
  useEffect(() => {
    const timer = setTimeout(openFriendsDrawer, isAnimated.get() === false ? 0 : OPENING_DELAY_MS);
    return () => clearTimeout(timer);
  }, [openFriendsDrawer, isAnimated]);
  useVisitEffect(
    (_visit, isOpen, animates) => {
      const wasOver = isOver.current;
      hasBeenOpen.current ||= isOpen;
      isOver.current ||= hasBeenOpen.current && !isOpen;
      if (!isOver.current) return undefined;
      // what happens while it closes doesn't keep the screen
      const timer = setTimeout(goBack, animates && !wasOver ? CLOSING_MS : 0);
      return () => clearTimeout(timer);
    },
    [goBack],
    [isFriendsDrawerOpen, isAnimated],
  );
  return null;
}

/** The drawer by itself, for the game to open over anything. */
export const FriendsDrawerRoute = newForEachVisit(() => {
  const context = useFacetMap((params) => params.get('context') ?? '', [], [useSearchParams()]);
  return (
    <UnwrapFacet data={context}>
      {(name) => (
        <SocialDrawerHost screenAnalyticsId={screenNames.get(name) ?? ''} isOverWorld={name === 'ingame'}>
          {(controls) => <FriendsDrawerRouteOpener {...controls} />}
        </SocialDrawerHost>
      )}
    </UnwrapFacet>
  );
});
