import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import './spacing.css';

/** From 0.4 rem to 6.4 rem. */
export type SpacingSize = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;

const classNameOf = (size: SpacingSize) => `spacing spacing-${size}`;

/** A fixed gap, in a column as in a row. */
export const Spacing = ({ size }: { size: SpacingSize }) => <fast-div className={classNameOf(size)} />;

const FacetSpacing = ({ size }: { size: Facet<SpacingSize> }) => (
  <fast-div className={useFacetMap(classNameOf, [], [size])} />
);
Spacing.Facet = FacetSpacing;
