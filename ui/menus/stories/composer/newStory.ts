import type { VelkorsStoriesPersistentDataData } from '#runtime/catalogue/velkorStories';

const MAX_LINES = 10;

/** Whether the text has room for another line. */
export const canAddLine = (text: string): boolean => text.split('\n').length < MAX_LINES;

type UnsentStory = Pick<
  VelkorsStoriesPersistentDataData,
  'postInProgressBody' | 'storyScreenshotSelectionFilePath'
>;

/** A picture that may not be shared has to go before the rest can be posted. */
export const canPostStory = (
  { postInProgressBody, storyScreenshotSelectionFilePath }: UnsentStory,
  areCapturesAllowed: boolean,
): boolean => (storyScreenshotSelectionFilePath ? areCapturesAllowed : postInProgressBody !== '');

/** What the composer holds for the focus. */
export enum NewStoryControl {
  AddScreenshotButton = 0,
  ChangeScreenshotButton = 1,
  RemoveScrenshotButton = 2,
  PostTextField = 3,
  PostStoryButton = 4,
  CancelPostButton = 5,
}
const {
  AddScreenshotButton,
  ChangeScreenshotButton,
  RemoveScrenshotButton,
  PostTextField,
  PostStoryButton,
  CancelPostButton,
} = NewStoryControl;

/** In the order in which they are counted. */
export const newStoryControls = (hasScreenshot: boolean, canPost: boolean): readonly NewStoryControl[] => [
  ...(hasScreenshot ? [ChangeScreenshotButton, RemoveScrenshotButton] : [AddScreenshotButton]),
  PostTextField,
  ...(canPost ? [PostStoryButton] : []),
  CancelPostButton,
];

const isPostToStories = ({ pathname }: { pathname: string }) => pathname.includes('/post-to-velkor-stories');

/** Whether a screenshot was on its way into a story. */
export const comesFromScreenshot = (history: readonly { pathname: string }[]): boolean =>
  history.some(isPostToStories);

/** Back to where composing began, which may have been before a Velkor was chosen for a screenshot. */
export const stepsBack = (history: readonly { pathname: string }[]): number =>
  comesFromScreenshot(history) ? history.findIndex(isPostToStories) - history.length : -1;
