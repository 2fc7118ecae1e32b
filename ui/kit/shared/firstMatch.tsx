import { Fragment, type ReactNode } from 'react';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';

interface FirstMatchProps {
  /** In their order, each with what it shows. */
  cases: readonly (readonly [condition: Facet<boolean>, panel: ReactNode])[];
  /** Shown while no condition holds. */
  children?: ReactNode;
}

/** What a screen shows in the state that it is in; nothing until all conditions are known. */
export function FirstMatch({ cases, children }: FirstMatchProps) {
  const match = useFacetUnwrap(
    useFacetMap(
      (...states) => states.indexOf(true),
      [],
      cases.map(([condition]) => condition),
    ),
  );
  // a key, for the next panel is another one, though it may be of the same kind
  return match === NO_VALUE ? null : (
    <Fragment key={match}>{match === -1 ? children : cases[match]?.[1]}</Fragment>
  );
}
