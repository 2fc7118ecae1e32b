import type { GameMode } from '#runtime/catalogue/enums';
import type { Difficulty } from '#runtime/catalogue/worldCreation';

/** Which screens a new player sees is being tried out. */
export enum NewPlayerPathVariant {
  NoSignInScreen = 'zodired.ab.newPlayerPathV3.B.noSignInScreen',
  AllScreens = 'zodired.ab.newPlayerPathV3.C.allScreens',
  NoControlScreen = 'zodired.ab.newPlayerPathV3.D.noControlScreen',
  None = 'no-variant',
}
const { NoSignInScreen, AllScreens, NoControlScreen, None } = NewPlayerPathVariant;

/** The first that the game lists decides. */
export const findVariant = (flags: readonly string[]): NewPlayerPathVariant =>
  [NoSignInScreen, AllScreens, NoControlScreen].find((flag) => flags.includes(flag)) ?? None;

/** The path of a step, which carries what the player has chosen before it. */
type StepPath = (mode: GameMode, difficulty: Difficulty) => string;

export const difficultyPath = '/new-player-path/survival/difficulty';
export const characterSelectorPath: StepPath = (mode, difficulty) =>
  `/new-player-path/character-selector/${mode}/${difficulty}`;
const touchControlSelectionPath: StepPath = (mode, difficulty) =>
  `/new-player-path/${mode}/${difficulty}/touch-control-selection`;
const signInStepPath: StepPath = (mode, difficulty) => `/new-player-path/sign-in/${mode}/${difficulty}`;
const summaryPath: StepPath = (mode, difficulty) => `/new-player-path/summary/${mode}/${difficulty}`;

interface Player {
  isSignedIn: boolean;
  needsTouchControls: boolean;
}

/** A path, or the end of all steps: the world is made and starts. */
type Target = StepPath | 'world';
type Follower = (player: Player) => Target;

const always =
  (target: Target): Follower =>
  () =>
    target;
const afterTouchControls =
  (target: Target): Follower =>
  ({ needsTouchControls }) =>
    needsTouchControls ? touchControlSelectionPath : target;

/** What follows a step, by variant; where nothing stands, the variant has no such step. */
const followers = {
  worldChoice: {
    [NoSignInScreen]: always(characterSelectorPath),
    [AllScreens]: ({ isSignedIn }) => (isSignedIn ? characterSelectorPath : signInStepPath),
    [NoControlScreen]: always(characterSelectorPath),
    [None]: afterTouchControls('world'),
  },
  characterSelector: {
    [NoSignInScreen]: afterTouchControls(summaryPath),
    [AllScreens]: afterTouchControls(summaryPath),
    [NoControlScreen]: always(summaryPath),
  },
  touchControls: {
    [NoSignInScreen]: always(summaryPath),
    [AllScreens]: always(summaryPath),
    [NoControlScreen]: always(summaryPath),
    [None]: always('world'),
  },
  skippedTouchControls: {
    [NoSignInScreen]: always(summaryPath),
    [AllScreens]: always(summaryPath),
  },
} satisfies Record<string, { [variant in NewPlayerPathVariant]?: Follower }>;

export type Step = keyof typeof followers;

export function findNextStep(step: Step, variant: NewPlayerPathVariant, player: Player): Target | undefined {
  const byVariant: { [variant in NewPlayerPathVariant]?: Follower } = followers[step];
  return byVariant[variant]?.(player);
}
