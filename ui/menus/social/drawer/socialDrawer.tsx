/*
 * Fills the social drawer: a header, a tab bar, a heading with the name of the selected tab, and
 * the page that belongs to it. One facet holds the selected tab; the bar, the heading and the page
 * all follow it. Entering or leaving a world changes both the list of tabs and the selection. The
 * page is unwrapped into React, so only the selected tab is mounted and a tab left behind loses
 * its local state.
 */
import type { ReactNode } from 'react';
import { useSetFocus } from '#focus/contexts';
import type { TabBarTab } from '#kit/controls/tabs/tab';
import { TabBar } from '#kit/controls/tabs/tabBar';
import { Icons } from '#kit/icons/icons';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { inGameFacet } from '#runtime/catalogue/inGame';
import { useFacetEffect, useFacetMap, useFacetState, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { joinClassNames } from '#runtime/renderer/classNames';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { PartyTab } from '../party/partyTab';
import { PeopleTab } from '../people/peopleTab';
import { DrawerBody } from './drawerBody';
import type { DrawerContentProps } from './drawerHost';
import { PartyTabIcon } from './partyTabIcon';
import { SocialDrawerHeader } from './socialDrawerHeader';
import { SocialDrawerTab } from './socialDrawerTab';
import './socialDrawer.css';

/**
 * The values double as translation keys: each tab's label and the heading are looked up as a dot
 * followed by the value.
 */
const { People, Party, World } = SocialDrawerTab;
/**
 * Namespace for the tabs' focus aliases. The bar and the getFocusAlias call must use the same one,
 * or the focus won't find the tab.
 */
const TABS = 'social-drawer-tabs';
/** All that the game has to say of the world so far. */
const GREETING = 'Hello World!';

/**
 * Selected and unselected tabs share one icon, and a tab without a badge passes undefined.
 */
function listTabs(isInGame: boolean, t: ScopedTranslate): TabBarTab[] {
  const tab = (value: SocialDrawerTab, icon: ReactNode, badge?: number) => ({
    value,
    label: t(`.${value}`),
    icons: { selected: icon, unselected: icon },
    badge,
  });
  // In a world the order is World, People, Party; elsewhere just People, Party.
  return [
    ...(isInGame ? [tab(World, <Icons.World width={20} height={20} />)] : []),
    tab(People, <Icons.PeopleTab width={20} height={20} />),
    tab(Party, <PartyTabIcon />, 1),
  ];
}

/** The world comes first for those who are in one. */
function useSelectedTab() {
  // People exists in and out of a world, so it is a valid start before the game has said which
  // applies.
  const [tab, setTab] = useFacetState<string>(People);
  const isInGame = useFacetMap((game) => game.isInGame, [], [useSharedFacet(inGameFacet)]);
  // Runs when isInGame changes and then overrides the tab the player chose. Leaving a world needs
  // this: the World tab is gone from the bar, and a selection left on it would match no tab there.
  useFacetEffect((inGame) => setTab(inGame ? World : People), [setTab], [isInGame]);
  return { tab, setTab, isInGame };
}

/** The drawer with a tab for each kind of company. */
export function SocialDrawer(props: DrawerContentProps) {
  const { t } = useTranslation('SocialDrawer');
  const { tab, setTab, isInGame } = useSelectedTab();
  // A change here renders the drawer again, which swaps the page; the heading and the bar take the
  // facet itself.
  const selected = useFacetUnwrap(tab);
  const setFocus = useSetFocus();
  const strip = useColorTokens('neutral100').background;
  const page = useColorTokens('neutral80');
  return (
    <>
      <SocialDrawerHeader closeDrawer={props.closeFriendsDrawer} />
      <Spacing size={2} />
      <TabBar
        tabs={useFacetMap((inGame) => listTabs(inGame, t), [t], [isInGame])}
        value={tab}
        onChange={(value, isByShortcut) => {
          // The tab is set before the focus moves to it. A press on the tab itself needs no such
          // move, hence the check for the shortcut.
          setTab(value);
          // what had the focus is gone with the last tab
          if (isByShortcut) setFocus(TabBar.getFocusAlias(TABS, value));
        }}
        gamepadAliasNamespace={TABS}
        landmarkAlias="social-drawer-tab-bar-wrapper"
        narrationTitle={t('.narration.title')}
        enableGamepadShortcuts
        badgeRole="destructiveTint"
        hideLabel
      />
      <fast-div className={joinClassNames('social-drawer-heading', strip.base, page.border.base)}>
        <Text type="header5A">{useFacetMap((value) => t(`.${value}`), [t], [tab])}</Text>
      </fast-div>
      <fast-div className={joinClassNames('social-drawer-page', page.background.base)}>
        <DrawerBody>
          {selected === People && <PeopleTab {...props} />}
          {selected === Party && <PartyTab closeFriendsDrawer={props.closeFriendsDrawer} />}
          {selected === World && (
            <ScrollView emptyFocusableNarrationText={GREETING}>
              <Text type="captionShort">{GREETING}</Text>
            </ScrollView>
          )}
        </DrawerBody>
      </fast-div>
    </>
  );
}
