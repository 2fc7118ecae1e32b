/*
 * Reduces account, permission, store and subscription data to one value that says what the plan
 * picker shows. The hook gathers six facets and passes their values to a pure function, which
 * returns at the first condition that applies. Obstacles to using the service come first, then
 * loading, and what can be bought comes last. Since one state wins, the order of the checks is the
 * priority between them.
 */
import {
  useIsMultiplayerDeniedByParent,
  useIsMultiplayerDeniedByPlatform,
} from '#kit/permissions/multiplayerPermission';
import {
  type OfferRepositoryData,
  offerRepositoryFacet,
  SubscriptionsState,
  type VelkorsSubscriptionsDataData,
  velkorsSubscriptionsDataFacet,
} from '#runtime/catalogue/velkors';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useNeedsAccountBanner } from '../needsAccountBanner';
import { StoreLoadingState, useStoreLoadingState } from '../storeLoadingState';

export type PlanPickerState =
  | 'show-account-state-banner'
  | 'parental-online-safety'
  | 'velkors-service-failure'
  | 'platform-multiplayer-disabled'
  | 'show-spinner'
  | 'show-default'
  | 'show-prices-not-loaded'
  | 'show-max-velkors-subscriptions'
  | 'cannot-buy-core-velkors'
  | 'cannot-buy-plus-velkors';

interface Circumstances {
  needsAccount: boolean;
  isDeniedByParent: boolean;
  isDeniedByPlatform: boolean;
  store: StoreLoadingState;
  offers: OfferRepositoryData;
  subscriptions: VelkorsSubscriptionsDataData;
}

/** What the store and the subscriptions leave for the player to buy. */
function stateOfOffers(
  offers: OfferRepositoryData,
  subscriptions: VelkorsSubscriptionsDataData,
): PlanPickerState {
  // Empty prices count as an error only after the query has finished. Until then the default state
  // is returned without a look at prices or limits.
  if (!offers.isFinishedQueryingProductsAndPurchases) return 'show-default';
  if (!offers.coreSubscriptionPrice || !offers.plusSubscriptionPrice) return 'show-prices-not-loaded';
  const canBuyCore = offers.isVelkorsCoreOfferAvailable && subscriptions.canBuyCoreVelkor;
  const canBuyPlus = offers.isVelkorsPlusOfferAvailable && subscriptions.canBuyPlusVelkor;
  // With Core blocked and Plus open, the result is cannot-buy-core-velkors and Plus stays on
  // offer. With both blocked it is show-max-velkors-subscriptions.
  if (!canBuyCore) return canBuyPlus ? 'cannot-buy-core-velkors' : 'show-max-velkors-subscriptions';
  return canBuyPlus ? 'show-default' : 'cannot-buy-plus-velkors';
}

export function planPickerState(now: Circumstances): PlanPickerState {
  const { state } = now.subscriptions;
  if (now.needsAccount) return 'show-account-state-banner';
  if (now.isDeniedByParent) return 'parental-online-safety';
  if (state === SubscriptionsState.FAILED) return 'velkors-service-failure';
  if (now.isDeniedByPlatform) return 'platform-multiplayer-disabled';
  // FAILED has already returned above, so here any state but DONE means the subscriptions are
  // still on their way. Moved above that check, this line would turn a failure into an endless
  // spinner.
  if (now.store === StoreLoadingState.ACTIVE || state !== SubscriptionsState.DONE) return 'show-spinner';
  return stateOfOffers(now.offers, now.subscriptions);
}

/**
 * The callback's parameters follow the order of the facet array below. The first three are
 * booleans, so swapping two of them would pass the type checker and show the wrong state.
 */
export const usePlanPickerState = (): Facet<PlanPickerState> =>
  useFacetMap(
    (needsAccount, isDeniedByParent, isDeniedByPlatform, store, offers, subscriptions) =>
      planPickerState({ needsAccount, isDeniedByParent, isDeniedByPlatform, store, offers, subscriptions }),
    [],
    [
      useNeedsAccountBanner(),
      useIsMultiplayerDeniedByParent(),
      useIsMultiplayerDeniedByPlatform(),
      useStoreLoadingState(),
      useSharedFacet(offerRepositoryFacet),
      useSharedFacet(velkorsSubscriptionsDataFacet),
    ],
  );
