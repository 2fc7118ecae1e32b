import { accessSync, constants } from 'node:fs';
import { createRequire } from 'node:module';
import { delimiter, join } from 'node:path';

const { env } = process;

const commands = ['chromium', 'chromium-browser', 'google-chrome', 'microsoft-edge'];

/** Where macOS and Windows keep Chrome and Edge. */
const applications = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Microsoft Edge.app/Contents/MacOS/Microsoft Edge',
  ...[env.LOCALAPPDATA, env.PROGRAMFILES, env['PROGRAMFILES(X86)']]
    .filter(Boolean)
    .flatMap((folder) => [
      `${folder}\\Google\\Chrome\\Application\\chrome.exe`,
      `${folder}\\Microsoft\\Edge\\Application\\msedge.exe`,
    ]),
];

function isProgram(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** The one that `playwright install` puts into the user's own folder. */
function findPlaywrightChromium() {
  try {
    const path = createRequire(import.meta.url)('playwright').chromium.executablePath();
    return isProgram(path) ? path : undefined;
  } catch {
    return undefined;
  }
}

/** Full path of a Chromium, Chrome or Edge: the CHROMIUM setting, or the first that is installed. */
export function findChromium() {
  const folders = (env.PATH ?? '').split(delimiter);
  return (
    env.CHROMIUM ||
    commands.flatMap((name) => folders.map((folder) => join(folder, name))).find(isProgram) ||
    applications.find(isProgram) ||
    findPlaywrightChromium()
  );
}
