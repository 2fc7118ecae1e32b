/*
 * Lists the friends and recently met players who can be asked to the party, or shows a message
 * with a button to search for people. The friends, the recent players and the current party flow
 * into listInviteSections, whose rows the list draws through PartyInviteListItem. Whether the list
 * or the message is mounted depends on those sections together with the loading state.
 */
import invitesEmpty from '#assets/invites_empty.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Icons } from '#kit/icons/icons';
import { areEmpty } from '#kit/lists/listSection';
import { SectionList } from '#kit/lists/sectionList';
import { SectionTitleTag } from '#kit/lists/sectionTitleTag';
import { ArtMessage } from '#kit/messages/artMessage';
import { useSearchForPlayers } from '#kit/permissions/friendsPermission';
import { MessageView } from '#menus/shared/messageView';
import { Spacing } from '#primitives/spacing';
import { currentPartyFacet, recentlyPlayedWithListFacet } from '#runtime/catalogue/players';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { useFriendsList } from '../friends/friendsList';
import { useOpenProfile } from '../friends/profilePaths';
import { PlayerListItem } from '../players/playerListItem';
import { type InviteRow, listInviteSections } from './partyInviteSections';

/** Whom the player can invite to the party. */
export function PartyInviteListGroup({ loading = false }: { loading?: FacetOr<boolean> }) {
  const { t } = useTranslation('PartyInviteListGroup');
  const { friends, isLoading } = useFriendsList();
  const recent = useSharedFacet(recentlyPlayedWithListFacet);
  // Follows the current party too: once a zuid appears among pendingInvitees, its row turns from
  // 'party-invite' to 'party-sent-invite' without any state kept here. Only the zuids are passed
  // on, as the builder does nothing but look them up.
  const sections = useFacetMap(
    (all, { recentlyPlayedWith }, { members, pendingInvitees }) =>
      listInviteSections(
        {
          friends: all,
          recentlyPlayedWith,
          invitedZuids: pendingInvitees.map(({ zuid }) => zuid),
          memberZuids: members.map(({ zuid }) => zuid),
        },
        t,
      ),
    [t],
    [friends, recent, useSharedFacet(currentPartyFacet)],
  );
  // Any one of three sources keeps the list loading: the caller, for a party still being made, the
  // friends or the recent players. The caller may pass a plain boolean, so it is wrapped as a
  // facet first.
  const isWorking = useFacetMap(
    (isCreating, areFriendsLoading, list) => isCreating || areFriendsLoading || list.isLoading,
    [],
    [useFacetWrap(loading), isLoading, recent],
  );
  // Having no rows counts as empty only when nothing is loading. Otherwise the message would show
  // up before the first players arrive; until then the list stays mounted and shows its loading
  // state.
  const isEmpty = useFacetMap((all, isOn) => areEmpty(all) && !isOn, [], [sections, isWorking]);
  const searchForPeople = useSearchForPlayers();
  return (
    <>
      <Mount when={isEmpty}>
        <MessageView>
          <ArtMessage
            title={t('.noPeopleFound')}
            text={t('.noPeopleFoundMessage')}
            imgSrc={invitesEmpty}
            buttons={[{ text: t('.searchForPeople'), Icon: Icons.Search, onClick: searchForPeople }]}
          />
        </MessageView>
      </Mount>
      <Mount when={isEmpty} condition={false}>
        <SectionList
          data={sections}
          loading={isWorking}
          gamepadAlias="party-invite-list"
          sectionSeparator={<Spacing size={2} />}
          footer={<InputLegend.Space extraSpace={<Spacing size={2} />} />}
          renderSectionHeader={(title, role) => <SectionTitleTag label={title} role={role} />}
          renderItem={({ itemFacet, index, sectionIndex, listLengthFacet }) => (
            <PartyInviteListItem
              player={itemFacet}
              index={index}
              sectionIndex={sectionIndex}
              listLengthFacet={listLengthFacet}
            />
          )}
        />
      </Mount>
    </>
  );
}

interface PartyInviteListItemProps {
  player: Facet<InviteRow>;
  index: number;
  sectionIndex: number;
  listLengthFacet: Facet<number>;
}

function PartyInviteListItem({ player, index, sectionIndex, listLengthFacet }: PartyInviteListItemProps) {
  const openProfile = useOpenProfile();
  // Only the entry point is unwrapped, because it is passed on as a plain value. The row itself
  // goes on as a facet, so a changed variant reaches the item that way.
  return (
    <UnwrapFacet data={useFacetMap(({ entryPoint }) => entryPoint, [], [player])}>
      {(entryPoint) => (
        <PlayerListItem
          item={player}
          index={index}
          listLength={listLengthFacet}
          gamepadAlias={`party-invite-list-item-${sectionIndex}-${index}`}
          profileEntryPoint={entryPoint}
          onMainActionClick={openProfile}
        />
      )}
    </UnwrapFacet>
  );
}
