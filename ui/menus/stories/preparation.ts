import { velkorsStoriesActionsFacet, velkorsStoriesVelkorDataFacet } from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetLayoutEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createFacet, type Facet } from '#runtime/facets/values';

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

/** Has the game load the settings of a Velkor. The stories that it holds stay if they are of the same one. */
export const useLoadStoriesSettings = () =>
  useFacetCallback(
    (actions, last) => (velkorId: string) => {
      if (last?.velkorId !== velkorId) {
        lastPreparation.set({ velkorId });
        actions.reset();
      }
      actions.clearSettingsStatus();
      actions.init(velkorId);
    },
    [],
    [useSharedFacet(velkorsStoriesActionsFacet), lastPreparation],
  );

/** The name of the Velkor; empty after another one's, until the game has told it. */
export function useVelkorName(): Facet<string> {
  const [name, setName] = useFacetState('');
  const velkorId = useFacetMap((last) => last?.velkorId, [], [lastPreparation]);
  useFacetLayoutEffect(() => setName(''), [setName], [velkorId]);
  useFacetLayoutEffect(
    (velkor) => {
      if (!velkor.isFetchingVelkorWorld) setName(velkor.name);
    },
    [setName],
    [useSharedFacet(velkorsStoriesVelkorDataFacet)],
  );
  return name;
}
