/** Texts above the fields of each tab. */
export const bannerTexts = {
  Notifications: {
    achievementsDisabled: 'This world gives no achievements.',
    readMoreLink: 'Read why',
    addonStacking: 'Several add-ons in one world may not get on with each other.',
    addonStackingLink: 'Read more',
    'multiplayerWarnings.checkInternetConnection': 'There is no internet. Check your connection.',
    'multiplayerWarnings.nintendoLocalMultiplayerPrivilegesBlockedThirdParty':
      'Your account may not play with others, not even nearby.',
    'multiplayerWarnings.playstationMultiplayerPrivilegesBlockedThirdParty':
      'Your account may not play with others online. Check its settings.',
    'multiplayerWarnings.nintendoMultiplayerPrivilegesBlockedThirdParty':
      'Your account may not play with others online. Check its settings.',
    'multiplayerWarnings.multiplayerPrivilegesBlocked': 'The settings of your account rule out multiplayer.',
    'multiplayerWarnings.multiplayerPrivilegesBlockedOnConsole':
      'The settings of your console rule out multiplayer.',
    'multiplayerWarnings.playstationCrossPlatformDisabled':
      'Players of other platforms can’t join while playing across platforms is off.',
    'multiplayerWarnings.nonMultiplayerSkinEquipped': 'Your skin can’t be worn in multiplayer.',
    changeSkinLink: 'Choose another one',
    'experimentsWarning.informationMessage':
      'Experiments can break a world. Make a copy before you switch one on.',
    unlockSettingsMessage: 'The template locks the settings of this world.',
    unlockSettingsLink: 'Unlock them',
    'hardcoreMode.generalTab': 'Hardcore worlds keep their mode and their difficulty.',
    'hardcoreMode.advancedTab': 'Hardcore worlds start without a map and without a bonus chest.',
    'hardcoreMode.cheatsTab': 'There are no cheats in hardcore worlds.',
  },
  StorageIndicator: {
    storageLabelFullCreateWorld: 'Your device is full. Make room to create a world.',
    storageLabelAlmostFullCreateWorld: 'Your device is almost full. Make room for new worlds.',
    storageLabelFullEditVelkorWorld: 'Your device is full. Make room to download this world.',
    storageLabelAlmostFullEditVelkorWorld: 'Your device is almost full. Make room for downloads.',
    storageLabelFullEnterWorld: 'Your device is full. Make room to play this world.',
    storageLabelAlmostFullEnterWorld: 'Your device is almost full. Make room to go on playing.',
    storageSpace: '%1$s of %2$s used',
    storage: 'Storage',
    bytes: '%s bytes',
    kilobytes: '%s KB',
    megabytes: '%s MB',
    gigabytes: '%s GB',
    terabytes: '%s TB',
    petabytes: '%s PB',
  },
};
