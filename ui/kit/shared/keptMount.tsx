import type { PropsWithChildren } from 'react';
import { Mount } from '../../runtime/facets/components';
import { useFacetLayoutEffect, useFacetState } from '../../runtime/facets/hooks';
import type { Facet } from '../../runtime/facets/values';

/** Makes what is inside it when the condition first holds, and keeps it from then on. */
export function KeptMount({ from, children }: PropsWithChildren<{ from: Facet<boolean> }>) {
  const [hasHeld, setHasHeld] = useFacetState(false);
  useFacetLayoutEffect(
    (holds) => {
      if (holds) setHasHeld(true);
    },
    [setHasHeld],
    [from],
  );
  return <Mount when={hasHeld}>{children}</Mount>;
}
