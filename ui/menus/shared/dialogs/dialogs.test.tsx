/*
 * Checks shared dialogs by their text, by what their buttons do and by what is spoken. Most of
 * them are rendered straight onto a test screen, and the simulated game is then changed underneath
 * them, so the tests also show that an open dialog follows the state. Because the test and not a
 * modal manager puts them there, a dialog can remain on the page after its closing callback, which
 * some of the steps below use.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Button } from '#controls/button/button';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { DenyReason } from '#runtime/catalogue/enums';
import { JoinVelkorResult } from '#runtime/catalogue/networkWorlds';
import { find, pressGamepad, report, showScreen, spoken, world } from '../../../../host/testing/showScreen';
import { messages } from '../../../../host/ui/world/messages';
import { players } from '../../../../host/ui/world/players';
import { servers } from '../../../../host/ui/world/servers';
import { velkors } from '../../../../host/ui/world/velkors';
import { WorldSettingsMode } from '../worldSettingsMode';
import { HardcoreModeWorldWarningModal } from './hardcoreModeWorldWarningModal';
import { JoinVelkorErrorModal } from './joinVelkorErrorModal';
import { MultiplayerBlockedModal } from './multiplayerBlockedModal';
import { CreatingVelkorModal } from './velkorServiceModals';
import { useConsoleSignInGate, VelkorSignInPromptModal } from './velkorSignInPromptModal';

/**
 * Read afresh at each call, since the text changes with the game's state.
 */
const content = () => find('.modal-content').textContent;

// Each row gives the role for the title, the Velkor, the expected text and the path after the
// button. The member's path is that of the test screen itself: for them the button only closes.
test.each([
  ['the owner of', '71', /Choose the version/, '/velkors-slot-settings/71/dev-options'],
  ['a member of', '72', /owner has to choose/, '/screen'],
])('tells %s a Velkor what to do about its version', async (_, velkorId, text, next) => {
  showScreen(<JoinVelkorErrorModal.Component worldId={velkorId} />, { ...servers(world), ...velkors(world) });
  world.change('zodired.networkWorldJoiner', (joiner) => {
    joiner.joinVelkorResult = JoinVelkorResult.UnassignedDevVersion;
  });
  expect(content()).toMatch(text);
  pressGamepad('A');
  // Answering has to clear the result in the game as well, not just lead elsewhere.
  await vi.waitFor(() => expect(world.read('zodired.networkWorldJoiner').joinVelkorResult).toBe(null));
  expect(world.read('core.router').history.list.at(-1)?.pathname).toBe(next);
});

// Each row gives the console for the title, the platform, whether its network is signed in, what
// the gate does and what the prompt says.
test.each([
  ['no', Platform.DXA, false, 'goes on', 'Sign in to your account'],
  ['a Nintendo', Platform.NX_TV, false, 'asks', "Sign in to your console's network"],
  ['a PlayStation', Platform.PS5, true, 'asks', 'Sign in to your account'],
])('on %s console, a guest is asked to sign in where that is needed', async (...example) => {
  const [, platform, isSignedInPlatformNetwork, outcome, text] = example;
  const outcomes: string[] = [];
  // The gate is a hook, so it needs a component to run in; the button makes its decision visible.
  const Gate = () => (
    <Button
      data-testid="gate"
      onClick={useConsoleSignInGate(
        () => outcomes.push('goes on'),
        () => outcomes.push('asks'),
      )}
    />
  );
  showScreen(
    <>
      <Gate />
      <VelkorSignInPromptModal.Component mode={WorldSettingsMode.CREATE} onClose={() => {}} />
    </>,
    players(world, report),
  );
  world.change('core.deviceInformation', (device) => {
    device.platform = platform;
  });
  // No row has an account signed in. What differs is the console, so a PlayStation with its
  // network signed in still asks, while the first platform goes on.
  world.change('zodired.userAccount', (account) =>
    Object.assign(account, { isLoggedInWithOrvantaAccount: false, isSignedInPlatformNetwork }),
  );
  expect(content()).toContain(text);
  // The button for signing in to an account belongs only to the texts that mention one; the
  // Nintendo text speaks of the console's network, so none is expected.
  expect(page.getByTestId('sign-in-prompt').elements()).toHaveLength(text.includes('account') ? 1 : 0);
  find('[data-testid="gate"]').click();
  await vi.waitFor(() => expect(outcomes).toEqual([outcome]));
});

test('help with the right to play leaves the question open; a parent comes before the service', async () => {
  const onClose = vi.fn();
  showScreen(<MultiplayerBlockedModal.Component onClose={onClose} />, players(world, report));
  const setReasons = (...denyReasons: DenyReason[]) =>
    world.change('zodired.userAccount', ({ userPermissions }) =>
      Object.assign(userPermissions.multiplayer, { denyReasons }),
    );
  // Both reasons apply at once, and the parental one is given last, so its text cannot win merely
  // by coming first.
  setReasons(DenyReason.ZellLive, DenyReason.ZellLive_Parental);
  expect(content()).toContain('A parent or guardian');
  await userEvent.click(page.getByText('Learn more'));
  expect(onClose).not.toHaveBeenCalled();
  // Without any reason left, the button of the same name closes the dialog, which is why the count
  // goes from none to one.
  setReasons();
  await userEvent.click(page.getByText('Learn more'));
  await vi.waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
});

test('the hardcore warning is left out in future only if the player ticks that and goes on', async () => {
  const calls: string[] = [];
  showScreen(
    <HardcoreModeWorldWarningModal.Component
      onSubmit={() => calls.push('submit')}
      onCancel={() => calls.push('cancel')}
    />,
    messages(world, () => {}),
  );
  const isLeftOut = () => world.read('zodired.notificationOptions').doNotShowHardcoreModeWarning;
  await userEvent.click(page.getByText("Don't show this again"));
  await userEvent.click(page.getByText('Go back'));
  // Taking the entries out empties the list, so the later check sees only what the second answer
  // added.
  await vi.waitFor(() => expect(calls.splice(0)).toEqual(['cancel']));
  // The box is ticked by now, but going back must not save it.
  expect(isLeftOut()).toBe(false);
  await userEvent.click(page.getByText('Go on'));
  // Going on submits first and then closes through the same callback as going back.
  await vi.waitFor(() => expect(calls).toEqual(['submit', 'cancel']));
  expect(isLeftOut()).toBe(true);
});

// In 25 seconds the text is spoken on opening, at 10 and at 20 seconds, which makes three entries.
// Only the first one names the dialog.
test('says every ten seconds what the player still waits for', () => {
  vi.useFakeTimers();
  showScreen(<CreatingVelkorModal />);
  vi.advanceTimersByTime(25_000);
  // Restored before the check, so that a failing one does not leave the fake clock to later tests.
  vi.useRealTimers();
  expect(spoken).toEqual([
    'Creating the Velkor... . Dialog',
    'Creating the Velkor...',
    'Creating the Velkor...',
  ]);
});
