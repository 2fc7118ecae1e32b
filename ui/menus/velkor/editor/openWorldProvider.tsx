import { createContext, type PropsWithChildren, type ReactNode, useCallback } from 'react';
import type { ModalKind } from '#controls/modal/modalManager';
import { ShowWhile } from '#kit/messages/showWhile';
import { untilGivenUp, useSendOnce } from '#menus/shared/sendOnce';
import {
  VelkorWorldEditorState,
  type WorldVelkorEditorQueriesData,
  worldVelkorEditorQueriesFacet,
} from '#runtime/catalogue/velkorWorlds';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import { isAt } from './editorState';
import { type Progress, useOpenWorld } from './openWorld';
import { useHasChanges } from './unsavedChanges';

interface OpenWorld {
  progress: Facet<Progress>;
  hasChanges: Facet<boolean>;
  /** Gives up what the player has changed. */
  reload(): void;
  /** Begins a save, unless one is on its way: the game would lead on after each. */
  saveOnce(save: () => void): void;
  isSaving: Facet<boolean>;
  /** For a question about the world: it waits while another screen is shown, and goes when the world does. */
  ask<P extends { closeModal?(): void }>(kind: ModalKind<P>, inputs: P): void;
}

export const OpenWorldContext = createContext<OpenWorld>({
  progress: createStaticFacet('loading'),
  hasChanges: createStaticFacet(false as boolean),
  reload() {},
  saveOnce() {},
  isSaving: createStaticFacet(false as boolean),
  ask() {},
});

const isPosting = isAt(VelkorWorldEditorState.Posting);
const saving = {
  ...untilGivenUp,
  isReady: (editor: WorldVelkorEditorQueriesData) => !isPosting(editor),
  // by the time the game tells of it, it may be at other work
  isAnswer: ({ velkorWorldEditorState, velkorWorldHasBeenModified }: WorldVelkorEditorQueriesData) =>
    velkorWorldEditorState === VelkorWorldEditorState.Posting || !velkorWorldHasBeenModified,
};

/** The world of the Velkor whose editor is inside. */
export function OpenWorldProvider({ children }: PropsWithChildren) {
  const [progress, reload] = useOpenWorld();
  const editor = useSharedFacet(worldVelkorEditorQueriesFacet);
  const [saveOnce, isAnswerDue] = useSendOnce(editor, saving);
  const isSaving = useFacetMap((isDue, current) => isDue || isPosting(current), [], [isAnswerDue, editor]);
  const [question, setQuestion] = useFacetState<ReactNode>(null);
  const ask = useCallback<OpenWorld['ask']>(
    ({ Component }, inputs) => setQuestion(<Component {...inputs} closeModal={() => setQuestion(null)} />),
    [setQuestion],
  );
  useFacetEffect(
    (current) => {
      if (current !== 'open') setQuestion(null);
    },
    [setQuestion],
    [progress],
  );
  return (
    <OpenWorldContext
      value={{ progress, hasChanges: useHasChanges(progress), reload, saveOnce, isSaving, ask }}
    >
      {children}
      <ShowWhile is={useFacetMap((shown) => shown !== null, [], [question])}>
        <UnwrapFacet data={question}>{(shown) => shown}</UnwrapFacet>
      </ShowWhile>
    </OpenWorldContext>
  );
}
