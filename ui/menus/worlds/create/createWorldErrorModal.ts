/*
 * Picks the texts of the failure dialog from the error in the shared creation record, and calls
 * `clearErrors` on that same record when the dialog closes.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { CreateWorldError, createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

/** Tells why the world could not be made, until the player has read it. */
export const CreateWorldErrorModal = createMessageDialog('CreateNewWorld', () => {
  const creation = useSharedFacet(createNewWorldFacet);
  const error = useFacetUnwrap(useFacetMap(({ createWorldError }) => createWorldError, [], [creation]));
  // There are just two sets of texts. Lack of storage has its own, and whatever else the error
  // holds, a value not yet there included, falls to those about the content key.
  const isStorageShort = error === CreateWorldError.NOT_ENOUGH_STORAGE;
  return {
    title: isStorageShort
      ? '.createWorldError.notEnoughStorage.title'
      : '.resourcePacks.contentKeyErrorTitle',
    texts: [
      isStorageShort
        ? '.createWorldError.notEnoughStorage.message'
        : '.resourcePacks.contentKeyErrorBodyNoName',
    ],
    buttons: [{ label: '.createWorldError.close', variant: 'secondary', alias: 'create-world-error-back' }],
    onClose: useFacetCallback((data) => () => data.clearErrors(), [], [creation]),
  };
});
