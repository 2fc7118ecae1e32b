import type { Expectations } from './expectations';

export const creatures: Expectations = {};
