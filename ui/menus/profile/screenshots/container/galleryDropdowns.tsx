/*
 * Decides which of the two dropdowns, filter and sort, a gallery offers, and renders them. The
 * flags from useGalleryDropdowns go both to firstDropdownAlias, which names the one the screen
 * delegates to, and to GalleryDropdowns as props, so the two agree. The choices themselves are
 * held by the caller: they come in as facets and go out through callbacks.
 */
import { useContext } from 'react';
import type { OptionValue } from '#kit/controls/dropdowns/dropdownOption';
import { ModalMenuDropdown, type ModalMenuDropdownProps } from '#kit/controls/dropdowns/modalMenuDropdown';
import { numberOptions } from '#kit/controls/dropdowns/numberOptions';
import { isNintendoPlatform } from '#kit/permissions/platforms';
import { Spacing } from '#primitives/spacing';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useTranslation } from '#runtime/services/translation';
import { type ScreenshotFilterType, useScreenshotFilterOptions } from '../screenshotFilterOptions';
import type { ScreenshotFilter, ScreenshotGroups } from '../screenshotGroups';
import { ScreenshotSortOrder } from '../screenshotPage';

/**
 * Used by the rendered dropdowns and by firstDropdownAlias; if the two differed, the screen would
 * delegate to an alias that no dropdown carries.
 */
const filterDropdownAlias = 'filter-dropdown-alias';
const sortDropdownAlias = 'sort-dropdown-alias';

interface OfferedDropdowns {
  hasFilter: boolean;
  hasSort: boolean;
}

/** What can be chosen: only the showcase has groups to filter by, and a Nintendo Switch tells no capture times. */
export function useGalleryDropdowns(): OfferedDropdowns {
  const isNintendo = useFacetUnwrap(useFacetMap(isNintendoPlatform, [], [useContext(PlatformContext)]));
  // The strict comparison offers sorting only for a definite false; anything else that the
  // unwrapping might give leaves it hidden.
  return { hasFilter: useFeatureFlag('zodired.screenshotsShowcase'), hasSort: isNintendo === false };
}

/**
 * Follows the order on the screen: with both flags the filter's alias is returned, with only
 * hasSort the other one, and with neither undefined.
 */
export function firstDropdownAlias({ hasFilter, hasSort }: OfferedDropdowns): string | undefined {
  if (hasFilter) return filterDropdownAlias;
  return hasSort ? sortDropdownAlias : undefined;
}

export interface GalleryDropdownsProps extends OfferedDropdowns {
  /**
   * Feeds the filter options together with filterType; the sort options are the same for every
   * gallery.
   */
  groups: Facet<ScreenshotGroups>;
  filterType: ScreenshotFilterType;
  filter: Facet<ScreenshotFilter>;
  changeFilter(filter: ScreenshotFilter): void;
  sortOrder: Facet<ScreenshotSortOrder>;
  changeSortOrder(order: ScreenshotSortOrder): void;
}

/**
 * Generic over the option's value, so that the options, the value and the callback of one dropdown
 * must agree in type.
 */
const Dropdown = <V extends OptionValue>(dropdown: ModalMenuDropdownProps<V>) => (
  <fast-div className="gallery-dropdown">
    <ModalMenuDropdown {...dropdown} matchButtonHeight />
  </fast-div>
);

export function GalleryDropdowns({
  hasFilter,
  hasSort,
  groups,
  filterType,
  filter,
  changeFilter,
  sortOrder,
  changeSortOrder,
}: GalleryDropdownsProps) {
  const { t } = useTranslation('ScreenshotGalleryContainer');
  // Runs even if the filter is not offered, since hooks must be called in the same order on every
  // render.
  const filterOptions = useScreenshotFilterOptions(groups, filterType);
  const sortOptions = numberOptions(
    [
      { label: t('.newestFirst'), value: ScreenshotSortOrder.NewestFirst },
      { label: t('.oldestFirst'), value: ScreenshotSortOrder.OldestFirst },
    ],
    (place) => t('.optionsEnumeration', place),
    'screenshot-sort-menu-options',
  );
  // The class for two and the spacing between them depend on both flags; a dropdown that stands
  // alone gets neither.
  return (
    <fast-div className={`gallery-dropdowns${hasFilter && hasSort ? ' gallery-dropdowns-two' : ''}`}>
      {hasFilter && (
        <Dropdown
          title={t('.filterOptions')}
          options={filterOptions}
          value={filter}
          onItemSelect={changeFilter}
          buttonTestId="filter-dropdown-button"
          gamepadAlias={filterDropdownAlias}
        />
      )}
      {hasFilter && hasSort && <Spacing size={2} />}
      {hasSort && (
        <Dropdown
          title={t('.sortOptions')}
          options={sortOptions}
          value={sortOrder}
          onItemSelect={changeSortOrder}
          buttonTestId="sort-dropdown-button"
          gamepadAlias={sortDropdownAlias}
        />
      )}
    </fast-div>
  );
}
