/*
 * Checks pictures, title bars, focus outlines and lighting edges in the browser, mostly through
 * computed styles and sizes, so the style sheets are tested along with the markup. The tests put
 * elements on the page with `showScreen`, then move the focus by gamepad input or a device switch,
 * or set facets that the elements already hold. Only the `coverSize` cases are plain arithmetic
 * and render nothing.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { createFacet } from '#runtime/facets/values';
import { hear, pressGamepad, showScreen, switchDevice } from '../../host/testing/showScreen';
import { coverSize, Image } from './image';
import { InteractivePrimitive } from './interactivePrimitive';
import { FocusOutline, focusOutlineClassName, LightingEffect } from './layoutPrimitives';
import { TitleBar, TitleBarButton } from './titleBar';

/**
 * Results come in document order, which the destructuring and the expected arrays below rely on.
 */
const all = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)];
const outlines = () => all('.focus-outline').map((outline) => getComputedStyle(outline).opacity);

// Sizes are fractions of the box. At equal width, a 4:3 picture is (16/9) / (4/3) = 4/3 as high as
// the box; at equal height, a 21:9 one is 21/16 as wide.
test.each([
  ['as wide as the box', { width: 4, height: 3 }, { width: 1, height: 4 / 3 }],
  ['as high as the box', { width: 21, height: 9 }, { width: 21 / 16, height: 1 }],
])('a picture covers a 16:9 box when it is %s', (_, picture, expected) => {
  const { width, height } = coverSize(picture, Image.AspectRatio['16:9']);
  expect(width).toBeCloseTo(expected.width);
  expect(height).toBeCloseTo(expected.height);
});

test('a picture in a box has the height of its aspect ratio, and its address loads nothing else', () => {
  const src = 'a b.png"), url(http://elsewhere/';
  showScreen(
    <fast-div style={{ width: '320px' }}>
      <Image className="still" src={src} aspectRatio={Image.AspectRatio['10:3']} />
      <Image className="moving" src={src} aspectRatio={Image.AspectRatio['16:9']} isAnimated />
    </fast-div>,
  );
  const [still, moving] = all('.still, .moving');
  // The box is 320px wide: 320 × 3/10 = 96 and 320 × 9/16 = 180.
  expect([still?.offsetHeight, moving?.offsetHeight]).toEqual([96, 180]);
  expect(still && getComputedStyle(still).backgroundImage.match(/url\(/g)).toHaveLength(2);
});

test('a title bar button shows its outline to keys and gamepad, and says what it closes', async () => {
  const prefix = createFacet<string | undefined>({ initialValue: undefined });
  const selected = createFacet({ initialValue: false });
  const onClick = vi.fn();
  const { Close } = TitleBar.Buttons;
  showScreen(
    <TitleBar
      left={
        <TitleBarButton narrationText="Menu" selected={selected}>
          menu
        </TitleBarButton>
      }
      right={<Close.Component onClick={onClick} narrationPrefix={prefix} testId="close" />}
    >
      Worlds
    </TitleBar>,
  );
  const [menu, close] = all('.title-bar-button');
  await userEvent.hover(close as HTMLElement);
  // Hovering alone must leave both outlines transparent; the gamepad press below brings out the
  // one on the close button.
  expect(outlines()).toEqual(['0', '0']);
  // Set after rendering, so the narration has to pick up the facet's present value.
  prefix.set('Settings');
  pressGamepad('DOWN');
  expect(outlines()).toEqual(['0', '1']);
  await hear(/^Settings \. .*Close/);
  selected.set(true);
  expect(menu?.className).toMatch(/ selected$/);
  pressGamepad('A');
  await vi.waitFor(() => expect(onClick).toHaveBeenCalledOnce());
});

test('a focused control leaves those inside it without an outline', () => {
  showScreen(
    <InteractivePrimitive classNameFocused={focusOutlineClassName}>
      <FocusOutline />
      <TitleBarButton narrationText="Play" disabled>
        play
      </TitleBarButton>
    </InteractivePrimitive>,
  );
  switchDevice(InputMethod.GAMEPAD);
  // The first outline belongs to the outer control, the second to the button inside it, which must
  // stay hidden although an ancestor carries the focused class.
  expect(outlines()).toEqual(['1', '0']);
});

test('a title bar without buttons leaves the focus to what is below it', () => {
  showScreen(
    <>
      <TitleBar>Worlds</TitleBar>
      <TitleBarButton narrationText="Play">play</TitleBarButton>
    </>,
  );
  switchDevice(InputMethod.GAMEPAD);
  expect(all('.focused').map((control) => control.textContent)).toEqual(['play']);
});

test('a disabled lighting effect leaves only its content', () => {
  const disabled = createFacet({ initialValue: false });
  showScreen(
    <fast-div id="panel">
      <LightingEffect effect="bevel" role="neutral80" disabled={disabled} bottom={false}>
        text
      </LightingEffect>
    </fast-div>,
  );
  // The first div draws the top and left edges, the second the bottom and right ones.
  // `bottom={false}` therefore takes 2px from the second div only, and its right edge stays.
  const [first, second] = all('#panel > div').map((edge) => getComputedStyle(edge));
  expect(first?.borderTopColor).toBe('rgba(255, 255, 255, 0.1)');
  expect([first?.borderTopWidth, second?.borderBottomWidth, second?.borderRightWidth]).toEqual([
    '2px',
    '0px',
    '2px',
  ]);
  disabled.set(true);
  // Both edge divs leave the page, not merely the view, while the children stay.
  expect(document.querySelector('#panel')?.innerHTML).toBe('text');
});
