import type { GameVersion } from '../../../ui/runtime/catalogue/gameOptions';

/** Of the game that this one stands for. */
export const version: GameVersion = { major: 2, minor: 4, patch: 0, revision: 0 };
