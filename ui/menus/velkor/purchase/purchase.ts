import { useSendOnce } from '#menus/shared/sendOnce';
import { useCurrentPlayerProfile } from '#menus/social/friends/profileRecords';
import { ProfileLoadState } from '#runtime/catalogue/enums';
import { userAccountFacet } from '#runtime/catalogue/players';
import {
  OfferDuration,
  PurchaseState,
  ReconcilerState,
  type VelkorsPurchaseQueriesData,
  type VelkorsPurchaseReconcilerQueriesData,
  velkorsPurchaseCommandsFacet,
  velkorsPurchaseQueriesFacet,
  velkorsPurchaseReconcilerQueriesFacet,
} from '#runtime/catalogue/velkors';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useIsOnScreen, useWhileShown } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { isBlocked } from './earlierPurchase';
import { useFoundVelkor } from './foundVelkor';
import type { Order } from './order';
import { useRenewedVelkor } from './renewedVelkor';

const buying = { trial: 'purchaseTrial', others: 'purchase' } as const;
const preparing = {
  trial: 'prepareAppStoreForTrialPurchases',
  others: 'prepareAppStoreForPurchases',
} as const;

/** The game knows of no earlier purchase. */
const freeStates = [ReconcilerState.IDLE, ReconcilerState.APP_STORE_READY];

/** The game has found an earlier purchase, paid but not delivered. */
const isOwed = ({ state }: VelkorsPurchaseReconcilerQueriesData): boolean =>
  isBlocked(state) || state === ReconcilerState.RECONCILIATION_STARTED;

/** The game is at work, and has not asked the store for the money yet. */
const isUnpaid = ({ state }: VelkorsPurchaseQueriesData): boolean =>
  state !== PurchaseState.IDLE && state < PurchaseState.PURCHASE_STARTED;

const paymentStates = {
  isReady: ({ state }: VelkorsPurchaseQueriesData) =>
    state === PurchaseState.IDLE || state === PurchaseState.FAILED,
  isAnswer: ({ state }: VelkorsPurchaseQueriesData) => state !== PurchaseState.IDLE,
};
const deliveryStates = {
  isReady: ({ state }: VelkorsPurchaseReconcilerQueriesData) =>
    isBlocked(state) || state === ReconcilerState.FAILED,
};

/** The callsign, once it is known. */
export const useCallsign = (): Facet<string> =>
  useFacetMap(
    (profile) => (profile?.state.zntState === ProfileLoadState.Loaded ? profile.data.zntName : ''),
    [],
    [useCurrentPlayerProfile()],
  );

export type Purchase = ReturnType<typeof usePurchase>;

/** What can be asked of the store. Whatever may cost money reaches it once, however often the player presses. */
export function usePurchase({ plan, playerCount, subscriptionId }: Order, velkorName: Facet<string>) {
  const { t } = useTranslation('VelkorsPurchaseSubscriptionRoute');
  const commands = useSharedFacet(velkorsPurchaseCommandsFacet);
  const account = useSharedFacet(userAccountFacet);
  const reconciler = useSharedFacet(velkorsPurchaseReconcilerQueriesFacet);
  const progress = useSharedFacet(velkorsPurchaseQueriesFacet);
  const [hasOrdered, setHasOrdered] = useFacetState(false);
  const { id: velkorId, awaitVelkor } = useFoundVelkor(useRenewedVelkor(subscriptionId, hasOrdered));
  const [isWatched, setIsWatched] = useFacetState(true);
  const onOrder = () => {
    setHasOrdered(true);
    setIsWatched(true);
    awaitVelkor();
  };
  const [payOnce, isPaymentDue, stopAwaitingPayment] = useSendOnce(progress, paymentStates, onOrder);
  const [askOnce, isDeliveryDue, stopAwaitingDelivery] = useSendOnce(reconciler, deliveryStates, onOrder);
  const [isWanted, setIsWanted] = useFacetState(false);

  const order = useFacetCallback(
    (store, profile, callsign, givenName) => (command: typeof buying | typeof preparing) => {
      if (!profile) return;
      const { zuid } = profile.data;
      const name = givenName || (callsign && t('.inputPlaceHolder', [callsign]));
      payOnce(() => {
        if (plan === 'trial') store[command.trial](zuid, name);
        else store[command.others](zuid, name, subscriptionId, OfferDuration.OfferMonthly, playerCount);
      });
    },
    [t, plan, playerCount, subscriptionId, payOnce],
    [commands, useCurrentPlayerProfile(), useCallsign(), velkorName],
  );
  // while the game prepares to look for an earlier purchase, the player might pay for the same thing twice
  useFacetEffect(
    (wants, { state }, isOnScreen) => {
      if (!wants || (isOnScreen && state === ReconcilerState.PREPARING_APP_STORE)) return;
      setIsWanted(false);
      if (isOnScreen && freeStates.includes(state)) order(buying);
    },
    [setIsWanted, order],
    [isWanted, reconciler, useIsOnScreen()],
  );
  const resetPurchase = useFacetCallback((store) => () => store.resetPurchase(), [], [commands]);
  const wouldPayTwice = useFacetMap(
    (isAwaited, purchase, earlier) => (isAwaited || isUnpaid(purchase)) && isOwed(earlier),
    [],
    [isPaymentDue, progress, reconciler],
  );
  // the game may find an earlier purchase only when this one has begun, and may have ignored this one meanwhile
  useFacetEffect(
    (would) => {
      if (!would) return;
      stopAwaitingPayment();
      resetPurchase();
    },
    [stopAwaitingPayment, resetPurchase],
    [useWhileShown(wouldPayTwice)],
  );
  const search = useFacetCallback(
    (store, { currentZuid }) =>
      () =>
        store.checkUnfulfilledPurchase(currentZuid, subscriptionId, playerCount, false),
    [subscriptionId, playerCount],
    [commands, account],
  );
  const checkAgain = useFacetCallback(
    (store, { currentZuid }) =>
      () =>
        askOnce(() => store.checkUnfulfilledPurchase(currentZuid, subscriptionId, playerCount, true)),
    [askOnce, subscriptionId, playerCount],
    [commands, account],
  );
  const deliver = useFacetCallback(
    (store, { currentZuid }) =>
      () =>
        askOnce(() => store.fulfillPriorVelkorsPurchase(currentZuid)),
    [askOnce],
    [commands, account],
  );
  const prepareStoreForReconciliation = useFacetCallback(
    (store, { currentZuid }) =>
      () =>
        askOnce(() => store.prepareAppStoreForReconciliation(currentZuid)),
    [askOnce],
    [commands, account],
  );
  // what has failed may be an order from before this visit, and the player hasn't agreed to this one yet
  const prepareStoreForPurchase = useFacetCallback(
    (isOwn) => () => (isOwn ? order(preparing) : resetPurchase()),
    [order, resetPurchase],
    [hasOrdered],
  );
  const resetReconciler = useFacetCallback((store) => () => store.resetReconciler(), [], [commands]);
  return {
    /** The game has yet to answer. */
    isAwaited: useFacetMap((...each) => each.includes(true), [], [isWanted, isPaymentDue, isDeliveryDue]),
    velkorId,
    hasOrdered,
    isWatched,
    stopWatching: () => setIsWatched(false),
    buy() {
      // also if the last payment is still under way, and there can be no other
      setIsWatched(true);
      setIsWanted(true);
    },
    prepareStoreForPurchase,
    /** Has the game look for something that was paid and never came. */
    search,
    checkAgain,
    deliver,
    prepareStoreForReconciliation,
    resetPurchase,
    resetReconciler,
    reset() {
      setIsWanted(false);
      stopAwaitingPayment();
      stopAwaitingDelivery();
      resetPurchase();
      resetReconciler();
    },
  };
}
