import type { ComponentType } from 'react';
import type { MaskIconProps } from '../../icons/maskIcon';

export type OptionValue = string | number;

/** One of the things that the player can choose from. */
export interface DropdownOption<V extends OptionValue = OptionValue> {
  value: V;
  label: string;
  /** Shown and read while the option is chosen. */
  description?: string;
  /** Read in the place of the label. */
  narrationText?: string;
  /** Read when the player chooses the option. */
  narrationSuffix?: string;
  Icon?: ComponentType<MaskIconProps>;
  imageSource?: string;
  /** Marked whatever the current value is. */
  isSelected?: boolean;
  /** False: the option is something to do, not something to choose. */
  isSelectable?: boolean;
  /** Reads the option's place in the list, "2 of 5". */
  enumeration?: string;
  gamepadAlias?: string;
  testId?: string;
}
