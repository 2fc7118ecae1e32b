/*
 * Checks the slider through what a player would do and notice: gamepad, keyboard, clicks and drags
 * go in, and narration, the place of the thumb and the calls of onChange come out. Most tests go
 * through showSlider, whose owner answers each choice at once. Some replace onChange by one that
 * never answers, to see what the slider counts from while the answer is due.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { Button } from '#controls/button/button';
import { createFacet } from '#runtime/facets/values';
import { finger } from '../../../../host/testing/pointers';
import {
  type ButtonName,
  find,
  focusedText,
  hear,
  pressGamepad,
  showScreen,
} from '../../../../host/testing/showScreen';
import { Slider, type SliderProps } from './slider';

/** Where the middle of the thumb stands on the slider, from 0 to 1. */
function thumbPlace(): number {
  const track = find('.slider-track').getBoundingClientRect();
  const thumb = find('.slider-thumb').getBoundingClientRect();
  // Rounded to hundredths, so that fractions of a pixel don't make the comparison with a place
  // such as 0.4 fail.
  return Number(((thumb.left + thumb.width / 2 - track.left) / track.width).toFixed(2));
}

const thumbComesTo = (place: number) => vi.waitFor(() => expect(thumbPlace()).toBe(place));

/**
 * The props are spread last, so a test can replace value and onChange. The returned mock is then
 * no longer the one that the slider calls, and such a test has to keep its own.
 */
function showSlider(start: number, props?: Partial<SliderProps>) {
  const value = createFacet({ initialValue: start });
  const onChange = vi.fn((chosen: number) => value.set(chosen));
  showScreen(
    <>
      <Slider title="Music" unit="%" step={25} value={value} onChange={onChange} {...props} />
      <Button>After</Button>
    </>,
  );
  return onChange;
}

test('left and right change the value, and leave the slider at its ends', async () => {
  const onChange = showSlider(50);
  await hear('Music . Slider . From . 0 . % . To . 100 . % . Now . 50 . %');
  pressGamepad('RIGHT');
  await hear('75 . % . Music');
  await userEvent.keyboard('{ArrowRight}');
  await hear('100 . % . Music');
  await thumbComesTo(1);
  expect(find('.slider-value').textContent).toBe('100%');
  // At 100 a further RIGHT adds no call, and LEFT then gives 75. That makes three calls for four
  // presses.
  pressGamepad('RIGHT', 'LEFT');
  expect(onChange.mock.calls).toEqual([[75], [100], [75]]);
});

test('steps add up while the owner answers one after the other, until it has a value of its own', () => {
  const value = createFacet({ initialValue: 0 });
  const onChange = vi.fn();
  showSlider(0, { value, onChange, step: 10 });
  // Clears the mock first, so that the result holds only what these buttons have chosen.
  const chosenBy = (...buttons: ButtonName[]) => {
    onChange.mockClear();
    pressGamepad(...buttons);
    return onChange.mock.calls.flat();
  };
  // The value stays 0 all the while, yet each press counts from the choice before it. Counting
  // from the shown value would give 10 for each RIGHT.
  expect(chosenBy('RIGHT', 'RIGHT', 'LEFT', 'RIGHT', 'RIGHT')).toEqual([10, 20, 10, 20, 30]);
  // These are late answers to presses already made. They must not set the count back: the last
  // choice was 30, so the next RIGHT gives 40.
  value.set(10);
  value.set(20);
  expect(chosenBy('RIGHT')).toEqual([40]);
  // 80 answers none of the presses, so the count starts from it and gives 90 instead of 50. Going
  // DOWN and UP again forgets that unanswered 90, which is why RIGHT gives 90 once more and not
  // 100.
  value.set(80);
  expect(chosenBy('RIGHT')).toEqual([90]);
  // whoever comes back counts from what is shown
  expect(chosenBy('DOWN', 'UP', 'RIGHT')).toEqual([90]);
});

test('a click counts also where the thumb still is, while the answer to another choice is due', async () => {
  const onChange = vi.fn();
  showSlider(0, { onChange });
  const track = find('.slider-track');
  const click = (place: number) =>
    userEvent.click(track, { position: { x: place * track.clientWidth, y: 15 } });
  // The owner never answers, so the thumb stays at 0. The second click, at 0.1, lands nearest to
  // the value still shown, but has to be reported because 100 was chosen in between.
  await click(0.9);
  await click(0.1);
  expect(onChange.mock.calls).toEqual([[100], [0]]);
});

// With steps of 25 the border between 0 and 25 lies at 12.5, so 0.13 gives 25 and 0.12 gives 0.
// The slider starts at 50, which makes each of the three a real change.
test.each([
  [0.13, 25],
  [0.12, 0],
  [0.99, 100],
])('a click at %d of the track chooses %i', async (place, chosen) => {
  const onChange = showSlider(50, { showSteps: true });
  const track = find('.slider-track');
  await userEvent.click(track, { position: { x: place * track.clientWidth, y: 16 } });
  expect(onChange.mock.calls).toEqual([[chosen]]);
  await thumbComesTo(chosen / 100);
});

test('a double click on what covers a slider leaves the slider alone', async () => {
  const onChange = showSlider(50);
  // The first click removes the cover, so the second one of the pair lands on the slider and still
  // must choose nothing. As the cover is a child of the track, the first click would bubble up to
  // it without stopPropagation.
  const cover = find('.slider-track').appendChild(document.createElement('div'));
  cover.style.cssText = 'position: absolute; inset: 0';
  cover.onclick = (event) => {
    event.stopPropagation();
    cover.remove();
  };
  await userEvent.dblClick(cover, { position: { x: 5, y: 15 } });
  expect(onChange).not.toHaveBeenCalled();
});

test('the thumb follows the pointer that drags it, and then goes to its step', async () => {
  const onChange = showSlider(0);
  const { left, width, top } = find('.slider-track').getBoundingClientRect();
  const thumb = find('.slider-thumb');
  await finger.besideAnother(5, 500);
  await finger.down(thumb);
  // 40 is nearer to 50 than to 25, so 50 is reported, while the thumb stays under the pointer at
  // 0.4. The pointer is also 50 pixels below the top of the track, which must not end the drag.
  await finger.moveTo(left + 0.4 * width, top + 50);
  expect(onChange.mock.calls).toEqual([[50]]);
  await thumbComesTo(0.4);
  // Twice the width is beyond the end: the thumb stops at 1 and 100 is chosen.
  await finger.moveTo(left + 2 * width, top);
  await thumbComesTo(1);
  await finger.moveTo(left + 0.6 * width, top);
  await thumbComesTo(0.6);
  // Until the release the thumb stood at 0.6, for which 50 had been chosen; only now does it go to
  // the place of that step.
  await finger.up();
  await thumbComesTo(0.5);
  expect(onChange.mock.calls).toEqual([[50], [100], [50]]);
});

test('a thumb that comes back before the owner has answered chooses the first value again', async () => {
  const onChange = vi.fn();
  showSlider(0, { onChange });
  const { left, width, top } = find('.slider-track').getBoundingClientRect();
  await finger.down(find('.slider-thumb'));
  // The value remains 0 as nobody answers. The way back to 0 has to be compared with the last
  // choice, 50, since compared with the shown value it would seem to be no change and the owner
  // would be left with 50.
  await finger.moveTo(left + 0.5 * width, top);
  await finger.moveTo(left, top);
  await finger.up();
  expect(onChange.mock.calls).toEqual([[50], [0]]);
});

test('a disabled slider can be heard, and neither pressed nor dragged', async () => {
  const onChange = showSlider(50, { disabled: true, valueText: 'Half', description: 'Loud' });
  await hear('Music . Disabled . Loud . Slider . From . 0 . % . To . 100 . % . Now . 50 . %');
  expect(find('.slider-value').textContent).toBe('Half');
  // RIGHT changes nothing, and DOWN moves on to the button below.
  pressGamepad('RIGHT', 'DOWN');
  expect(focusedText()).toBe('After');
  // `force` makes the click go ahead without first waiting for the element to be ready for it.
  await userEvent.click(find('.slider-track'), { position: { x: 5, y: 15 }, force: true });
  expect(onChange).not.toHaveBeenCalled();
});

test('a long value goes below the name of a narrow slider', () => {
  showScreen(
    <fast-div style={{ width: '20rem' }}>
      <Slider title="Players who must sleep" valueText="All of them (100%)" value={100} onChange={vi.fn()} />
    </fast-div>,
  );
  const [name, value] = document.querySelectorAll('.slider-texts > .text');
  // The top of the value equals the bottom of the name, so it stands on a line of its own directly
  // below, with no gap.
  expect(value?.getBoundingClientRect().top).toBe(name?.getBoundingClientRect().bottom);
});
