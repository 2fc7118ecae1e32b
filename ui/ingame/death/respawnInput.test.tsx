/*
 * Checks that each kind of input can press the first button of the death screen and causes one
 * respawn request. One test body runs per entry of `devices`, with the screen animation off and a
 * dead player.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { finger } from '../../../host/testing/pointers';
import { find, pressGamepad, showPage, world } from '../../../host/testing/showScreen';
import { holdTimers } from '../../../host/testing/time';
import { gameplay } from '../../../host/ui/world/gameplay';
import { GameplayApp } from '../gameplayApp';

const respawn = vi.fn();
// All cases share one mock; without this the second case would count 2 calls.
afterEach(() => respawn.mockClear());

const devices: Readonly<Record<string, (button: Element) => unknown>> = {
  'the mouse': (button) => userEvent.click(button),
  'a finger': (button) => finger.tap(button),
  'the keyboard': () => userEvent.keyboard('{Enter}'),
  'a gamepad': () => pressGamepad('A'),
};

test.each(Object.entries(devices))('respawns by %s', async (_device, press) => {
  holdTimers();
  showPage(<GameplayApp />, {
    ...gameplay(world).values,
    'core.animation': { screenAnimationEnabled: false },
    'zodired.gameplay.playerRespawn': { isAlive: false, respawn },
  });
  const button = find('.button');
  // The button is rendered disabled until ContentButton, and an earlier press would be lost.
  await vi.waitFor(() => expect(button.className).not.toContain('disabled'));
  await press(button);
  await vi.waitFor(() => expect(respawn).toHaveBeenCalledTimes(1));
});
