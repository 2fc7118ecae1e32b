/*
 * Checks in the rendered page that a tag list follows its facet and that a badge writes its count
 * as expected.
 */
import { expect, test } from 'vitest';
import { createFacet } from '#runtime/facets/values';
import type { RoleName } from '#theme/tokens/vocabulary';
import { showScreen } from '../../../../host/testing/showScreen';
import { Badge } from './badge';
import { TagList } from './tag';

test('tags follow their list, label by label and role by role', () => {
  const tags = createFacet<readonly { role: RoleName; label: string }[]>({
    initialValue: [
      { role: 'informative', label: 'Owner' },
      { role: 'destructive', label: 'Hardcore' },
    ],
  });
  showScreen(<TagList tags={tags} />);
  // Takes the computed background as well as the text, so a tag that kept the colour of an earlier
  // role would be noticed.
  const shown = () =>
    [...document.querySelectorAll('.tag-box')].map((tag) => [
      tag.textContent,
      getComputedStyle(tag).backgroundColor,
    ]);
  expect(shown()).toEqual([
    ['Owner', 'rgb(46, 107, 229)'],
    ['Hardcore', 'rgb(202, 54, 54)'],
  ]);
  // Goes from two tags to one with another role and label: the second must vanish and the first
  // take on both new values.
  tags.set([{ role: 'success', label: 'Creative' }]);
  expect(shown()).toEqual([['Creative', 'rgb(60, 133, 39)']]);
});

test('a badge shows high counts in short, unless it must not, and a dot without one', () => {
  showScreen(
    <fast-div id="badges">
      <Badge>{99}</Badge>
      <Badge>{100}</Badge>
      <Badge overflowCount={0}>{100}</Badge>
      <Badge>{0}</Badge>
      <Badge />
    </fast-div>,
  );
  const badges = [...(document.querySelector('#badges')?.children ?? [])];
  // 99 is not above the default limit of 99, so it stays whole, while 100 becomes "+99". A limit
  // of 0 turns the shortening off, and a count of 0 is still a count, not a dot.
  expect(badges.map((badge) => badge.textContent)).toEqual(['99', '+99', '100', '0', '']);
  expect(badges.at(-1)?.className).toContain('badge-dot');
});
