/*
 * Turns the error of a pack download into a title, texts and a button label, and gives a test for
 * whether such an error is there. Errors with fixed texts come from a table, a full disk gets its
 * texts from live facets, and whatever is left falls back to a general message. Closing the dialog
 * acts on both sources that the test looks at, the download and the request for pack sizes.
 */
import { createMessageDialog, type DialogText } from '#kit/messages/createMessageDialog';
import { isSet } from '#kit/shared/isSet';
import {
  PackDownloadError,
  type WorldPackagesData,
  worldPackagesFacet,
} from '#runtime/catalogue/templatesAndPacks';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';

interface ErrorTexts {
  title: DialogText;
  texts: readonly DialogText[];
  /**
   * Left out, the button bears the usual label for going back.
   */
  button?: DialogText;
}

/**
 * Also serves errors that have no entry in the table, and the time before the facet has a value.
 */
const unknownError: ErrorTexts = { title: '.errorUnknownTitle', texts: ['.errorUnknownBody'] };

/**
 * May lack entries, as its type allows. NotEnoughDiskSpace is left out on purpose: its text needs
 * the space and the pack title, which are known only inside the dialog.
 */
const errorTexts: { readonly [E in PackDownloadError]?: ErrorTexts } = {
  [PackDownloadError.MissingDlcWorldTemplate]: {
    title: '.downloadWorldTemplateNoInternetTitle',
    texts: ['.downloadWorldTemplateNoInternetMsg', '.downloadWorldTemplateMsgRemovePacks'],
  },
  [PackDownloadError.NoInternet]: { title: '.downloadNoInternetTitle', texts: ['.connectionFailedBody'] },
  [PackDownloadError.InitializationTimeout]: {
    title: '.initializationTimeoutTitle',
    texts: ['.initializationTimeoutBody'],
    button: '.initializationTimeoutButton',
  },
  [PackDownloadError.HasPerformanceIssues]: {
    title: '.errorIncompatibleDeviceTitle',
    texts: ['.errorIncompatibleDeviceBody'],
  },
};

/**
 * True also when only the sizes could not be had. The dialog reads `packDownloadError` alone, so
 * with that at null it takes UnexpectedError, finds no entry for it and shows the general message.
 */
export const havePacksFailed = ({
  packDownloadError,
  lastConsultedPackSizesError,
}: WorldPackagesData): boolean => isSet(packDownloadError) || isSet(lastConsultedPackSizesError);

/** Tells why the packs of a world have not come, until the player has read it. */
export const PackDownloadErrorModal = createMessageDialog('CreateNewWorld.resourcePacks', () => {
  const packages = useSharedFacet(worldPackagesFacet);
  const error = useFacetUnwrap(useFacetMap(({ packDownloadError }) => packDownloadError, [], [packages]));
  // Mapped whatever the error is, since hooks have to run in the same order on each render.
  const neededSpace = useFacetMap(
    ({ packDownloadErrorData }) => packDownloadErrorData.storageSpaceNeeded,
    [],
    [packages],
  );
  // Only the first title is named; an empty list gives an empty text.
  const packTitle = useFacetMap(
    ({ packDownloadErrorData }) => packDownloadErrorData.packTitles[0] ?? '',
    [],
    [packages],
  );
  // The full disk is looked at first, then the table, then the general message. NO_VALUE is kept
  // from being used as a key.
  const {
    title,
    texts,
    button = '.goBackButton',
  }: ErrorTexts = error === PackDownloadError.NotEnoughDiskSpace
    ? {
        title: '.errorNotEnoughDiskSpaceTitle',
        texts: [['.errorNotEnoughDiskSpaceBody', neededSpace, packTitle]],
      }
    : (error !== NO_VALUE && errorTexts[error ?? PackDownloadError.UnexpectedError]) || unknownError;
  return {
    title,
    texts,
    buttons: [{ label: button, alias: 'rpdl-modal-cancel' }],
    onClose: useFacetCallback(
      (data) => () => {
        data.cancelPackDownload();
        data.getPackSizesReset();
      },
      [],
      [packages],
    ),
  };
});
