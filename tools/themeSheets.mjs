import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { runnerImport } from 'vite';

const source = fileURLToPath(new URL('../ui/theme/variables/themeSheets.ts', import.meta.url));
const pictures = fileURLToPath(new URL('../ui/', import.meta.url));
const { themeSheets } = (await runnerImport(source, { configFile: false, logLevel: 'warn' })).module;

/** Writes the theme's sheets and their textures beside each page and links them after the page's own sheet. */
export const themeSheetsPlugin = {
  name: 'theme-sheets',
  generateBundle() {
    for (const [fileName, text] of Object.entries(themeSheets)) {
      this.emitFile({ type: 'asset', fileName, source: text });
      // every sheet has a twin for right-to-left languages; here nothing needs mirroring
      this.emitFile({ type: 'asset', fileName: fileName.replace('.css', '.rtl.css'), source: text });
      for (const [, file] of text.matchAll(/url\("([^"]+)"\)/g))
        this.emitFile({ type: 'asset', fileName: file, source: readFileSync(`${pictures}${file}`) });
    }
  },
  transformIndexHtml: () =>
    Object.keys(themeSheets).map((fileName) => ({
      tag: 'link',
      attrs: { rel: 'stylesheet', href: `./${fileName}` },
      injectTo: 'head',
    })),
};
