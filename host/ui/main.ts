import { controlGroup } from './controls';
import { connectDevices } from './devices';
import { EventLog } from './eventLog';
import { GameEngine } from './gameEngine';
import { showOwnScreens } from './ownScreens';
import { showPage } from './pageFrame';
import { serviceControls } from './serviceControls';
import { showSnackbar } from './snackbar';
import { everything } from './world/everything';
import { WORLD_PATH } from './world/gameplay';
import { World } from './world/world';

const byId = (id: string) => document.getElementById(id) as HTMLElement;

const settings = new URLSearchParams(location.search);
const isInWorld = settings.get('page') !== 'index';

/** Loads everything anew: no page or world of before goes on. */
function start(name: string, value: string): void {
  settings.set(name, value);
  location.search = settings.toString();
}

const log = new EventLog(byId('events'));
const engine = new GameEngine();
engine.watch = (event) => log.addEvent(event);
engine.answersLater = settings.get('answers') !== 'at-once';

const world = new World(engine);
const report = {
  spoken: (text: string) => log.add('said', `“${text}”`),
  played: (sound: string) => log.add('said', `♪ ${sound}`),
  telemetry: (event: string) => log.add('said', `telemetry: ${event}`),
  did: (what: string) => log.add('said', `The game ${what}`),
};
const { values, commands, controls, screens } = everything(world, engine, report, (text) =>
  showSnackbar(byId('snackbar'), text),
);
world.start(values);
if (isInWorld) world.read('core.router').history.replace(WORLD_PATH);
showOwnScreens(byId('own-screen'), world, screens);

byId('controls').replaceChildren(
  controlGroup('Page', [
    { label: 'Open the menus', click: () => start('page', 'index') },
    { label: 'Open the in-game page', click: () => start('page', 'gameplay') },
    {
      label: 'Answer at once',
      on: !engine.answersLater,
      toggle: (on) => start('answers', on ? 'at-once' : 'later'),
    },
  ]),
  controlGroup('Device and settings', serviceControls(world)),
  ...(isInWorld ? controls.gameplay : controls.menus),
);

const page = await showPage(byId('page') as HTMLIFrameElement, isInWorld ? 'gameplay' : 'index', {
  engine,
  __commands__: commands,
});
connectDevices(page, engine, world);
