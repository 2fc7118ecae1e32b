/*
 * Builds the three sections of the party tab from the current party and the received invitations.
 * Each row carries its section and a party id, so the tab can choose the buttons of a row from the
 * row alone.
 */
import type { ListSection } from '#kit/lists/listSection';
import {
  type CurrentPartyData,
  PartyPrivacy,
  type PartyReceivedInviteListData,
} from '#runtime/catalogue/players';
import type { ScopedTranslate } from '#runtime/services/translation';
import { type PlayerRowItem, toPlayerRow } from '../players/playerRow';

export enum PartyListSection {
  ACTIVE_PARTY = 0,
  INVITED = 1,
  RECEIVED_INVITES = 2,
}

export interface PartyRow extends PlayerRowItem {
  /**
   * For a received invitation this is the party of the inviter, otherwise the player's own.
   */
  readonly partyId: string;
  readonly section: PartyListSection;
}

/** The player's party, whom it waits for, and who would have the player in theirs. */
export function listPartySections(
  { isInParty, partyId, privacy, members, pendingInvitees }: CurrentPartyData,
  { invites }: PartyReceivedInviteListData,
  currentZuid: string,
  t: ScopedTranslate,
): ListSection<PartyRow>[] {
  // Members still listed in the data are ignored when the player is in no party.
  const party = isInParty ? members : [];
  // Splitting the members puts the player's own row first: the members a and me, with me as
  // currentZuid, come out as me, a.
  const self = party.filter(({ zuid }) => zuid === currentZuid);
  const others = party.filter(({ zuid }) => zuid !== currentZuid);
  const inParty = { partyId, section: PartyListSection.ACTIVE_PARTY };
  // Empty sections are returned too, so their order and number stay the same.
  return [
    {
      role: 'informative',
      title: t(privacy === PartyPrivacy.InviteOnly ? '.inviteOnlyParty' : '.openParty'),
      data: [
        ...self.map((player) => ({ ...toPlayerRow(player, 'self-labelled'), ...inParty })),
        ...others.map((player) => ({ ...toPlayerRow(player, 'options'), ...inParty })),
      ],
    },
    {
      role: 'noticeTint',
      title: t('.invited'),
      data: (isInParty ? pendingInvitees : []).map((player) => ({
        ...toPlayerRow(player, 'custom-children'),
        partyId,
        section: PartyListSection.INVITED,
      })),
    },
    {
      role: 'noticeTint',
      title: t('.receivedInvites'),
      data: invites.map((invite) => ({
        ...toPlayerRow(invite.inviter, 'custom-children'),
        partyId: invite.partyId,
        section: PartyListSection.RECEIVED_INVITES,
      })),
    },
  ];
}
