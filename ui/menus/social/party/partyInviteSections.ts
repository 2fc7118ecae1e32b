/*
 * Sorts players into the two sections of the invite list, friends first, and keeps no state. Only
 * players who are online or away become rows, and the variant of a row tells whether its player
 * can be invited, has been invited or has joined.
 */
import type { ListSection } from '#kit/lists/listSection';
import { Presence } from '#runtime/catalogue/enums';
import { ProfileEntryPoint } from '#runtime/catalogue/players';
import type { ScopedTranslate } from '#runtime/services/translation';
import { type PlayerListItemVariant, type PlayerRowItem, toPlayerRow } from '../players/playerRow';

export interface InviteRow extends PlayerRowItem {
  readonly entryPoint: ProfileEntryPoint;
}

type Player = Parameters<typeof toPlayerRow>[0];

interface InviteLists {
  friends: readonly Player[];
  recentlyPlayedWith: readonly Player[];
  invitedZuids: readonly string[];
  memberZuids: readonly string[];
}

const isThere = ({ presence }: Player): boolean => presence === Presence.Online || presence === Presence.Away;

/** Who could come to the party now; the title also counts the friends who can't. */
export function listInviteSections(
  { friends, recentlyPlayedWith, invitedZuids, memberZuids }: InviteLists,
  t: ScopedTranslate,
): ListSection<InviteRow>[] {
  const variantOf = (zuid: string): PlayerListItemVariant => {
    // Has to come before the check for members, so that a zuid in both lists shows as invited.
    if (invitedZuids.includes(zuid)) return 'party-sent-invite';
    return memberZuids.includes(zuid) ? 'party-joined' : 'party-invite';
  };
  // The two lists aren't compared, so a friend who was also met recently gets a row in each
  // section, with a different entry point.
  const toRows = (players: readonly Player[], entryPoint: ProfileEntryPoint) =>
    players
      .filter(isThere)
      .map((player) => ({ ...toPlayerRow(player, variantOf(player.zuid ?? '')), entryPoint }));
  const friendRows = toRows(friends, ProfileEntryPoint.CreateParty_Friends);
  // Counts before the filter: of 3 friends with 1 offline, the title gets 3 here and 2 from
  // friendRows.
  const friendsTitle = t('.friendsTitle', [`${friends.length}`]);
  return [
    {
      role: 'successTint' as const,
      title: t('.titleWithLength', [friendsTitle, `${friendRows.length}`]),
      data: friendRows,
    },
    {
      role: 'neutral' as const,
      title: t('.recentlyPlayedWithTitle'),
      data: toRows(recentlyPlayedWith, ProfileEntryPoint.CreateParty_RecentlyPlayedWith),
    },
  ];
}
