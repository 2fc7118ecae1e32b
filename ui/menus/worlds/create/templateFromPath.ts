import { useRef } from 'react';
import { decodePathValue } from '#router/routePatterns';
import { TaskState } from '#runtime/catalogue/enums';
import { createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useIfShown, useVisitEffect } from '#runtime/services/visit';
import { TemplateOperationsErrorModal } from '../templates/operations/templateOperationsError';

const { DONE, FAILED } = TaskState;

/** In the same place of the path, the tabs of packs name their own tabs. */
const packTabs = ['available', 'active'];

/** Makes the template that the path names the ground of the new world, and takes it out of the path then. */
export function useTemplateFromPath(): void {
  const { replace } = useRouterApi();
  const creation = useSharedFacet(createNewWorldFacet);
  const [doneFor, setDoneFor] = useFacetState(-1);
  const toldFor = useRef(-1);
  const showError = TemplateOperationsErrorModal.useShowModal();
  const ifShown = useIfShown();
  const state = useFacetMap(({ applyTemplateTaskState }) => applyTemplateTaskState, [], [creation]);
  const end = useFacetMap((current) => (current === FAILED ? DONE : current), [], [state]);
  const apply = useTaskRunner(
    (data) =>
      function* (visitId: number, templateId: string) {
        // it would undo what the player has set since they know of the failure
        if (visitId === toldFor.current && data.checkIfUserHasChangedSettings()) return;
        data.applyTemplate(templateId);
        yield end;
        if (state.get() !== FAILED) {
          setDoneFor(visitId);
          return;
        }
        // who comes back to the path begins again
        yield ifShown;
        toldFor.current = visitId;
        showError();
      },
    [state, end, ifShown, setDoneFor, showError],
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
