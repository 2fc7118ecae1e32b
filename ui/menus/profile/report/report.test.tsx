/*
 * Checks the report of a player from the path that opens the screen to the data that is handed
 * over at the end. The first tests call the path, rule and selection functions directly, without a
 * screen. The others show the route, act on it by its visible texts, and change the game's data
 * through `world` while it is open. Where a test expects '/before', it checks that the screen has
 * gone back to the entry beneath it in the history.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { report, world } from '../../../../host/testing/showScreen';
import { playerReportPath, reportedPlayerOf } from './playerReportPath';
import { ReportPlayerRoute } from './reportPlayerRoute';
import { canReport, toggleMessage } from './reportRules';

test('a path tells of the player whatever their name is', () => {
  const player = {
    callsign: 'A&B #1/2',
    isFriend: true,
    zuid: '7',
    platformId: '',
    galleryScreenshotId: 's=1',
  };
  const [, query] = playerReportPath(player).split('?');
  expect(reportedPlayerOf(new URLSearchParams(query))).toEqual(player);
  // Anything but the exact text 'true' counts as no friend.
  expect(reportedPlayerOf(new URLSearchParams('isFriend=TRUE')).isFriend).toBe(false);
});

// Reason 0 is a real choice and -1 is none, so area 1 passes with 0 and fails with -1. Areas 4 and
// 6 need no reason; without the attestation nothing passes.
test.each([
  [-1, -1, true, false],
  [1, -1, true, false],
  [1, 0, true, true],
  [1, 0, false, false],
  [4, -1, true, true],
  [6, -1, true, true],
])('area %i, reason %i, attested: %s', (area, reason, isAttested, expected) => {
  expect(canReport({ area, reason, isAttested })).toBe(expected);
});

test('four messages can be chosen, and another after one of them is put back', () => {
  // The fifth number, 2, finds four chosen already and is dropped.
  const five = [3, 1, 0, 5, 2].reduce(toggleMessage, []);
  expect(five).toEqual([3, 1, 0, 5]);
  // 1 is chosen, so it is taken out and leaves [3, 0, 5]; that makes room for 2, which goes to the
  // end.
  expect([1, 2].reduce(toggleMessage, five)).toEqual([3, 0, 5, 2]);
});

const pathTo = (isFriend: boolean, galleryScreenshotId = '') =>
  playerReportPath({ callsign: 'Ada', isFriend, zuid: '7', galleryScreenshotId });

test('a screenshot is reported by an attestation alone', async () => {
  const did = vi.spyOn(report, 'did');
  showRoute('/player-report', ReportPlayerRoute, pathTo(false, 's1'));
  await userEvent.click(page.getByText('What I say is true'));
  await userEvent.click(page.getByText('Report', { exact: true }));
  await vi.waitFor(() => expect(did).toHaveBeenLastCalledWith('sends a report of 7: area 6, reason -1'));
  await userEvent.click(page.getByText('Go on', { exact: true }));
  expect(currentPath()).toBe('/before');
});

test('a report that has been sent is over, also if the player comes back to it', async () => {
  showRoute('/player-report', ReportPlayerRoute, pathTo(false, 's1'));
  await userEvent.click(page.getByText('What I say is true'));
  await userEvent.click(page.getByText('Report', { exact: true }));
  const { history } = world.read('core.router');
  // The screen is left before the confirmation closes, so the step back has to wait for the return
  // to it.
  history.push('/elsewhere');
  await userEvent.click(page.getByText('Go on', { exact: true }));
  history.goBack();
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});

test('a reason that was chosen from the list of another area is none', async () => {
  showRoute('/player-report', ReportPlayerRoute, pathTo(false));
  const choose = async (dropdown: string, option: string) => {
    // A dropdown uses one text as title and placeholder, so the last match is taken.
    await userEvent.click(page.getByText(dropdown, { exact: true }).last());
    await userEvent.click(page.getByText(option, { exact: true }));
  };
  await choose('Choose a place', 'The chat');
  await choose('Choose a reason', 'Spam');
  await expect.element(page.getByText('Spam')).toBeVisible();
  // The new options are numbered 0 and 1 and lack 'Spam'; its name is no longer found, and the
  // placeholder returns.
  world.change('zodired.playerReport', (data) => {
    data.reportReasonOptions = ['offensiveName', 'impersonation'].map((label, value) => ({ label, value }));
  });
  await expect.element(page.getByText('Choose a reason', { exact: true })).toBeVisible();
});

test('the messages that the player has chosen are reported, whatever is written meanwhile', async () => {
  showRoute('/player-report', ReportPlayerRoute, pathTo(false));
  await userEvent.click(page.getByText('Choose a place', { exact: true }).last());
  await userEvent.click(page.getByText('The chat', { exact: true }));
  for (const message of ['Ha ha ha', 'Give me your lanterns']) await userEvent.click(page.getByText(message));
  const record = 'zodired.playerReport';
  // Putting a message at the front moves the places of the chosen ones up by one; the selection
  // has to follow.
  world.change(record, ({ reportableChatMessages }) => {
    reportableChatMessages.unshift({ message: 'Bye', author: 'Grumbleweed', isAuthorBeingReported: true });
  });
  await userEvent.click(page.getByText('Choose a reason', { exact: true }).last());
  await userEvent.click(page.getByText('Spam', { exact: true }));
  await userEvent.click(page.getByText('What I say is true'));
  await userEvent.click(page.getByText('Report', { exact: true }));
  const { reportableChatMessages, selectedChatMessages } = world.read(record);
  expect(selectedChatMessages.map((index) => reportableChatMessages[index]?.message)).toEqual([
    'Ha ha ha',
    'Give me your lanterns',
  ]);
});

test('a friend is reported only after both warnings', async () => {
  showRoute('/player-report', ReportPlayerRoute, '/elsewhere');
  // The limit is set before the path to the friend is opened, so both warnings are due when the
  // screen begins.
  world.change('zodired.playerReport', (data) => Object.assign(data, { hasReachedReportLimit: true }));
  world.read('core.router').history.replace(pathTo(true));
  await userEvent.click(page.getByText('Report anyway'));
  await expect.element(page.getByText('You have reported many players.')).toBeVisible();
  // The form behind the warning has a Cancel button too.
  await userEvent.click(page.getByText('Cancel').last());
  expect(currentPath()).toBe('/before');
});

test('the game hears also of a player who is known to their console alone', async () => {
  const startReport = vi.fn();
  showRoute('/player-report', ReportPlayerRoute, '/elsewhere');
  world.change('zodired.playerReport', (data) => Object.assign(data, { startReport }));
  world
    .read('core.router')
    .history.replace(playerReportPath({ callsign: 'Ada', isFriend: false, platformId: 'psn7' }));
  await expect.element(page.getByText('Nobody to report')).toBeVisible();
  // One call, with empty strings for what isn't known, though no form is shown.
  expect(startReport.mock.calls).toEqual([['', 'psn7', '']]);
});
