// Makes a clone ready to run: plain Node, no dependencies. Does next to nothing when all is there.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { findChromium } from './chromium.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const stamp = `${root}node_modules/.installed`;

function run(command, args, env = {}) {
  console.log(`> ${command} ${args.join(' ')}`);
  const { status, error } = spawnSync(command, args, {
    cwd: root,
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...process.env, ...env },
    shell: process.platform === 'win32',
  });
  return !error && status === 0;
}

function read(path) {
  try {
    return readFileSync(path, 'utf8');
  } catch {
    return '';
  }
}

// The hash, not the time: git gives every checkout new times. Written last, so a broken install is redone.
const wanted = createHash('sha256')
  .update(read(`${root}package-lock.json`))
  .digest('hex');
if (read(stamp) !== wanted) {
  if (!run('npm', ['ci', '--include=dev', '--prefer-offline'])) process.exit(1);
  writeFileSync(stamp, wanted);
}

// only now: it needs what was just installed
const { writePictures } = await import('./pictures.mjs');
await writePictures();

if (process.argv.includes('--browser') && !findChromium()) {
  const apt = ['-o', 'DPkg::Lock::Timeout=300'];
  const installed =
    (process.getuid?.() === 0 &&
      run('apt-get', [...apt, 'update']) &&
      run('apt-get', [...apt, 'install', '-y', '--no-install-recommends', 'chromium'], {
        DEBIAN_FRONTEND: 'noninteractive',
      })) ||
    run('npx', ['playwright', 'install', 'chromium']);
  if (!installed || !findChromium()) {
    console.error('The tests need Chromium: install it, or set CHROMIUM to the full path of one.');
    process.exit(1);
  }
}
