import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { fileURLToPath } from 'node:url';
import { runnerImport } from 'vite';

const ui = fileURLToPath(new URL('../ui/', import.meta.url));
const importTheme = async (file) =>
  (await runnerImport(`${ui}theme/${file}`, { configFile: false, logLevel: 'warn' })).module;
const { themeSheets } = await importTheme('variables/themeSheets.ts');
const { servedStyles } = await importTheme('collections/servedStyles.ts');

/**
 * Writes the theme's sheets and their textures beside each page and links them after the page's own sheet; the rules
 * of the design tokens follow in the page itself.
 */
export const themeSheetsPlugin = {
  name: 'theme-sheets',
  generateBundle() {
    for (const [fileName, text] of Object.entries(themeSheets)) {
      this.emitFile({ type: 'asset', fileName, source: text });
      // every sheet has a twin for right-to-left languages; here nothing needs mirroring
      this.emitFile({ type: 'asset', fileName: fileName.replace('.css', '.rtl.css'), source: text });
      for (const [, file] of text.matchAll(/url\("([^"]+)"\)/g))
        this.emitFile({ type: 'asset', fileName: file, source: readFileSync(`${ui}${file}`) });
    }
  },
  transformIndexHtml: (_html, { filename }) => [
    ...Object.keys(themeSheets).map((fileName) => ({
      tag: 'link',
      attrs: { rel: 'stylesheet', href: `./${fileName}` },
      injectTo: 'head',
    })),
    ...servedStyles[basename(filename, '.html')].map(({ id, text }) => ({
      tag: 'style',
      attrs: { id },
      children: text,
      injectTo: 'head',
    })),
  ],
};
