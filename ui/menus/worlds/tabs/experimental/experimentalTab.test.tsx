/*
 * Covers the grouping of experiments as a plain function, and the question before the first one in
 * a browser. The second test mounts the dialog beside the tab, because the tab merely raises the
 * request and doesn't show the dialog itself.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { type BetaFeature, ExperimentCategory } from '#runtime/catalogue/worldCreation';
import { Mount } from '#runtime/facets/components';
import { hear, pressGamepad, world } from '../../../../../host/testing/showScreen';
import { changeWorldData, showWorldTab } from '../../../../../host/testing/showWorldTab';
import { ExperimentalTab } from './experimentalTab';
import { experimentSections } from './experimentSections';
import {
  ExperimentsConfirmationModal,
  useExperimentsConfirmationPending,
} from './experimentsConfirmationModal';

/**
 * Ids of the enabled experiments in the order of the world's list, so a reversed list shows in the
 * result.
 */
const enabled = () =>
  world
    .read('zodired.createNewWorld')
    .worldData.betaFeatures.filter(({ isEnabled }) => isEnabled)
    .map(({ id }) => id);

test('experiments are listed by their kind, whatever their order', () => {
  const { GRAPHICS, GAMEPLAY, INTERNAL_TESTS } = ExperimentCategory;
  // The cast allows features with an id and a category alone, which is all that the grouping
  // reads.
  const feature = (id: string, category: ExperimentCategory) => ({ id, category }) as BetaFeature;
  // GRAPHICS comes first here but second in the result. The feature without an id is dropped, and
  // so is its whole section, which would otherwise have a title and no content.
  const sections = experimentSections([
    feature('light', GRAPHICS),
    feature('gardens', GAMEPLAY),
    feature('', INTERNAL_TESTS),
    feature('winter', GAMEPLAY),
  ]);
  expect(sections.map(({ title, experiments }) => [title, ...experiments.map(({ id }) => id)])).toEqual([
    ['.gameplayTitle', 'gardens', 'winter'],
    ['.graphicsTitle', 'light'],
  ]);
});

test('only the first experiment of a world is switched on after a question', async () => {
  // Joins the pending check and the dialog the way a page has to: the dialog is mounted while a
  // request is open.
  const Tab = () => (
    <>
      <Mount when={useExperimentsConfirmationPending()}>
        <ExperimentsConfirmationModal.Component />
      </Mount>
      <ExperimentalTab />
    </>
  );
  showWorldTab(<Tab />);
  const gardens = page.getByText('Floating gardens');
  await userEvent.click(gardens);
  await hear(/^Switch experiments on\?/);
  pressGamepad('A');
  // Answering with A must not confirm: the first press leaves the list of enabled experiments
  // empty.
  expect(enabled()).toEqual([]);

  // Since nothing was switched on, the same experiment asks again.
  await userEvent.click(gardens);
  // the game may put another list in the place of the one that the player saw
  changeWorldData((data) => Object.assign(data, { betaFeatures: [...data.betaFeatures].reverse() }));
  // The confirmation has to find the experiment by its id in the reversed list; a remembered
  // position or object would switch on the wrong entry or a stale one.
  await userEvent.click(page.getByText('Switch on all the same'));
  await vi.waitFor(() => expect(enabled()).toEqual(['floatingGardens']));

  // One experiment is already on, so this click writes without a question. The result follows the
  // reversed list, with 'softerLight' in front.
  await userEvent.click(page.getByText('Softer light'));
  await vi.waitFor(() => expect(enabled()).toEqual(['softerLight', 'floatingGardens']));
});
