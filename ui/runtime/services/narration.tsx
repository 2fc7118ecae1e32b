/*
 * Turns requests to read a node or a text into calls of a narration driver. Components register
 * nodes in a shared map, each with the id of its parent; reading an id takes the path from the
 * root to that node and passes on what is new compared with the last reading. The provider drops
 * requests while disabled, and otherwise runs them at once or queues them until the reader is
 * idle. The last path and its texts are shared by all readers below one provider, so the order of
 * readings decides what is said.
 */
import {
  createContext,
  type PropsWithChildren,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { RouterHistoryContext } from '../../focus/routeContexts';
import { createUniformArrayEqualityCheck, shallowObjectEqualityCheck } from '../facets/equality';
import type { FacetOr } from '../facets/hooks';
import {
  useFacetCallback,
  useFacetEffect,
  useFacetMap,
  useFacetState,
  useFacetUnwrap,
  useFacetWrap,
} from '../facets/hooks';
import { isFacet, NO_VALUE } from '../facets/values';
import {
  collectTexts,
  findAncestry,
  joinNarration,
  type LateText,
  type NarrationNode,
  type NarrationTree,
  selectNewTexts,
  withSuffix,
} from './narrationReading';

/** Which profanity filters apply to a text. */
export interface ProfanityFilterContext {
  outOfGame?: boolean;
  inGame?: boolean;
  inGameChat?: boolean;
  inGameItem?: boolean;
  inGameName?: boolean;
}

type ReadingOptions = [canBeInterrupted?: boolean, isRequired?: boolean, shouldPlayInBackground?: boolean];

type Read = (textOrId: string, scope?: ProfanityFilterContext, ...options: ReadingOptions) => void;

export interface NarrationDriver {
  read(
    text: string,
    scope: ProfanityFilterContext,
    canBeInterrupted: boolean,
    isRequired: boolean,
    shouldPlayInBackground: boolean,
  ): void;
  clear(): void;
}

interface Narration {
  /** The node ids of the last reading, root first. */
  previousAncestryRef: { current: readonly string[] };
  narrationTree: NarrationTree;
  generateId(): string;
  readById: Read;
  readText: Read;
  clear(): void;
}

interface QueueItem {
  run(): void;
  itemShouldInterrupt: boolean;
}

const NARRATION_DELAY_MS = 200;
const ROOT_ID = 'root';
const DEFAULT_SCOPE: ProfanityFilterContext = { outOfGame: true, inGame: true };

export const NarrationContext = createContext<Narration>({
  previousAncestryRef: { current: [] },
  narrationTree: new Map(),
  generateId: () => '0',
  readById() {},
  readText() {},
  clear() {},
});

export const ResetNarrationContext = createContext(() => console.warn('resetNarrationContext not provided'));
export const NarrationEnabledContext = createContext(true);
export const NarrationParentContext = createContext(ROOT_ID);
/**
 * Set to false for a part of the tree, it keeps changed texts there from being read by themselves;
 * reading them by id still works.
 */
export const NarrateOnTextChangeContext = createContext(true);

export const useResetNarration = () => useContext(ResetNarrationContext);
export const useIsNarrationEnabled = () => useContext(NarrationEnabledContext);

interface NarrationProviderProps {
  disabled?: FacetOr<boolean>;
  isIdle?: FacetOr<boolean>;
  shouldInterrupt?: FacetOr<boolean>;
  shouldUseQueueSystem?: boolean;
  narrationTree?: NarrationTree | undefined;
  driver: NarrationDriver;
}

export const NarrationProvider = ({
  children,
  disabled = false,
  isIdle = true,
  shouldInterrupt = false,
  shouldUseQueueSystem = false,
  narrationTree: givenTree,
  driver,
}: PropsWithChildren<NarrationProviderProps>) => {
  const disabledFacet = useFacetWrap(disabled);
  const isIdleFacet = useFacetWrap(isIdle);
  const shouldInterruptFacet = useFacetWrap(shouldInterrupt);
  // The initializer makes one map for the life of the provider. A tree that is handed in takes its
  // place as it is, without this root entry being added.
  const [ownTree] = useState<NarrationTree>(() => new Map([[ROOT_ID, { parentNarrationId: '', text: '' }]]));
  const narrationTree = givenTree ?? ownTree;
  // Refs and not state: a reading must not cause a render, and the next one has to see the new
  // values at once.
  const previousAncestryRef = useRef<readonly string[]>([]);
  const previousTextsRef = useRef<readonly string[]>([]);
  const nextIdRef = useRef(0);
  const [queue, setQueue] = useFacetState<readonly QueueItem[]>([]);

  // The interrupt setting is taken when the request is made and stays with the item. An
  // interrupting request replaces whatever is waiting: [a, b] and an interrupting c give [c], a
  // plain c gives [a, b, c].
  const enqueue = useFacetCallback(
    (isDisabled, itemShouldInterrupt) => (run: () => void) => {
      if (isDisabled) return;
      if (!shouldUseQueueSystem) run();
      else {
        const item = { run, itemShouldInterrupt };
        setQueue((items) => (itemShouldInterrupt || items === NO_VALUE ? [item] : [...items, item]));
      }
    },
    [shouldUseQueueSystem, setQueue],
    [disabledFacet, shouldInterruptFacet],
  );

  // Runs one item at a time. Storing the rest changes the queue and so triggers the effect again,
  // which empties it in order while the reader stays idle. An interrupting head does not wait for
  // that; with an empty queue head is undefined and nothing happens.
  useFacetEffect(
    ([head, ...rest], isReaderIdle) => {
      if (!head || !(isReaderIdle || head.itemShouldInterrupt)) return;
      head.run();
      setQueue(rest);
    },
    [setQueue],
    [queue, isIdleFacet],
  );

  // Refusing new requests does not touch what the driver has already been given, so disabling has
  // to clear it as well.
  useFacetEffect(
    (isDisabled) => {
      if (isDisabled) driver.clear();
    },
    [driver],
    [disabledFacet],
  );

  // Does nothing while disabled, for the effect above has cleared the driver by then.
  const clear = useFacetCallback(
    (isDisabled) => () => {
      if (!isDisabled) driver.clear();
    },
    [driver],
    [disabledFacet],
  );

  const narration = useMemo<Narration>(() => {
    // Calling this counts as a reading, since it replaces the remembered path and texts. An
    // unknown id returns before that, so the next reading still compares with the last real one.
    const readNode = (id: string): string | undefined => {
      const node = narrationTree.get(id);
      if (!node) return undefined;
      // Must be taken before the refs are overwritten below, or the new texts would be compared
      // with themselves.
      const previous = { ancestry: previousAncestryRef.current, texts: previousTextsRef.current };
      const ancestry = findAncestry(narrationTree, id);
      previousAncestryRef.current = ancestry;
      const texts = collectTexts(narrationTree, ancestry);
      previousTextsRef.current = texts;
      return withSuffix(joinNarration(selectNewTexts(previous, { ancestry, texts })), node.getSuffix);
    };
    const createReader =
      (findText: (textOrId: string) => string | undefined): Read =>
      (
        textOrId,
        scope = DEFAULT_SCOPE,
        canBeInterrupted = true,
        isRequired = false,
        shouldPlayInBackground = false,
      ) => {
        // The text is looked up when the request runs, not when it is made. A queued reading thus
        // says what the node holds by then and compares with the reading that really came before
        // it.
        enqueue(() => {
          const text = findText(textOrId);
          // Only undefined is held back; an empty string still reaches the driver.
          if (text !== undefined) {
            driver.read(text, scope, canBeInterrupted, isRequired, shouldPlayInBackground);
          }
        });
      };
    return {
      previousAncestryRef,
      narrationTree,
      generateId: () => String(nextIdRef.current++),
      readById: createReader(readNode),
      readText: createReader((text) => text),
      clear,
    };
  }, [narrationTree, driver, enqueue, clear]);

  // the texts stay: after a navigation only what differs from the last reading is new
  const reset = useCallback(() => {
    // With an empty path no node counts as heard, so a changed text schedules no reading until
    // something has been read by id again.
    previousAncestryRef.current = [];
  }, []);

  // Until the facet has a value the children are not mounted at all, as it is not yet known
  // whether narration is enabled.
  const isDisabled = useFacetUnwrap(disabledFacet);
  return (
    <ResetNarrationContext value={reset}>
      <NarrationContext value={narration}>
        {isDisabled !== NO_VALUE && (
          <NarrationEnabledContext value={!isDisabled}>{children}</NarrationEnabledContext>
        )}
      </NarrationContext>
    </ResetNarrationContext>
  );
};

/**
 * A new list whose entries are equal field by field counts as unchanged, so it does not reset the
 * narration.
 */
const historyListCheck = createUniformArrayEqualityCheck(shallowObjectEqualityCheck);

/**
 * Has to stand inside a NarrationProvider, because the default reset only writes a warning.
 */
export const NarrationResetOnNavigation = () => {
  const reset = useResetNarration();
  const list = useFacetMap(
    (history) => history.list,
    [],
    [useContext(RouterHistoryContext)],
    historyListCheck,
  );
  useFacetEffect(() => reset(), [reset], [list]);
  return null;
};

/** Runs the action a moment after each call; the last call can be taken back and ends with the component. */
const useDelayed = <Args extends unknown[]>(action: (...args: Args) => void) => {
  const timerRef = useRef<ReturnType<typeof setTimeout>>(undefined);
  // clearTimeout ignores undefined and timers that have fired, so this may be called with nothing
  // pending.
  const cancel = useCallback(() => clearTimeout(timerRef.current), []);
  const run = useCallback(
    (...args: Args) => {
      timerRef.current = setTimeout(action, NARRATION_DELAY_MS, ...args);
    },
    [action],
  );
  useEffect(() => cancel, [cancel]);
  return { run, cancel };
};

export const useNarrateById = () => {
  const { readById } = useContext(NarrationContext);
  // Here canBeInterrupted comes before the scope, while readById takes them the other way round.
  // What is left out stays undefined, so the reader's own defaults apply.
  const read = useCallback(
    (
      id: string,
      canBeInterrupted = true,
      scope?: ProfanityFilterContext,
      isRequired?: boolean,
      shouldPlayInBackground?: boolean,
    ) => readById(id, scope, canBeInterrupted, isRequired, shouldPlayInBackground),
    [readById],
  );
  const { run, cancel } = useDelayed(read);
  return { narrateById: run, preventNarrateById: cancel };
};

/** Reads the enclosing narration node, for controls that have no text of their own. */
export const useNarrateCurrentContext = () => {
  const { readById, narrationTree } = useContext(NarrationContext);
  const parentId = useContext(NarrationParentContext);
  const read = useCallback(
    (scope?: ProfanityFilterContext, ...options: ReadingOptions) => {
      // The default context has an empty tree, so outside a provider nothing is requested.
      if (narrationTree.size > 0) readById(parentId, scope, ...options);
    },
    [readById, narrationTree, parentId],
  );
  const { run, cancel } = useDelayed(read);
  return { narrateCurrentContext: run, preventNarrateCurrentContext: cancel };
};

export type NarrationText = FacetOr<string> | LateText;

/** Registers a node in the narration tree and returns its id. */
export const useNarrationNode = (source: NarrationText, getSuffix?: LateText): string => {
  const { narrationTree, generateId, previousAncestryRef } = useContext(NarrationContext);
  const parentNarrationId = useContext(NarrationParentContext);
  const shouldReadChanges = useContext(NarrateOnTextChangeContext);
  const { narrateById } = useNarrateById();
  // The id stays the same for the life of the component, since nodes inside it hold it as their
  // parent.
  const [id] = useState(generateId);
  // One object that later renders and effects change in place, so the map keeps pointing to the
  // current text. A plain string is there from the first render; that of a facet arrives with the
  // effect below.
  const [node] = useState<NarrationNode>(() => ({
    parentNarrationId,
    text: typeof source === 'string' ? source : undefined,
  }));
  // A function is handed on as getText and not observed, so a change in what it returns causes no
  // reading by itself.
  const isLate = typeof source === 'function';
  const text = isLate ? undefined : source;

  // at once and not only when mounted: what is inside may be read before this component's effects run
  Object.assign(node, { parentNarrationId, getSuffix, getText: isLate ? source : undefined });
  narrationTree.set(id, node);

  // Sets the node again because the cleanup may have deleted it without a render in between, as
  // when React's strict mode runs effects twice.
  useEffect(() => {
    narrationTree.set(id, node);
    return () => {
      narrationTree.delete(id);
    };
  }, [narrationTree, id, node]);

  useEffect(() => {
    // Speaks a change only if the node lies on the path read last. A facet's first value '10 %'
    // finds no old text and is merely stored; '20 %' after it is read following the delay, if the
    // node or one inside it was the last one read.
    const changeText = (newText: string | undefined) => {
      const oldText = node.text;
      node.text = newText;
      const isHeard = previousAncestryRef.current.includes(id);
      if (oldText != null && newText !== oldText && shouldReadChanges && isHeard) narrateById(id);
    };
    if (isFacet(text)) return text.observe(changeText);
    // A plain string can't be observed: the effect runs again when a render brings another one,
    // and compares it with the text stored before.
    changeText(text);
    return undefined;
  }, [text, node, id, previousAncestryRef, shouldReadChanges, narrateById]);

  return id;
};

type NarrationGroupProps = PropsWithChildren<{ text: FacetOr<string> } | { getText: LateText }>;

/** Has its text read before that of a focused control inside it. */
export const NarrationGroup = ({ children, ...source }: NarrationGroupProps) => (
  <NarrationParentContext value={useNarrationNode('text' in source ? source.text : source.getText)}>
    {children}
  </NarrationParentContext>
);
