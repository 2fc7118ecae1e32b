/*
 * Builds the test packs from start to finish and checks the result. buildPacks has a temporary
 * engine bundled and hands its folder to writePacks, which empties each pack's folder, fills it
 * and compares its files with the declared list. The engine's harness compiles the layouts into
 * structures, and a child process then loads the finished scripts to report the tests that they
 * register. A check that finds a mismatch throws, so a failed run can leave packs behind in the
 * output folder.
 */
import { execFile } from 'node:child_process';
import { cp, mkdir, readdir, readFile, rm, writeFile } from 'node:fs/promises';
import { dirname, join, sep } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { promisify } from 'node:util';
import { bundleScript, withEngine } from './bundle.mjs';
import { structurePath } from './loadPack.mjs';
import { PACKS } from './packs.mjs';

const root = fileURLToPath(new URL('../..', import.meta.url));

/**
 * Gives sorted paths relative to the folder, with forward slashes on every platform, so that they
 * can be compared with the contents lists. The slice drops the folder and one separator, so the
 * folder must be passed without a trailing one.
 */
async function filesIn(folder) {
  const entries = await readdir(folder, { recursive: true, withFileTypes: true });
  return entries
    .filter((entry) => entry.isFile())
    .map((entry) =>
      join(entry.parentPath, entry.name)
        .slice(folder.length + 1)
        .split(sep)
        .join('/'),
    )
    .sort();
}

const toJson = (value) => `${JSON.stringify(value, null, 2)}\n`;

async function writeStructures(folder, outDir, { parseLayout, writeStructure }) {
  const source = join(root, 'gametests', folder, 'structures');
  for (const file of await filesIn(source)) {
    const target = join(outDir, 'structures', file.replace(/\.layout$/, '.kvstructure'));
    await mkdir(dirname(target), { recursive: true });
    try {
      await writeFile(target, writeStructure(parseLayout(await readFile(join(source, file), 'utf8'))));
    } catch (error) {
      // Names the layout at fault, since an error from parsing alone would not tell which file it
      // came from.
      throw new Error(`${folder}/structures/${file}: ${error.message}`);
    }
  }
}

async function writePack({ folder, manifest, contents }, outDir, harness, sourcemap) {
  // Leftovers of an earlier build must go first: bundling does not empty its folder, and
  // checkContents would report them as unlisted.
  await rm(outDir, { recursive: true, force: true });
  await bundleScript(folder, join(outDir, 'scripts'), sourcemap);
  await cp(join(root, 'gametests', folder, 'pack_icon.png'), join(outDir, 'pack_icon.png'));
  await writeStructures(folder, outDir, harness);
  await writeFile(join(outDir, 'manifest.json'), toJson(manifest));
  // Writes the list declared in packs.mjs rather than what the folder holds; checkContents
  // compares the two afterwards.
  await writeFile(join(outDir, 'contents.json'), toJson({ content: contents.map((path) => ({ path })) }));
}

/** The contents list names every file but itself. */
export async function checkContents({ folder, contents }, outDir) {
  const files = (await filesIn(outDir)).filter((file) => file !== 'contents.json');
  const missing = contents.filter((path) => !files.includes(path));
  const unlisted = files.filter((file) => !contents.includes(file));
  if (missing.length > 0) throw new Error(`${folder} lacks ${missing.join(', ')}`);
  if (unlisted.length > 0) throw new Error(`${folder} does not list ${unlisted.join(', ')}`);
}

export function checkTests({ folder, contents, tests }, registrations) {
  for (const { className, structureName } of registrations) {
    if (!contents.includes(structurePath(structureName))) {
      throw new Error(`${folder}: a test of ${className} needs the structure "${structureName}"`);
    }
  }
  // Classes from both sides are counted. A listed class that registers nothing counts 0, and an
  // unlisted one with 3 tests fails with "has 3 tests, not 0".
  const classes = new Set([...Object.keys(tests), ...registrations.map(({ className }) => className)]);
  for (const name of classes) {
    const count = registrations.filter(({ className }) => className === name).length;
    if (count !== tests[name]) {
      throw new Error(`${folder}: ${name} has ${count} tests, not ${tests[name] ?? 0}`);
    }
  }
}

/**
 * Writes both test packs into a folder and checks that they are complete; gives each pack's own folder. Their
 * scripts can hold an 'inline' source map.
 */
export async function writePacks(outDir, engineFolder, sourcemap) {
  const harness = await import(pathToFileURL(join(engineFolder, 'harness.mjs')).href);
  const folders = PACKS.map(({ folder }) => join(outDir, folder));
  for (const [index, pack] of PACKS.entries()) {
    await writePack(pack, folders[index], harness, sourcemap);
    await checkContents(pack, folders[index]);
  }
  const lister = fileURLToPath(new URL('listTests.mjs', import.meta.url));
  const { stdout } = await promisify(execFile)(process.execPath, [lister, engineFolder, ...folders]);
  // The lister answers in the order of the folders it was given, so an index means the same pack
  // on both sides.
  for (const [index, registrations] of JSON.parse(stdout).entries()) checkTests(PACKS[index], registrations);
  return folders;
}

export const buildPacks = (outDir = join(root, 'dist')) =>
  withEngine((engineFolder) => writePacks(outDir, engineFolder));
