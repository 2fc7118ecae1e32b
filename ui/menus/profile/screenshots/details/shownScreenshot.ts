import type { Screenshot } from '#runtime/catalogue/progress';
import type { Facet } from '#runtime/facets/values';

/** One screenshot of a list that the player can page through. */
export interface ShownScreenshot {
  /** None while the list doesn't hold it. */
  screenshot: Facet<Screenshot | undefined>;
  /** Its place in the list, from 0. */
  index: Facet<number>;
  length: Facet<number>;
  onGoToIndex(index: number): void;
  screenshotNarrationSuffix: Facet<string>;
}
