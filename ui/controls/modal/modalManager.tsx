import {
  type ComponentType,
  createContext,
  type PropsWithChildren,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { ignoreEarlierClicks } from '#primitives/meantClicks';
import { useFacetState, useFacetUnwrap } from '#runtime/facets/hooks';
import { multiObserve } from '#runtime/facets/mapping';
import {
  createFacet,
  createStaticFacet,
  type Facet,
  NO_VALUE,
  type Unsubscribe,
  type WritableFacet,
} from '#runtime/facets/values';
import { NarrationContext } from '#runtime/services/narration/narration';
import { RouteActiveContext, useIsOnScreen, useIsRouteActive } from '#runtime/services/routing';
import { OccasionContext, useCloseWithOccasion } from '#runtime/services/visit';
import { SemanticTokensContext, type SemanticTokensInForce } from '#theme/tokens/tokenAccess';

// biome-ignore lint/suspicious/noExplicitAny: one stack holds the dialogs of all kinds
type AnyComponent = ComponentType<any>;

interface ModalSettings {
  /** The colours of the screen that opens the dialog. */
  tokens?: SemanticTokensInForce;
  /** What the player is there for: as soon as that is something else, the dialog goes. */
  occasion?: Facet<string>;
  /** While another screen is shown, the dialog waits: there, it would cover what it doesn't belong to. */
  isOnScreen?: Facet<boolean>;
  /** Only whoever opened the dialog takes it away. */
  isHeld?: boolean;
  /** Never covers a dialog that waits for the player. */
  staysBehind?: boolean;
}

/** A dialog and its properties. */
interface ModalEntry extends ModalSettings {
  component?: AnyComponent;
  payload?: object;
  /** Another number for each dialog that is opened. */
  question: number;
  isOpen?: WritableFacet<boolean>;
  stopFollowing?: Unsubscribe;
}

export const emptyModalEntry: ModalEntry = { component: undefined, payload: undefined, question: 0 };

export interface ModalActions {
  /**
   * Puts a dialog above the others; one that is covered comes back when those above it are gone. The result tells
   * whether it is still open.
   */
  showModal<P extends object>(
    component: ComponentType<P>,
    payload?: P,
    settings?: ModalSettings,
  ): Facet<boolean>;
  /** Exchanges the payload of the entry that holds the very record `oldPayload`. */
  updateModal<P extends object>(component: ComponentType<P>, oldPayload: P, newPayload: P): void;
  /**
   * Removes the entry with that very payload. Without arguments it closes the dialog that it is called in; outside
   * of dialogs the top one, whoever opened it.
   */
  hideModal<P extends object>(component?: ComponentType<P>, payload?: P): void;
}

const neverOpen = createStaticFacet(false);

export const ModalContext = createContext<ModalActions>({
  showModal: () => neverOpen,
  updateModal() {},
  hideModal() {},
});

interface ModalStack extends ModalActions {
  current: Facet<ModalEntry>;
  /** For the end of the page: forgets all dialogs. */
  clear(): void;
}

function createModalStack(): ModalStack {
  const stack: ModalEntry[] = [];
  let count = 0;
  const current = createFacet({ initialValue: emptyModalEntry });
  const findTop = () => stack.filter(({ isOnScreen }) => isOnScreen?.get() !== false).at(-1);
  const refresh = () => current.set({ ...(findTop() ?? emptyModalEntry) });
  const find = (component: AnyComponent, payload: object | undefined) =>
    stack.find((entry) => entry.component === component && entry.payload === payload);
  const remove = (entry: ModalEntry | undefined) => {
    if (!entry) return;
    entry.stopFollowing?.();
    stack.splice(stack.indexOf(entry), 1);
    refresh();
    entry.isOpen?.set(false);
  };

  return {
    current,
    showModal(component, payload, settings = {}) {
      const isOpen = createFacet({ initialValue: true });
      count += 1;
      const entry: ModalEntry = { ...settings, component, payload, question: count, isOpen };
      const { occasion, isOnScreen, isHeld, staysBehind } = settings;
      const firstInFront = stack.findIndex((other) => !other.staysBehind);
      stack.splice(staysBehind && firstInFront >= 0 ? firstInFront : stack.length, 0, entry);
      refresh();
      let ownOccasion: string | undefined;
      const follow = (next: string) => {
        ownOccasion ??= next;
        // they were made for the dialog, not for what stood behind it
        ignoreEarlierClicks();
        if (isHeld || next === ownOccasion) refresh();
        else remove(entry);
      };
      if (occasion && isOnScreen) entry.stopFollowing = multiObserve(follow, [occasion, isOnScreen] as const);
      return isOpen;
    },
    updateModal(component, oldPayload, payload) {
      const entry = find(component, oldPayload);
      if (!entry) return;
      entry.payload = payload;
      refresh();
    },
    hideModal(component, payload) {
      remove(component ? find(component, payload) : findTop());
    },
    clear() {
      for (const { stopFollowing } of stack.splice(0)) stopFollowing?.();
    },
  };
}

/** Draws the top dialog after its children. Dialogs stand outside the screens: they get all they need as properties. */
export function ModalManager({ children }: PropsWithChildren) {
  const [stack] = useState(createModalStack);
  useEffect(() => stack.clear, [stack]);
  return (
    <ModalContext value={stack}>
      {children}
      <ModalRenderer modalAndPayload={stack.current} />
    </ModalContext>
  );
}

/** For dialogs that only show what the game is doing, whenever it begins. */
export const StaysBehindContext = createContext(false);

/** What the dialog around asks: its component stays when another dialog of the same kind follows. */
export const ModalQuestionContext = createContext(0);

export function ModalRenderer({ modalAndPayload }: { modalAndPayload: Facet<ModalEntry> }) {
  const stack = useContext(ModalContext);
  const pageTokens = useContext(SemanticTokensContext);
  const pageOccasion = useContext(OccasionContext);
  const isPageActive = useIsRouteActive();
  const { forget } = useContext(NarrationContext);
  const current = useFacetUnwrap(modalAndPayload);
  const entry = current === NO_VALUE ? emptyModalEntry : current;
  const {
    component: Dialog,
    payload,
    question,
    tokens = pageTokens,
    occasion = pageOccasion,
    isOnScreen = isPageActive,
    isHeld,
  } = entry;
  const actions = useMemo<ModalActions>(
    () => ({
      ...stack,
      hideModal(component, otherPayload) {
        if (component) stack.hideModal(component, otherPayload);
        else if (Dialog && !isHeld) stack.hideModal(Dialog, payload);
      },
    }),
    [stack, Dialog, payload, isHeld],
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new question is read whole, though the last one was alike
  useEffect(forget, [forget, question]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each question is one to be seen first
  useLayoutEffect(() => {
    if (Dialog) ignoreEarlierClicks();
  }, [question]);

  if (!Dialog) return null;
  return (
    <ModalContext value={actions}>
      <SemanticTokensContext value={tokens}>
        <OccasionContext value={occasion}>
          <RouteActiveContext value={isOnScreen}>
            <ModalQuestionContext value={question}>
              <Dialog {...payload} />
            </ModalQuestionContext>
          </RouteActiveContext>
        </OccasionContext>
      </SemanticTokensContext>
    </ModalContext>
  );
}

/**
 * Closes the dialog that it is called in and no other, not even one that has just opened above it. One that a screen
 * holds open by its `Component` stays until the screen lets it go.
 */
export const useHideModal = () => useContext(ModalContext).hideModal;

export interface ModalVisibility {
  isVisible: Facet<boolean>;
  show(): void;
  hide(): void;
}

/** Opens a dialog until it is closed; the result tells whether it is still open. */
export type ShowModal<P extends object> = (
  ...payload: Partial<P> extends P ? [payload?: P] : [payload: P]
) => Facet<boolean>;

export interface ModalKindSettings {
  /** Tells how something has ended: the player hears of it wherever the game has led them meanwhile. */
  isResult?: boolean;
}

export interface ModalKind<P extends object> {
  /** For a dialog that closes itself; at the latest, it goes when the player comes to its screen for something else. */
  useShowModal(): ShowModal<P>;
  /** A flag for the screen that mounts `Component` while it is set; off again when the player comes for something else. */
  useModal(initiallyVisible?: boolean): ModalVisibility;
  /** Keeps the dialog open while it is mounted, with these properties. */
  Component: ComponentType<P>;
}

const differs = (payload: object, next: object): boolean =>
  Object.entries(payload).some(
    // biome-ignore lint/suspicious/noDoubleEquals: null and absent, or a number and its text, show the same
    ([key, value]) => value != (next as Record<string, unknown>)[key],
  );

export function createModal<P extends object>(
  component: ComponentType<P>,
  { isResult = false }: ModalKindSettings = {},
): ModalKind<P> {
  return {
    useShowModal() {
      const { showModal } = useContext(ModalContext);
      const tokens = useContext(SemanticTokensContext);
      const occasion = useContext(OccasionContext);
      const isOnScreen = useIsOnScreen();
      return useCallback(
        (...[payload]) =>
          showModal(component, payload, isResult ? { tokens } : { tokens, occasion, isOnScreen }),
        [component, showModal, isResult, tokens, occasion, isOnScreen],
      );
    },

    useModal(initiallyVisible = false) {
      const [isVisible, setIsVisible] = useFacetState(initiallyVisible);
      const visibility = useMemo(
        () => ({ isVisible, show: () => setIsVisible(true), hide: () => setIsVisible(false) }),
        [isVisible, setIsVisible],
      );
      useCloseWithOccasion(visibility.hide);
      return visibility;
    },

    Component(properties) {
      const { showModal, updateModal, hideModal } = useContext(ModalContext);
      const tokens = useContext(SemanticTokensContext);
      const occasion = useContext(OccasionContext);
      const isOnScreen = useIsOnScreen();
      const staysBehind = useContext(StaysBehindContext);
      // entries are found by the very record that was handed over last
      const handed = useRef(properties);
      useEffect(() => {
        showModal(component, handed.current, { tokens, occasion, isOnScreen, isHeld: true, staysBehind });
        return () => hideModal(component, handed.current);
      }, [component, showModal, hideModal, tokens, occasion, isOnScreen, staysBehind]);
      useEffect(() => {
        if (!differs(handed.current, properties)) return;
        updateModal(component, handed.current, properties);
        handed.current = properties;
      }, [component, updateModal, properties]);
      return null;
    },
  };
}
