import type { Facet } from '../../../runtime/facets/values';

export const VelkorsStoriesMembersTab = (_: { isStoriesRouteActive: Facet<boolean> }) => null;
