/*
 * Turns the states of a purchase and of its reconciler into the texts and actions of one error
 * dialog. Each failure reason is first mapped to a name, and the name then selects the title, the
 * body, the cancel caption and an optional second button. Which of the two processes the failure
 * belongs to decides what the buttons do, since each has its own way to be abandoned or prepared
 * again.
 */
import {
  PurchaseFailureReason,
  PurchaseState,
  ReconcilerFailure,
  ReconcilerState,
  type VelkorsPurchaseQueriesData,
  type VelkorsPurchaseReconcilerQueriesData,
} from '#runtime/catalogue/velkors';
import type { Order } from './order';

type Key = `.${string}`;

interface FailureAction {
  caption: Key;
  onClick(): void;
}

/** How a failure is told, and what can be done about it. */
export interface FailureRecord {
  title: Key;
  body: Key;
  cancelAction: FailureAction;
  confirmAction?: FailureAction;
  isHorizontal?: boolean;
  isUsingExternalLinkIcon?: boolean;
}

/** What the texts of each failure are called. */
const purchaseFailures: { readonly [R in PurchaseFailureReason]?: string } = {
  [PurchaseFailureReason.NO_ACCESS]: 'noAccess',
  [PurchaseFailureReason.MEMBER_OF_TOO_MANY_VELKORS]: 'memberOfTooManyVelkors',
  [PurchaseFailureReason.INVALID_VELKOR_NAME]: 'invalidVelkorName',
  [PurchaseFailureReason.OFFER_NOT_FOUND]: 'offerNotFound',
  [PurchaseFailureReason.OFFER_NOT_AVAILABLE_INCOMPLETE_DATA]: 'offerNotAvailableIncompleteData',
  [PurchaseFailureReason.OFFER_NOT_AVAILABLE_ALL_OFFERS_OCCUPIED]: 'offerNotAvailableAllOffersOccupied',
  [PurchaseFailureReason.APP_STORE_NOT_READY]: 'appStoreNotReady',
  [PurchaseFailureReason.CHECK_VELKORS_PAYMENT_SERVICE_FAILED]: 'checkVelkorsPaymentServiceFailed',
  [PurchaseFailureReason.PURCHASE_FAILED]: 'purchaseFailed',
  [PurchaseFailureReason.FULFILLMENT_FAILED]: 'fulfillmentFailed',
};
/**
 * A reason that isn't listed gives undefined, which lets the failure of the current purchase be
 * told instead.
 */
const reconcilerFailures: { readonly [R in ReconcilerFailure]?: string } = {
  [ReconcilerFailure.APP_STORE_NOT_READY]: 'appStoreNotReady',
  [ReconcilerFailure.PURCHASE_FAILED]: 'purchaseFailed',
  [ReconcilerFailure.FULFILLMENT_FAILED]: 'fulfillmentFailed',
};

/** For the failures whose way out is not just called "close". */
const cancelCaptions: Readonly<Record<string, Key>> = {
  appStoreNotReady: '.errorModals.appStoreNotReady.cancel',
  purchaseFailed: '.errorModals.purchaseFailed.cancel',
  fulfillmentFailed: '.errorModals.purchaseFailed.cancel',
  memberOfTooManyVelkors: '.errorModals.memberOfTooManyVelkors.cancel',
  checkVelkorsPaymentServiceFailed: '.errorModals.checkVelkorsPaymentServiceFailed.cancel',
};

interface Failure {
  purchase: Pick<VelkorsPurchaseQueriesData, 'state' | 'failureReason'>;
  reconciler: VelkorsPurchaseReconcilerQueriesData;
  plan: Order['plan'];
}

/**
 * The caller supplies these; failureRecord only chooses among them and calls none itself.
 */
interface Actions {
  /** Forgets the earlier purchase, and leaves the screen. */
  backOut(): void;
  /** Forgets the purchase. */
  reset(): void;
  prepareStoreForReconciliation(): void;
  prepareStoreForPurchase(): void;
  contactSupport(): void;
}

/** The failure of an earlier purchase comes first, unless nothing is known of it. */
export function failureRecord({ purchase, reconciler, plan }: Failure, act: Actions): FailureRecord {
  const hasReconcilerFailed = reconciler.state === ReconcilerState.FAILED;
  const earlier = hasReconcilerFailed ? reconcilerFailures[reconciler.failureReason] : undefined;
  // The reason is read only in the FAILED state, so one that lingers in the record otherwise has
  // no effect.
  const current =
    purchase.state === PurchaseState.FAILED ? purchaseFailures[purchase.failureReason] : undefined;
  const name = earlier ?? current ?? 'genericFailure';
  // Must agree with the name chosen above. If the reconciler failed for an unlisted reason and the
  // purchase with NO_ACCESS, the name is noAccess and cancelling calls reset. If the purchase
  // hasn't failed, the name is genericFailure and cancelling calls backOut.
  const isOfEarlier = earlier !== undefined || (current === undefined && hasReconcilerFailed);
  // Only this failure has texts for each plan: for plus the title is
  // .errorModals.offerNotAvailableAllOffersOccupied.plus.title. The lookups below use the plain
  // name, without the plan.
  const texts = name === 'offerNotAvailableAllOffersOccupied' ? `${name}.${plan}` : name;
  return {
    title: `.errorModals.${texts}.title`,
    body: `.errorModals.${texts}.body`,
    cancelAction: {
      caption: cancelCaptions[name] ?? '.ErrorModals.close',
      onClick: isOfEarlier ? act.backOut : act.reset,
    },
    ...(name === 'appStoreNotReady' && {
      confirmAction: {
        caption: '.errorModals.appStoreNotReady.confirm',
        onClick: isOfEarlier ? act.prepareStoreForReconciliation : act.prepareStoreForPurchase,
      },
      isHorizontal: true,
    }),
    ...(name === 'fulfillmentFailed' && {
      confirmAction: { caption: '.errorModals.fulfillmentFailed.confirm', onClick: act.contactSupport },
      isUsingExternalLinkIcon: true,
    }),
  };
}
