import { Fragment, type ReactNode } from 'react';
import { ProfanityWarningModalRoute } from '#kit/messages/profanityCheck';
import { ProgressSpinnerModal } from '#kit/messages/progressSpinnerModal';
import { useOpenHelp } from '#kit/shared/openHelp';
import { HelpLink } from '#runtime/catalogue/enums';
import {
  PurchaseFailureReason,
  PurchaseState,
  ReconcilerState,
  velkorsPurchaseQueriesFacet,
  velkorsPurchaseReconcilerQueriesFacet,
} from '#runtime/catalogue/velkors';
import { VelkorWorldFetchState, velkorsWorldContextQueriesFacet } from '#runtime/catalogue/velkorWorlds';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap, useFacetState } from '#runtime/facets/hooks';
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
import { type PurchaseOutcome, purchaseOutcome } from './purchaseOutcome';

/** The player may have paid all the same. */
const unclearFailures: readonly PurchaseFailureReason[] = [
  PurchaseFailureReason.NOT_SPECIFIED,
  PurchaseFailureReason.CHECK_VELKORS_PAYMENT_SERVICE_FAILED,
  PurchaseFailureReason.FULFILLMENT_FAILED,
];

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
  const lookForPayment = useLatestCallback(() => {
    onPaid();
    purchase.search();
  });
  const [waitsForWorld, setWaitsForWorld] = useFacetState(true);
  const outcome = useFacetMap(
    ({ state, failureReason }, { state: reconcilerState }, { state: world }, isAwaited, waits) =>
      purchaseOutcome({
        isAwaited,
        purchase: state,
        failureReason,
        reconciler: reconcilerState,
        isFetchingWorld: waits && world === VelkorWorldFetchState.FETCHING_WORLD,
      }),
    [],
    [payment, reconciler, useSharedFacet(velkorsWorldContextQueriesFacet), purchase.isAwaited, waitsForWorld],
  );
  const stopWaiting = useFacetCallback(
    ({ state }, { state: reconcilerState }) =>
      () => {
        // what is paid must not look as if it weren't
        if (state === PurchaseState.COMPLETED || reconcilerState === ReconcilerState.COMPLETED) {
          setWaitsForWorld(false);
          return;
        }
        purchase.reset();
        if (reconcilerState === ReconcilerState.IDLE) lookForPayment();
        else goBack();
      },
    [purchase, goBack, setWaitsForWorld, lookForPayment],
    [payment, reconciler],
  );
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
  const failure = useFacetMap(
    (payment, reconciler) =>
      failureRecord(
        { purchase: payment, reconciler, plan: order.plan },
        {
          backOut() {
            purchase.resetReconciler();
            goBack();
          },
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
