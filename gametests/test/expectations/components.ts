import type { Expectations } from './expectations';

export const components: Expectations = {};
