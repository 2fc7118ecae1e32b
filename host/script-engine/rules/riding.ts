/*
 * Gives boats two seats and minecarts one as soon as they come into being.
 */
import type { Rule } from './rule';

const SEATS: Readonly<Record<string, number>> = { boat: 2, minecart: 1 };

export const riding: Rule = {
  entityCreated(entity) {
    const seatCount = SEATS[entity.kind];
    if (seatCount !== undefined) entity.addComponent('rideable', { seatCount });
  },
};
