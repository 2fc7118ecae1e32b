/*
 * Offers the actions on another member of the party and carries out the one chosen. Adding as a
 * friend, muting and promoting go straight to the game's commands. Removing opens a second dialog
 * instead, and only its confirming button calls removeMember.
 */
import { Modal } from '#controls/modal/modal';
import { createModal, useHideModal } from '#controls/modal/modalManager';
import { ModalMenu } from '#kit/controls/dropdowns/modalMenu';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { placeInList } from '#kit/shared/placeInList';
import { AddFriendSource, partyCommandsFacet, playerSocialManagerFacet } from '#runtime/catalogue/players';
import { useFacetCallback, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import type { PartyRow } from './partySections';

/**
 * Both dialogs take the whole row, since they need the zuid for the commands and the callsign for
 * their titles.
 */
interface MemberProps {
  player: PartyRow;
}

const PartyRemovePlayerModal = createMessageDialog<MemberProps>(
  'PartyTab.PartyRemovePlayerModal',
  ({ player }, t) => {
    // Starts unticked and goes along as the second argument of removeMember: confirming for the
    // zuid 'other' without a tick calls removeMember('other', false).
    const [isTicked, setIsTicked] = useFacetState(false);
    const remove = useFacetCallback(
      (party, isChecked) => () => party.removeMember(player.zuid, isChecked),
      [player],
      [useSharedFacet(partyCommandsFacet), isTicked],
    );
    return {
      title: ['.title', player.callsign],
      texts: ['.body'],
      aboveButtons: (
        <Modal.Checkbox
          title={t('.checkboxTitle', [player.callsign])}
          value={isTicked}
          onChange={setIsTicked}
        />
      ),
      buttons: [
        { label: '.back', alias: 'party-remove-player-modal' },
        { label: '.remove', variant: 'destructive', onClick: remove },
      ],
      sideBySide: true,
      hideCloseButton: true,
    };
  },
);

/**
 * The numbers only tell the choices apart. The order on the screen is that of the options array
 * below, where promoting comes first and muting last.
 */
enum PartyPlayerOption {
  AddFriend = 0,
  Mute = 1,
  PromoteToLeader = 2,
  RemoveFromParty = 3,
}
const { AddFriend, Mute, PromoteToLeader, RemoveFromParty } = PartyPlayerOption;

/**
 * The alias ends the gamepad alias of its item, as in 'party-player-menu-options-mute', so it has
 * to be unique within this array. The length of the array also gives the total that the
 * enumeration reads out.
 */
const options = [
  { value: PromoteToLeader, key: '.promoteToLeader', alias: 'promote' },
  { value: RemoveFromParty, key: '.removeFromParty', alias: 'remove' },
  { value: AddFriend, key: '.addFriend', alias: 'add' },
  { value: Mute, key: '.mute', alias: 'mute' },
];

/** What the player can do with another member of the party. */
export const PartyPlayerOptionsModal = createModal<MemberProps>(function PartyPlayerOptionsMenu({ player }) {
  const { t } = useTranslation('PartyTab.PlayerOptionsMenu');
  const { t: tTab } = useTranslation('PartyTab');
  const hideModal = useHideModal();
  const askToRemove = PartyRemovePlayerModal.useShowModal();
  const choose = useFacetCallback(
    (party, social) => (option: PartyPlayerOption) => {
      // The menu closes first whatever was chosen, so the question about removing comes up after
      // it and not on top of it.
      hideModal();
      const { zuid } = player;
      // An option has exactly one of these four values, so one of the checks applies and their
      // order doesn't matter.
      if (option === AddFriend) social.addFriend(zuid, AddFriendSource.SOCIALDRAWER_OPENPARTY);
      if (option === Mute) social.mute(zuid);
      if (option === PromoteToLeader) party.setLeader(zuid);
      if (option === RemoveFromParty) askToRemove({ player });
    },
    [hideModal, player, askToRemove],
    [useSharedFacet(partyCommandsFacet), useSharedFacet(playerSocialManagerFacet)],
  );
  return (
    <ModalMenu
      isOpen
      title={tTab('.optionsForPlayer', [player.callsign])}
      items={options.map(({ value, key, alias }, index) => ({
        value,
        label: t(key),
        gamepadAlias: `party-player-menu-options-${alias}`,
        enumeration: t('.optionsEnumeration', placeInList(index, options.length)),
      }))}
      onClose={hideModal}
      onItemSelect={choose}
    />
  );
});
