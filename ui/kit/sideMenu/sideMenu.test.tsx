/*
 * Renders a side menu of three choices on a test screen and checks what is narrated, how many
 * sounds play and what onSelect is given. The chosen name lives in a facet that the tests share: a
 * press reaches the spy, the spy writes the name, and the rows compare themselves with it again.
 * Since that state outlives a test, show() sets it to 'Servers' before it renders.
 */
import { expect, test, vi } from 'vitest';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { useFacetMap } from '#runtime/facets/hooks';
import { createFacet, type Facet } from '#runtime/facets/values';
import {
  hear,
  played,
  pressGamepad,
  showScreen,
  spoken,
  switchDevice,
} from '../../../host/testing/showScreen';
import { holdTimers, passTime } from '../../../host/testing/time';
import { SideMenu, type SideMenuProps } from './sideMenu';

const chosen = createFacet({ initialValue: 'Servers' });
const onSelect = vi.fn((name: string) => chosen.set(name));

const Place = ({ name }: { name: Facet<string> }) => (
  <SideMenu.ListItem
    value={name}
    selected={useFacetMap((own, current) => own === current, [], [name, chosen])}
    onSelect={onSelect}
    narrationText={name}
  >
    <fast-text text={name} />
  </SideMenu.ListItem>
);

function show(props?: Partial<SideMenuProps>) {
  chosen.set('Servers');
  showScreen(
    <SideMenu {...props}>
      <SideMenu.ItemList
        items={createFacet({ initialValue: ['Worlds', 'Friends', 'Servers'] })}
        renderItem={({ item }) => <Place name={item} />}
      />
    </SideMenu>,
  );
}

test('a menu says what it is, and each choice its place and whether it is chosen', async () => {
  show({ narrationPrefix: 'Play', narrationSuffix: 'Three places' });
  await vi.waitFor(() =>
    expect(spoken).toEqual(['Play . Menu . Three places . Worlds . Menu item . 1 of 3 . Not selected']),
  );
  // Two steps from the first choice lead to the third, which is the one that show() has chosen.
  pressGamepad('DOWN', 'DOWN');
  await hear('Servers . Menu item . 3 of 3 . Selected');
});

test('the chosen item can be chosen again, without a sound', async () => {
  holdTimers();
  show();
  onSelect.mockClear();
  switchDevice(InputMethod.GAMEPAD);
  // until the item that has the focus at first was read
  await passTime();
  // Empties the array in place, so that the check below sees just what the press adds.
  spoken.length = 0;
  pressGamepad('A');
  await vi.waitFor(() => expect(onSelect.mock.calls).toEqual([['Worlds']]));
  expect(played).toHaveLength(1);
  await vi.waitFor(() => expect(spoken).toEqual(['Selected']));
  pressGamepad('A');
  await vi.waitFor(() => expect(onSelect).toHaveBeenCalledTimes(2));
  // The count stays at 1: Worlds has been chosen since the first press, and a selected row gives
  // up its sound.
  expect(played).toHaveLength(1);
});
