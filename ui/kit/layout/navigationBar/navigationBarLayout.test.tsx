/*
 * Tests a whole screen with its bar, sidebars and footer, driven by mouse, keyboard and gamepad as
 * a player would. `showScreen` renders it, and `world.change` then alters the device or input
 * data, so the tests also show that the layout reacts while it is on screen. Most checks look at
 * boxes, focus or the topmost element, because hidden and covered parts can still be in the
 * document.
 */
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Button } from '#controls/button/button';
import { Modal } from '#controls/modal/modal';
import { InputMethod, Platform } from '#runtime/catalogue/deviceEnums';
import { createFacet } from '#runtime/facets/values';
import { find, hear, pressGamepad, showScreen, spoken, world } from '../../../../host/testing/showScreen';
import { Drawer } from '../../drawers/drawer';
import { NavigationBarLayout } from './navigationBarLayout';

// One test makes the window narrow, which would turn the next ones into narrow layouts too.
afterEach(() => page.viewport(1280, 720));

/**
 * A locator looks its element up anew at each use, so one constant serves all tests.
 */
const back = page.getByTestId('navigation-bar-layout-back-button');

test('leads back by every device, and by the gamepad also while the button is disabled', async () => {
  const onBackButton = vi.fn();
  const backButtonDisabled = createFacet({ initialValue: false });
  showScreen(
    <NavigationBarLayout
      narrationText="Worlds"
      backButtonHint="to the start"
      backButtonDisabled={backButtonDisabled}
      onBackButton={onBackButton}
      gamepadAlias="content"
    >
      <Button>Play</Button>
    </NavigationBarLayout>,
  );
  await vi.waitFor(() => expect(spoken).toEqual(['Worlds . Play . Button .']));
  await userEvent.click(back);
  await userEvent.keyboard('{Escape}');
  pressGamepad('B');
  await vi.waitFor(() => expect(onBackButton).toHaveBeenCalledTimes(3));
  await hear(/Go back \. Button \. to the start/);

  backButtonDisabled.set(true);
  // `force` skips the wait for an enabled button, which would otherwise run into a timeout. The
  // count stays at 3, and the B press after it brings it to 4, as `disabled` does not reach the
  // shortcut.
  await userEvent.click(back, { force: true });
  expect(onBackButton).toHaveBeenCalledTimes(3);
  pressGamepad('B');
  await vi.waitFor(() => expect(onBackButton).toHaveBeenCalledTimes(4));
});

test('needs no button where there is only a gamepad', () => {
  showScreen(<NavigationBarLayout onBackButton={() => {}} />);
  expect(back.query()).not.toBeNull();
  // Both changes are needed: the first takes the pointer away, and the second makes the gamepad
  // the current input. With either one alone `BackButton` keeps its button.
  world.change('core.deviceInformation', (device) => {
    device.inputMethods = [InputMethod.GAMEPAD];
  });
  world.change('core.input', (input) => {
    input.currentInputType = InputMethod.GAMEPAD;
  });
  expect(back.query()).toBeNull();
});

/**
 * The layout does not keep the collapsed state itself, so this component holds it and flips it on
 * each toggle. Both sidebars start closed.
 */
function ScreenWithSidebars() {
  const [isLeftClosed, setIsLeftClosed] = useState(true);
  const [isRightClosed, setIsRightClosed] = useState(true);
  return (
    <NavigationBarLayout
      gamepadAlias="content"
      leftSidebar={<Button>Left</Button>}
      rightSidebar={<Button>Right</Button>}
      collapsedLeftSidebar={isLeftClosed}
      collapsedRightSidebar={isRightClosed}
      onToggleCollapsedLeftSidebar={() => setIsLeftClosed(!isLeftClosed)}
      onToggleCollapsedRightSidebar={() => setIsRightClosed(!isRightClosed)}
    >
      <Button>Content</Button>
    </NavigationBarLayout>
  );
}

/**
 * A closed sidebar keeps its children in the document, so only their width tells whether they can
 * be seen.
 */
const isShown = (text: string) => page.getByText(text).element().getBoundingClientRect().width > 0;
const focused = () => document.querySelector('.button.focused')?.textContent;

test('wide windows always have the left sidebar beside the content', () => {
  showScreen(<ScreenWithSidebars />);
  // The left sidebar shows although its state says closed: in a wide window that state counts only
  // for the right one.
  expect([isShown('Left'), isShown('Right')]).toEqual([true, false]);
  pressGamepad('LEFT');
  expect(focused()).toBe('Left');
  pressGamepad('RIGHT');
  expect(focused()).toBe('Content');
});

test('in narrow windows the left sidebar covers the content until it is closed', async () => {
  await page.viewport(844, 390);
  showScreen(<ScreenWithSidebars />);
  world.change('core.deviceInformation', (device) => {
    Object.assign(device, { platform: Platform.IOS, pixelsPerMillimeter: 6.4 });
  });
  expect(isShown('Left')).toBe(false);
  pressGamepad('UP', 'START');
  expect(isShown('Left')).toBe(true);
  // These presses would lead to the content if it could be reached, but the focus stays in the
  // open sidebar.
  pressGamepad('DOWN', 'RIGHT');
  expect(focused()).toBe('Left');
  // A click inside the panel must not close it. Only the overlay does that, and it goes away
  // together with the open state.
  await userEvent.click(page.getByText('Left'));
  expect(isShown('Left')).toBe(true);
  await userEvent.click(document.querySelector('.overlay') as Element);
  expect(isShown('Left')).toBe(false);
  expect(document.querySelector('.overlay')).toBeNull();
});

const dialog = (
  <Modal>
    <Modal.Text narrationText="Sure?">Sure?</Modal.Text>
  </Modal>
);

// The dialog is rendered inside the layout and the drawer around it, so the two cases reach the
// bar and the footer from different places in the tree.
test.each([
  ['dialog in the content', 'modal-overlay', dialog, false],
  ['drawer', 'drawer-layer', null, true],
])('a %s covers the bar and the footer', (_name, cover, content, isOpen) => {
  showScreen(
    <Drawer isOpen={isOpen} disableAnimation drawerContent={() => null}>
      <NavigationBarLayout onBackButton={() => {}} footer={<Button>Footer</Button>}>
        {content}
      </NavigationBarLayout>
    </Drawer>,
  );
  // Takes the center of the back button and of the footer's button and asks which element is
  // topmost there. It has to lie within the cover, which a check for mere presence would not
  // prove.
  for (const covered of [back.element(), find('.button')]) {
    const { x, y, width, height } = covered.getBoundingClientRect();
    const top = document.elementFromPoint(x + width / 2, y + height / 2);
    expect(top?.closest(`.${cover}`)).not.toBeNull();
  }
});
