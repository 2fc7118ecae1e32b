/*
 * Checks that FriendsDrawerShortcut answers the keyboard and ignores the gamepad button of the
 * same name.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { Button } from '#controls/button/button';
import { pressGamepad, showScreen } from '../../../host/testing/showScreen';
import { FriendsDrawerShortcut } from './friendsDrawerShortcut';

test('the Y key opens the friends, the Y of a gamepad does not', async () => {
  const onClick = vi.fn();
  showScreen([<FriendsDrawerShortcut key="shortcut" onClick={onClick} />, <Button key="button" />]);
  await userEvent.keyboard('y');
  expect(onClick).toHaveBeenCalledTimes(1);
  pressGamepad('Y');
  // The count is still that of the key press; a second call could only come from the gamepad.
  expect(onClick).toHaveBeenCalledTimes(1);
});
