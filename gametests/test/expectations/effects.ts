import type { Expectations } from './expectations';

export const effects: Expectations = {};
