/*
 * Puts the gallery screen together and parts viewing from selecting. The list hook derives filter,
 * page and selection from the caller's screenshots; the error type then decides whether the grid
 * or a message fills the screen. Above it, the options row gives way to the selection row while
 * the player selects. A press on a screenshot either toggles its id or goes to the caller. One
 * scroll ref joins the grid, the divider and the jump back to the top.
 */
import { type ReactNode, useRef } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { Spacing } from '#primitives/spacing';
import { userAccountFacet } from '#runtime/catalogue/players';
import { type Screenshot, screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { type FacetOr, useFacetCallback, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import type { ScreenshotFilterType } from '../screenshotFilterOptions';
import type { ScreenshotFilter, ScreenshotGroups } from '../screenshotGroups';
import type { ScreenshotSortOrder } from '../screenshotPage';
import { GalleryContent } from './galleryContent';
import { firstDropdownAlias, useGalleryDropdowns } from './galleryDropdowns';
import { galleryErrorType, ScreenshotGalleryErrorType } from './galleryErrorType';
import { useGalleryList } from './galleryList';
import { GalleryOptionsRow } from './galleryOptionsRow';
import { ScreenshotGalleryError } from './screenshotGalleryError';
import { ScreenshotGalleryGrid } from './screenshotGalleryGrid';
import { toggleSelected, UNLIMITED } from './selection';
import { SelectionRow, type SelectionRowProps } from './selectionRow';
import './screenshotGalleryContainer.css';

/**
 * The selection props are optional, as a screen that only shows screenshots has no use for them.
 */
interface ScreenshotGalleryContainerProps
  extends Partial<Pick<SelectionRowProps, 'selectionType' | 'onCancelSelection' | 'onSubmitSelection'>> {
  headerText: FacetOr<string>;
  /** Adds to the title how many screenshots there are, or are selected, and how many there can be. */
  showHeaderNumbers?: boolean;
  /**
   * Source of the list, the filter options and the total in the title. When the caller's groups
   * change, filter, page and selection are corrected to match.
   */
  screenshotLists: Facet<ScreenshotGroups>;
  /** Not called while the player selects screenshots. */
  onScreenshotClicked(screenshot: Screenshot, sort: ScreenshotSortOrder, filter: ScreenshotFilter): void;
  /**
   * Used twice: it holds back the message for an empty gallery, and it is the loading state of the
   * grid.
   */
  isLoadingScreenshots?: FacetOr<boolean>;
  /** Stand after the dropdowns. */
  managementRowButtons?: ReactNode;
  /** Stands below them. */
  banner?: ReactNode;
  /**
   * The mode belongs to the caller. Nothing here switches it; cancelling and submitting are only
   * handed on to the selection row as callbacks.
   */
  selectionEnabled?: FacetOr<boolean>;
  /**
   * Without it the selection is UNLIMITED, and the title then shows no numbers during selection,
   * as there is no maximum to name.
   */
  maxSelection?: number;
  /**
   * Also picks the message for an empty list: "noShowcased" leads to NoShowcaseable, other values
   * to EmptyGallery.
   */
  filterType?: ScreenshotFilterType;
  /** One step back in the history, if not given. */
  onGoBack?: () => void;
}

/**
 * The selection types and "view" for the time without selection, so each mode finds its
 * instruction by key.
 */
const instructions = {
  view: '.screenshotClickInstructions',
  confirm: '.selectionClickInstructions',
  delete: '.deletionClickInstructions',
} as const;

/** The screen of every list of the player's own screenshots. */
export function ScreenshotGalleryContainer({
  headerText,
  showHeaderNumbers = false,
  screenshotLists,
  onScreenshotClicked,
  isLoadingScreenshots = false,
  managementRowButtons,
  banner,
  selectionEnabled = false,
  selectionType = 'confirm',
  maxSelection = UNLIMITED,
  onCancelSelection,
  onSubmitSelection,
  filterType = 'all',
  onGoBack,
}: ScreenshotGalleryContainerProps) {
  const { t } = useTranslation('ScreenshotGalleryContainer');
  const { t: narrate } = useTranslation('ScreenshotGalleryContainer.narration');
  const scrollRef = useRef<HTMLElement>(null);
  // Wrapped once, so that all readers below get a facet even when the caller gives a plain
  // boolean.
  const isSelecting = useFacetWrap(selectionEnabled);
  const gallery = useGalleryList({ groups: screenshotLists, isSelecting, scrollRef });
  const { list, filter, sortOrder, selectedIds, setSelectedIds } = gallery;
  const dropdowns = useGalleryDropdowns();

  // Supplies the maximum for the title and the load error for the error type.
  const galleryData = useSharedFacet(screenshotGalleryFacet);
  const title = useFacetMap(
    (text, isOn, ids, { all }, { maxScreenshots }) => {
      if (!showHeaderNumbers || (isOn && maxSelection === UNLIMITED)) return text;
      // The total comes from all screenshots, so a filter does not change it. With 12 screenshots
      // and a maxScreenshots of 50 the numbers are 12 and 50; with 3 selected and a maxSelection
      // of 5 they are 3 and 5.
      const [count, most] = isOn ? [ids.length, maxSelection] : [all.length, maxScreenshots];
      return t('.headerTextWithNumbers', [text, `${count}`, `${most}`]);
    },
    [t, showHeaderNumbers, maxSelection],
    [useFacetWrap(headerText), isSelecting, selectedIds, screenshotLists, galleryData],
  );
  // Emptiness is judged by fullData, while the grid gets pageData; both come from the same list.
  const errorType = useFacetMap(
    ({ isLoggedInWithOrvantaAccount }, { loadGalleryError }, isLoading, { fullData }) =>
      galleryErrorType({
        isLoggedInWithOrvantaAccount,
        loadGalleryError,
        isLoading,
        isEmpty: fullData.length === 0,
        filterType,
      }),
    [filterType],
    [useSharedFacet(userAccountFacet), galleryData, useFacetWrap(isLoadingScreenshots), list],
  );
  // Yields a handler made from the current mode, selection, sort order and filter. The last two go
  // along with the screenshot, so the caller learns in which list it was pressed.
  const press = useFacetCallback(
    (isOn, ids, sort, shown) => (screenshot: Screenshot) => {
      // The ids passed in are those that still exist, so a toggle also writes back a list without
      // deleted ones. The limit is handed to toggleSelected; nothing here checks it.
      if (isOn) setSelectedIds(toggleSelected(ids, screenshot.id, maxSelection));
      else onScreenshotClicked(screenshot, sort, shown);
    },
    [setSelectedIds, maxSelection, onScreenshotClicked],
    [isSelecting, selectedIds, sortOrder, filter],
  );
  const pageData = useFacetMap((shown) => shown.pageData, [], [list]);
  // Any error hides the whole options row, and with it the caller's buttons and banner. An empty
  // gallery that is still loading counts as NoError and keeps them.
  const hasOptions = useFacetMap(
    (error, isOn) => error === ScreenshotGalleryErrorType.NoError && !isOn,
    [],
    [errorType, isSelecting],
  );
  // Read in this order: the name, that it is a grid, and what a press does. Only the last part
  // depends on the mode.
  const gridNarration = useFacetMap(
    (isOn) =>
      joinNarration([
        narrate('.screenshots'),
        narrate('.grid'),
        narrate(instructions[isOn ? selectionType : 'view']),
      ]),
    [narrate, selectionType],
    [isSelecting],
  );
  // The selection row hangs on isSelecting alone, so it stays when a message replaces the grid.
  // The error type is unwrapped because its two outcomes are different trees; the values inside
  // the grid stay facets.
  return (
    <ZodiredScreenLayout
      title={title}
      screenAnalyticsId="ScreenshotGalleryContainer"
      gamepadAlias="screenshot-gallery-container"
      delegateByAlias={firstDropdownAlias(dropdowns)}
      onBack={onGoBack}
    >
      <Grid>
        <Spacing size={3} />
        <Mount when={hasOptions}>
          <GalleryOptionsRow
            {...gallery}
            {...dropdowns}
            groups={screenshotLists}
            filterType={filterType}
            managementRowButtons={managementRowButtons}
            banner={banner}
          />
        </Mount>
        <Mount when={isSelecting}>
          <SelectionRow
            selectionType={selectionType}
            selectedIds={selectedIds}
            onCancelSelection={onCancelSelection}
            onSubmitSelection={onSubmitSelection}
          />
        </Mount>
        <Spacing size={3} />
        <UnwrapFacet data={errorType}>
          {(error) =>
            error === ScreenshotGalleryErrorType.NoError ? (
              <GalleryContent scrollRef={scrollRef}>
                <NarrationGroup text={gridNarration}>
                  <ScreenshotGalleryGrid
                    displayData={pageData}
                    onScreenshotClicked={press}
                    innerRef={scrollRef}
                    changePage={gallery.showPage}
                    totalPages={gallery.totalPages}
                    currentPage={gallery.currentPage}
                    selectionEnabled={isSelecting}
                    selectedScreenshots={selectedIds}
                    isLoadingScreenshots={isLoadingScreenshots}
                  />
                </NarrationGroup>
              </GalleryContent>
            ) : (
              <MiddleColumn fullHeight>
                <ScreenshotGalleryError errorType={error} />
              </MiddleColumn>
            )
          }
        </UnwrapFacet>
        <InputLegend.Space addSafeZone={false} />
      </Grid>
    </ZodiredScreenLayout>
  );
}
