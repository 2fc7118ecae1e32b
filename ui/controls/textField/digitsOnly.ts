import { type RefObject, useEffect } from 'react';

/** Hears also a phone's keyboard, which names no keys. What comes with digits in it, the browser itself strips. */
function keepToDigits(event: InputEvent): void {
  const { value, maxLength } = event.currentTarget as HTMLInputElement;
  const { data, inputType } = event;
  if (!data || inputType !== 'insertText') return;
  const replaced = getSelection()?.toString().length ?? 0;
  const isTooLong = maxLength >= 0 && value.length - replaced + data.length > maxLength;
  if (isTooLong || !/\p{Nd}/u.test(data)) event.preventDefault();
}

function keepFromCounting(event: KeyboardEvent): void {
  if (event.key === 'ArrowUp' || event.key === 'ArrowDown') event.preventDefault();
}

/**
 * Lets only digits into an input while it is one for numbers, as many as fit. By itself it would count up and down by
 * the arrows, ignore its length, and keep half a number such as "1e" from the page.
 */
export function useDigitsOnly(inputRef: RefObject<HTMLInputElement | null>): void {
  useEffect(() => {
    const input = inputRef.current;
    const ifNumber =
      <E extends Event>(handle: (event: E) => void) =>
      (event: E) => {
        if (input?.type === 'number') handle(event);
      };
    const handleInput = ifNumber(keepToDigits);
    const handleKey = ifNumber(keepFromCounting);
    input?.addEventListener('beforeinput', handleInput);
    input?.addEventListener('keydown', handleKey);
    return () => {
      input?.removeEventListener('beforeinput', handleInput);
      input?.removeEventListener('keydown', handleKey);
    };
  }, [inputRef]);
}
