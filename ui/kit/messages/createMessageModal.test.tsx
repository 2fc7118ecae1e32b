/*
 * Checks a dialog described by a plain record: its buttons name the properties that act, and
 * closing comes before acting.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { hear, pressGamepad, showScreen } from '../../../host/testing/showScreen';
import { createMessageModal } from './createMessageModal';

const LeaveModal = createMessageModal('ErrorModal', {
  texts: ['.goingBack'],
  closeOnOverlayClick: true,
  buttons: [
    { label: '.stay' },
    { label: '.goBack', variant: 'destructive', gamepadAlias: 'leave', onClick: 'onLeave' },
  ],
  defaultFocusAlias: 'leave',
});

test('a dialog made of data closes before it does what was chosen', async () => {
  const calls: string[] = [];
  showScreen(
    <LeaveModal.Component onClose={() => calls.push('close')} onLeave={() => calls.push('leave')} />,
  );
  await hear(/^Something went wrong \. Dialog .* Go back \. Button/);
  pressGamepad('A');
  await vi.waitFor(() => expect(calls).toEqual(['close', 'leave']));
  pressGamepad('B');
  await userEvent.click(document.querySelector('.modal-overlay') as Element, { position: { x: 5, y: 5 } });
  // The list was not emptied: the first two calls come from the button, then one 'close' each from
  // B and the overlay.
  expect(calls).toEqual(['close', 'leave', 'close', 'close']);
});
