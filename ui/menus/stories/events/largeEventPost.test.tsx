/*
 * Lays out a real large event in a narrow column and measures the boxes, since overlap shows up in
 * the layout and not in the markup.
 */
import { expect, test } from 'vitest';
import type { StoryPost } from '#runtime/catalogue/velkorStories';
import { createFacet } from '#runtime/facets/values';
import { find, showScreen, world } from '../../../../host/testing/showScreen';
import { velkorStories } from '../../../../host/ui/world/velkorStories';
import { createStories } from '../../../../host/ui/world/velkorStories/samples';
import { EventPostContent } from './eventPostContent';

test('in a narrow column, the picture of a large event grows with the text and the players on it', () => {
  // The sample has to be an event of the large size, or the card with the selectors below would
  // not be rendered.
  const event = createStories().find(({ body }) => body === 'FirstEnderDragonDefeated') as StoryPost;
  showScreen(
    <fast-div style={{ width: '20rem' }}>
      <EventPostContent velkorStory={createFacet({ initialValue: event })} />
    </fast-div>,
    velkorStories(world),
  );
  const box = (selector: string) => find(selector).getBoundingClientRect();
  const picture = box('.large-event-scene .image');
  const players = box('.event-avatar-stack');
  // The pictures of the players must start below the text and end inside the event picture, at the
  // bottom and on the right.
  expect(players.top).toBeGreaterThanOrEqual(box('.large-event-texts .text').bottom);
  expect(players.bottom).toBeLessThanOrEqual(picture.bottom);
  expect(players.right).toBeLessThanOrEqual(picture.right);
});
