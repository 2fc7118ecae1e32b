/*
 * Checks the arithmetic of pages: how many are needed, and that cutting them loses, repeats or
 * misnumbers no world.
 */
import { expect, test } from 'vitest';
import { countWorldPages, cutWorldPage } from './paging';

const names = (letter: string, count: number) => Array.from({ length: count }, (_, index) => letter + index);

// A page has 12 places. In a grid the first world takes two, so 10 others fill one page, and 11
// make 13 places and need a second.
test.each([
  ['a list', 1, 11, 1],
  ['a list', 1, 12, 2],
  ['a grid', 2, 10, 1],
  ['a grid', 2, 11, 2],
  ['a list of worlds of others', 0, 12, 1],
  ['a list of worlds of others', 0, 25, 3],
])('%s whose first world takes %i places needs for %i more %i pages', (_, heroSlots, others, pages) => {
  expect(countWorldPages(others, heroSlots)).toBe(pages);
});

test.each([0, 1, 2])(
  'every world is on one page, numbered without a gap (%i places for the first)',
  (heroSlots) => {
    for (const [lan, local] of [
      [0, 40],
      [3, 30],
      [25, 9],
      [12, 0],
    ] as const) {
      const seen: string[] = [];
      // The world played last is not part of a cut but is number 1, so the count starts with it.
      const numbers: number[] = heroSlots > 0 ? [1] : [];
      for (let page = 1; page <= countWorldPages(lan + local, heroSlots); page += 1) {
        const cut = cutWorldPage(page, heroSlots, names('n', lan), names('w', local));
        const { currentLanAndFriendWorldData: others, currentLocalWorldData: own } = cut;
        // The first world uses up its places on page 1 alone; later pages have all 12 for the
        // others.
        expect(others.length + own.length + (page === 1 ? heroSlots : 0)).toBeLessThanOrEqual(12);
        seen.push(...others, ...own);
        numbers.push(...others.map((_, index) => cut.lanWorldIndexOffset + index + 1));
        numbers.push(...own.map((_, index) => cut.localWorldIndexOffset + index + 1));
      }
      expect(seen).toEqual([...names('n', lan), ...names('w', local)]);
      expect(numbers).toEqual(numbers.map((_, index) => index + 1));
    }
  },
);
