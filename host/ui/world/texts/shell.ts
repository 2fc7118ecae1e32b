/** Texts of the screens that belong to no area of their own. */
export const shellTexts = {
  ConnectionErrorRoute: {
    backToMenu: 'Back to menu',
    showDetails: 'Show details',
    learnMore: 'Learn more',
    codewordHelp: 'Codeword for support: %s',
    header: 'Error details',
    codewordDetailsHelp: 'Tell support this codeword, and they can look up what happened.',
    errorDetailsHelp: 'These details help to find out what went wrong.',
  },
  Settings: { 'settingsButton.narration.role': 'Action' },
  SettingsGroupTab: {
    narrationComponentTypeSectionHeader: 'Section',
    sectionEnumeration: '%1$s of %2$s',
  },
};
