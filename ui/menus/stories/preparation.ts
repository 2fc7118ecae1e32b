import { isVelkorOwner } from '#menus/shared/velkorRights';
import {
  type VelkorsStoriesVelkorDataData,
  velkorsStoriesActionsFacet,
  velkorsStoriesVelkorDataFacet,
} from '#runtime/catalogue/velkorStories';
import {
  useFacetCallback,
  useFacetEffect,
  useFacetLayoutEffect,
  useFacetMap,
  useFacetState,
} from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createFacet, type Facet } from '#runtime/facets/values';
import { LONGEST_SILENCE_MS } from '#runtime/services/reply';

/** Another record whenever the game begins with stories anew. */
export interface Preparation {
  readonly velkorId: string;
}

/** The last one: the game holds the stories of one Velkor at a time. It is forgotten with the last screen of stories. */
export const lastPreparation = createFacet<Preparation | undefined>({
  initialValue: undefined,
  startSubscription: () => () => {},
});

/** Has the game begin anew with the stories of a Velkor. */
export const usePrepareStories = () =>
  useFacetCallback(
    (actions) => (velkorId: string) => {
      lastPreparation.set({ velkorId });
      actions.reset();
      actions.init(velkorId);
    },
    [],
    [useSharedFacet(velkorsStoriesActionsFacet), lastPreparation],
  );

/** Has the game load the settings of a Velkor. The stories that it holds stay if they are of the last preparation. */
export const useLoadStoriesSettings = () =>
  useFacetCallback(
    (actions, last) => (preparation: Preparation) => {
      if (preparation !== last) {
        lastPreparation.set(preparation);
        actions.reset();
      }
      actions.clearSettingsStatus();
      actions.init(preparation.velkorId);
    },
    [],
    [useSharedFacet(velkorsStoriesActionsFacet), lastPreparation],
  );

/** What the game has last told of the Velkor; undefined after another one, until it has looked this one up. */
function useVelkor(): Facet<VelkorsStoriesVelkorDataData | undefined> {
  const [velkor, setVelkor] = useFacetState<VelkorsStoriesVelkorDataData | undefined>(undefined, null);
  const record = useSharedFacet(velkorsStoriesVelkorDataFacet);
  const velkorId = useFacetMap((last) => last?.velkorId, [], [lastPreparation]);
  useFacetLayoutEffect(() => setVelkor(undefined), [setVelkor], [velkorId]);
  useFacetLayoutEffect(
    (latest) => {
      if (!latest.isFetchingVelkorWorld) setVelkor(latest);
    },
    [setVelkor],
    [record],
  );
  // what the game has already, it may not tell again
  useFacetEffect(
    (current, latest) => {
      if (current || latest.isFetchingVelkorWorld) return undefined;
      const endOfPatience = setTimeout(() => setVelkor(latest), LONGEST_SILENCE_MS);
      return () => clearTimeout(endOfPatience);
    },
    [setVelkor],
    [velkor, record],
  );
  return velkor;
}

/** Empty until it is known. */
export const useVelkorName = (): Facet<string> =>
  useFacetMap((velkor) => velkor?.name ?? '', [], [useVelkor()]);

/** Nobody is until it is known. */
export const useIsVelkorOwner = (): Facet<boolean> =>
  useFacetMap((velkor) => velkor !== undefined && isVelkorOwner(velkor), [], [useVelkor()]);
