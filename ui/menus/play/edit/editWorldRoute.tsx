import { useEffect, useRef } from 'react';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { useHasUnsavedSettings } from '#menus/worlds/page/worldSettingsData';
import { WorldSettingsModeContext } from '#menus/worlds/page/worldSettingsMode';
import { ScrollView } from '#primitives/scrollView';
import { newForEachVisit } from '#router/newForEachVisit';
import { decodePathValue } from '#router/routePatterns';
import { TaskState } from '#runtime/catalogue/enums';
import { worldPackagesFacet } from '#runtime/catalogue/templatesAndPacks';
import { worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { Mount } from '#runtime/facets/components';
import {
  useFacetCallback,
  useFacetMap,
  useFacetRef,
  useFacetState,
  useFacetUnwrap,
} from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useTranslation } from '#runtime/services/translation';
import { useVisit, useVisitEffect } from '#runtime/services/visit';
import { EditWorldModals } from './editWorldModals';
import { EditWorldPage } from './editWorldPage';
import { useBehaviorPackFromPath } from './packActions';

const NEVER = -1;

/** Whether a record of the game is about another world than this one. The game need not say which stored one is open. */
const isOfAnother = (id: string | null | undefined, worldId: string): boolean =>
  Boolean(id) && id !== 'uninitialized' && id !== worldId;

/**
 * Has the game open the world for each visit, and close it with the component; the result tells whether it can be
 * changed. Changes that aren't saved stay for who comes another way than back, such as from the store.
 */
function useOpenWorld(worldId: string) {
  const editor = useSharedFacet(worldEditorFacet);
  const packages = useSharedFacet(worldPackagesFacet);
  const loadPacks = useFacetCallback((data) => () => data.loadPacksData(worldId), [worldId], [packages]);
  const arrival = useRef(NEVER);
  // until then the game may still have this world open as it was
  const [openFor, setOpenFor] = useFacetState(NEVER);
  const load = useFacetMap(
    // the end of a load that began earlier says nothing of this one
    ({ loadWorldTaskState: state, currentWorldId }) =>
      state === TaskState.DONE && isOfAnother(currentWorldId, worldId) ? TaskState.RUNNING : state,
    [worldId],
    [editor],
  );
  const open = useTaskRunner(
    (data, lastOpenFor, isChanged) =>
      function* () {
        const isThisWorld = data.worldIsInitialized && !isOfAnother(data.currentWorldId, worldId);
        const isOpen = lastOpenFor !== NEVER && isThisWorld;
        const isKept = isOpen && (lastOpenFor === arrival.current || isChanged);
        if (!isKept) data.loadWorld(worldId);
        // or still loads it again, for a player who has left with changes that they didn't want
        if (!isKept || data.loadWorldTaskState === TaskState.RUNNING) {
          setOpenFor(NEVER);
          yield load;
          // first, for the page may ask for one of them at once
          loadPacks();
        }
        setOpenFor(arrival.current);
      },
    [worldId, load, setOpenFor, loadPacks],
    [editor, openFor, useHasUnsavedSettings()],
  );
  useVisitEffect(
    (visit) => {
      if (decodePathValue(visit.params.id ?? '') !== worldId) return;
      arrival.current = visit.arrival;
      open();
    },
    [worldId, open],
    [useFacetMap(() => true, [], [editor, packages])],
  );
  const latest = useFacetRef(editor);
  useEffect(
    () => () => {
      if (latest.current !== NO_VALUE) latest.current.closeWorld(worldId);
    },
    [latest, worldId],
  );
  return useFacetMap(
    (visit, lastOpenFor, { worldIsInitialized, currentWorldId }, { isInitialized, worldPacksData }) => {
      const isOpen = lastOpenFor !== NEVER && (!visit || visit.arrival === lastOpenFor);
      const isThisWorld = ![currentWorldId, worldPacksData.id].some((id) => isOfAnother(id, worldId));
      if (!(isOpen && isThisWorld && worldIsInitialized)) return false;
      // the game may read the packs again while the player is at work
      return isInitialized || NO_VALUE;
    },
    [worldId],
    [useVisit(), openFor, editor, packages],
  );
}

const EditWorldPageOfVisit = newForEachVisit(EditWorldPage, 'id');

function OpenWorld({ worldId }: { worldId: string }) {
  const { t } = useTranslation('CreateNewWorld');
  const isOpen = useOpenWorld(worldId);
  useBehaviorPackFromPath(isOpen);
  return (
    <>
      <Mount when={isOpen}>
        <EditWorldPageOfVisit />
      </Mount>
      <Mount when={isOpen} condition={false}>
        <ZodiredScreenLayout title={t('.editTitle')} gamepadAlias="edit-world-loading">
          <ScrollView loading />
        </ZodiredScreenLayout>
      </Mount>
      <EditWorldModals />
    </>
  );
}

/** Where the settings of a stored world are changed, and all that can be done with it. */
export function EditWorldRoute() {
  const worldId = useFacetUnwrap(useRouteWorldId());
  if (worldId === NO_VALUE) return null;
  return (
    <WorldSettingsModeContext value={WorldSettingsMode.EDIT}>
      <OpenWorld key={worldId} worldId={worldId} />
    </WorldSettingsModeContext>
  );
}
