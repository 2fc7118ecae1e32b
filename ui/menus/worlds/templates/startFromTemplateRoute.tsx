/*
 * Builds the screen with a menu of template kinds on one side and a panel for each kind on the
 * other. Opening it asks the game for fresh offers of both offered kinds, whichever tab is shown,
 * and leaving it clears the state of those refreshes. The dialogs for template operations stand
 * outside the panels, so a change of tab doesn't take them away.
 */
import { useEffect } from 'react';
import { TabPanel } from '#kit/controls/tabs/tabPanel';
import { Grid } from '#kit/layout/grid';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { newForEachVisit } from '#router/newForEachVisit';
import {
  featuredWorldTemplateListFacet,
  type TemplateOffersData,
  trovecardWorldTemplateListFacet,
} from '#runtime/catalogue/templatesAndPacks';
import { useEffectUntilDone, useFacetRef } from '#runtime/facets/hooks';
import { type SharedFacetDefinition, useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useTranslation } from '#runtime/services/translation';
import { TemplateScreenTab } from '../create/templateScreenTab';
import { FeaturedTemplatesTab } from './offered/featuredTemplatesTab';
import { TrovecardTemplatesTab } from './offered/trovecardTemplatesTab';
import { TemplateOperationModals } from './operations/templateOperationModals';
import { OwnedTemplatesTab } from './owned/ownedTemplatesTab';
import { StartFromTemplateSideMenu } from './startFromTemplateSideMenu';

/** Has the game ask the store for what it offers now. */
function useFreshOffers(definition: SharedFacetDefinition<TemplateOffersData>) {
  const offers = useSharedFacet(definition);
  // The cleanup below runs long after the render that made it. The ref lets it reach the newest
  // value without subscribing the effect to every change.
  const latest = useFacetRef(offers);
  useEffectUntilDone(
    (list) => {
      // The refresh changes the very data that is watched here. Returning true ends the watch
      // after the first value; otherwise each answer could ask for the next.
      list.refreshOffers();
      return true;
    },
    [],
    [offers],
  );
  // Does nothing on mounting and works only through its cleanup, when the screen goes away.
  useEffect(
    () => () => {
      // The player may leave before any offers have come, and then there is nothing to clear.
      if (latest.current !== NO_VALUE) latest.current.clearRefreshTaskState();
    },
    [latest],
  );
}

/** Where a player picks a template for a new world. */
export const StartFromTemplateRoute = newForEachVisit(() => {
  const { t } = useTranslation('StartFromTemplateRoute');
  // Alters nothing here but the title.
  const canAddPacks = useFeatureFlag('zodired.createFromAddOn');
  useFreshOffers(trovecardWorldTemplateListFacet);
  useFreshOffers(featuredWorldTemplateListFacet);
  return (
    <ZodiredScreenLayout
      gamepadAlias="start-from-template"
      title={t(canAddPacks ? '.title.AddOn' : '.title')}
      screenAnalyticsId="StartFromTemplate"
    >
      <Grid>
        <Grid.Row fullHeight>
          <Grid.Column wideSize={4} narrowSize={3}>
            <StartFromTemplateSideMenu />
          </Grid.Column>
          <Grid.Column wideSize={8} narrowSize={5}>
            <TabPanel tab={TemplateScreenTab.Trovecard}>
              <TrovecardTemplatesTab />
            </TabPanel>
            <TabPanel tab={TemplateScreenTab.Featured}>
              <FeaturedTemplatesTab />
            </TabPanel>
            <TabPanel tab={TemplateScreenTab.OwnedByMe}>
              <OwnedTemplatesTab />
            </TabPanel>
          </Grid.Column>
        </Grid.Row>
        <TemplateOperationModals />
      </Grid>
    </ZodiredScreenLayout>
  );
});
