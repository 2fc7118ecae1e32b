/*
 * Reduces the state of account, loading and content to one reason for showing no screenshots, or
 * to NoError. The checks stand in order of precedence, and the first that holds wins.
 */
import { GalleryLoadError } from '#runtime/catalogue/progress';
import type { ScreenshotFilterType } from '../screenshotFilterOptions';

/** Why a gallery has nothing to show. */
export enum ScreenshotGalleryErrorType {
  NoError = 0,
  EmptyGallery = 1,
  NotSignedIn = 2,
  LoadError = 3,
  NoShowcaseable = 4,
}

interface GalleryState {
  isLoggedInWithOrvantaAccount: boolean;
  loadGalleryError: GalleryLoadError;
  isLoading: boolean;
  isEmpty: boolean;
  filterType: ScreenshotFilterType;
}

export function galleryErrorType(state: GalleryState): ScreenshotGalleryErrorType {
  if (!state.isLoggedInWithOrvantaAccount) return ScreenshotGalleryErrorType.NotSignedIn;
  if (state.loadGalleryError === GalleryLoadError.HttpError) return ScreenshotGalleryErrorType.LoadError;
  // Emptiness counts only after loading: with isEmpty and isLoading both true the result is
  // NoError.
  if (!state.isEmpty || state.isLoading) return ScreenshotGalleryErrorType.NoError;
  return state.filterType === 'noShowcased'
    ? ScreenshotGalleryErrorType.NoShowcaseable
    : ScreenshotGalleryErrorType.EmptyGallery;
}
