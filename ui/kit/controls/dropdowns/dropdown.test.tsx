/*
 * Runs the dropdowns in a real browser page with gamepad, keyboard and mouse, and checks focus,
 * narration and size together. Most cases open a list, act on it and then ask whether it is open
 * and where the focus stands. Rows and narration can come late, so the tests wait for a text or a
 * state before the next input. Further cases cover the height calculation by itself and a route
 * that changes under an open list.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { AppShell } from '#app/appShell';
import { Button } from '#controls/button/button';
import { ScrollView } from '#primitives/scrollView';
import { Route } from '#router/route';
import { DeferredMountProvider } from '#runtime/facets/deferredMount';
import { createFacet } from '#runtime/facets/values';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import {
  find,
  focusedText,
  hear,
  pressGamepad,
  showPage,
  showScreen,
  spoken,
  world,
} from '../../../../host/testing/showScreen';
import { holdTimers } from '../../../../host/testing/time';
import { BaseDropdown } from './baseDropdown';
import { DropdownField } from './dropdown';
import { fieldHeightForList } from './dropdownHeights';
import { ModalMenuDropdownField } from './modalMenuDropdownField';

/**
 * Only the last option has a description and a suffix, so a test that chooses it hears both, and
 * the others show that nothing is said in their absence.
 */
const options = ['Plains', 'Desert', 'Swamp'].map((label, value) => ({
  value,
  label,
  description: value === 2 ? 'Wet' : undefined,
  narrationSuffix: value === 2 ? 'Take boots' : undefined,
}));

const menu = () => find('.base-dropdown-menu');
/**
 * An element hidden with display none has no offsetParent, also when an ancestor hides it. The
 * menu element itself stays in the document while closed, so its mere presence would tell nothing.
 */
const isOpen = () => menu().offsetParent !== null;

test('a dropdown opens over its rows, and the chosen one closes it', async () => {
  // The mock writes the chosen value back into the facet, as a caller must, or the button would go
  // on showing Plains.
  const value = createFacet({ initialValue: 0 });
  const onChange = vi.fn((chosen: number) => value.set(chosen));
  showScreen(
    // as in the frame of the menus: the rows come later than the list
    <DeferredMountProvider>
      <DropdownField label="Biome" options={options} value={value} onChange={onChange} />
      <Button>After</Button>
    </DeferredMountProvider>,
  );
  await hear('Biome . Dropdown .  . Collapsed . . Plains . Option . Selected .  .');
  pressGamepad('A');
  await hear('Expanded . Plains . Option . 1 of 3 . Selected');
  // The rows are mounted after the list has opened, and moving down before the last one exists
  // would end on the wrong row.
  await vi.waitFor(() => expect(menu().textContent).toContain('Swamp'));
  // Two steps lead from Plains to Swamp; the other two must stay there and not reach the button
  // after the dropdown.
  for (let step = 0; step < 4; step += 1) pressGamepad('DOWN');
  expect(focusedText()).toBe('Swamp');
  pressGamepad('A');
  await hear('Selected . Take boots');
  // The confirmation is the last text, so the one before it must already name the new option.
  expect(spoken.at(-2)).toBe('Swamp . Option . Selected . Wet .');
  expect(onChange.mock.calls).toEqual([[2]]);
  expect([isOpen(), focusedText()]).toEqual([false, 'Swamp']);
  // A single step now leaves the dropdown, which shows that the closed list no longer holds the
  // focus.
  pressGamepad('DOWN');
  expect(focusedText()).toBe('After');
});

test('the back button and a click elsewhere close the list and change nothing', async () => {
  const onChange = vi.fn();
  const onOpenClose = vi.fn();
  holdTimers();
  showScreen(
    <>
      <BaseDropdown
        options={options}
        value={undefined}
        placeholder="Biome"
        onChange={onChange}
        onOpenClose={onOpenClose}
      />
      <fast-div style={{ marginTop: '200px' }}>Elsewhere</fast-div>
    </>,
  );
  const button = page.getByText('Biome...');
  // The three ways to close run against the same dropdown, so each round also proves that the one
  // before left it able to open again.
  for (const close of [
    () => userEvent.keyboard('{Escape}'),
    () => userEvent.click(page.getByText('Elsewhere')),
    () => userEvent.click(button),
  ]) {
    await userEvent.click(button);
    // Waits until a row has been read, so that each way of closing meets a list that is really in
    // use.
    await hear(/Plains/);
    await close();
    expect(isOpen()).toBe(false);
  }
  // The timers are held, so time is moved on by hand to let late narration arrive before it is
  // counted.
  vi.advanceTimersByTime(1000);
  // Three closings lead to just two spoken texts, so one way of closing is silent.
  expect(spoken.filter((text) => text === 'Collapsed')).toHaveLength(2);
  // The first false comes before any opening; each of the three rounds then adds true and false,
  // seven calls in all.
  expect(onOpenClose.mock.calls.flat()).toEqual([false, true, false, true, false, true, false]);
  expect(onChange).not.toHaveBeenCalled();
});

test('a dropdown without options leaves the focus on its button', async () => {
  showScreen(<BaseDropdown options={[]} value={undefined} placeholder="Biome" onChange={() => {}} />);
  // The first press opens the empty list and the second closes it. The second can work only
  // because the focus never left the button.
  for (const expected of [true, false]) {
    pressGamepad('A');
    await vi.waitFor(() => expect(isOpen()).toBe(expected));
    expect(focusedText()).toBe('Biome...');
  }
});

test('a disabled field can be heard, but only where the page is read aloud', async () => {
  showScreen(
    <DropdownField
      label="Biome"
      options={options}
      value={1}
      onChange={() => {}}
      disabled
      disabledNarrationSuffix="Locked"
    />,
  );
  await hear('Biome . Dropdown . Disabled . Collapsed . Desert . Option . Selected .  . Locked');
  pressGamepad('A');
  expect([isOpen(), focusedText()]).toEqual([false, expect.stringContaining('Biome')]);
  // The field keeps the focus only for the sake of being heard: once the screen reader is off,
  // nothing on the page is focused.
  world.change('core.screenReader', (reader) => {
    reader.isUITextToSpeechEnabled = false;
  });
  expect(focusedText()).toBeUndefined();
});

test('the list scrolls from the seventh row on, and ends with the window', async () => {
  const rows = (count: number) => Array.from({ length: count }, (_, value) => ({ value, label: `${value}` }));
  showScreen(
    <>
      <DropdownField label="Six" options={rows(6)} value={0} onChange={() => {}} />
      <DropdownField label="Seven" options={rows(7)} value={0} onChange={() => {}} />
      <fast-div style={{ height: '350px' }} />
      <DropdownField label="Low" options={rows(7)} value={0} onChange={() => {}} />
    </>,
  );
  // One pair for each dropdown: whether its rows are higher than the scroller, and whether the
  // scroller ends above the lower edge of the window.
  const opened: [boolean, boolean][] = [];
  for (const dropdown of document.querySelectorAll('.base-dropdown')) {
    const button = dropdown.querySelector('.pressable-box') as HTMLElement;
    await userEvent.click(button);
    const scroller = dropdown.querySelector('.scroll-view-scroller') as HTMLElement;
    opened.push([
      scroller.scrollHeight > scroller.clientHeight,
      scroller.getBoundingClientRect().bottom < window.innerHeight,
    ]);
    // The second click closes the list again, so that it does not lie over the next button.
    await userEvent.click(button);
  }
  expect(opened).toEqual([
    [false, true],
    [true, true],
    [true, true],
  ]);
});

// The spacer takes 620 of 700 pixels, so the field starts with 80 left, too few for the open list
// without making room.
test('at the lower edge of the window a list still shows three rows', async () => {
  const rows = Array.from({ length: 7 }, (_, value) => ({ value, label: `Row ${value}` }));
  showScreen(
    <fast-div style={{ display: 'flex', height: '700px' }}>
      <ScrollView>
        <fast-div style={{ height: '620px' }} />
        <DropdownField label="Low" options={rows} value={0} onChange={() => {}} />
      </ScrollView>
    </fast-div>,
  );
  pressGamepad('A');
  await vi.waitFor(() => {
    const third = page.getByText('Row 2').element().getBoundingClientRect();
    const list = find('.base-dropdown-menu .scroll-view-scroller').getBoundingClientRect();
    // The row must end above both the edge of the list and that of the 700 pixel frame, whichever
    // comes first; otherwise it would be cut off.
    expect(third.bottom).toBeLessThan(Math.min(list.bottom, 700));
  });
});

// Four rows of 48 are 192, and with the top at 50 that makes 242; the expected 254 is 12 more.
// Twenty rows would be 960 but are held at 300, which gives 362 by the same sum, and the holder's
// 900 does not raise it. Two rows need only 158, so there the holder's 250 wins.
test.each([
  ['as high as what holds it', { holderHeight: 250, rowCount: 2 }, 250],
  ['as high as its list', { holderHeight: 100, rowCount: 4 }, 254],
  ['no higher than a list that scrolls', { holderHeight: 900, rowCount: 20 }, 362],
])('a field with an open list is %s', (_case, measures, height) => {
  const places = { dropdownTop: 50, rowHeight: 48, listMaxHeight: 300 };
  expect(fieldHeightForList({ ...places, ...measures })).toBe(height);
});

test.each([
  ['in place', DropdownField],
  ['in a dialog', ModalMenuDropdownField],
])('a list that opens %s closes when the player comes for something else', async (_place, Field) => {
  // Passes the props of both fields at once, such as onChange and onItemSelect, so that one
  // component can be tested with either.
  const Player = () => (
    <Field
      label="Role"
      title="Role"
      options={options}
      value={0}
      onChange={() => {}}
      onItemSelect={() => {}}
      gamepadAlias="role"
    />
  );
  showPage(
    <AppShell defaultRoute="/player/7" semanticCollection={zodiredTokenCollection}>
      <Route route="/player/:id" component={Player} />
    </AppShell>,
  );
  // The query gives null where the text is not in the document, and a mounted but hidden list
  // fails the visibility check; both count as not shown.
  const isListShown = () => page.getByText('Swamp').query()?.checkVisibility() ?? false;
  pressGamepad();
  await vi.waitFor(() => expect(focusedText()).toBe('Plains'));
  pressGamepad('A');
  await vi.waitFor(() => expect(isListShown()).toBe(true));
  // Moves the focus off the first row, so that finding Plains at the end means that the focus has
  // come back to the button.
  pressGamepad('DOWN');
  // The new address matches the same route with another id, so the list has to close although the
  // page stays the same one.
  world.read('core.router').history.push('/player/8');
  await vi.waitFor(() => expect(isListShown()).toBe(false));
  expect(focusedText()).toBe('Plains');
});

test('the chosen option can be read whole in a narrow column', () => {
  showScreen(
    <fast-div style={{ width: '12rem' }}>
      <ModalMenuDropdownField
        options={[{ value: 1, label: 'Players whom members have invited' }]}
        value={1}
        onItemSelect={() => {}}
      />
    </fast-div>,
  );
  const label = find('.dropdown-button-label');
  const face = find('.pressable-face').getBoundingClientRect();
  // Equal widths mean that no part of the label is cut off sideways; the two checks below make
  // sure that its wrapped lines also stay within the face of the button.
  expect(label.scrollWidth).toBe(label.clientWidth);
  expect(label.getBoundingClientRect().top).toBeGreaterThanOrEqual(face.top);
  expect(label.getBoundingClientRect().bottom).toBeLessThanOrEqual(face.bottom);
});
