import { placeInList } from '../../shared/placeInList';
import type { DropdownOption, OptionValue } from './dropdownOption';

/**
 * Tells the options of a menu their places: to players by a text, and to the focus by the stem of their aliases and
 * the position.
 */
export const numberOptions = <V extends OptionValue>(
  options: readonly DropdownOption<V>[],
  describe: (place: [position: string, count: string]) => string,
  aliasStem?: string,
): DropdownOption<V>[] =>
  options.map((option, index) => ({
    ...option,
    enumeration: describe(placeInList(index, options.length)),
    ...(aliasStem !== undefined && { gamepadAlias: `${aliasStem}${index + 1}` }),
  }));
