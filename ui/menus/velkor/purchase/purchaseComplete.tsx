import { useContext } from 'react';
import { path } from '../../../router/routePatterns';
import { JoinVelkorSource } from '../../../runtime/catalogue/enums';
import { networkWorldJoinerFacet } from '../../../runtime/catalogue/networkWorlds';
import type { RouterHistory } from '../../../runtime/catalogue/runtimeServices';
import {
  velkorsWorldContextCommandsFacet,
  velkorsWorldContextQueriesFacet,
} from '../../../runtime/catalogue/velkorWorlds';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import { RouterHistoryContext, useRouterApi } from '../../../runtime/services/routing';
import { PurchaseCompleteModal } from './dialogs/purchaseCompleteModal';
import type { Purchase } from './purchase';

const CHOICE_SCREEN = '/choose_velkor_screen';

const cameFrom = ({ list }: RouterHistory, screen: string, steps: number): boolean =>
  list.at(-1 - steps)?.pathname.includes(screen) === true;

/** Before the plan picker, the player may have looked for a Velkor to put a world onto. */
const isForWorld = (history: RouterHistory): boolean => cameFrom(history, CHOICE_SCREEN, 2);

interface PurchaseCompleteProps {
  purchase: Purchase;
  /** The player goes to the new Velkor, and the screen stays until the game is there. */
  onPlay(): void;
}

/** Leads from a purchase that is done to wherever the player wants to go. */
export function PurchaseComplete({ purchase, onPlay }: PurchaseCompleteProps) {
  const { push, go } = useRouterApi();
  const history = useContext(RouterHistoryContext);
  const context = useSharedFacet(velkorsWorldContextQueriesFacet);
  const playWithFriends = useFacetCallback(
    ({ velkorId }, pages) =>
      () => {
        purchase.reset();
        push(path`/velkors_allowlist/${velkorId}` + (isForWorld(pages) ? CHOICE_SCREEN : ''));
      },
    [purchase, push],
    [context, history],
  );
  const playSolo = useFacetCallback(
    ({ velkorId }, pages, joiner) =>
      () => {
        if (!isForWorld(pages)) {
          onPlay();
          joiner.joinVelkorWorld(velkorId, JoinVelkorSource.SettingsScreen);
        }
        purchase.reset();
        if (isForWorld(pages)) go(-2);
      },
    [purchase, go, onPlay],
    [context, history, useSharedFacet(networkWorldJoinerFacet)],
  );
  const close = useFacetCallback(
    (commands, pages) => () => {
      commands.reset();
      purchase.reset();
      go(cameFrom(pages, '/velkors-plan-picker', 1) ? -2 : -1);
    },
    [purchase, go],
    [useSharedFacet(velkorsWorldContextCommandsFacet), history],
  );
  return (
    <PurchaseCompleteModal.Component
      canPlay={useFacetUnwrap(useFacetMap(({ velkorId }) => velkorId !== '', [], [context])) === true}
      onPlayWithFriends={playWithFriends}
      onPlaySolo={playSolo}
      onClose={close}
    />
  );
}
