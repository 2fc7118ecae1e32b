// Prints the tests that built packs register, as JSON. It has a process to itself, since a script loads once.
import { connectEngine, loadPack } from './loadPack.mjs';

const [engineFolder, ...packFolders] = process.argv.slice(2);
const harness = await connectEngine(engineFolder);
const packs = [];
for (const folder of packFolders) {
  const registrations = await loadPack(harness, folder);
  packs.push(registrations.map(({ className, structureName }) => ({ className, structureName })));
}
console.log(JSON.stringify(packs));
