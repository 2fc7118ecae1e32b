import { Modal } from '../../../controls/modal/modal';
import { createMessageDialog } from '../../../kit/messages/createMessageDialog';
import { Text } from '../../../primitives/text';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '../../../runtime/facets/hooks';
import type { Facet } from '../../../runtime/facets/values';
import { joinNarration } from '../../../runtime/services/narration/narrationReading';

interface DependencyWarningInputs {
  packId: string;
  /** Activates the pack all the same. */
  onAccept(packId: string): void;
}

/** Warns of a pack that needs others. */
export const ResourcePackDependencyWarningModal = createMessageDialog<DependencyWarningInputs>(
  'CreateNewWorld.resourcePacksDependencyWarningModal',
  ({ packId, onAccept }) => ({
    texts: ['.body'],
    buttons: [
      {
        label: '.goBackButton',
        inputLegend: '.closeInputLegend',
        variant: 'primary',
        alias: 'rpl-modal-go-back',
      },
      { label: '.activatePackButton', onClick: () => onAccept(packId) },
    ],
    closeOnOverlayClick: true,
  }),
);

interface PackDownloadConfirmationInputs {
  packId: string;
  packName: Facet<string>;
  /** Display text; empty when it could not be found out. */
  packSize: string;
  /** Whether the device tells how much room it has. */
  supportsSizeQuery: Facet<boolean>;
  availableSize: Facet<string>;
  onAccept(packId: string, packName: string): void;
}

/** Asks before a pack is downloaded that the player wants to use. */
export const PackDownloadConfirmationModal = createMessageDialog<PackDownloadConfirmationInputs>(
  'CreateNewWorld.packDownloadModal',
  ({ packId, packName, packSize, supportsSizeQuery, availableSize, onAccept }, t) => {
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
          onClick: useFacetCallback((name) => () => onAccept(packId, name), [onAccept, packId], [packName]),
        },
        { label: '.confirmationCancelButton' },
      ],
    };
  },
);

interface BehaviorPackActivationInputs {
  packId: string;
  type: 'activate' | 'deactivate';
  /** `copiesWorld`: the player wants a copy of the world first. */
  onAccept(packId: string, copiesWorld: boolean): void;
  /** Closes the dialog: also called before `onAccept`. */
  hideModal(): void;
}

/** Warns that a behaviour pack changes the world for good. */
export const BehaviorPackActivationModal = createMessageDialog<BehaviorPackActivationInputs>(
  'CreateNewWorld.behaviorPacksRemoveModal',
  ({ packId, type, onAccept, hideModal }) => {
    const alias = 'behavior-packs-modal-confirm';
    const accept = (copiesWorld: boolean) => () => onAccept(packId, copiesWorld);
    const dialog = { onClose: hideModal, closeOnOverlayClick: true };
    return type === 'deactivate'
      ? {
          ...dialog,
          title: '.deactivateTitle',
          texts: ['.messageDeactivate'],
          buttons: [
            { label: '.copyContinueLabel', variant: 'primary', alias, onClick: accept(true) },
            { label: '.continueLabel', onClick: accept(false) },
          ],
        }
      : {
          ...dialog,
          title: '.activateTitle',
          texts: ['.messageActivate'],
          buttons: [
            { label: '.dontAddPackLabel', variant: 'primary', alias },
            { label: '.addPackLabel', onClick: accept(false) },
          ],
        };
  },
);
