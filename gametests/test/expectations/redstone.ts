import type { Expectations } from './expectations';

export const redstone: Expectations = {};
