import { sharedFacet } from '../facets/sharedFacets';
import type { TechStack, TechStackScreen } from './enums';

export enum TouchControlScheme {
  TOUCH = 0,
  CROSSHAIR = 1,
  CLASSIC = 2,
}

export interface OptionsData {
  /** Written true just before a join or download that the player allowed over mobile data. */
  useMobileDataOnce: boolean;
  /** In chunks. */
  renderDistance: number;
  /** The recommended distance. */
  readonly defaultRenderDistance: number;
  showRenderDistanceWarningModal: boolean;
  touchControlScheme: TouchControlScheme;
  /** The player has not chosen a scheme yet. */
  showTouchControlSelectionScreen: boolean;
  readonly playVideoInTouchControlSelectionScreen: boolean;
}
export const optionsFacet = sharedFacet<OptionsData>('zodired.options');

export enum WorldLayoutMode {
  /** Counts as the grid. */
  Default = 0,
  List = 1,
  Grid = 2,
}

export interface ScreenSpecificOptionsData {
  playScreenWorldLayoutMode: WorldLayoutMode;
  readonly devPlayScreenHideLanWorlds: boolean;
}
export const screenSpecificOptionsFacet = sharedFacet<ScreenSpecificOptionsData>(
  'zodired.screenSpecificOptions',
);

export interface ScreenTechStackData {
  getTechStackForScreen(screen: TechStackScreen): TechStack;
  selectTechStackForScreen(screen: TechStackScreen, techStack: TechStack): void;
}
export const screenTechStackFacet = sharedFacet<ScreenTechStackData>('zodired.screenTechStack');

export interface GameVersion {
  readonly major: number;
  readonly minor: number;
  readonly patch: number;
  readonly revision: number;
  readonly isBeta?: boolean;
}

/** Negative when `a` is older, 0 when both are the same version. */
export const compareVersions = (a: GameVersion, b: GameVersion): number =>
  a.major - b.major || a.minor - b.minor || a.patch - b.patch || a.revision - b.revision;

export interface BuildSettingsData {
  readonly isDevBuild: boolean;
  readonly isBetaBuild: boolean;
  /** A beta or a preview. */
  readonly isAnyBeta: boolean;
  readonly currentGameVersion: GameVersion;
}
export const buildSettingsFacet = sharedFacet<BuildSettingsData>('zodired.buildSettings');

export interface DeveloperOptionsData {
  /** The game uses the pre-production environment of its back end. */
  readonly isNimbraPreproductionEnvironment: boolean;
  readonly isVelkorsPreproductionEnvironment: boolean;
}
export const developerOptionsFacet = sharedFacet<DeveloperOptionsData>('zodired.developerOptionsFacet');
