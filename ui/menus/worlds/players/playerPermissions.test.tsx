/*
 * Checks the questions before a change as plain functions, then the whole screen in a browser
 * against a test engine. The screen tests start with `open`, change the engine's facets as the
 * game would, and look at what is shown, what is spoken and where the route leads. Several of them
 * are about timing: a game that is slow to clear a flag, one that answers at once, and a notice
 * that arrives while a question is open.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { PermissionLevel } from '#runtime/catalogue/enums';
import { PlayerAbility } from '#runtime/catalogue/players';
import { testEngine } from '../../../../host/testing/engine';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { find, hear, spoken, world } from '../../../../host/testing/showScreen';
import { questionBeforeAbility, questionBeforeLevel } from './permissionLevels';
import { PlayerPermissionsRoute } from './playerPermissionsRoute';

const { Member, Operator, Visitor } = PermissionLevel;

// The third row has cheats on and still expects a question, because an operator's level is about
// to be taken away.
test.each([
  [Member, Operator, false, 'enableCheats'],
  [Member, Operator, true, undefined],
  [Operator, Visitor, true, 'removeOperator'],
  [Visitor, Member, false, undefined],
])('from level %s to %s, with cheats: %s', (level, wanted, areCheatsEnabled, expected) => {
  expect(questionBeforeLevel(wanted, { level, areCheatsEnabled })).toBe(expected);
});

// The boolean is the state before the switch. Allowing commands asks for cheats, while taking them
// away from a member asks nothing. The last row shows that an operator's level raises the question
// for any ability, even building.
test.each([
  [PlayerAbility.OperatorCommands, false, Member, 'enableCheats'],
  [PlayerAbility.OperatorCommands, true, Member, undefined],
  [PlayerAbility.Build, false, Member, undefined],
  [PlayerAbility.Build, true, Operator, 'removeOperator'],
])('ability %s, now %s, at level %s', (abilityIndex, isEnabled, level, expected) => {
  expect(questionBeforeAbility({ abilityIndex, isEnabled }, { level, areCheatsEnabled: false })).toBe(
    expected,
  );
});

/**
 * Starts at the made-up id `nobody`, then replaces it with the id at `index` in the list of
 * players. Each test that uses it thus begins with a change of player. An index past the end gives
 * an empty id.
 */
function open(index: number): string {
  showRoute('/player-permissions/:playerId', PlayerPermissionsRoute, '/player-permissions/nobody');
  const id = world.read('zodired.worldPlayersList').players[index]?.id ?? '';
  world.read('core.router').history.replace(`/player-permissions/${id}`);
  return id;
}

test('a player is removed after a question, and the screen goes on to the own page', async () => {
  const id = open(2);
  await userEvent.click(page.getByText(/^Remove .* from the world$/));
  await hear(/^Remove from the world/);
  // `\w+$` allows a single word after "Remove", so this finds the button in the dialog and not the
  // one behind it, whose text goes on with "from the world".
  await userEvent.click(page.getByText(/^Remove \w+$/));
  await vi.waitFor(() =>
    expect(world.read('zodired.worldPlayersList').players.some((player) => player.id === id)).toBe(false),
  );
  // Needs no waiting: the kick and the way to the own page happen in the same click.
  expect(currentPath()).toBe(`/player-permissions/${world.read('zodired.worldPlayersList').localPlayerID}`);
});

test('whoever has left is still named', async () => {
  const id = open(2);
  const { players } = world.read('zodired.worldPlayersList');
  const name = players.find((player) => player.id === id)?.name;
  // The player has to be on the screen before the list loses him, so that there is a name to
  // remember.
  await vi.waitFor(() => expect(document.body.textContent).toContain(`Remove ${name}`));
  world.change('zodired.worldPlayersList', (list) =>
    Object.assign(list, { players: players.filter((player) => player.id !== id) }),
  );
  // With `clearErrorFlag` doing nothing, the flag stays true after closing, as in a game that
  // answers late.
  world.change('zodired.playerPermissions', (permissions) =>
    Object.assign(permissions, { selectedPlayerLeftFlag: true, clearErrorFlag() {} }),
  );
  await hear(new RegExp(`^Gone . .*${name} has left`));
  // the screen goes on to the own page, before the game has taken its message back
  await userEvent.click(page.getByText('Close', { exact: true }));
  await vi.waitFor(() => expect(document.querySelector('.modal')).toBeNull());
  // The flag is still set here, so a notice that came back would be counted a second time.
  expect(spoken.filter((text) => text.includes('has left'))).toHaveLength(1);
});

test('only the player who was selected then is said to have left', async () => {
  open(2);
  const { players } = world.read('zodired.worldPlayersList');
  await vi.waitFor(() => expect(document.body.textContent).toContain(`Remove ${players[2]?.name}`));
  // the game is slow to take its word back
  world.change('zodired.playerPermissions', (permissions) =>
    Object.assign(permissions, { selectedPlayerLeftFlag: true, clearErrorFlag() {} }),
  );
  await hear(/^Gone . /);
  // Nobody closes the notice in this test. It has to go because the id of the player who left is
  // no longer the selected one.
  world.read('core.router').history.replace(`/player-permissions/${players[3]?.id}`);
  await vi.waitFor(() => expect(document.body.textContent).toContain(`Remove ${players[3]?.name}`));
  expect(document.querySelector('.modal')).toBeNull();
});

test('an open question is answered before the player hears of something else', async () => {
  open(2);
  await userEvent.click(page.getByText(/^Remove .* from the world$/));
  await hear(/^Remove from the world/);
  // Arrives while the kick question is still open, so the notice has to wait for the answer.
  world.change('zodired.playerPermissions', (permissions) =>
    Object.assign(permissions, { operatorCommandsRevokedFlag: true }),
  );
  await userEvent.click(page.getByText('Back', { exact: true }));
  await hear(/^You are no operator any more/);
  await userEvent.click(page.getByText('Close', { exact: true }));
  // Here the engine's own `clearErrorFlag` is at work, so closing the notice really takes the flag
  // back.
  await vi.waitFor(() =>
    expect(world.read('zodired.playerPermissions').operatorCommandsRevokedFlag).toBe(false),
  );
});

test('the way to the settings of the world leaves nothing behind, however fast the game is', async () => {
  // Runs each answer within the call that asked for it, so that no delay can hide a wrong order of
  // steps.
  vi.spyOn(testEngine, 'answerSoon').mockImplementation((answer) => answer());
  open(2);
  world.change('zodired.playerPermissions', (permissions) => {
    permissions.isWorldTemplateOptionsLocked = true;
  });
  // The click is inside the retried function, as the link appears only after the change above has
  // been drawn.
  await vi.waitFor(() => find('[data-testid=settings-locked-link]').click());
  await vi.waitFor(() => expect(currentPath()).toBe('/game-settings'));
  world.read('core.router').history.goBack();
  await vi.waitFor(() => find('[data-testid=settings-locked-link]'));
  expect(document.querySelector('.modal')).toBeNull();
});

test('a player without a level counts as a visitor, and no level is described', async () => {
  open(2);
  // too small for all levels side by side
  world.change('core.deviceInformation', (device) => {
    device.platform = Platform.GOOGLE;
    device.pixelsPerMillimeter = 10;
  });
  await vi.waitFor(() => expect(document.body.textContent).toContain('Can play as usual.'));
  world.change('zodired.playerPermissions', (permissions) => {
    permissions.playerPermissionLevel = null;
  });
  // The texts of the page adjoin without spaces: the field's title, the chosen level, then the
  // first ability. A description would stand between "Visitor" and "Build" and break the match.
  await vi.waitFor(() => expect(document.body.textContent).toContain('LevelVisitorBuild'));
});
