/*
 * Draws the party tab of the friends drawer: the members, those invited and the invitations from
 * others, or an empty state if there are none of these. Three facets flow into listPartySections,
 * and the section of each row then decides its buttons. A bar for inviting and leaving stands
 * above the first member; without a party, a button to create one is shown above the list instead.
 * After leaving, the focus moves to that button.
 */
import { Button } from '#controls/button/button';
import { useSetFocusWhenPossible } from '#focus/contexts';
import { IconButton } from '#kit/icons/iconButton';
import { Icons } from '#kit/icons/icons';
import { areEmpty } from '#kit/lists/listSection';
import { SectionList } from '#kit/lists/sectionList';
import { SectionTitleTag } from '#kit/lists/sectionTitleTag';
import { placeInList } from '#kit/shared/placeInList';
import { MessageView } from '#menus/shared/messageView';
import { Spacing } from '#primitives/spacing';
import {
  currentPartyFacet,
  joinablePartyListFacet,
  ProfileEntryPoint,
  partyCommandsFacet,
  partyReceivedInviteListFacet,
  userAccountFacet,
} from '#runtime/catalogue/players';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useKeptCurrent } from '#runtime/facets/currentValue';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { partyTabOpenPartyCollection } from '#theme/collections/partyTabOpenParty';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import type { DrawerContentProps } from '../drawer/drawerHost';
import { useOpenProfileFromDrawer } from '../drawer/openProfileFromDrawer';
import { SocialDrawerTab } from '../drawer/socialDrawerTab';
import { SocialDrawerTabEmptyState, useCreateParty } from '../drawer/socialDrawerTabEmptyState';
import { PlayerListItem, type PlayerListItemProps } from '../players/playerListItem';
import { LeavePartyModal, LeavePartyReason } from './leavePartyModal';
import { PartyPlayerOptionsModal } from './partyMemberDialogs';
import { listPartySections, PartyListSection, type PartyRow } from './partySections';
import './partyTab.css';

/** Who plays together, and who is invited to. */
export function PartyTab({ closeFriendsDrawer }: Pick<DrawerContentProps, 'closeFriendsDrawer'>) {
  const { t } = useTranslation('PartyTab');
  const party = useSharedFacet(currentPartyFacet);
  // the game keeps the parties up to date for those who ask for them
  useKeptCurrent(useSharedFacet(joinablePartyListFacet));
  // Invitations arrive apart from the party data, and currentZuid is needed to tell the player's
  // own row from the others. A change in any of the three facets builds the sections anew.
  const sections = useFacetMap(
    (current, invitations, { currentZuid }) => listPartySections(current, invitations, currentZuid, t),
    [t],
    [party, useSharedFacet(partyReceivedInviteListFacet), useSharedFacet(userAccountFacet)],
  );
  const openProfile = useOpenProfileFromDrawer(closeFriendsDrawer);
  // Judged by the finished sections and not by the party: with no party but one invitation, the
  // list and the button to create a party are shown, not the empty state.
  const isEmpty = useFacetMap(areEmpty, [], [sections]);
  // Being in a party isn't enough, since the bar is drawn along with the first member's row and
  // would have no place without members. Until there are some, the button to create a party is
  // shown.
  const hasParty = useFacetMap(({ isInParty, members }) => isInParty && members.length > 0, [], [party]);
  // The bar is drawn inside renderItem, with the item at section 0 and index 0, so it sits between
  // the header of the party and its first member. The Mount around it keeps it away when hasParty
  // is false.
  return (
    <>
      <Spacing size={2} />
      <Mount when={isEmpty}>
        <MessageView>
          <SocialDrawerTabEmptyState tab={SocialDrawerTab.Party} />
        </MessageView>
      </Mount>
      <Mount when={isEmpty} condition={false}>
        <Mount when={hasParty} condition={false}>
          <CreatePartyButton />
          <Spacing size={2} />
        </Mount>
        <SectionList
          data={sections}
          gamepadAlias="party-tab-list"
          sectionSeparator={<Spacing size={2} />}
          renderSectionHeader={(title, role) => <SectionTitleTag label={title} role={role} />}
          renderItem={({ itemFacet, index, sectionIndex, listLengthFacet }) => (
            <>
              {sectionIndex === 0 && index === 0 && (
                <Mount when={hasParty}>
                  <PartyActionsBar />
                </Mount>
              )}
              <PartyItem
                item={itemFacet}
                index={index}
                listLength={listLengthFacet}
                onMainActionClick={openProfile}
              />
            </>
          )}
        />
      </Mount>
    </>
  );
}

/**
 * Names the button both where it is drawn and where the focus is sent after leaving, so the two
 * can't drift apart.
 */
const CREATE_PARTY = 'party-tab-create-party';

/**
 * A component of its own, so that useCreateParty runs only while the button is mounted.
 */
function CreatePartyButton() {
  const { t } = useTranslation('PartyTab');
  return (
    <Button
      gamepadAlias={CREATE_PARTY}
      Icon={Icons.Party}
      inputLegend={t('.createParty')}
      onClick={useCreateParty()}
    >
      {t('.createParty')}
    </Button>
  );
}

/**
 * Begins the gamepad alias of a row, as in 'invited-0', so rows with the same index in different
 * sections keep different aliases. A new section needs an entry here.
 */
const aliases = {
  [PartyListSection.ACTIVE_PARTY]: 'party-member',
  [PartyListSection.INVITED]: 'invited',
  [PartyListSection.RECEIVED_INVITES]: 'received-invites',
};

interface PartyItemProps extends Pick<PlayerListItemProps, 'index' | 'listLength' | 'onMainActionClick'> {
  item: Facet<PartyRow>;
}

function PartyItem({ item, ...row }: PartyItemProps) {
  const showOptions = PartyPlayerOptionsModal.useShowModal();
  // The menu gets the row as a plain value and not the facet, so it keeps to the chosen player
  // even if the list changes while it is open.
  const openOptions = useFacetCallback((player) => () => showOptions({ player }), [showOptions], [item]);
  // Only the section is unwrapped, for the alias and the options handler depend on it. Invited
  // players and inviters get no such handler, as the menu is meant for members.
  return (
    <UnwrapFacet data={useFacetMap(({ section }) => section, [], [item])}>
      {(section) => (
        <PlayerListItem
          {...row}
          item={item}
          gamepadAlias={`${aliases[section]}-${row.index}`}
          profileEntryPoint={ProfileEntryPoint.SocialDrawer_PartyTab}
          onAdditionalActionClick={section === PartyListSection.ACTIVE_PARTY ? openOptions : undefined}
        >
          <PartyItemActions item={item} />
        </PlayerListItem>
      )}
    </UnwrapFacet>
  );
}

/**
 * Unwraps the whole row, unlike PartyItem, because the buttons take the ids as plain values.
 */
const PartyItemActions = ({ item }: Pick<PartyItemProps, 'item'>) => (
  <UnwrapFacet data={item}>
    {({ section, partyId, zuid }) => {
      if (section === PartyListSection.RECEIVED_INVITES)
        return <PlayerListItem.PartyAcceptIgnoreButtons partyId={partyId} inviterZuid={zuid} />;
      // Gives false for a member, which React renders as nothing; a member's actions are reached
      // through the options menu.
      return (
        section === PartyListSection.INVITED && <PlayerListItem.PartyCancelInviteButton playerZuid={zuid} />
      );
    }}
  </UnwrapFacet>
);

/**
 * The provider has to stand above the component that reads the colours, which is why Actions is
 * separate: a call of useColorTokens in here would run outside the collection.
 */
const PartyActionsBar = () => (
  <SemanticTokenCollectionProvider collection={partyTabOpenPartyCollection}>
    <Actions />
  </SemanticTokenCollectionProvider>
);

const BUTTON_HEIGHT_REM = 4.4;

function Actions() {
  const { t } = useTranslation('PartyTab');
  const { t: narrate } = useTranslation('PartyTab.narration');
  const { push } = useRouterApi();
  const { background, border } = useColorTokens('neutral80');
  const askToLeave = LeavePartyModal.useShowModal();
  const setFocus = useSetFocusWhenPossible();
  // The button that gets the focus is mounted only once hasParty has turned false, which may be
  // after this handler has run. That is why the focus is set through a setter that doesn't need
  // the button to be there yet.
  const leave = useFacetCallback(
    (party) => () => {
      party.leaveParty();
      // and not to the invitations of others, which take the place of the party
      setFocus(CREATE_PARTY);
    },
    [setFocus],
    [useSharedFacet(partyCommandsFacet)],
  );
  // Reads out the name, the role and the place of a button. The index counts from 0, and the 2 is
  // the number of buttons in the bar, so it has to change along with them.
  const describe = (key: string, index: number) =>
    joinNarration([narrate(key), narrate('.buttonRole'), narrate('.enumeration', placeInList(index, 2))]);
  // The spacing at the end belongs to the bar, so the gap above the first member goes away
  // together with it.
  return (
    <>
      <fast-div className={joinClassNames('party-actions', background.base, border.base)}>
        <IconButton
          height={BUTTON_HEIGHT_REM}
          inputLegend={t('.close')}
          narrationText={describe('.inviteToParty', 0)}
          onClick={() => push('/invite-to-party')}
        >
          <Icons.Invite />
        </IconButton>
        <Spacing size={2} />
        <IconButton
          variant="destructive"
          height={BUTTON_HEIGHT_REM}
          inputLegend={t('.close')}
          narrationText={describe('.leaveParty', 1)}
          onClick={() => askToLeave({ reason: LeavePartyReason.LEAVE, onConfirm: leave })}
        >
          <Icons.Exit />
        </IconButton>
      </fast-div>
      <Spacing size={3} />
    </>
  );
}
