/*
 * Shows the button for writing a story, for the primary user only, above the list of recent
 * players. Pressing it marks the stories of the feed as viewed and then opens the form for the
 * velkor of the current route.
 */
import { useRef } from 'react';
import { Button } from '#controls/button/button';
import { Landmark } from '#focus/engine/landmark';
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { useIsPrimaryUser } from '#menus/shared/velkorRights';
import { Spacing } from '#primitives/spacing';
import { path } from '#router/routePatterns';
import { velkorsStoriesStoriesFacet } from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { markStoriesViewed } from '../storyPlayers';
import { RecentlyPlayed } from './recentlyPlayed';
import './feedSideColumn.css';

/**
 * The landmark hands the focus on by this alias and the button carries it, so both have to use the
 * same value.
 */
const ADD_STORY_ALIAS = 'add-story-button';

/** The way to a story of one's own, and whom else to meet. */
export function FeedSideColumn() {
  const { t } = useTranslation('VelkorsStories.feed');
  const ref = useRef<HTMLElement>(null);
  const { push } = useRouterApi();
  const addStory = useFacetCallback(
    ({ stories }, velkorId) =>
      () => {
        // Leaving for the form counts as having seen the shown stories, just as turning a page
        // does in useFeedPages. It happens before the push, while the feed is still on screen.
        markStoriesViewed(stories);
        push(path`/velkors-new-story/${velkorId}`);
      },
    [push],
    [useSharedFacet(velkorsStoriesStoriesFacet), useRouteVelkorId()],
  );
  // For anyone but the primary user the button is not mounted, and with it goes the target of the
  // alias; the recent players are there in either case.
  return (
    <Landmark containerRef={ref} delegateFocusByAlias={ADD_STORY_ALIAS}>
      <fast-div ref={ref} className="feed-side-column">
        <Mount when={useIsPrimaryUser()}>
          <Button
            linebreak
            variant="hero"
            inputLegend={t('.addStory')}
            gamepadAlias={ADD_STORY_ALIAS}
            onClick={addStory}
          >
            {t('.addStory')}
          </Button>
          <Spacing size={4} />
        </Mount>
        <RecentlyPlayed />
      </fast-div>
    </Landmark>
  );
}
