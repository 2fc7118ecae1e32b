/*
 * Starts the fetches behind the story tabs. Three effects wait for the same sign that the Velkor
 * is valid, and each reads the statuses of its own data. A status is cleared just before its fetch
 * is started, and nothing is started for data that is already being fetched.
 */
import { FetchStatus } from '#runtime/catalogue/enums';
import {
  velkorsStoriesActionsFacet,
  velkorsStoriesPlayersFacet,
  velkorsStoriesSessionsFacet,
  velkorsStoriesStoriesFacet,
  velkorsStoriesVelkorDataFacet,
} from '#runtime/catalogue/velkorStories';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useOncePerVisit } from '#runtime/services/visit';

/**
 * An earlier success or failure counts as idle too, so data left from before doesn't keep a new
 * visit from fetching.
 */
const isIdle = (...statuses: readonly FetchStatus[]) => !statuses.includes(FetchStatus.InProgress);

/** Asks once for all that the tabs show, as soon as the Velkor is known. */
export function useStoriesLoading(): void {
  const actions = useSharedFacet(velkorsStoriesActionsFacet);
  const isKnown = useFacetMap(
    ({ isVelkorWorldValid }) => isVelkorWorldValid,
    [],
    [useSharedFacet(velkorsStoriesVelkorDataFacet)],
  );
  useOncePerVisit(
    (_visit, known, { fetchMembersStatus, fetchOnlineMembersStatus }, service) => {
      if (known && isIdle(fetchMembersStatus, fetchOnlineMembersStatus)) {
        service.clearFetchMembersStatus();
        service.fetchMembers();
      }
      // Tells whether the Velkor was known, not whether a fetch was started: one that was already
      // running counts as well.
      return known;
    },
    [],
    [isKnown, useSharedFacet(velkorsStoriesPlayersFacet), actions],
  );
  useOncePerVisit(
    (_visit, known, { storiesStatus, eventsStatus }, service) => {
      // Stories and events share their data but not their status, so either can be started while
      // the other is still running.
      if (known && isIdle(storiesStatus)) {
        service.clearStoryFeedStatus();
        service.fetchStories();
      }
      if (known && isIdle(eventsStatus)) {
        service.clearEventsStatus();
        service.fetchEvents();
      }
      return known;
    },
    [],
    [isKnown, useSharedFacet(velkorsStoriesStoriesFacet), actions],
  );
  useOncePerVisit(
    (_visit, known, { fetchSessionStatus }, service) => {
      if (known && isIdle(fetchSessionStatus)) {
        service.clearFetchSessionsStatus();
        service.fetchSessions();
      }
      return known;
    },
    [],
    [isKnown, useSharedFacet(velkorsStoriesSessionsFacet), actions],
  );
}
