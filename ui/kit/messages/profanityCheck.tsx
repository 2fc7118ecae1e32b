import { useCallback } from 'react';
import type { ModalVisibility } from '#controls/modal/modalManager';
import { ValidationResult } from '#controls/textField/labelledField';
import type { SetFieldText } from '#controls/textField/textEditing';
import { type ProfanityFilterData, profanityFilterFacet } from '#runtime/catalogue/players';
import { useFacetRef } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import { createMessageDialog } from './createMessageDialog';

const { VALID, INVALID } = ValidationResult;

/** Tells the player that a text cannot be posted as it is. */
export const ProfanityWarningModalRoute = createMessageDialog<{ onClose(): void }>(
  'ProfanityWarningModalRoute',
  ({ onClose }) => ({
    texts: ['.body'],
    buttons: [
      { label: '.close', variant: 'primary', delayedClick: true, alias: 'profanity-warning-modal-button' },
    ],
    onClose,
  }),
);

export const checkProfanity = (filter: ProfanityFilterData, text: string): boolean =>
  filter.isProfanityInString(text);

type ProfanityCheck = (text: string, setText: SetFieldText) => ValidationResult;

/**
 * A check for a field that the player leaves, and the warning that it opens: the screen mounts it while it is
 * visible.
 */
export function useProfanityCheck(shouldClearField: boolean): [ProfanityCheck, ModalVisibility] {
  const filter = useFacetRef(useSharedFacet(profanityFilterFacet));
  const warning = ProfanityWarningModalRoute.useModal();
  const check = useCallback<ProfanityCheck>(
    (text, setText) => {
      // a text that nobody could check must not pass
      if (filter.current === NO_VALUE) return INVALID;
      if (!checkProfanity(filter.current, text)) return VALID;
      if (shouldClearField) setText('');
      warning.show();
      return INVALID;
    },
    [filter, warning, shouldClearField],
  );
  return [check, warning];
}
