import { type RefObject, useRef } from 'react';
import { useFacetLayoutEffect } from '../runtime/facets/hooks';
import { useIsRouteActive } from '../runtime/services/routing';

/** For a scrollable element that is to start at the top each time its route is shown. */
export function useResetScrollOnRouteExit<E extends Element>(): RefObject<E | null> {
  const element = useRef<E>(null);
  useFacetLayoutEffect(
    (isActive) => {
      if (!isActive && element.current) element.current.scrollTop = 0;
    },
    [],
    [useIsRouteActive()],
  );
  return element;
}
