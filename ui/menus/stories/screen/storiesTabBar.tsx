/*
 * Draws the tab bar and switches tabs by changing the path. The selection is read from the route
 * parameters, so a press sets no state here: it marks the stories as viewed, replaces the path and
 * moves the focus to the chosen tab. Settings and feed together decide about the badge on the feed
 * tab.
 */
import { useSetFocus } from '#focus/contexts';
import { TabBar } from '#kit/controls/tabs/tabBar';
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { path } from '#router/routePatterns';
import { velkorsStoriesSettingsFacet, velkorsStoriesStoriesFacet } from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouteParams, useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { markStoriesViewed } from '../storyPlayers';
import { countAnnouncedStories } from './unreadStories';
import { VelkorsStoriesTab } from './velkorsStoriesTab';

/**
 * The bar and getFocusAlias need the same namespace, or setFocus would ask for an alias that no
 * tab has.
 */
const TABS = 'velkors-stories';

/** The tabs of a Velkor's stories. The path holds the selection, and the history only the last one. */
export function StoriesTabBar() {
  const { t } = useTranslation('VelkorsStories');
  const { replace } = useRouterApi();
  const setFocus = useSetFocus();
  const stories = useSharedFacet(velkorsStoriesStoriesFacet);
  const tabs = useFacetMap(
    (settings, feed) => {
      const count = countAnnouncedStories(settings, feed);
      // A count of 3 gives the hint with "3" and 1 the hint for a single story. For 0 the latter
      // is picked too, but the spread below then adds neither badge nor hint.
      const hint = count > 1 ? t('.unreadStoryHint', [`${count}`]) : t('.oneUnreadStoryHint');
      return [
        {
          label: t('.storyFeed'),
          value: VelkorsStoriesTab.Feed,
          ...(count > 0 && { badge: count, hint }),
        },
        { label: t('.timeline'), value: VelkorsStoriesTab.Timeline },
        { label: t('.members'), value: VelkorsStoriesTab.Members },
      ];
    },
    [t],
    [useSharedFacet(velkorsStoriesSettingsFacet), stories],
  );
  return (
    <TabBar
      tabs={tabs}
      value={useFacetMap(({ tab }) => tab || VelkorsStoriesTab.Feed, [], [useRouteParams()])}
      onChange={useFacetCallback(
        (velkorId, feed) => (tab: string) => {
          // Runs for any tab chosen, so a switch to the members also marks the stories.
          markStoriesViewed(feed.stories);
          replace(path`/velkors-stories/${tab}/${velkorId}`);
          setFocus(TabBar.getFocusAlias(TABS, tab));
        },
        [replace, setFocus],
        [useRouteVelkorId(), stories],
      )}
      gamepadAliasNamespace={TABS}
      narrationTitle={t('.narration.title')}
      badgeRole="secondary"
      enableGamepadShortcuts
    />
  );
}
