/*
 * Boils the states of the payment and the reconciler, and the flags that `purchase` keeps, down to
 * one outcome, and shows the dialog that belongs to it while the screen is in view. The buttons of
 * the dialogs lead back into `purchase`, and the states that change in answer give the next
 * outcome. On paths where money may have been taken, `onPaid` tells the screen so. Failures have a
 * component of their own, as their dialog needs a set of actions built from both records.
 */
import { Fragment, type ReactNode } from 'react';
import { ProfanityWarningModalRoute } from '#kit/messages/profanityCheck';
import { ProgressSpinnerModal } from '#kit/messages/progressSpinnerModal';
import { useOpenHelp } from '#kit/shared/openHelp';
import { useTimeoutFlag } from '#kit/shared/timeoutFlag';
import { HelpLink } from '#runtime/catalogue/enums';
import {
  PurchaseFailureReason,
  PurchaseState,
  ReconcilerState,
  velkorsPurchaseQueriesFacet,
  velkorsPurchaseReconcilerQueriesFacet,
} from '#runtime/catalogue/velkors';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsOnScreen, useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { PurchaseErrorModal } from './dialogs/purchaseErrorModal';
import { ReconciliationModal } from './dialogs/reconciliationModal';
import { isBlocked } from './earlierPurchase';
import { failureRecord } from './failureRecord';
import type { Order } from './order';
import type { Purchase } from './purchase';
import { PurchaseComplete } from './purchaseComplete';
import { isUnderWay, type PurchaseOutcome, purchaseOutcome } from './purchaseOutcome';

/** The player may have paid all the same. */
const unclearFailures: readonly PurchaseFailureReason[] = [
  PurchaseFailureReason.NOT_SPECIFIED,
  PurchaseFailureReason.CHECK_VELKORS_PAYMENT_SERVICE_FAILED,
  PurchaseFailureReason.FULFILLMENT_FAILED,
];

/** Whoever has paid learns so by then, also if the game still looks for the Velkor. */
const LONGEST_SEARCH_MS = 10_000;

interface OfPurchase {
  order: Order;
  purchase: Purchase;
}

interface PurchaseDialogsProps extends OfPurchase {
  /** The player has paid, or may have. The screen may stay, or come back: they mustn't pay again by a press too many. */
  onPaid(): void;
}

/** Tells what becomes of the purchase. */
export function PurchaseDialogs({ order, purchase, onPaid }: PurchaseDialogsProps) {
  const { t } = useTranslation('VelkorsPurchaseSubscriptionRoute');
  const { goBack } = useRouterApi();
  const payment = useSharedFacet(velkorsPurchaseQueriesFacet);
  const reconciler = useSharedFacet(velkorsPurchaseReconcilerQueriesFacet);
  // For when it is unclear whether money was taken: after one of `unclearFailures`, or when the
  // player gives up waiting while the reconciler is idle. `onPaid` goes first, so that the screen
  // is warned before the search begins.
  const lookForPayment = useLatestCallback(() => {
    onPaid();
    purchase.search();
  });
  // Either will do: the purchase itself went through, or the reconciler has delivered one that was
  // paid for earlier.
  const isDone = useFacetMap(
    ({ state }, { state: reconcilerState }) =>
      state === PurchaseState.COMPLETED || reconcilerState === ReconcilerState.COMPLETED,
    [],
    [payment, reconciler],
  );
  // The condition is false just while the purchase is done and its Velkor has no id yet, which is
  // the wait that the limit is meant for.
  const hasWaitedLong = useTimeoutFlag(
    useFacetMap((done, velkorId) => !done || velkorId !== undefined, [], [isDone, purchase.velkorId]),
    LONGEST_SEARCH_MS,
  );
  // Without an id, `isFetchingWorld` is true even before anything is bought. That has no effect,
  // because `purchaseOutcome` heeds it just for what is completed. Example: COMPLETED, no id and
  // still watched gives 'in-progress'; once `waitedLong` is true, the same states give 'complete'.
  const outcome = useFacetMap(
    ({ state, failureReason }, { state: reconcilerState }, velkorId, isAwaited, isWatched, waitedLong) =>
      purchaseOutcome({
        isAwaited,
        purchase: state,
        failureReason,
        reconciler: reconcilerState,
        isFetchingWorld: !waitedLong && velkorId === undefined,
        isWatched,
      }),
    [],
    [payment, reconciler, purchase.velkorId, purchase.isAwaited, purchase.isWatched, hasWaitedLong],
  );
  // Runs when the player closes the spinner. Example: they have ordered and the state is
  // PURCHASE_STARTED, so the spinner goes, `onPaid` runs and nothing is reset.
  const stopWaiting = useFacetCallback(
    (done, { state }, { state: reconcilerState }, hasOrdered) =>
      () => {
        // what is paid, or may be by now, must not look as if it weren't
        if (done || (hasOrdered && isUnderWay(state, reconcilerState))) {
          // From here on `purchaseOutcome` gives 'nothing' while the payment is under way, and
          // 'complete' once it is done, without waiting for the world. If it is done already,
          // `onPaid` is left to `PurchaseComplete`, which gets it as `onDone`.
          purchase.stopWatching();
          if (!done) onPaid();
          return;
        }
        // The order is given up. With an idle reconciler the player stays, and the game is asked
        // whether a payment came through after all; in any other state they leave the screen.
        purchase.reset();
        if (reconcilerState === ReconcilerState.IDLE) lookForPayment();
        else goBack();
      },
    [purchase, goBack, onPaid, lookForPayment],
    [isDone, payment, reconciler, purchase.hasOrdered],
  );
  // The type demands an entry for each outcome, so a new one in `PurchaseOutcome` won't compile
  // until it is given a dialog here. The elements are all created, but just the current one is
  // mounted.
  const dialogs: Readonly<Record<PurchaseOutcome, ReactNode>> = {
    nothing: null,
    'in-progress': (
      <ProgressSpinnerModal.Component title={t('.modals.purchaseInProgress')} onClose={stopWaiting} />
    ),
    complete: <PurchaseComplete purchase={purchase} onDone={onPaid} />,
    'refused-name': <ProfanityWarningModalRoute.Component onClose={purchase.resetPurchase} />,
    failed: <PurchaseFailure order={order} purchase={purchase} onUnclear={lookForPayment} />,
    'earlier-purchase': (
      <UnwrapFacet data={reconciler}>
        {({ state }) =>
          isBlocked(state) && (
            <ReconciliationModal.Component
              state={state}
              isRenewal={order.subscriptionId !== ''}
              onAgree={(consequence) => purchase[consequence]()}
              onLeave={goBack}
            />
          )
        }
      </UnwrapFacet>
    ),
  };
  // Keyed by the outcome, so that each change of it mounts the next dialog afresh, with no state
  // left over from the one before.
  return (
    <Mount when={useIsOnScreen()}>
      <UnwrapFacet data={outcome}>
        {(current) => <Fragment key={current}>{dialogs[current]}</Fragment>}
      </UnwrapFacet>
    </Mount>
  );
}

interface PurchaseFailureProps extends OfPurchase {
  /** The player has closed the news of a failure that may have cost money. */
  onUnclear(): void;
}

function PurchaseFailure({ order, purchase, onUnclear }: PurchaseFailureProps) {
  const { goBack } = useRouterApi();
  const contactSupport = useOpenHelp(HelpLink.ContactSupport);
  // Built anew when either record changes, so that the text and the actions of the dialog match
  // the failure that is current.
  const failure = useFacetMap(
    (payment, reconciler) =>
      failureRecord(
        { purchase: payment, reconciler, plan: order.plan },
        {
          // Clears the reconciler before leaving, or its FAILED state would bring this dialog up
          // again on return.
          backOut() {
            purchase.resetReconciler();
            goBack();
          },
          // `payment` is the record this dialog was built from, so its reason can still be read
          // after the reset. Example: FULFILLMENT_FAILED is among `unclearFailures`, so closing
          // the dialog also starts the search for the payment.
          reset() {
            purchase.resetPurchase();
            if (unclearFailures.includes(payment.failureReason)) onUnclear();
          },
          prepareStoreForReconciliation: purchase.prepareStoreForReconciliation,
          prepareStoreForPurchase: purchase.prepareStoreForPurchase,
          contactSupport,
        },
      ),
    [order, purchase, onUnclear, goBack, contactSupport],
    [useSharedFacet(velkorsPurchaseQueriesFacet), useSharedFacet(velkorsPurchaseReconcilerQueriesFacet)],
  );
  return <UnwrapFacet data={failure}>{(record) => <PurchaseErrorModal.Component {...record} />}</UnwrapFacet>;
}
