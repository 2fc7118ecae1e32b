import { type RefObject, useRef } from 'react';
import type { VirtualKeyboardChange } from '#runtime/bridge/virtualKeyboard';
import { type FacetOr, useFacetLayoutEffect, useFacetState, useFacetWrap } from '#runtime/facets/hooks';

export type ReportText = (text: string, change: VirtualKeyboardChange) => void;

/**
 * Writes the owner's text into an input, and tells the owner of a text that the input has. The two can differ:
 * an owner may answer late, or not keep the text at all.
 */
export function useOwnedText(
  inputRef: RefObject<HTMLInputElement | null>,
  value: FacetOr<string>,
  onChange: ReportText | undefined,
) {
  const [shownText, setShownText] = useFacetState('');
  /** What the owner was told and has not given back yet. */
  const reported = useRef<readonly string[]>([]);
  useFacetLayoutEffect(
    (text) => {
      const input = inputRef.current;
      const place = reported.current.indexOf(text);
      reported.current = place === -1 ? [] : reported.current.slice(place + 1);
      // an owner who answers late gives back texts that the player has typed on from
      if (!input || place !== -1) return;
      if (input.value !== text) input.value = text;
      setShownText(text);
    },
    [inputRef, setShownText],
    [useFacetWrap(value)],
  );
  const report: ReportText = (text, change) => {
    reported.current = [...reported.current, text];
    setShownText(text);
    onChange?.(text, change);
  };
  return { shownText, report };
}
