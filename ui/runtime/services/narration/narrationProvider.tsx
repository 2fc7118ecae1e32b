/*
 * Turns requests to read a narration node or a plain text into calls of a driver that speaks,
 * leaving out what the player has just heard. A request goes through `enqueue`, which drops it
 * while narration is disabled, runs it at once, or puts it in a queue that an effect works off as
 * the reader becomes idle. The text is looked up only when the request runs, by comparing the
 * node's ancestry and texts with those of the last reading, which are kept in refs. A navigation
 * empties the remembered ancestry through the reset context, while `forget` empties the texts too.
 */
import { type PropsWithChildren, useCallback, useContext, useMemo, useRef, useState } from 'react';
import { createUniformArrayEqualityCheck, shallowObjectEqualityCheck } from '../../facets/equality';
import {
  type FacetOr,
  useFacetCallback,
  useFacetEffect,
  useFacetMap,
  useFacetRef,
  useFacetState,
  useFacetUnwrap,
  useFacetWrap,
} from '../../facets/hooks';
import { NO_VALUE } from '../../facets/values';
import { RouterHistoryContext } from '../routing';
import {
  type Narration,
  NarrationContext,
  NarrationEnabledContext,
  type ProfanityFilterContext,
  type ReadNarration,
  ResetNarrationContext,
  useResetNarration,
} from './narration';
import {
  collectTexts,
  findAncestry,
  joinNarration,
  lateText,
  type NarrationTree,
  ROOT_NARRATION_ID,
  selectNewTexts,
  withSuffix,
} from './narrationReading';

const DEFAULT_SCOPE: ProfanityFilterContext = { outOfGame: true, inGame: true };

interface NarrationDriver {
  read(
    text: string,
    scope: ProfanityFilterContext,
    canBeInterrupted: boolean,
    isRequired: boolean,
    shouldPlayInBackground: boolean,
  ): void;
  clear(): void;
}

interface QueueItem {
  run(): void;
  /**
   * Fixed when the item is queued; a later change of the facet doesn't alter how a waiting item is
   * treated.
   */
  itemShouldInterrupt: boolean;
}

interface NarrationProviderProps {
  disabled?: FacetOr<boolean>;
  /**
   * Matters only with the queue system: an item that doesn't interrupt waits until this is true.
   */
  isIdle?: FacetOr<boolean>;
  /**
   * Works in two places: with the queue, a new reading replaces those that wait, and a node
   * without news is still handed to the driver.
   */
  shouldInterrupt?: FacetOr<boolean>;
  shouldUseQueueSystem?: boolean;
  narrationTree?: NarrationTree;
  driver: NarrationDriver;
}

export function NarrationProvider({
  children,
  disabled = false,
  isIdle = true,
  shouldInterrupt = false,
  shouldUseQueueSystem = false,
  narrationTree: givenTree,
  driver,
}: PropsWithChildren<NarrationProviderProps>) {
  const disabledFacet = useFacetWrap(disabled);
  const isIdleFacet = useFacetWrap(isIdle);
  const shouldInterruptFacet = useFacetWrap(shouldInterrupt);
  // The root has an empty text, which `collectTexts` drops, and its parent id '' is no key of this
  // map, which ends the walk in `findAncestry`.
  const [ownTree] = useState<NarrationTree>(
    () => new Map([[ROOT_NARRATION_ID, { parentNarrationId: '', text: '' }]]),
  );
  const narrationTree = givenTree ?? ownTree;
  const previousAncestryRef = useRef<readonly string[]>([]);
  const previousTextsRef = useRef<readonly string[]>([]);
  const previousSuffixRef = useRef('');
  const nextIdRef = useRef(0);
  const isMovedByPlayer = useFacetRef(shouldInterruptFacet, false);
  const [queue, setQueue] = useFacetState<readonly QueueItem[]>([]);

  const enqueue = useFacetCallback(
    (isDisabled, itemShouldInterrupt) => (run: () => void) => {
      // A dropped request never reaches `readNode`, so its texts don't count as heard.
      if (isDisabled) return;
      if (!shouldUseQueueSystem) run();
      else {
        const item = { run, itemShouldInterrupt };
        // With A and B waiting, an interrupting C leaves [C], any other C gives [A, B, C].
        setQueue((items) => (itemShouldInterrupt || items === NO_VALUE ? [item] : [...items, item]));
      }
    },
    [shouldUseQueueSystem, setQueue],
    [disabledFacet, shouldInterruptFacet],
  );

  useFacetEffect(
    ([head, ...rest], isReaderIdle) => {
      // Without the queue system the queue stays empty, and `head` is undefined here.
      if (!head || !(isReaderIdle || head.itemShouldInterrupt)) return;
      head.run();
      setQueue(rest);
    },
    [setQueue],
    [queue, isIdleFacet],
  );

  useFacetEffect(
    (isDisabled) => {
      if (isDisabled) driver.clear();
    },
    [driver],
    [disabledFacet],
  );

  const clear = useFacetCallback(
    (isDisabled) => () => {
      if (!isDisabled) driver.clear();
    },
    [driver],
    [disabledFacet],
  );

  const narration = useMemo<Narration>(() => {
    const readNode = (id: string): string | undefined => {
      const node = narrationTree.get(id);
      if (!node) return undefined;
      const previous = { ancestry: previousAncestryRef.current, texts: previousTextsRef.current };
      const ancestry = findAncestry(narrationTree, id);
      // some texts depend on what was heard before
      const texts = collectTexts(narrationTree, ancestry);
      // Looked up before the loop below resets `isLeft`, which decides whether the focus is still
      // on that control.
      const innermost = narrationTree.get(previous.ancestry.at(-1) ?? '');
      // a group that is read again leaves the focus on the control inside
      const isAround = previous.ancestry.includes(id) && innermost && !innermost.isLeft;
      // If root, group and button were heard and the group is read again, all three ids stay, so a
      // later change of the button's text is still noticed.
      previousAncestryRef.current = isAround ? previous.ancestry : ancestry;
      previousTextsRef.current = texts;
      for (const heardId of ancestry) {
        const heard = narrationTree.get(heardId);
        if (heard) Object.assign(heard, { hasNewText: false, isLeft: false, isReplaced: false });
      }
      // After the texts Menu, Play a reading of Menu, Quit gives only Quit. If another control in
      // the same group has the same texts, all of them are shared and nothing may be left, which
      // is the case without news.
      const newTexts = selectNewTexts(previous, { ancestry, texts });
      const suffix = lateText(node.getSuffix);
      const isNews = newTexts.length > 0 || suffix !== previousSuffixRef.current;
      previousSuffixRef.current = suffix;
      // no news is a control that took the last one's place by itself, such as a button that became active
      return isNews || isMovedByPlayer.current ? withSuffix(joinNarration(newTexts), suffix) : undefined;
    };
    const createReader =
      (findText: (textOrId: string) => string | undefined): ReadNarration =>
      (
        textOrId,
        scope = DEFAULT_SCOPE,
        canBeInterrupted = true,
        isRequired = false,
        shouldPlayInBackground = false,
      ) => {
        // The text is found inside the queued function, so a waiting item is compared with what
        // was read right before it, not with what was last read when it was requested.
        enqueue(() => {
          const text = findText(textOrId);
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
      forget() {
        // Without previous texts `selectNewTexts` returns all texts of the next reading.
        previousAncestryRef.current = [];
        previousTextsRef.current = [];
      },
    };
  }, [narrationTree, driver, enqueue, clear, isMovedByPlayer]);

  // the texts stay: after a navigation only what differs from the last reading is new
  const reset = useCallback(() => {
    // If the next reading has exactly the same texts, it shares no ids with the empty ancestry and
    // is therefore spoken in full.
    previousAncestryRef.current = [];
  }, []);

  // The children are rendered only once it is known whether narration is disabled.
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
}

const historyListCheck = createUniformArrayEqualityCheck(shallowObjectEqualityCheck);

export function NarrationResetOnNavigation() {
  const reset = useResetNarration();
  const list = useFacetMap(
    (history) => history.list,
    [],
    [useContext(RouterHistoryContext)],
    historyListCheck,
  );
  useFacetEffect(() => reset(), [reset], [list]);
  return null;
}
