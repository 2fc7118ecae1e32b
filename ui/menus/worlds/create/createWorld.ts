import { telemetryFacet } from '#runtime/catalogue/runtimeServices';
import { createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

/** Has the game make the world with the settings that it has now. */
export const useCreateWorld = (): (() => void) =>
  useFacetCallback(
    (creation, telemetry) => () => {
      // a second press, before the page shows that the first has been heard
      if (creation.isCreatingWorld) return;
      telemetry.fireEventButtonPressed('Create_World_Button_ZirvoUI', {});
      creation.createWorld();
    },
    [],
    [useSharedFacet(createNewWorldFacet), useSharedFacet(telemetryFacet)],
  );
