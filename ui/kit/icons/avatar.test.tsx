/*
 * Renders avatars and reads from the document which pictures they show, how large and in what
 * style. Pictures are compared by file name, since the rest of an address depends on how the
 * assets are served. The cases cover the corner badges, the change to the placeholder and to grey
 * through facets, and the count at the end of a list.
 */
import { expect, test } from 'vitest';
import { createFacet } from '#runtime/facets/values';
import { find, showScreen } from '../../../host/testing/showScreen';
import { Avatar, type AvatarProps } from './avatar';

/**
 * The last path segment before ".png", without folders; undefined for an address that has no such
 * name.
 */
const nameOf = (src: string) => /([\w-]+)\.png/.exec(src)?.[1];
/** Name and size in units of the GUI scale, which has 2 pixels here, of the badges that show. */
const badges = () =>
  Array.from(document.querySelectorAll<HTMLImageElement>('.avatar-status img, .avatar-identity img'))
    .filter((image) => image.getBoundingClientRect().width > 0)
    .map(({ src, width, height }) => `${nameOf(src)} ${width / 2}x${height / 2}`);

// The second row shows that without shouldShowNewStatus a party status still gets the classic
// badge, and the last that the leader's icon then stays away. An empty corner keeps its image in
// the document, so badges() leaves out those without a width.
test.each<[AvatarProps, string[]]>([
  [{}, ['online-badge-classic 6x8']],
  [{ statusBadge: 'party' }, ['online-badge-classic 6x8']],
  [{ statusBadge: 'offline', shouldShowNewStatus: true }, []],
  [{ statusBadge: 'partyFavorite', shouldShowNewStatus: true }, ['party-favorite-badge 7x8']],
  [{ statusBadge: 'offline', identityBadge: 'leader', shouldShowNewStatus: true }, ['leader-icon 8x8']],
  [{ statusBadge: 'offline', identityBadge: 'leader' }, []],
])('the badges of a player with %o', (props, expected) => {
  showScreen(<Avatar {...props} />);
  expect(badges()).toEqual(expected);
});

test('a picture is smooth and coloured, its placeholder pixel art, and both are grey for who is offline', () => {
  const src = createFacet({ initialValue: 'player.png' });
  const statusBadge = createFacet<'online' | 'offline'>({ initialValue: 'online' });
  showScreen(<Avatar src={src} statusBadge={statusBadge} grayscaleAvatar />);
  const picture = find<HTMLImageElement>('.avatar-picture');
  const look = () => {
    const { filter, imageRendering } = getComputedStyle(picture);
    return [nameOf(picture.src), imageRendering, filter];
  };
  expect(look()).toEqual(['player', 'auto', 'none']);
  statusBadge.set('offline');
  // An empty address counts as no picture, so the placeholder takes over in the same image
  // element.
  src.set('');
  expect(look()).toEqual(['no-player-profile', 'pixelated', 'grayscale(1)']);
});

// With 1 of 3 players shown, 3 - 1 gives "+2". With 2 of 2 nothing is left over, so the text is
// empty, and the second player, who has no address in the list, gets the placeholder.
test('a list tells how many players it leaves out', () => {
  const list = (membersToShow: number, playerZuids: string[]) => (
    <Avatar.List membersToShow={membersToShow} playerZuids={playerZuids} profileImageUrls={['a.png']} />
  );
  showScreen(
    <>
      {list(1, ['1', '2', '3'])}
      {list(2, ['1', '2'])}
    </>,
  );
  const lists = Array.from(document.querySelectorAll('.avatar-list'), (element) => [
    ...Array.from(element.querySelectorAll<HTMLImageElement>('.avatar-picture'), ({ src }) => nameOf(src)),
    element.textContent,
  ]);
  expect(lists).toEqual([
    ['a', '+2'],
    ['a', 'no-player-profile', ''],
  ]);
});
