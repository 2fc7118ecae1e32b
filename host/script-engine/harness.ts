// What the build and the command line need of the engine, beside the two modules that scripts import.
export { gameRules } from './rules/gameRules';
export { Tags, takeRegistrations } from './server-gametest/registration';
export { runTest } from './server-gametest/runTest';
export { parseLayout } from './structures/layout';
export { readStructure, writeStructure } from './structures/structureFile';
