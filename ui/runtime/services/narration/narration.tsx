import { createContext, type PropsWithChildren, useCallback, useContext, useEffect, useState } from 'react';
import type { FacetOr } from '../../facets/hooks';
import { useLatestCallback } from '../../facets/latestCallback';
import { computeNow } from '../../facets/mapping';
import { isFacet } from '../../facets/values';
import { useIsLastInputFocus } from '../devices/deviceContexts';
import { isFocusRead, useFocusOrigin } from '../devices/focusOrigin';
import { type LateText, type NarrationNode, type NarrationTree, ROOT_NARRATION_ID } from './narrationReading';

/** Which profanity filters apply to a text. */
export interface ProfanityFilterContext {
  outOfGame?: boolean;
  inGame?: boolean;
  inGameChat?: boolean;
  inGameItem?: boolean;
  inGameName?: boolean;
}

type ReadingOptions = [canBeInterrupted?: boolean, isRequired?: boolean, shouldPlayInBackground?: boolean];

export type ReadNarration = (
  textOrId: string,
  scope?: ProfanityFilterContext,
  ...options: ReadingOptions
) => void;

export interface Narration {
  /** The node ids of the last reading, root first. */
  previousAncestryRef: { current: readonly string[] };
  narrationTree: NarrationTree;
  generateId(): string;
  readById: ReadNarration;
  readText: ReadNarration;
  clear(): void;
  /** Has the next reading say all, also what was just heard. */
  forget(): void;
}

const NARRATION_DELAY_MS = 200;

export const NarrationContext = createContext<Narration>({
  previousAncestryRef: { current: [] },
  narrationTree: new Map(),
  generateId: () => '0',
  readById() {},
  readText() {},
  clear() {},
  forget() {},
});

export const ResetNarrationContext = createContext(() => console.warn('resetNarrationContext not provided'));
export const NarrationEnabledContext = createContext(true);
export const NarrationParentContext = createContext(ROOT_NARRATION_ID);
/** Whether a text is read again when it changes under the focus; a function is asked at each change. */
export const NarrateOnTextChangeContext = createContext<boolean | (() => boolean)>(true);

export const useResetNarration = () => useContext(ResetNarrationContext);
export const useIsNarrationEnabled = () => useContext(NarrationEnabledContext);

/** Runs the action a moment after each call; the last call can be taken back and ends with the component. */
function useDelayed<Args extends unknown[]>(action: (...args: Args) => void) {
  const latest = useLatestCallback(action);
  const [delayed] = useState(() => {
    let timer: ReturnType<typeof setTimeout>;
    return {
      run(...args: Args) {
        timer = setTimeout(latest, NARRATION_DELAY_MS, ...args);
      },
      cancel: () => clearTimeout(timer),
    };
  });
  useEffect(() => delayed.cancel, [delayed]);
  return delayed;
}

export function useNarrateById() {
  const { readById } = useContext(NarrationContext);
  const { run, cancel } = useDelayed(
    (
      id: string,
      canBeInterrupted?: boolean,
      scope?: ProfanityFilterContext,
      ...options: [boolean?, boolean?]
    ) => readById(id, scope, canBeInterrupted ?? true, ...options),
  );
  return { narrateById: run, preventNarrateById: cancel };
}

/** Reads the enclosing narration node, for controls that have no text of their own. */
export function useNarrateCurrentContext() {
  const { readById, narrationTree } = useContext(NarrationContext);
  const parentId = useContext(NarrationParentContext);
  const { run, cancel } = useDelayed((scope?: ProfanityFilterContext, ...options: ReadingOptions) => {
    if (narrationTree.size > 0) readById(parentId, scope, ...options);
  });
  return { narrateCurrentContext: run, preventNarrateCurrentContext: cancel };
}

interface NarrateTextOptions {
  /** False: later readings wait for this one. */
  interruptible?: boolean;
  playInBackground?: boolean;
  profanityFilterContext?: ProfanityFilterContext;
  required?: boolean;
}

/** For texts that belong to no control, such as the outcome of an action. */
export function useNarrateText({
  interruptible = true,
  playInBackground = false,
  profanityFilterContext,
  required = false,
}: NarrateTextOptions = {}) {
  const { readText } = useContext(NarrationContext);
  const { run, cancel } = useDelayed((text: string) =>
    readText(text, profanityFilterContext, interruptible, required, playInBackground),
  );
  return { narrateText: run, preventNarrateText: cancel };
}

export type NarrationText = FacetOr<string> | LateText;

/** Registers a node in the narration tree and returns its id. */
export function useNarrationNode(source: NarrationText, getSuffix?: LateText): string {
  const { narrationTree, generateId, previousAncestryRef, readById } = useContext(NarrationContext);
  const parentNarrationId = useContext(NarrationParentContext);
  const readsChanges = useContext(NarrateOnTextChangeContext);
  const isEnabled = useIsNarrationEnabled();
  const [id] = useState(generateId);
  const [node] = useState<NarrationNode>(() => ({
    parentNarrationId,
    text: typeof source === 'string' ? source : undefined,
  }));
  const isFocusInput = useIsLastInputFocus();
  const origin = useFocusOrigin();
  const { run: readChange } = useDelayed(() => {
    // by now the player may have heard it with a control inside
    const heard = previousAncestryRef.current;
    if (!node.hasNewText || !heard.includes(id)) return;
    const nodes = heard.map((heardId) => ({ heardId, ...narrationTree.get(heardId) }));
    // the next control, where it is read, is read together with what has changed around both
    if (nodes.at(-1)?.isLeft && computeNow([isFocusInput, origin] as const, isFocusRead) === true) return;
    // a control that has changed with its surroundings is read with them, or it would stay unheard
    const changed = nodes.filter(({ hasNewText, isReplaced }) => hasNewText && !isReplaced).at(-1);
    if (changed) readById(changed.heardId);
  });
  const isLate = typeof source === 'function';
  const text = isLate ? undefined : source;

  // at once and not only when mounted: what is inside may be read before this component's effects run
  Object.assign(node, { parentNarrationId, getSuffix, getText: isLate ? source : undefined });
  narrationTree.set(id, node);

  useEffect(() => {
    narrationTree.set(id, node);
    return () => {
      narrationTree.delete(id);
    };
  }, [narrationTree, id, node]);

  useEffect(() => {
    const changeText = (newText: string | undefined) => {
      const oldText = node.text;
      node.text = newText;
      const isHeard = previousAncestryRef.current.includes(id);
      if (oldText == null || newText === oldText || !isHeard) return;
      if (typeof readsChanges === 'function' ? !readsChanges() : !readsChanges) return;
      node.hasNewText = true;
      readChange();
    };
    if (isFacet(text)) return isEnabled ? text.observe(changeText) : undefined;
    changeText(text);
    return undefined;
  }, [text, isEnabled, node, id, previousAncestryRef, readsChanges, readChange]);

  return id;
}

/** For who leads the player on to the same thing in another place: what comes here isn't read as a change of it. */
export function useReplaceHeard(): () => void {
  const { narrationTree, previousAncestryRef } = useContext(NarrationContext);
  const parentId = useContext(NarrationParentContext);
  return useCallback(() => {
    const heard = previousAncestryRef.current;
    const depth = heard.indexOf(parentId);
    for (const id of depth < 0 ? [] : heard.slice(depth + 1)) {
      const node = narrationTree.get(id);
      if (node) node.isReplaced = true;
    }
  }, [narrationTree, previousAncestryRef, parentId]);
}

type NarrationGroupProps = PropsWithChildren<{ text: FacetOr<string> } | { getText: LateText }>;

/** Has its text read before that of a focused control inside it. */
export function NarrationGroup({ children, ...source }: NarrationGroupProps) {
  const id = useNarrationNode('text' in source ? source.text : source.getText);
  return <NarrationParentContext value={id}>{children}</NarrationParentContext>;
}
