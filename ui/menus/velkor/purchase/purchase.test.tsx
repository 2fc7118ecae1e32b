/*
 * Checks the purchase of a Velkor on two levels. The first tests call single functions with tables
 * of cases: the next step, what the player is told, which buttons a failure offers and where a ban
 * leads. The later ones open the whole screen with showForm, put mocks in place of game commands,
 * and write states into the game's facets to play its answers in a chosen order. They judge by
 * what is read out, by the recorded calls and by the current path. Every mock has to be in place
 * before the press it is meant to catch.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { DenyReason, JoinVelkorSource } from '#runtime/catalogue/enums';
import type { UserAccountData } from '#runtime/catalogue/players';
import {
  OfferDuration,
  OfferPlayerCount,
  PurchaseFailureReason,
  PurchaseState,
  ReconcilerFailure,
  ReconcilerState,
} from '#runtime/catalogue/velkors';
import { VelkorWorldFetchState } from '#runtime/catalogue/velkorWorlds';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { find, hear, pressGamepad, world } from '../../../../host/testing/showScreen';
import { frames, holdTimers, passTime } from '../../../../host/testing/time';
import { self } from '../../../../host/ui/world/people';
import { failureRecord } from './failureRecord';
import { nextPurchaseStep } from './nextPurchaseStep';
import { type Order, readOrder } from './order';
import { playerBannedPath } from './playerBannedPath';
import { purchaseOutcome } from './purchaseOutcome';
import { VelkorsPurchaseSubscriptionRoute } from './velkorsPurchaseSubscriptionRoute';

/**
 * Goes through readOrder with a path part and a query, as an address would give them, so
 * order('plus', 'subscriptionId=b71') is a renewal and order('plus') is not.
 */
const order = (path: string, query = ''): Order =>
  readOrder({ subscription: path }, new URLSearchParams(query));

/**
 * Multiplayer is allowed exactly when no deny reason is passed: account({}, DenyReason.ZellLive)
 * gives allowed: false with that one reason. The changes are spread last and win over the
 * defaults. The cast is needed because only some of the fields are filled in.
 */
const account = (changes: Partial<UserAccountData> = {}, ...denyReasons: DenyReason[]) =>
  ({
    isLoggedInWithOrvantaAccount: true,
    hasPremiumNetworkAccess: true,
    isTrovecardSubscriptionActive: false,
    userPermissions: { multiplayer: { allowed: denyReasons.length === 0, denyReasons } },
    ...changes,
  }) as UserAccountData;
const trovecard = { isTrovecardSubscriptionActive: true };
const guest = { isLoggedInWithOrvantaAccount: false };
/**
 * Nothing stands in the way here, so the step is "buy". Each case below overrides only the fields
 * it is about.
 */
const ready = {
  order: order('plus'),
  account: account(),
  hasProfanity: false,
  isOutdated: false,
  hasConfirmed: false,
};

// Rows with two obstacles at once fix which of them is named first: profanity before signing in,
// signing in before the trovecard, the trovecard before the missing network access, and a ban
// before an outdated game. The trovecard stops mattering once the player has confirmed, for the
// core plan, and for a renewal.
test.each([
  ['buy', {}],
  ['warn-of-profanity', { hasProfanity: true, account: account(guest) }],
  ['sign-in', { account: account({ ...guest, ...trovecard }) }],
  ['ask-owner-of-trovecard', { account: account({ ...trovecard, hasPremiumNetworkAccess: false }) }],
  ['ask-owner-of-trovecard', { account: account(trovecard), order: order('plus-free-trial') }],
  ['buy', { account: account(trovecard), hasConfirmed: true }],
  ['buy', { account: account(trovecard), order: order('core') }],
  ['buy', { account: account(trovecard), order: order('plus', 'subscriptionId=b71') }],
  [
    'offer-premium-network',
    { account: account({ hasPremiumNetworkAccess: false }, DenyReason.Brickmoor_Ban) },
  ],
  ['tell-of-ban', { account: account({}, DenyReason.ZellLive, DenyReason.ZellLive_Ban), isOutdated: true }],
  ['tell-of-blocked-multiplayer', { account: account({}, DenyReason.ZellLive), isOutdated: true }],
  ['update-game', { isOutdated: true }],
] as const)('the next step is to %s in %j', (step, changes) => {
  expect(nextPurchaseStep({ ...ready, ...changes })).toBe(step);
});

const { IDLE, PURCHASE_STARTED, COMPLETED, FAILED } = PurchaseState;
/**
 * The failure reason is set although nothing has failed. A case that only changes the purchase to
 * FAILED therefore reads "failed", and "refused-name" needs badName as well.
 */
const nothingKnown = {
  isAwaited: false,
  purchase: IDLE,
  failureReason: PurchaseFailureReason.NOT_SPECIFIED,
  reconciler: ReconcilerState.IDLE,
  isFetchingWorld: false,
  isWatched: true,
};
const blocked = ReconcilerState.BLOCKED_BY_PRIOR_PURCHASE_CREATE;
const badName = PurchaseFailureReason.FAILED_CLUB_NAME_VALIDATION;

// The rows with several states fix their rank. Waiting hides an old failure, and a payment under
// way hides whatever the reconciler says. A completed purchase is still "in-progress" while the
// world is fetched, but becomes "complete" at once when the player no longer watches.
test.each([
  ['nothing', {}],
  ['nothing', { reconciler: ReconcilerState.PREPARING_APP_STORE, isFetchingWorld: true }],
  ['in-progress', { isAwaited: true }],
  ['in-progress', { isAwaited: true, purchase: FAILED }],
  ['in-progress', { purchase: PURCHASE_STARTED, reconciler: blocked }],
  ['in-progress', { purchase: PURCHASE_STARTED, reconciler: ReconcilerState.FAILED }],
  ['in-progress', { reconciler: ReconcilerState.RECONCILIATION_STARTED, purchase: FAILED }],
  ['in-progress', { purchase: COMPLETED, isFetchingWorld: true }],
  ['nothing', { purchase: PURCHASE_STARTED, isWatched: false }],
  ['complete', { purchase: COMPLETED, isFetchingWorld: true, isWatched: false }],
  ['complete', { purchase: COMPLETED }],
  ['complete', { purchase: COMPLETED, reconciler: ReconcilerState.PREPARING_APP_STORE }],
  ['complete', { purchase: COMPLETED, reconciler: blocked }],
  ['complete', { reconciler: ReconcilerState.COMPLETED }],
  ['failed', { purchase: FAILED, reconciler: ReconcilerState.COMPLETED }],
  ['failed', { purchase: FAILED, reconciler: blocked }],
  ['failed', { reconciler: ReconcilerState.FAILED }],
  ['refused-name', { purchase: FAILED, failureReason: badName }],
  ['earlier-purchase', { reconciler: blocked }],
] as const)('the player is told "%s" in %j', (outcome, changes) => {
  expect(purchaseOutcome({ ...nothingKnown, ...changes })).toBe(outcome);
});

/**
 * These have to be named functions: the test below recognises the action behind a button by
 * onClick.name, so failureRecord must hand on the very function and not wrap it.
 */
const actions = {
  backOut() {},
  reset() {},
  prepareStoreForReconciliation() {},
  prepareStoreForPurchase() {},
  contactSupport() {},
};
/**
 * The reason is a leftover, as the state is IDLE. If failureRecord read the reason without the
 * state, a failed delivery would be told as "noAccess" instead of "genericFailure".
 */
const noPurchase = { state: IDLE, failureReason: PurchaseFailureReason.NO_ACCESS };
const noSearch = { state: ReconcilerState.IDLE, failureReason: ReconcilerFailure.PURCHASE_FAILED };
const failedPurchase = (failureReason: PurchaseFailureReason) => ({
  purchase: { state: FAILED, failureReason },
  reconciler: noSearch,
});
/**
 * The mirror of failedPurchase: only the reconciler has failed, so the way out is backOut and not
 * reset.
 */
const failedDelivery = (failureReason: ReconcilerFailure) => ({
  purchase: noPurchase,
  reconciler: { state: ReconcilerState.FAILED, failureReason },
});

// The same reason, APP_STORE_NOT_READY, leads to different buttons depending on which side has
// failed. In the last row both have, and the purchase decides the text and the button.
test.each([
  [failedPurchase(PurchaseFailureReason.NOT_SPECIFIED), 'genericFailure', ['reset']],
  [failedPurchase(PurchaseFailureReason.NO_ACCESS), 'noAccess', ['reset']],
  [
    failedPurchase(PurchaseFailureReason.OFFER_NOT_AVAILABLE_ALL_OFFERS_OCCUPIED),
    'offerNotAvailableAllOffersOccupied.trial',
    ['reset'],
  ],
  [
    failedPurchase(PurchaseFailureReason.APP_STORE_NOT_READY),
    'appStoreNotReady',
    ['reset', 'prepareStoreForPurchase'],
  ],
  [
    failedPurchase(PurchaseFailureReason.FULFILLMENT_FAILED),
    'fulfillmentFailed',
    ['reset', 'contactSupport'],
  ],
  [
    failedDelivery(ReconcilerFailure.APP_STORE_NOT_READY),
    'appStoreNotReady',
    ['backOut', 'prepareStoreForReconciliation'],
  ],
  [failedDelivery(ReconcilerFailure.NOT_SPECIFIED), 'genericFailure', ['backOut']],
  [
    {
      purchase: { state: FAILED, failureReason: PurchaseFailureReason.NO_ACCESS },
      reconciler: { state: ReconcilerState.FAILED, failureReason: ReconcilerFailure.NOT_SPECIFIED },
    },
    'noAccess',
    ['reset'],
  ],
] as const)('%j is told as %s', (failure, name, buttons) => {
  // The plan is a trial in all rows, which is why one of the expected names ends in ".trial".
  const record = failureRecord({ ...failure, plan: 'trial' }, actions);
  expect(record.title).toBe(`.errorModals.${name}.title`);
  // A dialog may lack one of its two actions. The empty array then vanishes in flatMap, so
  // ['reset'] also proves that there is no second button. Cancel comes before confirm.
  const offered = [record.cancelAction, record.confirmAction].flatMap((action) => action?.onClick.name ?? []);
  expect(offered).toEqual(buttons);
});

// Without this, the faked clock would carry over into the tests that follow.
afterEach(() => void vi.useRealTimers());

// What is left is rounded up, in hours below a day and in days above: from midnight, 1.5 hours
// become 2 hours, and 24.5 hours become 2 days. A ban without an end counts 0 and sets
// isPermanent.
test.each([
  ['2027-01-01T01:30:00Z', 'timeRemaining=2&isHours=1&isPermanent=0'],
  ['2027-01-02T00:30:00Z', 'timeRemaining=2&isHours=0&isPermanent=0'],
  ['Indefinite', 'timeRemaining=0&isHours=0&isPermanent=1'],
])('a ban until %s is told with %s', (banExpiration, query) => {
  // Only Date is faked, so timers and promises go on as usual.
  vi.useFakeTimers({ now: Date.parse('2027-01-01T00:00:00Z'), toFake: ['Date'] });
  // The ampersand in the reason has to be encoded, or it would split the reason into two query
  // parameters.
  expect(playerBannedPath(account({ banReason: 'a&b', banExpiration }))).toBe(
    `/player-banned-modal?banReason=a%26b&${query}`,
  );
});

/** Opens the screen, and agrees to the terms. */
async function showForm(path: string) {
  showRoute('/velkors-purchase-subscription/:subscription', VelkorsPurchaseSubscriptionRoute, path);
  // The mock wraps the command of the simulated game, so a purchase still runs its course while
  // the calls are counted. Tests that need a silent game replace the implementation afterwards.
  const buy = vi.fn(world.read('zodired.velkorsPurchaseCommands').purchase);
  const prepareStore = vi.fn(world.read('zodired.velkorsPurchaseCommands').prepareAppStoreForPurchases);
  world.change('zodired.velkorsPurchaseCommands', (store) => {
    Object.assign(store, { purchase: buy, prepareAppStoreForPurchases: prepareStore });
  });
  // The button that buys stays disabled until the terms are accepted.
  await userEvent.click(find('.checkbox'));
  return { buy, prepareStore };
}

const button = (label: string) => page.getByText(label, { exact: true });
/**
 * Looks the element up once and clicks it directly, without the checks of userEvent. Later presses
 * thus reach the same element even when a dialog covers it or its label has changed.
 */
const pressOf = (label: string) => {
  const element = button(label).element() as HTMLElement;
  return () => element.click();
};

/**
 * The progress dialog can't be left from the start, so a test has to wait for its close button
 * before it presses B.
 */
const progressIsClosable = () => vi.waitFor(() => find('[data-testid="closeModalTestId"]'));

test('a second press on the button that buys does not stop the waiting for the store', async () => {
  const { buy } = await showForm('/velkors-purchase-subscription/core');
  // The game never reacts, so the purchase state stays IDLE and only the waiting itself keeps the
  // dialog open.
  buy.mockImplementation(() => {});
  const reset = vi.fn();
  world.change('zodired.velkorsPurchaseCommands', (store) => {
    // Giving up the waiting calls resetPurchase, so this mock shows whether B has closed the
    // dialog.
    store.resetPurchase = reset;
  });
  // Held before the press, so that the delay after which the dialog can be closed does not run out
  // by itself.
  holdTimers();
  pressOf('Buy for 3.99 € a month')();
  await vi.waitFor(() => find('.modal'));
  pressGamepad('B');
  // A few frames have to pass, or the missing call would prove nothing.
  await frames(3);
  expect(reset).not.toHaveBeenCalled();
  await passTime(1000);
  pressGamepad('B');
  await vi.waitFor(() => expect(reset).toHaveBeenCalledOnce());
});

test('a Velkor is bought once, however often the player presses before the game answers', async () => {
  const { buy } = await showForm('/velkors-purchase-subscription/core');
  // With no answer from the game, nothing but the screen's own lock can hold back the second and
  // third press.
  buy.mockImplementation(() => {});
  const press = pressOf('Buy for 3.99 € a month');
  press();
  // The second press comes in the same tick, before anything is drawn again; the third comes after
  // the command has gone out.
  press();
  await vi.waitFor(() => expect(buy).toHaveBeenCalled());
  press();
  await hear(/^Talking to the store/);
  // Comparing the whole list checks the number of calls and the arguments together. No name was
  // typed, so the one made from the callsign is sent, and the empty third argument marks a new
  // Velkor instead of a renewal.
  expect(buy.mock.calls).toEqual([
    [self.zuid, `${self.callsign}'s Velkor`, '', OfferDuration.OfferMonthly, OfferPlayerCount.Offer2Player],
  ]);
});

test('nothing is bought before the store has told the price', async () => {
  const { buy } = await showForm('/velkors-purchase-subscription/core');
  const setPrice = (coreSubscriptionPrice: string) =>
    world.change('zodired.offerRepository', (store) => Object.assign(store, { coreSubscriptionPrice }));
  // An empty price counts as unknown, and the label then shows "…" in its place.
  setPrice('');
  pressOf('Buy for … a month')();
  await frames(3);
  expect(buy).not.toHaveBeenCalled();
  setPrice('4.99 €');
  // Only the price has changed since the press that did nothing, so the price alone was what held
  // the purchase back.
  pressOf('Buy for 4.99 € a month')();
  await vi.waitFor(() => expect(buy).toHaveBeenCalledOnce());
});

/**
 * Changes the state only; a failure reason set earlier stays as it is.
 */
const enter = (state: ReconcilerState) =>
  world.change('zodired.velkorsPurchaseReconcilerQueries', (reconciler) =>
    Object.assign(reconciler, { state }),
  );

/** Presses the button that buys while the game still prepares the store, and then goes through the states. */
async function buyWhilePreparing(...states: ReconcilerState[]) {
  // While the state is PREPARING_APP_STORE, usePurchase merely remembers the wish to buy. That is
  // why the progress dialog already shows although the command has not been called.
  const { buy } = await showForm('/velkors-purchase-subscription/core');
  enter(ReconcilerState.PREPARING_APP_STORE);
  await userEvent.click(button('Buy for 3.99 € a month'));
  await hear(/^Talking to the store/);
  expect(buy).not.toHaveBeenCalled();
  // The states follow each other without a pause, so the screen can't settle in between.
  states.forEach(enter);
  return buy;
}

test('whoever has paid already is asked about that, and does not pay again', async () => {
  const buy = await buyWhilePreparing(ReconcilerState.BLOCKED_BY_PRIOR_PURCHASE_CREATE);
  await hear(/^An earlier purchase/);
  // The blocked state is not one of the free states, so the remembered wish is dropped instead of
  // sent.
  expect(buy).not.toHaveBeenCalled();
});

test('whoever has paid already does not pay again when the game finds that out late', async () => {
  // The ready state lets the order go out, and the earlier purchase turns up only after that.
  await buyWhilePreparing(ReconcilerState.APP_STORE_READY, ReconcilerState.BLOCKED_BY_PRIOR_PURCHASE_CREATE);
  await hear(/^An earlier purchase/);
  // Back to IDLE means that the order just begun was reset, not just hidden behind the dialog.
  expect(world.read('zodired.velkorsPurchaseQueries').state).toBe(IDLE);
});

test('whoever has paid already is asked about that, though the game ignores that they buy again', async () => {
  const { buy } = await showForm('/velkors-purchase-subscription/core');
  // The purchase state stays IDLE here, so the conflict can be noticed only because a payment is
  // still awaited. That waiting has to end, or the progress dialog would hide the question.
  buy.mockImplementation(() => {});
  await userEvent.click(button('Buy for 3.99 € a month'));
  await hear(/^Talking to the store/);
  enter(ReconcilerState.BLOCKED_BY_PRIOR_PURCHASE_CREATE);
  await hear(/^An earlier purchase/);
});

test('the purchase goes on as soon as the store is ready', async () => {
  // The remembered wish is sent without a second press once the store is ready.
  const buy = await buyWhilePreparing(ReconcilerState.APP_STORE_READY);
  await hear(/^Your Velkor is ready/);
  expect(buy).toHaveBeenCalledOnce();
});

test('one press too many on the way to the new Velkor buys no second one', async () => {
  const { buy } = await showForm('/velkors-purchase-subscription/core');
  await userEvent.click(button('Buy for 3.99 € a month'));
  await hear(/^Your Velkor is ready .* Play now/);
  pressGamepad('A');
  // The form is back with its terms unchecked, so the press that follows finds a button that can't
  // buy.
  await hear(/I have read the terms and agree to them . not checked/);
  pressOf('Buy for 3.99 € a month')();
  expect(buy).toHaveBeenCalledOnce();
});

test('a store that was not ready is asked again, and what is bought then is not shown as new next time', async () => {
  const { buy, prepareStore } = await showForm('/velkors-purchase-subscription/plus?subscriptionId=b71');
  // Decides how the simulated game ends the next purchase; it has to be chosen before the press.
  world.endings.choose('Buying a Velkor', 'APP_STORE_NOT_READY');
  await userEvent.click(button('Renew for 7.99 € a month'));
  await hear(/^The store does not answer/);
  const tryAgain = pressOf('Try again');
  tryAgain();
  tryAgain();
  await hear(/^Your Velkor is ready/);
  // Trying again goes through prepareAppStoreForPurchases and not through purchase, so each is
  // called once in spite of the double press.
  expect([buy.mock.calls.length, prepareStore.mock.calls.length]).toEqual([1, 1]);
  // The third argument is the subscription. If it were lost on the second attempt, the player
  // would get a new Velkor instead of a renewal.
  expect(prepareStore.mock.lastCall?.[2]).toBe('b71');
  pressGamepad('B');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  // A purchase left as COMPLETED would be told as "complete" on the next visit.
  expect(world.read('zodired.velkorsPurchaseQueries').state).toBe(IDLE);
});

test('trying again what has failed before buys nothing that the player has not agreed to', async () => {
  const { prepareStore } = await showForm('/velkors-purchase-subscription/plus?subscriptionId=b71');
  // The failure is written without any press on this visit, so hasOrdered is still false and "Try
  // again" only resets.
  world.change('zodired.velkorsPurchaseQueries', (queries) =>
    Object.assign(queries, { state: FAILED, failureReason: PurchaseFailureReason.APP_STORE_NOT_READY }),
  );
  await hear(/^The store does not answer/);
  pressOf('Try again')();
  await vi.waitFor(() => expect(document.querySelector('.modal')).toBeNull());
  expect(prepareStore).not.toHaveBeenCalled();
});

test('what was paid and never came is looked for before the player can pay again', async () => {
  const { buy } = await showForm('/velkors-purchase-subscription/core');
  world.endings.choose('Buying a Velkor', 'FULFILLMENT_FAILED');
  const press = pressOf('Buy for 3.99 € a month');
  press();
  await hear(/^You have paid, but your Velkor is missing/);
  pressGamepad('A');
  // The same button as before, but this time the earlier purchase comes up and the count of
  // payments stays at one.
  press();
  await hear(/^An earlier purchase . Dialog . You have paid for a new Velkor/);
  expect(buy).toHaveBeenCalledOnce();
});

test('whoever stops waiting for the store may have paid, and is not left to pay again', async () => {
  const { buy } = await showForm('/velkors-purchase-subscription/core');
  // The game never tells whether the money was taken, which is the uncertain case this test is
  // about.
  buy.mockImplementation(() => {});
  const press = pressOf('Buy for 3.99 € a month');
  press();
  await hear(/^Talking to the store/);
  // Has to be chosen before the player leaves the dialog, so that the next look for an earlier
  // purchase finds one.
  world.endings.choose('Opening the purchase screen', 'BLOCKED_BY_PRIOR_PURCHASE_INFORMATIVE');
  await progressIsClosable();
  pressGamepad('B');
  press();
  // The pattern is anchored at its end: OK is the last thing read out.
  await hear(/^An earlier purchase .* OK . Button .$/);
  pressGamepad('A');
  await hear(/^Your Velkor is ready/);
  expect(buy).toHaveBeenCalledOnce();
});

/**
 * State and id are written in one change, so nobody sees the new state together with the old id.
 */
const setContext = (state: VelkorWorldFetchState, velkorId: string) =>
  world.change('zodired.velkorsWorldContextQueries', (context) =>
    Object.assign(context, { state, velkorId }),
  );
const completePurchase = () =>
  world.change('zodired.velkorsPurchaseQueries', (queries) => Object.assign(queries, { state: COMPLETED }));

test('whoever stops watching the payment learns all the same that they have bought', async () => {
  const { buy } = await showForm('/velkors-purchase-subscription/core');
  // The game takes up the payment but does not finish it; the test completes it by hand further
  // down.
  buy.mockImplementation(() =>
    world.change('zodired.velkorsPurchaseQueries', (queries) =>
      Object.assign(queries, { state: PURCHASE_STARTED }),
    ),
  );
  const press = pressOf('Buy for 3.99 € a month');
  press();
  await hear(/^Talking to the store/);
  await progressIsClosable();
  pressGamepad('B');
  await hear(/I have read the terms and agree to them . not checked/);
  // The terms are unchecked again, and the payment is still running. This press must not start
  // another.
  press();
  completePurchase();
  setContext(VelkorWorldFetchState.WORLD_AVAILABLE, '90');
  await hear(/^Your Velkor is ready .* Play now . Button/);
  expect(buy).toHaveBeenCalledOnce();
});

test('a game that answers late is asked once to go to the new Velkor', async () => {
  await showForm('/velkors-purchase-subscription/core');
  const join = vi.fn();
  const reset = vi.fn();
  world.change('zodired.networkWorldJoiner', (joiner) => {
    joiner.joinVelkorWorld = join;
  });
  world.change('zodired.velkorsPurchaseCommands', (store) => {
    // The mock resets nothing, so the purchase stays COMPLETED and the dialog stays open for
    // further presses.
    store.resetPurchase = reset;
  });
  await userEvent.click(button('Buy for 3.99 € a month'));
  await hear(/^Your Velkor is ready/);
  // Each press ends the purchase again, but only the first may join. Waiting for the count after
  // each press keeps the two apart.
  for (const times of [1, 2]) {
    pressGamepad('A');
    await vi.waitFor(() => expect(reset).toHaveBeenCalledTimes(times));
  }
  // Moves to another button. Its press resets for the third time, yet the path stays the same
  // because a way has been chosen already.
  pressGamepad('UP', 'A');
  await vi.waitFor(() => expect(reset).toHaveBeenCalledTimes(3));
  expect(join).toHaveBeenCalledOnce();
  expect(currentPath()).toBe('/velkors-purchase-subscription/core');
});

test('nobody is sent to an old Velkor while the game still looks for the new one', async () => {
  await showForm('/velkors-purchase-subscription/core');
  // The old id is still in the context while the search runs. Completed and fetching means
  // "in-progress" until the player stops watching.
  setContext(VelkorWorldFetchState.FETCHING_WORLD, '71');
  completePurchase();
  await hear(/^Talking to the store/);
  await progressIsClosable();
  pressGamepad('B');
  // the buttons that lead onto the Velkor can't be pressed
  await hear(/^Your Velkor is ready .* Close . Button$/);
});

test('nobody is sent to an old Velkor when the game has not found the new one', async () => {
  await showForm('/velkors-purchase-subscription/core');
  // The id left over from before must not count as found when the search has failed.
  setContext(VelkorWorldFetchState.FAILED, '71');
  completePurchase();
  await hear(/^Your Velkor is ready .* Close . Button$/);
});

test('who has bought a Velkor for a world comes back to where they choose one, also if the game has not found it', async () => {
  await showForm('/velkors-purchase-subscription/core');
  const { history } = world.read('core.router');
  // Puts the choice of a Velkor two steps behind the purchase screen, which is where
  // PurchaseComplete looks for it. "Play now" then goes back two steps and needs no id.
  for (const path of ['/choose_velkor_screen', '/velkors-plan-picker', '/velkors-purchase-subscription/core'])
    history.push(path);
  setContext(VelkorWorldFetchState.FAILED, '71');
  completePurchase();
  await hear(/^Your Velkor is ready .* Play now . Button/);
  pressGamepad('A');
  await vi.waitFor(() => expect(currentPath()).toBe('/choose_velkor_screen'));
});

// A renewal is tried as well, because it has a Velkor of its own that could be offered too early.
test.each(['core', 'plus?subscriptionId=b71'])(
  'who comes to %s while a Velkor is paid is not sent to an old one',
  async (plan) => {
    await showForm('/velkors-purchase-subscription/core');
    setContext(VelkorWorldFetchState.WORLD_AVAILABLE, '71');
    const { history } = world.read('core.router');
    // Leaves the screen, so that the payment begins while it is closed and the visit after that
    // has ordered nothing itself.
    history.replace('/before');
    world.change('zodired.velkorsPurchaseQueries', (queries) =>
      Object.assign(queries, { state: PURCHASE_STARTED }),
    );
    history.push(`/velkors-purchase-subscription/${plan}`);
    await hear(/^Talking to the store/);
    completePurchase();
    await frames(3);
    // The purchase is complete, but the context still names 71, which it did before the payment.
    // Only the change to 90 ends the waiting.
    expect(find('.modal').textContent).toMatch(/^Talking to the store/);
    setContext(VelkorWorldFetchState.WORLD_AVAILABLE, '90');
    await hear(/^Your Velkor is ready .* Play now . Button/);
  },
);

test('the new Velkor can be played on also under the id of the one from before', async () => {
  const { buy } = await showForm('/velkors-purchase-subscription/core');
  buy.mockImplementation(() => {});
  const join = vi.fn();
  world.change('zodired.networkWorldJoiner', (joiner) => {
    joiner.joinVelkorWorld = join;
  });
  setContext(VelkorWorldFetchState.WORLD_AVAILABLE, '71');
  await userEvent.click(button('Buy for 3.99 € a month'));
  await hear(/^Talking to the store/);
  completePurchase();
  await frames(3);
  // what the game has told so far is about the one from before
  expect(find('.modal').textContent).toMatch(/^Talking to the store/);
  // The id stays 71, so the new search in between is the only sign that the second answer is about
  // the new Velkor.
  setContext(VelkorWorldFetchState.FETCHING_WORLD, '71');
  setContext(VelkorWorldFetchState.WORLD_AVAILABLE, '71');
  await hear(/^Your Velkor is ready .* Play now . Button/);
  pressGamepad('A');
  await vi.waitFor(() => expect(join.mock.calls).toEqual([['71', JoinVelkorSource.SettingsScreen]]));
});

test('a renewed Velkor can be played on at once, also if the game has nothing new to tell of it', async () => {
  const { buy } = await showForm('/velkors-purchase-subscription/plus?subscriptionId=b71');
  // Completes within the call itself, so no state in between is ever seen.
  buy.mockImplementation(completePurchase);
  const join = vi.fn();
  world.change('zodired.networkWorldJoiner', (joiner) => {
    joiner.joinVelkorWorld = join;
  });
  // The context names 74, but 71 is expected in the call below: a renewal must not take its id
  // from here.
  setContext(VelkorWorldFetchState.WORLD_AVAILABLE, '74');
  await userEvent.click(button('Renew for 7.99 € a month'));
  await hear(/^Your Velkor is ready .* Play now . Button/);
  pressGamepad('A');
  await vi.waitFor(() => expect(join.mock.calls).toEqual([['71', JoinVelkorSource.SettingsScreen]]));
});
