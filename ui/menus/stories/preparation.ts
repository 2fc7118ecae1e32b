import { velkorsStoriesActionsFacet } from '#runtime/catalogue/velkorStories';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createFacet } from '#runtime/facets/values';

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
      if (last?.velkorId !== velkorId) lastPreparation.set({ velkorId });
      actions.clearSettingsStatus();
      actions.init(velkorId);
    },
    [],
    [useSharedFacet(velkorsStoriesActionsFacet), lastPreparation],
  );
