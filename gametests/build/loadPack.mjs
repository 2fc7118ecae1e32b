import { readFile } from 'node:fs/promises';
import { register } from 'node:module';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { ENGINE_MODULES } from './packs.mjs';

/** Answers the imports of packs' scripts with the stand-in engine, for the rest of the process. */
export function connectEngine(engineFolder) {
  const modules = Object.fromEntries(
    ENGINE_MODULES.map((name) => [
      name,
      pathToFileURL(join(engineFolder, `${name.slice('@brickmoor/'.length)}.mjs`)).href,
    ]),
  );
  const hooks = `
    const modules = ${JSON.stringify(modules)};
    export const resolve = (name, context, next) =>
      modules[name] ? { url: modules[name], format: 'module', shortCircuit: true } : next(name, context);
    export const load = (url, context, next) =>
      next(url, url.endsWith('?pack') ? { ...context, format: 'module' } : context);
  `;
  register(`data:text/javascript,${encodeURIComponent(hooks)}`);
  return import(pathToFileURL(join(engineFolder, 'harness.mjs')).href);
}

/** Runs a built pack's script and gives the tests that it registers. */
export async function loadPack(harness, packFolder) {
  const { modules } = JSON.parse(await readFile(join(packFolder, 'manifest.json'), 'utf8'));
  await import(`${pathToFileURL(join(packFolder, modules[0].entry)).href}?pack`);
  return harness.takeRegistrations();
}

/** The pack's file that a structure name refers to. */
export function structurePath(structureName) {
  const [folder, file] = structureName.split(':');
  return `structures/${folder}/${file}.kvstructure`;
}
