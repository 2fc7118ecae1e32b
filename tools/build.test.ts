import { existsSync } from 'node:fs';
import { mkdtemp, readdir, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from 'playwright';
import { preview } from 'vite';
import { afterAll, beforeAll, describe, expect, onTestFinished, test } from 'vitest';
import { buildAll } from './build.mjs';
import { findChromium } from './chromium.mjs';

/** What the language has got since the build's target, by its owner. */
const newerBuiltIns = {
  globalThis:
    'AggregateError AsyncDisposableStack DisposableStack FinalizationRegistry Float16Array Iterator SuppressedError WeakRef structuredClone',
  Array: 'fromAsync',
  'Array.prototype': 'at findLast findLastIndex toReversed toSorted toSpliced with',
  'Int8Array.__proto__.prototype': 'at findLast findLastIndex toReversed toSorted with',
  Map: 'groupBy',
  Object: 'groupBy hasOwn',
  Promise: 'any try withResolvers',
  RegExp: 'escape',
  'Set.prototype': 'difference intersection isDisjointFrom isSubsetOf isSupersetOf symmetricDifference union',
  'String.prototype': 'at isWellFormed replaceAll toWellFormed',
};

/**
 * Runs inside the browser: Playwright sends the function over as source text, so it can use its
 * argument and the page's globals, but nothing else from this module. A path is walked name by
 * name: 'Int8Array.__proto__.prototype' ends at the prototype that the typed arrays share, so one
 * deletion there reaches each kind of them.
 */
function forgetBuiltIns(builtIns: Readonly<Record<string, string>>): void {
  for (const [path, names] of Object.entries(builtIns)) {
    // biome-ignore lint/suspicious/noExplicitAny: any object of the language
    const owner = path.split('.').reduce((from, name) => from[name], globalThis as any);
    for (const name of names.split(' ')) delete owner[name];
  }
}

let folder: string;
/**
 * A function, because folder has no value until beforeAll has run.
 */
const first = () => join(folder, 'first');

beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'build-'));
  await buildAll(first());
  await buildAll(join(folder, 'second'));
}, 120_000);
afterAll(() => rm(folder, { recursive: true, force: true }));

describe.each(['index', 'gameplay'])('the page "%s"', (page) => {
  test('has one plain deferred script and its own sheet first, each sheet with a mirrored twin', async () => {
    const html = await readFile(join(first(), 'kwui', `${page}.html`), 'utf8');
    // Comparing the whole list also fails on a second script or a leftover type="module".
    expect(html.match(/<script[^>]*>/g)).toEqual([`<script defer src="./${page}.js">`]);
    // Captures the name without its ending, so "./index.css" gives "index" and the twin is looked
    // for as "index.rtl.css".
    const sheets = [...html.matchAll(/<link rel="stylesheet" href="\.\/([^"]+)\.css">/g)].map(
      ([, name]) => name,
    );
    expect(sheets[0]).toBe(page);
    for (const name of sheets) expect(existsSync(join(first(), 'kwui', `${name}.rtl.css`)), name).toBe(true);
  });

  test('is built for players, without the checks of development, and for engines without lookbehind', async () => {
    const script = await readFile(join(first(), 'kwui', `${page}.js`), 'utf8');
    // Part of a warning in React's development build; finding it means that build got into the
    // script.
    expect(script).not.toContain('Each child in a list should have a unique');
    // Matches the openings of lookbehind, "(?<=" and "(?<!", but lets named groups such as
    // "(?<year>" pass. Engines without lookbehind reject the whole script as a syntax error.
    expect(script).not.toMatch(/\(\?<[=!]/);
  });

  test('finds every picture and font that it names beside itself', async () => {
    for (const file of [
      `${page}.html`,
      `${page}.js`,
      `${page}.css`,
      `${page}.rtl.css`,
      'menus-theme.css',
      'gameplay-theme.css',
    ]) {
      const text = await readFile(join(first(), 'kwui', file), 'utf8');
      // after "../" it is the name of a source file, which only stands for an address
      const assets = new Set(text.match(/(?<!\.\.\/)assets\/[\w@.-]+\.(?:png|gif|woff2)/g));
      // Names are resolved from the folder of the page, where script and sheets lie as well.
      // Collecting the missing ones shows them together in the failure.
      const missing = [...assets].filter((asset) => !existsSync(join(first(), 'kwui', asset)));
      expect(missing, file).toEqual([]);
    }
  });
});

test('the same source gives the same bytes', async () => {
  const files = await readdir(first(), { recursive: true, withFileTypes: true });
  expect(files.length).toBeGreaterThan(0);
  for (const file of files.filter((entry) => entry.isFile())) {
    const path = join(file.parentPath, file.name);
    // Swaps the folder at the start of the path, so first/kwui/index.js is compared with
    // second/kwui/index.js.
    const again = await readFile(path.replace(first(), join(folder, 'second')));
    expect(again.equals(await readFile(path)), path).toBe(true);
  }
});

test('the stand-in game shows the pages and works with them, also in engines as old as the target', async () => {
  const server = await preview({
    configFile: false,
    root: folder,
    build: { outDir: 'first' },
    preview: { host: '127.0.0.1', port: 0 },
  });
  const browser = await chromium.launch({ executablePath: findChromium(), args: ['--disable-gpu'] });
  // Registered before the first step that may fail, so that browser and server are closed then
  // too.
  onTestFinished(async () => {
    await browser.close();
    await server.close();
  });
  const game = await browser.newPage();
  const errors: Error[] = [];
  game.on('pageerror', (error) => {
    errors.push(error);
    // what waits for the page would only tell that nothing came
    console.error(error);
  });
  // Has to come before goto: init scripts run ahead of a document's own scripts, and in the frame
  // of the page as well as in the game around it.
  await game.addInitScript(forgetBuiltIns, newerBuiltIns);
  const page = game.frameLocator('#page');

  await game.goto(`${server.resolvedUrls?.local[0]}host/`);
  // the page replaces the path that it starts with, and would replace the next one if that came first
  await page.getByText('Create new world', { exact: true }).first().waitFor();
  await game.getByRole('button', { name: '/player-banned-modal' }).click();
  await page.getByText('Your account has a temporary ban', { exact: true }).waitFor();
  await game.getByLabel('Answer at once').click();
  await game.getByRole('button', { name: 'Open the in-game page' }).click();
  await game.getByRole('button', { name: 'Die' }).click();
  await page.getByText('You died!').waitFor();
  // Checked last, so that errors raised during any of the steps above count.
  expect(errors).toEqual([]);
  // a browser of its own, while the other tests keep the machine busy
}, 90_000);
