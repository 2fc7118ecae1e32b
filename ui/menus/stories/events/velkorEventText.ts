/*
 * Turns an event and its players into one translated sentence. The event's record in the table
 * decides the key and whether several players are listed, grouped without names or reduced to the
 * first one. Lists are built by nesting translated pieces, so each language can set its own
 * separators.
 */
import type { StoryPlayer } from '#runtime/catalogue/velkorStories';
import type { ScopedTranslate } from '#runtime/services/translation';
import { EventGroupType, getVelkorEventInfo } from './velkorEvents';

/** How many players an event names and shows, in ordinary and in narrow windows. */
export const largeEventPlayerCaps = { full: 11, narrow: 5 } as const;
export const mediumEventPlayerCaps = { full: 5, narrow: 2 } as const;

/** The names of several players in one text, and how many more there are. */
export function newMemberGroupedText(
  t: ScopedTranslate,
  players: readonly StoryPlayer[],
  cap: number,
): string {
  // Taking the first name apart gives the reduce below its starting value and lets an empty list
  // be caught here.
  const [first, ...others] = players.map(({ callsign }) => callsign);
  if (first === undefined) {
    console.error('Error in newMemberGroupedText: playerData is empty');
    return t('.invalid');
  }
  if (players.length === 2) return t('.eventText.list.twoMembers', [first, others[0] ?? '']);

  // The first name uses up one place, hence the minus one: five players with a cap of 2 leave one
  // more name, so two are shown. The last name is split off because it may be joined by another
  // key than the rest.
  const named = others.slice(0, Math.min(players.length, cap) - 1);
  const last = named.pop() ?? '';
  const beginning = named.reduce((text, callsign) => t('.eventText.list', [text, callsign]), first);
  // Five players and a cap of 2 leave 3 unnamed. Zero or less means that everybody is named;
  // exactly one has a key that takes no number.
  const overflow = players.length - cap;
  if (overflow <= 0) return t('.eventText.list.end', [beginning, last]);
  const text = t('.eventText.list', [beginning, last]);
  return overflow === 1
    ? t('.eventText.list.overflow.single', [text])
    : t('.eventText.list.overflow.multi', [text, `${overflow}`]);
}

interface VelkorEventTextParameters {
  /** In the scope "VelkorsStories.feedEvent". */
  t: ScopedTranslate;
  eventId: string;
  playerData: readonly StoryPlayer[];
  maxDisplayedPlayers: number;
  eventMetadata: string;
}

/** Tells of an event in a sentence. */
export function getVelkorEventText({
  t,
  eventId,
  playerData,
  maxDisplayedPlayers,
  eventMetadata,
}: VelkorEventTextParameters): string {
  const info = getVelkorEventInfo(eventId);
  if (!info) return t('.invalid');
  const { treatmentSize, groupType, metadataTransform } = info;
  const key = `.${treatmentSize}.${eventId}` as const;
  const extras = metadataTransform?.(eventMetadata) ?? [];
  // The list is copied before it is reversed, because reverse() works in place and would change
  // the caller's array.
  if (playerData.length > 1 && groupType !== undefined) {
    const names =
      groupType === EventGroupType.List
        ? [newMemberGroupedText(t, [...playerData].reverse(), maxDisplayedPlayers)]
        : [];
    return t(`${key}.grouped`, [...names, ...extras]);
  }
  // Large events name no player here. A medium one without players gets just the extras, so their
  // positions shift by one.
  const [player] = playerData;
  return t(key, treatmentSize === 'medium' && player ? [player.callsign, ...extras] : extras);
}
