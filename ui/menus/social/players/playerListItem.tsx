/*
 * Draws the full row of a player: avatar with badges, name, status line and the actions beside
 * them. PlayerListItem names the list item after the player's id and puts RowContent inside;
 * RowContent hands its props and the set of actions to usePlayerRow and places the pieces that
 * come back. Changing details such as name, picture and party leader are mapped from facets
 * straight into the props that show them.
 */
import { type ComponentType, type ReactNode, useContext } from 'react';
import networkLogo from '#assets/psn_logo.png';
import { Avatar } from '#kit/icons/avatar';
import { IconHolder } from '#kit/icons/iconHolder';
import { Icons } from '#kit/icons/icons';
import type { MaskIconProps } from '#kit/icons/maskIcon';
import { FlatListItem } from '#kit/lists/flatListItem';
import { isPlayStationPlatform } from '#kit/permissions/platforms';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { PermissionLevel } from '#runtime/catalogue/enums';
import { currentPartyFacet, userAccountFacet } from '#runtime/catalogue/players';
import { Mount, With } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useTranslation } from '#runtime/services/translation';
import { useTokenVariants } from '#theme/tokens/tokenAccess';
import { useCanJoinFriend } from '../join/joinFriend';
import { PartyAcceptIgnoreButtons, PartyCancelInviteButton, PartyJoinButton } from './partyButtons';
import { type PlayerRowItem, playerIdOf } from './playerRow';
import { rowActions } from './rowActions';
import { type PlayerRowProps, usePlayerRow } from './rowParts';
import './playerListItem.css';

/** On the console's own screens; elsewhere it marks the friends from there. */
function NetworkLogo({ item }: { item: Facet<PlayerRowItem> }) {
  // There are two ways to the logo: a row whose platform is 'playstation' shows it on any device,
  // and on a PlayStation each row shows it while the player isn't logged in with an Orvanta
  // account.
  const isShown = useFacetMap(
    (row, { isLoggedInWithOrvantaAccount }, platform) =>
      row.platform === 'playstation' || (!isLoggedInWithOrvantaAccount && isPlayStationPlatform(platform)),
    [],
    [item, useSharedFacet(userAccountFacet), useContext(PlatformContext)],
  );
  return (
    <Mount when={isShown}>
      <Spacing size={2} />
      <Image src={networkLogo} width="2.2rem" height="2.2rem" imageRendering="pixelated" />
    </Mount>
  );
}

/**
 * The Record type makes the compiler demand an icon for each level, so a level added to the enum
 * can't be forgotten here.
 */
const permissionIcons: Readonly<Record<PermissionLevel, ComponentType<MaskIconProps>>> = {
  [PermissionLevel.Visitor]: Icons.PermissionVisitor,
  [PermissionLevel.Member]: Icons.PermissionMemberIcon,
  [PermissionLevel.Operator]: Icons.PermissionOperator,
  [PermissionLevel.Custom]: Icons.PermissionCustom,
};

export function PermissionLevelIcon({
  playerPermissionLevel,
}: {
  /**
   * A facet rather than a plain level, so the icon follows a change of permission without new
   * props from the parent.
   */
  playerPermissionLevel: Facet<PermissionLevel>;
}) {
  const { dimmest } = useTokenVariants();
  return (
    <IconHolder
      Icon={useFacetMap((level) => permissionIcons[level], [], [playerPermissionLevel])}
      variant={dimmest}
      width={20}
      height={20}
    />
  );
}

export interface PlayerListItemProps extends PlayerRowProps {
  /** Without it the row only tells of the player. */
  onMainActionClick?: (row: PlayerRowItem) => void;
  /** Lets the row show the logo of the console's network. */
  enablePSNLogo?: boolean;
  /** The actions of a row of the variant "custom-children". */
  children?: ReactNode;
}

/**
 * Without onMainActionClick the row counts as disabled by default. A caller that passes disabled
 * itself overrides this in both directions, even with false and no handler.
 */
function RowContent({
  onMainActionClick,
  disabled = !onMainActionClick,
  enablePSNLogo = false,
  children,
  ...row
}: PlayerListItemProps) {
  const { item, grayscaleAvatarWhenOffline } = row;
  const { t } = useTranslation('PlayerListItem');
  // The value of disabled was taken out of the props above to give it its default, so it has to be
  // put back here for usePlayerRow to see it.
  const { variant, status, badge, mainAction, statusTag, sideAction } = usePlayerRow(
    { ...row, disabled },
    {
      actions: rowActions,
      canJoin: useCanJoinFriend(item),
      // The optional call covers a row that is enabled by its caller but has no handler: a press
      // then does nothing.
      onPress: (current) => onMainActionClick?.(current),
      children,
    },
  );
  // A row without an id is ruled out first, because it would otherwise match a party whose leader
  // has no id either and get the leader's badge. With '1001' on both sides the row leads.
  const isLeader = useFacetMap(
    ({ zuid }, { leaderZuid }) => zuid !== '' && zuid === leaderZuid,
    [],
    [item, useSharedFacet(currentPartyFacet)],
  );
  // only players in a world have one
  const permissionLevel = useFacetMap((current) => current.permissionLevel, [], [item]);
  // The side action stands next to the main action and not inside it, so it is a target of its
  // own. The permission icon sits within the status line: a row with an empty status shows no
  // icon, even if a level is known.
  return (
    <>
      <FlatListItem.Action {...mainAction}>
        <Avatar
          variant="large"
          src={useFacetMap(({ gamerIcon }) => gamerIcon, [], [item])}
          statusBadge={badge}
          identityBadge={useFacetMap((leads) => (leads ? 'leader' : 'none'), [], [isLeader])}
          grayscaleAvatar={grayscaleAvatarWhenOffline}
          shouldShowNewStatus
        />
        {enablePSNLogo && <NetworkLogo item={item} />}
        <FlatListItem.Main>
          <fast-div className="player-list-item-line">
            <Text type="body" overflowEllipsis>
              {useFacetMap(({ callsign }) => callsign, [], [item])}
            </Text>
            {(variant === 'self-labelled' || variant === 'world-player-self-labelled') && (
              <>
                <Spacing size={2} />
                <Text type="captionShort" variant="dimmest">
                  {t('.you')}
                </Text>
              </>
            )}
          </fast-div>
          <Mount when={useFacetMap((text) => text !== '', [], [status])}>
            <fast-div className="player-list-item-line">
              <With data={permissionLevel}>
                {(level) => (
                  <>
                    <PermissionLevelIcon playerPermissionLevel={level} />
                    <Spacing size={1} />
                  </>
                )}
              </With>
              <Text type="captionShort" variant="dimmest" overflowEllipsis>
                {status}
              </Text>
            </fast-div>
          </Mount>
        </FlatListItem.Main>
        {statusTag}
      </FlatListItem.Action>
      {sideAction}
    </>
  );
}

/** A player with all that is to be told of them, and what the player can do with them. */
export const PlayerListItem = (props: PlayerListItemProps) => (
  <FlatListItem itemId={useFacetMap(playerIdOf, [], [props.item])}>
    <RowContent {...props} />
  </FlatListItem>
);
// The party buttons hang on the component itself, so a caller who fills a row with its own
// children can reach them without a further import.
PlayerListItem.PartyAcceptIgnoreButtons = PartyAcceptIgnoreButtons;
PlayerListItem.PartyJoinButton = PartyJoinButton;
PlayerListItem.PartyCancelInviteButton = PartyCancelInviteButton;
