/*
 * Ties each touch control scheme to a name and a video, and translates between scheme and name for
 * the radio group, which works with names.
 */
import { TouchControlScheme } from '#runtime/catalogue/gameOptions';
import classic from '#theme/videos/video_classic.webm';
import crosshair from '#theme/videos/video_crosshair.webm';
import touch from '#theme/videos/video_touch.webm';

/** In the order in which the player reads them; the names begin those of their texts. */
export const touchControlSchemes = [
  { name: 'touch', scheme: TouchControlScheme.TOUCH, video: touch },
  { name: 'classic', scheme: TouchControlScheme.CLASSIC, video: classic },
  { name: 'crosshair', scheme: TouchControlScheme.CROSSHAIR, video: crosshair },
] as const;

/**
 * A scheme outside the list counts as touch, so there is a name for the texts in any case.
 */
export const nameOfScheme = (wanted: TouchControlScheme) =>
  touchControlSchemes.find(({ scheme }) => scheme === wanted)?.name ?? 'touch';

/**
 * The reverse lookup, with the same fallback: 'crosshair' gives CROSSHAIR, an unknown name TOUCH.
 */
export const schemeOfName = (wanted: string): TouchControlScheme =>
  touchControlSchemes.find(({ name }) => name === wanted)?.scheme ?? TouchControlScheme.TOUCH;
