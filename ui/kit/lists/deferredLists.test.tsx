/*
 * Runs both deferred lists in a real layout and checks what a player would notice: the text that
 * appears, the spinner, the widths of cells, the focus and the scroll position. Data is changed
 * through facets after the first render, and each test then waits for frames or for a condition,
 * as items mount over several frames. The later tests share a list of friends with two focusable
 * buttons in each row.
 */
import { useLayoutEffect, useRef } from 'react';
import { expect, test, vi } from 'vitest';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { createFacet, type Facet } from '#runtime/facets/values';
import { testEngine } from '../../../host/testing/engine';
import { find, focusedText, pressGamepad, showScreen, switchDevice } from '../../../host/testing/showScreen';
import { frames } from '../../../host/testing/time';
import { DeferredGridList } from './deferredGridList';
import { DeferredList } from './deferredList';
import { ListItem } from './listItem';

/**
 * Mounts its text in its turn, which gives the spinner something to wait for.
 */
const Name = ({ text }: { text: Facet<string> }) => (
  <DeferredMount>
    <fast-text text={text} />
  </DeferredMount>
);
/**
 * The text includes the separators, so one string shows the order and the number of all parts.
 */
const content = () => find('[data-testid="scroll-view"]').textContent;
const hasSpinner = () => document.querySelector('.scroll-view img') !== null;
/** It fades out first. */
const spinnerEnd = () => vi.waitFor(() => expect(hasSpinner()).toBe(false), 5000);

test('a list fills in behind its spinner, which comes only once', async () => {
  const data = createFacet({ initialValue: ['a', 'b'] });
  const loading = createFacet({ initialValue: true });
  showScreen(
    <DeferredList
      data={data}
      loading={loading}
      header="<"
      footer=">"
      itemSeparator="|"
      emptyMessage="empty"
      renderItem={({ itemFacet }) => <Name text={itemFacet} />}
    />,
  );
  // The items mount although loading is still true; the spinner only lies over them until it ends.
  await vi.waitFor(() => expect(content()).toBe('<|a|b|>'));
  expect(hasSpinner()).toBe(true);
  loading.set(false);
  await spinnerEnd();

  data.set([]);
  await vi.waitFor(() => expect(content()).toBe('<|empty|>'));
  data.set(['c']);
  // Checked right after the change, without waiting, because the spinner might show while the new
  // item is still to mount.
  expect(hasSpinner()).toBe(false);
  await vi.waitFor(() => expect(content()).toBe('<|c|>'));
});

test('a grid keeps the cells of its last row as wide as the others', async () => {
  // Seven items in three columns leave two cells of the last row empty.
  const data = createFacet({ initialValue: ['0', '1', '2', '3', '4', '5', '6'] });
  const renderItem = vi.fn(({ itemFacet }: { itemFacet: Facet<string> }) => <Name text={itemFacet} />);
  showScreen(
    <DeferredGridList
      data={data}
      columns={3}
      renderItem={renderItem}
      firstRowSeparatorVertical="^"
      itemSeparatorVertical="/"
      itemSeparatorHorizontal={<fast-div style={{ width: '10px' }}>,</fast-div>}
    />,
  );
  await spinnerEnd();
  // Here "^" precedes the first row, "/" each later one, and the commas stand between cells. The
  // two commas at the end belong to the empty cells after 6.
  expect(content()).toBe('^0,1,2/3,4,5/6,,');
  const widths = [...document.querySelectorAll('.deferred-grid-list-cell')].map(
    (cell) => cell.getBoundingClientRect().width,
  );
  // The small tolerance allows for fractions of a pixel in the layout.
  expect(Math.max(...widths) - Math.min(...widths)).toBeLessThan(0.1);
  expect(renderItem).toHaveBeenCalledTimes(7);

  // Changes the array in place and returns the same one, so the new text has to arrive even though
  // the reference has not changed.
  data.setWithCallback((all) => {
    (all as string[])[6] = 'six';
    return all;
  });
  // Still seven calls: the new text came through the item's facet, and no cell was rendered again
  // for it.
  expect([content(), renderItem.mock.calls.length]).toEqual(['^0,1,2/3,4,5/six,,', 7]);
});

test('the first cells of a row are no wider while the others are still to come', async () => {
  const widths: number[] = [];
  const Cell = () => {
    const ref = useRef<HTMLElement>(null);
    // Measures when the cell mounts, before later cells have their content. Measured at the end,
    // the widths could be equal even if they had jumped on the way.
    useLayoutEffect(() => void widths.push(ref.current?.getBoundingClientRect().width ?? 0), []);
    return <fast-div ref={ref} />;
  };
  // Twenty items in three columns make seven rows with one filler, and so twenty measurements.
  showScreen(<DeferredGridList data={Array(20).fill('')} columns={3} renderItem={() => <Cell />} />);
  await vi.waitFor(() => expect(widths).toHaveLength(20));
  expect(Math.max(...widths) - Math.min(...widths)).toBeLessThan(0.1);
});

// None of these renders an item that defers its own mounting, so the spinner has to end without
// one.
test.each([
  ['list', () => <DeferredList data={[]} renderItem={() => null} />],
  ['grid', () => <DeferredGridList data={[]} columns={2} renderItem={() => null} />],
  ['list of rows that mount at once', () => <DeferredList data={['a']} renderItem={() => 'a'} />],
])('an empty %s ends its spinner', async (_name, List) => {
  showScreen(<List />);
  expect(hasSpinner()).toBe(true);
  await spinnerEnd();
});

/**
 * The fixed height makes a long list scroll. Each row has two buttons, so a test can tell whether
 * the focus kept its column as well as its item.
 */
const showFriends = (names: Facet<string[]>) =>
  showScreen(
    <fast-div style={{ display: 'flex', height: '300px' }}>
      <DeferredList
        data={names}
        renderItem={({ itemFacet }) => (
          <ListItem itemId={itemFacet}>
            <ListItem.Action narrationText={itemFacet}>
              <fast-text text={itemFacet} />
            </ListItem.Action>
            <ListItem.AdditionalAction>
              invite <fast-text text={itemFacet} />
            </ListItem.AdditionalAction>
          </ListItem>
        )}
      />
    </fast-div>,
  );

test('the focus that the player has moved goes along with its item, and on to the next when that leaves', async () => {
  const names = createFacet({ initialValue: [...'cd'] });
  showFriends(names);
  switchDevice(InputMethod.GAMEPAD);
  await vi.waitFor(() => expect(focusedText()).toBe('c'));
  names.set([...'bcd']);
  await frames(3);
  // The player has not moved the focus yet, so it goes to the new first item instead of staying
  // with c.
  expect(focusedText()).toBe('b');

  // Two steps down lead from b to d, and one to the right to its side button.
  pressGamepad('DOWN', 'DOWN', 'RIGHT');
  expect(focusedText()).toBe('invite d');
  // Each string is one order of the list, one letter per item. In the last case d leaves, and the
  // focus goes to a, which came right after it in "dab", at the same side button.
  for (const [orders, focused] of [
    ['abcd', 'invite d'],
    ['ad', 'invite d'],
    ['dba dab', 'invite d'],
    ['ae', 'invite a'],
  ] as const) {
    // Two orders in one entry are set without a frame between them, so the focus has to survive
    // changes that follow at once.
    for (const order of orders.split(' ')) names.set([...order]);
    await frames(3);
    expect(focusedText()).toBe(focused);
  }
});

test('who has scrolled on to read stays there while the focus goes along with its item', async () => {
  const names = createFacet({ initialValue: [...'bcdefghijklmnop'] });
  showFriends(names);
  await spinnerEnd();
  pressGamepad('DOWN');
  // The joystick scrolls the view on, while the focus stays on c, where the step down had put it.
  for (let step = 0; step < 20; step += 1) testEngine.send('engine:gamepad:onJoystickMovement', 0, 0, 0, 1);
  const { scrollTop } = find('[data-testid="scroll-view"]');
  names.set([...'abcdefghijklmnop']);
  await frames(3);
  // The new first item moves c down by one place. The focus must follow it without pulling the
  // view back.
  expect([focusedText(), find('[data-testid="scroll-view"]').scrollTop]).toEqual(['c', scrollTop]);
});
