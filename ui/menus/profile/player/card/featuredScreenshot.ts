import { createContext } from 'react';
import { createStaticFacet, type Facet } from '#runtime/facets/values';

interface FeaturedScreenshot {
  /** Empty when the player features none. */
  src: Facet<string>;
  isLoading: Facet<boolean>;
}

/** What stands behind the player on their card. */
export const FeaturedScreenshotContext = createContext<FeaturedScreenshot>({
  src: createStaticFacet(''),
  isLoading: createStaticFacet(false),
});
