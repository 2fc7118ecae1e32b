import { fileURLToPath } from 'node:url';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig, type Plugin } from 'vitest/config';
// @ts-expect-error plain script, also run before anything is installed
import { findChromium } from './tools/chromium.mjs';

const path = (file: string) => fileURLToPath(new URL(file, import.meta.url));

// A busy machine is no fault of the code.
const patience = { testTimeout: 30_000, hookTimeout: 60_000 };

/** The runner keeps `--maxWorkers` from projects, and a browser then opens a page for each core. */
const passOnMaxWorkers: Plugin = {
  name: 'pass-on-max-workers',
  configureVitest({ vitest, project }) {
    project.config.maxWorkers = vitest.config.maxWorkers;
  },
};

export default defineConfig({
  test: {
    // what fails, with all that it wrote, and the summary
    reporters: ['minimal'],
    projects: [
      {
        plugins: [passOnMaxWorkers],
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
