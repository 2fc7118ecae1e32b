/*
 * Checks which picture and which words the friends button shows, depending on the parties flag and
 * the size of the party.
 */
import { expect, test } from 'vitest';
import type { CurrentPartyData, PlayerRow } from '#runtime/catalogue/players';
import { createStaticFacet } from '#runtime/facets/values';
import { showScreen } from '../../../../host/testing/showScreen';
import { FriendsButton } from './friendsButton';

/**
 * The cast lets members carry nothing but a `zuid`, the one field of theirs that the button reads.
 */
const party = (size: number) =>
  ({
    isInParty: true,
    members: Array.from({ length: size }, (_, index) => ({ zuid: `${index}` }) as PlayerRow),
    currentPartyMembersImageUrls: [],
  }) as unknown as CurrentPartyData;

// Without the flag a party of two still gives no avatars. With it, five members give one avatar
// and `+4` for the others, followed by the label and the count.
test.each([
  ['no party', [], 2, 0, 'Friends(3)'],
  ['an empty party', ['zodired.parties'], 0, 0, 'Social(3)'],
  ['a party of two', ['zodired.parties'], 2, 2, 'Social(3)'],
  ['a party of five', ['zodired.parties'], 5, 1, '+4Social(3)'],
])('the friends button with %s', (_name, flags, size, pictures, text) => {
  showScreen(
    <FriendsButton
      friendsOnline={createStaticFacet(3)}
      displayAmountOfOnlineFriends={createStaticFacet(true)}
    />,
    { 'zodired.currentParty': party(size), 'core.featureFlags': { flags } },
  );
  expect(document.querySelectorAll('.avatar').length).toBe(pictures);
  expect(document.querySelector('.friends-button')?.textContent).toBe(text);
});
