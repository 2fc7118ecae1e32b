/*
 * Draws the narrated, scrolling column of members sorted by their last visit. The shared players
 * are filtered, sorted and cut to length in one derived list, which decides the rest: whether the
 * column is there, which profiles it waits for and which rows it gets. The fetch statuses of
 * members and sessions affect the loading state alone.
 */
import { SectionTitleTag } from '#kit/lists/sectionTitleTag';
import { ScrollView } from '#primitives/scrollView';
import { FetchStatus } from '#runtime/catalogue/enums';
import {
  type StoryPlayer,
  velkorsStoriesPlayersFacet,
  velkorsStoriesSessionsFacet,
} from '#runtime/catalogue/velkorStories';
import { Map, Mount } from '#runtime/facets/components';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useIsNarrowWindowFacet } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { VelkorPlayerListItem } from '../members/velkorPlayerListItem';
import { hasFetchFailed } from '../statuses';
import { sortStoryPlayersByRecent } from '../storyPlayers';

/** Those who were on the Velkor last, as far as the service tells who they are. */
const listRecentPlayers = (players: readonly StoryPlayer[], cap: number): readonly StoryPlayer[] =>
  sortStoryPlayersByRecent(
    players.filter(
      ({ lastSeenTime, fetchProfileStatus }) => lastSeenTime !== 0 && !hasFetchFailed(fetchProfileStatus),
    ),
  ).slice(0, cap);

/** What has failed isn't waited for: then the list shows what is known. */
const isAwaited = (status: FetchStatus) => status !== FetchStatus.Success && !hasFetchFailed(status);

/** The members who were on the Velkor last, beside the feed. */
export function RecentlyPlayed() {
  const { t } = useTranslation('VelkorsStories.feed');
  const members = useSharedFacet(velkorsStoriesPlayersFacet);
  // The cut comes after the filter and the sort, so a narrower window shortens the list at its
  // end. With five members left by the filter, a narrow window lists two and a wider one all five.
  const recent = useFacetMemo(
    ({ players }, isNarrow) => listRecentPlayers(players, isNarrow ? 2 : 7),
    [],
    [members, useIsNarrowWindowFacet(102.3)],
  );
  // Profiles count for the listed players alone, so one beyond the cut doesn't hold up the list.
  // When a listed profile fails, its player drops out and the next may move up, whose profile can
  // then set the loading state again.
  const isLoading = useFacetMap(
    ({ fetchMembersStatus }, { fetchSessionStatus }, players) =>
      [fetchMembersStatus, fetchSessionStatus, ...players.map((player) => player.fetchProfileStatus)].some(
        isAwaited,
      ),
    [],
    [members, useSharedFacet(velkorsStoriesSessionsFacet), recent],
  );
  return (
    <Mount when={useFacetMap((players) => players.length > 0, [], [recent])}>
      <NarrationGroup text={joinNarration([t('.recentlyPlayed'), t('.recentlyPlayedComponentRole')])}>
        <ScrollView loading={isLoading} delegateFocusFromMemory>
          <SectionTitleTag label={t('.recentlyPlayed')} role="primary" />
          <Map array={recent}>
            {(player, index, length) => (
              <VelkorPlayerListItem
                velkorPlayer={player}
                index={index + 1}
                totalPlayers={length}
                isSimpleLayout
              />
            )}
          </Map>
        </ScrollView>
      </NarrationGroup>
    </Mount>
  );
}
