import { createContext } from 'react';

/** Makes the controls below look hovered, pressed or focused whatever the player does. */
interface InteractionStateOverride {
  hovered: boolean;
  pressState: string;
  focused: boolean;
}

export const InteractionStateOverrideContext = createContext<InteractionStateOverride | null>(null);
