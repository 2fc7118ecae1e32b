import { fileURLToPath } from 'node:url';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig, type Plugin } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';
// @ts-expect-error plain script, also run before anything is installed
import { findChromium } from './tools/chromium.mjs';

const path = (file: string) => fileURLToPath(new URL(file, import.meta.url));

// A busy machine is no fault of the code.
const patience = { testTimeout: 180_000, hookTimeout: 180_000 };

/** The runner keeps `--maxWorkers` from projects, and a browser then opens a page for each core. */
const passOnMaxWorkers: Plugin = {
  name: 'pass-on-max-workers',
  configureVitest({ vitest, project }) {
    project.config.maxWorkers = vitest.config.maxWorkers;
  },
};

/** The theme names its pictures beside the page. Kept by the browser, or each test would fetch them anew. */
const pictures: Plugin = {
  name: 'pictures',
  configureServer({ middlewares }) {
    middlewares.use((request, response, next) => {
      request.url = request.url?.replace(/^\/assets\//, '/ui/assets/');
      if (/\.(gif|png)$/.test(request.url ?? '')) response.setHeader('Cache-Control', 'max-age=3600');
      next();
    });
  },
};

/** On a first run nobody knows yet which files take longest: those that open one screen after the other. */
class WholePagesFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const isFirst = ({ moduleId }: TestSpecification) => Number(moduleId.includes('/ui/menus/shell/'));
    return (await super.sort(files)).sort((a, b) => isFirst(b) - isFirst(a));
  }
}

export default defineConfig({
  test: {
    sequence: { sequencer: WholePagesFirst },
    // one page that connects later ends the whole run; the runner ignores this in a project
    browser: { connectTimeout: 300_000 },
    // what fails, with all that it wrote, and the summary; in a terminal also how far it has come
    reporters: process.stdout.isTTY ? [['default', { silent: 'passed-only' }]] : ['minimal'],
    // most tests of whole screens are slower than the usual 300 ms, and would be listed each
    slowTestThreshold: 10_000,
    projects: [
      {
        plugins: [passOnMaxWorkers, pictures],
        oxc: { jsx: { runtime: 'automatic', importSource: '#renderer' } },
        // named here, or a first run finds them late and reloads pages under running tests
        optimizeDeps: {
          include: [
            'react',
            'react/jsx-runtime',
            'react/jsx-dev-runtime',
            'react-reconciler',
            'react-reconciler/constants',
            'uqr',
          ],
        },
        test: {
          ...patience,
          name: 'ui',
          // one page for all files of a worker: each would load hundreds of modules anew
          isolate: false,
          expect: { poll: { timeout: 15_000 } },
          restoreMocks: true,
          unstubEnvs: true,
          include: ['ui/**/*.test.{ts,tsx}', 'host/ui/**/*.test.{ts,tsx}'],
          // pages find the game's engine in their global scope before their first module loads
          setupFiles: ['host/testing/freshPage.ts'],
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: { width: 1280, height: 720 },
            provider: playwright({
              launchOptions: {
                executablePath: findChromium(),
                args: [
                  '--disable-frame-rate-limit',
                  '--disable-gpu',
                  '--disable-quic',
                  '--no-first-run',
                  '--disable-background-networking',
                  '--disable-component-update',
                  '--disable-sync',
                ],
              },
            }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
      {
        resolve: {
          alias: {
            '@brickmoor/server-gametest': path('host/script-engine/server-gametest/index.ts'),
            '@brickmoor/server': path('host/script-engine/server/index.ts'),
            '@brickmoor/math': path('gametests/math/index.ts'),
            '@brickmoor/zodired-data-wrapper': path(
              'gametests/module-wrappers/zodired-data-wrapper/lib-zodired/index.ts',
            ),
          },
        },
        test: {
          ...patience,
          name: 'node',
          environment: 'node',
          include: ['gametests/**/*.test.ts', 'host/script-engine/**/*.test.ts', 'tools/**/*.test.ts'],
        },
      },
    ],
  },
});
