/*
 * Checks the section builders as plain functions with small hand-made lists, then the party tab
 * and the question about leaving as rendered screens. For the screens, world.change sets the data
 * they read and replaces commands they call, so a test can collect or count the calls. Since
 * screens follow such changes with a delay, the expectations about them wait.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { Presence } from '#runtime/catalogue/enums';
import { type CurrentPartyData, PartyPrivacy, type PlayerRow } from '#runtime/catalogue/players';
import { holdAnswers } from '../../../../host/testing/engine';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { find, hear, pressGamepad, switchDevice, world } from '../../../../host/testing/showScreen';
import { LeavePartyRoute } from './leavePartyRoute';
import { listInviteSections } from './partyInviteSections';
import { listPartySections } from './partySections';
import { PartyTab } from './partyTab';

/**
 * The callsign equals the zuid, so a row can be found on the screen by the id it was made with.
 */
const player = (zuid: string, presence = Presence.Online) =>
  ({ zuid, callsign: zuid, presence }) as PlayerRow;
/**
 * Serves as the translator and gives back the key with its parameters. Nested calls stay readable:
 * '.friendsTitle' with 3, put into '.titleWithLength' with 2, becomes '.titleWithLength
 * .friendsTitle 3 2'.
 */
const keys = (key: string, parameters?: readonly string[] | null) => [key, ...(parameters ?? [])].join(' ');

test('the player comes first in the party, and invitations are there also without one', () => {
  const party = {
    isInParty: true,
    partyId: 'p',
    privacy: PartyPrivacy.InviteOnly,
    members: [player('a'), player('me')],
    pendingInvitees: [player('b')],
  } as unknown as CurrentPartyData;
  const invites = { invites: [{ partyId: 'q', inviter: player('c') }] };
  const shown = (isInParty: boolean) =>
    listPartySections({ ...party, isInParty }, invites, 'me', keys).map(({ title, data }) => [
      title,
      ...data.map(({ zuid, variant, partyId }) => `${zuid} ${variant} ${partyId}`),
    ]);
  expect(shown(true)).toEqual([
    ['.inviteOnlyParty', 'me self-labelled p', 'a options p'],
    ['.invited', 'b custom-children p'],
    ['.receivedInvites', 'c custom-children q'],
  ]);
  // The data still holds two members and an invitee, but isInParty is false, so both sections are
  // empty. The received invitation stays and keeps the id of its own party, q.
  expect(shown(false)).toEqual([
    ['.inviteOnlyParty'],
    ['.invited'],
    ['.receivedInvites', 'c custom-children q'],
  ]);
});

test('only those who are there can be invited; an invitation counts before a membership', () => {
  const sections = listInviteSections(
    {
      friends: [player('a'), player('b', Presence.Offline), player('c', Presence.Away)],
      recentlyPlayedWith: [player('d')],
      invitedZuids: ['a'],
      memberZuids: ['a', 'd'],
    },
    keys,
  );
  // Player b is offline and drops out, hence 3 friends but 2 rows. Player a is both invited and a
  // member and shows as invited, while d is only a member.
  expect(
    sections.map(({ title, data }) => [title, ...data.map(({ zuid, variant }) => `${zuid} ${variant}`)]),
  ).toEqual([
    ['.titleWithLength .friendsTitle 3 2', 'a party-sent-invite', 'c party-invite'],
    ['.recentlyPlayedWithTitle', 'd party-joined'],
  ]);
});

test('a member is removed from the party after a question, and has a profile', async () => {
  showRoute('/party', () => <PartyTab closeFriendsDrawer={() => {}} />, '/party');
  const member = { ...player('other'), callsign: 'Other', gamerIcon: '' } as PlayerRow;
  const removed: unknown[] = [];
  world.change('zodired.partyCommands', (party) => {
    party.removeMember = (...call) => void removed.push(call);
  });
  world.change('zodired.partyReceivedInviteList', (list) => Object.assign(list, { invites: [] }));
  // The member isn't the current player, so the row gets the variant 'options' and with it the
  // button that is clicked next.
  world.change('zodired.currentParty', (party) =>
    Object.assign(party, { isInParty: true, members: [member], pendingInvitees: [] }),
  );
  await userEvent.click(await vi.waitFor(() => find('.list-item-additional-action')));
  await hear(/^What to do with Other/);
  await userEvent.click(page.getByText('Remove from the party'));
  await hear(/^Remove Other from the party/);
  // Goes from the button that cancels to the one beside it that removes, and presses it. The
  // checkbox is left alone, hence the false in the expected call.
  pressGamepad('RIGHT', 'A');
  await vi.waitFor(() => expect(removed).toEqual([['other', false]]));
  await userEvent.click(page.getByText('Other', { exact: true }));
  await vi.waitFor(() => expect(currentPath()).toBe('/profile/overview?zuid=other'));
});

test('an invitation is answered once, however late the game answers, and the next one at once', async () => {
  showRoute('/party', () => <PartyTab closeFriendsDrawer={() => {}} />, '/party');
  world.change('zodired.partyReceivedInviteList', (list) => {
    list.invites = ['first', 'second'].map((partyId) => ({
      partyId,
      inviter: player(partyId),
    }));
  });
  await vi.waitFor(() => expect(document.body.textContent).toContain('second'));
  switchDevice(InputMethod.MOUSE);
  const commands = vi.spyOn(world, 'onCommand');
  const press = (text: string) => (page.getByText(text).first().element() as HTMLElement).click();
  // Holds back the game's answers until answer() is called, so all three presses below fall into
  // the wait for the first one.
  const answer = holdAnswers();
  for (const text of ['Ignore', 'Ignore', 'Accept']) press(text);
  answer();
  await vi.waitFor(() => expect(document.body.textContent).not.toContain('first'));
  press('Ignore');
  // The second Ignore and the Accept must leave no trace here, while the press after the answer
  // must reach the second invitation.
  expect(
    commands.mock.calls
      .filter(([, command]) => /Invite$/.test(command))
      .map(([, command, id]) => [command, id]),
  ).toEqual([
    ['ignoreInvite', 'first'],
    ['ignoreInvite', 'second'],
  ]);
});

// Each row gives the reason in the path, the button pressed and how often leaveParty must be
// called. The word 'anything' has no entry among the reasons and so acts like 'leave'.
test.each([
  ['leave', 'Leave', 1],
  ['anything', 'Leave', 1],
  ['switch', 'Change', 0],
  ['leave', 'Cancel', 0],
])('%s, then “%s”', async (reason, answer, times) => {
  showRoute('/leave-party/:reason/:switchPartyTargetId?', LeavePartyRoute, `/leave-party/${reason}`);
  let left = 0;
  world.change('zodired.partyCommands', (party) => {
    party.leaveParty = () => {
      left += 1;
    };
  });
  await userEvent.click(page.getByText(answer, { exact: true }));
  // Every answer returns to the path before the question, also the ones that send no command.
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  expect(left).toBe(times);
});
