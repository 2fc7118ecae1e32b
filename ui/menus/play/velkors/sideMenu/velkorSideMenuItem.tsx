/*
 * Draws one Velkor as a row of the side menu and changes the path when the player picks it. Which
 * row is selected is not stored here: select replaces the path, and useSelectedVelkorId reads it
 * back from there. findObstacle feeds both the visible tag and, through describeState, the
 * narration, so the two name the same obstacle. The owner's name and picture come from a profile
 * looked up by ownerZuid, not from the entry itself.
 */
import { Badge } from '#kit/controls/tags/badge';
import { Tag } from '#kit/controls/tags/tag';
import { Avatar } from '#kit/icons/avatar';
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { useOwnerProfile } from '#menus/social/friends/profileRecords';
import { Text } from '#primitives/text';
import { path } from '#router/routePatterns';
import { Mount, With } from '#runtime/facets/components';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { useSelectedVelkorId } from '../selectedVelkor';
import type { VelkorMenuEntry } from '../velkorOrder';

/** What keeps the player out of the Velkor, as texts name it. */
function findObstacle({ expired, closed, full, ownsVelkor }: VelkorMenuEntry) {
  // The first match wins, so a Velkor that is expired, closed and full gives just '.expired'.
  if (expired) return '.expired';
  if (closed) return '.closed';
  // Being full does not keep the owner out: full with ownsVelkor gives undefined, and the row gets
  // no tag.
  return full && !ownsVelkor ? '.full' : undefined;
}

/** The most important that can be said of the Velkor now. */
function describeState(velkor: VelkorMenuEntry, t: ScopedTranslate, narration: ScopedTranslate): string {
  const { amountOfPlayersOnline: online, areStoriesNotificationsEnabled, storiesUnreadCount } = velkor;
  const obstacle = findObstacle(velkor);
  // The key is looked up in the side menu's texts here but under 'VelkorTag' in ObstacleTag, so a
  // new obstacle needs a text in both places.
  if (obstacle) return t(obstacle);
  // One player has a text of its own; 3 online gives '.playersOnlineAmount' with '3'. Unread
  // stories go unspoken in this case, though the row still shows their badge.
  if (online > 0) return narration(online === 1 ? '.onePlayerOnline' : '.playersOnlineAmount', [`${online}`]);
  // Unread stories count only while their notifications are enabled; otherwise the row has no
  // state to tell and the suffix is empty.
  return areStoriesNotificationsEnabled && storiesUnreadCount > 0 ? narration('.hasNotification') : '';
}

/**
 * Takes a key that is there: the With in the row strips the undefined that findObstacle gives for
 * a Velkor open to the player.
 */
function ObstacleTag({ obstacle }: { obstacle: Facet<string> }) {
  const { t } = useTranslation('VelkorTag');
  return (
    <Tag
      align="center"
      role={useFacetMap((key) => (key === '.full' ? 'noticeTint' : 'destructiveTint'), [], [obstacle])}
    >
      {useFacetMap((key) => t(key), [t], [obstacle])}
    </Tag>
  );
}

/** Shows a Velkor beside the menu when the player chooses it. */
export function VelkorSideMenuItem({ item }: { item: Facet<VelkorMenuEntry> }) {
  const { t } = useTranslation('PlayScreen.velkorsTab.sideMenu');
  const { t: narration } = useTranslation('PlayScreen.velkorsTab.sideMenu.narration');
  // Replacing instead of pushing means that going through several Velkors leaves no trail of steps
  // to go back through.
  const { replace } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  const label = useFacetMap((velkor) => velkor.label, [], [item]);
  const value = useFacetMap((velkor) => velkor.value, [], [item]);
  // findObstacle can be handed over as it is, with no dependencies, because it uses nothing but
  // the entry.
  const obstacle = useFacetMap(findObstacle, [], [item]);
  const owner = useOwnerProfile({ ownerId: useFacetMap(({ ownerZuid }) => ownerZuid, [], [item]) });
  const selectedId = useSelectedVelkorId();
  // The outer function receives the id selected now, the inner one the id of the row that was
  // picked.
  const select = useFacetCallback(
    (selected) => (velkorId: string) => {
      // Picking the row that is already selected records no press and leaves the path alone.
      if (velkorId === selected) return;
      recordButton({ button: 'SelectVelkor', screen: 'VelkorsTabList', details: { velkorId } });
      replace(path`/play/velkors/${velkorId}`);
    },
    [recordButton, replace],
    [selectedId],
  );
  // The row waits for its turn under the DeferredMountProvider of DeferredVelkorsSideMenu, so a
  // long list does not mount in one go.
  return (
    <DeferredMount>
      <SideMenu.ListItem
        hasSubtitle
        value={value}
        itemId={value}
        selected={useFacetMap((own, selected) => own === selected, [], [value, selectedId])}
        onSelect={select}
        inputLegend={t('.inputLegend')}
        narrationText={label}
        narrationSuffix={useFacetMap((velkor) => describeState(velkor, t, narration), [t, narration], [item])}
        testId={useFacetMap(
          ({ ownsVelkor }) => `velkor-list-item-${ownsVelkor ? 'your' : 'joined'}-velkor`,
          [],
          [item],
        )}
      >
        <SideMenu.ItemRow isTall>
          <SideMenu.ItemCell>
            <Avatar
              variant="large"
              src={owner.avatarSource}
              statusBadge={useFacetMap(
                ({ playersOnline }) => (playersOnline ? 'online' : 'offline'),
                [],
                [item],
              )}
              grayscaleAvatar={useFacetMap(({ closed, expired }) => closed || expired, [], [item])}
            />
          </SideMenu.ItemCell>
          <SideMenu.ItemMain beside={<With data={obstacle}>{(key) => <ObstacleTag obstacle={key} />}</With>}>
            <Text type="body" overflowEllipsis>
              {label}
            </Text>
            <Text type="captionShort" variant="dimmer" overflowEllipsis>
              {owner.profileName}
            </Text>
          </SideMenu.ItemMain>
          <Mount
            when={useFacetMap(
              ({ areStoriesNotificationsEnabled, storiesUnreadCount }) =>
                areStoriesNotificationsEnabled && storiesUnreadCount > 0,
              [],
              [item],
            )}
          >
            <SideMenu.ItemCell margin="start">
              <Badge />
            </SideMenu.ItemCell>
          </Mount>
        </SideMenu.ItemRow>
      </SideMenu.ListItem>
    </DeferredMount>
  );
}
