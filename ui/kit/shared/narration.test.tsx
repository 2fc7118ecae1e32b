/*
 * Covers two ways to a spoken text: a component that reads its text at each change, and helpers
 * that gather marked elements of a panel into one string. The first is checked against the list of
 * what was spoken, the second against plain records.
 */
import { expect, test, vi } from 'vitest';
import { createFacet } from '#runtime/facets/values';
import { showScreen, spoken } from '../../../host/testing/showScreen';
import { holdTimers } from '../../../host/testing/time';
import { NarrateText } from './narrateText';
import { collectNarrationAttributes, joinNarrationParts } from './narrationAttributes';

test('reads a text once when it comes and once for each change', async () => {
  holdTimers();
  const text = createFacet({ initialValue: 'Loading' });
  showScreen(<NarrateText text={text} />);
  await vi.waitFor(() => expect(spoken).toEqual(['Loading']));
  text.set('Still loading');
  await vi.waitFor(() => expect(spoken).toEqual(['Loading', 'Still loading']));
  text.set('Ready');
  await vi.waitFor(() => expect(spoken).toEqual(['Loading', 'Still loading', 'Ready']));
  // Another second passes so that a late second reading of the same text would still be counted.
  vi.advanceTimersByTime(1000);
  expect(spoken).toHaveLength(3);
});

test('collects what is marked inside a panel', () => {
  const panel = document.createElement('div');
  // Must not turn up in the records: the search covers what is inside the panel, not the panel
  // itself.
  panel.dataset.narrate = 'the panel itself';
  panel.innerHTML = `
    <p data-narrate data-narrate-after="Heading">No <b>worlds</b></p>
    <p data-narrate-after="unmarked">unmarked</p>
    <div><p data-narrate="in other words" data-narrate-before="first" data-narrate-as="a text">shown</p></div>
    <p data-narrate></p>`;
  // A mark without a value falls back to the element's text, as in "No worlds", where the inner
  // tag is dropped. An element that has only data-narrate-after isn't found at all, and an empty
  // marked one still gives a record with an empty text.
  const records = collectNarrationAttributes(panel);
  expect(records).toEqual([
    { text: 'No worlds', after: 'Heading' },
    { text: 'in other words', before: 'first', as: 'a text' },
    { text: '' },
  ]);
  // Each record is read as before, text, as, after, whatever the order of its keys; "first"
  // therefore comes ahead of "in other words".
  expect(joinNarrationParts(records)).toBe('No worlds . Heading . first . in other words . a text . ');
  expect(joinNarrationParts([])).toBe('');
});
