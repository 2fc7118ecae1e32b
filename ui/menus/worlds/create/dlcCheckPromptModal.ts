/*
 * Builds a dialog out of the prompt in the resource packs record, with one button for each action
 * that the prompt offers. A press sends the id of its action to `handleAction`, and closing the
 * dialog is translated into such an answer too.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { PromptButtonVariant, resourcePacksFacet } from '#runtime/catalogue/templatesAndPacks';
import { shallowObjectArrayEqualityCheck } from '#runtime/facets/equality';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createStaticFacet, NO_VALUE } from '#runtime/facets/values';

/** Puts a question of the game's own to the player; the game takes it away once it has its answer. */
export const DlcCheckPromptModal = createMessageDialog('CreateNewWorld.dlcCheckErrorModal', () => {
  const packs = useSharedFacet(resourcePacksFacet);
  const current = useFacetUnwrap(
    useFacetMap(({ prompt }) => prompt.actions, [], [packs]),
    shallowObjectArrayEqualityCheck,
  );
  // Until the record has arrived there are no actions, which means no buttons and no `wayOut`.
  const actions = current === NO_VALUE ? [] : current;
  const answer = useFacetCallback(
    ({ prompt }) =>
      (id: string) =>
        prompt.handleAction(id),
    [],
    [packs],
  );
  // The first secondary action stands in for closing the dialog.
  const wayOut = actions.find(({ variant }) => variant === PromptButtonVariant.Secondary);
  return {
    title: useFacetMap(({ prompt }) => prompt.title, [], [packs]),
    texts: [useFacetMap(({ prompt }) => prompt.body, [], [packs])],
    buttons: actions.map(({ id, label, variant }, index) => ({
      label: createStaticFacet(label),
      inputLegend: '.buttonSelectInputLegend',
      variant: variant === PromptButtonVariant.Primary ? 'primary' : 'secondary',
      alias: index === 0 ? 'prompt-default-btn' : undefined,
      keepsOpen: true,
      onClick: () => answer(id),
    })),
    hideCloseButton: actions.length < 2,
    // Closing counts as choosing the secondary action, so the game gets an answer; with primary
    // actions only, nothing is sent.
    onClose: () => wayOut && answer(wayOut.id),
  };
});
