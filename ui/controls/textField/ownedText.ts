import { type RefObject, useRef } from 'react';
import type { VirtualKeyboardChange } from '../../runtime/bridge/virtualKeyboard';
import { type FacetOr, useFacetLayoutEffect, useFacetWrap } from '../../runtime/facets/hooks';

export type ReportText = (text: string, change: VirtualKeyboardChange) => void;

/** Writes the owner's text into an input, and returns what tells the owner of a text that the input has. */
export function useOwnedText(
  inputRef: RefObject<HTMLInputElement | null>,
  value: FacetOr<string>,
  onChange: ReportText | undefined,
): ReportText {
  /** What the owner was told and has not given back yet. */
  const reported = useRef<readonly string[]>([]);
  useFacetLayoutEffect(
    (text) => {
      const input = inputRef.current;
      const place = reported.current.indexOf(text);
      reported.current = place === -1 ? [] : reported.current.slice(place + 1);
      // an owner who answers late gives back texts that the player has typed on from
      if (input && place === -1 && input.value !== text) input.value = text;
    },
    [inputRef],
    [useFacetWrap(value)],
  );
  return (text, change) => {
    reported.current = [...reported.current, text];
    onChange?.(text, change);
  };
}
