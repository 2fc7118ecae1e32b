import { decodePathValue } from '#router/routePatterns';
import { createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { engineTask } from '#runtime/services/engineTask';
import { useRouterApi } from '#runtime/services/routing';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useVisitEffect } from '#runtime/services/visit';

/** In the same place of the path, the tabs of packs name their own tabs. */
const packTabs = ['available', 'active'];

/** Makes the template that the path names the ground of the new world, and takes it out of the path then. */
export function useTemplateFromPath(): void {
  const { replace } = useRouterApi();
  const creation = useSharedFacet(createNewWorldFacet);
  const [doneFor, setDoneFor] = useFacetState(-1);
  const apply = useTaskRunner(
    () =>
      function* (visitId: number, templateId: string) {
        yield* engineTask(creation, 'applyTemplateTaskState', (data) => data.applyTemplate(templateId));
        setDoneFor(visitId);
      },
    [creation, setDoneFor],
    [creation],
  );
  useVisitEffect(
    ({ id, params: { worldTemplateId } }, isUsingTemplate, doneId) => {
      if (!worldTemplateId || packTabs.includes(worldTemplateId)) return;
      // the player may come back to it only then
      if (id === doneId) replace('/create-new-world/general');
      else if (!isUsingTemplate) apply(id, decodePathValue(worldTemplateId));
    },
    [replace, apply],
    [useFacetMap(({ worldData }) => worldData.isUsingTemplate, [], [creation]), doneFor],
  );
}
