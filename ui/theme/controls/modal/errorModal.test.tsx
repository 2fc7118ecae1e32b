/*
 * Checks both forms of ErrorModal: without a message of its own it shows no button, with one the
 * button calls onDismiss.
 */
import { expect, test, vi } from 'vitest';
import { showScreen } from '../../../../host/testing/showScreen';
import { ErrorModal } from './errorModal';

const goingBack = "This screen has stopped working. We'll take you back in a moment.";

// The last row passes the fallback text itself: the modal compares texts, so an equal message
// counts as none, just as the empty one does.
test.each([undefined, '', goingBack])('goes back by itself with the message %j', (errorMessage) => {
  showScreen(<ErrorModal errorMessage={errorMessage} onDismiss={() => {}} />);
  expect(document.querySelector('.modal-content')?.textContent).toBe(goingBack);
  expect(document.querySelector('.button')).toBe(null);
});

test('leaves it to the player when there is a message of its own', () => {
  const onDismiss = vi.fn();
  showScreen(<ErrorModal errorMessage="The world is gone" onDismiss={onDismiss} />);
  expect(document.querySelector('.modal-content')?.textContent).toBe('The world is gone');
  document.querySelector<HTMLElement>('.button')?.click();
  expect(onDismiss).toHaveBeenCalledTimes(1);
});
