/*
 * Builds two dialogs about lost achievements, both listing their reasons through `Reasons`. The
 * first gets its reasons as a facet from the caller, so text and list follow that facet, and it
 * turns from an explanation into a question when `onConfirm` is given. The second takes no inputs
 * and lists a fixed set of reasons.
 */
import { Modal } from '#controls/modal/modal';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { Spacing } from '#primitives/spacing';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

interface AchievementsDisabledInputs {
  /** Goes on all the same; without it the dialog only explains. */
  onConfirm?: () => void;
  /**
   * Texts ready for display: they go to the list as they are, without passing through `t`.
   */
  reasons: Facet<readonly string[]>;
  /** The world exists already. */
  isEditWorld?: boolean;
}

/** Tells why a world will give no achievements. */
export const AchievementsDisabledModal = createMessageDialog<AchievementsDisabledInputs>(
  'AchievementDisabledModal',
  ({ onConfirm, reasons, isEditWorld = false }) => {
    // Anything but a plain true counts as false, so an empty list, a single reason or a facet
    // without a value gives the singular text; two reasons give the plural one.
    const hasSeveral = useFacetUnwrap(useFacetMap(({ length }) => length > 1, [], [reasons])) === true;
    return {
      texts: [
        isEditWorld ? '.firstParagraphEW' : hasSeveral ? '.firstParagraph' : '.firstParagraph.singleReason',
        '.secondParagraph',
      ],
      alignLeft: true,
      children: <Reasons items={reasons} />,
      buttons: [
        onConfirm && {
          label: isEditWorld ? '.confirmButtonEW' : '.confirmButton',
          variant: 'primary',
          alias: 'achievements-primary-button',
          testId: 'achievements-disabled-modal-button',
          onClick: onConfirm,
        },
        {
          label: onConfirm ? '.goBackButton' : '.closeButton',
          variant: 'secondary',
          alias: 'achievements-secondary-button',
          testId: 'achievements-disabled-close-button',
        },
      ],
      closeOnOverlayClick: true,
    };
  },
);

/**
 * Keys within the dialog's own texts; they stay untranslated here because `t` is only handed to
 * the function that builds the dialog.
 */
const permanentReasons = [
  '.creative',
  '.flat',
  '.cheats',
  '.permissions',
  '.experiments',
  '.pack',
  '.template',
];

/** Tells why a world can never give achievements again. */
export const AchievementsPermanentlyDisabledModal = createMessageDialog(
  'AchievementPermanentlyDisabledModal',
  (_inputs, t) => ({
    texts: ['.description', '.reasonText'],
    alignLeft: true,
    children: <Reasons items={permanentReasons.map((key) => t(key))} />,
    buttons: [{ label: '.close', variant: 'secondary', alias: 'achievements-permanently-disabled-back' }],
    closeOnOverlayClick: true,
  }),
);

/**
 * Takes whatever `Modal.List` takes, since one dialog passes a facet and the other a plain array.
 */
const Reasons = ({ items }: { items: Parameters<typeof Modal.List>[0]['items'] }) => (
  <>
    <Modal.List items={items} />
    <Spacing size={4} />
  </>
);
