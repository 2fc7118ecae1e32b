/*
 * Draws one row of the side menu from a facet of a tab entry, and turns a press on it into a new
 * route. The row keeps no state about the open tab: it compares its entry with the route's `tab`
 * parameter, so a change of route is what moves the selection.
 */
import { useContext } from 'react';
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { HighlightedIcon } from '#menus/shared/pictures/highlightedIcon';
import { Text } from '#primitives/text';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useRouteParams, useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useWorldPacks } from '../worldSettingsData';
import { WorldSettingsModeContext, worldSettingsRoutePrefix } from '../worldSettingsMode';
import { useTabName, type WorldSettingsTab } from '../worldSettingsTabs';
import { worldTabPath } from './worldTabPath';

/** Shows a tab of the page. */
export function SideMenuItem({ item }: { item: Facet<WorldSettingsTab> }) {
  const { t } = useTranslation('CreateNewWorldSideMenu');
  const tabName = useTabName();
  const { replace } = useRouterApi();
  const mode = useContext(WorldSettingsModeContext);
  const params = useRouteParams();
  const value = useFacetMap((entry) => entry.value, [], [item]);
  const name = useFacetMap((entry) => tabName(entry.label), [tabName], [item]);
  const isSelected = useFacetMap((entry, { tab }) => entry.value === tab, [], [item, params]);
  // `id` falls back to an empty string because the route of a new world carries none, and the
  // CREATE prefix ignores it. The id goes into the new path as it came out of the old one, still
  // encoded.
  const select = useFacetCallback(
    ({ tab, id = '' }, packs) =>
      (chosen: string) => {
        // Choosing the open tab again leaves the route alone, and so keeps the sub-tab that is
        // open there.
        if (chosen !== tab) replace(worldTabPath(worldSettingsRoutePrefix(mode, id), chosen, packs));
      },
    [replace, mode],
    [params, useWorldPacks()],
  );
  return (
    <SideMenu.ListItem
      value={value}
      selected={isSelected}
      onSelect={select}
      narrationText={name}
      inputLegend={t('.inputLegendSelect')}
    >
      <SideMenu.ItemCell>
        <HighlightedIcon iconSrc={useFacetMap(({ image }) => image, [], [item])} selected={isSelected} />
      </SideMenu.ItemCell>
      <SideMenu.ItemMain>
        <Text type="body" overflowWrap="break-word">
          {name}
        </Text>
      </SideMenu.ItemMain>
    </SideMenu.ListItem>
  );
}
