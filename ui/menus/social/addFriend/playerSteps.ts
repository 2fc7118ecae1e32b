/** So many more players of a list are shown at a time. */
export const PLAYERS_PER_STEP = 5;

/** Of so many players, where the last step begins. */
export const firstOfLastStep = (count: number): number =>
  PLAYERS_PER_STEP * (Math.ceil(count / PLAYERS_PER_STEP) - 1);
