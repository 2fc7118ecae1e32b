/*
 * Checks that the messages come in the order of the reasons table and that the facet stays silent
 * when a change of the world leaves them the same.
 */
import { expect, test } from 'vitest';
import { GameMode } from '#runtime/catalogue/enums';
import { useFacetEffect } from '#runtime/facets/hooks';
import { report, showScreen, world } from '../../../../host/testing/showScreen';
import { packs } from '../../../../host/ui/world/packs';
import { worldSettings } from '../../../../host/ui/world/worldSettings';
import { useAchievementsDisabledMessages } from './achievementsDisabledMessages';

test('the reasons are told in their order, and only when there are others', () => {
  // Gathers each value that the effect receives, so an unneeded update would show up as an extra
  // entry.
  const told: (readonly string[])[] = [];
  function Reasons() {
    useFacetEffect((reasons) => void told.push(reasons), [], [useAchievementsDisabledMessages()]);
    return null;
  }
  showScreen(<Reasons />, { ...worldSettings(world, report), ...packs(world, report) });
  // Cheats are set first, yet the game mode is expected first: the order comes from the table, not
  // from the order of the changes.
  world.change('zodired.createNewWorld', ({ worldData: { cheats, general } }) => {
    cheats.cheatsEnabled = true;
    general.gameMode = GameMode.CREATIVE;
  });
  // Difficulty is no reason, so this change of the same data must add nothing to the list.
  world.change('zodired.createNewWorld', ({ worldData: { general } }) => {
    general.difficulty = 0;
  });
  world.read('zodired.resourcePacks').activate('bees', false);
  expect(told).toEqual([
    [],
    ['The game mode is creative', 'Cheats are on'],
    ['The game mode is creative', 'Cheats are on', 'Behaviour packs are active'],
  ]);
});
