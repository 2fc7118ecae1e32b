export enum SettingType {
  Number,
  Boolean,
  String,
  Option,
  Action,
  Text,
}

export enum SettingState {
  Enabled,
  Disabled,
  Hidden,
}

export interface SettingEntry {
  id: string;
  type: SettingType;
}

export interface SettingsGroupData {
  /** In the order shown. */
  settings: readonly SettingEntry[];
}

/** What the game tells of every setting, whatever its type. */
export interface SettingData {
  name: string;
  state: SettingState;
  description?: string;
}

export interface NumberSettingData extends SettingData {
  value: number;
  /** Shown in the place of the number. */
  valueText?: string;
  step: number;
  min: number;
  max: number;
}

export interface BooleanSettingData extends SettingData {
  value: boolean;
}

export interface SettingOption {
  value: string | number;
  label: string;
  description?: string;
}

export interface OptionSettingData extends SettingData {
  value: string | number;
  options: readonly SettingOption[];
  /** Describes each option in the place of its own description. */
  extraInformation?: string;
}

export interface ActionSettingData extends SettingData {
  actionLabel: string;
  /** With one, also an empty one, the player is asked first. */
  confirmationTitle?: string;
  confirmationDescription?: string;
  confirmationAcceptLabel?: string;
  confirmationCancelLabel?: string;
}
