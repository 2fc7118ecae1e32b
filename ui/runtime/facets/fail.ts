import { createContext } from 'react';
import { reportNewError } from './newErrors';

/** Hands an error to the error boundary above, for what fails outside a render. */
export const FailContext = createContext<(error: unknown) => void>(reportNewError);
