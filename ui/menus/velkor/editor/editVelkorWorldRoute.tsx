/*
 * Puts together the screen for a Velkor's world: side menu, tabs, dialogs and the play button.
 * `OpenWorldProvider` surrounds the editor, since the design panel and the dialogs inside read the
 * open world from its context. Back and the play button both pass through `useSaveFirst`, each
 * with an exit action for the game to follow after saving and a `goOn` for the way without a save.
 * A path with "joinVelkor" goes past that question and joins directly.
 */
import devTabIcon from '#assets/devTab-icon.png';
import defaultPreview from '#assets/world-preview-default.png';
import { Grid } from '#kit/layout/grid';
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { WorldSettingsSideMenu } from '#menus/worlds/page/sideMenu/worldSettingsSideMenu';
import { noWorldActions, WorldActionsContext } from '#menus/worlds/page/worldActions';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { useWorldSettingsData } from '#menus/worlds/page/worldSettingsData';
import { WorldSettingsModeContext } from '#menus/worlds/page/worldSettingsMode';
import type { WorldSettingsTab } from '#menus/worlds/page/worldSettingsTabs';
import {
  ExperimentsConfirmationModal,
  useExperimentsConfirmationPending,
} from '#menus/worlds/tabs/experimental/experimentsConfirmationModal';
import { newForEachVisit } from '#router/newForEachVisit';
import { JoinVelkorSource } from '#runtime/catalogue/enums';
import { buildSettingsFacet } from '#runtime/catalogue/gameOptions';
import { networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { telemetryFacet } from '#runtime/catalogue/runtimeServices';
import { isDevBuildSelector } from '#runtime/catalogue/selectors';
import { openAndCloseVelkorCommandsFacet } from '#runtime/catalogue/velkors';
import {
  SaveVelkorWorldExitAction,
  velkorBackupsQueriesFacet,
  velkorsWorldContextQueriesFacet,
} from '#runtime/catalogue/velkorWorlds';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useOncePerVisit } from '#runtime/services/visit';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { useJoinVelkor } from '../join/joinVelkorWorld';
import { DesignPreviewPanel } from './designPreviewPanel';
import { EditVelkorWorldModals } from './editVelkorWorldModals';
import { EditVelkorWorldTabs } from './editVelkorWorldTabs';
import { OpenWorldProvider } from './openWorldProvider';
import { useSaveFirst } from './saveFirst';
import { VelkorPlayButton, velkorPlayButtonState } from './velkorPlayButton';

/**
 * The layout delegates to the button by this alias, so both have to use the same one.
 */
const PLAY_BUTTON_ALIAS = 'play-edit-velkor-world';

/**
 * The value has to match the key `dev-options` among the tabs in `editVelkorWorldTabs.tsx`, or the
 * menu item would lead to no content.
 */
const devTabs: readonly WorldSettingsTab[] = [
  { label: '.devTabLabel', image: devTabIcon, value: 'dev-options' },
];

/** Where the owner of a Velkor changes the world that is open there. */
export const EditVelkorWorldRoute = newForEachVisit(
  () => (
    <WorldSettingsModeContext value={WorldSettingsMode.EDIT_VELKOR}>
      <OpenWorldProvider>
        <VelkorWorldEditor />
      </OpenWorldProvider>
    </WorldSettingsModeContext>
  ),
  'id',
);

/**
 * The preview image falls back with `||` and not `??`, because an empty icon path has to give way
 * to the default picture just as a missing summary does.
 */
function VelkorWorldEditor() {
  const { t } = useTranslation('EditVelkorWorld');
  const { goBack } = useRouterApi();
  const saveFirst = useSaveFirst();
  const world = useWorldSettingsData();
  // Unlocking is a plain assignment to the settings record, not a command to the game.
  const unlockTemplate = useFacetCallback(
    (data) => () => {
      data.isLockedTemplate = false;
    },
    [],
    [world],
  );
  // The menu gets a list in either case, an empty one outside development builds.
  const additionalMenuItems = useFacetMap(
    (isDevBuild) => (isDevBuild ? devTabs : []),
    [],
    [useSharedFacet(isDevBuildSelector)],
  );
  // Decides whether the way back to the older screen is offered: in development builds and in
  // every beta.
  const isPreview = useFacetMap(
    ({ isDevBuild, isAnyBeta }) => isDevBuild || isAnyBeta,
    [],
    [useSharedFacet(buildSettingsFacet)],
  );
  // `noWorldActions` comes first in the spread, so the one action that this screen supports
  // replaces its counterpart there.
  return (
    <WorldActionsContext value={{ ...noWorldActions, onUnlockTemplateSettings: unlockTemplate }}>
      <ZodiredScreenLayout
        title={t('.title')}
        screenAnalyticsId="Edit-Velkors-World"
        gamepadAlias="edit-velkor-layout-content"
        delegateByAlias={PLAY_BUTTON_ALIAS}
        onBack={() => saveFirst({ afterSaving: SaveVelkorWorldExitAction.ExitToMenu, goOn: goBack })}
      >
        <Grid noGutters>
          <Grid.Row fullHeight>
            <Grid.Column wideSize={4} narrowSize={3}>
              <WorldSettingsSideMenu
                worldPreviewImage={useFacetMap(
                  ({ velkorWorldSummary }) => velkorWorldSummary?.worldIconPath || defaultPreview,
                  [],
                  [useSharedFacet(velkorBackupsQueriesFacet)],
                )}
                additionalMenuItems={additionalMenuItems}
                sideMenuButtons={
                  <SideMenu.Item>
                    <PlayButton />
                  </SideMenu.Item>
                }
              />
            </Grid.Column>
            <Grid.Column wideSize={8} narrowSize={5}>
              <Mount when={isPreview}>
                <DesignPreviewPanel />
              </Mount>
              <EditVelkorWorldTabs />
            </Grid.Column>
          </Grid.Row>
        </Grid>
      </ZodiredScreenLayout>
      <Mount when={useExperimentsConfirmationPending()}>
        <ExperimentsConfirmationModal.Component />
      </Mount>
      <EditVelkorWorldModals />
    </WorldActionsContext>
  );
}

/** Plays on the Velkor, or opens it again; a path with "joinVelkor" plays at once. */
function PlayButton() {
  const { goBack } = useRouterApi();
  const saveFirst = useSaveFirst();
  const worldId = useRouteWorldId();
  // Serves both the look of the button and the choice in `play`, so that what the button says and
  // what it does follow from the same record.
  const context = useSharedFacet(velkorsWorldContextQueriesFacet);
  const joinVelkor = useJoinVelkor({
    screen: 'EditVelkorWorld',
    button: 'PlayVelkor',
    telemetryLocation: JoinVelkorSource.SettingsScreen,
    velkorConnectionFlow: JoinVelkorSource.EditWorld,
  });
  // The id is bound here, as `goOn` is called without arguments.
  const join = useFacetCallback((id) => () => joinVelkor(id), [joinVelkor], [worldId]);
  // The route holds the id as text, while the command takes a number: "75" becomes 75.
  const reopen = useFacetCallback(
    (commands, id) => () => commands.openVelkor(Number.parseInt(id, 10)),
    [],
    [useSharedFacet(openAndCloseVelkorCommandsFacet), worldId],
  );
  // The exit action and `goOn` have to name the same goal, for the first applies after a save and
  // the second when there is none. A closed Velkor is opened again either way, and an open one is
  // joined.
  const play = useFacetCallback(
    ({ closed }) =>
      () =>
        saveFirst(
          closed
            ? { afterSaving: SaveVelkorWorldExitAction.ReOpenWorld, goOn: reopen }
            : { afterSaving: SaveVelkorWorldExitAction.ExitToJoinGame, goOn: join },
        ),
    [saveFirst, reopen, join],
    [context],
  );
  // The callback uses only the path and the id. The two further facets are listed so that it
  // doesn't run before their records have come.
  useOncePerVisit(
    ({ query }, id) => {
      // Only the presence of the key counts, so "?joinVelkor" without a value is enough.
      if (query.has('joinVelkor')) {
        // The editor is left before the join begins, so the player doesn't return to a path that
        // would join anew.
        goBack();
        joinVelkor(id);
      }
      // Given back with or without the query, so a visit without it counts as dealt with too.
      return true;
    },
    [goBack, joinVelkor],
    // what is done before the game can hear of it would be lost
    [worldId, useSharedFacet(networkWorldJoinerFacet), useSharedFacet(telemetryFacet)],
  );
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <VelkorPlayButton
        playButtonAlias={PLAY_BUTTON_ALIAS}
        playButtonCallback={play}
        buttonState={useFacetMap(velkorPlayButtonState, [], [context])}
      />
    </SemanticTokenCollectionProvider>
  );
}
