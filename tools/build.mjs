// Builds everything the game takes into dist/, and the stand-in game beside it.
import { readFile, rm, writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import rtlcss from 'rtlcss';
import { build } from 'vite';
import { buildPacks } from '../gametests/build/index.mjs';
import { themeSheetsPlugin } from './themeSheets.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const pages = ['index', 'gameplay'];

// reading the theme's source leaves "development" here, and React would be built for it: twice as slow
process.env.NODE_ENV = 'production';

/** The oldest engines that run the pages, and the stand-in game around them. */
const target = 'es2020';

const common = {
  configFile: false,
  logLevel: 'warn',
  base: './',
  publicDir: false,
  envPrefix: 'VISUAL_REGRESSION_TEST', // "true" builds pages for tools that compare screenshots
  oxc: { jsx: { runtime: 'automatic', importSource: '#renderer' } },
};

/** Module scripts and CORS mode fail on `file:` addresses and in old embedded runtimes. */
const plainTags = {
  name: 'plain-tags',
  transformIndexHtml: {
    order: 'post',
    handler: (html) => html.replaceAll(' type="module" crossorigin', ' defer').replaceAll(' crossorigin', ''),
  },
};

/** One build for each page: two pages in one build would share a second script. */
async function buildPage(page, outDir) {
  await build({
    ...common,
    root: `${root}ui/pages`,
    plugins: [plainTags, themeSheetsPlugin],
    // page, script and sheets lie in one folder, so an address relative to the page serves all three
    experimental: {
      renderBuiltUrl: (file, { hostType }) =>
        hostType === 'js' ? { runtime: JSON.stringify(file) } : undefined,
    },
    build: {
      target,
      cssTarget: 'chrome89', // an older one turns logical properties into long lists of languages
      outDir,
      emptyOutDir: false,
      sourcemap: true,
      modulePreload: false,
      reportCompressedSize: false,
      chunkSizeWarningLimit: 10_000,
      assetsInlineLimit: 0, // textures are preloaded by address
      cssCodeSplit: false, // or the styles end up in the script
      rolldownOptions: {
        input: `${root}ui/pages/${page}.html`,
        output: {
          format: 'iife',
          codeSplitting: false,
          entryFileNames: `${page}.js`,
          assetFileNames: ({ names }) =>
            names[0]?.endsWith('.css') ? `${page}.css` : 'assets/[name][extname]',
        },
      },
    },
  });
  const sheet = await readFile(`${outDir}/${page}.css`, 'utf8');
  await writeFile(`${outDir}/${page}.rtl.css`, rtlcss.process(sheet));
}

export const buildPages = (outDir) => Promise.all(pages.map((page) => buildPage(page, outDir)));

async function buildHost(outDir) {
  await build({
    ...common,
    root: `${root}host/ui`,
    build: { target, outDir, emptyOutDir: false, reportCompressedSize: false },
  });
}

export async function buildAll(outDir = `${root}dist`) {
  await rm(outDir, { recursive: true, force: true });
  await Promise.all([buildPages(`${outDir}/kwui`), buildHost(`${outDir}/host`), buildPacks(outDir)]);
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  await buildAll();
  console.log('dist/ holds the pages and the test packs; README.md says what is what');
}
