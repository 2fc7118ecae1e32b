/*
 * Builds everything first, then serves the result on this machine only, at PORT or else 5173, and
 * prints the address.
 */
import { fileURLToPath } from 'node:url';
import { preview } from 'vite';
import { buildAll } from './build.mjs';

await buildAll();
const server = await preview({
  configFile: false,
  root: fileURLToPath(new URL('..', import.meta.url)),
  preview: { port: Number(process.env.PORT ?? 5173), host: '127.0.0.1' },
});
console.log(`Brickmoor's interface in the stand-in game: ${server.resolvedUrls.local[0]}host/`);
