/*
 * Sorts the experiments of a world into titled sections for the tab. A fixed table gives the order
 * and the text keys, and the function fills its entries with matching features and drops those
 * left empty.
 */
import { type BetaFeature, ExperimentCategory } from '#runtime/catalogue/worldCreation';

interface ExperimentSectionTexts {
  /**
   * Compared with the category of a feature to decide where it belongs. A feature whose category
   * is in no entry of the table appears nowhere.
   */
  category: ExperimentCategory;
  title: string;
  description: string;
}

/** In the order of the tab. */
const experimentSectionTable: readonly ExperimentSectionTexts[] = [
  { category: ExperimentCategory.GAMEPLAY, title: '.gameplayTitle', description: '.gameplayDescription' },
  { category: ExperimentCategory.GRAPHICS, title: '.graphicsTitle', description: '.graphicsDescription' },
  {
    category: ExperimentCategory.ADD_ON_CREATORS,
    title: '.addOnCreatorsTitle',
    description: '.addOnCreatorsDescription',
  },
  {
    category: ExperimentCategory.INTERNAL_TESTS,
    title: '.internalTestsTitle',
    description: '.internalTestsDescription',
  },
];

export interface ExperimentSection extends ExperimentSectionTexts {
  /**
   * The feature objects themselves, not copies, in the order of the world's list. From
   * experimentSections it holds at least one.
   */
  experiments: readonly BetaFeature[];
}

/** The experiments that the player can see, under the titles that have any. */
export const experimentSections = (features: readonly BetaFeature[]): ExperimentSection[] =>
  experimentSectionTable
    .map((section) => ({
      ...section,
      experiments: features.filter(({ id, category }) => id && category === section.category),
    }))
    .filter(({ experiments }) => experiments.length > 0);
