// Builds the game-test packs and runs them in the stand-in engine: all tests, or just the tests and classes named.
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { setImmediate } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';
import { withEngine } from '../gametests/build/bundle.mjs';
import { writePacks } from '../gametests/build/index.mjs';
import { connectEngine, loadPack, structurePath } from '../gametests/build/loadPack.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
/**
 * Each may be a test, a class or both joined, as isNamed accepts.
 */
const names = process.argv.slice(2);

/**
 * The form in which results are printed, so a name from the "Failed:" line can be passed back as
 * an argument.
 */
const fullName = ({ className, testName }) => `${className}:${testName}`;
const isNamed = (name, registration) =>
  [registration.testName, registration.className, fullName(registration)].includes(name);

/** Where an error was raised, the innermost place first, without the test framework's own steps. */
const placesOf = (error) =>
  String(error?.stack)
    .split('\n')
    .filter((line) => line.includes('.ts:') && !line.includes('server-gametest'))
    .map((line) => line.trim().replace(root, ''));

/** Errors of promises that nobody awaits. */
const strayErrors = [];
// Without a listener Node would end the process at the first such error, and the remaining tests
// with it.
process.on('unhandledRejection', (error) => strayErrors.push(error));

/** Whatever goes wrong is the test's failure, so that the others still run. */
async function run({ folder, registration }, harness) {
  try {
    const file = join(folder, structurePath(registration.structureName));
    const structure = harness.readStructure(await readFile(file, 'utf8'));
    const outcome = await harness.runTest(registration, structure, harness.gameRules);
    // Node reports unhandled rejections after the current work is done. Waiting one turn lets
    // those of this test arrive before the next one starts.
    await setImmediate();
    // Empties the list while taking the first error, so that none is blamed on a later test.
    const [strayError] = strayErrors.splice(0);
    if (strayError !== undefined) throw strayError;
    return outcome;
  } catch (error) {
    // Has the fields that runAll reads from an outcome, with no ticks counted.
    return { result: 'failure', message: String(error), error, ticks: 0 };
  }
}

async function runAll(engineFolder) {
  // Makes stack traces name the TypeScript sources; placesOf keeps just the lines with ".ts:".
  process.setSourceMapsEnabled(true);
  const folders = await writePacks(join(engineFolder, 'packs'), engineFolder, 'inline');
  const harness = await connectEngine(engineFolder);
  const tests = [];
  for (const folder of folders) {
    for (const registration of await loadPack(harness, folder)) tests.push({ folder, registration });
  }
  // Checked before anything runs, so a mistyped name stops with an error instead of quietly
  // choosing fewer tests.
  const unknown = names.filter((name) => !tests.some(({ registration }) => isNamed(name, registration)));
  if (unknown.length > 0) throw new Error(`There is no test or class ${unknown.join(', ')}`);

  // Naming a disabled test, or its class, runs it; without names the disabled ones are left out.
  const chosen = tests.filter(({ registration }) =>
    names.length > 0
      ? names.some((name) => isNamed(name, registration))
      : !registration.tags.includes(harness.Tags.suiteDisabled),
  );
  const failed = [];
  for (const test of chosen) {
    const name = fullName(test.registration);
    const { result, message, ticks, error } = await run(test, harness);
    console.log(`${result.padEnd(7)} ${name} (${ticks} ticks)`);
    if (result === 'success') continue;
    failed.push(name);
    // A failure without an error adds no places, as its stack reads "undefined" and is filtered
    // out.
    for (const line of [message, ...placesOf(error)]) if (line !== '') console.log(`        ${line}`);
  }
  // With 40 tests of which 3 are disabled, a run without names reports 3; a run by name reports
  // none.
  const leftOut = names.length > 0 ? 0 : tests.length - chosen.length;
  console.log(`\n${chosen.length - failed.length} of ${chosen.length} tests succeeded`);
  if (failed.length > 0) console.log(`Failed: ${failed.join(' ')}`);
  if (leftOut > 0) console.log(`${leftOut} disabled tests run only by name`);
  return failed.length === 0;
}

try {
  // A failed test and a failed build both end in exit code 1. Setting the code, not calling exit,
  // lets pending output finish.
  if (!(await withEngine(runAll))) process.exitCode = 1;
} catch (error) {
  console.error(error.message);
  process.exitCode = 1;
}
