/*
 * Puts a sheep into a boat through the shared extensions; the test passes unless that call throws.
 */
import { register, Tags } from '@brickmoor/server-gametest';
import { GameTestExtensions } from './GameTestExtensions';

register('ExtensionTests', 'add_entity_in_boat', (test) => {
  new GameTestExtensions(test).addEntityInBoat('sheep', { x: 1, y: 2, z: 1 });
  test.succeed();
})
  .structureName('ComponentTests:platform')
  .tag(Tags.suiteDefault);
