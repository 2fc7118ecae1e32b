/*
 * Checks the virtual grid list in a real layout: which rows exist and are visible while it
 * scrolls, how often cells render, and where focus and narration go when the data changes. The
 * tests put a list into a box of fixed height, wait until its rows are built, then scroll, press
 * the gamepad or set new data. Rows are recycled a frame after scrolling, so positions are read
 * after some frames or within a retry. Where silence is expected, the timers are held and moved on
 * by hand, so that a late narration would show up.
 */
import { expect, test, vi } from 'vitest';
import { Text } from '#primitives/text';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { DeferredMountProvider } from '#runtime/facets/deferredMount';
import { useFacetMap } from '#runtime/facets/hooks';
import { createFacet } from '#runtime/facets/values';
import {
  find,
  focusedText,
  hear,
  pressGamepad,
  showScreen,
  spoken,
  switchDevice,
} from '../../../host/testing/showScreen';
import { frames, holdTimers, passTime } from '../../../host/testing/time';
import { ListItem } from './listItem';
import { VirtualGridList, type VirtualGridListProps } from './virtualGridList';
import type { VirtualCell } from './virtualRows';

interface World {
  name: string;
}
const worlds = (count: number, name = 'World') =>
  Array.from({ length: count }, (_, index) => ({ name: `${name} ${index}` }));

/**
 * Counts the renders of all rows together. It is set back to 0 with each list that show() puts up,
 * so a test compares it with a count taken after the rows were built.
 */
let renders = 0;
/**
 * With isNamed the row tells the list which item it shows, which is what lets the focus follow
 * that item to another row. Without it the focus stays with the place.
 */
function WorldRow({ item, isNamed = false }: VirtualCell<World> & { isNamed?: boolean }) {
  renders += 1;
  const name = useFacetMap((world) => world.name, [], [item]);
  return (
    <ListItem itemId={isNamed ? name : undefined}>
      <ListItem.Action narrationText={name}>
        <Text type="body">{name}</Text>
      </ListItem.Action>
    </ListItem>
  );
}

/**
 * The given props come last and so replace the defaults, even the row height: an undefined
 * rowSizeRem turns the measuring on.
 */
function show(data: VirtualGridListProps<World>['data'], props?: Partial<VirtualGridListProps<World>>) {
  renders = 0;
  showScreen(
    <fast-div style={{ display: 'flex', height: '500px' }}>
      <VirtualGridList
        data={data}
        columnCount={1}
        renderItem={(cell) => <WorldRow {...cell} />}
        rowSizeRem={7}
        containerSizePixels={500}
        {...props}
      />
    </fast-div>,
  );
}

/** Until each of the few rows that exist has got its content. */
const rowsAreBuilt = () =>
  vi.waitFor(() => {
    // The list starts with a single slot and adds others once the heights are known, so one row
    // isn't enough. Content is mounted in turn after the rows, which is why the texts are counted
    // too.
    const { length } = document.querySelectorAll('.virtual-grid-list-row');
    expect(length).toBeGreaterThan(1);
    expect(document.querySelectorAll('.virtual-grid-list-row .text')).toHaveLength(length);
  });

const scroller = () => find('[data-testid="scroll-view"]');
/** The names of the rows that lie in the visible area, from top to bottom. */
function visibleRows() {
  // A row that overlaps the area by no more than a pixel counts as outside, which absorbs rounding
  // at the edges. The order in the document is that of the slots, not of the rows, so the boxes
  // are sorted by their top.
  const view = scroller().getBoundingClientRect();
  return [...document.querySelectorAll('.virtual-grid-list-row')]
    .map((row) => ({ text: row.textContent, box: row.getBoundingClientRect() }))
    .filter(({ box }) => box.height > 0 && box.bottom > view.top + 1 && box.top < view.bottom - 1)
    .sort((a, b) => a.box.top - b.box.top)
    .map(({ text }) => text);
}
test('ten thousand rows scroll through a few that exist, and no component renders again', async () => {
  const data = createFacet({ initialValue: worlds(10_000) });
  show(data);
  await rowsAreBuilt();
  const { length } = document.querySelectorAll('.virtual-grid-list-row');
  expect(length).toBeLessThan(25);
  // Taken after the build, so that scrolling and the change of an item below must add nothing to
  // it.
  const before = renders;

  scroller().scrollTop = scroller().scrollHeight / 2;
  await frames(2);
  const [middle = ''] = visibleRows();
  // Half of 10,000 rows is about row 5000; the bound leaves room for the height of the view.
  expect(Number(middle.replace('World ', ''))).toBeGreaterThan(4900);
  scroller().scrollTop = scroller().scrollHeight;
  await frames(2);
  expect(visibleRows().at(-1)).toBe('World 9999');
  const { scrollTop, scrollHeight, clientHeight } = scroller();
  // The list must end exactly at its last row: recycled rows may not stretch the scroll area.
  expect(scrollTop).toBeCloseTo(scrollHeight - clientHeight, 0);

  // The item is replaced within the same array, so a comparison of arrays alone would miss it.
  data.setWithCallback((all) => {
    (all as World[])[9999] = { name: 'Changed' };
    return all;
  });
  expect(visibleRows().at(-1)).toBe('Changed');
  expect([renders, document.querySelectorAll('.virtual-grid-list-row').length]).toEqual([before, length]);
});

test('a list that was hidden for a while keeps the rows that it showed', async () => {
  show(worlds(100));
  await rowsAreBuilt();
  scroller().scrollTop = scroller().scrollHeight / 2;
  await frames(2);
  const rows = () =>
    Array.from(document.querySelectorAll('.virtual-grid-list-row'), (row) => row.textContent);
  const before = rows();
  // Hiding the parent takes away the scroller's height, and its scroll position then seems to be
  // 0. Two frames give the list the chance to fall for that.
  const { style } = scroller().parentElement as HTMLElement;
  style.display = 'none';
  await frames(2);
  style.display = '';
  // Compared before another frame can pass, so rows that had jumped to the top couldn't be put
  // right unnoticed.
  expect(rows()).toEqual(before);
});

test.each<[string, Partial<VirtualGridListProps<World>>]>([
  ['of a told height', { headerSizeRem: 40 }],
  ['of any height', {}],
  ['over measured rows', { rowSizeRem: undefined }],
])('the first and the last row show under a high header %s', async (_name, props) => {
  show(worlds(30), { header: <fast-div data-testid="header" style={{ height: '40rem' }} />, ...props });
  await rowsAreBuilt();
  // Scrolls by just the height of the header, which brings the first row to the top edge. Were the
  // header not taken into account, the list would believe it was many rows further down.
  scroller().scrollTop = document.querySelector<HTMLElement>('[data-testid="header"]')?.offsetHeight ?? 0;
  await frames(3);
  expect(visibleRows().slice(0, 2)).toEqual(['World 0', 'World 1']);
  // The end is sought anew on each try, as the scroll height can still change while rows and
  // header are being measured.
  await vi.waitFor(() => {
    scroller().scrollTop = scroller().scrollHeight;
    expect(visibleRows().at(-1)).toBe('World 29');
  });
});

test('the gamepad walks on through rows that did not exist', async () => {
  show(worlds(100));
  // A live collection: rows that are added later are in it without another query.
  const rows = document.getElementsByClassName('virtual-grid-list-row') as HTMLCollectionOf<HTMLElement>;
  const names = () => Array.from(rows, (row) => row.offsetHeight > 0 && row.textContent);
  await hear('World 0');
  for (let row = 1; row <= 20; row += 1) {
    // The focus can move only to a row that exists, so the next one has to be filled before the
    // button is pressed. Rows that aren't displayed have no height and give false instead of a
    // name.
    await vi.waitFor(() => expect(names()).toContain(`World ${row}`));
    pressGamepad('DOWN');
    expect(document.querySelector('.focus-outline-visible')?.textContent).toBe(`World ${row}`);
  }
  await hear('World 20');
  // a slot that was heard shows another row, which nobody asked for
  holdTimers();
  await vi.waitFor(() => {
    // again, while the list still follows the focus
    scroller().scrollTop = 0;
    expect(visibleRows()[0]).toBe('World 0');
  });
  // Gives a narration that the recycled slot might have started the time to come out.
  vi.advanceTimersByTime(1000);
  expect(spoken.at(-1)).toBe('World 20');
});

test('the row that new data puts under the focus is read', async () => {
  const data = createFacet({ initialValue: worlds(30) });
  show(data);
  await rowsAreBuilt();
  pressGamepad('DOWN');
  await hear('World 1');
  // The new first item moves World 0 from row 0 to row 1, where the focus is. These rows name no
  // item, so the focus stays in place and the changed text is read.
  data.set([{ name: 'New' }, ...worlds(30)]);
  await hear('World 0');
});

// With 2 items the list has rows 0 and 1. The new item pushes World 1 into row 2, which didn't
// exist before, so the focus must wait for that row to be filled.
test.each([
  ['the item that the row has named', 30, InputMethod.GAMEPAD],
  ['an item that a finger rests on', 30, InputMethod.TOUCH],
  ['the last item, whose new row shows only now', 2, InputMethod.GAMEPAD],
])('the focus stays with %s, and no other one is read', async (_, count, device) => {
  const data = createFacet({ initialValue: worlds(count) });
  show(data, { renderItem: (cell) => <WorldRow {...cell} isNamed /> });
  await rowsAreBuilt();
  pressGamepad('DOWN');
  await hear('World 1');
  // A copy, because the spoken list itself goes on growing.
  const heard = [...spoken];
  switchDevice(device);
  holdTimers();
  data.set([{ name: 'New' }, ...worlds(count)]);
  await passTime(500);
  expect(spoken).toEqual(heard);
  switchDevice(InputMethod.GAMEPAD);
  expect(focusedText()).toBe('World 1');
});

test('an item that leaves is not followed into another list', async () => {
  const data = createFacet({ initialValue: worlds(3) });
  const renderItem = (cell: VirtualCell<World>) => <WorldRow {...cell} isNamed />;
  // One list stands in the header of the other and both show World 1. When it leaves the inner
  // list, the focus may not jump to the outer one's row of the same name.
  show(worlds(3), {
    renderItem,
    header: <VirtualGridList data={data} columnCount={1} rowSizeRem={7} renderItem={renderItem} />,
  });
  await rowsAreBuilt();
  await hear('World 0');
  pressGamepad('DOWN');
  data.set(worlds(3).filter(({ name }) => name !== 'World 1'));
  // Longer than the 10 frames for which a moved item is looked for, so the search has surely
  // ended.
  await frames(15);
  expect(focusedText()).toBe('World 2');
});

test('a list that shrinks or empties while it is scrolled shows what is left', async () => {
  const data = createFacet({ initialValue: worlds(100) });
  const emptyMessage = <fast-div>Nothing here</fast-div>;
  // nothing in it defers its mounting when it is empty
  showScreen(
    <DeferredMountProvider>
      <fast-div style={{ display: 'flex', height: '500px' }}>
        <VirtualGridList
          data={data}
          columnCount={3}
          rowSizeRem={7}
          containerSizePixels={500}
          spacingSize={2}
          emptyMessage={emptyMessage}
          renderItem={({ item }) => (
            <fast-div>
              <fast-text text={useFacetMap((world) => world.name, [], [item])} />
            </fast-div>
          )}
        />
      </fast-div>
    </DeferredMountProvider>,
  );
  // A row's text joins its three cells. The 100 items fill 33 rows and leave World 99 alone in the
  // last one.
  await vi.waitFor(() => expect(visibleRows()[0]).toBe('World 0World 1World 2'));
  scroller().scrollTop = scroller().scrollHeight;
  await vi.waitFor(() => expect(visibleRows().at(-1)).toContain('World 99'));
  data.set(worlds(4, 'New'));
  await vi.waitFor(() => expect(visibleRows()).toHaveLength(2));
  // Four items need two rows of three, so two cells have no item. They stay in the document and
  // are merely invisible, which is why the check includes the visibility property.
  const cells = [...document.querySelectorAll<HTMLElement>('.virtual-grid-list-cell')];
  expect(
    cells
      .filter((cell) => cell.checkVisibility({ visibilityProperty: true }))
      .map((cell) => cell.textContent),
  ).toEqual(['New 0', 'New 1', 'New 2', 'New 3']);
  // The whole text is compared, so neither rows nor old names may be left beside the message.
  data.set([]);
  expect(scroller().textContent).toBe('Nothing here');
});

test('an empty list ends its spinner', async () => {
  showScreen(
    <DeferredMountProvider>
      <VirtualGridList data={[]} columnCount={1} rowSizeRem={7} renderItem={() => null} />
    </DeferredMountProvider>,
  );
  expect(document.querySelector('.scroll-view img')).not.toBeNull();
  await vi.waitFor(() => expect(document.querySelector('.scroll-view img')).toBeNull(), 5000);
});
