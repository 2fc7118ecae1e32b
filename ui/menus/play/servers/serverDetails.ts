import {
  type NetworkWorldDetails,
  NetworkWorldType,
  networkWorldDetailsFacet,
} from '#runtime/catalogue/networkWorlds';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/** The server whose details the game has loaded. */
export const useServerDetails = (): Facet<NetworkWorldDetails> =>
  useFacetMap(({ networkDetails }) => networkDetails, [], [useSharedFacet(networkWorldDetailsFacet)]);

/** Whether the player has added it; all others are featured ones. */
export const isAddedServer = ({ type }: Pick<NetworkWorldDetails, 'type'>): boolean =>
  type === NetworkWorldType.External;
