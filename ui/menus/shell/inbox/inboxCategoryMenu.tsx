/*
 * Draws the side menu of inbox categories and changes the route when one is chosen. The entries
 * are derived from the category views, the shared inbox data and the platform, and every entry
 * then maps its own facet to a name, picture, count and selected mark. The chosen category is not
 * kept as state here: the `tab` route parameter is the source, both for the focus target and for
 * the selected mark, so choosing an entry replaces the route and the selection follows from that.
 */
import { useContext } from 'react';
import { Tag } from '#kit/controls/tags/tag';
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { HighlightedIcon } from '#menus/shared/pictures/highlightedIcon';
import { Text } from '#primitives/text';
import { decodePathValue, path } from '#router/routePatterns';
import { inboxFacet } from '#runtime/catalogue/messages';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { RouteParamsContext, useRouterApi } from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import type { InboxCategoryView } from '../messages/inboxCategories';
import { type InboxMenuEntry, listMenuEntries } from './inboxMenuEntries';
import { useIsUprightPhone } from './uprightPhone';
import './inboxCategoryMenu.css';

/**
 * The menu's focus target and the gamepad alias of an entry are both built here, as focus finds
 * the entry only while the two strings are equal.
 */
const aliasOf = (category: string) => `inbox-category-${category}`;

/** Chooses which messages the inbox shows. */
export function InboxCategoryMenu({ views }: { views: Facet<readonly InboxCategoryView[]> }) {
  const { t } = useTranslation('InboxRoute');
  // `t` is a dependency because entries without a name of their own get a translated one.
  const entries = useFacetMap(
    (all, inbox, platform) => listMenuEntries(all, inbox, platform, t),
    [t],
    [views, useSharedFacet(inboxFacet), useContext(PlatformContext)],
  );
  // Loading is told from the offered entries, not from the views, so it lasts until at least one
  // category passes the filter.
  return (
    <SideMenu
      loading={useFacetMap(({ length }) => length === 0, [], [entries])}
      delegateFocusByAlias={useFacetMap(
        ({ tab = '' }) => aliasOf(decodePathValue(tab)),
        [],
        [useContext(RouteParamsContext)],
      )}
    >
      <SideMenu.ItemList items={entries} renderItem={({ item }) => <Entry entry={item} />} />
    </SideMenu>
  );
}

function Entry({ entry }: { entry: Facet<InboxMenuEntry> }) {
  const { t } = useTranslation('InboxRoute');
  const { replace } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  const isNarrow = useBreakpoint() === 'narrow';
  const displayName = useFacetMap((current) => current.displayName, [], [entry]);
  // The route holds the category in its path form, so it is decoded before it is compared with the
  // entry's raw value.
  const isSelected = useFacetMap(
    ({ value }, { tab = '' }) => value === decodePathValue(tab),
    [],
    [entry, useContext(RouteParamsContext)],
  );
  const select = useFacetCallback(
    (isShown) => (category: string) => {
      // Pressing the category that is already open neither records a press nor touches the route.
      if (isShown) return;
      recordButton({ button: `Inbox_${category}_Button`, screen: 'Inbox' });
      // Replacing keeps a walk through the categories out of the history, so going back leaves the
      // inbox instead of stepping through them.
      replace(path`/inbox/${category}`);
    },
    [recordButton, replace],
    [isSelected],
  );
  // One element for two places: a cell before the name when narrow, otherwise beside it. A count
  // of 0 mounts no tag.
  const count = (
    <Mount when={useFacetMap((current) => current.count > 0, [], [entry])}>
      <Tag role="destructiveTint" align="center">
        {useFacetMap((current) => `${current.count}`, [], [entry])}
      </Tag>
    </Mount>
  );
  return (
    <SideMenu.ListItem
      value={useFacetMap(({ value }) => value, [], [entry])}
      gamepadAlias={useFacetMap(({ value }) => aliasOf(value), [], [entry])}
      selected={isSelected}
      onSelect={select}
      narrationText={displayName}
      inputLegend={t('.select')}
    >
      <SideMenu.ItemRow>
        <SideMenu.ItemCell>
          <HighlightedIcon
            iconSrc={useFacetMap(({ imageUrl }) => imageUrl, [], [entry])}
            selected={isSelected}
          />
        </SideMenu.ItemCell>
        {isNarrow && <SideMenu.ItemCell>{count}</SideMenu.ItemCell>}
        <SideMenu.ItemMain beside={isNarrow ? undefined : count}>
          <Text type={useIsUprightPhone() ? 'captionTiny' : 'body'} className="inbox-category-name">
            {displayName}
          </Text>
        </SideMenu.ItemMain>
      </SideMenu.ItemRow>
    </SideMenu.ListItem>
  );
}
