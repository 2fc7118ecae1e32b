/*
 * Plays the store: it loads subscriptions, walks a purchase through its stages and makes up for
 * one that was paid for but not delivered. `buy` and `fulfill` both end in `deliver`, which puts
 * the Velkor into the shared list and then finds its world through the context facet. `isOwed`
 * joins the two: a purchase that fails at fulfilment or is reset midway sets it, the check for
 * unfulfilled purchases reads it, and a delivery that ends well clears it.
 */
import type { FacetValues } from '#runtime/catalogue/facetValues';
import {
  PurchaseFailureReason,
  PurchaseState,
  ReconcilerFailure,
  ReconcilerState,
  SubscriptionsState,
} from '#runtime/catalogue/velkors';
import { VelkorWorldFetchState } from '#runtime/catalogue/velkorWorlds';
import { self } from '../people';
import { stateOf } from '../stateOf';
import type { World } from '../world';
import { newVelkor } from './samples';

/**
 * Steps of work for each stage of a purchase, 300 ms at the default `stepMs` of 1000.
 */
const STEPS_A_STAGE = 0.3;

/**
 * Taken out of the enum so that `findBlockade` can be declared with these endings alone and not
 * with each state of the reconciler.
 */
const {
  BLOCKED_BY_PRIOR_PURCHASE_RENEW,
  BLOCKED_BY_PRIOR_PURCHASE_CREATE,
  BLOCKED_BY_PRIOR_PURCHASE_MISMATCH_ID,
  BLOCKED_BY_PRIOR_PURCHASE_MISMATCH_ZUID,
  BLOCKED_BY_PRIOR_PURCHASE_INFORMATIVE,
  BLOCKED_BY_PRIOR_PURCHASE_NO_PAYLOAD,
} = ReconcilerState;

/** What the store of the platform sells, and buying it. */
export function velkorShop(world: World) {
  const subscriptions = stateOf(world, 'zodired.velkorsSubscriptionsData');
  const purchase = stateOf(world, 'zodired.velkorsPurchaseQueries');
  const reconciler = stateOf(world, 'zodired.velkorsPurchaseReconcilerQueries');
  const context = stateOf(world, 'zodired.velkorsWorldContextQueries');
  const endOfPurchase = world.endings.declare('Buying a Velkor', PurchaseFailureReason);
  const endOfDelivery = world.endings.declare('Delivering an earlier purchase', ReconcilerFailure);
  const endOfSubscriptions = world.endings.declare('Loading the subscriptions', {
    FAILED: SubscriptionsState.FAILED,
  });
  const findBlockade = world.endings.declare('Opening the purchase screen', {
    BLOCKED_BY_PRIOR_PURCHASE_RENEW,
    BLOCKED_BY_PRIOR_PURCHASE_CREATE,
    BLOCKED_BY_PRIOR_PURCHASE_MISMATCH_ID,
    BLOCKED_BY_PRIOR_PURCHASE_MISMATCH_ZUID,
    BLOCKED_BY_PRIOR_PURCHASE_INFORMATIVE,
    BLOCKED_BY_PRIOR_PURCHASE_NO_PAYLOAD,
  });

  /** The player has paid, and never got the Velkor. */
  let isOwed = false;

  /** The Velkor can be played on when its world has been found. */
  const deliver = (velkorName: string, subscriptionId: string) => {
    // Looks for the Velkor that the subscription already pays for: "b74" gives 74. The empty id of
    // a trial or of an earlier purchase matches none and leaves `velkorId` undefined.
    const { velkorId } =
      world
        .read('zodired.velkorsSubscriptionsData')
        .subscriptions?.find((subscription) => subscription.subscriptionId === subscriptionId) ?? {};
    // A Velkor that is renewed keeps its id, and a new one gets a number below 100000 from the
    // clock. `||` also replaces an empty name, which `??` would keep.
    const bought = newVelkor(
      velkorId ?? Date.now() % 100_000,
      velkorName || `${self.callsign}'s Velkor`,
      self.zuid,
    );
    world.change('zodired.velkorsListFacet', (list) => {
      // Drops the entry that is renewed, so its id stays unique in the list. With an undefined id
      // nothing is dropped and the new entry is only added.
      const others = (list.velkors ?? []).filter((entry) => entry.world.id !== velkorId);
      list.velkors = [...others, bought] as typeof list.velkors;
    });
    // The id goes in as text, the form that `openVelkor` compares with.
    context.work({ state: VelkorWorldFetchState.FETCHING_WORLD }, () => ({
      state: VelkorWorldFetchState.WORLD_AVAILABLE,
      velkorId: String(bought.world.id),
      velkorName: bought.world.velkorName,
    }));
  };
  const buy = (velkorName: string, subscriptionId: string) => {
    // Shows one stage, then enters the next. It compares stages with `<` and adds 1, so the
    // numbers of `PurchaseState` must run without gaps from PREPARING_APP_STORE up to
    // PURCHASE_STARTED.
    const enter = (state: PurchaseState) =>
      purchase.work(
        { state },
        () => {
          if (state < PurchaseState.PURCHASE_STARTED) {
            // Put off by a timer, so that this stage's work has returned before the next one
            // begins on the same facet.
            world.later(0, () => enter(state + 1));
            return {};
          }
          const failureReason = endOfPurchase();
          // Noted before the failure returns, so that the debt outlives the state shown on the
          // screen.
          isOwed = failureReason === PurchaseFailureReason.FULFILLMENT_FAILED;
          if (failureReason !== undefined) return { state: PurchaseState.FAILED, failureReason };
          deliver(velkorName, subscriptionId);
          return { state: PurchaseState.COMPLETED };
        },
        STEPS_A_STAGE,
      );
    enter(PurchaseState.PREPARING_APP_STORE);
  };
  const fulfill = () =>
    reconciler.work({ state: ReconcilerState.RECONCILIATION_STARTED }, () => {
      // A failed delivery returns before `isOwed` is cleared, so the purchase can be asked for
      // again.
      const failureReason = endOfDelivery();
      if (failureReason !== undefined) return { state: ReconcilerState.FAILED, failureReason };
      isOwed = false;
      // Which purchase was owed is not kept. The empty texts make `deliver` choose the default
      // name and an id from the clock.
      deliver('', '');
      return { state: ReconcilerState.COMPLETED };
    });

  return {
    'zodired.velkorsSubscriptionsData': {
      state: SubscriptionsState.IDLE,
      canBuyCoreVelkor: true,
      canBuyPlusVelkor: true,
      subscriptions: [71, 74, 75].map((velkorId) => ({ velkorId, subscriptionId: `b${velkorId}` })),
    },
    'zodired.velkorsSubscriptionsMethods': {
      initialize: () =>
        subscriptions.work({ state: SubscriptionsState.LOADING }, () => ({
          state: endOfSubscriptions() ?? SubscriptionsState.DONE,
        })),
      reset: () => subscriptions.set({ state: SubscriptionsState.IDLE }),
    },
    'zodired.offerRepository': {
      isFinishedQueryingProductsAndPurchases: true,
      coreSubscriptionPrice: '3.99 €',
      plusSubscriptionPrice: '7.99 €',
      coreSubscriptionTerms: 'Each month until you cancel.',
      plusSubscriptionTerms: 'Each month until you cancel.',
      coreSubscriptionTermsExtra: '',
      plusSubscriptionTermsExtra: 'The packs stay yours as long as the subscription runs.',
      isVelkorsCoreOfferAvailable: true,
      isVelkorsPlusOfferAvailable: true,
      isVelkorsTrialOfferAvailable: true,
    },
    'zodired.VelkorsPDPFacet': { isVelkorsTrialAvailable: true },
    'zodired.velkorsPurchaseCommands': {
      // Starts the whole walk and not just its first stage: `buy` goes on to the end by itself.
      prepareAppStoreForPurchases: (_zuid, velkorName, subscriptionId) => buy(velkorName, subscriptionId),
      // A trial has no subscription, and the empty id makes `deliver` add a new Velkor.
      prepareAppStoreForTrialPurchases: (_zuid, velkorName) => buy(velkorName, ''),
      prepareAppStoreForReconciliation: fulfill,
      purchase: (_zuid, velkorName, subscriptionId) => buy(velkorName, subscriptionId),
      purchaseTrial: (_zuid, velkorName) => buy(velkorName, ''),
      checkUnfulfilledPurchase(_zuid, _subscriptionId, _playerCount, isReconciliationBlocked) {
        // Goes straight to the delivery, without asking `findBlockade` or looking at `isOwed`.
        if (isReconciliationBlocked) return fulfill();
        // back to rest when nothing waits, or a later purchase would never be complete
        return reconciler.work({ state: ReconcilerState.PREPARING_APP_STORE }, () => ({
          state: findBlockade() ?? (isOwed ? BLOCKED_BY_PRIOR_PURCHASE_CREATE : ReconcilerState.IDLE),
        }));
      },
      fulfillPriorVelkorsPurchase: fulfill,
      // A reset at PURCHASE_STARTED counts as paid, so the next check finds a debt; in an earlier
      // stage it adds none. The state has to be read before it is set to IDLE, and `||=` keeps an
      // older debt.
      resetPurchase() {
        // the store goes on
        isOwed ||= world.read('zodired.velkorsPurchaseQueries').state === PurchaseState.PURCHASE_STARTED;
        purchase.set({ state: PurchaseState.IDLE, failureReason: PurchaseFailureReason.NOT_SPECIFIED });
      },
      // Only sets back what is shown. `isOwed` stays, so the next check still finds the debt.
      resetReconciler: () =>
        reconciler.set({ state: ReconcilerState.IDLE, failureReason: ReconcilerFailure.NOT_SPECIFIED }),
    },
    'zodired.velkorsPurchaseQueries': {
      state: PurchaseState.IDLE,
      failureReason: PurchaseFailureReason.NOT_SPECIFIED,
      purchaseDisabledDueToStoreVersion: false,
    },
    'zodired.velkorsPurchaseReconcilerQueries': {
      state: ReconcilerState.IDLE,
      failureReason: ReconcilerFailure.NOT_SPECIFIED,
    },
  } satisfies Partial<FacetValues>;
}
