/*
 * Drives message dialogs by gamepad and mouse in both ways they can be shown: mounted by a screen,
 * or opened by a call. The order of the recorded calls matters, since a dialog has to close before
 * its action runs; otherwise an action that opens the next dialog would be in conflict with the
 * closing. The last test checks that state kept by one question is gone in the next.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { Modal } from '#controls/modal/modal';
import type { ShowModal } from '#controls/modal/modalManager';
import { useFacetState } from '#runtime/facets/hooks';
import { find, focusedText, hear, pressGamepad, showScreen, spoken } from '../../../host/testing/showScreen';
import { createMessageDialog } from './createMessageDialog';

interface LeaveInputs {
  onLeave(): void;
  onClose?(): void;
}

/**
 * The three buttons stand for the three outcomes: just close, close and then act, act and stay
 * open. Only the second has an alias, so the focus begins there.
 */
const LeaveModal = createMessageDialog<LeaveInputs>('ErrorModal', ({ onLeave, onClose }) => ({
  texts: ['.goingBack'],
  buttons: [
    { label: '.stay' },
    { label: '.goBack', variant: 'destructive', alias: 'leave', onClick: onLeave },
    { label: '.wait', keepsOpen: true, onClick: onLeave },
  ],
  closeOnOverlayClick: true,
  onClose,
}));

/** What a screen gets that opens dialogs by a call. */
function showOpener(): ShowModal<LeaveInputs> {
  let show: ShowModal<LeaveInputs> | undefined;
  function Screen() {
    show = LeaveModal.useShowModal();
    return null;
  }
  showScreen(<Screen />);
  // The variable is set while `Screen` renders, which the compiler can't follow; hence the cast.
  return show as ShowModal<LeaveInputs>;
}

test('a dialog that a screen has mounted says when to take it away, and then does what was chosen', async () => {
  const calls: string[] = [];
  showScreen(
    <LeaveModal.Component onClose={() => calls.push('close')} onLeave={() => calls.push('leave')} />,
  );
  await hear(/^Something went wrong \. Dialog .* Go back \. Button/);
  pressGamepad('A');
  await vi.waitFor(() => expect(calls).toEqual(['close', 'leave']));
  // The dialog is still there, because this `onClose` only records the call and doesn't unmount
  // it.
  pressGamepad('B');
  await userEvent.click(find('.modal-overlay'), { position: { x: 5, y: 5 } });
  // `splice(0)` also empties the list, so the next check sees new calls alone.
  expect(calls.splice(0)).toEqual(['close', 'leave', 'close', 'close']);
  // One step down from "Go back" is the button with `keepsOpen`, so 'close' must be absent.
  pressGamepad('DOWN', 'A');
  await vi.waitFor(() => expect(calls).toEqual(['leave']));
});

test('a dialog that was opened by a call closes itself, and not what its action opens', async () => {
  const show = showOpener();
  const onLeave = vi.fn();
  // The action of the first dialog opens a second one, whose own action is the bare mock.
  const isOpen = show({ onLeave: () => show({ onLeave }) });
  await hear(/^Something went wrong \. Dialog/);
  // Forgets the first dialog's narration, or the same words expected below would be found there.
  spoken.length = 0;
  pressGamepad('A');
  await vi.waitFor(() => expect(isOpen.get()).toBe(false));
  // the next one is of the same kind, and still a new question
  await hear(/^Something went wrong \. Dialog .* Go back \. Button/);
  expect(focusedText()).toBe('Go back');
  pressGamepad('DOWN', 'A');
  await vi.waitFor(() => expect(onLeave).toHaveBeenCalledTimes(1));
  expect(find('.modal')).toBeTruthy();
  pressGamepad('B');
  expect(document.querySelector('.modal')).toBeNull();
});

test('what was ticked in one question does not count for the next', async () => {
  const answers: boolean[] = [];
  const Confirm = createMessageDialog<{ onAnswer(isTicked: boolean): void }>('ErrorModal', ({ onAnswer }) => {
    const [isTicked, setIsTicked] = useFacetState(false);
    return {
      aboveButtons: <Modal.Checkbox title="Don't ask again" value={isTicked} onChange={setIsTicked} />,
      buttons: [{ label: '.goBack', alias: 'go', onClick: () => onAnswer(isTicked.get() === true) }],
    };
  });
  function Screen() {
    const show = Confirm.useShowModal();
    const ask = () =>
      show({
        onAnswer: (isTicked) => {
          answers.push(isTicked);
          // The first answer makes the list 1 long and asks again; the second makes it 2 and ends
          // the round.
          if (answers.length < 2) ask();
        },
      });
    return <fast-div className="opener" onClick={ask} />;
  }
  showScreen(<Screen />);
  find('.opener').click();
  // Up to the checkbox, tick it, back down to the button, press.
  pressGamepad('UP', 'A', 'DOWN', 'A');
  await vi.waitFor(() => expect(answers).toEqual([true]));
  pressGamepad('A');
  await vi.waitFor(() => expect(answers).toEqual([true, false]));
});
