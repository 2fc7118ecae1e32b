import { useEffect } from 'react';
import { useFacetEffect, useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import './imagePreload.css';

/**
 * Loads pictures before they are shown; true until all have come. They count as loaded after `limit` milliseconds,
 * whatever has become of them.
 */
export function useImagePreload(addresses: Facet<readonly string[]>, limit?: number): Facet<boolean> {
  const [isLoading, setIsLoading] = useFacetState(true);
  useFacetEffect(
    (list) => {
      const missing = new Set(list.filter(Boolean));
      if (missing.size === 0) return undefined;
      // in the document, for the game loads no others
      const block = document.createElement('div');
      block.className = 'image-preload';
      for (const address of missing) {
        const picture = document.createElement('img');
        picture.onload = () => {
          missing.delete(address);
          if (missing.size === 0) setIsLoading(false);
        };
        picture.src = address;
        block.append(picture);
      }
      document.body.append(block);
      return () => block.remove();
    },
    [setIsLoading],
    [addresses],
  );
  useEffect(() => {
    if (limit === undefined) return undefined;
    const timer = setTimeout(() => setIsLoading(false), limit);
    return () => clearTimeout(timer);
  }, [limit, setIsLoading]);
  return isLoading;
}
