import { useState } from 'react';

let uniqueIdentifierCounter = 0;

/** An element id that no other component of the page has. */
export function useUniqueIdentifier(): string {
  const [identifier] = useState(() => {
    const id = `unique-identifier${uniqueIdentifierCounter}`;
    uniqueIdentifierCounter += 1;
    return id;
  });
  return identifier;
}
