import { useContext, useRef } from 'react';
import { type VirtualKeyboardChange, VirtualKeyboardEventsContext } from '#runtime/bridge/virtualKeyboard';
import {
  type FacetOr,
  useFacetEffect,
  useFacetMap,
  useFacetRef,
  useFacetState,
  useFacetWrap,
} from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { useNarrateText } from '#runtime/services/narration/narration';
import type { ScopedTranslate } from '#runtime/services/translation';
import { describeKeyboardChange } from './describeKeyboardChange';
import type { FieldInputElement } from './fieldInput';
import { type ReportText, useOwnedText } from './ownedText';

/** Puts a text into the field, by default none, and reports it. */
export type SetFieldText = (text?: string) => void;

export interface TextEditingProps {
  value: FacetOr<string>;
  onChange?: ReportText;
  /** Called when the player stops typing here. */
  onBlur?: (text: string, setText: SetFieldText) => void;
  onFocus?: () => void;
  /** Called when the field gets or loses the page's focus, typing or not. */
  onSelectedChange?: (isSelected: boolean) => void;
  onTab?: () => void;
  disabled?: FacetOr<boolean>;
  /** The field's name, for the hint on how to type. */
  label?: FacetOr<string>;
  /** The name of a field without a label. */
  placeholder?: FacetOr<string>;
  /** Lets the player type on while the focus is elsewhere. */
  disableBlurOnDeselect?: boolean;
}

const noChange: VirtualKeyboardChange = { addedChars: '', removedChars: '', invalidChars: '', index: -1 };

/**
 * Tells a field that has the page's focus from one that takes what the player types, which is the one whose
 * input has the document's focus. The game types, and tells what it did.
 */
export function useTextEditing(
  {
    value,
    onChange,
    onBlur,
    onFocus,
    onSelectedChange,
    onTab,
    disabled = false,
    label = '',
    placeholder = '',
    disableBlurOnDeselect = false,
  }: TextEditingProps,
  t: ScopedTranslate,
) {
  const inputRef = useRef<FieldInputElement>(null);
  const [editing, setEditing] = useFacetState(false);
  const isSelected = useRef(false);
  const { shownText, report } = useOwnedText(inputRef, value, onChange);
  const name = useFacetRef(
    useFacetMap((own, emptyText) => own || emptyText, [], [useFacetWrap(label), useFacetWrap(placeholder)]),
    '',
  );
  const keyboard = useContext(VirtualKeyboardEventsContext);
  const { narrateText: narrateHint, preventNarrateText: preventHint } = useNarrateText();
  const { narrateText: narrateChange, preventNarrateText: preventChange } = useNarrateText();

  const select = (isNowSelected: boolean) => {
    if (isSelected.current === isNowSelected) return;
    isSelected.current = isNowSelected;
    onSelectedChange?.(isNowSelected);
  };
  const startEditing = () => {
    if (editing.get() === true) return;
    setEditing(true);
    onFocus?.();
    select(true);
  };
  const endEditing = useLatestCallback((staysSelected: boolean) => {
    const input = inputRef.current;
    if (editing.get() !== true || !input) return;
    setEditing(false);
    input.blur();
    onBlur?.(input.value, (text = '') => {
      input.value = text;
      report(text, noChange);
    });
    select(staysSelected);
  });
  const changeFocus = (hasFocus: boolean) => {
    if (!hasFocus && !disableBlurOnDeselect) endEditing(false);
    select(hasFocus);
  };

  const handleChange = useLatestCallback((change: VirtualKeyboardChange) => {
    const text = inputRef.current?.value ?? '';
    const description = describeKeyboardChange(text, change, t);
    preventChange();
    if (description !== undefined) narrateChange(description);
    report(text, change);
  });
  const handleTab = useLatestCallback(() => onTab?.());
  useFacetEffect(
    (isEditing) => {
      if (!isEditing || !keyboard) return undefined;
      const stops = [
        keyboard.changedCB(handleChange),
        keyboard.submittedCB(() => endEditing(true)),
        keyboard.dismissedCB(() => endEditing(true)),
        keyboard.tabbedCB(handleTab),
      ];
      return () => {
        for (const stop of stops) stop();
      };
    },
    [keyboard, handleChange, handleTab, endEditing],
    [editing],
  );
  useFacetEffect(
    (isEditing) => {
      if (!isEditing) return undefined;
      narrateHint(`${t('.selected')} . ${t('.hint', [name.current])}`);
      return preventHint;
    },
    [t, name, narrateHint, preventHint],
    [editing],
  );
  useFacetEffect(
    (isDisabled) => {
      if (isDisabled) endEditing(false);
    },
    [endEditing],
    [useFacetWrap(disabled)],
  );
  return { inputRef, shownText, editing, startEditing, endEditing, changeFocus };
}
