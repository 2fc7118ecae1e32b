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
};
