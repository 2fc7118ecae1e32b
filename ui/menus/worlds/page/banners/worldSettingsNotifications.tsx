import type { MultiplayerWarning } from '../../../../runtime/catalogue/worldCreation';
import type { Facet } from '../../../../runtime/facets/values';

/** Which words tell what hardcore mode means. */
export enum HardcoreMessageTab {
  GENERAL_TAB = 'generalTab',
  ADVANCED_TAB = 'advancedTab',
  CHEATS_TAB = 'cheatsTab',
}

export interface WorldSettingsNotificationsProps {
  multiplayerWarningState?: Facet<MultiplayerWarning>;
  experimentsWarningEnabled?: boolean;
  /** Shown while the world is hardcore. */
  hardcoreModeMessageTab?: HardcoreMessageTab;
  addonStackingWarningEnabled?: boolean;
}

/** Above the fields of a tab: why something about the world is limited. */
export const WorldSettingsNotifications = (_props: WorldSettingsNotificationsProps) => null;
