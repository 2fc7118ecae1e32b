/*
 * Offers the ways on from a completed purchase: inviting friends, playing, or closing. Each resets
 * the purchase and tells the caller through onDone, while hasChosen lets only the first of the
 * ways to friends or to play take effect. The history decides where they lead, as a player who
 * came to place a world goes back to the choice of a Velkor.
 */
import { useCallback, useContext, useRef } from 'react';
import { path } from '#router/routePatterns';
import { JoinVelkorSource } from '#runtime/catalogue/enums';
import { networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import type { RouterHistory } from '#runtime/catalogue/runtimeServices';
import { velkorsWorldContextCommandsFacet } from '#runtime/catalogue/velkorWorlds';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { RouterHistoryContext, useRouterApi } from '#runtime/services/routing';
import { lastVelkorJoin } from '../join/lastVelkorJoin';
import { PurchaseCompleteModal } from './dialogs/purchaseCompleteModal';
import type { Purchase } from './purchase';

const CHOICE_SCREEN = '/choose_velkor_screen';

/**
 * Counts from the end of the list: 0 steps is the last entry, 2 the third from the end. A shorter
 * history yields undefined and so false.
 */
const cameFrom = ({ list }: RouterHistory, screen: string, steps: number): boolean =>
  list.at(-1 - steps)?.pathname.includes(screen) === true;

/** Before the plan picker, the player may have looked for a Velkor to put a world onto. */
const isForWorld = (history: RouterHistory): boolean => cameFrom(history, CHOICE_SCREEN, 2);

interface PurchaseCompleteProps {
  purchase: Purchase;
  onDone(): void;
}

/** Leads from a purchase that is done to wherever the player wants to go. */
export function PurchaseComplete({ purchase, onDone }: PurchaseCompleteProps) {
  const { push, go } = useRouterApi();
  const history = useContext(RouterHistoryContext);
  const end = useLatestCallback(() => {
    purchase.reset();
    onDone();
  });
  // the dialog stays until the game has answered, and what is pressed by then leads nowhere else
  const hasChosen = useRef(false);
  // Presses after the first do nothing here, though their handlers still call end.
  const leadOn = useCallback((step: () => void) => {
    if (hasChosen.current) return;
    hasChosen.current = true;
    step();
  }, []);
  const playWithFriends = useFacetCallback(
    (velkorId = '', pages) =>
      () => {
        end();
        leadOn(() => push(path`/velkors_allowlist/${velkorId}` + (isForWorld(pages) ? CHOICE_SCREEN : '')));
      },
    [end, leadOn, push],
    [purchase.velkorId, history],
  );
  const playSolo = useFacetCallback(
    (velkorId = '', pages, joiner) =>
      () => {
        // Two steps back is the choice screen that isForWorld has found, so no Velkor is joined
        // and an empty id does no harm.
        if (isForWorld(pages)) leadOn(() => go(-2));
        else
          leadOn(() => {
            lastVelkorJoin.set({ velkorId, velkorConnectionFlow: JoinVelkorSource.SettingsScreen });
            joiner.joinVelkorWorld(velkorId, JoinVelkorSource.SettingsScreen);
          });
        end();
      },
    [end, leadOn, go],
    [purchase.velkorId, history, useSharedFacet(networkWorldJoinerFacet)],
  );
  const close = useFacetCallback(
    (commands, pages) => () => {
      // Closing sets the mark without asking for it, so it works even after another choice, and
      // nothing pressed later leads elsewhere.
      hasChosen.current = true;
      commands.reset();
      end();
      // Coming from the plan picker, it skips that page too; otherwise it goes back one step.
      go(cameFrom(pages, '/velkors-plan-picker', 1) ? -2 : -1);
    },
    [end, go],
    [useSharedFacet(velkorsWorldContextCommandsFacet), history],
  );
  // A missing or empty id counts as not found, and then nobody can be invited.
  const isFound = useFacetMap(Boolean, [], [purchase.velkorId]);
  // back to the choice of a Velkor it needs none
  const canPlay = useFacetMap((is, pages) => is || isForWorld(pages), [], [isFound, history]);
  return (
    <PurchaseCompleteModal.Component
      canInvite={useFacetUnwrap(isFound) === true}
      canPlay={useFacetUnwrap(canPlay) === true}
      onPlayWithFriends={playWithFriends}
      onPlaySolo={playSolo}
      onClose={close}
    />
  );
}
