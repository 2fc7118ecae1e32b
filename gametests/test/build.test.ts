/*
 * Runs the real build into a temporary folder and tests its output along with the two checks that
 * guard it. The packs are built once into folder a, which the later tests read and must leave
 * unchanged; only the repeatability test builds again, into b.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it } from 'vitest';
// @ts-expect-error plain script, which the build runs as it is
import { buildPacks, checkContents, checkTests } from '../build/index.mjs';

const folder = mkdtempSync(join(tmpdir(), 'packs-'));
const packs = ['zq_gametest', 'zodired_gametest_v2'];

/**
 * Maps each relative path to its content, so that a missing or extra file shows as well as a
 * changed one. Base64 keeps the comparison exact for binary files.
 */
const readAll = (root: string) =>
  Object.fromEntries(
    readdirSync(root, { recursive: true, encoding: 'utf8' })
      .filter((file) => statSync(join(root, file)).isFile())
      .map((file) => [file, readFileSync(join(root, file), 'base64')]),
  );

beforeAll(async () => {
  await buildPacks(join(folder, 'a'));
});
afterAll(() => rmSync(folder, { recursive: true }));

it('gives the same bytes every time, wherever it is started', async () => {
  const startedIn = process.cwd();
  process.chdir(folder);
  // The working directory belongs to the whole process, so it is restored even when the build
  // fails, and before the folder is removed.
  await buildPacks(join(folder, 'b')).finally(() => process.chdir(startedIn));
  expect(readAll(join(folder, 'b'))).toEqual(readAll(join(folder, 'a')));
});

it.each(packs)('%s imports nothing but the two modules of the engine', (pack) => {
  const script = readFileSync(join(folder, 'a', pack, `scripts/${pack}.js`), 'utf8');
  const modules = [...script.matchAll(/^import .*?from "(.+)";/gm)].map(([, name]) => name);
  // Guards the next check, which an empty list would pass if the pattern stopped matching the
  // bundler's output.
  expect(modules).not.toEqual([]);
  // The engine's names are the actual value here, so a script may import just one of them but
  // nothing further.
  expect(['@brickmoor/server', '@brickmoor/server-gametest']).toEqual(expect.arrayContaining(modules));
});

it('refuses files that are not listed, and listed files that are not there', async () => {
  const pack = join(folder, 'a', 'zq_gametest');
  const contents = readdirSync(pack, { recursive: true, encoding: 'utf8' }).filter(
    (file) => file !== 'contents.json' && statSync(join(pack, file)).isFile(),
  );
  // The list is read from the folder itself and must pass; dropping one name or adding x then
  // breaks one direction each.
  await expect(checkContents({ folder: 'p', contents }, pack)).resolves.toBeUndefined();
  await expect(checkContents({ folder: 'p', contents: contents.slice(1) }, pack)).rejects.toThrow(
    'does not list',
  );
  await expect(checkContents({ folder: 'p', contents: [...contents, 'x'] }, pack)).rejects.toThrow('lacks x');
});

it('refuses a test whose structure is not there, and tests that are missing', () => {
  // "a/b:c" leads to structures/a/b/c.kvstructure, which is listed, while "a:c" leads to
  // structures/a/c.kvstructure, which is not.
  const pack = { folder: 'p', contents: ['structures/a/b/c.kvstructure'], tests: { t: 1 } };
  expect(() => checkTests(pack, [{ className: 't', structureName: 'a/b:c' }])).not.toThrow();
  expect(() => checkTests(pack, [{ className: 't', structureName: 'a:c' }])).toThrow('"a:c"');
  expect(() => checkTests(pack, [])).toThrow('t has 0 tests, not 1');
});
