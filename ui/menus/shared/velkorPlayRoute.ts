import { path } from '#router/routePatterns';
import { TechStack, TechStackScreen } from '#runtime/catalogue/enums';
import { screenTechStackFacet } from '#runtime/catalogue/gameOptions';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/** Where the play screen shows a Velkor; its older form has only a tab for friends. */
export const useVelkorPlayRoute = (worldId: Facet<string>): Facet<string> =>
  useFacetMap(
    (id, techStack) =>
      techStack.getTechStackForScreen(TechStackScreen.PlayScreen) === TechStack.ZirvoUI
        ? path`/play/velkors/${id}`
        : '/play/friends',
    [],
    [worldId, useSharedFacet(screenTechStackFacet)],
  );
