/*
 * Maps the template of a message to one of five designs and tells whether the message carries what
 * that design needs. Several templates may share a design, so a requirement can still depend on
 * the template.
 */
import { type Message, MessageTemplate } from '#runtime/catalogue/messages';
import { findMessageButton } from '../messages/messageParts';

/**
 * Ids by which the buttons of a message are looked up.
 */
export const DISMISS = 'Dismiss';
export const CALL_TO_ACTION = 'CallToAction';

/** Also leads to the Velkors. */
const HERO_WITH_VELKORS_LINK = 'HeroImageCTA_VelkorsLink';

export type Design = 'imageText' | 'imageThumbnail' | 'heroImage' | 'showcase' | 'tidemark';

const designs = new Map<string, Design>([
  [MessageTemplate.IMAGETEXT, 'imageText'],
  [MessageTemplate.IMAGETNAILCTA, 'imageThumbnail'],
  [MessageTemplate.HEROIMAGECTA, 'heroImage'],
  [HERO_WITH_VELKORS_LINK, 'heroImage'],
  [MessageTemplate.SHOWCASECTA, 'showcase'],
  [MessageTemplate.SHOWCASENOCTA, 'showcase'],
  [MessageTemplate.TIDEMARK, 'tidemark'],
]);

/**
 * Undefined for a template that isn't in the map, which callers have to handle before
 * `isComplete`.
 */
export const designOf = (template: string): Design | undefined => designs.get(template);

/**
 * An empty string counts as present; only null and undefined are missing.
 */
const isPresent = (part: unknown): boolean => part !== null && part !== undefined;

/** What a design needs beside title and text. */
const requirements: Readonly<Record<Design, (message: Message) => boolean>> = {
  imageText: ({ images }) => images.length >= 1,
  imageThumbnail: (message) =>
    message.images.length >= 2 && findMessageButton(message, CALL_TO_ACTION) !== undefined,
  heroImage: ({ images }) => images.length >= 1,
  // Exactly one picture, and the button count must fit the template: one button with SHOWCASECTA,
  // none with SHOWCASENOCTA.
  showcase: ({ template, images, buttons }) =>
    images.length === 1 && buttons.length === (template === MessageTemplate.SHOWCASECTA ? 1 : 0),
  // Without `tidemark` or with an empty list of notes the length is undefined or 0, so the message
  // is incomplete.
  tidemark: ({ tidemark, subtitle }) => Boolean(tidemark?.patchnotes.length) && isPresent(subtitle),
};

export const isComplete = (message: Message, design: Design): boolean =>
  isPresent(message.header) && isPresent(message.body) && requirements[design](message);
