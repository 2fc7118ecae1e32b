/*
 * Renders the share, full image and manage buttons from one list, whose order is both the order on
 * screen and the narrated place. The total comes from the caller, since the pager below may add to
 * it.
 */
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { Spacing } from '#primitives/spacing';
import type { Facet } from '#runtime/facets/values';
import { useManageMenu } from './manageMenu';
import { useShareScreenshot } from './shareScreenshot';
import type { ShownScreenshot } from './shownScreenshot';
import { SideMenuButton } from './sideMenuButton';

export interface DetailsButtonsProps extends Pick<ShownScreenshot, 'screenshot'> {
  showFullImageModal(): void;
  numButtons: Facet<number>;
}

/** What players can do with a screenshot of their own. */
export function ScreenshotManageButtons({ screenshot, showFullImageModal, numButtons }: DetailsButtonsProps) {
  // The hooks are called inside the list, so no entry may become conditional. Adding or removing
  // one also means changing the 3 that ScreenshotDetailsSideMenu counts for this variant.
  const buttons = [
    { labelKey: '.share', variant: 'primary', onClick: useShareScreenshot(screenshot) },
    { labelKey: '.fullImage', variant: 'secondary', onClick: showFullImageModal },
    { labelKey: '.manage', variant: 'secondary', onClick: useManageMenu(screenshot) },
  ] as const;
  return buttons.map((button, index) => (
    <SideMenu.Item key={button.labelKey}>
      <SideMenuButton {...button} position={index + 1} numButtons={numButtons} />
      <Spacing size={1} />
    </SideMenu.Item>
  ));
}
