/*
 * Builds one dialog with two faces: a question with two buttons, and the progress of the fetch
 * that the first button starts. Which face shows is worked out from the pack and template facets
 * on each render, so a fetch that fails leads back to the question by itself. Closing on either
 * face goes through the same handler, which stops both downloads before the caller hears of it.
 */
import { Modal } from '#controls/modal/modal';
import { createMessageDialog, type DialogText } from '#kit/messages/createMessageDialog';
import { worldPackagesFacet, worldTemplateOperationsFacet } from '#runtime/catalogue/templatesAndPacks';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { fetchProgress, isFetching, isImporting, itemBeingFetched } from './dependencyDownload';

interface MissingDependenciesInputs {
  /** Fetches what is missing, and then starts the world. */
  onAccept(): void;
  /**
   * Called last, after both downloads have been told to stop.
   */
  onClose(): void;
  hasMissingPacks: Facet<boolean>;
  hasMissingTemplate: Facet<boolean>;
}

/** Asks whether to fetch what a world needs, and then shows how far that is. */
export const MissingDependenciesModal = createMessageDialog<MissingDependenciesInputs>(
  'PlayScreen.missingDependenciesModal',
  ({ onAccept, onClose, hasMissingPacks, hasMissingTemplate }) => {
    const packs = useSharedFacet(worldPackagesFacet);
    const template = useSharedFacet(worldTemplateOperationsFacet);
    // The comparison with true makes a facet that has no value yet count as not busy, so the
    // question is what shows at first.
    const isBusy = useFacetUnwrap(useFacetMap(isFetching, [], [packs, template])) === true;
    const isAtImport = useFacetUnwrap(useFacetMap(isImporting, [], [packs, template])) === true;
    const item = useFacetMap((data) => String(itemBeingFetched(data)), [], [template]);
    const progress = useFacetMap(fetchProgress, [], [packs, template]);
    const hasBoth =
      useFacetUnwrap(
        useFacetMap((first, second) => first && second, [], [hasMissingPacks, hasMissingTemplate]),
      ) === true;
    // Runs for the question too, when nothing is being fetched, so the cancel calls have to be
    // harmless then.
    const stop = useFacetCallback(
      (packData, templateData) => () => {
        templateData.cancelDownload();
        templateData.resetDownloadTask();
        packData.cancelPackDownload();
        onClose();
      },
      [onClose],
      [packs, template],
    );
    const work = isAtImport ? 'importing' : 'downloading';
    // With both missing and the first item on its way this gives `.body.downloadingMultiple` with
    // the item and 2 as its values; with only one missing it is plain `.body.downloading`, without
    // numbers.
    const progressText: DialogText = hasBoth ? [`.body.${work}Multiple`, item, '2'] : `.body.${work}`;
    // Accepting keeps the dialog open, because the same dialog then turns into the progress bar.
    // Both buttons go while it is busy, and during the import the close button is hidden as well.
    return {
      title: isBusy ? '.title.downloading' : '.title',
      texts: [isBusy ? progressText : '.body'],
      alignLeft: !isBusy,
      children: isBusy && (
        <UnwrapFacet data={item}>
          {/* what is read aloud lags behind: each item begins anew */}
          {(current) => <Modal.Progress key={current} percentage={progress} />}
        </UnwrapFacet>
      ),
      buttons: [
        !isBusy && {
          label: '.primary',
          variant: 'primary',
          alias: 'missing-dependency-modal-accept',
          testId: 'start-download-dependencies-button',
          keepsOpen: true,
          onClick: onAccept,
        },
        !isBusy && { label: '.close', testId: 'close-download-dependencies-button' },
      ],
      onClose: stop,
      hideCloseButton: isAtImport,
    };
  },
);
