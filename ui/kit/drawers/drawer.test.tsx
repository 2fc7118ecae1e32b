/*
 * Shows a Drawer over a page that fills the window and checks where its panel lies, when it sounds
 * and what the gamepad can reach. The tests steer it through facets for being open and for its
 * route being active, so one rendered drawer goes through several states. Expected positions
 * follow from the safe zone insets and the size of the content.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Button } from '#controls/button/button';
import { RouteStateProvider } from '#router/routeState';
import { createFacet } from '#runtime/facets/values';
import { SafeZoneContext } from '#runtime/services/scale/safeZone';
import { focusedText, played, pressGamepad, showScreen, world } from '../../../host/testing/showScreen';
import { Drawer, type DrawerProps } from './drawer';

/**
 * The cast hides a missing element: a selector without a match gives undefined, and reading a side
 * of it throws.
 */
const box = (selector: string) => document.querySelector(selector)?.getBoundingClientRect() as DOMRect;
/**
 * Four different values, so that two sides mixed up would show in the positions.
 */
const insets = { top: 10, right: 20, bottom: 30, left: 40 };

function show(props: Partial<DrawerProps>, isActive = createFacet({ initialValue: true })) {
  showScreen(
    <RouteStateProvider value={isActive}>
      <SafeZoneContext value={insets}>
        <fast-div
          data-testid="page"
          style={{ position: 'fixed', top: '0', right: '0', bottom: '0', left: '0' }}
        >
          <Drawer
            disableAnimation
            drawerContent={() => <fast-div style={{ width: '200px', height: '100px' }} />}
            {...props}
          />
        </fast-div>
      </SafeZoneContext>
    </RouteStateProvider>,
  );
}

// Each row expects left, top, right, bottom in a window of 1280 by 720. The safe area runs from 40
// to 1260 and from 10 to 690; content 200 wide puts the right drawer's left side at 1260 - 200 =
// 1060, and content 100 high puts the bottom one's top at 690 - 100 = 590.
test.each([
  ['right', Drawer.Anchor.Right, [1060, 10, 1260, 690]],
  ['left', Drawer.Anchor.Left, [40, 10, 240, 690]],
  ['top', Drawer.Anchor.Top, [40, 10, 1260, 110]],
  ['bottom', Drawer.Anchor.Bottom, [40, 590, 1260, 690]],
])('a drawer on the %s keeps to the safe zone', (_name, anchor, expected) => {
  show({ isOpen: true, anchor });
  const { left, top, right, bottom } = box('.drawer-panel');
  expect([left, top, right, bottom]).toEqual(expected);
});

test('a drawer tells by its sounds when it opens and closes, not when its screen does', async () => {
  const isOpen = createFacet({ initialValue: true });
  const isActive = createFacet({ initialValue: true });
  const onOverlayClick = vi.fn(() => isOpen.set(false));
  show({ isOpen, onOverlayClick }, isActive);
  const panel = () => document.querySelector('.drawer-panel')?.checkVisibility({ visibilityProperty: true });
  expect([panel(), played]).toEqual([true, []]);
  // The panel hides although isOpen stays true. The sounds follow isOpen alone, so none is played
  // here or on the way back.
  isActive.set(false);
  expect([panel(), played]).toEqual([false, []]);
  isActive.set(true);

  // the way that the player hears sounds may change at any time
  world.change('core.sound', () => {});
  // This point lies left of the right-hand panel, which begins beyond 1000, so the click lands on
  // the shade.
  const click = () => userEvent.click(page.getByTestId('page'), { position: { x: 300, y: 300 } });
  await click();
  expect([panel(), played]).toEqual([false, ['ui.drawer_close']]);
  // The drawer is closed by now, so this click must not reach the shade's handler again.
  await click();
  expect(onOverlayClick).toHaveBeenCalledOnce();
  isOpen.set(true);
  expect(played).toEqual(['ui.drawer_close', 'ui.drawer_open']);
});

test('a closed drawer is out of reach, and makes its panel when it first opens', async () => {
  const isOpen = createFacet({ initialValue: false });
  show({
    isOpen,
    children: <Button>Page</Button>,
    drawerContent: () => <Button>Panel</Button>,
  });
  const panel = () => page.getByText('Panel').query();
  pressGamepad('DOWN');
  // Null: the panel's content has not been made before the first opening.
  expect([focusedText(), panel()]).toEqual(['Page', null]);
  isOpen.set(true);
  pressGamepad('RIGHT');
  await vi.waitFor(() => expect(focusedText()).toBe('Panel'));
  isOpen.set(false);
  await vi.waitFor(() => expect(focusedText()).toBe('Page'));
  pressGamepad('RIGHT');
  // The panel is still in the document after closing, yet the gamepad can no longer move the focus
  // into it.
  expect([focusedText(), panel()]).toEqual(['Page', expect.anything()]);
});
