/**
 * Holds the English texts for a world's experiments: four groups with a title and a description
 * each, and the question asked before experiments are switched on. The warning is split into two
 * parts with keys of their own. Each answer has a label and a shorter input legend; the label for
 * yes is `activateExperimentsConfirm`, while its legend has the longer stem that both keys of the
 * no share.
 */
export const experimentTexts = {
  'CreateNewWorld.experimentalFeatures': {
    gameplayTitle: 'Gameplay',
    gameplayDescription: 'New places, creatures and rules.',
    graphicsTitle: 'Graphics',
    graphicsDescription: 'Another look for the world.',
    addOnCreatorsTitle: 'For makers of add-ons',
    addOnCreatorsDescription: 'What add-ons can do soon, or could do once.',
    internalTestsTitle: 'Internal tests',
    internalTestsDescription: 'Nothing here is made to last.',
    narrationComponentTypeSectionHeader: 'Section',
    sectionEnumeration: '%1$s of %2$s',
    activateExperimentsConfirmationTitle: 'Switch experiments on?',
    activateExperimentsConfirmationDescriptionPart1:
      'Experiments are not finished. They can break your world, and no update will mend it.',
    activateExperimentsConfirmationDescriptionPart2:
      'A world that was played with experiments gives no achievements. Make a copy of it first.',
    activateExperimentsConfirmationCancel: 'Leave them off',
    activateExperimentsConfirmationCancelInputLegend: 'Leave off',
    activateExperimentsConfirm: 'Switch on all the same',
    activateExperimentsConfirmationConfirmInputLegend: 'Switch on',
  },
};
