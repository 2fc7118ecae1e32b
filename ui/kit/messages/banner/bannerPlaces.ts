/** Where a banner about the player's account stands. */
export enum AccountStateBannerLocation {
  ServersTab = 'servers',
  VelkorsTab = 'velkors',
  VelkorsPlanPicker = 'velkorsPlanPicker',
  VelkorsPDP = 'velkorsPDP',
}

/** Where the player is asked to log in. */
export enum NotLoggedInWarningLocation {
  /**
   * These values differ from those of the other enum even for the same place, such as
   * 'play-velkors' and 'velkors', so the two can't be exchanged.
   */
  PlayScreen_Velkors = 'play-velkors',
  PlayScreen_Servers = 'play-servers',
  TemplatesScreen_Trovecard = 'templates-trove-card',
  TemplatesScreen_Featured = 'templates-featured',
  Velkors_PlanPicker = 'velkors-plan-picker',
  Velkors_PDP = 'velkors-pdp',
}

/** The screen's name in telemetry. */
export const guestBannerScreenName = (location: AccountStateBannerLocation): string =>
  location === AccountStateBannerLocation.ServersTab ? 'ServersTab' : 'VelkorsTab';

/**
 * The `Record` type makes a location without a name a compile error. Both template locations share
 * one name, while the plan picker and the PDP have their own here; `guestBannerScreenName` reports
 * 'VelkorsTab' for those two.
 */
const screenNames: Readonly<Record<NotLoggedInWarningLocation, string>> = {
  [NotLoggedInWarningLocation.PlayScreen_Velkors]: 'VelkorsTab',
  [NotLoggedInWarningLocation.PlayScreen_Servers]: 'ServersTab',
  [NotLoggedInWarningLocation.TemplatesScreen_Trovecard]: 'TemplatesScreen',
  [NotLoggedInWarningLocation.TemplatesScreen_Featured]: 'TemplatesScreen',
  [NotLoggedInWarningLocation.Velkors_PlanPicker]: 'VelkorsPlanPicker',
  [NotLoggedInWarningLocation.Velkors_PDP]: 'VelkorsPDP',
};

export const notLoggedInWarningScreenName = (location: NotLoggedInWarningLocation): string =>
  screenNames[location];
