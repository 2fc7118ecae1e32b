/*
 * Puts the screen together: the list of players on the side, the details of the selected one
 * beside it, and a spinner on top until the world's data is ready. The two halves share no props;
 * both go by the selected player and by shared facets. Changes reach the game as they are made,
 * and going back asks it to save them.
 */
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { ProgressSpinnerModal } from '#kit/messages/progressSpinnerModal';
import { ShowWhile } from '#kit/messages/showWhile';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { Spacing } from '#primitives/spacing';
import { levelInfoFacet } from '#runtime/catalogue/inGame';
import { playerPermissionsFacet } from '#runtime/catalogue/players';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useTranslation } from '#runtime/services/translation';
import { PlayerPermissionsDetails } from './playerPermissionsDetails';
import { PlayerPermissionsSideMenu } from './playerPermissionsSideMenu';
import { usePlayerPermissionsSavedTelemetry } from './savedTelemetry';

/** What each player may do in the world that is open. */
export function PlayerPermissionsRoute() {
  const { t } = useTranslation('PlayerPermissionsRoute');
  const { goBack } = useRouterApi();
  const levelInfo = useSharedFacet(levelInfoFacet);
  const reportSaved = usePlayerPermissionsSavedTelemetry();
  const saveAndLeave = useFacetCallback(
    (permissions) => () => {
      // The report and the request to save come before `goBack`, because leaving can unmount this
      // screen and so has to be the last step.
      reportSaved();
      permissions.requestSavePermissions();
      goBack();
    },
    [reportSaved, goBack],
    [useSharedFacet(playerPermissionsFacet)],
  );
  // The spinner stands beside the layout and doesn't replace it, so the menu and the details are
  // already mounted and loading beneath it while `isInitialized` is false.
  return (
    <>
      <ZodiredScreenLayout
        title={useFacetMap(({ worldName }) => t('.title', [worldName]), [t], [levelInfo])}
        gamepadAlias="player-permissions-route"
        screenAnalyticsId="PlayerPermissions"
        onBack={saveAndLeave}
      >
        <Grid>
          <Spacing size={2} />
          <Grid.Row fullHeight>
            <Grid.Column wideSize={4} narrowSize={3}>
              <PlayerPermissionsSideMenu />
            </Grid.Column>
            <Grid.Column wideSize={8} narrowSize={5}>
              <PlayerPermissionsDetails />
            </Grid.Column>
          </Grid.Row>
          <InputLegend.Space addSafeZone={false} />
        </Grid>
      </ZodiredScreenLayout>
      <ShowWhile behind is={useFacetMap(({ isInitialized }) => !isInitialized, [], [levelInfo])}>
        <ProgressSpinnerModal.Component />
      </ShowWhile>
      <PaintMarker type="contentful" renderingCompleted />
    </>
  );
}
