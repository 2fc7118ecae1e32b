import { FirstMatch } from '#kit/shared/firstMatch';
import {
  CannotContactVelkorsModal,
  ContactingVelkorsModal,
  VelkorRateLimitModal,
} from '#menus/shared/dialogs/velkorServiceModals';
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { path } from '#router/routePatterns';
import { FetchStatus } from '#runtime/catalogue/enums';
import { privacyAndOnlineSafetyFacet } from '#runtime/catalogue/players';
import { screenshotGalleryFacet } from '#runtime/catalogue/progress';
import {
  velkorsStoriesActionsFacet,
  velkorsStoriesPersistentDataFacet,
  velkorsStoriesSettingsFacet,
} from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet, useSharedFacetPropSetter } from '#runtime/facets/sharedFacets';
import { useIsRouteActive, useRouteParams, useRouterApi, useSearchParams } from '#runtime/services/routing';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { PrivacyAndOnlineSafetyGate } from '../privacyGate/privacyAndOnlineSafetyGate';
import { hasFetchFailed } from '../statuses';

enum StoryEntryState {
  Enter = 0,
  Initializing = 1,
  FetchSettings = 2,
  DataReady = 3,
  Finished = 4,
}
const { Enter, FetchSettings, DataReady, Finished } = StoryEntryState;
const { Success, FetchFailed, InternalError, RateLimit } = FetchStatus;

/** Walks the entry to its end, one step whenever the game has told more, and then puts what was asked for in its place. */
function useStoryEntry() {
  const { replace } = useRouterApi();
  const [state, setState] = useFacetState(Enter);
  const setScreenshot = useSharedFacetPropSetter(
    velkorsStoriesPersistentDataFacet,
    'storyScreenshotSelectionFilePath',
  );
  const actions = useSharedFacet(velkorsStoriesActionsFacet);
  const settings = useSharedFacet(velkorsStoriesSettingsFacet);
  const velkorId = useRouteVelkorId();
  const isActive = useIsRouteActive();

  useFacetEffect(
    (isShown) => {
      if (!isShown) setState(Enter);
    },
    [setState],
    [isActive],
  );
  useFacetEffect(
    (isShown, current, { currentFetchState }, id, query, { screenshots }, service) => {
      if (!isShown || current !== Enter || !id) return;
      if (currentFetchState === Success || hasFetchFailed(currentFetchState)) {
        // of an earlier visit, perhaps to another Velkor
        service.clearSettingsStatus();
        return;
      }
      service.reset();
      service.init(id);
      const chosen = screenshots.find((screenshot) => screenshot.id === query.get('screenshotId'));
      if (chosen) setScreenshot(chosen.filePath);
      setState(FetchSettings);
    },
    [setState, setScreenshot],
    [isActive, state, settings, velkorId, useSearchParams(), useSharedFacet(screenshotGalleryFacet), actions],
  );
  useFacetEffect(
    (current, { currentFetchState }, service) => {
      if (current !== FetchSettings || currentFetchState !== Success) return;
      service.clearSettingsStatus();
      setState(DataReady);
    },
    [setState],
    [state, settings, actions],
  );
  useFacetEffect(
    (current, { getClubCheckResult }, { tab = '' }, id) => {
      if (current !== DataReady || !getClubCheckResult) return;
      setState(Finished);
      replace(tab === 'new-story' ? path`/velkors-new-story/${id}` : path`/velkors-stories/${tab}/${id}`);
    },
    [setState, replace],
    [state, useSharedFacet(privacyAndOnlineSafetyFacet), useRouteParams(), velkorId],
  );
  return { state, settings };
}

/** Leads into the stories of a Velkor, or to a new one, once the game has all that they need. */
export function VelkorsStoryEntryRoute() {
  const { goBack } = useRouterApi();
  const { state, settings } = useStoryEntry();
  const fetchState = useFacetMap(
    (current, { currentFetchState }) => (current === FetchSettings ? currentFetchState : FetchStatus.Idle),
    [],
    [state, settings],
  );
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <Mount when={useIsRouteActive()}>
        <FirstMatch
          cases={[
            [
              useFacetMap((status) => status === FetchFailed || status === InternalError, [], [fetchState]),
              <CannotContactVelkorsModal.Component key="failure" onClickClose={goBack} />,
            ],
            [
              useFacetMap((status) => status === RateLimit, [], [fetchState]),
              <VelkorRateLimitModal.Component key="limit" onClickClose={goBack} />,
            ],
            [
              useFacetMap((current) => current === DataReady, [], [state]),
              <PrivacyAndOnlineSafetyGate key="gate" closeCallback={goBack} />,
            ],
          ]}
        >
          <ContactingVelkorsModal onClickClose={goBack} />
        </FirstMatch>
      </Mount>
    </SemanticTokenCollectionProvider>
  );
}
