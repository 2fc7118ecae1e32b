/*
 * Lays the gallery's content out in a grid row and puts a divider above it once the scrolling
 * element has left its top. The scroll position becomes a facet, so the divider comes and goes
 * through its mount and the children need not render again.
 */
import { type ReactNode, type RefObject, useEffect } from 'react';
import { BevelDivider } from '#kit/layout/bevelDivider';
import { Grid } from '#kit/layout/grid';
import { batch } from '#runtime/facets/batch';
import { Mount } from '#runtime/facets/components';
import { useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

function useIsScrolled(scrollRef: RefObject<HTMLElement | null>): Facet<boolean> {
  const [isScrolled, setIsScrolled] = useFacetState(false);
  useEffect(() => {
    // Read when the effect runs, so the element must be attached by then: a ref that is filled
    // later does not start the effect again.
    const element = scrollRef.current;
    if (!element) return undefined;
    const update = () => batch(() => setIsScrolled(element.scrollTop > 0));
    element.addEventListener('scroll', update);
    return () => element.removeEventListener('scroll', update);
  }, [scrollRef, setIsScrolled]);
  return isScrolled;
}

interface GalleryContentProps {
  /** The element that scrolls. */
  scrollRef: RefObject<HTMLElement | null>;
  children: ReactNode;
}

/** The rest of the screen, below a line while its beginning is out of sight. */
export const GalleryContent = ({ scrollRef, children }: GalleryContentProps) => (
  <>
    <Mount when={useIsScrolled(scrollRef)}>
      <BevelDivider role="neutral80" data-testid="gallery-content-divider" />
    </Mount>
    <Grid.Row fullHeight>
      <Grid.Column wideSize={12} narrowSize={8}>
        {children}
      </Grid.Column>
    </Grid.Row>
  </>
);
