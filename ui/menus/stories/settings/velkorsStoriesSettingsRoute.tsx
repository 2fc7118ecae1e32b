/*
 * Loads the settings of the Velkor in the path as the player arrives, and has the game save them
 * as the player leaves. A flipped switch reaches the game at once, but the command to save goes
 * out only through `saveAndLeave`. `areLoaded` follows the fetch of the moment and drives the
 * loading state; `haveBeenLoaded` outlasts later fetches and decides whether leaving saves and
 * whether the dialogs about saving may appear.
 */
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { CannotContactVelkorsModal, ContactingVelkorsModal } from '#menus/shared/dialogs/velkorServiceModals';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { useSendOnce } from '#menus/shared/sendOnce';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { newForEachVisit } from '#router/newForEachVisit';
import { FetchStatus, PostStatus } from '#runtime/catalogue/enums';
import { velkorsStoriesActionsFacet, velkorsStoriesSettingsFacet } from '#runtime/catalogue/velkorStories';
import { KeptMount, Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { LONGEST_SILENCE_MS, useReply } from '#runtime/services/reply';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { PostStatusModals } from '../postStatusModals';
import { useIsVelkorOwner, useVelkorName } from '../preparation';
import { ServiceContent } from '../serviceMessages';
import { hasFetchFailed } from '../statuses';
import { useVelkorsStoriesSettingsInit } from './settingsInit';
import { hasReadFailure } from './settingsNews';
import { PersonalSettings, VelkorWideSettings } from './storiesSettings';

/** What players are told of a Velkor's stories, and what its owner lets them contain. */
export const VelkorsStoriesSettingsRoute = newForEachVisit(() => {
  const { t } = useTranslation('VelkorsStories.settings');
  const { goBack, go } = useRouterApi();
  const velkorId = useRouteVelkorId();
  const actions = useSharedFacet(velkorsStoriesActionsFacet);
  const record = useSharedFacet(velkorsStoriesSettingsFacet);
  // asked for before the commands below: any later, the record of another Velkor would come after them
  const title = useFacetMap((name) => name && t('.header', [name]), [t], [useVelkorName()]);
  const isOwner = useIsVelkorOwner();
  // `settings` is undefined from the call of `awaitSettings`, right before loading begins, until
  // the game has replied, so a record left from another Velkor is not taken for this one.
  const [settings, awaitSettings] = useReply(record, LONGEST_SILENCE_MS);
  useVelkorsStoriesSettingsInit(awaitSettings);
  const areLoaded = useFacetMap(
    (current) => current?.currentFetchState === FetchStatus.Success,
    [],
    [settings],
  );
  // until then, the game may hold those of another Velkor; later it may load them again by itself
  const [haveBeenLoaded, setHaveBeenLoaded] = useFacetState(false);
  useFacetEffect(
    (current, isLoaded) => {
      // No reply yet gives false and a success gives true. A later fetch, in progress or failed,
      // matches neither condition and leaves the value as it was: after Success, InProgress it is
      // still true.
      if (!current || isLoaded) setHaveBeenLoaded(isLoaded);
    },
    [setHaveBeenLoaded],
    [settings, areLoaded],
  );
  const [sendOnce] = useSendOnce(record);
  const saveAndLeave = useFacetCallback(
    (service, id, hasSettings) => () => {
      // `goBack` stands outside the condition, so the player can leave even when there is nothing
      // to save or the save has been sent already.
      if (hasSettings) sendOnce(() => service.postSettingsOnExit(id));
      goBack();
    },
    [sendOnce, goBack],
    [actions, velkorId, haveBeenLoaded],
  );
  const closeFailure = () => {
    // Set before leaving, for the record still holds the failure: `SettingsNews` would otherwise
    // tell it again as soon as the path is no longer this screen. It sets the flag back itself
    // once the status is no failure any more.
    hasReadFailure.set(true);
    saveAndLeave();
  };
  // The one way out that saves nothing. With a history of inbox, feed and settings, it skips the
  // feed and ends at the inbox.
  const giveUp = useFacetCallback(
    (service) => () => {
      service.clearSettingsStatus();
      // the stories behind this screen wait for the same answer
      go(-2);
    },
    [go],
    [actions],
  );
  // Before the first reply `settings` is undefined, which counts as loading and not as failed. The
  // retry asks for the settings alone and does not repeat the whole preparation. Once the switches
  // are there, `KeptMount` holds on to them while the game fetches again, so an owner keeps their
  // place.
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <ZodiredScreenLayout
        title={title}
        gamepadAlias="velkors-stories-settings"
        screenAnalyticsId="VelkorsStoriesSettings"
        onBack={saveAndLeave}
      >
        <Grid>
          <ServiceContent
            hasFailed={useFacetMap(
              (current) => current !== undefined && hasFetchFailed(current.currentFetchState),
              [],
              [settings],
            )}
            pageName={title}
            onClick={useFacetCallback(
              (service, id) => () => service.fetchSettings(id),
              [],
              [actions, velkorId],
            )}
          >
            <MiddleColumn fullHeight>
              <ScrollView
                floating
                delegateFocusFromMemory
                loading={useFacetMap((isLoaded) => !isLoaded, [], [areLoaded])}
              >
                {/* not before: they would ask for the actions ahead of the Velkor's record */}
                <KeptMount from={areLoaded}>
                  <PersonalSettings isOwner={isOwner} />
                  <Mount when={isOwner}>
                    <VelkorWideSettings />
                  </Mount>
                </KeptMount>
                <InputLegend.Space extraSpace={<Spacing size={2} />} />
              </ScrollView>
            </MiddleColumn>
          </ServiceContent>
        </Grid>
        <PostStatusModals
          // earlier, closing the dialog would save nothing, and the failure would be told once more elsewhere
          status={useFacetMap(
            (current, hasSettings) => (current && hasSettings ? current.currentPostState : PostStatus.Idle),
            [],
            [settings, haveBeenLoaded],
          )}
          progress={<ContactingVelkorsModal onClickClose={giveUp} />}
          failure={<CannotContactVelkorsModal.Component onClickClose={closeFailure} />}
          onCloseRateLimit={closeFailure}
        />
      </ZodiredScreenLayout>
    </SemanticTokenCollectionProvider>
  );
});
