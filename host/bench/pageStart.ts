import { GameEngine } from '../ui/gameEngine';
import { menusPaths } from '../ui/menusPaths';
import { showPage } from '../ui/pageFrame';
import { everything } from '../ui/world/everything';
import { World } from '../ui/world/world';
import { median } from './compare';

const ROUNDS = 15;
const silent = { spoken() {}, played() {}, telemetry() {}, did() {} };

/** Deferred scripts run in their order, so these two stand around the page's own. */
const probes = `<script>began = performance.now()</script>
<script defer src="data:text/javascript,document.body.offsetHeight;ended=performance.now()"></script>`;

/** Starts a page in a game that answers at once: its first screen stands when its script has run. */
async function startPage(name: string) {
  const engine = new GameEngine();
  engine.answersLater = false;
  const world = new World(engine);
  const { values, commands } = everything(world, engine, silent, () => {});
  world.start({ ...values, 'core.animation': { screenAnimationEnabled: false } });
  const frame = document.body.appendChild(document.createElement('iframe'));
  Object.assign(frame.style, { width: '1280px', height: '720px' });
  const page = await showPage(frame, name, { engine, __commands__: commands }, probes);
  const times = page.defaultView as unknown as { began: number; ended?: number };
  while (times.ended === undefined) await new Promise((resolve) => setTimeout(resolve, 10));
  return { duration: times.ended - times.began, page, world, end: () => frame.remove() };
}

async function measureStart(name: string): Promise<number> {
  const { duration, end } = await startPage(name);
  end();
  return duration;
}

/** The screen that keeps the page busy longest when it opens. */
async function findHeaviestScreen(): Promise<{ path: string; duration: number }> {
  const { page, world, end } = await startPage('index');
  const { history } = world.read('core.router');
  const open = (path: string): number => {
    const start = performance.now();
    history.push(path);
    page.body.getBoundingClientRect();
    const duration = performance.now() - start;
    history.goBack();
    return duration;
  };
  const screens = [...menusPaths.values()].map((path) => ({
    path,
    duration: median([open(path), open(path), open(path)]),
  }));
  end();
  return screens.reduce((heaviest, screen) => (screen.duration > heaviest.duration ? screen : heaviest));
}

/** Milliseconds, and how many times as long as the start of the in-game page. */
export async function measurePages() {
  const starts: Record<string, number[]> = { gameplay: [], index: [] };
  for (let round = 0; round < ROUNDS; round += 1)
    for (const [name, durations] of Object.entries(starts)) durations.push(await measureStart(name));
  const [gameplay = 0, menus = 0] = Object.values(starts).map(median);
  const heaviest = await findHeaviestScreen();
  const rows = {
    'in-game page': gameplay,
    'menus page': menus,
    [heaviest.path.split('?', 1)[0] ?? '']: heaviest.duration,
  };
  return Object.fromEntries(
    Object.entries(rows).map(([what, duration]) => [
      what,
      { milliseconds: duration.toFixed(1), times: (duration / gameplay).toFixed(2) },
    ]),
  );
}
