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
  'PlayScreen.unexpectedLaunchErrorModal': {
    title: "The world didn't start",
    body: 'Something went wrong on the way into your world. It is safe where it was.',
    missmatchingGameVersion:
      'It was last played with a newer version of the game. Update the game to play it.',
    body2: 'Error code: %s',
    close: 'Close',
  },
  'PlayScreen.missingDependenciesModal': {
    title: 'Something is missing',
    'title.downloading': 'Getting your world ready',
    body: 'This world needs packs or a template that this device no longer has. Download them to play it.',
    'body.downloading': 'Downloading',
    'body.importing': 'Installing. Almost there...',
    'body.downloadingMultiple': 'Downloading %1$s of %2$s',
    'body.importingMultiple': 'Installing %1$s of %2$s',
    primary: 'Download and play',
    close: 'Not now',
  },
  PlayScreen: {
    'startLocalWorldModal.title': 'Starting your world...',
    'missingDependenciesModal.downloadComplete': 'All that your world needs is here.',
  },
  'CreateNewWorld.resourcePacks': {
    downloadWorldTemplateNoInternetTitle: 'No connection',
    downloadWorldTemplateNoInternetMsg: 'This world is made from a template that has yet to be downloaded.',
    downloadWorldTemplateMsgRemovePacks: 'Connect to the internet, or take out the packs that need it.',
    downloadNoInternetTitle: 'No connection',
    connectionFailedBody:
      'The packs of this world have yet to be downloaded. Connect to the internet and try again.',
    initializationTimeoutTitle: 'This takes too long',
    initializationTimeoutBody: 'Your packs could not be loaded in time. Try again in a while.',
    initializationTimeoutButton: 'OK',
    errorNotEnoughDiskSpaceTitle: 'Not enough room',
    errorNotEnoughDiskSpaceBody: 'Free another %1$s on this device to download “%2$s”.',
  },
  'PlayScreen.cloudSyncWorldProgressModal': { title: 'Fetching your world from the cloud...' },
  'PlayScreen.cloudSyncWorldConnectionError': {
    title: "The world didn't come",
    text: 'We could not fetch your world from the cloud. Check your connection and try again.',
    close: 'Close',
  },
  'PlayScreen.copyingWorldModal': {
    title: 'Copying your world',
    body: 'It starts as soon as the copy is safe.',
  },
  'PlayScreen.insufficientDiskSpaceModal': {
    title: 'Not enough room for a copy',
    body: 'This device has no room for a copy of your world. Make some room and try again.',
    action: 'Go back',
    secondaryAction: 'Manage storage',
  },
  'FriendsDrawer.joinFriendServerErrorModal': {
    'blockedByVersion.title': 'Another version of the game',
    'blockedByVersion.message': 'You and your friend need the same version of the game to play together.',
    'UnknownError.title': "We couldn't join your friend",
    'UnknownError.message': 'Something went wrong on the way. Please try again later.',
    cancel: 'Close',
  },
  'PlayScreen.importWorldProgressModal': {
    title: 'Importing a world',
    body: 'This can take a while.',
  },
  'PlayScreen.importWorldErrorModal': {
    'unknownError.title': "The world wasn't imported",
    'unknownError.body': 'We could not read the file. Try it again, or try another one.',
    close: 'Close',
  },
};
