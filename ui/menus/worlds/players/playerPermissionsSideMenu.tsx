/*
 * Lists the players of the world and lets one of them be selected. The route holds the selection:
 * an item compares its id with the selected one, and selecting another replaces the path, which
 * the details then follow. The items take name, picture and level from the shared list of players,
 * so a change in the game shows without a new visit.
 */
import { useContext } from 'react';
import noPlayerProfile from '#assets/no-player-profile.png';
import networkLogo from '#assets/psn_logo.png';
import { Avatar } from '#kit/icons/avatar';
import { IconHolder } from '#kit/icons/iconHolder';
import { isPlayStationPlatform } from '#kit/permissions/platforms';
import { isSet } from '#kit/shared/isSet';
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { path } from '#router/routePatterns';
import type { PermissionLevel } from '#runtime/catalogue/enums';
import {
  BuildPlatform,
  ConnectionType,
  PermissionsErrorFlag,
  playerPermissionsFacet,
  type WorldPlayer,
  worldPlayersListFacet,
} from '#runtime/catalogue/players';
import { Mount, With } from '#runtime/facets/components';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { levelOf } from './permissionLevels';
import { usePlayerPermissionsSavedTelemetry } from './savedTelemetry';
import { useSelectedPlayerId } from './selectedPlayer';
import './playerPermissions.css';

/**
 * The menu's focus and the items' `gamepadAlias` both use this, and they have to agree for the
 * focus to find its item. The id `7` gives `player-7`.
 */
const aliasOf = (playerId: string): string => `player-${playerId}`;

/** All who play in the world; the focus begins on whoever is shown. */
export function PlayerPermissionsSideMenu() {
  const { t } = useTranslation('PlayerPermissionsRoute.SideMenu');
  return (
    <SideMenu
      role="neutral80"
      hideInputLegendSpace
      narrationRole={t('.menuRole')}
      delegateFocusByAlias={useFacetMap(aliasOf, [], [useSelectedPlayerId()])}
      spacingAroundSideMenu={<fast-div />}
    >
      <SideMenu.ItemList
        items={useFacetMap(({ players }) => players, [], [useSharedFacet(worldPlayersListFacet)])}
        renderItem={({ item }) => <PlayerPermissionsSideMenuItem player={item} />}
      />
    </SideMenu>
  );
}

/**
 * One player's row. Its level may be unset: the line below the name is then left out, and the
 * narration consists of the name alone.
 */
function PlayerPermissionsSideMenuItem({ player }: { player: Facet<WorldPlayer> }) {
  const { t } = useTranslation('PlayerPermissionsRoute.SideMenu');
  const { replace } = useRouterApi();
  const reportSaved = usePlayerPermissionsSavedTelemetry();
  const isSelected = useFacetMap(({ id }, selected) => id === selected, [], [player, useSelectedPlayerId()]);
  const select = useFacetCallback(
    (permissions, isShown) => (id: string) => {
      // Comes before the check below, so that selecting the player who is already shown clears the
      // flag too. Nothing else happens in that case: no report and no new path.
      permissions.clearErrorFlag(PermissionsErrorFlag.InvalidPlayerId);
      if (isShown) return;
      // of the player who was shown until now
      reportSaved();
      // Replaces the entry in the history and adds none. After looking at five players, one step
      // back still leaves the screen and doesn't walk through them. The id is decoded again where
      // the permissions are loaded.
      replace(path`/player-permissions/${id}`);
    },
    [replace, reportSaved],
    [useSharedFacet(playerPermissionsFacet), isSelected],
  );
  // Kept as a facet of its own because two places need it: the narration, and the line that is
  // mounted only when there is a level.
  const level = useFacetMap(({ permissionLevel }) => permissionLevel, [], [player]);
  // Three things have to hold: the player is connected through the platform, plays on a Sony
  // build, and this device is a PlayStation too. On another device the same player has no logo.
  const hasNetworkLogo = useFacetMap(
    ({ connectionType, platform }, device) =>
      connectionType === ConnectionType.PLATFORM &&
      platform === BuildPlatform.SONY &&
      isPlayStationPlatform(device),
    [],
    [player, useContext(PlatformContext)],
  );
  // An empty picture address counts as none: `||` falls back to the placeholder for an empty
  // string as well as for null. The picture and the logo are mounted deferred, so the text of a
  // long list needn't wait for them.
  return (
    <SideMenu.ListItem
      hasSubtitle
      gamepadAlias={useFacetMap(({ id }) => aliasOf(id), [], [player])}
      value={useFacetMap(({ id }) => id, [], [player])}
      selected={isSelected}
      onSelect={select}
      inputLegend={t('.menuRole')}
      narrationText={useFacetMap(
        ({ name }, current) => joinNarration([name, isSet(current) && t(`.role.${levelOf(current).name}`)]),
        [t],
        [player, level],
      )}
    >
      <SideMenu.ItemRow>
        <SideMenu.ItemCell margin="end">
          <DeferredMount>
            <Avatar
              variant="large"
              src={useFacetMap(({ profileImage }) => profileImage || noPlayerProfile, [], [player])}
            />
          </DeferredMount>
        </SideMenu.ItemCell>
        <Mount when={hasNetworkLogo}>
          <SideMenu.ItemCell margin="end">
            <DeferredMount>
              <Image src={networkLogo} width="2.2rem" height="2.2rem" imageRendering="pixelated" />
            </DeferredMount>
          </SideMenu.ItemCell>
        </Mount>
        <SideMenu.ItemMain>
          <Text type="body" overflowEllipsis>
            {useFacetMap(({ name }) => name, [], [player])}
          </Text>
          <With data={level}>{(current) => <LevelLine level={current} />}</With>
        </SideMenu.ItemMain>
      </SideMenu.ItemRow>
    </SideMenu.ListItem>
  );
}

/**
 * Icon and text both go through `levelOf`, so a level that the table doesn't know shows the
 * visitor's icon together with the visitor's name, never a mixture.
 */
function LevelLine({ level }: { level: Facet<PermissionLevel> }) {
  const { t } = useTranslation('PlayerPermissionsRoute.SideMenu');
  return (
    <fast-div className="permission-level">
      <IconHolder
        Icon={useFacetMap((current) => levelOf(current).Icon, [], [level])}
        width={20}
        height={20}
      />
      <Spacing size={1} />
      <Text type="captionShort" variant="dimmer" role="neutral" overflowEllipsis>
        {useFacetMap((current) => t(`.role.${levelOf(current).name}`), [t], [level])}
      </Text>
    </fast-div>
  );
}
