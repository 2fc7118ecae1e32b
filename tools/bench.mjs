// Measures the interface in Chromium: its runtime beside hand-written code that does the same work, and its pages.
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';
import { chromium } from 'playwright';
import { build, preview } from 'vite';
import { buildPages } from './build.mjs';
import { findChromium } from './chromium.mjs';

const outDir = await mkdtemp(join(tmpdir(), 'bench-'));
const common = {
  configFile: false,
  logLevel: 'warn',
  root: fileURLToPath(new URL('../host/bench', import.meta.url)),
};
await build({
  ...common,
  oxc: { jsx: { runtime: 'automatic', importSource: '#renderer' } },
  build: {
    outDir,
    emptyOutDir: true,
    rolldownOptions: {
      input: ['index', 'kit'].map((name) => `${common.root}/${name}.html`),
      // compiled while it loads: what the work costs counts here, not what a function costs when it first runs
      output: { postBanner: '//# allFunctionsCalledOnLoad' },
    },
  },
});
await buildPages(join(outDir, 'kwui'));
// Chromium gives its fine clock (5 microseconds, else 100) only to pages that share nothing with others.
const headers = {
  'Cross-Origin-Opener-Policy': 'same-origin',
  'Cross-Origin-Embedder-Policy': 'require-corp',
};
const server = await preview({
  ...common,
  build: { outDir },
  preview: { host: '127.0.0.1', port: 0, headers },
});
const browser = await chromium.launch({
  executablePath: findChromium(),
  args: [
    '--disable-gpu',
    '--js-flags=--expose-gc',
    '--enable-precise-memory-info',
    '--disable-background-networking',
  ],
});

const MOUNTINGS = 5;
const median = (values) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];

/** Mounts each part as the first of its kind in a page, beside the same elements made by hand in another. */
async function measureFirstMountings() {
  const page = await browser.newPage();
  const devTools = await page.context().newCDPSession(page);
  const measure = async (name, written) => {
    await page.goto(`${server.resolvedUrls.local[0]}kit.html`);
    return page.evaluate((given) => window.measureMounting(...given), [name, written]);
  };
  const results = {};
  await page.goto(`${server.resolvedUrls.local[0]}kit.html`);
  for (const name of await page.evaluate(() => window.parts)) {
    const [ours, hand] = [[], []];
    for (let round = 0; round < MOUNTINGS; round += 1) {
      const { duration, written } = await measure(name);
      ours.push(duration);
      hand.push((await measure(name, written)).duration);
    }
    // as on a console
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    const { longestTask } = await measure(name);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    const [milliseconds, byHand] = [ours, hand].map(median);
    results[name] = {
      milliseconds: milliseconds.toFixed(1),
      'by hand': byHand.toFixed(1),
      times: (milliseconds / byHand).toFixed(1),
      'longest task, CPU slowed 4 times': longestTask.toFixed(0),
    };
  }
  await page.close();
  return results;
}

try {
  const page = await browser.newPage();
  page.on('pageerror', (error) => console.error(error));
  await page.goto(server.resolvedUrls.local[0]);
  const results = {};
  for (const work of await page.evaluate(() => Object.keys(window.comparisons))) {
    // a fresh page for each: what one leaves behind would slow the next
    await page.reload();
    const { ours, hand } = await page.evaluate((name) => window.comparisons[name](), work);
    results[work] = { ours: ours.toFixed(2), 'by hand': hand.toFixed(2), times: (ours / hand).toFixed(2) };
  }
  console.table(results);

  await page.reload();
  console.log('From the script of a page to its first screen, and opening the heaviest screen of the menus:');
  console.table(await page.evaluate(() => window.measurePages()));

  console.log('The first mounting of a kind in a page, until the player can use it:');
  console.table(await measureFirstMountings());

  let isMounting = true;
  const mounting = page
    .evaluate(() => window.mountDeferredRows())
    .finally(() => {
      isMounting = false;
    });
  while (isMounting) {
    await page.mouse.click(50, 50);
    await setTimeout(15);
  }
  console.log('1,000 deferred rows, mounted while the mouse is pressed (milliseconds):');
  console.table(await mounting);
} finally {
  await browser.close();
  await server.close();
  await rm(outDir, { recursive: true });
}
