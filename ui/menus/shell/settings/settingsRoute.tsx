/*
 * Shows the settings group whose name ends the current path, and uses that name as the title too.
 */
import { Grid } from '#kit/layout/grid';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useCurrentPathname } from '#runtime/services/routing';
import { SettingsGroupTab } from './settingsGroupTab';

/**
 * A name added here also needs its own path in the route table, which lists /settings/audio and
 * /settings/video singly.
 */
const dataDrivenSettingsTabs: readonly string[] = ['audio', 'video'];

/** The audio or the video settings; the path tells which. */
export function SettingsRoute() {
  // /settings/audio gives "audio"; a path that ends in neither name gives an empty group, for
  // which no tab is drawn.
  const group = useFacetMap(
    (pathname) => dataDrivenSettingsTabs.find((tab) => pathname.endsWith(`/${tab}`)) ?? '',
    [],
    [useCurrentPathname()],
  );
  return (
    <ZodiredScreenLayout title={group} gamepadAlias="start-menu-settings-screen" screenAnalyticsId="Settings">
      <Grid noGutters maxWidth={128}>
        <Grid.Row fullHeight>
          <Grid.Column wideSize={12} narrowSize={8}>
            <UnwrapFacet data={group}>{(tab) => tab && <SettingsGroupTab group={tab} />}</UnwrapFacet>
          </Grid.Column>
        </Grid.Row>
      </Grid>
    </ZodiredScreenLayout>
  );
}
