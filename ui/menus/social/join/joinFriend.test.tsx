/*
 * Clicks a join button under different conditions and follows the questions that come up, as far
 * as the call that reaches the game. The two joining functions of the game are replaced by ones
 * that write to a list, so each case comes down to one line of text.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Button } from '#controls/button/button';
import { TaskState } from '#runtime/catalogue/enums';
import { createStaticFacet } from '#runtime/facets/values';
import { report, showScreen, world } from '../../../../host/testing/showScreen';
import { gameplay } from '../../../../host/ui/world/gameplay';
import { options } from '../../../../host/ui/world/options';
import { servers } from '../../../../host/ui/world/servers';
import { useJoinFriendClick } from './joinFriend';

const serverId = createStaticFacet('f1');
const JoinButton = () => <Button onClick={useJoinFriendClick(serverId)}>Join</Button>;

/**
 * Shared by the tests of the file and emptied by show, so a test must call show before it looks
 * here.
 */
const told: string[] = [];

function show(place: { isInGame: boolean; isHosting?: boolean }, hasOnlyMobileData: boolean) {
  told.length = 0;
  showScreen(<JoinButton />, {
    ...options(report),
    ...servers(world),
    ...gameplay(world).values,
    'zodired.inGame': { isHosting: false, isInMultiplayerSession: place.isInGame, ...place },
  });
  world.change('core.deviceInformation', (device) => {
    Object.assign(device, { onlyCellularAvailable: hasOnlyMobileData, showCellularDataFee: true });
  });
  world.change('zodired.networkWorldJoiner', (joiner) => {
    joiner.joinFriendServer = (id) => {
      // The option is read at the moment of joining, which proves that the player's consent was
      // stored before the join began.
      told.push(`join ${id}${world.read('zodired.options').useMobileDataOnce ? ' over mobile data' : ''}`);
      // Marks the join as begun, as the hook's task follows this state; its end is not played
      // here.
      Object.assign(joiner, { joinFriendServerState: TaskState.RUNNING });
    };
  });
  world.change('zodired.gameplay.leaveGame', (game) => {
    game.leaveGameThenJoinFriendsWorld = (id) => void told.push(`leave and join ${id}`);
  });
}

// Each row holds the name, the place, whether there is only mobile data, the buttons to press in
// order, and the one call expected. The third row has only mobile data, yet expects no question
// about it after the one about leaving.
test.each([
  ['from the menus', { isInGame: false }, false, [], 'join f1'],
  ['over mobile data', { isInGame: false }, true, ['Play once over mobile data'], 'join f1 over mobile data'],
  ['from a world', { isInGame: true }, true, ['Leave and join'], 'leave and join f1'],
  [
    'from a world with others in it',
    { isInGame: true, isHosting: true },
    false,
    ['Leave and join'],
    'leave and join f1',
  ],
])('joins a friend %s', async (_, place, hasOnlyMobileData, answers, expected) => {
  show(place, hasOnlyMobileData);
  await userEvent.click(page.getByText('Join', { exact: true }));
  for (const answer of answers) {
    // Nothing may be joined while a question is still open.
    expect(told).toEqual([]);
    await userEvent.click(page.getByText(answer));
  }
  await vi.waitFor(() => expect(told).toEqual([expected]));
  expect(document.querySelector('.modal-content')).toBeNull();
});

test('asks each time until the player agrees', async () => {
  show({ isInGame: false }, true);
  const join = page.getByText('Join', { exact: true });
  await userEvent.click(join);
  // Closing the dialog must end the first attempt without a join, and leave the button ready to
  // ask the same question again.
  await userEvent.click(page.getByTestId('closeModalTestId'));
  await userEvent.click(join);
  await userEvent.click(page.getByText('Play once over mobile data'));
  await vi.waitFor(() => expect(told).toEqual(['join f1 over mobile data']));
});
