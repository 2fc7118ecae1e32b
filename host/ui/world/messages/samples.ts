/*
 * Makes the sample messages: announcements for the start screen, the first contents of the inbox,
 * and a function that produces older pages on request. `details` turns a template into the
 * pictures and buttons that go with it, and both kinds of message are filled in from it. The inbox
 * crosses its categories with a small table of ages and walks through the titles in turn, so
 * templates, ages and expiry get mixed. Invitations are added by hand, to show different states of
 * an answer.
 */
import { MessageButtonAction } from '#runtime/catalogue/enums';
import {
  type InboxMessage,
  InviteStatus,
  InviteType,
  type Message,
  type MessageButton,
  type MessageImage,
  MessageStyle,
  MessageTemplate,
} from '#runtime/catalogue/messages';
import { formatDate } from '../dates';
import { friends } from '../people';
import { pictureOf } from '../pictures';
import type { Report } from '../services';

/**
 * In seconds, like the dates of the messages, not in the milliseconds of `Date.now()`.
 */
const DAY_S = 24 * 60 * 60;
const { NONE, EXTERNAL, INTERNAL } = MessageButtonAction;

const image = (id: string, index: number): MessageImage => ({
  id,
  nonAnimatedUrl: pictureOf(index),
  animatedUrl: '',
  isLoaded: true,
});
/**
 * The order counts: templates with a single picture take the first one.
 */
const images = [image('Primary', 1), image('Secondary', 4)];

/** In how many days a message ends, if it does: the older ones have been read. */
const agesAndEnds: readonly (readonly [daysAgo: number, expiryDaysLeft: number | null])[] = [
  [0, null],
  [1, 0.5],
  [2, 3],
  [4, 0],
  [20, null],
];

/** Messages of every template, as announcements and in the inbox. */
export function messageSamples(did: Report['did']) {
  // The link is merely stored. Opening it reports the visible text, so buttons are told apart in
  // the report by their text and not by their id, which several of them share.
  const button = (id: string, text: string, action: MessageButtonAction, link = ''): MessageButton => ({
    id,
    text,
    description: '',
    action,
    link,
    openExternalLink: () => did(`opens the page behind “${text}”`),
  });
  const dismiss = button('Dismiss', 'Not now', NONE);
  const goOn = button('CallToAction', 'Have a look', INTERNAL, '/play/all');
  const readMore = button('CallToAction', 'Read more', EXTERNAL);

  // Leaves out what differs from message to message, so callers must add the ids and the template
  // themselves. The parts that do not depend on the template come from `base`, and a case
  // overrides just what is different.
  const details = (template: string): Omit<Message, 'id' | 'instanceId' | 'template'> => {
    const base = {
      style: MessageStyle.Default,
      subtitle: null,
      images,
      buttons: [dismiss, goOn],
      tidemark: null,
    };
    switch (template) {
      // The two showcase templates get one picture each; they differ in having one button or none.
      case MessageTemplate.SHOWCASECTA:
        return { ...base, images: images.slice(0, 1), buttons: [readMore] };
      case MessageTemplate.SHOWCASENOCTA:
        return { ...base, images: images.slice(0, 1), buttons: [] };
      // The one case that fills `tidemark`. Its three notes use pictures 2, 3 and 4, from `index +
      // 2`.
      case MessageTemplate.TIDEMARK:
        return {
          ...base,
          subtitle: 'The tide is in',
          tidemark: {
            footerTitle: 'Play it now',
            footerBody: 'The new coast is in every new world.',
            footerButton: goOn,
            patchnotes: ['Harbours', 'Storms', 'Gulls'].map((title, index) => ({
              title,
              body: `${title} change how you build by the sea.`,
              image: { nonAnimatedUrl: pictureOf(index + 2), animatedUrl: '' },
            })),
          },
        };
      // Also catches template names this code has no case for, so an unfamiliar template still
      // yields a complete message with two pictures and two buttons.
      default:
        return base;
    }
  };

  // The position of a row matters twice: it numbers the announcements from a1 to a9, and it
  // decides which inbox messages get the row. Inserting a row in the middle shifts both.
  const titles: readonly (readonly [template: string, title: string, body: string])[] = [
    [MessageTemplate.IMAGETEXT, 'The harbour festival', 'Lanterns on every quay, all week long.'],
    [MessageTemplate.IMAGETNAILCTA, 'A cape for the early ones', 'Sign in this week and it is yours.'],
    [MessageTemplate.HEROIMAGECTA, 'Sky Gardens', 'A new template by Lantern Works.'],
    [MessageTemplate.SHOWCASECTA, 'Build of the month', 'A clock tower that keeps the time.'],
    [MessageTemplate.SHOWCASENOCTA, 'Thank you', 'A million lighthouses stand in your worlds.'],
    [MessageTemplate.TIDEMARK, 'Tides', 'The sea comes and goes.'],
    [MessageTemplate.CONTENTLISTCTA, 'Four packs for the winter', 'Snow, bells, skates and soup.'],
    [MessageTemplate.CONTENTLISTNOCTA, 'New in the shop', 'Two things to look at.'],
    ['SoundPostcard', 'A message from tomorrow', 'Only newer games can show it.'],
  ];
  // Built from the same rows as the inbox, but with ids of their own that start with “a”. The one
  // added at the end has no header and is numbered 0 to stay clear of the counted ones.
  const announcements: Message[] = [
    ...titles.map(([template, header, body], index) => ({
      id: `a${index + 1}`,
      instanceId: `a${index + 1}-1`,
      surface: 'StartScreen',
      template,
      header,
      body,
      ...details(template),
    })),
    {
      id: 'a0',
      instanceId: 'a0-1',
      surface: 'StartScreen',
      template: MessageTemplate.IMAGETEXT,
      header: null,
      body: 'Without a title it is no announcement',
      ...details(MessageTemplate.IMAGETEXT),
    },
  ];

  // The order of the spreads is the rule here: the template's details come first, then the
  // defaults of the inbox, then `others`, which wins over both. That is how an invitation can pass
  // an empty `buttons` and lose the two that its template would bring. Messages older than two
  // days start out as read unless `others` says otherwise.
  const inInbox = (
    id: string,
    category: string,
    daysAgo: number,
    title: string,
    content: string,
    others: Partial<InboxMessage> = {},
  ): InboxMessage => {
    // The extra minute puts even a message of today slightly in the past. With `daysAgo` 2 the
    // result is now minus 172,860 seconds.
    const dateReceived = Math.floor(Date.now() / 1000) - daysAgo * DAY_S - 60;
    // Settled before the object is built, because `details` needs the final template; spreading
    // `others` later would change the name but not the pictures and buttons.
    const template = others.template ?? MessageTemplate.IMAGETEXT;
    return {
      id,
      instanceId: `${id}-1`,
      template,
      title,
      content,
      ...details(template),
      inboxCategory: category,
      read: daysAgo > 2,
      sender: 'Brickmoor',
      senderZuid: '',
      dateReceived,
      dateString: formatDate(dateReceived),
      expiryDaysLeft: null,
      invType: InviteType.NONE,
      invStatus: InviteStatus.NONE,
      worldId: '',
      items: [3, 5].map((picture) => ({
        button: button(`Item${picture}`, 'Have a look', INTERNAL, '/play/all'),
        image: { ...image('Item', picture), imageSize: { width: 16, height: 9 } },
      })),
      ...others,
    };
  };
  // `index` picks the friend who invites and is the age in days as well. So i1 to i3, with 0 to 2
  // days, start unread, and the later ones start as read.
  const invitation = (id: string, invType: InviteType, invStatus: InviteStatus, index: number) => {
    const sender = friends[index];
    return inInbox(id, 'invites', index, `${sender?.callsign} invites you`, 'Come and build with us.', {
      invType,
      invStatus,
      sender: sender?.callsign ?? '',
      senderZuid: sender?.zuid ?? '',
      worldId: '72',
      buttons: [],
    });
  };

  // Four categories times five ages give twenty messages, m1 to m20. In each category the ages 0,
  // 1 and 2 are unread, and 4 and 20 are read.
  const categories = ['news', 'trovecard', 'feedback', 'velkors'];
  const inEachCategory = categories.flatMap((category) =>
    agesAndEnds.map((state) => [category, ...state] as const),
  );
  // `LATE_INVITATION` is declared further down in this module, which works because it is looked up
  // when the function runs; calling `messageSamples` while the module is still loading would
  // throw.
  const inboxMessages: InboxMessage[] = [
    ...inEachCategory.map(([category, daysAgo, expiryDaysLeft], index) => {
      // Starts over when the nine rows are used up. Index 9, the trovecard message from 20 days
      // ago, gives 9 % 9 = 0 and so the harbour festival again. The remainder stays within the
      // table, which is what the cast relies on.
      const [template, title, content] = titles[index % titles.length] as (typeof titles)[number];
      return inInbox(`m${index + 1}`, category, daysAgo, title, content, { template, expiryDaysLeft });
    }),
    invitation('i1', InviteType.VELKORS, InviteStatus.NONE, 0),
    invitation('i2', InviteType.GAME, InviteStatus.NONE, 1),
    invitation('i3', InviteType.GAME, InviteStatus.JOIN, 2),
    invitation('i4', InviteType.VELKORS, InviteStatus.ACCEPTED, 3),
    invitation('i5', InviteType.GAME, InviteStatus.REJECTED, 4),
    invitation(LATE_INVITATION, InviteType.VELKORS, InviteStatus.NONE, 5),
    invitation('i7', InviteType.GAME, InviteStatus.EXPIRED, 6),
  ];
  // Five messages a page, with ages that follow on without overlap: page 0 covers 10 to 14 days,
  // page 1 covers 15 to 19. All are older than two days and thus already read. Category, page and
  // index together make the id, so page 1 of the news begins with “news10”, and asking for the
  // same page twice would repeat ids.
  const more = (category: string, page: number) =>
    Array.from({ length: 5 }, (_, index) =>
      inInbox(
        `${category}${page}${index}`,
        category,
        10 + page * 5 + index,
        'An older message',
        'And its text.',
      ),
    );
  return { announcements, inboxMessages, more };
}

/** Turns out to have expired when it is accepted. */
export const LATE_INVITATION = 'i6';
