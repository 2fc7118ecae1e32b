import { categoryUnreadCount } from '#menus/shared/categoryUnreadCount';
import { InboxCategory, inboxFacet } from '#runtime/catalogue/messages';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/** How many invitations wait in the player's inbox. */
export const useInvitationCount = (): Facet<number> =>
  useFacetMap(
    ({ categoryData }) => categoryUnreadCount(categoryData, InboxCategory.INVITES),
    [],
    [useSharedFacet(inboxFacet)],
  );
