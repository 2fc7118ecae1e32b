/*
 * Runs the form and the invitation screen in a browser against a simulated game, whose records the
 * tests change to play the game's part. Many tests first open the invitation GOOD and wait for its
 * Velkor, Salt Flats. Only then do they replace fetchVelkor or joinVelkor with functions that
 * write a chosen answer, so that the next step meets the altered game. What comes of it is read
 * from the narration, the focus, the page and the router's list of paths.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { TaskState, VelkorsListState } from '#runtime/catalogue/enums';
import { JoinVelkorError, type VelkorsMembershipData } from '#runtime/catalogue/velkors';
import { testEngine } from '../../../../host/testing/engine';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import {
  find,
  focusedText,
  hear,
  pressGamepad,
  switchDevice,
  world,
} from '../../../../host/testing/showScreen';
import { frames } from '../../../../host/testing/time';
import { friends } from '../../../../host/ui/world/people';
import { JoinVelkorsServerRoute } from './joinVelkorsServerRoute';
import { JoinVelkorsServerTransientRoute } from './joinVelkorsServerTransientRoute';

/**
 * Merges the given members into the membership record. With {} no member changes, yet the record
 * is sent again, which shows whether a screen starts anything twice.
 */
const change = (members: Partial<VelkorsMembershipData>) =>
  world.change('zodired.velkorsMembership', (membership) => Object.assign(membership, members));
const history = () => world.read('core.router').history;
/**
 * The oldest entry comes first, so '/before' is at the start and the screen opened last at the
 * end.
 */
const paths = () => history().list.map(({ pathname }) => pathname);

const showForm = () => showRoute('/join-velkors-server', JoinVelkorsServerRoute, '/join-velkors-server');
const showInvitation = (code: string) =>
  showRoute('/join-velkors-server/:code', JoinVelkorsServerTransientRoute, `/join-velkors-server/${code}`);

// The link is cut down to what follows its last slash, AB-12. The second text loses its leading
// blanks, and the rest is encoded for the path: % becomes %25, the space %20 and ? becomes %3F.
test.each([
  ['https://brickmoor.example/join/AB-12', '/join-velkors-server/AB-12'],
  ['  50% off?', '/join-velkors-server/50%25%20off%3F'],
])('an invitation entered as "%s" opens %s', async (text, opened) => {
  showForm();
  await userEvent.fill(page.getByRole('textbox'), text);
  await userEvent.click(page.getByText('Join', { exact: true }));
  await vi.waitFor(() => expect(currentPath()).toBe(opened));
});

test('an invitation that leads nowhere stays to be corrected, and its error goes with the screen', async () => {
  showForm();
  await userEvent.fill(page.getByRole('textbox'), 'E4');
  await userEvent.click(page.getByText('Join', { exact: true }));
  await hear(/This is no invitation to a Velkor/);
  pressGamepad('B');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  // The error lives in the game's record and would outlast the form, did its back action not clear
  // it.
  expect(world.read('zodired.velkorsMembership').fetchVelkorError).toBe(null);
});

test('each invitation is looked up once and shows its own Velkor', async () => {
  showInvitation('GOOD');
  await hear(/Salt Flats/);
  const asked: string[] = [];
  // Stands in for the game's lookup: it reports RUNNING at once and the end a little later, so the
  // screen passes through both states. The error 0 makes sure that zero counts as an error.
  change({
    fetchVelkor(code) {
      asked.push(code);
      change({ fetchVelkorProgress: TaskState.RUNNING });
      world.later(1, () =>
        change(
          code === 'bad'
            ? { fetchVelkorProgress: TaskState.FAILED, fetchVelkorError: 0 }
            : {
                fetchVelkorProgress: TaskState.DONE,
                fetchVelkorResult: { velkorName: `the ${code} one`, ownerZuid: friends[0]?.zuid ?? '' },
              },
        ),
      );
    },
  });
  history().push('/join-velkors-server/bad');
  await hear(/Something went wrong/);
  history().push('/join-velkors-server/second');
  await hear(/the second one/);
  // the game sends its record again for other reasons, too
  change({});
  // GOOD is not in the list, as it was looked up before the function was replaced. The record sent
  // again must not add a further 'second'.
  expect(asked).toEqual(['bad', 'second']);
});

test.each(['CANCELLED', 'FAILED', 'IDLE'] as const)(
  'who follows an invitation that the game gives up as %s hears that it doesn’t work',
  async (end) => {
    showInvitation('GOOD');
    await hear(/Salt Flats/);
    // The lookup ends with neither an error nor a result, so the screen has to come up with a
    // reason itself instead of loading on.
    change({ fetchVelkor: () => change({ fetchVelkorProgress: TaskState[end] }) });
    history().push('/join-velkors-server/SILENT');
    await hear(/Something went wrong/);
  },
);

test('an invitation holds also if the profile of its sender can’t be loaded', async () => {
  showInvitation('GOOD');
  await hear(/Salt Flats/);
  // The profile of this owner fails to load, and the screen must then stop waiting for it.
  const invitation = { velkorName: 'Far Shore', ownerZuid: 'nobody' };
  change({
    fetchVelkor: () => change({ fetchVelkorProgress: TaskState.DONE, fetchVelkorResult: invitation }),
  });
  history().push('/join-velkors-server/OTHER');
  await hear(/invites you to "Far Shore"/);
});

test('who is about to go back from an invitation does so though the game tells of it and its sender again', async () => {
  showInvitation('GOOD');
  await hear(/Salt Flats/);
  // The screen moves the focus to Join only while narration is off, and the test needs that move
  // to have happened before it leaves the button.
  world.change('core.screenReader', (reader) => {
    reader.isUITextToSpeechEnabled = false;
  });
  switchDevice(InputMethod.GAMEPAD);
  await vi.waitFor(() => expect(focusedText()).toBe('Join'));
  pressGamepad('UP');
  await vi.waitFor(() => expect(focusedText()).not.toBe('Join'));
  const { fetchVelkorResult } = world.read('zodired.velkorsMembership');
  change({});
  await frames(3);
  // Loads the sender's profile once more. If the screen counted that as loading, the focus would
  // jump back to Join when it ended, and A would join instead of going back.
  world.read('zodired.playerProfile').refetchProfile(fetchVelkorResult?.ownerZuid ?? '', '');
  await frames(5);
  pressGamepad('A');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});

// Each row gives the entry below the invitation and the paths left at the end. From /before,
// /play/all, the form and the invitation, two steps back reach /play/all, which the Velkor
// replaces. With the inbox below, one step back reaches /inbox, and /play/all stays.
test.each([
  ['the form', '/join-velkors-server', ['/before', '/play/velkors/73']],
  ['a link', '/inbox', ['/before', '/play/all', '/play/velkors/73']],
])('a new member who came by %s finds the Velkor as soon as the list has it', async (_way, below, after) => {
  showInvitation('GOOD');
  // Turns the first entry for GOOD into another screen; with the two pushes that follow, the list
  // holds four entries.
  history().replace('/play/all');
  history().push(below);
  history().push('/join-velkors-server/GOOD');
  await hear(/Salt Flats/);
  change({
    joinVelkor() {
      change({ joinVelkorProgress: TaskState.DONE, joinedVelkorId: 73, joinedVelkorName: 'Salt Flats' });
    },
  });
  // Set before the click, so that the join is reported as DONE while the list still loads. The
  // progress then counts as RUNNING, the spinner stays and nothing is opened yet.
  world.change('zodired.velkorsListFacet', (list) =>
    Object.assign(list, { state: VelkorsListState.Loading }),
  );
  await userEvent.click(page.getByText('Join', { exact: true }));
  await hear(/Joining the Velkor/);
  expect(paths()).toHaveLength(4);
  world.change('zodired.velkorsListFacet', (list) => Object.assign(list, { state: VelkorsListState.Idle }));
  await vi.waitFor(() => expect(paths()).toEqual(after));
});

/**
 * Leaves a join hanging in RUNNING with its spinner open, so that each test decides when and how
 * it ends.
 */
async function startJoining() {
  showInvitation('GOOD');
  await hear(/Salt Flats/);
  change({ joinVelkor: () => change({ joinVelkorProgress: TaskState.RUNNING }) });
  await userEvent.click(page.getByText('Join', { exact: true }));
  await hear(/Joining the Velkor/);
}

/**
 * Ends the join well. The id 73 comes back in the path /play/velkors/73.
 */
const endJoining = () =>
  change({ joinVelkorProgress: TaskState.DONE, joinedVelkorId: 73, joinedVelkorName: 'Salt Flats' });

test('a new member who is elsewhere when the join ends finds the Velkor on the way back', async () => {
  await startJoining();
  history().push('/inbox');
  endJoining();
  await frames(3);
  // The invitation is covered by the inbox, so the task waits and leaves the history alone.
  expect(paths()).toEqual(['/before', '/join-velkors-server/GOOD', '/inbox']);
  history().goBack();
  // Showing the invitation again lets the task go on: one step back lands on '/before', which the
  // Velkor replaces, so a single path is left.
  await vi.waitFor(() => expect(paths()).toEqual(['/play/velkors/73']));
});

test('who has joined a Velkor elsewhere is not kept from the next invitation by a list that loads', async () => {
  await startJoining();
  history().push('/inbox');
  endJoining();
  await frames(3);
  // The finished join has been cleared by now. Were it still DONE, the loading list would make it
  // count as RUNNING, and the next invitation would wait for it.
  world.change('zodired.velkorsListFacet', (list) =>
    Object.assign(list, { state: VelkorsListState.Loading }),
  );
  history().push('/join-velkors-server/OTHER');
  await hear('Join Salt Flats . Join . Button .');
});

test('who follows another invitation while they join a Velkor is shown that one', async () => {
  await startJoining();
  history().replace('/join-velkors-server/OTHER');
  endJoining();
  // IDLE tells that the task has cleared the finished join. Looked at earlier, the path would
  // prove nothing.
  await vi.waitFor(() =>
    expect(world.read('zodired.velkorsMembership').joinVelkorProgress).toBe(TaskState.IDLE),
  );
  expect(currentPath()).toBe('/join-velkors-server/OTHER');
});

test('who goes back right after joining a Velkor is led there all the same', async () => {
  showInvitation('GOOD');
  await hear(/Salt Flats/);
  // Taken before the spy replaces it, since the mock calls the real function 300 ms later. The
  // game's answer thus comes after B has been pressed.
  const { answerSoon } = testEngine;
  const spy = vi.spyOn(testEngine, 'answerSoon');
  onTestFinished(() => spy.mockRestore());
  spy.mockImplementation((answer) => void setTimeout(() => answerSoon.call(testEngine, answer), 300));
  await userEvent.click(page.getByText('Join', { exact: true }));
  await frames(3);
  pressGamepad('B');
  await vi.waitFor(() => expect(currentPath()).toBe('/play/velkors/73'));
});

test('a failed join is told with the name of its Velkor, for another invitation may be shown by then', async () => {
  await startJoining();
  history().push('/join-velkors-server/OTHER');
  change({ joinVelkorProgress: TaskState.FAILED, joinVelkorError: JoinVelkorError.UnknownError });
  await vi.waitFor(() => expect(find('.modal-content').textContent).toContain('Salt Flats'));
});

test('a failed join is explained until the player closes it, though the list loads again', async () => {
  showInvitation('GOOD');
  change({ joinVelkorProgress: TaskState.FAILED, joinVelkorError: JoinVelkorError.MemberOfTooManyVelkors });
  await hear(/as many Velkors as you can be/);
  // A loading list turns only DONE into RUNNING. FAILED stays as it is, and so does the dialog.
  world.change('zodired.velkorsListFacet', (list) =>
    Object.assign(list, { state: VelkorsListState.Loading }),
  );
  await frames(3);
  pressGamepad('A');
  await vi.waitFor(() => expect(document.querySelector('.modal')).toBe(null));
  // Closing the message leaves the invitation itself open.
  expect(find('.transient-screen')).toBeTruthy();
});
