/*
 * Sends a visit on to the stories page it asks for, once the settings have been fetched and the
 * club check has a result. useStoryEntry moves one state along through three effects: a visit asks
 * for the settings, a successful answer makes the data ready, and the check result lets the route
 * be replaced. The component reads that state and the settings and picks the dialog that suits
 * them. A failed answer moves nothing, so its own dialog takes the place of the waiting one.
 */
import { FirstMatch } from '#kit/shared/firstMatch';
import {
  CannotContactVelkorsModal,
  ContactingVelkorsModal,
  VelkorRateLimitModal,
} from '#menus/shared/dialogs/velkorServiceModals';
import { velkorIdIn } from '#menus/shared/routeVelkorId';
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
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet, useSharedFacetPropSetter } from '#runtime/facets/sharedFacets';
import { LONGEST_SILENCE_MS, useReply } from '#runtime/services/reply';
import { useIsRouteActive, useRouterApi } from '#runtime/services/routing';
import { useVisitEffect, type Visit } from '#runtime/services/visit';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { usePrepareStories } from '../preparation';
import { PrivacyAndOnlineSafetyGate } from '../privacyGate/privacyAndOnlineSafetyGate';

/**
 * The effects of useStoryEntry go through Enter, FetchSettings, DataReady and Finished in that
 * order. The second and third check the state they start from, so a late or repeated value does
 * not run their step again.
 */
enum StoryEntryState {
  Enter = 0,
  Initializing = 1,
  FetchSettings = 2,
  DataReady = 3,
  Finished = 4,
}
const { Enter, FetchSettings, DataReady, Finished } = StoryEntryState;
const { Success, FetchFailed, InternalError, RateLimit } = FetchStatus;

/**
 * For Velkor 7, the tab moderation with page=3 gives /moderate-velkors-feed/7?page=3, or page 1 if
 * the query names none. The tab feed falls to the default and gives /velkors-stories/feed/7.
 */
function pathBehind({ params, query }: Visit): string {
  const velkorId = velkorIdIn(params);
  const { tab = '' } = params;
  switch (tab) {
    case 'new-story':
      return path`/velkors-new-story/${velkorId}`;
    case 'moderation':
      return path`/moderate-velkors-feed/${velkorId}?page=${query.get('page') ?? 1}`;
    default:
      return path`/velkors-stories/${tab}/${velkorId}`;
  }
}

/** Walks the entry to its end, one step whenever the game has told more, and then puts what was asked for in its place. */
function useStoryEntry() {
  const { replace } = useRouterApi();
  const [state, setState] = useFacetState(Enter);
  const [settings, awaitSettings] = useReply(useSharedFacet(velkorsStoriesSettingsFacet), LONGEST_SILENCE_MS);
  const setScreenshot = useSharedFacetPropSetter(
    velkorsStoriesPersistentDataFacet,
    'storyScreenshotSelectionFilePath',
  );
  const actions = useSharedFacet(velkorsStoriesActionsFacet);
  const prepare = usePrepareStories();
  const clearStatus = useFacetCallback((service) => () => service.clearSettingsStatus(), [], [actions]);

  // The actions are mapped to a constant, so the effect can wait for them without depending on
  // what they are. With no Velkor id in the path nothing is requested and the state stays Enter.
  // The cleanup sets Enter again, so that the next visit does not begin at Finished.
  useVisitEffect(
    ({ params }) => {
      const velkorId = velkorIdIn(params);
      if (!velkorId) return;
      // Waiting begins before prepare is called, so that a quick answer is not missed.
      awaitSettings();
      setState(FetchSettings);
      prepare(velkorId);
      return () => setState(Enter);
    },
    [awaitSettings, setState, prepare],
    [useFacetMap(() => true, [], [actions])],
  );
  useFacetEffect(
    (current, answer) => {
      // A status other than Success is left standing, for the component to turn into a dialog.
      if (current !== FetchSettings || answer?.currentFetchState !== Success) return;
      clearStatus();
      setState(DataReady);
    },
    [clearStatus, setState],
    [state, settings],
  );
  useVisitEffect(
    (visit, current, { getClubCheckResult }, { screenshots }) => {
      // DataReady also shows the privacy gate, so this returns until the check has a result and
      // runs again when the privacy data changes.
      if (current !== DataReady || !getClubCheckResult) return;
      // Without a screenshotId in the query, get gives null, which matches no id, and the stored
      // path stays as it was.
      const chosen = screenshots.find(({ id }) => id === visit.query.get('screenshotId'));
      if (chosen) setScreenshot(chosen.filePath);
      // Finished is set before the route is replaced, so that a later change of the gallery or the
      // privacy data cannot replace it a second time.
      setState(Finished);
      replace(pathBehind(visit));
    },
    [setScreenshot, setState, replace],
    [state, useSharedFacet(privacyAndOnlineSafetyFacet), useSharedFacet(screenshotGalleryFacet)],
  );
  return { state, settings };
}

/** Leads into the stories of a Velkor, or to a new one, once the game has all that they need. */
export function VelkorsStoryEntryRoute() {
  const { goBack } = useRouterApi();
  const { state, settings } = useStoryEntry();
  // Statuses count during FetchSettings alone. In the other states this is undefined, so a status
  // that changes later cannot put a failure dialog in front of the gate.
  const fetchState = useFacetMap(
    (current, answer) => (current === FetchSettings ? answer?.currentFetchState : undefined),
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
