/*
 * Loads both packs and pairs each registered test with the structure it asks for. Importing a
 * pack's entry module fills a shared list of registrations, which is emptied before the next pack
 * is imported. A missing structure stops the loading with an error, so tests that use this module
 * can rely on having one.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { type Registration, takeRegistrations } from '../../host/script-engine/server-gametest/registration';
import { parseLayout } from '../../host/script-engine/structures/layout';
import type { Structure } from '../../host/script-engine/structures/structure';
import { readStructure, writeStructure } from '../../host/script-engine/structures/structureFile';

export interface GameTest {
  readonly registration: Registration;
  readonly structure: Structure;
}

/** The structures by the names that tests give them, read back from the form that the packs hold. */
function readStructures(folder: string): Map<string, Structure> {
  const root = fileURLToPath(new URL(`../${folder}/structures/`, import.meta.url));
  const files = readdirSync(root, { recursive: true, encoding: 'utf8' }).filter((file) =>
    file.endsWith('.layout'),
  );
  return new Map(
    files.map((file) => {
      // `ComponentTests/animal_pen.layout` becomes `ComponentTests:animal_pen`. Only the last
      // slash turns into a colon, and backslashes are evened out first for Windows.
      const name = file.replaceAll('\\', '/').replace(/\/([^/]+)\.layout$/, ':$1');
      // Writing and reading back sends each layout through the binary form too, so an error in
      // either direction shows up in the tests.
      return [name, readStructure(writeStructure(parseLayout(readFileSync(root + file, 'utf8'))))];
    }),
  );
}

function gameTestsOf(folder: string): GameTest[] {
  const structures = readStructures(folder);
  return takeRegistrations().map((registration) => {
    const structure = structures.get(registration.structureName);
    if (!structure) throw new Error(`${folder} has no structure "${registration.structureName}"`);
    return { registration, structure };
  });
}

// The order matters: registrations are taken right after each import, so that each pack is matched
// with its own folder.
await import('../zq_gametest/src/Main');
const firstPack = gameTestsOf('zq_gametest');
await import('../zodired_gametest_v2/src/Main');
const secondPack = gameTestsOf('zodired_gametest_v2');

/** The tests of both packs. */
export const gameTests: readonly GameTest[] = [...firstPack, ...secondPack];

/**
 * If both packs had a test of this name, the one from the first pack would be returned.
 */
export function gameTestNamed(name: string): GameTest {
  const gameTest = gameTests.find(({ registration }) => registration.testName === name);
  if (!gameTest) throw new Error(`There is no test ${name}`);
  return gameTest;
}
