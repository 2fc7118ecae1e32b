/*
 * Sets up the game's side of a page and then loads the page. The query of the address holds the
 * settings, and a change of page or of the way to answer goes through a reload. The engine comes
 * first, then the world that works on it, then the screens and controls that read the world. The
 * settings named in the query are applied to the finished controls, and only then is the page
 * loaded into its frame. What needs the page's document waits for showPage.
 */
import './builtIns';
import { circumstanceControls } from './circumstances';
import { controlGroup, element, setControl } from './controls';
import { connectDevices } from './devices';
import { endingControls } from './endingControls';
import { EventLog } from './eventLog';
import { GameEngine } from './gameEngine';
import { drawLandscape } from './landscape';
import { menusPaths } from './menusPaths';
import { showOwnScreens, showUnknownScreens, showWorld } from './ownScreens';
import { resolvePackAddresses } from './packAddresses';
import { followSplitScreen, keepKeysInPage, screenControl, showPage } from './pageFrame';
import { pathList } from './pathList';
import { featureControls, serviceControls } from './serviceControls';
import { showSnackbar } from './snackbar';
import { everything } from './world/everything';
import { World } from './world/world';
import { WORLD_PATH } from './world/worldView';

const byId = (id: string) => document.getElementById(id) as HTMLElement;

const settings = new URLSearchParams(location.search);
const isInWorld = settings.get('page') === 'gameplay';

/** Loads everything anew: no page or world of before goes on. */
function start(name: string, value: string): void {
  // Replaces this one setting; the others, such as path and set, stay in the query and apply again
  // after the reload.
  settings.set(name, value);
  location.search = settings.toString();
}

const log = new EventLog(byId('events'));
const engine = new GameEngine();
// Set before the world exists, so that the log also gets what the world sends while it starts.
engine.watch = (event) => log.addEvent(event);
// With answers=at-once the engine answers inside the page's own call; with anything else, or
// nothing, it answers from a later task.
engine.answersLater = settings.get('answers') !== 'at-once';

const world = new World(engine);
// for the console, and for scripts that play the page
Object.assign(window, { world });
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
// without it the drawer of friends says that it is still to come
world.change('core.featureFlags', (features) => {
  features.flags = [...features.flags, 'zodired.friendsDrawer'];
});
// The game's own screens, the world and the unknown paths share one element, so the latest to show
// replaces the others. A change of the history to a path without a screen of its own hides the
// element.
showOwnScreens(byId('own-screen'), world, screens);
world.onEnter = (name) => showWorld(byId('own-screen'), name);
// Replaces the entry instead of adding one, so that going back can't lead from the world to the
// entry it took the place of.
if (isInWorld) world.read('core.router').history.replace(WORLD_PATH);
else showUnknownScreens(byId('own-screen'), world, engine);

byId('game').style.backgroundImage = drawLandscape();
const open = (path: string) => world.read('core.router').history.push(path);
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
  ...(isInWorld ? [] : [pathList(menusPaths, open)]),
  controlGroup('Device and settings', [screenControl(byId('game')), ...serviceControls(world)]),
  ...(isInWorld
    ? controls.gameplay
    : [controlGroup('Circumstances', circumstanceControls(world)), endingControls(world), ...controls.menus]),
  controlGroup('Features', featureControls(world), false),
);
/**
 * Has to follow replaceChildren, since setControl looks for the controls inside that element. The
 * query may hold `set` many times; a setting for which setControl returns nothing adds nothing
 * here, and any other result becomes a line of its own.
 */
const mistakes = settings.getAll('set').flatMap((setting) => setControl(byId('controls'), setting) ?? []);
byId('beside').append(...mistakes.map((mistake) => element('p', { className: 'mistake' }, mistake)));
// Mistakes outweigh `bare`: a setting that failed would otherwise go unnoticed behind the hidden
// panel.
byId('beside').hidden = settings.has('bare') && mistakes.length === 0;
const path = settings.get('path');
// Comes after the settings, so that the screen opens in the circumstances they made, and before
// the page loads, so that the page finds the path in its history.
if (path) open(path);

const frame = byId('page') as HTMLIFrameElement;
followSplitScreen(frame, world);
showPage(frame, isInWorld ? 'gameplay' : 'index', { engine, __commands__: commands }).then((page) => {
  keepKeysInPage(page);
  resolvePackAddresses(page);
  connectDevices(page, engine, world);
});
