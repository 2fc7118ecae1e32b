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
  oxc: { jsx: { runtime: 'automatic', importSource: '#ui' } },
  build: { outDir, emptyOutDir: true },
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
