/*
 * Shows pagers on a screen and checks the pages they report, the texts they speak and the counters
 * they draw. `showPager` plays the part of the caller: it keeps the current page in a facet, which
 * the spied `onChange` updates, so that several turns can follow each other.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { createFacet, createStaticFacet } from '#runtime/facets/values';
import { RemSizeContext } from '#runtime/services/scale/guiScale';
import { pressGamepad, showScreen, spoken } from '../../../../host/testing/showScreen';
import { Pagination, type PaginationProps } from './pagination';

/**
 * Compares only the last texts spoken, and retries until they match, so that earlier narration
 * doesn't matter.
 */
const hear = (texts: string[]) => vi.waitFor(() => expect(spoken.slice(-texts.length)).toEqual(texts));

function showPager(start: number, props: Partial<PaginationProps>, remSize = 8) {
  const currentPage = createFacet({ initialValue: start });
  const onChange = vi.fn((chosen: number) => currentPage.set(chosen));
  showScreen(
    <RemSizeContext value={createStaticFacet(remSize)}>
      <Pagination currentPage={currentPage} onChange={onChange} {...props} />
    </RemSizeContext>,
  );
  return onChange;
}

test('the buttons and the triggers turn the pages and say where they lead', async () => {
  const onChange = showPager(2, { totalPages: 4, triggerShortcuts: true, narrateTotalOnChange: true });
  await userEvent.click(page.getByTestId('pagination-button-right'));
  await hear(['Page 3 of 4', 'Go on to page 4']);
  pressGamepad('RIGHT_TRIGGER');
  await hear(['Page 4 of 4', 'This is the last page']);
  // On page 4 of 4 the right trigger does nothing, so only the left one counts, and the calls
  // below hold a single 3 after the 4.
  pressGamepad('RIGHT_TRIGGER', 'LEFT_TRIGGER');
  await hear(['Page 3 of 4', 'Go back to page 2']);
  expect(onChange.mock.calls).toEqual([[3], [4], [3]]);
});

test('page buttons lead to their pages, the chosen one nowhere', async () => {
  const onChange = showPager(5, { totalPages: 10 });
  // The order matters, since each click starts from the page before it. On page 5, slot 3 is the
  // current page and reports nothing, and slot 5 skips to 10. From there slot 1 skips back to 5,
  // and slot 0 leads to 1.
  for (const slot of [3, 5, 1, 0]) await userEvent.click(page.getByTestId(`pagination-index-${slot}`));
  expect(onChange.mock.calls).toEqual([[10], [5], [1]]);
});

// `undefined` means that no pager was mounted, and an empty text that it stands there without page
// numbers. The last row makes the rem so large that the counter is left out.
test.each<[Partial<PaginationProps>, number, string | undefined]>([
  [{ totalPages: 1 }, 8, undefined],
  [{ totalPages: 1, counterStyle: 'hide-counter' }, 8, ''],
  [{ totalPages: 3 }, 8, '123'],
  [{ totalPages: 3, counterStyle: 'index-counter' }, 8, '1/3'],
  [{ totalPages: 3, counterStyle: 'index-counter-no-border' }, 20, ''],
])('a pager with %o and %i pixels in a rem', (props, remSize, text) => {
  showPager(1, props, remSize);
  expect(document.querySelector('.pagination')?.textContent).toBe(text);
});
