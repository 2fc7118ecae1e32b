// Films what ui/theme/pictures/touchDemos.ts draws, into ui/theme/videos/. To be run by hand after a change there:
// the build has no browser that could do it.
import { mkdirSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { chromium } from 'playwright';
import { runnerImport } from 'vite';
import { findChromium } from './chromium.mjs';
import { encodePng } from './pictureFiles.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const folder = `${root}ui/theme/videos/`;
const FRAME_MS = 125;
/** So that the film's blurring stays smaller than a drawn pixel. */
const SCALE = 4;

/** Runs in the browser: plays the pictures on a canvas and records it. */
async function record({ addresses, frameMs, scale }) {
  const pictures = await Promise.all(
    addresses.map(async (src) => {
      const picture = Object.assign(new Image(), { src });
      await picture.decode();
      return picture;
    }),
  );
  const canvas = document.createElement('canvas');
  canvas.width = pictures[0].width * scale;
  canvas.height = pictures[0].height * scale;
  const context = canvas.getContext('2d');
  context.imageSmoothingEnabled = false;
  const show = (picture) => context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  show(pictures[0]);
  const chunks = [];
  const recorder = new MediaRecorder(canvas.captureStream(1000 / frameMs), {
    mimeType: 'video/webm;codecs=vp8',
    videoBitsPerSecond: 400_000,
  });
  recorder.ondataavailable = ({ data }) => chunks.push(data);
  const end = new Promise((resolve) => {
    recorder.onstop = resolve;
  });
  recorder.start();
  for (const picture of pictures) {
    show(picture);
    await new Promise((resolve) => setTimeout(resolve, frameMs));
  }
  recorder.stop();
  await end;
  return Array.from(new Uint8Array(await new Blob(chunks).arrayBuffer()));
}

const { module } = await runnerImport(`${root}ui/theme/pictures/touchDemos.ts`, { configFile: false, root });
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
mkdirSync(folder, { recursive: true });
for (const [name, frames] of Object.entries(module.drawTouchDemos())) {
  const addresses = frames.map((frame) => `data:image/png;base64,${encodePng(frame).toString('base64')}`);
  const film = await page.evaluate(record, { addresses, frameMs: FRAME_MS, scale: SCALE });
  writeFileSync(`${folder}${name}.webm`, Buffer.from(film));
}
await browser.close();
