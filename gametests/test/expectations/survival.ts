import type { Expectations } from './expectations';

export const survival: Expectations = {};
