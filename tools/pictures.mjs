// Draws the pages' pictures from the recipes in ui/theme/pictures/ into ui/assets/.
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { runnerImport } from 'vite';
import { encodeGif, encodePng } from './pictureFiles.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const folder = `${root}ui/assets/`;

export async function writePictures() {
  const { module } = await runnerImport(`${root}ui/theme/pictures/pictures.ts`, { configFile: false, root });
  const files = new Map([
    ...Object.entries(module.drawPictures()).map(([name, picture]) => [`${name}.png`, encodePng(picture)]),
    ...Object.entries(module.animations).map(([name, { frames, delay }]) => [
      `${name}.gif`,
      encodeGif(frames, delay),
    ]),
  ]);
  mkdirSync(folder, { recursive: true });
  const old = readdirSync(folder);
  for (const name of old) if (!files.has(name)) rmSync(folder + name); // or its users only fail elsewhere
  for (const [name, data] of files)
    if (!old.includes(name) || !data.equals(readFileSync(folder + name))) writeFileSync(folder + name, data);
}

if (process.argv[1] === fileURLToPath(import.meta.url)) await writePictures();
