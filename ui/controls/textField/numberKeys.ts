/**
 * Lets only digits into an input for numbers, as many as fit. By itself it would count up and down by the arrows,
 * ignore its length, and keep half a number such as "1e" from the page.
 */
export function keepToDigits(event: KeyboardEvent): void {
  const { key, ctrlKey, metaKey } = event;
  const { value, maxLength } = event.currentTarget as HTMLInputElement;
  const isCharacter = key.length === 1 && !ctrlKey && !metaKey;
  const isFull = maxLength >= 0 && value.length >= maxLength && !getSelection()?.toString();
  const isRefused = isFull || !/\p{Nd}/u.test(key);
  if (key === 'ArrowUp' || key === 'ArrowDown' || (isCharacter && isRefused)) event.preventDefault();
}
