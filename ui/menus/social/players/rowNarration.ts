/*
 * Puts together what is read aloud of a player's row and tells which rows are friend requests.
 * Three tables map variants to texts, and a variant missing from a table adds no text of that
 * kind. The order is fixed: name, request or status, role and place in the list, then hints and
 * the outcome of a party invitation.
 */
import { placeInList } from '#kit/shared/placeInList';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import type { ScopedTranslate } from '#runtime/services/translation';
import type { PlayerListItemVariant, PlayerRowItem } from './playerRow';

type TextByVariant = Readonly<Partial<Record<PlayerListItemVariant, string>>>;

/** Friend requests are answered in their row, which opens no profile. */
const requestTexts: TextByVariant = {
  'sent-request': '.sentRequest',
  'received-request': '.receivedRequest',
};
const addedTexts: TextByVariant = {
  'added-mutual': '.addedMutual',
  'added-not-mutual': '.addedNotMutual',
};
const partyTexts: TextByVariant = {
  'party-sent-invite': '.playerInvited',
  'party-joined': '.playerJoined',
};

/**
 * The keys of requestTexts decide this, so a variant added there also stops opening its profile in
 * usePlayerRow.
 */
export const isFriendRequest = ({ variant }: PlayerRowItem): boolean => variant in requestTexts;

/** What is read aloud of a row. */
export function describeRow(
  narrate: ScopedTranslate,
  index: number,
  row: PlayerRowItem,
  status: string,
  isDisabled: boolean,
  hasAction: boolean,
  listLength: number,
): string {
  const textIn = (texts: TextByVariant) => {
    const key = texts[row.variant];
    return key && narrate(key);
  };
  const partyText = textIn(partyTexts);
  // A request text replaces the status. A disabled row is read as a plain list item, without the
  // hint about the profile.
  return joinWithPauses([
    row.callsign,
    textIn(requestTexts) ?? status,
    narrate(isDisabled ? '.listItemRole' : '.buttonRole'),
    narrate('.itemOrderContext', placeInList(index, listLength)),
    ...(isDisabled ? [] : [textIn(addedTexts), narrate('.playerProfileHint')]),
    ...(hasAction ? [narrate('.additionalActionsHint')] : []),
    ...(partyText ? [partyText] : []),
  ]);
}
