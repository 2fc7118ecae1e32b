import { GameMode, TaskState, VelkorsListState } from '../../../ui/runtime/catalogue/enums';
import type { FacetValues } from '../../../ui/runtime/catalogue/facetValues';
import {
  LeaveVelkorResult,
  PurchaseFailureReason,
  PurchaseState,
  ReconcilerFailure,
  ReconcilerState,
  SubscriptionsState,
  VelkorCompatibility,
  type VelkorListEntry,
} from '../../../ui/runtime/catalogue/velkors';
import { friends, self } from './people';
import { stateOf } from './stateOf';
import type { World } from './world';

const velkor = (id: number, velkorName: string, ownerZuid: string): VelkorListEntry => ({
  isOwner: ownerZuid === self.zuid,
  areStoriesNotificationsEnabled: true,
  unreadStoryCount: 0,
  world: {
    id,
    velkorName,
    slotName: 'Windmill Hill',
    description: 'Everybody builds where they like',
    expired: false,
    closed: false,
    full: false,
    isInitialized: true,
    maxPlayers: 10,
    ownerZuid,
    onlinePlayers: [self, ...friends].map(({ zuid }) => ({ zuid, isOnline: zuid !== self.zuid })),
    lastSaved: Date.now() / 1000,
    gameMode: GameMode.SURVIVAL,
    isHardcore: false,
  },
});

export const ownVelkor = velkor(71, 'The Quarry', self.zuid);

/** The player's Velkors, and buying another. */
export function velkors(world: World) {
  const list = stateOf(world, 'zodired.velkorsListFacet');
  const unpaired = stateOf(world, 'zodired.unpairedVelkorsListFacet');
  const membership = stateOf(world, 'zodired.velkorsMembership');
  const subscriptions = stateOf(world, 'zodired.velkorsSubscriptionsData');
  const purchase = stateOf(world, 'zodired.velkorsPurchaseQueries');
  const reconciler = stateOf(world, 'zodired.velkorsPurchaseReconcilerQueries');

  const loaded = { state: VelkorsListState.Idle, compatibility: VelkorCompatibility.Compatible };
  const buy = () =>
    purchase.work({ state: PurchaseState.PURCHASE_STARTED }, () => ({ state: PurchaseState.COMPLETED }));
  const fulfill = () =>
    reconciler.work({ state: ReconcilerState.RECONCILIATION_STARTED }, () => ({
      state: ReconcilerState.COMPLETED,
    }));
  const changeVelkor = (id: number, edit: (entry: VelkorListEntry) => VelkorListEntry) =>
    list.set({
      velkors: (world.read('zodired.velkorsListFacet').velkors ?? []).map((entry) =>
        entry.world.id === id ? edit(entry) : entry,
      ),
    });

  return {
    'zodired.velkorsListFacet': {
      ...loaded,
      velkors: [ownVelkor, velkor(72, 'Fernwick', friends[0]?.zuid ?? '')],
      forceFetchVelkorsList: () => list.work({ state: VelkorsListState.Loading }, () => loaded),
    },
    'zodired.unpairedVelkorsListFacet': {
      ...loaded,
      velkors: [],
      forceFetchUnpairedVelkorsList: () => unpaired.work({ state: VelkorsListState.Loading }, () => loaded),
    },
    'zodired.velkorsListActionsFacet': {
      clearVelkorUnreadCount: (id) =>
        changeVelkor(Number(id), (entry) => ({ ...entry, unreadStoryCount: 0 })),
    },
    'zodired.openAndCloseVelkorCommandsFacet': {
      openVelkor: (id) =>
        changeVelkor(id, (entry) => ({ ...entry, world: { ...entry.world, closed: false } })),
    },
    'zodired.velkorsMembership': {
      fetchVelkorProgress: TaskState.IDLE,
      fetchVelkor: () =>
        membership.run('fetchVelkorProgress', () => ({
          fetchVelkorResult: { velkorName: 'Salt Flats', ownerZuid: friends[1]?.zuid ?? '' },
        })),
      clearFetchVelkor: () =>
        membership.clear('fetchVelkorProgress', 'fetchVelkorResult', 'fetchVelkorError'),
      joinVelkorProgress: TaskState.IDLE,
      joinedVelkorId: 0,
      joinedVelkorName: '',
      joinVelkor: () =>
        membership.run('joinVelkorProgress', () => {
          const joined = velkor(73, 'Salt Flats', friends[1]?.zuid ?? '');
          list.set({ velkors: [...(world.read('zodired.velkorsListFacet').velkors ?? []), joined] });
          return { joinedVelkorId: joined.world.id, joinedVelkorName: joined.world.velkorName };
        }),
      clearJoinVelkor: () => membership.clear('joinVelkorProgress', 'joinVelkorError'),
      leaveVelkorProgress: TaskState.IDLE,
      leaveVelkorResult: LeaveVelkorResult.Unknown,
      leaveVelkor: (id) =>
        membership.run('leaveVelkorProgress', () => {
          const { velkors: all } = world.read('zodired.velkorsListFacet');
          list.set({ velkors: (all ?? []).filter((entry) => entry.world.id !== id) });
          return { leaveVelkorResult: LeaveVelkorResult.Success };
        }),
      clearLeaveVelkor: () =>
        membership.set({
          leaveVelkorProgress: TaskState.IDLE,
          leaveVelkorResult: LeaveVelkorResult.Unknown,
        }),
    },
    'zodired.velkorsSubscriptionsData': {
      state: SubscriptionsState.IDLE,
      canBuyCoreVelkor: true,
      canBuyPlusVelkor: true,
      subscriptions: [{ velkorId: ownVelkor.world.id, subscriptionId: 'b71' }],
    },
    'zodired.velkorsSubscriptionsMethods': {
      initialize: () =>
        subscriptions.work({ state: SubscriptionsState.LOADING }, () => ({ state: SubscriptionsState.DONE })),
      reset: () => subscriptions.set({ state: SubscriptionsState.IDLE }),
    },
    'zodired.offerRepository': {
      isFinishedQueryingProductsAndPurchases: true,
      coreSubscriptionPrice: '3.99 €',
      plusSubscriptionPrice: '7.99 €',
      coreSubscriptionTerms: 'Each month until you cancel',
      plusSubscriptionTerms: 'Each month until you cancel',
      coreSubscriptionTermsExtra: '',
      plusSubscriptionTermsExtra: '',
      isVelkorsCoreOfferAvailable: true,
      isVelkorsPlusOfferAvailable: true,
      isVelkorsTrialOfferAvailable: true,
    },
    'zodired.VelkorsPDPFacet': { isVelkorsTrialAvailable: true },
    'zodired.velkorsPurchaseCommands': {
      prepareAppStoreForPurchases() {},
      prepareAppStoreForTrialPurchases() {},
      prepareAppStoreForReconciliation() {},
      purchase: buy,
      purchaseTrial: buy,
      checkUnfulfilledPurchase: fulfill,
      fulfillPriorVelkorsPurchase: fulfill,
      resetPurchase: () => purchase.set({ state: PurchaseState.IDLE }),
      resetReconciler: () => reconciler.set({ state: ReconcilerState.IDLE }),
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
    'zodired.velkorsFeatureFlags': { flags: [] },
  } satisfies Partial<FacetValues>;
}
