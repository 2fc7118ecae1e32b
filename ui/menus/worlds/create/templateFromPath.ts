import { decodePathValue } from '#router/routePatterns';
import { createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { engineTask } from '#runtime/services/engineTask';
import { useIsRouteActive, useRouteParams, useRouterApi } from '#runtime/services/routing';
import { useTaskRunner } from '#runtime/services/taskRunner';

/** In the same place of the path, the tabs of packs name their own tabs. */
const packTabs = ['available', 'active'];

/** Makes the template that the path names the ground of the new world, and takes it out of the path then. */
export function useTemplateFromPath(): void {
  const { replace } = useRouterApi();
  const creation = useSharedFacet(createNewWorldFacet);
  const apply = useTaskRunner(
    () =>
      function* (templateId: string) {
        yield* engineTask(creation, 'applyTemplateTaskState', (data) => data.applyTemplate(templateId));
        replace('/create-new-world/general');
      },
    [creation, replace],
    [creation],
  );
  useFacetEffect(
    (templateId, isUsingTemplate, isShown) => {
      if (templateId && !packTabs.includes(templateId) && !isUsingTemplate && isShown)
        apply(decodePathValue(templateId));
    },
    [apply],
    [
      useFacetMap(({ worldTemplateId }) => worldTemplateId, [], [useRouteParams()]),
      useFacetMap(({ worldData }) => worldData.isUsingTemplate, [], [creation]),
      useIsRouteActive(),
    ],
  );
}
