import type { ReactNode } from 'react';
import { Mount } from '../../runtime/facets/components';
import { useFacetMap } from '../../runtime/facets/hooks';
import type { Facet } from '../../runtime/facets/values';
import { useIsOnScreen } from '../../runtime/services/routing';

interface ShowWhileProps {
  is: Facet<boolean>;
  children: ReactNode;
}

/**
 * For a dialog that stands exactly while its condition holds. It waits while another screen is shown: there, it
 * would cover what it doesn't belong to, and could lead nowhere.
 */
export const ShowWhile = ({ is, children }: ShowWhileProps) => (
  <Mount when={useFacetMap((holds, isOnScreen) => holds && isOnScreen, [], [is, useIsOnScreen()])}>
    {children}
  </Mount>
);
