/*
 * Shows the lists of achievements in one of two designs: a single list with filters, or a bar with
 * three tabs. Each list takes its data from a shared selector or from the chosen filter, and its
 * aliases and narration from partOf. The current tab is kept in the route and nowhere else: the
 * bar reads it from there and changes it by going to another path. The filter, in contrast, is
 * state of the component and is gone when that is removed.
 */
import allUnlocked from '#assets/all-achievements-unlocked.png';
import noneUnlocked from '#assets/no-achievements-unlocked.png';
import { TabBar } from '#kit/controls/tabs/tabBar';
import { TabPanel } from '#kit/controls/tabs/tabPanel';
import type { ListSection } from '#kit/lists/listSection';
import { ArtMessage } from '#kit/messages/artMessage';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import type { Achievement } from '#runtime/catalogue/progress';
import { useFacetMap, useFacetMemo, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouteParams, useRouterApi } from '#runtime/services/routing';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import {
  achievementGroupsSelector,
  completedAchievementsSelector,
  lockedAchievementsSelector,
} from './achievementGroups';
import {
  AchievementsFilterBar,
  AchievementsFilterEmptyState,
  AchievementsFilterOption,
} from './filter/achievementsFilter';
import { useFilteredSections } from './filter/filteredSections';
import { AchievementGridList, AchievementSectionList } from './list/achievementLists';

/** The summary beside the lists is the first of the four parts that the page names. */
const partNames = ['all', 'locked', 'completed'] as const;

/**
 * Counts from 2 because the summary is part 1: 'all' is read as 2 of 4, 'locked' as 3 and
 * 'completed' as 4. The number 4 is fixed, so another entry in partNames has to raise it. The
 * wrapper alias is what the route module points the focus to.
 */
const partOf = (t: ScopedTranslate, part: (typeof partNames)[number]) => ({
  narration: joinNarration([
    t('.narration.tab', [t(`.${part}`), `${partNames.indexOf(part) + 2}`, '4']),
    t('.narration.selected'),
  ]),
  alias: `${part}-tab-wrapper`,
  contentAlias: `${part}-tab-content`,
});

/** All achievements in one list, with filters. */
export function FilteredAchievements() {
  const { t } = useTranslation('Achievements');
  // The one place where the choice is kept; the bar, the sections and the empty message all read
  // it from here.
  const [option, setOption] = useFacetState(AchievementsFilterOption.DEFAULT);
  // Used twice below, as the header of the list and inside the empty message. Without the second
  // place a filter that finds nothing would take the bar away, and the player could not choose
  // another. Both show the same choice, since option lives out here.
  const filterBar = <AchievementsFilterBar option={option} onChoose={setOption} />;
  return (
    <AchievementSectionList
      {...partOf(t, 'all')}
      data={useFilteredSections(option)}
      header={filterBar}
      emptyMessage={
        <ScrollView>
          {filterBar}
          <Spacing size={1} />
          <AchievementsFilterEmptyState option={option} />
        </ScrollView>
      }
    />
  );
}

/** The achievements in a tab for each state. */
export const AchievementTabs = () => (
  <>
    <AchievementsTabBar />
    <TabPanel>
      <AllAchievementsTab />
    </TabPanel>
    <TabPanel tab="locked">
      <LockedAchievementsTab />
    </TabPanel>
    <TabPanel tab="completed">
      <CompletedAchievementsTab />
    </TabPanel>
  </>
);

/**
 * Reading and writing mirror each other: a route without a tab counts as 'all', and choosing 'all'
 * goes to the path without a tab. That is also why the panel for all achievements names no tab.
 * replace swaps the current entry of the history, so going back leaves the page and does not step
 * through the tabs seen before.
 */
function AchievementsTabBar() {
  const { t } = useTranslation('Achievements');
  const { replace } = useRouterApi();
  return (
    <TabBar
      gamepadAliasNamespace="achievement-screen"
      enableGamepadShortcuts
      narrationTitle={t('.narration.title')}
      tabs={partNames.map((value) => ({ value, label: t(`.${value}`) }))}
      value={useFacetMap(({ tab }) => tab ?? 'all', [], [useRouteParams()])}
      onChange={(tab) => replace(`/achievements/${tab === 'all' ? '' : tab}`)}
    />
  );
}

/**
 * The section titled '.locked' has just the achievements that were not started; those with
 * progress stand in the section above it. Within the sections the order is that of
 * partitionAchievements.
 */
function AllAchievementsTab() {
  const { t } = useTranslation('Achievements');
  const sections = useFacetMemo(
    ({ inProgress, locked, completed }): ListSection<Achievement>[] => [
      { role: 'informativeTint', title: t('.inProgress'), data: inProgress },
      { role: 'secondary', title: t('.locked'), data: locked },
      { role: 'successTint', title: t('.completed'), data: completed },
    ],
    [t],
    [useSharedFacet(achievementGroupsSelector)],
  );
  return <AchievementSectionList {...partOf(t, 'all')} data={sections} />;
}

/**
 * Wider than the section of that name in the first tab: an achievement at half its progress is
 * listed here too. The list is empty once nothing is locked any more, which is why its message has
 * the picture for all unlocked.
 */
function LockedAchievementsTab() {
  const { t } = useTranslation('Achievements');
  return (
    <AchievementGridList
      {...partOf(t, 'locked')}
      data={useSharedFacet(lockedAchievementsSelector)}
      emptyMessage={
        <ArtMessage
          gamepadAlias="ach-locked-empty-state"
          imgSrc={allUnlocked}
          title={t('.lockedEmptyTitle')}
          text={t('.lockedEmptyText')}
        />
      }
    />
  );
}

/**
 * Lists the latest unlocked first. Empty here means the opposite of the locked tab: the player has
 * not unlocked anything yet, and the picture says so.
 */
function CompletedAchievementsTab() {
  const { t } = useTranslation('Achievements');
  return (
    <AchievementGridList
      {...partOf(t, 'completed')}
      data={useSharedFacet(completedAchievementsSelector)}
      emptyMessage={
        <ArtMessage
          gamepadAlias="ach-completed-empty-state"
          imgSrc={noneUnlocked}
          title={t('.completedEmptyTitle')}
          text={t('.completedEmptyText')}
        />
      }
    />
  );
}
