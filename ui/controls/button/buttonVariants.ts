/*
 * Maps each button variant to its colour role and its kind of text; 'hero' shares the role of
 * 'primary' but has a text type of its own.
 */
import type { TextType } from '#primitives/typography';
import type { ColorRole } from '#theme/tokens/vocabulary';

export type ButtonVariant = 'primary' | 'secondary' | 'destructive' | 'hero';

export const roleOfVariant: Readonly<Record<ButtonVariant, ColorRole>> = {
  primary: 'primary',
  secondary: 'secondary',
  destructive: 'destructive',
  hero: 'primary',
};

export const textTypeOfVariant: Readonly<Record<ButtonVariant, TextType>> = {
  primary: 'secondaryButton',
  secondary: 'secondaryButton',
  destructive: 'destructiveButton',
  hero: 'primaryButton',
};
