import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { build } from 'vite';
import { ENGINE_MODULES } from './packs.mjs';

const root = fileURLToPath(new URL('../..', import.meta.url));

const alias = {
  '@brickmoor/math': join(root, 'gametests/math/index.ts'),
  '@brickmoor/zodired-data-wrapper': join(
    root,
    'gametests/module-wrappers/zodired-data-wrapper/lib-zodired/index.ts',
  ),
};

function bundle(entry, outDir, extension, sourcemap) {
  return build({
    root,
    configFile: false,
    publicDir: false,
    logLevel: 'warn',
    resolve: { alias },
    build: {
      outDir,
      emptyOutDir: false,
      minify: false,
      sourcemap,
      target: 'es2022',
      lib: { entry, formats: ['es'], fileName: (_format, name) => `${name}${extension}` },
      rolldownOptions: {
        external: ENGINE_MODULES,
        output: { chunkFileNames: `[name]${extension}` },
        // comments that name each module would depend on where the build is started
        experimental: { attachDebugInfo: 'none' },
      },
    },
  });
}

/** Bundles a pack's entry into one script. */
export const bundleScript = (folder, outDir, sourcemap) =>
  bundle({ [folder]: join(root, `gametests/${folder}/src/Main.ts`) }, outDir, '.js', sourcemap);

/** Bundles the stand-in engine for as long as the action takes, which is given its folder. */
export async function withEngine(action) {
  const folder = await mkdtemp(join(tmpdir(), 'script-engine-'));
  const engine = join(root, 'host/script-engine');
  try {
    await bundle(
      {
        server: join(engine, 'server/index.ts'),
        'server-gametest': join(engine, 'server-gametest/index.ts'),
        harness: join(engine, 'harness.ts'),
      },
      folder,
      '.mjs',
      'inline',
    );
    return await action(folder);
  } finally {
    await rm(folder, { recursive: true, force: true });
  }
}
