/*
 * Builds the dropdown's choices from the screenshot groups. The whole list is offered even when it
 * is empty, the other groups only while they hold something. Empty groups are left out before the
 * options are numbered, so the enumeration covers just the choices on offer.
 */
import type { DropdownOption } from '#kit/controls/dropdowns/dropdownOption';
import { numberOptions } from '#kit/controls/dropdowns/numberOptions';
import { type FacetOr, useFacetMemo, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { ScreenshotFilter, type ScreenshotGroups } from './screenshotGroups';

/** Whether all screenshots can be picked, or only those that are to join the showcased ones. */
export type ScreenshotFilterType = 'all' | 'noShowcased';

/** A choice for each group that holds something, with the count. */
export function useScreenshotFilterOptions(
  groups: Facet<ScreenshotGroups>,
  filterType: FacetOr<ScreenshotFilterType> = 'all',
): Facet<readonly DropdownOption<ScreenshotFilter>[]> {
  const { t } = useTranslation('ScreenshotGalleryContainer');
  return useFacetMemo(
    ({ all, showcased, unmarked, featured }, type) => {
      // For 'noShowcased' the first choice is labelled as what is available, and the showcased
      // group is not offered even if the featured screenshot is in it.
      const offersAll = type === 'all';
      const option = (key: string, { length }: readonly unknown[], value: ScreenshotFilter) => ({
        label: t(key, [`${length}`]),
        value,
      });
      // Take five screenshots, two of them showcased and one of those two featured: the choices
      // show 5, 2, 3 and 1. For the picker's 'noShowcased' list four remain, and the choices show
      // 4, 3 and 1.
      return numberOptions(
        [
          option(offersAll ? '.showAll' : '.available', all, ScreenshotFilter.ShowAll),
          ...(offersAll && showcased.length > 0
            ? [option('.showcased', showcased, ScreenshotFilter.Showcased)]
            : []),
          ...(unmarked.length > 0 ? [option('.unmarked', unmarked, ScreenshotFilter.Unmarked)] : []),
          ...(featured.length > 0 ? [option('.featured', featured, ScreenshotFilter.Featured)] : []),
        ],
        (place) => t('.optionsEnumeration', place),
        'screenshot-filter-menu-options-',
      );
    },
    [t],
    [groups, useFacetWrap(filterType)],
  );
}
