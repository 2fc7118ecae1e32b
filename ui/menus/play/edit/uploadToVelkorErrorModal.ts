/*
 * Turns the uploader's error into a dialog: the error is read from the shared facet, mapped to
 * text keys, and the task state is cleared when the dialog closes, so that the failure doesn't
 * stay behind.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { UploadWorldError, velkorWorldUploaderFacet } from '#runtime/catalogue/velkorWorlds';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';

function describeError(error: UploadWorldError) {
  switch (error) {
    case UploadWorldError.CrossPlatformRestricted:
      return {
        title: '.crossPlatformRestricted.title',
        texts: ['.crossPlatformRestricted.message', '.crossPlatformRestricted.message2'],
      } as const;
    case UploadWorldError.TooManyVelkors:
      return {
        title: '.memberOfTooManyVelkors.title',
        texts: ['.memberOfTooManyVelkors.message'],
      } as const;
    // Takes UnknownError and every value without a case of its own, and shows the code, as it is
    // the only clue to the cause.
    default:
      return {
        title: '.unknown.title',
        texts: ['.unknown.message', ['.unknown.errorCode', String(error)]],
      } as const;
  }
}

/** Tells why a world has not got onto a Velkor. */
export const UploadToVelkorErrorModal = createMessageDialog('EditWorld.playOnVelkorsErrorModal', () => {
  const uploader = useSharedFacet(velkorWorldUploaderFacet);
  // Both a missing error and, further down, a facet that has no value yet count as UnknownError,
  // so describeError gets a real error in either case.
  const error = useFacetUnwrap(
    useFacetMap(
      ({ uploadWorldToVelkorError }) => uploadWorldToVelkorError ?? UploadWorldError.UnknownError,
      [],
      [uploader],
    ),
  );
  return {
    ...describeError(error === NO_VALUE ? UploadWorldError.UnknownError : error),
    buttons: [{ label: '.closeButton', alias: 'upload-velkors-error-modal-back' }],
    onClose: useFacetCallback((data) => () => data.clearUploadWorldToVelkorTaskState(), [], [uploader]),
    closeOnOverlayClick: true,
  };
});
