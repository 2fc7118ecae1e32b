/**
 * Holds the English texts for choosing the seed of a new world, from the search to its failure,
 * and the title of the guided creation.
 */
export const seedTexts = {
  SeedTemplatesRoute: {
    title: 'Choose a seed',
    selectTemplateInputLegend: 'Use this seed',
    'narration.loadingMessage': 'Looking for seeds',
    errorMessageTitle: 'No seeds found',
    errorMessageBody: 'The service that knows them can’t be reached. You can still type a seed yourself.',
    errorBackButtonText: 'Go back',
    errorBackButtonInputLegend: 'Go back',
  },
  SeedTemplateCard: { narrationSuffix: 'Becomes the seed of the new world' },
  GuidedCreateWorldRoute: { title: 'Create new world' },
};
