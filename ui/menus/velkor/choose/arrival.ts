import { TaskState } from '#runtime/catalogue/enums';
import { velkorWorldUploaderFacet } from '#runtime/catalogue/velkorWorlds';
import { createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetEffect, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsOnScreen, useRouterApi } from '#runtime/services/routing';
import { useHasStoredWorld } from './worldOnItsWay';

export type Arrival = ReturnType<typeof useArrival>;

/**
 * What follows once a world has its Velkor, where nothing more may be chosen. The game opens a new world there, or
 * says why not. A stored one is uploaded: the page that it comes from, so many steps back, tells the rest.
 */
export function useArrival(stepsToWorld: number) {
  const { go } = useRouterApi();
  const uploader = useSharedFacet(velkorWorldUploaderFacet);
  const [isAwaited, setIsAwaited] = useFacetState(false);
  useFacetEffect(
    (awaits, isOnScreen, isStored, { uploadWorldToVelkorTaskState }, { isCreatingWorld }) => {
      const isOver = isStored
        ? isOnScreen && uploadWorldToVelkorTaskState !== TaskState.RUNNING
        : !isCreatingWorld;
      if (!awaits || !isOver) return;
      setIsAwaited(false);
      if (isStored) go(-stepsToWorld);
    },
    [go, setIsAwaited, stepsToWorld],
    [isAwaited, useIsOnScreen(), useHasStoredWorld(), uploader, useSharedFacet(createNewWorldFacet)],
  );
  const cancelUpload = useFacetCallback(
    (upload) => () => {
      setIsAwaited(false);
      upload.clearUploadWorldToVelkorTaskState();
      go(-stepsToWorld);
    },
    [go, setIsAwaited, stepsToWorld],
    [uploader],
  );
  return { isAwaited, begin: () => setIsAwaited(true), cancelUpload };
}
