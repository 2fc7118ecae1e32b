/*
 * Simulates the party of the player: creating one, inviting others, and joining by invitation or
 * directly. The members live in the current party record, which the commands read afresh and
 * replace with new lists. An invited person first waits among the pending invitees and becomes a
 * member after a delay, unless the invitation is gone by then. Creating a party can be made to
 * fail through a declared ending.
 */
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { PartyPrivacy } from '#runtime/catalogue/players';
import { everybody, friends, type Person, self } from './people';
import { stateOf } from './stateOf';
import type { World } from './world';

/**
 * How long an invited person takes to answer, in the steps of `world.later`.
 */
const ANSWER_STEPS = 3;

/**
 * Has no `privacy`, so neither joining nor leaving a party names a new value for it.
 */
const noParty = {
  isInParty: false,
  partyId: '',
  leaderZuid: '',
  members: [],
  pendingInvitees: [],
  currentPartyMembersImageUrls: [],
};

/** The player's party: none at first, and an invitation to one. */
export function party(world: World) {
  const current = stateOf(world, 'zodired.currentParty');
  const creation = stateOf(world, 'zodired.partyCommands', (commands) => commands.createPartyState);
  const endOfCreation = world.endings.declare('Creating a party', { hasError: 'hasError' });
  const read = () => world.read('zodired.currentParty');
  // Returns a new list; a `zuid` that is not in it just gives an equal copy.
  const without = <P extends { readonly zuid: string }>(list: readonly P[], zuid: string) =>
    list.filter((each) => each.zuid !== zuid);

  // The player comes last, so the first of the others leads. Without others the player is alone in
  // the list and leads: that is the case of a newly created party.
  const join = (partyId: string, ...others: Person[]) => {
    const members = [...others, self];
    current.set({
      ...noParty,
      isInParty: true,
      partyId,
      leaderZuid: members[0]?.zuid ?? '',
      members,
      currentPartyMembersImageUrls: members.map(({ gamerIcon }) => gamerIcon),
    });
  };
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
        creation.work({ loading: true, hasError: false }, () => {
          // The party is joined just on success; after a failure the current party stays as it
          // was.
          const hasError = endOfCreation() !== undefined;
          if (!hasError) join('p1');
          return { loading: false, hasError };
        }),
      sendInvite(zuid) {
        // A list rather than a single person, so that an unknown `zuid` gives an empty one and
        // adds nobody.
        const invited = everybody.filter((each) => each.zuid === zuid);
        // Taken out before being added, so inviting someone twice lists them once.
        current.set({ pendingInvitees: [...without(read().pendingInvitees, zuid), ...invited] });
        world.later(ANSWER_STEPS, () => {
          // The invitation may have been cancelled, or the party left, during the delay. It also
          // stops the second answer after a double invitation, as the first has already removed
          // the person from the pending ones.
          if (!read().pendingInvitees.some((each) => each.zuid === zuid)) return;
          const members = [...read().members, ...invited];
          current.set({
            pendingInvitees: without(read().pendingInvitees, zuid),
            members,
            currentPartyMembersImageUrls: members.map(({ gamerIcon }) => gamerIcon),
          });
        });
      },
      cancelInvite: (zuid) => current.set({ pendingInvitees: without(read().pendingInvitees, zuid) }),
      acceptInvite(partyId) {
        removeInvite(partyId);
        // The first of these two friends is the one whose invitation to “p2” is in the list below,
        // so the inviter becomes the leader, followed by one more friend and the player.
        join(partyId, ...friends.slice(3, 5));
      },
      ignoreInvite: removeInvite,
      // Joins the same two friends whatever the party, and leaves a received invitation in its
      // list.
      joinParty: (partyId) => join(partyId, ...friends.slice(3, 5)),
      leaveParty: () => current.set(noParty),
      setLeader: (leaderZuid) => current.set({ leaderZuid }),
      removeMember: (zuid) => current.set({ members: without(read().members, zuid) }),
      setPrivacy: (privacy) => current.set({ privacy }),
    },
    'zodired.partyReceivedInviteList': {
      invites: friends.slice(3, 4).map((inviter) => ({ partyId: 'p2', inviter })),
    },
    'zodired.joinablePartyList': {},
  } satisfies Partial<FacetValues>;
}
