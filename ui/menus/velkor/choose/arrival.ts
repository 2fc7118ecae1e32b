import { isSet } from '#kit/shared/isSet';
import { TaskState } from '#runtime/catalogue/enums';
import { velkorWorldUploaderFacet } from '#runtime/catalogue/velkorWorlds';
import { createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { useFacetEffect, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsOnScreen, useRouterApi } from '#runtime/services/routing';
import { useHasStoredWorld } from './worldOnItsWay';

/**
 * What follows once a world has its Velkor, where nothing more may be chosen. The game opens a new world there, or
 * says why not. A stored one is uploaded: the page that it comes from, so many steps back, tells the rest.
 */
export function useArrival(stepsToWorld: number) {
  const { go } = useRouterApi();
  const [isAwaited, setIsAwaited] = useFacetState(false);
  useFacetEffect(
    (awaits, isOnScreen, isStored, uploader, { createWorldError, createOnVelkorsError }) => {
      if (!awaits) return;
      const isUploaded = isStored && uploader.uploadWorldToVelkorTaskState !== TaskState.RUNNING;
      if (isOnScreen && !isUploaded && !isSet(createWorldError) && !isSet(createOnVelkorsError)) return;
      setIsAwaited(false);
      if (isUploaded) go(-stepsToWorld);
    },
    [go, setIsAwaited, stepsToWorld],
    [
      isAwaited,
      useIsOnScreen(),
      useHasStoredWorld(),
      useSharedFacet(velkorWorldUploaderFacet),
      useSharedFacet(createNewWorldFacet),
    ],
  );
  return { isAwaited, begin: () => setIsAwaited(true) };
}
