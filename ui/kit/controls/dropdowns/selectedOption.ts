import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import type { DropdownOption, OptionValue } from './dropdownOption';

/** The option that has the current value, if one does. */
export const useSelectedOption = <V extends OptionValue>(
  options: FacetOr<readonly DropdownOption<V>[]>,
  value: FacetOr<V | undefined>,
): Facet<DropdownOption<V> | undefined> =>
  useFacetMap(
    (all, current) => all.find((option) => option.value === current),
    [],
    [useFacetWrap<readonly DropdownOption<V>[]>(options), useFacetWrap<V | undefined>(value)],
  );
