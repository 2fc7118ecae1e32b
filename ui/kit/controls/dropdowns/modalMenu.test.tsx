/*
 * Checks the modal menu and its dropdown field from the player's side: a screen is shown, gamepad,
 * mouse or finger acts on it, and the narration heard and the values reported are compared. The
 * narration also shows where the focus is, so awaiting it keeps the steps in order. The last test
 * calls the height calculation directly.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { createFacet } from '#runtime/facets/values';
import { finger } from '../../../../host/testing/pointers';
import { hear, pressGamepad, showScreen } from '../../../../host/testing/showScreen';
import { ModalMenu, type ModalMenuProps } from './modalMenu';
import { ModalMenuDropdownField } from './modalMenuDropdownField';
import { cutListHeight } from './modalMenuHeight';

// Neither item has `isSelected`, which makes the rows unselectable. "Add" gets its place from the
// list, "1 of 2", while "Block" keeps the enumeration it brings.
test('a menu of things to do reads no selection, and names its rows after their place', async () => {
  const onItemSelect = vi.fn();
  const menu: ModalMenuProps<string> = {
    title: 'Alex',
    isOpen: true,
    items: [
      { value: 'add', label: 'Add', gamepadAlias: 'add-friend', testId: 'add' },
      { value: 'block', label: 'Block', enumeration: 'the last' },
    ],
    onClose: () => {},
    onItemSelect,
  };
  showScreen(<ModalMenu {...menu} />);
  pressGamepad('DOWN');
  // The title is read as the focus enters the menu, and not again for the next row.
  await hear('Alex . Add . Option . 1 of 2');
  pressGamepad('DOWN');
  await hear('Block . Option . the last');
  await userEvent.click(page.getByTestId('add'));
  expect(onItemSelect.mock.calls).toEqual([['add']]);
});

/** A menu of things to do about a friend, who may be one no longer. */
function showFriendMenu() {
  const all = ['Remove friend', 'Mute', 'Block'].map((label) => ({
    value: label,
    label,
    gamepadAlias: label,
  }));
  // A facet, so that the items can change while the menu stays open.
  const items = createFacet({ initialValue: all });
  const onItemSelect = vi.fn();
  showScreen(<ModalMenu title="Alex" isOpen items={items} onClose={() => {}} onItemSelect={onItemSelect} />);
  return { loseFriend: () => items.set(all.slice(1)), onItemSelect };
}

test('a tap chooses nothing if the menu has put something else under the finger', async () => {
  const { loseFriend, onItemSelect } = showFriendMenu();
  await finger.down(page.getByText('Mute').element());
  // "Mute" moves up into the first place and "Block" comes to lie where the finger is. Lifting it
  // must choose neither; the click afterwards proves that the menu still works.
  loseFriend();
  await finger.up();
  await userEvent.click(page.getByText('Mute'));
  await vi.waitFor(() => expect(onItemSelect.mock.calls).toEqual([['Mute']]));
});

test('the focus stays with its option while others go', async () => {
  const { loseFriend, onItemSelect } = showFriendMenu();
  pressGamepad('DOWN', 'DOWN');
  await hear(/Mute . Option . 2 of 3$/);
  // "Mute" goes from 2 of 3 to the first place and its alias from "Mute-1" to "Mute-0", yet the
  // button must still choose it.
  loseFriend();
  pressGamepad('A');
  await vi.waitFor(() => expect(onItemSelect.mock.calls).toEqual([['Mute']]));
});

test('a dropdown lists its options in a dialog and marks the chosen one', async () => {
  // No option has the value 5, so the field begins with "Choose" and the dialog opens with the
  // focus on its close button.
  const value = createFacet({ initialValue: 5 });
  const onItemSelect = vi.fn((chosen: number) => value.set(chosen));
  showScreen(
    <ModalMenuDropdownField
      title="Difficulty"
      description="How hard it is"
      options={[
        { value: 0, label: 'Easy', description: 'For children' },
        { value: 1, label: 'Hard', narrationText: 'Very hard' },
      ]}
      value={value}
      focusOnSelectedItem
      onItemSelect={onItemSelect}
    />,
  );
  await hear('Difficulty . How hard it is . Dropdown . Collapsed . Choose . Option . Selected');
  pressGamepad('A');
  await hear('Difficulty . Dialog . Menu . Close . Button');
  // Two steps lead from the close button past "Easy" to "Hard", which is read by its narration
  // text.
  pressGamepad('DOWN', 'DOWN');
  await hear('Difficulty . Very hard . Option . 2 of 2 . Not selected');
  pressGamepad('A');
  await hear('Difficulty . How hard it is . Dropdown . Collapsed . Very hard . Option . Selected');
  expect(document.querySelector('.modal')).toBeNull();
  pressGamepad('A');
  // Now an option is chosen, so the dialog opens on it.
  await hear('Difficulty . Dialog . Menu . Very hard . Option . 2 of 2 . Selected');
  await userEvent.click(page.getByText('Easy'));
  await expect.element(page.getByText('For children')).toBeVisible();
  // "Easy" has the value 0, which must be reported like any other although it is falsy.
  expect(onItemSelect.mock.calls).toEqual([[1], [0]]);
});

test('a long menu begins at the chosen option, though its rows come one after the other', async () => {
  const items = Array.from({ length: 60 }, (_, value) => ({
    value,
    label: `Biome ${value}`,
    isSelected: value === 40,
  }));
  showScreen(
    <ModalMenu
      title="Biome"
      isOpen
      items={items}
      focusOnSelectedItem
      onClose={() => {}}
      onItemSelect={() => {}}
    />,
  );
  // The row at index 40 is the 41st. It must be focused without waiting for the rows before it,
  // and the check below waits until all 60 are there.
  await hear(/Biome 40 . Option . 41 of 60 . Selected/);
  await vi.waitFor(() => expect(document.querySelectorAll('.dropdown-item')).toHaveLength(60));
});

test('a list that does not fit ends in the middle of a row', () => {
  // Two whole rows of 48 would fit into 100, but the list ends at one and a half, 72, because two
  // and a half would need 120. A list as high as its place is not cut.
  expect(cutListHeight(300, 100, 48)).toBe(72);
  expect(cutListHeight(100, 100, 48)).toBeUndefined();
});
