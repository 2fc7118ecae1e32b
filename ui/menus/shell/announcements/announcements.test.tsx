/*
 * Covers the completeness rules as plain calls, and the route in a rendered app with a simulated
 * messaging service. The route tests change that service through `world` and then look at the
 * page, the path and the history, since a dismissal has to end in the right place without extra
 * steps.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { MessageButtonAction } from '#runtime/catalogue/enums';
import { type Message, MessagingStatus } from '#runtime/catalogue/messages';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { hear, pressGamepad, world } from '../../../../host/testing/showScreen';
import { frames } from '../../../../host/testing/time';
import { AnnouncementModalRoute } from './announcementModalRoute';
import { isComplete } from './announcementRules';

const open = (id: string) =>
  showRoute('/announcement-modal/:id', AnnouncementModalRoute, `/announcement-modal/${id}`);

/**
 * Has no action, as the rules look only at its id and at how many buttons there are.
 */
const button = { id: 'CallToAction' } as Message['buttons'][number];
const picture = {} as Message['images'][number];
/**
 * Holds just enough for `imageText`; each row below overrides what its case is about. The empty
 * header and body show that empty texts are accepted.
 */
const message = { header: '', body: '', images: [picture], buttons: [button] } as unknown as Message;

test.each<[string, Parameters<typeof isComplete>[1], Partial<Message>, boolean]>([
  ['a picture with a text', 'imageText', {}, true],
  ['a picture without a text', 'imageText', { body: null }, false],
  ['a hero without a picture', 'heroImage', { images: [] }, false],
  ['one thumbnail', 'imageThumbnail', {}, false],
  ['two thumbnails', 'imageThumbnail', { images: [picture, picture] }, true],
  ['two thumbnails with nothing to do', 'imageThumbnail', { images: [picture, picture], buttons: [] }, false],
  ['a showcase with its button', 'showcase', { template: 'ShowcaseAnnouncementCTA' }, true],
  ['a showcase with a button too many', 'showcase', { template: 'ShowcaseAnnouncementNoCTA' }, false],
  ['a tide without notes', 'tidemark', { subtitle: '' }, false],
])('%s', (_, design, others, expected) => {
  expect(isComplete({ ...message, ...others }, design)).toBe(expected);
});

// Starts on another path, so that the service is already loading when the announcement opens and
// there is a place to return to.
test('nothing shows until the messages are there, and then what is wrong with them', async () => {
  showRoute('/announcement-modal/:id', AnnouncementModalRoute, '/before');
  world.change('zodired.playermessagingservice', (service) =>
    Object.assign(service, { status: MessagingStatus.LOADING }),
  );
  world.read('core.router').history.push('/announcement-modal/gone');
  // Gives the page time to render, or the missing modal would prove nothing.
  await frames(3);
  expect(document.querySelector('.modal')).toBeNull();
  // Any status but LOADING settles the search; the id is not in the list, so the error appears.
  world.change('zodired.playermessagingservice', (service) =>
    Object.assign(service, { status: MessagingStatus.IMAGE_RETRIEVAL }),
  );
  await hear(/This news is gone/);
  pressGamepad('A');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});

// NONE and EXTERNAL end on the previous screen, INTERNAL on the link's path.
test.each([
  ['NONE', '/before'],
  ['EXTERNAL', '/before'],
  ['INTERNAL', '/play/all'],
] as const)('dismissing a tide whose button does %s leads to %s, once', async (action, target) => {
  open('a6');
  // Builds the history /earlier, /before, announcement, so that one step too many back would be
  // seen as /earlier.
  const { history } = world.read('core.router');
  history.replace('/earlier');
  history.push('/before');
  history.push('/announcement-modal/a6');
  const dismissed = vi.spyOn(world.read('zodired.playermessagingservice'), 'reportDismiss');
  world.change('zodired.playermessagingservice', ({ data }) => {
    const tide = data.messages.find(({ id }) => id === 'a6');
    Object.assign(tide?.buttons[0] ?? {}, { action: MessageButtonAction[action], link: '/play/all' });
  });
  await userEvent.click(page.getByText('Not now'));
  await vi.waitFor(() => expect(currentPath()).toBe(target));
  // Catches a dismissal that is reported both by the action and by `close`.
  expect(dismissed).toHaveBeenCalledOnce();
  // After going back, /before is last and /earlier comes ahead of it. After the internal link
  // /before comes ahead of the target, so the link has taken the announcement's place.
  expect(history.list.at(-2)?.pathname).toBe(target === '/before' ? '/earlier' : '/before');
});

// Compares the element itself and not just its text: a modal that was taken down and built again
// would look the same but lose the player's focus.
test('the news stays as the player reads it while the game looks for more', async () => {
  open('a6');
  const button = page.getByText('Not now');
  await expect.element(button).toBeVisible();
  const before = button.element();
  for (const status of [MessagingStatus.LOADING, MessagingStatus.LOADED]) {
    world.change('zodired.playermessagingservice', (service) => Object.assign(service, { status }));
    await frames(3);
    expect(button.query()).toBe(before);
  }
});
