/*
 * Runs the tab bar on a screen with a button below it and a dialog that can be opened. The tests
 * follow what is read aloud, which changes reach `onChange`, and where the focus goes. Presses on
 * tabs and turns by the bumpers are told apart by the second argument of `onChange`, false for a
 * press and true for a bumper.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Button } from '#controls/button/button';
import { Modal } from '#controls/modal/modal';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { Mount } from '#runtime/facets/components';
import { createFacet } from '#runtime/facets/values';
import {
  find,
  focusedText,
  hear,
  played,
  pressGamepad,
  showScreen,
  switchDevice,
} from '../../../../host/testing/showScreen';
import { frames } from '../../../../host/testing/time';
import { IsDraggingContext } from '../../dragAndDrop/isDragging';
import { IconButton } from '../../icons/iconButton';
import { TabBar } from './tabBar';

/**
 * The three differ on purpose: a badge of 0, a badge beyond 99 with a hint, and a tab with its own
 * test id and no badge.
 */
const tabs = [
  { value: 'all', label: 'All', badge: 0 },
  { value: 'friends', label: 'Friends', badge: 100, hint: 'Press Y' },
  { value: 'servers', label: 'Servers', 'data-testid': 'my-servers' },
];

/**
 * `start` may be a value that no tab has. The facets returned let a test open the dialog or
 * pretend that something is being dragged.
 */
function showTabs(start: string, isDragging = createFacet({ initialValue: false })) {
  const value = createFacet({ initialValue: start });
  const hasModal = createFacet({ initialValue: false });
  // Keeps the selection as a screen does, so that successive turns start from the new tab.
  const onChange = vi.fn((chosen: string) => value.set(chosen));
  showScreen(
    <IsDraggingContext value={isDragging}>
      <TabBar
        tabs={tabs}
        value={value}
        onChange={onChange}
        gamepadAliasNamespace="play"
        narrationTitle="Worlds"
        enableGamepadShortcuts
      />
      <Button>Below</Button>
      <Mount when={hasModal}>
        <Modal>
          <Modal.Header onClose={() => hasModal.set(false)}>Dialog</Modal.Header>
        </Modal>
      </Mount>
    </IsDraggingContext>,
  );
  return { onChange, hasModal, isDragging };
}

test('tabs say where they stand, and a press chooses another one', async () => {
  const { onChange } = showTabs('all');
  await hear('Worlds tabs . All . Tab . 1 of 3 . Selected');
  pressGamepad('RIGHT');
  await hear('Friends . Tab . 2 of 3 . Not selected . Press Y');
  await userEvent.click(page.getByTestId('tab-all'));
  await hear('Selected');
  // "All" was selected already, so the press is answered in words but makes no sound and no call.
  expect(played).toEqual([]);
  await userEvent.click(page.getByTestId('my-servers'));
  expect(onChange.mock.calls).toEqual([['servers', false]]);
  expect(played).toHaveLength(1);
  expect(document.querySelector('.choice-box-selected')?.textContent).toBe('Servers');
  // "Servers" has no count, so there are two badges for three tabs.
  expect([...document.querySelectorAll('.badge')].map((badge) => badge.textContent)).toEqual(['0', '+99']);
});

test('the bumpers turn to the next tab from anywhere on the screen, but not round the ends', async () => {
  const { onChange, hasModal, isDragging } = showTabs('friends');
  pressGamepad('DOWN');
  expect(focusedText()).toBe('Below');
  // One hindrance at a time, each lifted before the next, so that both are shown to block the
  // bumper alone.
  for (const isHindered of [hasModal, isDragging]) {
    isHindered.set(true);
    pressGamepad('LEFT_BUMPER');
    isHindered.set(false);
    await frames(1);
  }
  expect(onChange).not.toHaveBeenCalled();
  // From "friends" at index 1: left to "all", left again finds nothing, right to "friends", right
  // to "servers", and the last right finds nothing. Five presses make three calls.
  pressGamepad('LEFT_BUMPER', 'LEFT_BUMPER', 'RIGHT_BUMPER', 'RIGHT_BUMPER', 'RIGHT_BUMPER');
  expect(onChange.mock.calls).toEqual([
    ['all', true],
    ['friends', true],
    ['servers', true],
  ]);
});

test('without a chosen tab only the right bumper leads to one', () => {
  const { onChange } = showTabs('none');
  // No tab matches "none", so the search gives -1: left looks at -2 and finds nothing, right looks
  // at 0 and finds "all".
  pressGamepad('LEFT_BUMPER', 'RIGHT_BUMPER');
  expect(onChange.mock.calls).toEqual([['all', true]]);
});

test('with a mouse the tabs reach from edge to edge', () => {
  showTabs('all');
  switchDevice(InputMethod.MOUSE);
  // The bumper icons are gone with a mouse, so the list of tabs has the whole width of the bar.
  expect(find('.tab-bar-tabs').offsetWidth).toBe(find('.tab-bar').offsetWidth);
});

test('the way up from below a bumper leads to the tabs', async () => {
  showScreen(
    <>
      <Button>Above</Button>
      <TabBar
        tabs={tabs}
        value="all"
        onChange={() => {}}
        gamepadAliasNamespace="play"
        narrationTitle="Worlds"
        enableGamepadShortcuts
      />
      <fast-div style={{ display: 'flex', flexDirection: 'row', justifyContent: 'flex-end' }}>
        <IconButton data-testid="corner" height={2} inputLegend="" narrationText="Corner" />
      </fast-div>
    </>,
  );
  await userEvent.click(page.getByTestId('corner'));
  pressGamepad('UP');
  // The button lies at the right edge, under the bumper icon and not under a tab. The focus still
  // goes to the selected tab, whose text is its label "All" followed by its badge "0".
  expect(focusedText()).toBe('All0');
});
