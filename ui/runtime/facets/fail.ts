import { useState } from 'react';

/** Hands an error to the error boundary above, wherever it was caught. */
export function useFail(): (error: unknown) => void {
  const [, update] = useState<undefined>();
  return (error) =>
    update(() => {
      throw error;
    });
}
