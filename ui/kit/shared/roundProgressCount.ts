/** How many of the target's steps are done, for a progress from 0 to 1. */
export const roundProgressCount = (progress: number, target: number): number => Math.round(progress * target);
