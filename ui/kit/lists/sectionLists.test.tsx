/*
 * Renders both kinds of sectioned list on a test screen, drives them with gamepad presses and
 * compares the visible text, the narration and the focus with what is expected. The tests share
 * one set of sections, one of them empty, and one focusable player row. Mounting goes on after the
 * first render, so a test waits for the spinner to go, for a narration or for the rows before it
 * relies on them.
 */
import { expect, test, vi } from 'vitest';
import { InteractivePrimitive } from '#primitives/interactivePrimitive';
import { useFacetMap } from '#runtime/facets/hooks';
import { createFacet, type Facet } from '#runtime/facets/values';
import { focusedText, hear, pressGamepad, showScreen, spoken } from '../../../host/testing/showScreen';
import type { ListSection } from './listSection';
import { SectionList, type SectionListProps } from './sectionList';
import { SectionTitleTag } from './sectionTitleTag';
import { VirtualSectionList } from './virtualSectionList';
import type { SectionRow } from './virtualSections';

/**
 * Tests reach the empty section by its index 1 or by its title, so its place and name matter. The
 * last section is spoken under another title than the one on the screen.
 */
const sections: ListSection<string>[] = [
  { title: 'Online', role: 'success', data: ['Alex', 'Steve'], narrationSuffix: 'Friends' },
  { title: 'Blocked', role: 'neutral', data: [] },
  { title: 'Recent', role: 'neutral', data: ['Kai'], narrationTitle: 'Played with lately' },
];

const Player = ({ name }: { name: Facet<string> }) => (
  <InteractivePrimitive narrationText={name} className="player" classNameFocused="player-focused">
    <fast-text text={name} />
  </InteractivePrimitive>
);

const players = () => [...document.querySelectorAll('.player')].map(({ textContent }) => textContent);
const hasSpinner = () => document.querySelector('.scroll-view img') !== null;

/**
 * The test id joins the section index and the item index that the list hands to a row, so that a
 * test can check the numbering itself.
 */
const showSections = (data: SectionListProps<string>['data'], header?: SectionListProps<string>['header']) =>
  showScreen(
    <SectionList
      data={data}
      header={header}
      renderSectionHeader={(title, role) => <SectionTitleTag label={title} role={role} />}
      renderItem={({ itemFacet, sectionIndex, index }) => (
        <fast-div data-testid={`${sectionIndex}-${index}`}>
          <Player name={itemFacet} />
        </fast-div>
      )}
    />,
  );

test('a section list leaves empty sections out and tells where the player is', async () => {
  showSections(sections);
  await vi.waitFor(() => expect(hasSpinner()).toBe(false), 5000);
  expect(document.querySelector('.scroll-view')?.textContent).toBe('OnlineAlexSteveRecentKai');
  pressGamepad('DOWN');
  await hear('Steve');
  // Two sections are counted, not three, as the empty one is left out. Steve is read without the
  // section's text because the focus stayed in the same section.
  expect(spoken.at(-2)).toBe('Online . Section 1 of 2 . Friends . Alex');
  pressGamepad('DOWN');
  await hear('Played with lately . Section 2 of 2 . . Kai');
});

test('an empty section shows its message, and a header counts as a section', async () => {
  const data = createFacet({
    initialValue: [{ ...(sections[1] as ListSection<string>), emptyStateMessage: 'Nobody' }],
  });
  showSections(data, <fast-div>Header</fast-div>);
  await vi.waitFor(() => expect(hasSpinner()).toBe(false), 5000);
  expect(document.querySelector('.scroll-view')?.textContent).toBe('HeaderBlockedNobody');
  // The array is changed in place and handed back, so the list must take up a new section although
  // the array is the same object.
  data.setWithCallback((all) => {
    (all as ListSection<string>[])[0] = { ...(sections[1] as ListSection<string>), data: ['Kai'] };
    return all;
  });
  // The header takes section index 0, which makes the first section of the data 1. Nothing is
  // awaited here: the row must stand there as soon as the data is set.
  expect([players(), document.querySelector('[data-testid="1-0"]')?.textContent]).toEqual([['Kai'], 'Kai']);
});

test('the focus stays in its section when one above comes or goes', async () => {
  const data = createFacet({ initialValue: sections });
  showSections(data);
  await hear(/Alex$/);
  pressGamepad('DOWN', 'DOWN');
  // First two players come in above the focused one, which makes 3 + 2 = 5, then they go again and
  // 3 are left.
  for (const blocked of [['Bo', 'Sam'], []]) {
    data.set(
      sections.map((section) => (section.title === 'Blocked' ? { ...section, data: blocked } : section)),
    );
    expect([players().length, focusedText()]).toEqual([3 + blocked.length, 'Kai']);
  }
});

/**
 * The list calls its item renderer for title rows too, and those have no player to name.
 */
const nameOf = (row: SectionRow<string>) => (row.isHeader ? '' : row.data);
const PlayerRow = ({ row }: { row: Facet<SectionRow<string>> }) => (
  <Player name={useFacetMap(nameOf, [], [row])} />
);

test('a virtual section list has a title row for each section that is not empty', async () => {
  showScreen(
    <fast-div style={{ display: 'flex', height: '400px' }}>
      <VirtualSectionList
        data={sections}
        rowSizeInRem={7}
        containerSizePixels={400}
        renderItem={(row) => <PlayerRow row={row} />}
      />
    </fast-div>,
  );
  const rem = Number.parseFloat(document.documentElement.style.fontSize);
  // Each row holds a title part and an item part, one of which isn't displayed, hence the filter.
  // The top is in pixels and is divided by the root font size to get rem.
  const rows = () =>
    [...document.querySelectorAll<HTMLElement>('.virtual-section-list-title, .virtual-section-list-item')]
      .filter((part) => part.checkVisibility())
      .map((part) => {
        const row = part.closest<HTMLElement>('.virtual-grid-list-row');
        return [part.textContent, Math.round((Number.parseFloat(row?.style.top ?? '') / rem) * 10) / 10];
      });
  // The first title is 4.4 rem high and the other rows 7, so the tops add up to 4.4, 11.4, 18.4
  // and 25.4.
  await vi.waitFor(() =>
    expect(rows()).toEqual([
      ['Online', 0],
      ['Alex', 4.4],
      ['Steve', 11.4],
      ['Recent', 18.4],
      ['Kai', 25.4],
    ]),
  );
  // Two steps lead from Alex over Steve to Kai, because the title row between them takes no focus.
  // The empty section keeps its number in this list, hence 3 of 3.
  pressGamepad('DOWN', 'DOWN');
  await hear('Played with lately . Section 3 of 3 . Kai');
});
