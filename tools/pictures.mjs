// Draws the pages' pictures from the recipes in ui/theme/pictures/ into ui/assets/.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { encodeGif, encodePng } from './pictureFiles.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const folder = `${root}ui/assets/`;
const stamp = `${folder}.drawn`;

/** Of all that the pictures are drawn from. */
function hashRecipes() {
  const hash = createHash('sha256');
  const files = readdirSync(`${root}ui/theme`, { recursive: true }).filter((name) =>
    /\.(ts|txt)$/.test(name),
  );
  for (const name of files.sort()) hash.update(name).update(readFileSync(`${root}ui/theme/${name}`));
  for (const name of ['tools/pictures.mjs', 'tools/pictureFiles.mjs', 'ui/runtime/catalogue/helpPages.ts'])
    hash.update(readFileSync(root + name));
  return hash.digest('hex');
}

export async function writePictures() {
  const recipes = hashRecipes();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === recipes) return;
  const { runnerImport } = await import('vite'); // only now: most runs have nothing to draw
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
  writeFileSync(stamp, recipes); // last, so that a broken run is repeated
}

if (process.argv[1] === fileURLToPath(import.meta.url)) await writePictures();
