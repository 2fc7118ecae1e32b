/*
 * Describes the services that the runtime offers to the UI: navigation, translation, screen
 * layout, input, device state, speech, sound and telemetry. Each record is bound to a facet name,
 * and the type argument is erased at runtime, so it has to agree with what is delivered under that
 * name. Some records, such as the safe zone, only report state; others, such as the router, also
 * carry methods that are called on the delivered value. The enums are numeric, and those numbers
 * are what the records contain, so renumbering a member changes the meaning of delivered values.
 */
import { sharedFacet } from '../facets/sharedFacets';
import type { InputMethod, KeyboardGamepadMapType, Platform } from './deviceEnums';
import type { TrackedOptionName } from './enums';

export interface HistoryEntry {
  pathname: string;
  search: string;
  hash: string;
  state: unknown;
}

export interface RouterHistory {
  length: number;
  action: string;
  /** Oldest first; the last entry is the current location. */
  list: readonly HistoryEntry[];
}

export interface RouterApi {
  push(path: string): void;
  /**
   * Puts the new location in place of the current one, where `push` adds an entry, so going back
   * afterwards does not return to the location that was replaced.
   */
  replace(path: string): void;
  goBack(): void;
  go(delta: number): void;
}

export interface RouterData {
  /**
   * State and navigation share one object. With three entries in `history.list` the current
   * location is at index 2, and `history.push` is called on that same object.
   */
  readonly history: RouterHistory & RouterApi;
}
export const routerFacet = sharedFacet<RouterData>('core.router');

export interface LocaleData {
  /** Such as "en-US". */
  locale: string;
  /**
   * May answer null or undefined, so a caller needs a fallback for a key without a text.
   */
  translate(key: string): string | null | undefined;
  /**
   * Parameters are strings, so numbers have to be turned into text before the call.
   */
  translateWithParameters(key: string, params: readonly string[]): string | null | undefined;
  formatDate(date: number): string;
  getHowLongAgoAsString(date: number): string;
}
export const localeFacet = sharedFacet<LocaleData>('core.locale');

export interface AnimationData {
  readonly screenAnimationEnabled: boolean;
}
export const animationFacet = sharedFacet<AnimationData>('core.animation');

export interface CustomScalingData {
  /** Takes the place of the page's own scaling mode. */
  readonly scalingModeOverride?: string | null;
  readonly fixedGuiScaleModifier: number;
  /**
   * Absent, null and false are different answers here; a truthiness test would merge them.
   */
  readonly guiAccessibilityScaling?: boolean | null;
}
export const customScalingFacet = sharedFacet<CustomScalingData>('core.customScaling');

export interface SafeZoneData {
  /** Share of the screen width inside the safe zone. */
  readonly safeAreaX: number;
  readonly safeAreaY: number;
  /** Shift of the safe zone as a share of the screen width. */
  readonly screenPositionX: number;
  readonly screenPositionY: number;
}
export const safeZoneFacet = sharedFacet<SafeZoneData>('core.safeZone');

export enum SplitScreenDirection {
  /** Viewports stacked one above the other. */
  HORIZONTAL = 0,
  VERTICAL = 1,
}

export interface SplitScreenData {
  readonly numActivePlayers: number;
  readonly splitScreenDirection: SplitScreenDirection;
  /** Index of the viewport of this page. */
  readonly splitScreenPosition: number;
  readonly isPrimaryUser: boolean;
}
export const splitScreenFacet = sharedFacet<SplitScreenData>('core.splitScreen');

export interface InputData {
  readonly currentInputType: InputMethod;
  readonly swapABButtons: boolean;
  readonly swapXYButtons: boolean;
  readonly enableControllerHints: boolean;
  readonly keyboardType: KeyboardGamepadMapType;
}
export const inputFacet = sharedFacet<InputData>('core.input');

export enum StorageType {
  NONE = 0,
  EXTERNAL = 1,
  APPDATA = 2,
}

export enum MultiplayerService {
  /**
   * Lies below the other members, which start at 0. ZellLive is therefore falsy, so test for a
   * service by comparing with Undefined, not by truthiness.
   */
  Undefined = -1,
  ZellLive = 0,
  Nintendo = 1,
  AdHoc = 2,
  Playstation = 3,
  YKS = 4,
  Mock = 5,
}

export interface DeviceInformationData {
  readonly platform: Platform;
  readonly inputMethods: readonly InputMethod[];
  readonly isOnline: boolean;
  readonly isLANAllowed: boolean;
  readonly isStorageLow: boolean;
  readonly isStorageFull: boolean;
  readonly storageType: StorageType;
  /** Whether the three sizes below hold; without it only `isStorageFull` tells. */
  readonly supportsSizeQuery: boolean;
  readonly storageSize: number;
  readonly storageUsed: number;
  /** Display text. */
  readonly storageAvailableSize: string;
  readonly supportsManualAddedServers: boolean;
  readonly onlyCellularAvailable: boolean;
  readonly showCellularDataFee: boolean;
  readonly activeMultiplayerServiceIds: readonly MultiplayerService[];
  readonly guiScaleModifier: number;
  readonly pixelsPerMillimeter: number;
}
export const deviceInformationFacet = sharedFacet<DeviceInformationData>('core.deviceInformation');

export interface FeatureFlagsData {
  /** Names of the active features. */
  readonly flags: readonly string[];
}
export const featureFlagsFacet = sharedFacet<FeatureFlagsData>('core.featureFlags');

/** Bit flags; the reader applies the profanity filter of each scope that is set. */
export enum NarrationScope {
  NONE = 0,
  UI_FRONT_END = 1,
  UI_IN_GAME = 2,
  /**
   * Both UI bits together: 1 | 2 = 3. A test of `scope & ALL_UI` is therefore nonzero when either
   * one is set.
   */
  ALL_UI = 3,
  IN_GAME_CHAT = 4,
  IN_GAME_ITEMS = 8,
  IN_GAME_NAME = 16,
  /**
   * The five single bits together: 1 + 2 + 4 + 8 + 16 = 31. Another scope would take the next free
   * bit, 32, and this total would have to grow to 63.
   */
  ALL = 31,
}

export interface ScreenReaderOptions {
  /**
   * A required literal, so each caller that builds the options has to include it.
   */
  readonly __Type: 'core.screenReaderOptions';
  readonly canBeInterrupted: boolean;
  readonly isRequired: boolean;
  readonly shouldPlayInBackground: boolean;
  readonly shouldPlayWhenPlatformTTSEnabled: boolean;
}

export interface ScreenReaderData {
  readonly isUITextToSpeechEnabled: boolean;
  readonly isIdle: boolean;
  /**
   * Scopes can be joined with `|`: UI_IN_GAME and IN_GAME_CHAT give 2 | 4 = 6, which sets both
   * bits.
   */
  read(text: string, scope: NarrationScope, options: ScreenReaderOptions): void;
  /** Stops speaking and drops what is pending. */
  clear(): void;
}
export const screenReaderFacet = sharedFacet<ScreenReaderData>('core.screenReader');

export interface SoundData {
  /** Volume and pitch are factors; answers the id of the playing sound. */
  play(name: string, volume: number, pitch: number): number;
  /**
   * Takes the id that `play` returned, not the name of the sound, so a caller that wants to check
   * or fade a sound later has to keep that id.
   */
  isPlaying(id: number): boolean;
  fadeOut(id: number, time: number): void;
}
export const soundFacet = sharedFacet<SoundData>('core.sound');

export enum PrivacyTag {
  NotSet = 0,
  NotUsedByYks = 1,
  AccessControlData = 2,
  CustomerContent = 3,
  EUII = 4,
  SupportData = 5,
  Feedback = 6,
  AccountData = 7,
  PublicPersonalData = 8,
  EUPI = 9,
  OII = 10,
  SystemMetadata = 11,
  PublicNonPersonalData = 12,
}

export enum AggregationType {
  Increment = 0,
  Sum = 1,
  Min = 2,
  Max = 3,
  Average = 4,
  Latest = 5,
}

export interface TelemetryProperty {
  /**
   * Sets a property apart from a measurement at runtime, where the types themselves are gone.
   * Property values may also be text or booleans and need a privacy tag; a measurement is a number
   * with its way of aggregation.
   */
  readonly __Type: 'EventProperty';
  readonly value: string | number | boolean;
  readonly privacyTag: PrivacyTag;
}

export interface TelemetryMeasurement {
  readonly __Type: 'EventMeasurement';
  readonly value: number;
  readonly aggregationType: AggregationType;
}

export type TelemetryDetails = Readonly<Record<string, unknown>>;

export interface TelemetryData {
  /**
   * Properties are required, so an event without them still passes an empty object; measurements
   * may be left out.
   */
  fireEvent(
    name: string,
    properties: Readonly<Record<string, TelemetryProperty>>,
    measurements?: Readonly<Record<string, TelemetryMeasurement>>,
    flag?: boolean,
  ): void;
  fireEventButtonPressed(name: string, details: TelemetryDetails): void;
  fireEventModalShown(name: string, details: TelemetryDetails): void;
  /** Remembers one change of a world option until the changes are sent or discarded. */
  trackOptionChanged(name: TrackedOptionName, oldValue: unknown, newValue: unknown): void;
  /**
   * Receives no changes as arguments, so the calls of `trackOptionChanged` have to come first.
   * When the player abandons the changes, `discardTrackedOptions` keeps them out of a later event.
   */
  fireEventOptionsChanged(screen: string): void;
  discardTrackedOptions(): void;
  fireEventVelkorsStoriesOptIn(id: string, action: string, velkorId: string, isOwner: boolean): void;
}
export const telemetryFacet = sharedFacet<TelemetryData>('zodired.telemetry');
