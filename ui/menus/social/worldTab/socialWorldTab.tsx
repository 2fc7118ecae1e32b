/*
 * Fills a page of the drawer with the players of the current world and the player's friends,
 * grouped in sections. useSections combines five facets into these sections, and SectionList draws
 * them as rows between a header with two buttons and a footer with the search for players. The
 * header buttons and the rows lead on through useNavigation, which records a press and then
 * changes the route. All presses are recorded under the screenAnalyticsId that the drawer hands
 * in.
 */
import { Button } from '#controls/button/button';
import { IconButton } from '#kit/icons/iconButton';
import { Icons } from '#kit/icons/icons';
import { BevelDivider } from '#kit/layout/bevelDivider';
import { SectionList } from '#kit/lists/sectionList';
import { SectionTitleTag } from '#kit/lists/sectionTitleTag';
import { useSearchForPlayers } from '#kit/permissions/friendsPermission';
import { Spacing } from '#primitives/spacing';
import { path } from '#router/routePatterns';
import { levelInfoFacet } from '#runtime/catalogue/inGame';
import { ProfileEntryPoint, userAccountFacet, worldPlayersListFacet } from '#runtime/catalogue/players';
import { useFacetCallback, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import type { DrawerContentProps } from '../drawer/drawerHost';
import { DrawerPage } from '../drawer/drawerPage';
import { useFriendsList } from '../friends/friendsList';
import { profilePathByZuid } from '../friends/profilePaths';
import { PlayerListItem } from '../players/playerListItem';
import { listWorldTabSections } from './worldTabSections';
import './socialWorldTab.css';

/** Leads on with a button whose press is told. */
function useNavigation(screenAnalyticsId: string) {
  const { push } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  // This function is new on each render, so a handler that lists it as a dependency is renewed as
  // well.
  return (button: string, to: string) => {
    // Recorded before the route changes, while the press still belongs to this screen.
    recordButton({ button, screen: screenAnalyticsId });
    push(to);
  };
}

function WorldButtons({ screenAnalyticsId }: Pick<DrawerContentProps, 'screenAnalyticsId'>) {
  const { t } = useTranslation('SocialWorldTab');
  const { t: narrate } = useTranslation('SocialWorldTab.narration');
  const go = useNavigation(screenAnalyticsId);
  // The path is built from the first entry of the world's player list, not from a player chosen in
  // the tab: with 'a' and 'b' in the list it names 'a'. Reading the list through the facet keeps
  // the handler up to date as players come and go.
  const openPermissions = useFacetCallback(
    ({ players }) =>
      () =>
        go('WorldPermissions', path`/player-permissions/${players[0]?.id ?? ''}`),
    [go],
    [useSharedFacet(worldPlayersListFacet)],
  );
  // Both buttons tell their place, '1' of '2' and '2' of '2', so the numbers must change if a
  // button is added. The first has a visible label and adds only the place as a suffix; the second
  // shows just an icon and needs its whole narration spelled out.
  return (
    <fast-div className="social-world-tab-buttons">
      <Button
        horizontal
        Icon={Icons.Invite}
        inputLegend={t('.inviteToPlay')}
        narrationSuffix={narrate('.enumeration', ['1', '2'])}
        onClick={() => go('InviteToPlay', '/invite-screen-legacy')}
      >
        {t('.inviteToPlay')}
      </Button>
      <Spacing size={2} />
      <IconButton
        variant="secondary"
        isElevated
        inputLegend={t('.worldPermissionsLegend')}
        data-testid="player-permissions-button"
        narrationText={joinNarration([
          narrate('.worldPermissions'),
          narrate('.buttonRole'),
          narrate('.worldPermissionsHint'),
          narrate('.enumeration', ['2', '2']),
        ])}
        onClick={openPermissions}
      >
        <Icons.PlayerPermissions />
      </IconButton>
    </fast-div>
  );
}

function useSections() {
  const { t } = useTranslation('SocialWorldTab');
  const { friendsOnline, friendsOffline } = useFriendsList();
  // The facets are matched to the parameters by position, so both lists must keep the same order.
  // A change in any of the five, such as a friend going offline, builds the sections anew; the
  // world's name is taken out of the level's record here because nothing else of it is needed.
  return useFacetMemo(
    ({ worldName }, players, account, online, offline) =>
      listWorldTabSections(
        { worldName, players, account, friendsOnline: online, friendsOffline: offline },
        t,
      ),
    [t],
    [
      useSharedFacet(levelInfoFacet),
      useSharedFacet(worldPlayersListFacet),
      useSharedFacet(userAccountFacet),
      friendsOnline,
      friendsOffline,
    ],
  );
}

/** Who plays in the world under the drawer, and which friends could come over. */
export function SocialWorldTab({ closeFriendsDrawer, screenAnalyticsId }: DrawerContentProps) {
  const { t } = useTranslation('SocialWorldTab');
  const go = useNavigation(screenAnalyticsId);
  // useSections and useSearchForPlayers are called within the markup but are hooks all the same:
  // they have to run on each render and may not move into a condition or into renderItem.
  return (
    <DrawerPage title={t('.people')} closeButtonHint={t('.closeButtonHint')} onClose={closeFriendsDrawer}>
      <Spacing size={2} />
      <SectionList
        data={useSections()}
        gamepadAlias="world-tab-list"
        sectionSeparator={<Spacing size={2} />}
        renderSectionHeader={(title, role) => <SectionTitleTag label={title} role={role} />}
        header={
          <>
            <WorldButtons screenAnalyticsId={screenAnalyticsId} />
            <Spacing size={2} />
          </>
        }
        footer={
          <>
            <Spacing size={2} />
            <BevelDivider />
            <Spacing size={2} />
            <Button
              Icon={Icons.Search}
              inputLegend={t('.searchForPlayers')}
              onClick={useSearchForPlayers(screenAnalyticsId)}
            >
              {t('.searchForPlayers')}
            </Button>
            <Spacing size={2} />
          </>
        }
        renderItem={({ itemFacet, index, sectionIndex, listLengthFacet }) => {
          // the header counts as a section
          const alias = `world-tab-player-list-${sectionIndex - 1}-${index}`;
          // With the header as section 0, the first section of players has sectionIndex 1, so its
          // third row is named 'world-tab-player-list-0-2'. The section number is needed because
          // the index alone would repeat between sections. The same name serves focus and tests,
          // so changing its form affects both.
          return (
            <PlayerListItem
              item={itemFacet}
              index={index}
              listLength={listLengthFacet}
              gamepadAlias={alias}
              testId={alias}
              profileEntryPoint={ProfileEntryPoint.SocialDrawer_WorldTab}
              screenAnalyticsId={screenAnalyticsId}
              onMainActionClick={({ zuid }) => go('Profile', profilePathByZuid(zuid, 'overview'))}
            />
          );
        }}
      />
    </DrawerPage>
  );
}
