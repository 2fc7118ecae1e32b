/*
 * Renders one page of screenshots as a grid, with the pager in its footer. Page, selection and
 * mode come in as facets and changes go out through callbacks, so the grid keeps no such state
 * itself. Focus moves by item alias, which is made from the index on the page and not from the
 * place in the whole gallery.
 */
import { type RefObject, useRef } from 'react';
import { useSetFocus } from '#focus/contexts';
import { Landmark } from '#focus/engine/landmark';
import { Pagination } from '#kit/controls/pagination/pagination';
import { DeferredGridList } from '#kit/lists/deferredGridList';
import { Spacing } from '#primitives/spacing';
import type { Screenshot } from '#runtime/catalogue/progress';
import { Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useWindowEvent } from '#runtime/facets/windowEvent';
import { useIsOnScreen } from '#runtime/services/routing';
import { type Breakpoint, useBreakpoint } from '#runtime/services/scale/breakpoints';
import { ScreenshotGalleryItem, screenshotGalleryItemAlias } from './screenshotGalleryItem';

/**
 * Needs a count for each breakpoint, or the lookup in galleryColumnCount no longer compiles.
 */
const columnCounts = { narrow: 2, tablet: 4, desktop: 6 } as const;

export const galleryColumnCount = (width: Breakpoint): number => columnCounts[width];

/** Home and End lead to the first and the last screenshot of the page. */
function useHomeAndEnd(screenshots: Facet<readonly Screenshot[]>): void {
  const setFocus = useSetFocus();
  // Made anew from the page's data, so End follows its length: with 12 screenshots it leads to
  // index 11.
  const onKey = useFacetCallback(
    ({ length }, isOnScreen) =>
      ({ key, repeat }: KeyboardEvent) => {
        // A held key acts once. An empty page has nothing to focus, and End would ask for index
        // -1. As the listener is on the window, the check for the screen keeps a gallery that is
        // not showing from reacting.
        if (repeat || !isOnScreen || length === 0) return;
        if (key === 'Home') setFocus(screenshotGalleryItemAlias(0));
        if (key === 'End') setFocus(screenshotGalleryItemAlias(length - 1));
      },
    [setFocus],
    [screenshots, useIsOnScreen()],
  );
  useWindowEvent('keydown', onKey);
}

interface ScreenshotGalleryGridProps {
  /** Of the page that is shown. */
  displayData: Facet<readonly Screenshot[]>;
  onScreenshotClicked(screenshot: Screenshot): void;
  /**
   * Owned by the container, which reads and resets the scroll position through it.
   */
  innerRef: RefObject<HTMLElement | null>;
  /**
   * The container passes showPage, so a change of page also scrolls to the top and moves focus to
   * the first item.
   */
  changePage(page: number): void;
  totalPages: Facet<number>;
  /**
   * Counts from 1 and is already bounded by the page count when it comes from useGalleryList.
   */
  currentPage: Facet<number>;
  selectionEnabled: Facet<boolean>;
  selectedScreenshots: Facet<readonly string[]>;
  isLoadingScreenshots: FacetOr<boolean>;
}

export function ScreenshotGalleryGrid({
  displayData,
  onScreenshotClicked,
  innerRef,
  changePage,
  totalPages,
  currentPage,
  selectionEnabled,
  selectedScreenshots,
  isLoadingScreenshots,
}: ScreenshotGalleryGridProps) {
  const pagerRef = useRef<HTMLElement>(null);
  // Stays a facet, so that a change of mode reaches the items without rendering the grid again.
  const variant = useFacetMap((isOn) => (isOn ? 'select' : 'view'), [], [selectionEnabled]);
  useHomeAndEnd(displayData);
  const gap = <Spacing size={2} />;
  // The hooks called within this JSX run on every render and must not move under a condition or
  // into renderItem. The pager needs more than one page: a count of 1 hides it, 2 shows it.
  return (
    <DeferredGridList
      loading={isLoadingScreenshots}
      gamepadAlias="screenshot-gallery-grid"
      data={displayData}
      columns={galleryColumnCount(useBreakpoint())}
      firstRowSeparatorVertical={gap}
      itemSeparatorVertical={gap}
      itemSeparatorHorizontal={gap}
      innerRef={innerRef}
      renderItem={({ itemFacet, index, listLengthFacet }) => (
        <Item
          screenshot={itemFacet}
          index={index}
          length={listLengthFacet}
          variant={variant}
          selectedScreenshots={selectedScreenshots}
          onScreenshotClicked={onScreenshotClicked}
        />
      )}
      footer={
        <>
          <Spacing size={4} />
          <Mount when={useFacetMap((count) => count > 1, [], [totalPages])}>
            <Landmark containerRef={pagerRef}>
              <fast-div ref={pagerRef}>
                <Pagination totalPages={totalPages} currentPage={currentPage} onChange={changePage} />
              </fast-div>
            </Landmark>
            <Spacing size={4} />
          </Mount>
        </>
      }
    />
  );
}

interface ItemProps extends Pick<ScreenshotGalleryGridProps, 'onScreenshotClicked' | 'selectedScreenshots'> {
  screenshot: Facet<Screenshot>;
  index: number;
  length: Facet<number>;
  variant: Facet<'select' | 'view'>;
}

/**
 * A component of its own because it calls a hook, which a render callback must not do. Each item
 * derives its own mark from the ids, and selectedScreenshots is taken out so that it is not passed
 * further down.
 */
const Item = ({ selectedScreenshots, ...item }: ItemProps) => (
  <ScreenshotGalleryItem
    {...item}
    isSelected={useFacetMap(({ id }, ids) => ids.includes(id), [], [item.screenshot, selectedScreenshots])}
  />
);
