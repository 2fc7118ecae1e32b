/*
 * Warns before a purchase and makes the player tick a box first. The box and the purchase button
 * share one facet, so onConfirm can't be clicked until the box is ticked.
 */
import { Modal } from '#controls/modal/modal';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { useFacetMap, useFacetState } from '#runtime/facets/hooks';

/** Asks players who have the packs of Velkors Plus already, by their Trovecard. */
export const HasTrovecardModal = createMessageDialog<{ onConfirm(): void }>(
  'HasTrovecardModal',
  ({ onConfirm }, t) => {
    // Starts unticked; the button's disabled state is its negation, so unticking blocks the
    // purchase again.
    const [hasUnderstood, setHasUnderstood] = useFacetState(false);
    return {
      texts: ['.body'],
      children: <Modal.Checkbox title={t('.understand')} value={hasUnderstood} onChange={setHasUnderstood} />,
      buttons: [
        { label: '.goBack', inputLegend: '.select' },
        {
          label: '.purchase',
          inputLegend: '.select',
          variant: 'primary',
          disabled: useFacetMap((has) => !has, [], [hasUnderstood]),
          onClick: onConfirm,
        },
      ],
      sideBySide: true,
    };
  },
);
