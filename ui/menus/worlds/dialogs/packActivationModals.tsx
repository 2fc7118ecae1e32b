import { Modal } from '#controls/modal/modal';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { Text } from '#primitives/text';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';

/** Warns of a pack that needs others; `onAccept` activates it all the same. */
export const ResourcePackDependencyWarningModal = createMessageDialog<{ onAccept(): void }>(
  'CreateNewWorld.resourcePacksDependencyWarningModal',
  ({ onAccept }) => ({
    texts: ['.body'],
    buttons: [
      {
        label: '.goBackButton',
        inputLegend: '.closeInputLegend',
        variant: 'primary',
        alias: 'rpl-modal-go-back',
      },
      { label: '.activatePackButton', onClick: onAccept },
    ],
    closeOnOverlayClick: true,
  }),
);

interface PackDownloadConfirmationInputs {
  packName: Facet<string>;
  /** Display text; empty when it could not be found out. */
  packSize: string;
  /** Whether the device tells how much room it has. */
  supportsSizeQuery: Facet<boolean>;
  availableSize: Facet<string>;
  onAccept(): void;
}

/** Asks before a pack is downloaded that the player wants to use. */
export const PackDownloadConfirmationModal = createMessageDialog<PackDownloadConfirmationInputs>(
  'CreateNewWorld.packDownloadModal',
  ({ packName, packSize, supportsSizeQuery, availableSize, onAccept }, t) => {
    const hasAvailableSize = useFacetUnwrap(supportsSizeQuery) === true;
    const needed = t('.confirmationBodyPackSize', [packSize]);
    const available = useFacetMap(
      (size) => t('.confirmationBodyAvailableSize', [size]),
      [t],
      [availableSize],
    );
    const narration = useFacetMap(
      (text) => joinNarration([needed, hasAvailableSize && text]),
      [needed, hasAvailableSize],
      [available],
    );
    return {
      title: '.confirmationTitle',
      texts: [['.confirmationBodyActivate', packName]],
      alignLeft: true,
      children: (
        <Modal.Paragraphs spaceBetweenParagraphs={1} narrationText={narration}>
          <Text type="captionLong">{needed}</Text>
          {hasAvailableSize && <Text type="captionLong">{available}</Text>}
        </Modal.Paragraphs>
      ),
      buttons: [
        {
          label: '.confirmationDownloadAndActivateButton',
          variant: 'primary',
          alias: 'rpdl-modal-accept',
          onClick: onAccept,
        },
        { label: '.confirmationCancelButton' },
      ],
    };
  },
);

interface BehaviorPackActivationInputs {
  type: 'activate' | 'deactivate';
  onAccept(): void;
  /** For a player who wants a copy of the world; only a pack that is taken out offers one. */
  onCopyWorldAndAccept?(): void;
}

/** Warns that a behaviour pack changes the world for good. */
export const BehaviorPackActivationModal = createMessageDialog<BehaviorPackActivationInputs>(
  'CreateNewWorld.behaviorPacksRemoveModal',
  ({ type, onAccept, onCopyWorldAndAccept }) => {
    const alias = 'behavior-packs-modal-confirm';
    return type === 'deactivate'
      ? {
          title: '.deactivateTitle',
          texts: ['.messageDeactivate'],
          buttons: [
            { label: '.copyContinueLabel', variant: 'primary', alias, onClick: onCopyWorldAndAccept },
            { label: '.continueLabel', onClick: onAccept },
          ],
          closeOnOverlayClick: true,
        }
      : {
          title: '.activateTitle',
          texts: ['.messageActivate'],
          buttons: [
            { label: '.dontAddPackLabel', variant: 'primary', alias },
            { label: '.addPackLabel', onClick: onAccept },
          ],
          closeOnOverlayClick: true,
        };
  },
);
