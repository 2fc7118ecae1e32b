/*
 * Tests rows and their buttons with mouse, finger and gamepad: which item a press is for, where
 * the focus goes, what is narrated, and how wide and high things come out. Most tests render a
 * row, change a facet in the middle of an interaction and then look at the recorded calls. Sizes
 * are compared with elements that are laid out on the same screen, so no pixel values are written
 * down.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { useInputLegends } from '#focus/contexts';
import { Text } from '#primitives/text';
import { GamepadButton, InputMethod } from '#runtime/catalogue/deviceEnums';
import { Map } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { createFacet } from '#runtime/facets/values';
import { finger, mouse } from '../../../host/testing/pointers';
import {
  find,
  hear,
  played,
  pressGamepad,
  showScreen,
  spoken,
  switchDevice,
} from '../../../host/testing/showScreen';
import { frames } from '../../../host/testing/time';
import { DeferredList } from './deferredList';
import { FlatListItem } from './flatListItem';
import { ListItem } from './listItem';
import type { ListItemAdditionalActionProps } from './listItemActions';

/**
 * Shows the legend that currently belongs to the A button, or nothing when there is none, so that
 * a test can read it as text.
 */
const Legend = () => (
  <fast-div data-testid="legend">
    <fast-text text={useFacetMap((legends) => legends[GamepadButton.A] ?? '', [], [useInputLegends()])} />
  </fast-div>
);
const legend = () => document.querySelector('[data-testid="legend"]')?.textContent;

// Both kinds of row offer the same parts with the same props, so one test can run on either.
test.each([
  ['drawn by tokens', ListItem],
  ['drawn by textures', FlatListItem],
])('a disabled action of a row %s can be heard but not used', async (_name, Row) => {
  const disabled = createFacet({ initialValue: true });
  const onClick = vi.fn();
  showScreen(
    <>
      <Row>
        <Row.Action disabled={disabled} narrationText="World" inputLegend="Play" onClick={onClick}>
          World
        </Row.Action>
      </Row>
      <Legend />
    </>,
  );
  pressGamepad('A');
  // Hearing the row shows that it has the focus although it is disabled. The wait also gives the
  // press time to act before the counts are checked for zero.
  await vi.waitFor(() => expect(spoken).toContain('World'));
  expect([legend(), played.length, onClick.mock.calls.length]).toEqual(['', 0, 0]);

  disabled.set(false);
  // Read without waiting: the legend has to follow the facet at once, and so it does again when
  // the action is disabled below.
  expect(legend()).toBe('Play');
  pressGamepad('A');
  await vi.waitFor(() => expect(onClick).toHaveBeenCalledOnce());
  expect(played).toHaveLength(1);
  disabled.set(true);
  expect(legend()).toBe('');
});

// The last two cases have the game take the pointer for the other device, so the protection cannot
// depend on which device it believes in.
test.each([
  ['mouse', InputMethod.MOUSE, mouse],
  ['finger', InputMethod.TOUCH, finger],
  ['mouse, which the game still takes for a finger,', InputMethod.TOUCH, mouse],
  ['finger, which the game still takes for a mouse,', InputMethod.MOUSE, finger],
])('a click by %s is for the item that the row showed when it began', async (_name, device, pointer) => {
  // Stops the pointer events at the window in the capture phase, before they reach anything
  // further in, so the device set below is not corrected by them.
  const keepFromGame = (event: Event) => event.stopPropagation();
  for (const name of ['pointermove', 'pointerdown']) {
    window.addEventListener(name, keepFromGame, true);
    // A listener on the window would outlive the test and disturb the next ones.
    onTestFinished(() => window.removeEventListener(name, keepFromGame, true));
  }
  const itemIds = createFacet({ initialValue: ['a', 'c'] });
  const deleted: unknown[] = [];
  showScreen(
    <Map array={itemIds}>
      {(itemId) => (
        <ListItem itemId={itemId}>
          <ListItem.AdditionalAction testId="delete" onClick={() => deleted.push(itemId.get())} />
        </ListItem>
      )}
    </Map>,
  );
  switchDevice(device);
  const [button, next] = document.querySelectorAll('[data-testid="delete"]');
  await pointer.down(button as Element);
  // Between press and release the first row changes from a to b. The click was begun for a, so it
  // must delete neither.
  itemIds.set(['b', 'c']);
  await pointer.up();
  // The second row shows c throughout, so its click counts. This proves that the first one was
  // dropped and that clicks do work.
  await pointer.down(next as Element);
  await pointer.up();
  await vi.waitFor(() => expect(deleted).toEqual(['c']));
});

test('the next press of a quick series is still for the item of the first', async () => {
  let item = 1;
  const itemId = createFacet({ initialValue: item });
  const deleted: number[] = [];
  // Each deletion puts the next item into the same row, so the button stays under the pointer
  // while the item behind it changes.
  const remove = () => {
    deleted.push(item);
    item += 1;
    itemId.set(item);
  };
  showScreen(
    <ListItem itemId={itemId}>
      <ListItem.AdditionalAction testId="delete" onClick={remove} />
    </ListItem>,
  );
  await userEvent.tripleClick(page.getByTestId('delete'));
  expect(deleted).toEqual([1, 2]);
  pressGamepad('A', 'A', 'A');
  await frames(3);
  expect(deleted).toEqual([1, 2, 3]);
});

test('the focus stays with its item, and at the same button, when others come before it', async () => {
  const itemIds = createFacet({ initialValue: ['b', 'c'] });
  const deleted: unknown[] = [];
  showScreen(
    <DeferredList
      data={itemIds}
      renderItem={({ itemFacet }) => (
        <ListItem itemId={itemFacet}>
          <ListItem.Action narrationText={itemFacet} />
          <ListItem.AdditionalAction narrationText="Delete" onClick={() => deleted.push(itemFacet.get())} />
        </ListItem>
      )}
    />,
  );
  // Waits until the first row is narrated, so the presses that follow start from there.
  await hear('b');
  pressGamepad('DOWN', 'RIGHT');
  await hear('Delete');
  // The new item moves c from the second place to the third, while the focus is on its delete
  // button.
  itemIds.set(['a', 'b', 'c']);
  await frames(10);
  pressGamepad('A');
  // The id is read from the facet at the click, so this shows which item the focused row holds by
  // then.
  await vi.waitFor(() => expect(deleted).toEqual(['c']));
});

test('a side button answers its shortcut from anywhere in the list while it is there', async () => {
  const hidden = createFacet({ initialValue: true });
  const [onClick, onGamepadClick] = [vi.fn(), vi.fn()];
  showScreen(
    <ListItem>
      <ListItem.Action narrationText="World">World</ListItem.Action>
      <ListItem.AdditionalAction
        testId="remove"
        hidden={hidden}
        shortcut={GamepadButton.X}
        onClick={onClick}
        onGamepadClick={onGamepadClick}
        onLeft={() => true}
      >
        Remove
      </ListItem.AdditionalAction>
    </ListItem>,
  );
  // While the button is hidden, its shortcut does nothing either.
  pressGamepad('X');
  expect(onClick).not.toHaveBeenCalled();
  hidden.set(false);
  pressGamepad('X');
  // The player has not moved to the side button; its shortcut works from elsewhere in the row and
  // calls onClick.
  expect(onClick).toHaveBeenCalledOnce();

  // RIGHT goes to the side button, and LEFT is held there because onLeft returns true. The A press
  // therefore still lands on the side button.
  pressGamepad('RIGHT', 'LEFT', 'A');
  await vi.waitFor(() => expect(onGamepadClick).toHaveBeenCalledOnce());
  await userEvent.click(page.getByTestId('remove'));
  // The shortcut and the mouse account for the two calls of onClick, while A on the focused button
  // went to onGamepadClick instead.
  expect([onClick.mock.calls.length, onGamepadClick.mock.calls.length]).toEqual([2, 1]);
});

// Each entry holds the props of the button, whether the row is tall, and the expected width. The
// content is 3rem wide in all of them, so any greater width comes from the button itself.
test.each<[Partial<ListItemAdditionalActionProps>, boolean, string]>([
  [{}, false, '6.8rem'],
  [{ fitContent: true }, false, '3rem'],
  [{ fitContent: true, extraWide: true }, false, '8rem'],
  [{ fitContent: true, extraWide: true }, true, 'calc(8.4rem + 2 * var(--base2Scale))'],
])('a side button with %o, in a tall row: %s, is %s wide', (props, tall, expected) => {
  showScreen(
    <>
      <ListItem tall={tall}>
        <ListItem.AdditionalAction {...props} testId="button">
          <fast-div style={{ width: '3rem' }} />
        </ListItem.AdditionalAction>
      </ListItem>
      <fast-div data-testid="measure" style={{ width: expected }} />
    </>,
  );
  // The expected width is given to a second element and measured there. The browser resolves rem,
  // calc and the variable, and both widths come back in pixels.
  const widthOf = (id: string) =>
    document.querySelector(`[data-testid="${id}"]`)?.getBoundingClientRect().width;
  expect(widthOf('button')).toBe(widthOf('measure'));
});

test('a caption of one long word stays in its side button', () => {
  showScreen(
    <ListItem>
      <ListItem.AdditionalAction testId="button">
        <Text type="captionShort">Inhaltsverzeichnis</Text>
      </ListItem.AdditionalAction>
    </ListItem>,
  );
  // A single word has no space to break at, so without a break inside it the text would stick out
  // of the button.
  expect(find('.text').offsetWidth).toBeLessThanOrEqual(find('[data-testid="button"]').offsetWidth);
});

test.each([
  ['40rem', 'beside'],
  ['24rem', 'below'],
])('a row that is %s wide shows the date %s the whole name, and is no higher', (width, place) => {
  // Deferred mounting is switched off so that everything can be measured right after rendering,
  // without a wait.
  showScreen(
    <fast-div style={{ width }}>
      <ListItem disableDeferredMount>
        <ListItem.Action>
          <ListItem.Main beside={<Text type="body">Dec 30, 2026</Text>}>
            <Text type="body" overflowEllipsis>
              Harbour Town
            </Text>
            <Text type="captionShort">Survival</Text>
          </ListItem.Main>
        </ListItem.Action>
        <ListItem.AdditionalAction>Delete</ListItem.AdditionalAction>
      </ListItem>
      <fast-div className="measure" style={{ height: '7.2rem' }} />
    </fast-div>,
  );
  // The texts come in document order as name, caption and date; the caption is skipped.
  const [name, , date] = document.querySelectorAll('.text');
  const boxOf = (element: Element | null | undefined) => element?.getBoundingClientRect() as DOMRect;
  // The two widths differ when text is cut off, so equal ones mean that the whole name is visible.
  expect(name?.scrollWidth).toBe(name?.clientWidth);
  // The date counts as beside when it begins to the right of where the name ends.
  expect(boxOf(date).left > boxOf(name).right ? 'beside' : 'below').toBe(place);
  // Both widths are held to the same height, so moving the date below must not make the row grow.
  expect(boxOf(find('.list-item')).height).toBe(boxOf(find('.measure')).height);
});
