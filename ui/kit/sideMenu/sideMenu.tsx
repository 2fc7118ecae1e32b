/*
 * Builds the side panel of a screen: a scroll view that holds the caller's items, an optional
 * footer and the space for the input legend. The role, the compact flag and the narration are
 * worked out from the props and the breakpoint, then handed down by providers, so the rows and
 * parts inside read them from context. A row therefore has to be rendered inside the panel to get
 * its colors and its compact form. The parts hang on the component itself and are used as
 * SideMenu.ItemList and so on.
 */
import type { ReactNode, RefObject } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { ScrollView, type ScrollViewProps } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { SideMenuListItem } from './sideMenuListItem';
import { CompactContext, sideMenuParts } from './sideMenuParts';
import './sideMenu.css';

/**
 * The picked props reach the ScrollView unchanged through the rest parameter of SideMenu.
 */
export interface SideMenuProps
  extends Pick<
    ScrollViewProps,
    'loading' | 'focusGridIndex' | 'gamepadAlias' | 'delegateFocusByAlias' | 'flexShrinkWrapper'
  > {
  children?: ReactNode;
  role?: RoleName;
  /** A caption at the end of the panel. */
  footer?: ReactNode;
  /** Stands above the panel and below everything. */
  spacingAroundSideMenu?: ReactNode;
  scrollViewRef?: RefObject<HTMLElement | null>;
  adaptToNarrowScreens?: boolean;
  hideInputLegendSpace?: boolean;
  /** The panel reaches the edges of the screen and has no borders there. */
  fullHeight?: boolean;
  narrationPrefix?: FacetOr<string>;
  narrationRole?: FacetOr<string>;
  narrationSuffix?: FacetOr<string>;
}

/** The panel at the side of a screen that offers what the screen can show. */
export function SideMenu({
  children,
  role = 'neutral80',
  footer,
  spacingAroundSideMenu,
  scrollViewRef,
  adaptToNarrowScreens = true,
  hideInputLegendSpace = false,
  fullHeight = false,
  narrationPrefix = '',
  narrationRole = '',
  narrationSuffix = '',
  ...scrollView
}: SideMenuProps) {
  const { t } = useTranslation('SideMenu');
  const breakpoint = useBreakpoint();
  const isDesktop = breakpoint === 'desktop';
  // Both have to hold: with adaptToNarrowScreens false, a narrow screen keeps the roomy form and
  // the size 4 spacing at the top.
  const isCompact = breakpoint === 'narrow' && adaptToNarrowScreens;
  // An empty role falls back to the translated word for a menu, so 'Play', '' and 'Three places'
  // are read as 'Play . Menu . Three places'.
  const narration = useMapped(
    (prefix, kind, suffix) => joinNarration([prefix, kind || t('.narrationRoleMenu'), suffix]),
    [t],
    [narrationPrefix, narrationRole, narrationSuffix],
  );
  const { background, border } = useColorTokens(role);
  // The caller's spacing is rendered twice, once in alwaysVisibleChildren and once at the very end
  // of the scrolled content. Null or undefined brings in the size 2 spacing instead, but just on
  // desktop and just at the first of the two places.
  return (
    <NarrationGroup text={narration}>
      <RoleProvider role={role}>
        <CompactContext value={isCompact}>
          <ScrollView
            {...scrollView}
            delegateFocusFromMemory
            floating={!isDesktop}
            innerRef={scrollViewRef}
            alwaysVisibleChildren={spacingAroundSideMenu ?? (isDesktop ? <Spacing size={2} /> : undefined)}
          >
            <fast-div
              className={joinClassNames(
                'side-menu',
                fullHeight && 'side-menu-full-height',
                background.base,
                border.base,
              )}
            >
              <Spacing size={isCompact ? 2 : 4} />
              {children}
              {footer && (
                <fast-div className="side-menu-footer">
                  <Text type="captionShort" variant="dimmer">
                    {footer}
                  </Text>
                </fast-div>
              )}
              <Spacing size={4} />
            </fast-div>
            {!hideInputLegendSpace && <InputLegend.Space extraSpace={<Spacing size={1} />} />}
            {spacingAroundSideMenu}
          </ScrollView>
        </CompactContext>
      </RoleProvider>
    </NarrationGroup>
  );
}

SideMenu.displayName = 'SideMenu';
SideMenu.ListItem = SideMenuListItem;
SideMenu.Item = sideMenuParts.Item;
SideMenu.ItemList = sideMenuParts.ItemList;
SideMenu.ItemRow = sideMenuParts.ItemRow;
SideMenu.ItemMain = sideMenuParts.ItemMain;
SideMenu.ItemCell = sideMenuParts.ItemCell;
SideMenu.Divider = sideMenuParts.Divider;
