import { controlGroup } from './controls';
import { connectDevices } from './devices';
import { GameEngine } from './gameEngine';
import { showOwnScreens } from './ownScreens';
import { showPage } from './pageFrame';
import { serviceControls } from './serviceControls';
import { everything } from './world/everything';
import { WORLD_PATH } from './world/gameplay';
import { World } from './world/world';

const LONGEST_LOG = 300;
const byId = (id: string) => document.getElementById(id) as HTMLElement;

/** Names only: values hold invite codes, ids and handles. */
function log(kind: 'page' | 'game' | 'said', text: string): void {
  const list = byId('events');
  const line = list.insertBefore(document.createElement('li'), list.firstChild);
  line.className = kind;
  line.textContent = text;
  if (list.childElementCount > LONGEST_LOG) list.lastElementChild?.remove();
}

const nameOf = (name: string, [first]: readonly unknown[]) =>
  name.startsWith('facet:') && typeof first === 'string' ? `${name} ${first}` : name;

/** A new game for each page: nothing of the last one is left. */
async function play(page: string): Promise<void> {
  const engine = new GameEngine();
  engine.watch = ({ from, name, args }) =>
    log(from, from === 'page' ? `→ ${nameOf(name, args)}` : `← ${name}`);
  const world = new World(engine);
  const { values, commands, controls, screens } = everything(world, engine, {
    spoken: (text) => log('said', `“${text}”`),
    played: (sound) => log('said', `♪ ${sound}`),
    telemetry: (event) => log('said', `telemetry: ${event}`),
  });
  world.start(values);
  if (page === 'gameplay') world.read('core.router').history.replace(WORLD_PATH);
  showOwnScreens(byId('own-screen'), world, screens);
  byId('controls').replaceChildren(
    controlGroup('Page', [
      { label: 'Open the menus', click: () => void play('index') },
      { label: 'Open the in-game page', click: () => void play('gameplay') },
      {
        label: 'Answer at once',
        toggle: (on) => {
          engine.answersLater = !on;
        },
      },
    ]),
    controlGroup('Device and settings', serviceControls(world)),
    ...controls[page === 'gameplay' ? 'gameplay' : 'menus'],
  );
  connectDevices(
    await showPage(byId('page') as HTMLIFrameElement, page, { engine, __commands__: commands }),
    engine,
    world,
  );
}

void play(new URLSearchParams(location.search).get('page') ?? 'gameplay');
