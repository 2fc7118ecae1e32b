import { existsSync } from 'node:fs';
import { mkdtemp, readdir, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { buildAll } from './build.mjs';

let folder: string;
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
    expect(html.match(/<script[^>]*>/g)).toEqual([`<script defer src="./${page}.js">`]);
    const sheets = [...html.matchAll(/<link rel="stylesheet" href="\.\/([^"]+)\.css">/g)].map(
      ([, name]) => name,
    );
    expect(sheets[0]).toBe(page);
    for (const name of sheets) expect(existsSync(join(first(), 'kwui', `${name}.rtl.css`)), name).toBe(true);
  });

  test('finds every picture and font that it names beside itself', async () => {
    for (const file of [
      `${page}.js`,
      `${page}.css`,
      `${page}.rtl.css`,
      'menus-theme.css',
      'gameplay-theme.css',
    ]) {
      const text = await readFile(join(first(), 'kwui', file), 'utf8');
      const assets = new Set(text.match(/assets\/[\w@.-]+\.(?:png|gif|woff2)/g));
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
    const again = await readFile(path.replace(first(), join(folder, 'second')));
    expect(again.equals(await readFile(path)), path).toBe(true);
  }
});
