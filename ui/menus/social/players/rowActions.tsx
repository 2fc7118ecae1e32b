/*
 * Provides the buttons at the side of a player's row and decides which of them a row gets. A row
 * passes one of the two tables to useRowAction, which picks the component by variant and tells
 * through a facet whether it is offered at the moment. The component reads the player from the
 * row's facet, calls the game or starts joining where that is its task, and reports back through
 * onDone. The variant is a plain value because it selects a component; what changes under a
 * component stays in facets.
 */
import type { ComponentType, ReactNode } from 'react';
import { Icons } from '#kit/icons/icons';
import { placeInList } from '#kit/shared/placeInList';
import {
  AddFriendSource,
  friendsManagerFacet,
  playerSocialManagerFacet,
  userAccountFacet,
} from '#runtime/catalogue/players';
import { useFacetCallback, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { type SharedFacetDefinition, useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useJoinFriendClick, useJoinFriendServerTask } from '../join/joinFriend';
import { useJoinGate } from '../join/joinGate';
import { usePartyCommand } from './partyCommand';
import type { PlayerListItemVariant, PlayerRowItem } from './playerRow';
import { RowButton } from './rowButton';

export interface RowActionProps {
  row: Facet<PlayerRowItem>;
  index: number;
  listLength: Facet<number>;
  screenAnalyticsId: string;
  /** What follows on each action. */
  onDone(): void;
  /** Of rows with an action of their own. */
  children?: ReactNode;
}

const useTexts = () => ({
  t: useTranslation('PlayerListItem').t,
  narrate: useTranslation('PlayerListItem.narration').t,
});

/** The click handler that calls a command of the game for the player of the row. */
const useRowCommand = <T,>(
  { row, onDone }: RowActionProps,
  commands: SharedFacetDefinition<T>,
  call: (commands: T, row: PlayerRowItem) => void,
) =>
  useFacetCallback(
    (record, current) => () => {
      // The command goes out before onDone, which may move the focus away. Callers write `call`
      // inline, so it is new on each render and has to be among the dependencies, or an outdated
      // one could run.
      call(record, current);
      onDone();
    },
    [call, onDone],
    [useSharedFacet(commands), row],
  );

/**
 * Null and undefined both become '', so that the join hooks get a string in any case. Whether
 * joining is offered at all is decided by canJoin in useRowAction, not here.
 */
const useServerId = (row: Facet<PlayerRowItem>) =>
  useFacetMap(({ playingOnServerId }) => playingOnServerId ?? '', [], [row]);

interface JoinButtonProps extends Pick<RowActionProps, 'screenAnalyticsId'> {
  onClick(): void;
}

function JoinButton({ screenAnalyticsId, onClick }: JoinButtonProps) {
  const { t, narrate } = useTexts();
  const recordButton = useButtonPressedTelemetry();
  return (
    <RowButton
      Icon={Icons.Play}
      caption={t('.join')}
      inputLegend={t('.select')}
      narrationText={joinWithPauses([narrate('.joinFriend'), narrate('.buttonRole')])}
      onClick={() => {
        // The press is recorded before anything that joining sets off.
        recordButton({ button: 'Join', screen: screenAnalyticsId });
        onClick();
      }}
    />
  );
}

/**
 * Here onDone follows the press directly, whatever comes of joining; SimpleJoinFriendAction ties
 * it to the join instead.
 */
function JoinFriendAction({ row, screenAnalyticsId, onDone }: RowActionProps) {
  const join = useJoinFriendClick(useServerId(row));
  return (
    <JoinButton
      screenAnalyticsId={screenAnalyticsId}
      onClick={() => {
        join();
        onDone();
      }}
    />
  );
}

/** For screens that are never shown over a world. */
function SimpleJoinFriendAction({ row, screenAnalyticsId, onDone }: RowActionProps) {
  const startJoin = useJoinFriendServerTask();
  // onDone is part of the join that is handed to the gate, so it runs when the gate calls the join
  // and not at the press itself.
  const join = useFacetMap(
    (serverId) => () => {
      startJoin(serverId);
      onDone();
    },
    [startJoin, onDone],
    [useServerId(row)],
  );
  return <JoinButton screenAnalyticsId={screenAnalyticsId} onClick={useJoinGate({ join })} />;
}

/**
 * Calls no command of the game: the press goes straight to onDone, and what follows is up to the
 * owner of the row.
 */
function DeleteRequestAction({ onDone }: RowActionProps) {
  const { t, narrate } = useTexts();
  return (
    <RowButton
      Icon={Icons.Delete}
      caption={t('.delete')}
      inputLegend={t('.select')}
      narrationText={joinWithPauses([narrate('.delete'), narrate('.buttonRole')])}
      onClick={onDone}
    />
  );
}

function AcceptRejectRequestActions(action: RowActionProps) {
  const { t } = useTexts();
  const accept = useRowCommand(action, friendsManagerFacet, (manager, { zuid }) =>
    manager.acceptRequest(zuid),
  );
  const reject = useRowCommand(action, friendsManagerFacet, (manager, { zuid }) =>
    manager.rejectRequest(zuid),
  );
  // Each button says its place among the two, '1' of '2' and '2' of '2'. Another button here would
  // change the numbers of both.
  return (
    <>
      <RowButton
        Icon={Icons.Checkmark}
        caption={t('.accept')}
        inputLegend={t('.select')}
        narrationText={joinWithPauses([t('.accept'), t('.buttonSiblings', ['1', '2'])])}
        onClick={accept}
      />
      <RowButton
        Icon={Icons.Cross}
        caption={t('.reject')}
        inputLegend={t('.select')}
        narrationText={joinWithPauses([t('.reject'), t('.buttonSiblings', ['2', '2'])])}
        onClick={reject}
      />
    </>
  );
}

function AddFriendAction(action: RowActionProps) {
  const { row, index, listLength } = action;
  const { t, narrate } = useTexts();
  const add = useRowCommand(action, playerSocialManagerFacet, (manager, { zuid, location }) => {
    // Without a location no request is sent, yet useRowCommand still calls onDone. The comparison
    // is with undefined because a truth test would also drop a source whose value is 0.
    if (location !== undefined) manager.addFriend(zuid, location);
  });
  // Only rows found by the search add their place in the list to the button's narration; for
  // others it ends with the role.
  const narration = useFacetMap(
    ({ location }, length) =>
      joinWithPauses([
        t('.addButtonText'),
        narrate('.buttonRole'),
        ...(location === AddFriendSource.ADDFRIENDS_SEARCH
          ? [t('.narrationItemOrderContext', placeInList(index, length))]
          : []),
      ]),
    [t, narrate, index],
    [row, listLength],
  );
  return (
    <RowButton
      Icon={Icons.AddPlayer}
      caption={t('.addButtonText')}
      inputLegend={t('.addButtonInputLegend')}
      narrationText={narration}
      onClick={add}
    />
  );
}

/** What an action of a player says that many rows offer. */
function useNamedNarration(row: Facet<PlayerRowItem>, key: string) {
  const { narrate } = useTexts();
  return useFacetMap(
    ({ callsign }) => joinWithPauses([narrate(key, [callsign]), narrate('.buttonRole')]),
    [narrate, key],
    [row],
  );
}

function PartyInviteAction({ row, onDone }: RowActionProps) {
  const { t } = useTexts();
  const callParty = usePartyCommand();
  const invite = useFacetCallback(
    ({ zuid }) =>
      () => {
        // The result of the call is not awaited: onDone runs right after it, whether or not the
        // invitation arrives.
        callParty((party) => party.sendInvite(zuid), zuid);
        onDone();
      },
    [callParty, onDone],
    [row],
  );
  return (
    <RowButton
      Icon={Icons.Invite}
      caption={t('.inviteButtonText')}
      inputLegend={t('.inviteButtonInputLegend')}
      narrationText={useNamedNarration(row, '.inviteButtonText')}
      onClick={invite}
    />
  );
}

/**
 * Has no caption, so RowButton draws the icon alone and the player's name is heard only in the
 * narration. It calls no command either; the press is handed on to onDone.
 */
function PlayerOptionsAction({ row, onDone }: RowActionProps) {
  const { t } = useTexts();
  return (
    <RowButton
      Icon={Icons.Options}
      inputLegend={t('.inviteButtonInputLegend')}
      narrationText={useNamedNarration(row, '.optionsButtonInputLegend')}
      onClick={onDone}
    />
  );
}

/**
 * A variant may be left out: its rows then have no button at the side.
 */
export type RowActions = Readonly<Partial<Record<PlayerListItemVariant, ComponentType<RowActionProps>>>>;

/**
 * 'custom-children' draws what the row was given as children, which then gets neither the player
 * nor onDone from here. The variants that show a tag, such as 'party-joined', have no entry.
 */
export const rowActions: RowActions = {
  player: JoinFriendAction,
  'sent-request': DeleteRequestAction,
  'received-request': AcceptRejectRequestActions,
  'add-friend': AddFriendAction,
  'party-invite': PartyInviteAction,
  'world-player': PlayerOptionsAction,
  options: PlayerOptionsAction,
  'custom-children': ({ children }) => children,
};

/**
 * Differs from rowActions in how a friend is joined, and has no entries for parties, options,
 * players in a world or custom children.
 */
export const simpleRowActions: RowActions = {
  player: SimpleJoinFriendAction,
  'sent-request': DeleteRequestAction,
  'received-request': AcceptRejectRequestActions,
  'add-friend': AddFriendAction,
};

/** What stands at the side of a row, and whether it does at this moment. */
export function useRowAction(
  variant: PlayerListItemVariant | undefined,
  actions: RowActions,
  canJoin: Facet<boolean>,
): readonly [Action: ComponentType<RowActionProps> | undefined, isOffered: Facet<boolean>] {
  // Read for rows of each variant, since a hook may not depend on a condition; only 'add-friend'
  // uses it.
  const canAddFriends = useFacetMap(
    ({ userPermissions }) => userPermissions.addFriends.allowed,
    [],
    [useSharedFacet(userAccountFacet)],
  );
  const Action = variant && actions[variant];
  // Both tables have an entry for 'player' and 'add-friend', and the choice below relies on that:
  // for these two it reports canJoin or the permission without looking at Action. Other variants
  // are offered whenever the table knows them.
  const always = useFacetWrap(Action !== undefined);
  return [Action, variant === 'player' ? canJoin : variant === 'add-friend' ? canAddFriends : always];
}
