import { useState } from 'react';

/** Hands an error to the error boundary above, wherever it was caught; the same function for the component's life. */
export function useFail(): (error: unknown) => void {
  const [fail, update] = useState<(error: unknown) => void>(
    () => (error: unknown) =>
      update(() => {
        throw error;
      }),
  );
  return fail;
}
