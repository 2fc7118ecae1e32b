/*
 * Checks tab paths together with the route prefix of each mode, including that an encoded id such
 * as `My%20World` passes through unchanged.
 */
import { expect, test } from 'vitest';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { newWorldPacks } from '../../../../../host/ui/world/packs/samples';
import { worldSettingsRoutePrefix } from '../worldSettingsMode';
import { worldTabPath } from './worldTabPath';

const { CREATE, EDIT, EDIT_VELKOR } = WorldSettingsMode;

test.each([
  [CREATE, '', 'general', '/create-new-world/general'],
  [CREATE, '', 'resource-packs', '/create-new-world/resource-packs/active'],
  [CREATE, '', 'behavior-packs', '/create-new-world/behavior-packs/available'],
  [EDIT, 'My%20World', 'advanced', '/edit-world/My%20World/advanced'],
  [EDIT_VELKOR, '71', 'behavior-packs', '/edit-velkor-world/71/behavior-packs/available'],
])('%s %s: the tab "%s" is at %s', (mode, id, tab, path) => {
  // Emptying just the behavior packs covers both endings with one fixture: `behavior-packs` gives
  // `/available`, while the sample's active texture packs give `/active`.
  const packs = { ...newWorldPacks(), activeBehaviorPacks: [] };
  expect(worldTabPath(worldSettingsRoutePrefix(mode, id), tab, packs)).toBe(path);
});
