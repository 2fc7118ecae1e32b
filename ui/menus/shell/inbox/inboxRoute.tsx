/*
 * Lays out the inbox screen: the category menu beside the messages of the chosen category, or a
 * failure message in place of both when the messaging service has failed. Inbox takes the views
 * from one of two selectors, gives the whole list to the menu and wraps each view in a tab panel
 * named after its category. The route's `tab` parameter ties menu and panels together, and an
 * effect supplies it when the route comes without one.
 */
import genericEmptyState from '#assets/GenericEmptyState.png';
import { TabPanel } from '#kit/controls/tabs/tabPanel';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { NavigationBarLayout } from '#kit/layout/navigationBar/navigationBarLayout';
import { Overlay } from '#kit/layout/overlay';
import { ArtMessage } from '#kit/messages/artMessage';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { path } from '#router/routePatterns';
import { inboxFacet } from '#runtime/catalogue/messages';
import { Map, Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetEffect, useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useRouteParams, useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import {
  type InboxCategoryView,
  inboxEnumCategoriesSelector,
  inboxServiceCategoriesSelector,
} from '../messages/inboxCategories';
import { InboxCategoryMenu } from './inboxCategoryMenu';
import { InboxSectionList } from './inboxSectionList';

/** All that the game and others have written to the player. */
export function InboxRoute() {
  const { t } = useTranslation('InboxRoute');
  const { goBack, push } = useRouterApi();
  // One facet drives the failure message, the inbox and the settings button, so the button is
  // disabled exactly while the failure is shown.
  const hasFailed = useFacetMap(
    ({ messagingServiceFailed }) => messagingServiceFailed,
    [],
    [useSharedFacet(inboxFacet)],
  );
  return (
    <Overlay>
      <NavigationBarLayout
        gamepadAlias="inbox-route"
        delegateFocusFromMemory
        narrationText={t('.header')}
        onBackButton={goBack}
        center={<Text type="header5A">{t('.header')}</Text>}
        right={
          <NavigationBarLayout.MenuButton
            type="filter"
            narrationText={t('.settingsButton')}
            data-testid="inbox-route-navigation-button"
            disabled={hasFailed}
            onClick={() => push('/inbox-settings')}
          />
        }
      >
        <Grid narrowBreakpointWidth={102}>
          <Spacing size={2} />
          <Mount when={hasFailed}>
            <MiddleColumn wideSize={8} narrowSize={6}>
              <ArtMessage
                title={t('.messagingServiceFailure')}
                text={t('.messagingServiceFailureBody')}
                imgSrc={genericEmptyState}
              />
            </MiddleColumn>
          </Mount>
          <Mount when={hasFailed} condition={false}>
            <Inbox />
          </Mount>
          <Spacing size={2} />
        </Grid>
      </NavigationBarLayout>
    </Overlay>
  );
}

function Inbox() {
  const { replace } = useRouterApi();
  // Only the selector is chosen by the flag; the facet is then read by a single hook call, so the
  // order of hooks is the same either way. Both selectors must give views of the same shape.
  const selector = useFeatureFlag('zodired.enableInboxServiceCategories')
    ? inboxServiceCategoriesSelector
    : inboxEnumCategoriesSelector;
  const views = useSharedFacet(selector);
  // Undefined while there are no views. The effect then waits, and the loading panel is mounted in
  // place of the category panels.
  const first = useFacetMemo((all) => all[0]?.category, [], [views]);
  // Runs again when the route or the first category changes, so views that arrive late still lead
  // to a tab.
  useFacetEffect(
    ({ tab }, category) => {
      // A route that already names a tab is left alone. Otherwise, with a first category `a`,
      // `/inbox` becomes `/inbox/a`. Pushing instead would leave the route without a tab in the
      // history, and going back to it would only send the player forward again.
      if (tab === undefined && category !== undefined) replace(path`/inbox/${category}`);
    },
    [replace],
    [useRouteParams(), first],
  );
  // The sizes add up to 12 when wide (1 + 3 + 7 + 1) and to 8 when narrow (0 + 2 + 6 + 0); keep
  // the sums when changing one.
  return (
    <Grid.Row fullHeight>
      <Grid.Column wideSize={1} narrowSize={0} />
      <Grid.Column wideSize={3} narrowSize={2}>
        <InboxCategoryMenu views={views} />
      </Grid.Column>
      <Grid.Column wideSize={7} narrowSize={6}>
        <Mount when={useFacetMap((category) => category === undefined, [], [first])}>
          <TabPanel>
            <ScrollView loading />
          </TabPanel>
        </Mount>
        <Map array={views}>{(view) => <Category view={view} />}</Map>
      </Grid.Column>
      <Grid.Column wideSize={1} narrowSize={0} />
    </Grid.Row>
  );
}

/**
 * The panel and the list need the category as a plain string, so only that is unwrapped. The
 * messages stay in the `view` facet, which is handed on as it is.
 */
const Category = ({ view }: { view: Facet<InboxCategoryView> }) => (
  <UnwrapFacet data={useFacetMemo(({ category }) => category, [], [view])}>
    {(category) => (
      <TabPanel tab={category}>
        <InboxSectionList data={view} category={category} />
      </TabPanel>
    )}
  </UnwrapFacet>
);
