/*
 * Checks the shop at three levels: the pure choice of a plan picker state, the hook that waits for
 * the store, and the whole plan picker route. The fixtures describe a shop where everything is
 * ready, and the table rows change parts of it. The route tests run against the simulated world,
 * using narration to know when the screen has got far enough for the next press.
 */
import { expect, test, vi } from 'vitest';
import { SubscriptionsState } from '#runtime/catalogue/velkors';
import { useFacetMap } from '#runtime/facets/hooks';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { hear, pressGamepad, showScreen, world } from '../../../../host/testing/showScreen';
import { holdTimers, passTime } from '../../../../host/testing/time';
import { planPickerState } from './planPicker/planPickerState';
import { VelkorsPlanPickerRoute } from './planPicker/velkorsPlanPickerRoute';
import { StoreLoadingState, useStoreLoadingState } from './storeLoadingState';

const offers = {
  isFinishedQueryingProductsAndPurchases: true,
  coreSubscriptionPrice: '4 €',
  plusSubscriptionPrice: '8 €',
  coreSubscriptionTerms: '',
  plusSubscriptionTerms: '',
  coreSubscriptionTermsExtra: '',
  plusSubscriptionTermsExtra: '',
  isVelkorsCoreOfferAvailable: true,
  isVelkorsPlusOfferAvailable: true,
  isVelkorsTrialOfferAvailable: true,
};
const subscriptions = { state: SubscriptionsState.DONE, canBuyCoreVelkor: true, canBuyPlusVelkor: true };
const ready = {
  needsAccount: false,
  isDeniedByParent: false,
  isDeniedByPlatform: false,
  store: StoreLoadingState.IDLE,
  offers,
  subscriptions,
};
const failed = { ...subscriptions, state: SubscriptionsState.FAILED };
/**
 * Here Core is missing from the store, while noPlus takes Plus away on the side of the
 * subscriptions. Together they leave nothing to buy, which has a state of its own in the table.
 */
const noCore = { ...offers, isVelkorsCoreOfferAvailable: false };
const noPlus = { ...subscriptions, canBuyPlusVelkor: false };

// Rows with several conditions fix which one wins. A platform denial, for example, loses to a
// failed lookup but beats a store that is still loading. A missing price counts only once the
// store has finished its query.
test.each([
  [{}, 'show-default'],
  [{ needsAccount: true, isDeniedByParent: true, subscriptions: failed }, 'show-account-state-banner'],
  [{ isDeniedByParent: true, isDeniedByPlatform: true, subscriptions: failed }, 'parental-online-safety'],
  [{ isDeniedByPlatform: true, subscriptions: failed }, 'velkors-service-failure'],
  [{ isDeniedByPlatform: true, store: StoreLoadingState.ACTIVE }, 'platform-multiplayer-disabled'],
  [{ store: StoreLoadingState.ACTIVE }, 'show-spinner'],
  [{ subscriptions: { ...subscriptions, state: SubscriptionsState.LOADING } }, 'show-spinner'],
  [
    { offers: { ...offers, isFinishedQueryingProductsAndPurchases: false, coreSubscriptionPrice: '' } },
    'show-default',
  ],
  [{ offers: { ...noCore, plusSubscriptionPrice: '' } }, 'show-prices-not-loaded'],
  [{ offers: noCore, subscriptions: noPlus }, 'show-max-velkors-subscriptions'],
  [{ offers: noCore }, 'cannot-buy-core-velkors'],
  [{ subscriptions: noPlus }, 'cannot-buy-plus-velkors'],
])('in %j the plan picker is in the state %s', (changes, state) => {
  // The merge is shallow: a row that names offers or subscriptions replaces the whole object, so
  // it has to bring all the fields.
  expect(planPickerState({ ...ready, ...changes })).toBe(state);
});

/**
 * Turns the number back into its name through the enum's reverse mapping, so 0 shows as IDLE.
 */
const StoreState = () => (
  <fast-text text={useFacetMap((state) => StoreLoadingState[state], [], [useStoreLoadingState()])} />
);

test.each([
  [true, 'IDLE'],
  [false, 'ACTIVE'],
])(
  'with the offers in the store (%s) its wait is %s until fifteen seconds have passed',
  async (isReady, now) => {
    holdTimers();
    showScreen(<StoreState />, {
      'zodired.offerRepository': { ...offers, isFinishedQueryingProductsAndPurchases: isReady },
    });
    await passTime(2000);
    // The offers are complete from here on, but the hook has already taken its single look. The
    // row that began without them must therefore stay ACTIVE.
    world.change('zodired.offerRepository', (store) => {
      Object.assign(store, offers);
    });
    // 2000 and 12900 make 14900 ms, just short of the limit of 15000. The next 200 ms go past it.
    await passTime(12_900);
    expect(document.body.textContent).toContain(now);
    await passTime(200);
    expect(document.body.textContent).toContain('IDLE');
  },
);

test('a plan is chosen as soon as the subscriptions are known', async () => {
  showRoute('/velkors-plan-picker', VelkorsPlanPickerRoute, '/velkors-plan-picker');
  await hear(/Velkors Plus includes .* The first 30 days are free/);
  pressGamepad('UP');
  await hear('Try Plus for free . Button . The larger plan');
  pressGamepad('A');
  await vi.waitFor(() => expect(currentPath()).toBe('/velkors-purchase-subscription/plus-free-trial'));
});

test('subscriptions that could not be looked up are looked up again on the next visit, not before', async () => {
  world.endings.choose('Loading the subscriptions', 'FAILED');
  showRoute('/velkors-plan-picker', VelkorsPlanPickerRoute, '/velkors-plan-picker');
  await hear(/We couldn't look up your subscriptions/);
  const { history } = world.read('core.router');
  // Leaving and pushing the path again makes the second visit, whose lookup has to end well for
  // the plans to be heard.
  history.goBack();
  history.push('/velkors-plan-picker');
  await hear(/Velkors Plus includes/);
});
