/*
 * Checks in a real browser when the tooltip of a cut text appears and that a tooltip lies above a
 * dialog. Layout, hovering and gamepad steps all take part, and since measuring happens in a later
 * frame, the tests wait for results instead of reading them at once.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { Modal } from '#controls/modal/modal';
import { createFacet } from '#runtime/facets/values';
import { find, pressGamepad, showScreen } from '../../host/testing/showScreen';
import { EllipsisText } from './ellipsisText';
import { InteractivePrimitive } from './interactivePrimitive';

const bubble = () => document.querySelector<HTMLElement>('.tooltip-bubble');
/**
 * The bubble's element may stay in the page while unseen, so its inline opacity decides whether
 * its text counts as shown.
 */
const shownTooltip = () => (bubble()?.style.opacity === '1' ? bubble()?.textContent : undefined);
const waitForTooltip = (text: string | undefined) => vi.waitFor(() => expect(shownTooltip()).toBe(text));

test('a cut text can be focused, and its tooltip tells the rest', async () => {
  const width = createFacet({ initialValue: '400px' });
  const text = createFacet({ initialValue: 'World' });
  showScreen(
    <>
      <InteractivePrimitive tooltip="Starts the game" style={{ width: '100px' }}>
        play
      </InteractivePrimitive>
      <fast-div id="box" style={{ width }}>
        <EllipsisText.WithTooltip className="name">{text}</EllipsisText.WithTooltip>
      </fast-div>
    </>,
  );
  const name = find('.name');
  const isFocusable = () => !name.classList.contains('disabled');
  // "World" fits into 400px, so the text is disabled.
  await userEvent.hover(name);
  expect(isFocusable()).toBe(false);
  pressGamepad('DOWN');
  await waitForTooltip('Starts the game');

  // The longer text and the narrower box together make it cut, after which DOWN can move from the
  // play button to it.
  text.set('My very first world, with all that I ever built');
  width.set('100px');
  await vi.waitFor(() => expect(isFocusable()).toBe(true));
  pressGamepad('DOWN');
  await waitForTooltip('My very first world, with all that I ever built');
  pressGamepad('UP');
  await waitForTooltip('Starts the game');
  // At 1000px the whole text fits again, so hovering must bring up no tooltip.
  width.set('1000px');
  await vi.waitFor(() => expect(isFocusable()).toBe(false));
  await userEvent.hover(name);
  await waitForTooltip(undefined);
});

test('a tooltip lies over the dialog that it is about', async () => {
  showScreen(
    <Modal>
      <InteractivePrimitive tooltip="Starts the game">play</InteractivePrimitive>
    </Modal>,
  );
  await userEvent.hover(find('.interactive-primitive'));
  await waitForTooltip('Starts the game');
  const { x, y } = find('.tooltip-bubble').getBoundingClientRect();
  // elementFromPoint passes over elements that take no pointer events, so the bubble has to accept
  // them before its place in the stack can be tested. The 2px move the point inside its corner.
  find('.tooltip-bubble').style.pointerEvents = 'auto';
  expect(document.elementFromPoint(x + 2, y + 2)?.closest('.tooltip-bubble')).not.toBeNull();
});
