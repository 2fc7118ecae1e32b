/*
 * Types the worlds that a player can join over a network and creates the shared facets that list,
 * describe and join them. Separate facets list added servers, featured servers, LAN worlds and
 * friends' worlds; an id from one of them goes to the joiner method for that kind of world.
 * Details are loaded by id and type into a single record. Joining returns nothing and is followed
 * through task states and results, whereas editing the added servers answers directly with an
 * error or no error.
 */
import { sharedFacet } from '../facets/sharedFacets';
import type { GameMode, JoinVelkorSource, TaskState } from './enums';

/** Kind of a world that can be joined; also a segment of routes. */
export enum NetworkWorldType {
  /** A featured server. */
  ThirdParty = 0,
  /** A server that the player added. */
  External = 1,
  Velkor = 2,
  LAN = 3,
}

export enum ExternalServerError {
  NameIsEmpty = 0,
  AddressIsEmpty = 1,
  InvalidIpAddress = 2,
  InvalidPortNumber = 3,
  UnknownError = 4,
  IdNotFound = 5,
}

/** No error means success. */
type ExternalServerAnswer = ExternalServerError | null | undefined;

export interface ExternalServerWorld {
  /**
   * A number here, while joining and loading details take text: server 12 is passed to
   * joinExternalServer as "12".
   */
  readonly id: number;
  readonly name: string;
  readonly msgOfTheDay: string;
}

export interface ExternalServerWorldListData {
  readonly externalServerWorlds: readonly ExternalServerWorld[];
  /** The server that the last successful add made. */
  readonly addedServerId?: number | null;
  /**
   * Compare the answer with null and undefined. A plain truth test would take NameIsEmpty, which
   * is 0, for success. The new id is not returned; it appears in addedServerId.
   */
  addExternalServerWorld(name: string, address: string, port: number): ExternalServerAnswer;
  editExternalServerWorld(id: number, name: string, address: string, port: number): ExternalServerAnswer;
  removeExternalServerWorld(id: number): ExternalServerAnswer;
}
export const externalServerWorldListFacet = sharedFacet<ExternalServerWorldListData>(
  'zodired.externalServerWorldList',
);

export enum ThirdPartyServersStatus {
  ServersSupported = 0,
  Dov32DevBuildWarning = 1,
}

export interface ThirdPartyWorld {
  readonly id: string;
  readonly name: string;
  readonly image: string;
  readonly msgOfTheDay: string;
}

export interface ThirdPartyWorldListData {
  /**
   * May be absent, which differs from an empty list, so guard before iterating;
   * fetchThirdPartyWorldsTaskState reports on the fetch itself.
   */
  readonly thirdPartyWorlds?: readonly ThirdPartyWorld[] | null;
  readonly fetchThirdPartyWorldsTaskState: TaskState;
  readonly thirdPartyServersStatus: ThirdPartyServersStatus;
}
export const thirdPartyWorldListFacet = sharedFacet<ThirdPartyWorldListData>('zodired.thirdPartyWorldList');

export interface NetworkWorld {
  readonly id: string;
  readonly name: string;
  readonly ownerName?: string | null;
  /** The user id of the host. */
  readonly ownerId: string;
  /**
   * Check capacity for 0 before comparing: with 3 players and capacity 0, a bare playerCount >=
   * capacity would call an unlimited world full.
   */
  readonly playerCount: number;
  /** 0 for no limit. */
  readonly capacity: number;
  readonly gameMode: GameMode;
  readonly isHardcore: boolean;
  readonly friendOfFriendWorld: boolean;
}

export interface LanWorldListData {
  /**
   * May be null or undefined, unlike friendWorlds, which is typed as a list that is present even
   * when it has no entries.
   */
  readonly lanWorlds?: readonly NetworkWorld[] | null;
}
export const lanWorldListFacet = sharedFacet<LanWorldListData>('zodired.lanWorldList');

export interface FriendworldlistData {
  readonly friendWorlds: readonly NetworkWorld[];
}
export const friendworldlistFacet = sharedFacet<FriendworldlistData>('zodired.friendworldlist');

export enum PingStatus {
  Unavailable = 0,
  Low = 1,
  Medium = 2,
  High = 3,
}

export interface NetworkWorldDetails {
  /**
   * Together with type this tells which world the record describes, so a reader can compare both
   * with what it asked for.
   */
  readonly id: string;
  readonly type: NetworkWorldType;
  readonly name: string;
  readonly description: string;
  readonly imagePath: string;
  readonly address: string;
  readonly port: number;
  readonly playerCount: number;
  readonly capacity: number;
  readonly pingStatus: PingStatus;
  readonly newsTitle?: string | null;
  readonly newsDescription?: string | null;
  readonly activities: readonly {
    readonly title: string;
    readonly subtitle: string;
    readonly description: string;
    readonly imagePath: string;
  }[];
}

export interface NetworkWorldDetailsData {
  /**
   * networkDetails is typed as present at all times, so this flag, not a null check, tells whether
   * its contents can be used.
   */
  readonly hasLoadedDetails: boolean;
  readonly networkDetails: NetworkWorldDetails;
  /**
   * Needs the type as well, because the id alone doesn't say which kind of world it belongs to.
   * There is one details record, so two worlds can't be held side by side.
   */
  loadNetworkWorldDetails(serverId: string, type: NetworkWorldType): void;
}
export const networkWorldDetailsFacet = sharedFacet<NetworkWorldDetailsData>('zodired.networkWorldDetails');

export enum JoinServerResult {
  OK = 0,
  InvalidServerIdError = 1,
  InvalidUserError = 2,
  NoInternetError = 3,
  UserNeedsToBeSignedInError = 4,
  BlockedByPlatformError = 5,
  BlockedByZNTError = 6,
  BlockedByVersionError = 7,
  UserBannedError = 8,
  ThirdPartyBadIPError = 9,
  ThirdPartyNoServerOrServerLockedError = 10,
  UnknownError = 11,
}

/**
 * Numbered independently of JoinServerResult: 4 is MultiplayerPrivilegeBlocked here but
 * UserNeedsToBeSignedInError there. Pick error texts by the enum that belongs to the join, not by
 * the bare number.
 */
export enum JoinVelkorResult {
  Ok = 0,
  JoinVelkorAlreadyInProgress = 1,
  VelkorIDConversionFailed = 2,
  MissingPlatformMembership = 3,
  MultiplayerPrivilegeBlocked = 4,
  VelkorsNotInitialized = 5,
  MobileDataBlockedAndNoWifi = 6,
  InvalidCrossPlatformMultiplayerSkin = 7,
  VelkorsApiNotAvailable = 8,
  UnassignedDevVersion = 9,
  MemberOfTooManyVelkors = 10,
  CannotConnectToVelkor = 11,
  UnknownError = 12,
  TimelineRequired = 13,
}

/**
 * Each kind of join has its own state and its own clear method, so clearing must target the kind
 * that was started. Third-party, external and friend joins share the codes of JoinServerResult.
 */
export interface NetworkWorldJoinerData {
  readonly joinVelkorTaskState: TaskState;
  /**
   * Ok is 0 and so falsy, just like a missing result; compare with the enum member to recognise
   * success.
   */
  readonly joinVelkorResult?: JoinVelkorResult | null;
  joinVelkorWorld(velkorId: string, source: JoinVelkorSource): void;
  clearJoinVelkorTaskState(): void;

  readonly joinThirdPartyServerTaskState: TaskState;
  readonly joinThirdPartyServerResult?: JoinServerResult | null;
  joinThirdPartyServer(serverId: string): void;
  clearJoinThirdPartyServerTaskState(): void;

  readonly joinExternalServerTaskState: TaskState;
  readonly joinExternalServerResult?: JoinServerResult | null;
  /** Takes the number of an added server as text. */
  joinExternalServer(serverId: string): void;
  clearJoinExternalServerTaskState(): void;

  readonly joinFriendServerState: TaskState;
  readonly joinFriendServerResult?: JoinServerResult | null;
  joinFriendServer(worldId: string): void;
  clearJoinFriendServerTaskState(): void;

  /**
   * A LAN join has no result field, so a failure comes without a reason code and only this state
   * can show it.
   */
  readonly joinLANServerTaskState: TaskState;
  joinLanServer(worldId: string): void;
  clearJoinLANServerTaskState(): void;
}
export const networkWorldJoinerFacet = sharedFacet<NetworkWorldJoinerData>('zodired.networkWorldJoiner');
