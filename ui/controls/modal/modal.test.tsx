/*
 * Mounts dialogs through `showScreen` in a browser page, drives them by gamepad, mouse and facets,
 * and compares focus, speech and the DOM with what is expected. Most tests follow one path: a
 * facet or a press changes the dialog, then `focusedText` tells where the focus went and `hear`
 * waits for the words. Since each step starts from the focus and dialog that the last one left,
 * the order of presses within a test matters. Handlers are often mocks that close nothing, so that
 * one dialog can be pressed several times.
 */
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Landmark } from '#focus/engine/landmark';
import { Shortcut } from '#primitives/shortcut';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetEffect, useFacetUnwrap } from '#runtime/facets/hooks';
import { createFacet, type Facet } from '#runtime/facets/values';
import {
  find,
  focusedText,
  hear,
  pressGamepad,
  showScreen,
  spoken,
  world,
} from '../../../host/testing/showScreen';
import { frames } from '../../../host/testing/time';
import { Button } from '../button/button';
import { Modal } from './modal';
import { createModal } from './modalManager';

test('a dialog takes the focus, is read aloud, keeps the page behind it still and gives the focus back', async () => {
  const isOpen = createFacet({ initialValue: false });
  const onDelete = vi.fn();
  // Filled while `Probe` renders, so it has a value only after `showScreen`.
  let isAnyVisible: Facet<boolean> | undefined;
  const Probe = () => {
    isAnyVisible = Modal.useIsAnyModalVisible();
    return null;
  };
  const pageRef = createRef<HTMLElement>();
  showScreen(
    <Landmark containerRef={pageRef} delegateFocusFromMemory>
      <Probe />
      <Shortcut options={{ button: GamepadButton.X }} onClick={onDelete} />
      <fast-div ref={pageRef}>
        <Button>Play</Button>
        <Button onClick={() => isOpen.set(true)}>Delete</Button>
      </fast-div>
      <Mount when={isOpen}>
        <Modal defaultFocusAlias="keep" modalTypeNarrationHint="Warning">
          <Modal.Header onClose={() => isOpen.set(false)}>Delete it?</Modal.Header>
          <Modal.Content>
            <Modal.Text narrationText="It will be gone.">It will be gone.</Modal.Text>
          </Modal.Content>
          <Modal.Buttons>
            <Button variant="destructive">Go on</Button>
            <Button gamepadAlias="keep">Keep it</Button>
          </Modal.Buttons>
        </Modal>
      </Mount>
    </Landmark>,
  );
  // DOWN goes from Play to Delete, and X reaches the page's shortcut while no dialog is open. That
  // first call is the baseline for the count that must still be 1 later.
  pressGamepad('DOWN', 'X');
  expect(onDelete).toHaveBeenCalledTimes(1);
  // A presses the focused Delete, which sets `isOpen`. The alias `keep` then puts the focus on the
  // second button, not the first.
  pressGamepad('A');
  await hear('Delete it? . Dialog . Warning . It will be gone. . Keep it . Button .');
  expect(isAnyVisible?.get()).toBe(true);
  expect(focusedText()).toBe('Keep it');

  // Keep it is the last button, so DOWN leaves the focus there, and X no longer gets to the
  // shortcut of the page behind.
  pressGamepad('DOWN', 'X');
  expect(focusedText()).toBe('Keep it');
  expect(onDelete).toHaveBeenCalledTimes(1);
  // The first UP goes to Go on, the second to the content above the buttons.
  pressGamepad('UP', 'UP');
  // a text alone is reached as the content that it fills
  await hear('Delete it? . It will be gone.');

  // The header has no `onBack`, so B runs `onClose`; that clears `isOpen` and unmounts the dialog.
  pressGamepad('B');
  expect(document.querySelector('.modal')).toBeNull();
  expect(focusedText()).toBe('Delete');
  await vi.waitFor(() => expect(isAnyVisible?.get()).toBe(false));
});

test('a close button that is hidden for now closes by no device', async () => {
  const isHidden = createFacet({ initialValue: false });
  const onClose = vi.fn();
  const onOverlayClick = vi.fn();
  showScreen(
    <Modal onOverlayClick={onOverlayClick}>
      <Modal.Header onClose={onClose} hideCloseButton={isHidden}>
        Saving
      </Modal.Header>
      <Modal.Spinner />
    </Modal>,
  );
  const button = page.getByTestId('closeModalTestId');
  await userEvent.click(button);
  pressGamepad('B');
  // One call came from the click and one from B. The mock leaves the dialog mounted, so both could
  // be tried on the same one.
  expect(onClose).toHaveBeenCalledTimes(2);
  isHidden.set(true);
  pressGamepad('B');
  // A click on the title lands inside the box, which stops it from bubbling up to the overlay.
  await userEvent.click(page.getByText('Saving'));
  await expect.element(button).not.toBeVisible();
  expect(onClose).toHaveBeenCalledTimes(2);
  expect(onOverlayClick).not.toHaveBeenCalled();
  // A point near the corner of the overlay, away from the centred box, so this click counts as one
  // on the overlay.
  await userEvent.click(find('.modal-overlay'), {
    position: { x: 5, y: 5 },
  });
  expect(onOverlayClick).toHaveBeenCalledTimes(1);
});

test('a dialog stays open for who clicks again on what has opened it', async () => {
  const Question = createModal(({ onClose }: { onClose?: () => void }) => (
    <Modal onOverlayClick={onClose}>
      <Modal.Header>Delete it?</Modal.Header>
    </Modal>
  ));
  function Screen() {
    const { isVisible, show, hide } = Question.useModal();
    return (
      <>
        <Button onClick={show}>Delete</Button>
        <Mount when={isVisible}>
          <Question.Component onClose={hide} />
        </Mount>
      </>
    );
  }
  showScreen(<Screen />);
  const isOpen = () => document.querySelector('.modal') !== null;
  // made while a slow device still opens the dialog
  const early = new MouseEvent('click', { bubbles: true });
  // The first click opens the dialog, whose overlay then covers the button. If the second were
  // taken as a click on that overlay, `onClose` would hide the dialog at once.
  await userEvent.dblClick(page.getByText('Delete'), { delay: 50 });
  expect(isOpen()).toBe(true);
  // An event keeps the time at which it was made, not dispatched, so this one is older than the
  // dialog although it arrives after it.
  find('.modal-overlay').dispatchEvent(early);
  expect(isOpen()).toBe(true);
  // A click made after the dialog has appeared does close it.
  await userEvent.click(find('.modal-overlay'), { position: { x: 5, y: 5 } });
  expect(isOpen()).toBe(false);
});

test('B goes back where the header can go back and be closed', () => {
  const onBack = vi.fn();
  const onClose = vi.fn();
  showScreen(
    <Modal>
      <Modal.Header onBack={onBack} onClose={onClose}>
        Step 2
      </Modal.Header>
    </Modal>,
  );
  // With both handlers given, `onBack ?? onClose` picks `onBack`, hence one call and none.
  pressGamepad('B');
  expect([onBack.mock.calls.length, onClose.mock.calls.length]).toEqual([1, 0]);
});

test('texts take the focus one by one beside something else that does', async () => {
  const items = createFacet({ initialValue: ['Coal', 'Iron'] });
  showScreen(
    <Modal>
      <Modal.Content>
        <Modal.Paragraphs narrationText="Needs">
          <fast-p>You need</fast-p>
          {null}
          <fast-p>these:</fast-p>
        </Modal.Paragraphs>
        <Modal.List items={items} />
        <Modal.OrderedList items={['Mine', 'Smelt']} />
        <Modal.Checkbox title="Hide" value={false} />
      </Modal.Content>
    </Modal>,
  );
  // Changed after mounting, so the walk below also proves that new items can be reached.
  items.set(['Coal', 'Gold', 'Sand']);
  // The `null` between the two paragraphs adds no gap of its own: two texts, one spacing.
  expect(document.querySelectorAll('.modal-paragraphs > .spacing')).toHaveLength(1);
  const visited: (string | undefined)[] = [];
  // There are 3 + 2 + 1 = 6 stops, so the seventh press stays on Hide. The text is recorded after
  // each press, which leaves out where the focus began.
  for (let step = 0; step < 7; step += 1) {
    pressGamepad('DOWN');
    visited.push(focusedText());
  }
  expect(visited).toEqual(['• Coal', '• Gold', '• Sand', '1. Mine', '2. Smelt', 'Hide', 'Hide']);
  pressGamepad('UP');
  await hear('2. Smelt');
  // From 2. Smelt over 1. Mine to Sand. The bullet is shown but not spoken, while the number of an
  // ordered item is.
  pressGamepad('UP', 'UP');
  await hear('Sand');
});

test('what comes when the close button goes is said once', async () => {
  const isInstalling = createFacet({ initialValue: false });
  const Dialog = () => {
    // The text and the presence of `onClose` both hang on this one value, so the button goes in
    // the same render that changes the text.
    const text = useFacetUnwrap(isInstalling) === true ? 'Installing' : 'Downloading';
    return (
      <Modal>
        <Modal.Header onClose={text === 'Installing' ? undefined : () => {}}>Packs</Modal.Header>
        <Modal.Content>
          <Modal.Text narrationText={text}>{text}</Modal.Text>
        </Modal.Content>
      </Modal>
    );
  };
  showScreen(<Dialog />);
  await hear('Packs . Dialog . Downloading . Close . Button');
  isInstalling.set(true);
  await hear('Packs . Dialog . Installing');
});

test('progress shows every step, and tells one in two seconds', async () => {
  vi.useFakeTimers();
  const percentage = createFacet({ initialValue: 0.456 });
  showScreen(
    <Modal>
      <Modal.Header onClose={() => {}}>Download</Modal.Header>
      <Modal.Progress percentage={percentage} />
    </Modal>,
  );
  // Each round lasts 1800 ms: the value changes 1500, 3300 and 5100 ms after mounting, and the
  // page is read 300 ms after each change.
  const shown = [0.5, 0.6, 0.7].map((fraction) => {
    vi.advanceTimersByTime(1500);
    percentage.set(fraction);
    vi.advanceTimersByTime(300);
    return document.querySelector('.modal-progress')?.textContent;
  });
  // Restored ahead of the checks, so that a failing one leaves no fake timers to later tests.
  vi.useRealTimers();
  expect(shown).toEqual(['50 %', '60 %', '70 %']);
  // 0.456 is read as 46 %. Of the three later steps only 60 % is spoken by the end, though all
  // were shown.
  expect(spoken).toEqual(['Download . Dialog . 46 % . Close . Button', 'Download . Dialog . 60 %']);
});

test('a dialog counts while its screen is shown, and without a gap while another takes its place', async () => {
  const question = createFacet({ initialValue: 'first' });
  const seen: boolean[] = [];
  function Screen() {
    useFacetEffect((isVisible) => void seen.push(isVisible), [], [Modal.useIsAnyModalVisible()]);
    // The title is the key, so `second` unmounts the first dialog and mounts another.
    return <UnwrapFacet data={question}>{(title) => <Modal key={title} />}</UnwrapFacet>;
  }
  showScreen(<Screen />);
  question.set('second');
  // Gives a short drop to false the time to arrive; it would stand in `seen` as a further entry.
  await frames();
  expect(seen).toEqual([true]);
  // the screen stays mounted, to be found as it was
  world.read('core.router').history.push('/elsewhere');
  await vi.waitFor(() => expect(seen).toEqual([true, false]));
  // The flag went off although the dialog is still in the document: it follows the screen being
  // shown, not the mounting alone.
  expect(find('.modal')).toBeTruthy();
});

// With true, UP leaves the focus where `focusedText` finds no text; with false the content takes
// no focus and the button keeps it.
test.each([
  [true, undefined],
  [false, 'Go on'],
])('the focus of a dialog whose text may take it: %s', (focusableIfScrollable, expected) => {
  showScreen(
    <Modal>
      <Modal.Content focusableIfScrollable={focusableIfScrollable}>
        <Modal.Text narrationText="Slow">It may be slow.</Modal.Text>
      </Modal.Content>
      <Modal.Buttons>
        <Button>Go on</Button>
      </Modal.Buttons>
    </Modal>,
  );
  pressGamepad('UP');
  expect(focusedText()).toBe(expected);
});
