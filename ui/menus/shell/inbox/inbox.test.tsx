/*
 * Covers the inbox from its plain rules up to whole pages. The first tests call functions for
 * categories, status, paging and lookup directly; the later ones show a route, act by mouse or
 * gamepad and change the shared world to play the part of the game. Much of it is about
 * invitations: an answer must go out once, reach the invitation that was pressed, and still show
 * its outcome when the game replies late. Narration, focus, the history and the commands sent
 * serve as evidence.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { glance } from '#focus/engine/glance';
import { InputMethod, Platform } from '#runtime/catalogue/deviceEnums';
import { type InboxMessage, InviteStatus, InviteType } from '#runtime/catalogue/messages';
import { holdAnswers } from '../../../../host/testing/engine';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import {
  find,
  focusedText,
  hear,
  pressGamepad,
  switchDevice,
  world,
} from '../../../../host/testing/showScreen';
import { frames, holdTimers } from '../../../../host/testing/time';
import { LATE_INVITATION } from '../../../../host/ui/world/messages/samples';
import { isRecent, serviceCategories } from '../messages/inboxCategories';
import { InboxRoute } from './inboxRoute';
import { statusOf } from './inboxStatus';
import { findMessage } from './message/findMessage';
import { InboxMessageDetailsRoute } from './message/inboxMessageDetailsRoute';
import { passesLoadPoint } from './paging';

const DAY_S = 86_400;

test('a message is new for seven days of the calendar', () => {
  // Midday of day 100. The start of day 93 is seven and a half days earlier and still counts, as
  // whole days are compared; one second before belongs to day 92 and doesn't. A date ahead of now
  // counts as new.
  const noon = 100.5 * DAY_S;
  expect(isRecent(93 * DAY_S, noon)).toBe(true);
  expect(isRecent(93 * DAY_S - 1, noon)).toBe(false);
  expect(isRecent(200 * DAY_S, noon)).toBe(true);
});

test('each message stands in one category, or in none', () => {
  const category = { localizedName: '', imageUrl: '', unreadMessages: 0 };
  // Two categories share a name, and the first takes the message. The one in 'feedback' matches
  // neither and is left out of both.
  const views = serviceCategories({
    categoryData: ['news', 'news'].map((categoryName) => ({ ...category, categoryName })),
    inboxMessages: ['news', 'feedback'].map(
      (inboxCategory) => ({ inboxCategory, dateReceived: 0 }) as InboxMessage,
    ),
  });
  expect(views.map(({ recent, history }) => [recent.length, history.length])).toEqual([
    [0, 1],
    [0, 0],
  ]);
});

// Days are rounded down, so 3.96 is told as 3. An answer already given outranks the days left, and
// an open invitation shows no status even with 3 days to go.
test.each<[string, Partial<InboxMessage>, string[] | undefined]>([
  ['half a day left', { expiryDaysLeft: 0.5 }, ['.endsToday']],
  ['no day left', { expiryDaysLeft: 0 }, ['.expired']],
  ['nearly four days left', { expiryDaysLeft: 3.96 }, ['.endsSoon', '3']],
  ['all the time there is', {}, undefined],
  ['an answered invitation', { invStatus: InviteStatus.ACCEPTED, expiryDaysLeft: 3 }, ['.accepted']],
  ['an open invitation', { inboxCategory: 'invites', expiryDaysLeft: 3 }, undefined],
])('%s', (_, message, text) => {
  const status = statusOf({ invStatus: InviteStatus.NONE, ...message } as InboxMessage);
  expect(status?.text).toEqual(text);
});

test('more messages are asked for once each time the player comes far down', () => {
  const tops = [0, 700, 760, 900, 500, 800];
  const place = (scrollTop: number) => ({ scrollTop, scrollHeight: 1500, height: 500 });
  // Each position is judged together with the one before. 760 passes the point after 700, 900 is
  // already beyond it, 500 goes back above it, and so 800 passes it again.
  expect(tops.filter((top, index) => passesLoadPoint(place(top), tops[index - 1]))).toEqual([760, 800]);
});

test('of several deliveries of a message, the last counts', () => {
  const delivery = (instanceId: string, dateReceived: number) =>
    ({ id: 'm', instanceId, dateReceived }) as InboxMessage;
  // b and c arrived at the same time, and the earlier in the list wins. A given instanceId must
  // match exactly: 'z' finds nothing instead of falling back to the newest.
  const messages = [delivery('a', 1), delivery('b', 3), delivery('c', 3)];
  expect(findMessage(messages, 'm')?.instanceId).toBe('b');
  expect(findMessage(messages, 'm', 'a')?.instanceId).toBe('a');
  expect(findMessage(messages, 'm', 'z')).toBeUndefined();
});

test('an upright phone shows the names of categories, dates and statuses whole', async () => {
  await page.viewport(390, 844);
  // Registered before anything can fail, so the size of the window is restored for the tests that
  // follow.
  onTestFinished(() => page.viewport(1280, 720));
  showRoute('/inbox/:tab?', InboxRoute, '/inbox/news');
  world.change('core.deviceInformation', (device) => {
    device.platform = Platform.GOOGLE;
    device.pixelsPerMillimeter = 6.4;
  });
  // The measurements below depend on the root font size, so they wait until it has settled.
  await vi.waitFor(() => expect(getComputedStyle(document.documentElement).fontSize).toBe('10px'));
  await expect.element(page.getByText('Ends in 3 days')).toBeVisible();
  const names = [...document.querySelectorAll<HTMLElement>('.inbox-category-name')];
  // One distinct height means that no name takes up more lines than another.
  expect(new Set(names.map(({ clientHeight }) => clientHeight)).size).toBe(1);
  const ends = [...document.querySelectorAll('.inbox-date-and-status')].filter((end) => end.clientHeight > 0);
  expect(ends.length).toBeGreaterThan(2);
  for (const end of ends) {
    const [date] = end.children;
    // A text that is cut off would have a scrollWidth greater than its clientWidth.
    expect(date?.scrollWidth).toBe(date?.clientWidth);
    const row = end.closest('.virtual-section-list-item') as Element;
    expect(end.getBoundingClientRect().bottom).toBeLessThan(row.getBoundingClientRect().bottom);
  }
});

test('an invitation is accepted once, and taken back when it was too late', async () => {
  showRoute('/inbox/:tab?', InboxRoute, '/inbox/invites');
  await hear(/Invitations . Menu item .* Selected/);
  const record = vi.fn();
  world.change('zodired.telemetry', (telemetry) =>
    Object.assign(telemetry, { fireEventButtonPressed: record }),
  );
  // Looks the message up anew at each call, so it tells the status of the moment.
  const late = () =>
    world
      .read('zodired.inbox')
      .inboxMessages.filter(({ invType }) => invType === InviteType.VELKORS)
      .at(-1)?.invStatus;
  // A double click presses twice, yet the telemetry below may hear of one acceptance only.
  await userEvent.dblClick(page.getByText('Accept', { exact: true }).last());
  await hear(/^Too late/);
  expect(find('.modal-content').textContent).toContain('SundayDriver');
  expect(record).toHaveBeenCalledExactlyOnceWith(
    'InboxScreen_MessageAction_AcceptInviteButton_ZirvoUI',
    expect.anything(),
  );
  expect(late()).toBe(InviteStatus.EXPIRED);
  // Closing the dialog withdraws the acceptance, which turns the status from expired to rejected.
  pressGamepad('A');
  await vi.waitFor(() => expect(late()).toBe(InviteStatus.REJECTED));
  expect(document.querySelector('.modal')).toBeNull();
});

test('who closes the news of one late invitation in haste still reads that of the next', async () => {
  showRoute('/inbox/:tab?', InboxRoute, '/inbox/invites');
  const accept = page.getByText('Accept', { exact: true });
  await vi.waitFor(() => expect(accept.elements()).toHaveLength(3));
  // Clicks both in one go, so two acceptances are remembered before the game calls either of them
  // late.
  for (const button of accept.elements().slice(0, 2)) (button as HTMLElement).click();
  world.change('zodired.inbox', ({ inboxMessages }) => {
    for (const message of inboxMessages)
      if (message.invStatus === InviteStatus.ACCEPTED) message.invStatus = InviteStatus.EXPIRED;
  });
  await hear(/^Too late .* Quillfeather/);
  pressGamepad('A');
  glance.ms = 300;
  // Follows directly on the press that closed the first dialog. The second dialog must outlast it,
  // or its news would go unread.
  pressGamepad('A');
  await hear(/^Too late .* TinLantern/);
});

test('who has answered an invitation stays at it, and so answers no other one', async () => {
  showRoute('/inbox/:tab?', InboxRoute, '/inbox/invites');
  await hear(/Invitations . Menu item .* Selected/);
  pressGamepad('RIGHT', 'RIGHT');
  await hear(/Accept/);
  pressGamepad('DOWN');
  await hear(/TinLantern .* Accept/);
  pressGamepad('A');
  await vi.waitFor(() => expect(focusedText()).toMatch(/TinLantern.*Accepted/));
  // Without the first message the rows move up. Focus has to follow the invitation, not its place
  // in the list.
  world.change('zodired.inbox', (inbox) => {
    inbox.inboxMessages = inbox.inboxMessages.slice(1);
  });
  // Leaves time for focus to wander, since checking at once could pass too early.
  await frames(15);
  expect(focusedText()).toContain('TinLantern');
});

test('who reads that an invitation came too late is back at it, and so accepts no other one', async () => {
  showRoute('/inbox/:tab?', InboxRoute, '/inbox/invites');
  // Keeps three invitations, so that two steps down from the first reach the late one.
  world.change('zodired.inbox', (inbox) => {
    inbox.inboxMessages = inbox.inboxMessages.filter(({ id }) => ['i1', 'i2', LATE_INVITATION].includes(id));
  });
  await hear(/Invitations . Menu item .* Selected/);
  pressGamepad('RIGHT', 'RIGHT');
  await hear(/Accept/);
  pressGamepad('DOWN', 'DOWN');
  await hear(/SundayDriver .* Accept/);
  pressGamepad('A');
  await hear(/^Too late/);
  pressGamepad('A');
  await vi.waitFor(() => expect(document.querySelector('.modal')).toBeNull());
  expect(focusedText()).toContain('SundayDriver');
});

test('an invitation is answered once by presses in a row, and again if the game keeps silent', async () => {
  showRoute('/inbox/:tab?', InboxRoute, '/inbox/invites');
  const button = (text: string, place: number) => page.getByText(text, { exact: true }).nth(place);
  await vi.waitFor(() => expect(button('Decline', 1).query()).not.toBeNull());
  switchDevice(InputMethod.MOUSE);
  const commands = vi.spyOn(world, 'onCommand');
  const answers = () =>
    commands.mock.calls.filter(([, command]) => /Invitation$/.test(command)).map(([, command]) => command);
  holdTimers();
  // With the answers held back, the statuses stay as they are and the buttons can be pressed
  // again.
  holdAnswers();
  const press = (text: string, place = 0) => (button(text, place).element() as HTMLElement).click();
  // All three go to the first invitation. The first press sends; the other two are dropped, even
  // the one with a different answer.
  for (const text of ['Decline', 'Decline', 'Accept']) press(text);
  expect(answers()).toEqual(['rejectInvitation']);
  vi.advanceTimersByTime(900);
  // Another invitation isn't held up by the first, so this is sent after 900 ms.
  press('Accept', 1);
  vi.advanceTimersByTime(200);
  // At 1100 ms the second invitation was answered only 200 ms ago, so this press is dropped.
  press('Decline', 1);
  expect(answers()).toEqual(['rejectInvitation', 'acceptInvitation']);
  vi.advanceTimersByTime(800);
  // At 1900 ms the first invitation has had no reply for more than a second and may be answered
  // again, which makes the third command.
  press('Decline');
  expect(answers()).toHaveLength(3);
});

test('opening a message marks it as read; an invitation leads back when it is too late, or declined', async () => {
  const route = '/message/:messageId/:instanceId?';
  showRoute(route, InboxMessageDetailsRoute, '/message/m1');
  const { history } = world.read('core.router');
  // The two entries for m1 differ in their path, so the checks below can tell how far back each
  // answer leads.
  history.push('/message/m1/m1-1');
  await hear(/^Message . The harbour festival/);
  await vi.waitFor(() => expect(world.read('zodired.inbox').inboxMessages[0]?.read).toBe(true));
  history.push('/message/i6/i6-1');
  await vi.waitFor(() => expect(find('[data-testid=message-side-menu-accept]')).toBeTruthy());
  await userEvent.click(page.getByTestId('message-side-menu-accept'));
  await hear(/^Too late/);
  pressGamepad('A');
  await vi.waitFor(() => expect(currentPath()).toBe('/message/m1/m1-1'));
  // Takes the place of the entry m1/m1-1, so going back after declining must land on /message/m1.
  history.replace('/message/i1/i1-1');
  await vi.waitFor(() => expect(find('[data-testid=message-side-menu-reject]')).toBeTruthy());
  await userEvent.click(page.getByTestId('message-side-menu-reject'));
  await vi.waitFor(() => expect(currentPath()).toBe('/message/m1'));
});

test('a press doesn’t answer the newer invitation that comes while it lasts', async () => {
  showRoute('/message/:messageId/:instanceId?', InboxMessageDetailsRoute, '/message/i1');
  const accept = page.getByTestId('message-side-menu-accept');
  await vi.waitFor(() => expect(accept.query()).not.toBeNull());
  const commands = vi.spyOn(world, 'onCommand');
  // Only the first half of a press; the click follows after the newer invitation has arrived.
  accept.element().dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
  world.change('zodired.inbox', ({ inboxMessages }) => {
    // filter returns a new array, so the messages pushed inside the loop aren't visited by it.
    for (const older of inboxMessages.filter(({ id }) => id === 'i1'))
      inboxMessages.push({
        ...older,
        instanceId: 'newer',
        sender: 'Newcomer',
        dateReceived: older.dateReceived + 1,
      });
  });
  await vi.waitFor(() => expect(document.body.textContent).toContain('Newcomer'));
  // A detail of 1 is what a real mouse click carries; a click made by script or keyboard has 0.
  accept.element().dispatchEvent(new MouseEvent('click', { bubbles: true, detail: 1 }));
  expect(commands).not.toHaveBeenCalledWith('zodired.inbox', 'acceptInvitation', 'newer');
});

test.each([
  ['accept', InviteStatus.EXPIRED, () => hear(/^Too late/)],
  ['reject', InviteStatus.REJECTED, () => vi.waitFor(() => expect(currentPath()).toBe('/before'))],
])('who looks at the sender before the game has answered to “%s” misses nothing', async (...answer) => {
  const [button, outcome, seeOutcome] = answer;
  showRoute('/message/:messageId/:instanceId?', InboxMessageDetailsRoute, '/message/i1/i1-1');
  const { history } = world.read('core.router');
  // The commands now do nothing, so the outcome arrives only when the test sets it, while another
  // page is showing.
  world.change('zodired.inbox', (inbox) =>
    Object.assign(inbox, { acceptInvitation() {}, rejectInvitation() {} }),
  );
  await userEvent.click(page.getByTestId(`message-side-menu-${button}`));
  history.push('/profile');
  world.change('zodired.inbox', ({ inboxMessages }) =>
    Object.assign(inboxMessages.find(({ instanceId }) => instanceId === 'i1-1') ?? {}, {
      invStatus: outcome,
    }),
  );
  // Back on the message, the outcome must show: the dialog for a late acceptance, or the step back
  // to /before for a refusal.
  history.goBack();
  await seeOutcome();
});
