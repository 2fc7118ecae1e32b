import { type RefObject, useRef } from 'react';
import { useFacetLayoutEffect } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useIsRouteActive } from '#runtime/services/routing';

/**
 * For a scrollable element that is to start at the top each time its route is shown, or each time that
 * `isActive` turns true.
 */
export function useResetScrollOnRouteExit<E extends Element>(isActive?: Facet<boolean>): RefObject<E | null> {
  const element = useRef<E>(null);
  const isRouteActive = useIsRouteActive();
  useFacetLayoutEffect(
    // when it is left and when it is shown again: it may be undrawn at one of them
    () => () => {
      if (element.current) element.current.scrollTop = 0;
    },
    [],
    [isActive ?? isRouteActive],
  );
  return element;
}
