import type { GameVersion } from '#runtime/catalogue/gameOptions';

/** Of the game that this one stands for. */
export const version: GameVersion = { major: 1, minor: 21, patch: 0, revision: 0 };
