/*
 * Builds the menu beside an opened screenshot: action buttons for the player's own or another's
 * picture, a pager when the list holds more than one, and a modal with the full image. The variant
 * picks the set of buttons and, with it, how many are narrated as the total. Buttons and pager
 * count towards the same total, so the places they narrate follow on from each other. Paging goes
 * out through onGoToIndex, while what is shown comes in through facets.
 */
import { Pagination } from '#kit/controls/pagination/pagination';
import { BevelDivider } from '#kit/layout/bevelDivider';
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { FullImageModal } from '#menus/shared/dialogs/fullImageModal';
import { Spacing } from '#primitives/spacing';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { ScreenshotManageButtons } from './screenshotManageButtons';
import { ScreenshotViewButtons } from './screenshotViewButtons';
import type { ShownScreenshot } from './shownScreenshot';

export interface ScreenshotDetailsSideMenuProps extends ShownScreenshot {
  /** Whether the screenshot is the player's own. */
  variant: 'manage' | 'view';
}

/** The two that turn the pages also count among the buttons of the menu. */
const PAGER_BUTTONS = 2;

export function ScreenshotDetailsSideMenu({ variant, ...shown }: ScreenshotDetailsSideMenuProps) {
  const { screenshot, length, screenshotNarrationSuffix } = shown;
  const { t } = useTranslation('ScreenshotDetailsSideMenu');
  const fullImage = FullImageModal.useModal();
  // Must equal the number of buttons that ScreenshotManageButtons or ScreenshotViewButtons
  // renders, or the narrated places no longer match the menu.
  const ownButtons = variant === 'manage' ? 3 : 2;
  const hasPager = useFacetMap((count) => count > 1, [], [length]);
  // For the player's own screenshot this gives 3, or 5 with the pager; for another's it gives 2,
  // or 4.
  const numButtons = useFacetMap(
    (isPaged) => ownButtons + (isPaged ? PAGER_BUTTONS : 0),
    [ownButtons],
    [hasPager],
  );
  const Buttons = variant === 'manage' ? ScreenshotManageButtons : ScreenshotViewButtons;
  // The facet hooks in the props of the modal run on each render, mounted or not, which keeps the
  // order of hooks stable. Without a screenshot the modal gets an empty source and counts as
  // loading.
  return (
    <>
      <SideMenu spacingAroundSideMenu={<Spacing size={3} />}>
        <Buttons screenshot={screenshot} showFullImageModal={fullImage.show} numButtons={numButtons} />
        <Mount when={hasPager}>
          <Spacing size={1} />
          <BevelDivider />
          <Pager {...shown} numButtons={ownButtons + PAGER_BUTTONS} />
        </Mount>
      </SideMenu>
      <Mount when={fullImage.isVisible}>
        <FullImageModal.Component
          src={useFacetMap((current) => current?.image ?? '', [], [screenshot])}
          isLoading={useFacetMap((current) => current?.loadingImage ?? true, [], [screenshot])}
          closeInputLegend={t('.fullImageBack')}
          closeNarration={t('.fullImageBack')}
          narrationText={useFacetMap(
            (suffix) => joinNarration([t('.narration.fullImage'), suffix]),
            [t],
            [screenshotNarrationSuffix],
          )}
          onClose={fullImage.hide}
        />
      </Mount>
    </>
  );
}

/**
 * Gets its total as a plain number because it is mounted only while there is a pager to count.
 * Places in the list start at 0 and pages at 1, so index 0 is page 1, and choosing page 3 calls
 * onGoToIndex(2).
 */
function Pager({ index, length, onGoToIndex, numButtons }: ShownScreenshot & { numButtons: number }) {
  const { t } = useTranslation('ScreenshotDetailsSideMenu.narration');
  // The pager's two buttons come last: with a total of 5, the previous one is narrated as 4 of 5
  // and the next one as 5 of 5.
  const describe = (position: number, ...hints: readonly string[]) =>
    joinNarration([t('.buttonRole'), t('.enumeration', [`${position}`, `${numButtons}`]), ...hints]);
  return (
    <SideMenu.Item>
      <Spacing size={2} />
      <Pagination
        totalPages={length}
        currentPage={useFacetMap((current) => current + 1, [], [index])}
        onChange={(page) => onGoToIndex(page - 1)}
        counterStyle="index-counter-no-border"
        unlockMaxWidth
        narrateContextOnChange
        triggerShortcuts
        prevNarrationSuffix={describe(numButtons - 1, t('.previousScreenshotHint'), t('.moveToRightHint'))}
        nextNarrationSuffix={describe(numButtons, t('.showNextScreenshotHint'))}
      />
    </SideMenu.Item>
  );
}
