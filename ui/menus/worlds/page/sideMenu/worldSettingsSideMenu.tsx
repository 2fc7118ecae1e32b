import { type ReactNode, useRef } from 'react';
import { isConsolePlatform } from '#kit/permissions/platforms';
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { Spacing } from '#primitives/spacing';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { everyFrame } from '#runtime/facets/frames';
import {
  type FacetOr,
  useFacetEffect,
  useFacetMap,
  useFacetUnwrap,
  useFacetWrap,
} from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { type WorldSettingsTab, worldSettingsTabs } from '../worldSettingsTabs';
import { SideMenuItem } from './sideMenuItem';
import { WorldPreview } from './worldPreview';

/** The first two buttons of the menu. */
export const MAIN_BUTTON_ALIAS = 'main-button';
export const SECONDARY_BUTTON_ALIAS = 'secondary-button';

const noItems: readonly WorldSettingsTab[] = [];

interface SideMenuListProps {
  /** Follow the tabs that every world has. */
  additionalMenuItems?: FacetOr<readonly WorldSettingsTab[]>;
}

const SideMenuList = ({ additionalMenuItems = noItems }: SideMenuListProps) => (
  <SideMenu.ItemList
    items={useFacetMap(
      (additional) => [...worldSettingsTabs, ...additional],
      [],
      [useFacetWrap(additionalMenuItems)],
    )}
    renderItem={({ item }) => <SideMenuItem item={item} />}
  />
);

/** Without room on a console nothing can be made there, but perhaps on a Velkor. */
function useFirstButton(): string {
  const alias = useFacetMap(
    ({ platform, isStorageLow, isStorageFull }) =>
      isConsolePlatform(platform) && (isStorageLow || isStorageFull)
        ? SECONDARY_BUTTON_ALIAS
        : MAIN_BUTTON_ALIAS,
    [],
    [useSharedFacet(deviceInformationFacet)],
  );
  const current = useFacetUnwrap(alias);
  return typeof current === 'string' ? current : MAIN_BUTTON_ALIAS;
}

/** Shows a new picture of the world to a player who has scrolled on. */
function useScrollToNewPreview(image: Facet<string>) {
  const scroller = useRef<HTMLElement>(null);
  useFacetEffect(
    () => {
      const stop = everyFrame(() => {
        // nothing to scroll before the menu has been drawn
        if (!scroller.current?.scrollHeight) return;
        scroller.current.scrollTop = 0;
        stop();
      });
      return stop;
    },
    [],
    [image],
  );
  return scroller;
}

export interface WorldSettingsSideMenuProps extends SideMenuListProps {
  worldPreviewImage: Facet<string>;
  showSpinner?: FacetOr<boolean>;
  /** What can be done with the world. */
  sideMenuButtons: ReactNode;
  onEditThumbnail?: () => void;
}

/** The world in a picture, what can be done with it, and the tabs of its settings. */
export const WorldSettingsSideMenu = ({
  worldPreviewImage,
  showSpinner,
  sideMenuButtons,
  onEditThumbnail,
  additionalMenuItems,
}: WorldSettingsSideMenuProps) => (
  <SideMenu
    gamepadAlias="cnw-side-menu"
    loading={showSpinner}
    delegateFocusByAlias={useFirstButton()}
    scrollViewRef={useScrollToNewPreview(worldPreviewImage)}
  >
    <SideMenu.Item>
      <WorldPreview image={worldPreviewImage} onEditThumbnail={onEditThumbnail} />
    </SideMenu.Item>
    <Spacing size={2} />
    {sideMenuButtons}
    <Spacing size={2} />
    <SideMenuList additionalMenuItems={additionalMenuItems} />
  </SideMenu>
);
