/*
 * Types what the interface knows and can ask about the player's Velkors as a service: the lists,
 * joining and leaving, subscriptions, and buying or recovering a purchase. Methods return nothing;
 * callers start an operation and then watch its state, error and result fields. For purchases the
 * commands sit in one record while two others report, one on the purchase and one on the
 * reconciler, so each is followed and reset on its own.
 */
import { sharedFacet } from '../facets/sharedFacets';
import type { GameMode, TaskState, VelkorsListState } from './enums';

export interface VelkorWorld {
  /** The id of the Velkor. */
  readonly id: number;
  readonly velkorName: string;
  /** The name of the active world slot. */
  readonly slotName: string;
  readonly description: string;
  /** The subscription has ended. */
  readonly expired: boolean;
  /** The owner has closed the Velkor. */
  readonly closed: boolean;
  /**
   * Given by the game, not to be worked out from `onlinePlayers`, which lists offline members too:
   * 12 entries of which 3 have `isOnline` true mean 3 players online.
   */
  readonly full: boolean;
  /** The Velkor has a world. */
  readonly isInitialized: boolean;
  readonly maxPlayers: number;
  readonly ownerZuid: string;
  /** One entry for each member, whether online or not. */
  readonly onlinePlayers?: readonly { readonly zuid: string; readonly isOnline: boolean }[] | null;
  /** Seconds since 1970. */
  readonly lastSaved?: number | null;
  readonly gameMode: GameMode;
  readonly isHardcore: boolean;
}

export interface VelkorListEntry {
  readonly isOwner: boolean;
  readonly areStoriesNotificationsEnabled: boolean;
  readonly unreadStoryCount: number;
  readonly world: VelkorWorld;
}

/**
 * None and a missing error both mean no failure, and null, undefined and 0 are all falsy, so a
 * truthiness test is enough for this enum, unlike the fetch and join errors below.
 */
export enum VelkorsListError {
  None = 0,
  Unknown = 1,
  Compatibility = 2,
  ServiceError = 3,
  RateLimit = 4,
  VelkorsBan = 5,
  VelkorsSuspension = 6,
  NetworkError = 7,
  APIUnavailable = 8,
  InEditorMode = 9,
}

/** Whether this version of the game may use the service. */
export enum VelkorCompatibility {
  Compatible = 0,
  CompatibleShowInfo = 1,
  Outdated = 2,
  AlphaEnded = 3,
  UserNotAllowed = 4,
  Other = 5,
}

/**
 * Shared by both lists. `velkors` may be null or missing as well as empty, so read `state` and
 * `error` before showing that the player has none.
 */
interface VelkorEntries {
  readonly state: VelkorsListState;
  readonly error?: VelkorsListError | null;
  readonly compatibility: VelkorCompatibility;
  readonly velkors?: readonly VelkorListEntry[] | null;
}

export interface VelkorsListData extends VelkorEntries {
  forceFetchVelkorsList(): void;
}
export const velkorsListFacet = sharedFacet<VelkorsListData>('zodired.velkorsListFacet');

/** Velkors whose subscription has no world yet. */
export interface UnpairedVelkorsListData extends VelkorEntries {
  forceFetchUnpairedVelkorsList(): void;
}
export const unpairedVelkorsListFacet = sharedFacet<UnpairedVelkorsListData>(
  'zodired.unpairedVelkorsListFacet',
);

export interface VelkorsListActionsData {
  /**
   * Wants a string although `VelkorWorld.id` is a number, so id 42 is passed as '42'.
   */
  clearVelkorUnreadCount(velkorId: string): void;
}
export const velkorsListActionsFacet = sharedFacet<VelkorsListActionsData>('zodired.velkorsListActionsFacet');

/**
 * VelkorsAPIUnavailable is 0, so `if (error)` would miss it; compare with null and undefined.
 * JoinVelkorError starts the same way.
 */
export enum FetchVelkorError {
  VelkorsAPIUnavailable = 0,
  AlreadyMember = 1,
  VelkorExpired = 2,
  VelkorClosed = 3,
  BadInvite = 4,
  BlockedInvite = 5,
  InviteLinkNotFound = 6,
  UnexpectedServerResponse = 7,
  AnonymousAccount = 8,
}

export enum JoinVelkorError {
  VelkorsAPIUnavailable = 0,
  /**
   * `joinVelkor` depends on an earlier `fetchVelkor`, even though it is given the invite code
   * itself.
   */
  NeedToCallFetchFirst = 1,
  MemberOfTooManyVelkors = 2,
  UnknownError = 3,
}

/**
 * Success is 3 and 0 is a failure, so the result cannot be tested as a boolean. Its field is not
 * optional, so read `leaveVelkorProgress` first to know whether it belongs to a finished attempt.
 */
export enum LeaveVelkorResult {
  VelkorsAPIUnavailable = 0,
  ErrorTaskInProgress = 1,
  UnknownError = 2,
  Success = 3,
  Unknown = 4,
}

/** Joining by invite code, and leaving. */
export interface VelkorsMembershipData {
  readonly fetchVelkorProgress: TaskState;
  readonly fetchVelkorResult?: { readonly velkorName: string; readonly ownerZuid: string } | null;
  readonly fetchVelkorError?: FetchVelkorError | null;
  fetchVelkor(inviteCode: string): void;
  clearFetchVelkor(): void;

  readonly joinVelkorProgress: TaskState;
  readonly joinVelkorError?: JoinVelkorError | null;
  readonly joinedVelkorId: number;
  readonly joinedVelkorName: string;
  joinVelkor(inviteCode: string): void;
  clearJoinVelkor(): void;

  readonly leaveVelkorProgress: TaskState;
  readonly leaveVelkorResult: LeaveVelkorResult;
  leaveVelkor(velkorId: number): void;
  clearLeaveVelkor(): void;
}
export const velkorsMembershipFacet = sharedFacet<VelkorsMembershipData>('zodired.velkorsMembership');

export enum SubscriptionsState {
  IDLE = 0,
  LOADING = 1,
  FAILED = 2,
  DONE = 3,
}

export interface VelkorsSubscriptionsDataData {
  readonly state: SubscriptionsState;
  readonly canBuyCoreVelkor: boolean;
  readonly canBuyPlusVelkor: boolean;
  /**
   * Links a Velkor to the subscription id that the purchase calls take. To extend Velkor 42, find
   * the entry whose `velkorId` is 42 and pass on its `subscriptionId`.
   */
  readonly subscriptions?: readonly { readonly velkorId: number; readonly subscriptionId: string }[] | null;
}
export const velkorsSubscriptionsDataFacet = sharedFacet<VelkorsSubscriptionsDataData>(
  'zodired.velkorsSubscriptionsData',
);

export interface VelkorsSubscriptionsMethodsData {
  /** Starts loading the subscriptions. */
  initialize(): void;
  reset(): void;
}
export const velkorsSubscriptionsMethodsFacet = sharedFacet<VelkorsSubscriptionsMethodsData>(
  'zodired.velkorsSubscriptionsMethods',
);

/** What the store of the platform sells; prices and terms are display texts. */
export interface OfferRepositoryData {
  readonly isFinishedQueryingProductsAndPurchases: boolean;
  readonly coreSubscriptionPrice: string;
  readonly plusSubscriptionPrice: string;
  readonly coreSubscriptionTerms: string;
  readonly plusSubscriptionTerms: string;
  readonly coreSubscriptionTermsExtra: string;
  readonly plusSubscriptionTermsExtra: string;
  readonly isVelkorsCoreOfferAvailable: boolean;
  readonly isVelkorsPlusOfferAvailable: boolean;
  /**
   * Concerns the offer in the store, while `isVelkorsTrialAvailable` concerns the player; neither
   * implies the other.
   */
  readonly isVelkorsTrialOfferAvailable: boolean;
}
export const offerRepositoryFacet = sharedFacet<OfferRepositoryData>('zodired.offerRepository');

export interface VelkorsPDPData {
  /** This player may still take the free trial. */
  readonly isVelkorsTrialAvailable: boolean;
}
export const velkorsPDPFacet = sharedFacet<VelkorsPDPData>('zodired.VelkorsPDPFacet');

/**
 * Members are codes, not amounts: Offer180Days is 1, and in the next enum Offer10Player is 1 too.
 * Arithmetic on them gives no days or players.
 */
export enum OfferDuration {
  Offer30Days = 0,
  Offer180Days = 1,
  OfferMonthly = 2,
}

export enum OfferPlayerCount {
  Offer2Player = 0,
  Offer10Player = 1,
  Offer16Player = 2,
}

/** A subscription id is empty for a new subscription. */
export interface VelkorsPurchaseCommandsData {
  /**
   * Comes before `purchase`, which is given the same five arguments again; a store that is not
   * ready has its own failure, APP_STORE_NOT_READY.
   */
  prepareAppStoreForPurchases(
    zuid: string,
    velkorName: string,
    subscriptionId: string,
    duration: OfferDuration,
    playerCount: OfferPlayerCount,
  ): void;
  prepareAppStoreForTrialPurchases(zuid: string, velkorName: string): void;
  prepareAppStoreForReconciliation(zuid: string): void;
  purchase(
    zuid: string,
    velkorName: string,
    subscriptionId: string,
    duration: OfferDuration,
    playerCount: OfferPlayerCount,
  ): void;
  purchaseTrial(zuid: string, velkorName: string): void;
  /** Looks for a purchase that the service has not fulfilled yet. */
  checkUnfulfilledPurchase(
    zuid: string,
    subscriptionId: string,
    playerCount: OfferPlayerCount,
    isReconciliationBlocked: boolean,
  ): void;
  fulfillPriorVelkorsPurchase(zuid: string): void;
  resetPurchase(): void;
  resetReconciler(): void;
}
export const velkorsPurchaseCommandsFacet = sharedFacet<VelkorsPurchaseCommandsData>(
  'zodired.velkorsPurchaseCommands',
);

/**
 * Both validations and the purchase itself have a second value for having started. FAILED (9) lies
 * above COMPLETED (8), so `state >= PurchaseState.COMPLETED` would count failures as purchases.
 */
export enum PurchaseState {
  IDLE = 0,
  PREPARING_APP_STORE = 1,
  CAN_BE_MEMBER_OF_MORE_VELKORS_VALIDATION = 2,
  CAN_BE_MEMBER_OF_MORE_VELKORS_VALIDATION_STARTED = 3,
  VELKOR_NAME_VALIDATION = 4,
  VELKOR_NAME_VALIDATION_STARTED = 5,
  PURCHASE = 6,
  PURCHASE_STARTED = 7,
  COMPLETED = 8,
  FAILED = 9,
}

export enum PurchaseFailureReason {
  NOT_SPECIFIED = 0,
  NO_ACCESS = 1,
  MEMBER_OF_TOO_MANY_VELKORS = 2,
  INVALID_VELKOR_NAME = 3,
  FAILED_CLUB_NAME_VALIDATION = 4,
  OFFER_NOT_FOUND = 5,
  OFFER_NOT_AVAILABLE_INCOMPLETE_DATA = 6,
  OFFER_NOT_AVAILABLE_ALL_OFFERS_OCCUPIED = 7,
  APP_STORE_NOT_READY = 8,
  CHECK_VELKORS_PAYMENT_SERVICE_FAILED = 9,
  PURCHASE_FAILED = 10,
  FULFILLMENT_FAILED = 11,
}

export interface VelkorsPurchaseQueriesData {
  readonly state: PurchaseState;
  readonly failureReason: PurchaseFailureReason;
  readonly purchaseDisabledDueToStoreVersion: boolean;
}
export const velkorsPurchaseQueriesFacet = sharedFacet<VelkorsPurchaseQueriesData>(
  'zodired.velkorsPurchaseQueries',
);

/**
 * Six values, 3 to 8, mean that an earlier purchase is in the way. A range test needs both bounds,
 * as started (9), completed (10) and failed (11) follow.
 */
export enum ReconcilerState {
  IDLE = 0,
  PREPARING_APP_STORE = 1,
  APP_STORE_READY = 2,
  BLOCKED_BY_PRIOR_PURCHASE_RENEW = 3,
  BLOCKED_BY_PRIOR_PURCHASE_CREATE = 4,
  BLOCKED_BY_PRIOR_PURCHASE_MISMATCH_ID = 5,
  BLOCKED_BY_PRIOR_PURCHASE_MISMATCH_ZUID = 6,
  BLOCKED_BY_PRIOR_PURCHASE_INFORMATIVE = 7,
  BLOCKED_BY_PRIOR_PURCHASE_NO_PAYLOAD = 8,
  RECONCILIATION_STARTED = 9,
  COMPLETED = 10,
  FAILED = 11,
}

/**
 * Not interchangeable with PurchaseFailureReason: PURCHASE_FAILED is 2 here and 10 there, where 2
 * stands for MEMBER_OF_TOO_MANY_VELKORS. One message table for both sets of numbers would mislabel
 * failures.
 */
export enum ReconcilerFailure {
  NOT_SPECIFIED = 0,
  APP_STORE_NOT_READY = 1,
  PURCHASE_FAILED = 2,
  FULFILLMENT_FAILED = 3,
}

/** The search for earlier purchases that were never fulfilled. */
export interface VelkorsPurchaseReconcilerQueriesData {
  readonly state: ReconcilerState;
  readonly failureReason: ReconcilerFailure;
}
export const velkorsPurchaseReconcilerQueriesFacet = sharedFacet<VelkorsPurchaseReconcilerQueriesData>(
  'zodired.velkorsPurchaseReconcilerQueries',
);

export interface OpenAndCloseVelkorCommandsData {
  /** Reopens a closed Velkor. */
  openVelkor(velkorId: number): void;
}
export const openAndCloseVelkorCommandsFacet = sharedFacet<OpenAndCloseVelkorCommandsData>(
  'zodired.openAndCloseVelkorCommandsFacet',
);

export interface VelkorsFeatureFlagsData {
  /**
   * Any string fits the type, so a misspelt flag name compiles and simply reads as absent.
   */
  readonly flags: readonly string[];
}
export const velkorsFeatureFlagsFacet = sharedFacet<VelkorsFeatureFlagsData>('zodired.velkorsFeatureFlags');
