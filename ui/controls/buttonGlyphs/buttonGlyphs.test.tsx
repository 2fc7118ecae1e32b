/*
 * Checks the pictures of gamepad buttons, keys and mouse buttons. The class names are compared on
 * elements outside the document, which is enough for text and attributes. The test of the style
 * sheets attaches its box, because computed styles need an element in the document.
 */
import { expect, test } from 'vitest';
import { GamepadButton, KeyboardKey, Platform } from '#runtime/catalogue/deviceEnums';
import { createFacet, createStaticFacet } from '#runtime/facets/values';
import { render } from '#runtime/renderer/render';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { TranslationContextProvider } from '#runtime/services/translation';
import { ButtonIcon } from './buttonIcon';

const { A, START, SELECT, LEFT_TRIGGER, PSEUDO_BUTTON_1 } = GamepadButton;

// The iOS case shows the fallback to the Zell glyphs for a platform without a table. The last case
// is a button that no table holds, so its class is empty.
test.each([
  [Platform.ZELL, START, 'iconSize ZellButtonStart startZell'],
  [Platform.DOV32, A, 'iconSize ZellButtonA ABXY'],
  [Platform.IOS, LEFT_TRIGGER, 'iconSize ZellButtonLT triggers'],
  [Platform.PS4, SELECT, 'iconSize PS4ButtonTouchpad sharePS4'],
  [Platform.PS5, LEFT_TRIGGER, 'iconSize PS5ButtonLT flatTriggers'],
  [Platform.NX_HANDHELD, START, 'iconSize NintendoButtonStart homeNintendo'],
  [Platform.NX_TV, SELECT, 'iconSize NintendoButtonSelect minusNintendo'],
  [Platform.ZELL, PSEUDO_BUTTON_1, ''],
])('on platform %i the button %s looks like "%s"', (platform, button, className) => {
  const box = document.createElement('div');
  render(
    <PlatformContext value={createStaticFacet(platform)}>
      <ButtonIcon button={button} />
    </PlatformContext>,
    box,
  );
  expect(box.firstElementChild?.className).toBe(className);
});

test('every glyph has a picture and a size', () => {
  const buttons = Object.values(GamepadButton).filter((button) => typeof button === 'string');
  const box = document.body.appendChild(document.createElement('div'));
  // One platform for each of the four glyph families; the handheld and the TV mode of NX share a
  // table, so one of them is enough.
  const unmount = render(
    [Platform.ZELL, Platform.PS4, Platform.PS5, Platform.NX_TV].map((platform) => (
      <PlatformContext key={platform} value={createStaticFacet(platform)}>
        {buttons.map((button) => (
          <ButtonIcon key={button} button={button as GamepadButton} />
        ))}
      </PlatformContext>
    )),
    box,
  );
  // Buttons without a glyph still draw an element, but with an empty class, and are left out here.
  const glyphs = [...box.children].filter((element) => element.className);
  // Four families with 18 table entries each make 72. Without this count the check below would
  // also pass on an empty list.
  expect(glyphs).toHaveLength(72);
  // A class that no style sheet defines shows up as a missing image or a side of zero.
  const broken = glyphs.filter((glyph) => {
    const { backgroundImage, width, height } = getComputedStyle(glyph);
    return backgroundImage === 'none' || width === '0px' || height === '0px';
  });
  expect(broken).toEqual([]);
  // Takes the attached box out again, so that later tests find the document as it was.
  unmount();
  box.remove();
});

test('keys show their character, their name or a picture, and follow the key', () => {
  const keyCode = createFacet({ initialValue: KeyboardKey.KEY_X });
  const box = document.createElement('div');
  // Knows one name only, that of Escape with the code 27. For F10 it returns null, so the full key
  // with the code 121 is shown instead.
  render(
    <TranslationContextProvider
      translationPrefix="page"
      translate={(key) => (key === 'page.ButtonIcon.Keyboard.27' ? 'Esc' : null)}
      formatDate={String}
      getHowLongAgoAsString={String}
      locale="en-US"
    >
      <ButtonIcon keyCode={keyCode} />
      <ButtonIcon mouseButton={KeyboardKey.MOUSE_WHEEL} />
    </TranslationContextProvider>,
    box,
  );
  const shown = [KeyboardKey.KEY_X, KeyboardKey.KEY_0, KeyboardKey.ESCAPE, KeyboardKey.F10, KeyboardKey.F2];
  // Sets each key on the icon that is already mounted, so class and text must both follow the
  // facet. F2 is drawn as a picture and therefore has no text.
  expect(
    shown.map((key) => {
      keyCode.set(key);
      return `${box.firstElementChild?.className}: ${box.textContent}`;
    }),
  ).toEqual([
    'key-glyph-cap: X',
    'key-glyph-cap: 0',
    'key-glyph-cap: Esc',
    'key-glyph-cap: page.ButtonIcon.Keyboard.121',
    'key-glyph-picture key-glyph-f2: ',
  ]);
  // The provider adds no element, so the second icon is the last child of the box.
  expect(box.lastElementChild?.className).toBe('mouse-glyph mouse-glyph-wheel');
});
