import { type RefObject, useCallback } from 'react';
import { useSetFocus } from '#focus/contexts';
import { batch } from '#runtime/facets/batch';
import { nextFrame } from '#runtime/facets/frames';
import {
  type FacetOr,
  useFacetEffect,
  useFacetMap,
  useFacetState,
  useFacetWrap,
} from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { NO_VALUE } from '#runtime/facets/values';
import { useNarrateText } from '#runtime/services/narration/narration';
import { useTranslation } from '#runtime/services/translation';
import { useCloseWithOccasion } from '#runtime/services/visit';

export interface DropdownOpeningProps {
  /** Opens and closes the list with each new value. */
  isOpen?: FacetOr<boolean>;
  /** Called with the new open state when the player presses the button. */
  onClick?: (isOpen: boolean) => void;
  /** Called with the open state at first and whenever it changes. */
  onOpenClose?: (isOpen: boolean) => void;
}

/** Opens and closes a dropdown's list, and moves the focus between its button and its rows. */
export function useDropdownOpening(
  { isOpen: givenIsOpen, onClick, onOpenClose }: DropdownOpeningProps,
  alias: string,
  dropdownRef: RefObject<HTMLElement | null>,
) {
  const { t } = useTranslation('BaseDropdown');
  const setFocus = useSetFocus();
  const { narrateText } = useNarrateText();
  const [isOpen, setIsOpen] = useFacetState(false);
  const given = useFacetWrap(givenIsOpen);
  useFacetEffect(setIsOpen, [setIsOpen], [useFacetMap((open) => open ?? NO_VALUE, [], [given])]);

  useCloseWithOccasion(useCallback(() => setIsOpen(false), [setIsOpen]));

  const tellState = useLatestCallback((open: boolean) => onOpenClose?.(open));
  useFacetEffect(tellState, [tellState], [isOpen]);

  // after the running handler, for until then the list holds the focus
  const focusButton = () => queueMicrotask(() => batch(() => setFocus(alias)));
  /** Reads a text after what the button says, which has the focus again. */
  const narrateAfterButton = (text: string) => {
    setTimeout(narrateText, 0, text);
  };

  const press = () => {
    const willOpen = isOpen.get() !== true;
    setIsOpen(willOpen);
    onClick?.(willOpen);
    if (willOpen) nextFrame(() => setFocus(`${alias}-0`));
    else focusButton();
  };
  const close = useLatestCallback(() => {
    setIsOpen(false);
    focusButton();
    narrateAfterButton(t('.stateCollapsed'));
  });

  useFacetEffect(
    (open) => {
      if (!open) return undefined;
      // in the capture phase, for controls keep their clicks to themselves
      const closeOutside = ({ target }: MouseEvent) => {
        if (!dropdownRef.current?.contains(target as Node)) batch(close);
      };
      document.addEventListener('click', closeOutside, true);
      return () => document.removeEventListener('click', closeOutside, true);
    },
    [dropdownRef, close],
    [isOpen],
  );
  return { isOpen, press, close, narrateAfterButton };
}
