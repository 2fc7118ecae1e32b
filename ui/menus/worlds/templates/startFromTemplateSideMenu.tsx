/*
 * Shows the menu beside the templates, with an entry for each kind and, under either of two
 * feature flags, a button for a new world. The route is the one source of truth: it decides which
 * entry is selected and where the focus begins, and choosing an entry changes the route and
 * nothing else. The entry for the player's own templates carries their number, taken from the same
 * shared list that fills the tab.
 */
import { Button } from '#controls/button/button';
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { ownedWorldTemplateListFacet } from '#runtime/catalogue/templatesAndPacks';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useRouteParams, useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useNavigateToCreateNewWorld } from '../create/navigateToCreateNewWorld';
import { TemplateScreenTab } from '../create/templateScreenTab';
import { unlockedTemplates } from './owned/ownedTemplates';

/**
 * The menu and its entries must build the alias in the same way, or the focus finds no target. The
 * tab 'owned-by-me' gives 'templates-owned-by-me'.
 */
const aliasOf = (tab: string): string => `templates-${tab}`;

/** Leads from one kind of templates to another; the focus begins on the kind that is shown. */
export function StartFromTemplateSideMenu() {
  const { t } = useTranslation('StartFromTemplateRoute.SideMenu');
  // Both flags are read before they are combined. Calling the second hook behind an 'or' would
  // skip it at times, and React needs the same hooks on every render.
  const isPlayScreenB = useFeatureFlag('zodired.ab.newPlayScreenB');
  const isPlayScreenD = useFeatureFlag('zodired.ab.newPlayScreenD');
  // Counts the unlocked templates by the rule that the tab uses, so the number agrees with the
  // list before any search. The count is passed as text, since translation parameters are strings.
  const items = useFacetMap(
    ({ ownedTemplateWorldList }) => [
      { label: t('.trovecard'), value: TemplateScreenTab.Trovecard },
      { label: t('.featured'), value: TemplateScreenTab.Featured },
      {
        label: t('.ownedByMe', [`${unlockedTemplates(ownedTemplateWorldList).length}`]),
        value: TemplateScreenTab.OwnedByMe,
      },
    ],
    [t],
    [useSharedFacet(ownedWorldTemplateListFacet)],
  );
  return (
    <>
      <Spacing size={2} />
      <SideMenu
        role="neutralAlpha60"
        spacingAroundSideMenu={<fast-div />}
        delegateFocusByAlias={useFacetMap(({ tab = '' }) => aliasOf(tab), [], [useRouteParams()])}
      >
        {(isPlayScreenB || isPlayScreenD) && <NewWorldButton />}
        <SideMenu.ItemList
          items={items}
          renderItem={({ item }) => <StartFromTemplateSideMenuItem item={item} />}
        />
      </SideMenu>
    </>
  );
}

/**
 * A component of its own, so its navigation hook runs only when a flag asks for the button.
 */
function NewWorldButton() {
  const { t } = useTranslation('StartFromTemplateRoute.SideMenu');
  return (
    <>
      <SideMenu.Item>
        <Button
          variant="primary"
          inputLegend={t('.cnwButton')}
          onClick={useNavigateToCreateNewWorld('Template')}
        >
          {t('.cnwButton')}
        </Button>
      </SideMenu.Item>
      <Spacing size={2} />
    </>
  );
}

function StartFromTemplateSideMenuItem({
  item,
}: {
  /**
   * A facet, so a new count can reach the label of an entry that is already drawn.
   */
  item: Facet<{ label: string; value: TemplateScreenTab }>;
}) {
  const { t } = useTranslation('StartFromTemplateRoute.SideMenu');
  const { replace } = useRouterApi();
  // Used for both the visible text and the narration, so the number that is read out matches the
  // one on screen.
  const label = useFacetMap((entry) => entry.label, [], [item]);
  // Selection compares the entry with the tab in the route and keeps no state here, so it also
  // follows when the route changes by other means than this menu.
  return (
    <SideMenu.ListItem
      gamepadAlias={useFacetMap(({ value }) => aliasOf(value), [], [item])}
      value={useFacetMap(({ value }) => value, [], [item])}
      selected={useFacetMap(({ value }, { tab }) => value === tab, [], [item, useRouteParams()])}
      // going back leaves the screen, whatever tabs the player has seen
      onSelect={(tab) => replace(`/start-from-template/${tab}`)}
      narrationText={label}
      inputLegend={t('.inputLegend')}
    >
      <SideMenu.ItemMain>
        <Text type="body" overflowWrap="break-word">
          {label}
        </Text>
      </SideMenu.ItemMain>
    </SideMenu.ListItem>
  );
}
