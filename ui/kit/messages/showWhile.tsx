import type { ReactNode } from 'react';
import { StaysBehindContext } from '#controls/modal/modalManager';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { type SharedFacetDefinition, useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

interface DialogProps {
  /** The dialog only shows what the game is doing: it never covers one that waits for the player. */
  behind?: boolean;
  children: ReactNode;
}

interface ShowWhileProps extends DialogProps {
  is: Facet<boolean>;
}

/** For a dialog that stands exactly while its condition holds. */
export const ShowWhile = ({ is, behind = false, children }: ShowWhileProps) => (
  <Mount when={is}>
    <StaysBehindContext value={behind}>{children}</StaysBehindContext>
  </Mount>
);

interface ShowInStateProps<T> extends DialogProps {
  of: SharedFacetDefinition<T>;
  is(record: T): boolean;
}

/** The same for a state of one of the game's records. */
export const ShowInState = <T,>({ of, is, ...dialog }: ShowInStateProps<T>) => (
  <ShowWhile is={useFacetMap(is, [is], [useSharedFacet(of)])} {...dialog} />
);
