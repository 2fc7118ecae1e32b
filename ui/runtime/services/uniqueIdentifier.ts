import { useState } from 'react';

let uniqueIdentifierCounter = 0;

/** Numbers the dropdowns of the page. Whatever else needs a name of its own takes React's `useId`. */
export function useUniqueIdentifier(): string {
  const [identifier] = useState(() => {
    const id = `unique-identifier${uniqueIdentifierCounter}`;
    uniqueIdentifierCounter += 1;
    return id;
  });
  return identifier;
}
