import { useEffect } from 'react';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { WorldSettingsModeContext } from '#menus/worlds/page/worldSettingsMode';
import { ScrollView } from '#primitives/scrollView';
import { newForEachVisit } from '#router/newForEachVisit';
import { worldPackagesFacet } from '#runtime/catalogue/templatesAndPacks';
import { worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { Mount } from '#runtime/facets/components';
import {
  useEffectUntilDone,
  useFacetCallback,
  useFacetMap,
  useFacetRef,
  useFacetState,
  useFacetUnwrap,
} from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import { engineTask } from '#runtime/services/engineTask';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useTranslation } from '#runtime/services/translation';
import { EditWorldModals } from './editWorldModals';
import { EditWorldPage } from './editWorldPage';

/** Has the game open the world while the component lives; the result tells whether it can be changed. */
function useOpenWorld(worldId: string) {
  const editor = useSharedFacet(worldEditorFacet);
  const packages = useSharedFacet(worldPackagesFacet);
  const loadPacks = useFacetCallback((data) => () => data.loadPacksData(worldId), [worldId], [packages]);
  // until then the game may still have another world open
  const [isLoaded, setIsLoaded] = useFacetState(false);
  const open = useTaskRunner(
    () =>
      function* () {
        yield* engineTask(editor, 'loadWorldTaskState', (data) => data.loadWorld(worldId));
        // first, for the page may ask for one of them at once
        loadPacks();
        setIsLoaded(true);
      },
    [editor, worldId, setIsLoaded, loadPacks],
    [editor],
  );
  useEffectUntilDone(
    () => {
      open();
      return true;
    },
    [open],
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
    (loaded, { worldIsInitialized }, { isInitialized }) => loaded && worldIsInitialized && isInitialized,
    [],
    [isLoaded, editor, packages],
  );
}

function OpenWorld({ worldId }: { worldId: string }) {
  const { t } = useTranslation('CreateNewWorld');
  const isOpen = useOpenWorld(worldId);
  return (
    <WorldSettingsModeContext value={WorldSettingsMode.EDIT}>
      <Mount when={isOpen}>
        <EditWorldPage />
      </Mount>
      <Mount when={isOpen} condition={false}>
        <ZodiredScreenLayout title={t('.editTitle')} gamepadAlias="edit-world-loading">
          <ScrollView loading />
        </ZodiredScreenLayout>
      </Mount>
      <EditWorldModals />
    </WorldSettingsModeContext>
  );
}

/** Where the settings of a stored world are changed, and all that can be done with it. */
export const EditWorldRoute = newForEachVisit(() => {
  const worldId = useFacetUnwrap(useRouteWorldId());
  return worldId === NO_VALUE ? null : <OpenWorld worldId={worldId} />;
}, 'id');
