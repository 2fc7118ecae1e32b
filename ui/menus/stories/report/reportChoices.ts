import type { DropdownOption } from '#kit/controls/dropdowns/dropdownOption';
import { placeInList } from '#kit/shared/placeInList';
import type { ScopedTranslate } from '#runtime/services/translation';

export enum ReportTarget {
  FeedItem = 0,
  Comment = 1,
  Callsign = 2,
}

export enum ReportReason {
  SexuallyInappropriate = 0,
  Violence = 1,
  Harassment = 2,
  Spam = 3,
  TerroristContent = 4,
  SomethingElse = 5,
}

/** What "something else" is. */
export enum ReportSubReason {
  ImminentHarm = 0,
  HateSpeech = 1,
  Fraud = 2,
  Cheating = 3,
  ChildAbuse = 4,
  DrugsOrAlcohol = 5,
  Profanity = 6,
  SelfHarm = 7,
  Other = 8,
}

/** The names of the choices in texts; those of reasons also go to the service. */
export const targetKeys: Readonly<Record<ReportTarget, string>> = {
  [ReportTarget.FeedItem]: 'feedItem',
  [ReportTarget.Comment]: 'comment',
  [ReportTarget.Callsign]: 'callsign',
};
export const reasonKeys: Readonly<Record<ReportReason, string>> = {
  [ReportReason.SexuallyInappropriate]: 'sexuallyinappropriate',
  [ReportReason.Violence]: 'violenceorgore',
  [ReportReason.Harassment]: 'harassment',
  [ReportReason.Spam]: 'spamoradvertising',
  [ReportReason.TerroristContent]: 'terroristorviolentextremist',
  [ReportReason.SomethingElse]: 'somethingElse',
};
export const subReasonKeys: Readonly<Record<ReportSubReason, string>> = {
  [ReportSubReason.ImminentHarm]: 'imminentharmpersonsorproperty',
  [ReportSubReason.HateSpeech]: 'hatespeech',
  [ReportSubReason.Fraud]: 'fraud',
  [ReportSubReason.Cheating]: 'cheating',
  [ReportSubReason.ChildAbuse]: 'csam',
  [ReportSubReason.DrugsOrAlcohol]: 'drugsoralcohol',
  [ReportSubReason.Profanity]: 'profanity',
  [ReportSubReason.SelfHarm]: 'selfharmorsuicide',
  [ReportSubReason.Other]: 'other',
};

/** The reason as the service knows it; empty while the player has still to choose. */
export function reasonToSend(reason?: ReportReason, subReason?: ReportSubReason): string {
  if (reason === undefined) return '';
  if (reason !== ReportReason.SomethingElse) return reasonKeys[reason];
  return subReason === undefined ? '' : subReasonKeys[subReason];
}

/** Only the chosen option says whether it is; the button that closes the menu counts as one more place. */
export function toReportOptions<V extends number>(
  t: ScopedTranslate,
  labels: string,
  keys: Readonly<Partial<Record<V, string>>>,
  chosen: V | undefined,
): DropdownOption<V>[] {
  const entries = Object.entries<string | undefined>(keys);
  return entries.map(([value, key], index) => ({
    value: Number(value) as V,
    label: t(`${labels}.${key}`),
    gamepadAlias: key,
    enumeration: t('.enumeration', placeInList(index, entries.length + 1)),
    isSelected: Number(value) === chosen,
    isSelectable: Number(value) === chosen,
  }));
}
