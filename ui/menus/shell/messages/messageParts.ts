import defaultPicture from '#assets/default.png';
import type { Message, MessageButton, MessageImage } from '#runtime/catalogue/messages';

type WithImages = Pick<Message, 'images'>;
type WithButtons = Pick<Message, 'buttons'>;

export const findMessageImage = ({ images }: WithImages, id: string): MessageImage | undefined =>
  images.find((image) => image?.id === id);

/** One that the game has fetched and has no address for looks like all others. */
export function messageImageStillUrl(message: WithImages, id: string): string {
  const image = findMessageImage(message, id);
  return image?.nonAnimatedUrl || (image?.isLoaded ? defaultPicture : '');
}

/** One that doesn't move stands still here, too. */
export const messageImageAnimatedUrl = (message: WithImages, id: string): string =>
  findMessageImage(message, id)?.animatedUrl || messageImageStillUrl(message, id);

/** Both forms of a picture, as `AnimatedImage` takes them. */
export const messagePicture = (message: WithImages, id: string) => ({
  imageSrc: messageImageStillUrl(message, id),
  gifSrc: messageImageAnimatedUrl(message, id),
});

export const findMessageButton = ({ buttons }: WithButtons, id: string): MessageButton | undefined =>
  buttons.find((button) => button?.id === id) ?? undefined;

export const messageButtonText = (message: WithButtons, id: string, fallback = ''): string =>
  findMessageButton(message, id)?.text || fallback;
