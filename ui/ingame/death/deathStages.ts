/** What the player sees from death to life, or to the way out of the world. */
export enum DeathScreenStage {
  Start = 0,
  ImmediateRespawnInitialWait = 1,
  OverlayStart = 2,
  ContentPrompt = 3,
  ContentButton = 4,
  ContentEnd = 5,
  Respawning = 6,
  ExitingWorld = 7,
  End = 8,
  Hidden = 9,
  /** The game menu is open over the screen. */
  Background = 10,
  /** Back from the game menu: all is there at once. */
  ContentButtonInstant = 11,
}

const {
  Start,
  ImmediateRespawnInitialWait,
  OverlayStart,
  ContentPrompt,
  ContentButton,
  ContentEnd,
  Respawning,
  ExitingWorld,
  End,
  Background,
  ContentButtonInstant,
} = DeathScreenStage;

interface StageStep {
  next: DeathScreenStage;
  /** Absent: at once. */
  afterMs?: number;
}

/** Where a stage leads by itself; nowhere if it waits for the player or the game. */
export function stepFrom(
  stage: DeathScreenStage,
  isRespawnImmediate: boolean,
  isAnimated: boolean,
): StageStep | undefined {
  switch (stage) {
    case Start:
      return isRespawnImmediate ? { next: ImmediateRespawnInitialWait } : { next: OverlayStart, afterMs: 0 };
    case OverlayStart:
      return isAnimated ? { next: ContentPrompt, afterMs: 500 } : { next: ContentPrompt };
    case ContentPrompt:
      return { next: ContentButton, afterMs: 500 };
    case ContentButtonInstant:
      return { next: ContentButton, afterMs: 0 };
    case ImmediateRespawnInitialWait:
    case ContentEnd:
      return { next: Respawning, afterMs: 500 };
    default:
      return undefined;
  }
}

const partStages = {
  overlay: [
    OverlayStart,
    ContentPrompt,
    ContentButton,
    ContentButtonInstant,
    ContentEnd,
    Respawning,
    ExitingWorld,
    Background,
  ],
  message: [ContentPrompt, ContentButton, ContentButtonInstant],
  buttons: [ContentButton, ContentButtonInstant],
  spinner: [Respawning, ExitingWorld],
  legend: [ContentButton],
} as const;
export type DeathScreenPart = keyof typeof partStages;

export const isPartShown = (part: DeathScreenPart, stage: DeathScreenStage): boolean =>
  (partStages[part] as readonly DeathScreenStage[]).includes(stage);

/** Longer than they are shown, so that they keep their look while they fade. */
const enabledStages: readonly DeathScreenStage[] = [ContentButton, ContentButtonInstant, ContentEnd, End];

export const areButtonsEnabled = (stage: DeathScreenStage): boolean => enabledStages.includes(stage);
