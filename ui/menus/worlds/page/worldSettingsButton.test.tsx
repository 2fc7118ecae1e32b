/*
 * Runs the hook in a component that draws nothing, changes the facets of the test world and reads
 * what the hook reports. An effect copies the results into the variables below, so each
 * expectation sees the values of the latest change.
 */
import { expect, test } from 'vitest';
import { DenyReason, GameMode } from '#runtime/catalogue/enums';
import { useFacetEffect } from '#runtime/facets/hooks';
import { report, showScreen, world } from '../../../../host/testing/showScreen';
import { players } from '../../../../host/ui/world/players';
import { worldSettings } from '../../../../host/ui/world/worldSettings';
import { useWorldSettingsButton } from './worldSettingsButton';

let hint = '';
/** Whether the main button is disabled, and whether the other one is. */
let disabled: readonly boolean[] = [];

function Buttons() {
  // This translator ignores the key and joins the parts, which makes the hint show exactly the
  // game mode, difficulty and name that the hook passed. The third argument is left out, so the
  // caller adds no reason of its own to disable the second button.
  const state = useWorldSettingsButton((_key, parts) => (parts ?? []).join(', '), '.hint');
  useFacetEffect(
    (text, ...flags) => {
      hint = text;
      disabled = flags;
    },
    [],
    [state.buttonHint, state.disableMainButton, state.disableSecondaryButton],
  );
  return null;
}

const show = () => showScreen(<Buttons />, { ...worldSettings(world, report), ...players(world, report) });

const child = [DenyReason.ZellLive_Parental];

// The expected pair is main button, then secondary. A ban disables the main one just in a
// multiplayer world, whereas the secondary one is also disabled in any world without multiplayer.
test.each<[string, Partial<Record<'isStorageLow' | 'isBanned' | 'isAlone', true>>, DenyReason[], boolean[]]>([
  ['everybody', {}, [], [false, false]],
  ['players whose device is nearly full', { isStorageLow: true }, [], [true, false]],
  ['banned players', { isBanned: true }, [], [true, true]],
  ['banned players in a world of their own', { isBanned: true, isAlone: true }, [], [false, true]],
  ['children who may not play online', {}, child, [true, true]],
  ['such children in a world of their own', { isAlone: true }, child, [false, true]],
  ['players without the subscription of a console', {}, [DenyReason.Platform_PlayStation], [false, false]],
])(
  'what %s can press',
  (_, { isStorageLow = false, isBanned = false, isAlone = false }, reasons, expected) => {
    show();
    world.change('core.deviceInformation', (device) => Object.assign(device, { isStorageLow }));
    world.change('zodired.userAccount', (account) => {
      account.isBanned = isBanned;
      account.userPermissions.multiplayer.denyReasons = reasons;
    });
    // `isAlone` is turned round here: true sets `multiplayerGame` to false, which gives `[false,
    // true]` even to a banned player.
    world.change('zodired.createNewWorld', ({ worldData }) => {
      worldData.multiplayer.multiplayerGame = !isAlone;
    });
    expect(disabled).toEqual(expected);
  },
);

test('the hint tells what the player is about to enter', () => {
  show();
  expect(hint).toBe('survival, normal, My World');
  world.change('zodired.createNewWorld', ({ worldData: { general } }) =>
    Object.assign(general, { gameMode: GameMode.SPECTATOR, isHardcore: true, worldName: '' }),
  );
  // Each part takes its special case: SPECTATOR shares the label of unknown modes, hardcore
  // replaces the difficulty, and an empty name gives way to the placeholder.
  expect(hint).toBe('unknown, hardcore, New world');
});
