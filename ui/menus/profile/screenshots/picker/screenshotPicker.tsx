/*
 * Reuses the gallery container for a choice: a click passes the screenshot to the caller instead
 * of opening its details. The candidates are narrowed by filterType before they are split into
 * groups, so the groups and their counts cover only what can be chosen here.
 */
import type { ReactNode } from 'react';
import { type Screenshot, screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { ScreenshotGalleryContainer } from '../container/screenshotGalleryContainer';
import { useIsGalleryLoading } from '../galleryLoading';
import type { ScreenshotFilterType } from '../screenshotFilterOptions';
import { useScreenshotGroups } from '../screenshotGroups';

interface ScreenshotPickerProps {
  onScreenshotSelect(screenshot: Screenshot): void;
  /** One step back in the history, if not given. */
  onGoBack?: () => void;
  managementRowButtons?: ReactNode;
  filterType?: ScreenshotFilterType;
}

/** Lets the player choose one of their own screenshots. */
export function ScreenshotPicker({
  onScreenshotSelect,
  filterType = 'all',
  ...screen
}: ScreenshotPickerProps) {
  const { t } = useTranslation('ScreenshotPicker');
  const gallery = useSharedFacet(screenshotGalleryFacet);
  // With 'noShowcased' a screenshot passes if it is not showcased, or if it is the featured kind.
  // One that is showcased without being featured is dropped, as it already has its place.
  const candidates = useFacetMemo(
    ({ screenshots }) =>
      filterType === 'all'
        ? screenshots
        : screenshots.filter(({ showcased, featured }) => !showcased || featured),
    [filterType],
    [gallery],
  );
  return (
    <ScreenshotGalleryContainer
      {...screen}
      headerText={t('.header')}
      screenshotLists={useScreenshotGroups(candidates)}
      isLoadingScreenshots={useIsGalleryLoading()}
      filterType={filterType}
      onScreenshotClicked={onScreenshotSelect}
    />
  );
}
