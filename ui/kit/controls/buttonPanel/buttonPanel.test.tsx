/*
 * Checks that a button panel is announced in one text before its button, and that the button
 * stands below or to the right of the description.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Button } from '#controls/button/button';
import { showScreen, spoken } from '../../../../host/testing/showScreen';
import { ButtonPanel } from './buttonPanel';

test.each([
  ['bottom', 'y'],
  ['right', 'x'],
] as const)('a panel says what it is before its buttons, which stand at its %s', async (position, axis) => {
  showScreen(
    <ButtonPanel
      title="Cache"
      roleNarrationOverride="Action"
      description="Frees some room"
      buttonPosition={position}
      buttons={<Button>Empty</Button>}
    />,
  );
  await vi.waitFor(() => expect(spoken).toEqual(['Cache . Action . Frees some room . Empty . Button .']));
  // Takes the top edge for y and the left edge for x, so one comparison serves both positions.
  const place = (text: string) => page.getByText(text).element().getBoundingClientRect()[axis];
  expect(place('Empty')).toBeGreaterThan(place('Frees some room'));
});
