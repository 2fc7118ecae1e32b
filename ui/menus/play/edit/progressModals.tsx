/*
 * Two dialogs for long work on a world, both without a close button and both fed from shared
 * facets, so they need no props.
 */
import { Modal } from '#controls/modal/modal';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { worldOperationsFacet } from '#runtime/catalogue/localWorlds';
import { worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

/**
 * The title pairs a text key with a facet for the world's name.
 */
export const DuplicatingWorldModal = createMessageDialog('CreateNewWorld.duplicateWorld', () => ({
  title: [
    '.header',
    useFacetMap(({ worldData }) => worldData.general.worldName, [], [useSharedFacet(worldEditorFacet)]),
  ],
  children: <Modal.Spinner />,
  hideCloseButton: true,
}));

/**
 * Reads its percentage from the facet on which onMakeWorldInfinite starts the conversion.
 */
export const MakeInfiniteProgressModal = createMessageDialog('CreateNewWorld.general', () => ({
  title: '.makingInfiniteWorldProgressModal',
  children: (
    <Modal.Progress
      percentage={useFacetMap(
        ({ makeWorldInfiniteProgress }) => makeWorldInfiniteProgress,
        [],
        [useSharedFacet(worldOperationsFacet)],
      )}
    />
  ),
  hideCloseButton: true,
}));
