/*
 * Checks the button in a real browser: what is narrated, how it reacts to each input device, and
 * how its label is measured, cut, wrapped and coloured. Each test shows a small screen and then
 * reads the laid-out elements, so the style sheets are tested along with the components. Sizes are
 * divided by the root font size where they are compared in rem, which keeps them independent of
 * the GUI scale.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { createFacet } from '#runtime/facets/values';
import { normalizeTokenCollection } from '#theme/tokens/normalizeTokenCollection';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { find, played, pressGamepad, showScreen, spoken } from '../../../host/testing/showScreen';
import { Button, type ButtonProps } from './button';

// The label is spoken unless a prefix takes its place, then the kind of control, then the suffix.
// Empty parts keep their pause: 'Play', 'Button' and '' give 'Play . Button .', and an empty
// prefix gives a leading dot.
test.each<[ButtonProps, string]>([
  [{ children: 'Play' }, 'Play . Button .'],
  [
    { children: 'Play', narrationPrefix: 'Play now', narrationSuffix: '1 of 3' },
    'Play now . Button . 1 of 3',
  ],
  [{ narrationPrefix: 'Search' }, 'Search . Button .'],
  [{}, '. Button .'],
])('a button with %o says "%s"', async (props, narration) => {
  showScreen(<Button {...props} />);
  await vi.waitFor(() => expect(spoken).toEqual([narration]));
});

test('a button is pressed by every device, and stays under the pointer while it is sunk', async () => {
  const label = createFacet({ initialValue: 'Play' });
  const onClick = vi.fn();
  showScreen(
    <>
      <Button onClick={onClick}>{label}</Button>
      <fast-p>below</fast-p>
    </>,
  );
  // Set after the first render, so the text must follow the facet by itself.
  label.set('Resume');
  const button = find('.button');
  expect(button.textContent).toBe('Resume');
  // Taken before the press, as the place that the sunken button is compared with.
  const { left, top } = button.getBoundingClientRect();
  const below = () => document.querySelector('p')?.getBoundingClientRect().top;
  const place = below();

  pressGamepad('A');
  await vi.waitFor(() => expect(button.classList).toContain('button-sunken'));
  expect(button.getBoundingClientRect().top).toBeGreaterThan(top);
  // The point lies one pixel below the old upper edge. The button has moved down, yet must still
  // be hit there, or a pointer at its edge would lose it on every press.
  expect(document.elementFromPoint(left + 20, top + 1)).toBe(button);
  // Sinking must not push the content that follows.
  expect(below()).toBe(place);
  await userEvent.keyboard('{Enter}');
  await userEvent.click(button);
  // One press each by gamepad, keyboard and mouse, and one sound for each.
  await vi.waitFor(() => expect(onClick).toHaveBeenCalledTimes(3));
  expect(played).toEqual(['random.click', 'random.click', 'random.click']);
});

test.each([
  ['14rem', false],
  ['8rem', false],
  ['4rem', true],
])('a button that is %s wide cuts its label: %s', (width, isCut) => {
  showScreen(
    <fast-div style={{ width }}>
      <Button>Create</Button>
    </fast-div>,
  );
  // Text wider than its box makes `scrollWidth` exceed `clientWidth`, which tells that the
  // ellipsis is at work.
  const { scrollWidth, clientWidth } = find('.ellipsis-text');
  expect(scrollWidth > clientWidth).toBe(isCut);
});

test('a button grows with the lines of its label, not with its neighbour', () => {
  const label = 'Download the missing packs and play';
  showScreen(
    <fast-div style={{ display: 'flex', width: '20rem' }}>
      <Button horizontal>{label}</Button>
      <Button horizontal linebreak>
        {label}
      </Button>
    </fast-div>,
  );
  const box = (element: Element | null | undefined) => element?.getBoundingClientRect() as DOMRect;
  // In document order: the first button cuts its label, the second wraps it.
  const [cut, wrapped] = document.querySelectorAll('.pressable-face');
  const rem = Number.parseFloat(getComputedStyle(document.documentElement).fontSize);
  // One digit of precision allows a difference below 0.05 rem. The row must not stretch the first
  // button to the height of the second, whose text alone is over 5 rem high.
  expect(box(cut).height / rem).toBeCloseTo(4, 1);
  const text = box(wrapped?.querySelector('.text'));
  expect(text.height / rem).toBeGreaterThan(5);
  expect([box(wrapped).top <= text.top, text.bottom <= box(wrapped).bottom]).toEqual([true, true]);
});

/**
 * Sets a text colour for the 'primary' role only; a 'hero' button has that role too and so takes
 * it.
 */
const packCollection = normalizeTokenCollection({
  id: 'buttonPack',
  color: {},
  component: { button: { primary: { text: { default: { color: 'rgb(255, 255, 0)' } } } } },
});

// A hero label is 2 rem high by default, but drops to the 1.6 rem of the other buttons once a pack
// gives it a colour of its own.
test.each<[ButtonProps['variant'], boolean, object]>([
  ['primary', false, { size: 1.6, color: 'rgb(255, 255, 255)' }],
  ['hero', false, { size: 2, color: 'rgb(255, 255, 255)' }],
  ['hero', true, { size: 1.6, color: 'rgb(255, 255, 0)' }],
])('the label of a %s button, with the colour of a pack: %s', (variant, hasPack, expected) => {
  showScreen(
    <SemanticTokenCollectionProvider collection={hasPack ? packCollection : undefined}>
      <Button variant={variant}>Play</Button>
    </SemanticTokenCollectionProvider>,
  );
  const { fontSize, color } = getComputedStyle(find('.button-label-text'));
  const rem = Number.parseFloat(getComputedStyle(document.documentElement).fontSize);
  expect({ size: Number.parseFloat(fontSize) / rem, color }).toEqual(expected);
});

test('a long label is cut, or wrapped on request', () => {
  const label = 'A label with awordthatislongerthanthebutton';
  showScreen(
    <fast-div style={{ width: '20rem' }}>
      <Button>{label}</Button>
      <Button linebreak>{label}</Button>
    </fast-div>,
  );
  // A cut label keeps its text in an inner element, and that is the one that overflows. A wrapped
  // label may have no inner element, so the outer one is measured.
  const isCut = [...document.querySelectorAll('.button-label-text')].map((text) => {
    const line = text.firstElementChild ?? text;
    return line.scrollWidth > line.clientWidth;
  });
  expect(isCut).toEqual([true, false]);
  const heights = [...document.querySelectorAll('.button-label-text')].map((text) => text.clientHeight);
  expect(heights[1]).toBeGreaterThan(heights[0] ?? 0);
});

test('an icon that shows nothing now takes no room', () => {
  showScreen(
    <fast-div style={{ width: '20rem' }}>
      <Button>Play</Button>
      <Button Icon={() => null}>Play</Button>
    </fast-div>,
  );
  // `ButtonLabel` can't know that the icon component returns null and still places the icon's box
  // and the gap. Equal left edges show that neither takes room.
  const [plain, withIcon] = document.querySelectorAll('.button-label-text');
  expect(withIcon?.getBoundingClientRect().left).toBe(plain?.getBoundingClientRect().left);
});
