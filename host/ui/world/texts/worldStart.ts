/** Texts of the way into a world, and of what stops the player on it. */
export const worldStartTexts = {
  'PlayScreen.outOfStorageModal': {
    title: 'Not enough room',
    body: 'This device is nearly full. Make some room before you play, so that nothing of your world gets lost.',
    close: 'Close',
    closeInputLegend: 'Close',
  },
  'PlayScreen.nonMultiplayerSkinModal': {
    title: "Others can't see this character",
    body: "Your character has parts that other devices can't show. With it you play alone.",
    continueAction: 'Play alone',
    changeAction: 'Change character',
  },
  'PlayScreen.experimentalWorldLoadingModal': {
    title: 'A world with experiments',
    bodyFirstParagraph:
      'This world uses experiments, and it was made with an older version of the game. Some of them may have changed or gone.',
    bodySecondParagraph: 'Once it has been played with this version, there is no way back.',
    goBackButtonText: 'Go back',
    back: 'Go back',
    loadWorld: 'Play anyway',
    action: 'Play',
  },
  'PlayScreen.updateWorldModal': {
    title: 'This world will change',
    body: 'It was last played with a much older version of the game. Land that you have not seen yet will look different.',
    checkboxTitle: 'Keep a copy of the world as it is now',
    action: 'Play',
  },
  'WorldItem.MultiplayerDisabledModal': {
    title: "You can't play with others",
    bodyMultiplayerDisabled:
      "Others can join this world, and your account's settings don't allow you to play with them.",
    bodyMultiplayerDisabledParental:
      'Others can join this world. A parent or guardian must allow you to play with them.',
    learnMore: 'Learn more',
    playOffline: 'Play offline',
  },
  'WorldItem.MultiplayerDisabledDueToBanModal': {
    title: "You can't play with others",
    body: 'Others can join this world, and your account is banned from playing with them.',
    playOffline: 'Play offline',
  },
  'PlayScreen.onlinePlayWarning': {
    title: 'Playing online',
    'thirdParty.header': 'Others run this server',
    'thirdParty.body':
      'We do not look after the servers of other companies, nor after what their players say and build. You may meet content there that is not for everybody. Keep what is private to yourself.',
    'multiplayerGeneric.header': 'You are about to play with others',
    'multiplayerGeneric.body':
      'We do not watch what players say and build online. You may meet content that is not for everybody. Keep what is private to yourself, and report whoever does not behave.',
    back: 'Back',
    proceed: 'Proceed',
  },
  MobileDataBlockedModalRoute: {
    title: 'Mobile data',
    onlyWifi: 'You play with others only over Wi-Fi.',
    costWarning: 'Playing over mobile data can cost money.',
    changeSettings: 'Change this in the settings',
    goBack: 'Go back',
    playOnceWithData: 'Play once over mobile data',
  },
};
