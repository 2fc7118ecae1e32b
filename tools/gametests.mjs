// Builds the game-test packs and runs them in the stand-in engine: all tests, or just those named.
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { withEngine } from '../gametests/build/bundle.mjs';
import { writePacks } from '../gametests/build/index.mjs';
import { connectEngine, loadPack, structurePath } from '../gametests/build/loadPack.mjs';

const names = process.argv.slice(2);

/** As it is printed; the test's own name is enough to ask for it. */
const fullName = ({ className, testName }) => `${className}:${testName}`;
const isNamed = (name, registration) => [registration.testName, fullName(registration)].includes(name);

async function runAll(engineFolder) {
  const folders = await writePacks(join(engineFolder, 'packs'), engineFolder);
  const harness = await connectEngine(engineFolder);
  const tests = [];
  for (const folder of folders) {
    for (const registration of await loadPack(harness, folder)) tests.push({ folder, registration });
  }
  const unknown = names.filter((name) => !tests.some(({ registration }) => isNamed(name, registration)));
  if (unknown.length > 0) throw new Error(`There is no test ${unknown.join(', ')}`);

  const chosen = tests.filter(({ registration }) =>
    names.length > 0
      ? names.some((name) => isNamed(name, registration))
      : !registration.tags.includes(harness.Tags.suiteDisabled),
  );
  let failures = 0;
  for (const { folder, registration } of chosen) {
    const file = join(folder, structurePath(registration.structureName));
    const structure = harness.readStructure(await readFile(file, 'utf8'));
    const { result, message, ticks } = await harness.runTest(registration, structure, harness.gameRules);
    console.log(
      `${result.padEnd(7)} ${fullName(registration)} (${ticks} ticks)${message && `\n        ${message}`}`,
    );
    if (result !== 'success') failures += 1;
  }
  const leftOut = names.length > 0 ? 0 : tests.length - chosen.length;
  console.log(`\n${chosen.length - failures} of ${chosen.length} tests succeeded`);
  if (leftOut > 0) console.log(`${leftOut} disabled tests run only by name`);
  return failures === 0;
}

try {
  if (!(await withEngine(runAll))) process.exitCode = 1;
} catch (error) {
  console.error(error.message);
  process.exitCode = 1;
}
