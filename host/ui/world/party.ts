import type { FacetValues } from '../../../ui/runtime/catalogue/facetValues';
import { PartyPrivacy } from '../../../ui/runtime/catalogue/players';
import { everybody, self } from './people';
import { stateOf } from './stateOf';
import type { World } from './world';

const noParty = {
  isInParty: false,
  partyId: '',
  leaderZuid: '',
  members: [],
  pendingInvitees: [],
  currentPartyMembersImageUrls: [],
};

/** The player's party, alone at first. */
export function party(world: World) {
  const current = stateOf(world, 'zodired.currentParty');
  const creation = stateOf(world, 'zodired.partyCommands', (commands) => commands.createPartyState);
  const read = () => world.read('zodired.currentParty');

  const join = (partyId: string) =>
    current.set({ ...noParty, isInParty: true, partyId, leaderZuid: self.zuid, members: [self] });
  const removeInvite = (partyId: string) =>
    world.change('zodired.partyReceivedInviteList', (list) => {
      list.invites = list.invites.filter((invite) => invite.partyId !== partyId);
    });

  return {
    'zodired.currentParty': { ...noParty, privacy: PartyPrivacy.InviteOnly },
    'zodired.partyCommands': {
      createPartyState: {
        loading: false,
        hasError: false,
        clearError: () => creation.set({ hasError: false }),
      },
      createParty: () =>
        creation.work({ loading: true }, () => {
          join('p1');
          return { loading: false };
        }),
      sendInvite: (zuid) =>
        current.set({
          pendingInvitees: [...read().pendingInvitees, ...everybody.filter((each) => each.zuid === zuid)],
        }),
      cancelInvite: (zuid) =>
        current.set({ pendingInvitees: read().pendingInvitees.filter((each) => each.zuid !== zuid) }),
      acceptInvite(partyId) {
        removeInvite(partyId);
        join(partyId);
      },
      ignoreInvite: removeInvite,
      joinParty: join,
      leaveParty: () => current.set(noParty),
      setLeader: (leaderZuid) => current.set({ leaderZuid }),
      removeMember: (zuid) => current.set({ members: read().members.filter((each) => each.zuid !== zuid) }),
      setPrivacy: (privacy) => current.set({ privacy }),
    },
    'zodired.partyReceivedInviteList': { invites: [] },
    'zodired.joinablePartyList': {},
  } satisfies Partial<FacetValues>;
}
