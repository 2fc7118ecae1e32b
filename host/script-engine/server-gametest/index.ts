// Test packs may import these names and no others: one that the game lacks stops a whole pack from loading.
export type { GameTestSequence } from './gameTestSequence';
export { type RegistrationBuilder, register, registerAsync, Tags } from './registration';
export type { SimulatedPlayer } from './simulatedPlayer';
export type { Test } from './test';
