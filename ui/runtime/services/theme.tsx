/*
 * Offers one fixed theme through context; setting another does nothing, and without a provider
 * `useTheme` gives the same object.
 */
import { createContext, type PropsWithChildren, useContext } from 'react';

interface ThemeChoice {
  theme: string;
  onSetTheme(theme: string): void;
}

const onlyTheme: ThemeChoice = { theme: 'zodired', onSetTheme() {} };
const ThemeContext = createContext(onlyTheme);

export function ThemeProvider({ children }: PropsWithChildren) {
  return <ThemeContext value={onlyTheme}>{children}</ThemeContext>;
}

export const useTheme = () => useContext(ThemeContext);
