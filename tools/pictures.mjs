// Draws the pages' pictures from the recipes in ui/theme/pictures/ into ui/assets/.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { runnerImport } from 'vite';
import { encodeGif, encodePng } from './pictureFiles.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));

export async function writePictures() {
  const { module } = await runnerImport(`${root}ui/theme/pictures/pictures.ts`, { configFile: false, root });
  mkdirSync(`${root}ui/assets`, { recursive: true });
  const write = (name, data) => {
    const file = `${root}ui/assets/${name}`;
    let old;
    try {
      old = readFileSync(file);
    } catch {}
    if (!old?.equals(data)) writeFileSync(file, data); // an untouched file wakes no watcher
  };
  for (const [name, picture] of Object.entries(module.drawPictures()))
    write(`${name}.png`, encodePng(picture));
  for (const [name, { frames, delay }] of Object.entries(module.animations))
    write(`${name}.gif`, encodeGif(frames, delay));
}

if (process.argv[1] === fileURLToPath(import.meta.url)) await writePictures();
