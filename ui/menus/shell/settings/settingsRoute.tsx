import { InputLegend } from '../../../controls/inputLegend/inputLegend';
import { Grid } from '../../../kit/layout/grid';
import { ScrollView } from '../../../primitives/scrollView';
import { Spacing } from '../../../primitives/spacing';
import { UnwrapFacet } from '../../../runtime/facets/components';
import { useFacetMap } from '../../../runtime/facets/hooks';
import { useCurrentPathname } from '../../../runtime/services/routing';
import { useBreakpoint } from '../../../runtime/services/scale/breakpoints';
import { PaintMarker } from '../../../runtime/services/telemetry/paintTelemetry';
import { ZodiredScreenLayout } from '../../shared/frame/zodiredScreenLayout';
import { SettingsGroupTab } from './settingsGroupTab';

const dataDrivenSettingsTabs: readonly string[] = ['audio', 'video'];

/** The audio or the video settings; the path tells which. */
export function SettingsRoute() {
  const group = useFacetMap(
    (pathname) => dataDrivenSettingsTabs.find((tab) => pathname.endsWith(`/${tab}`)) ?? '',
    [],
    [useCurrentPathname()],
  );
  const isDesktop = useBreakpoint() === 'desktop';
  return (
    <ZodiredScreenLayout title={group} gamepadAlias="start-menu-settings-screen" screenAnalyticsId="Settings">
      <Grid noGutters maxWidth={128}>
        <Grid.Row fullHeight>
          <Grid.Column wideSize={12} narrowSize={8}>
            <ScrollView delegateFocusFromMemory floating={!isDesktop}>
              <UnwrapFacet data={group}>{(tab) => tab && <SettingsGroupTab group={tab} />}</UnwrapFacet>
              <InputLegend.Space extraSpace={<Spacing size={2} />} />
              <PaintMarker type="meaningful" renderingCompleted />
            </ScrollView>
          </Grid.Column>
        </Grid.Row>
      </Grid>
    </ZodiredScreenLayout>
  );
}
