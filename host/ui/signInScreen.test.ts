/*
 * Runs the sign-in screen against a real world and engine, with callbacks that do nothing, and
 * checks which history entries remain after the button is pressed.
 */
import { expect, test } from 'vitest';
import { GameEngine } from './gameEngine';
import { toHistoryEntry } from './navigationHistory';
import { signInScreen } from './signInScreen';
import { everything } from './world/everything';
import { World } from './world/world';

// In the last row the step back leaves `/sign-in`, then the replacement overwrites `/prompt`, so
// only '/' and '/play/all' remain.
test.each([
  ['', ['/', '/prompt']],
  ['&redirectTo=%2Fplay%2Fall', ['/', '/prompt', '/play/all']],
  ['&redirectTo=%2Fplay%2Fall&replacePreviousRouteAfterSignIn', ['/', '/play/all']],
])('after a sign-in with "%s" the history is %j', (wish, paths) => {
  const engine = new GameEngine();
  const world = new World(engine);
  const { values } = everything(
    world,
    engine,
    { spoken() {}, played() {}, telemetry() {}, did() {} },
    () => {},
  );
  world.start(values);
  world.read('core.router').history.push('/prompt');
  const search = `?signInSource=Test${wish}`;
  world.read('core.router').history.push(`/sign-in${search}`);
  signInScreen(world, search).buttons['Sign in']?.();
  expect(world.read('core.router').history.list).toEqual(paths.map(toHistoryEntry));
});
