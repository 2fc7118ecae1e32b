import {
  type ComponentType,
  createContext,
  type PropsWithChildren,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { useFacetState, useFacetUnwrap } from '../facets/hooks';
import { createFacet, type Facet, NO_VALUE } from '../facets/values';

// biome-ignore lint/suspicious/noExplicitAny: one stack holds the dialogs of all kinds
type AnyComponent = ComponentType<any>;

/** A dialog and its properties. */
interface ModalEntry {
  component?: AnyComponent;
  payload?: object;
}

export const emptyModalEntry: ModalEntry = { component: undefined, payload: undefined };

export interface ModalActions {
  /** Puts a dialog above the others; one that is covered comes back when those above it are gone. */
  showModal<P extends object>(component: ComponentType<P>, payload?: P): void;
  /** Exchanges the payload of the entry that holds the very record `oldPayload`. */
  updateModal<P extends object>(component: ComponentType<P>, oldPayload: P, newPayload: P): void;
  /** Removes the entry with that very payload; without arguments, the top one, whoever opened it. */
  hideModal<P extends object>(component?: ComponentType<P>, payload?: P): void;
}

export const ModalContext = createContext<ModalActions>({
  showModal() {},
  updateModal() {},
  hideModal() {},
});

function createModalStack(): ModalActions & { current: Facet<ModalEntry> } {
  const stack: ModalEntry[] = [];
  const current = createFacet({ initialValue: emptyModalEntry });
  const refresh = () => current.set({ ...(stack.at(-1) ?? emptyModalEntry) });
  const indexOf = (component: AnyComponent, payload: object | undefined) =>
    stack.findIndex((entry) => entry.component === component && entry.payload === payload);

  return {
    current,
    showModal(component, payload) {
      stack.push({ component, payload });
      refresh();
    },
    updateModal(component, oldPayload, newPayload) {
      const index = indexOf(component, oldPayload);
      if (index < 0) return;
      stack[index] = { component, payload: newPayload };
      refresh();
    },
    hideModal(component, payload) {
      const index = component ? indexOf(component, payload) : stack.length - 1;
      if (index < 0) return;
      stack.splice(index, 1);
      refresh();
    },
  };
}

/** Draws the top dialog after its children. Dialogs stand outside the screens: they get all they need as properties. */
export function ModalManager({ children }: PropsWithChildren) {
  const [stack] = useState(createModalStack);
  return (
    <ModalContext value={stack}>
      {children}
      <ModalRenderer modalAndPayload={stack.current} />
    </ModalContext>
  );
}

export function ModalRenderer({ modalAndPayload }: { modalAndPayload: Facet<ModalEntry> }) {
  const entry = useFacetUnwrap(modalAndPayload);
  if (entry === NO_VALUE || !entry.component) return null;
  return <entry.component {...entry.payload} />;
}

/** Its result closes the top dialog when called without arguments. */
export const useHideModal = () => useContext(ModalContext).hideModal;

export interface ModalVisibility {
  isVisible: Facet<boolean>;
  show(): void;
  hide(): void;
}

export interface ModalKind<P extends object> {
  /** Opens the dialog until somebody closes it. */
  useShowModal(): (payload: P) => void;
  /** A flag for the screen that mounts `Component` while it is set. */
  useModal(initiallyVisible?: boolean): ModalVisibility;
  /** Keeps the dialog open while it is mounted, with these properties. */
  Component: ComponentType<P>;
}

const differs = (payload: object, next: object): boolean =>
  Object.entries(payload).some(
    // biome-ignore lint/suspicious/noDoubleEquals: null and absent, or a number and its text, show the same
    ([key, value]) => value != (next as Record<string, unknown>)[key],
  );

export function createModal<P extends object>(component: ComponentType<P>): ModalKind<P> {
  return {
    useShowModal() {
      const { showModal } = useContext(ModalContext);
      return useCallback((payload) => showModal(component, payload), [component, showModal]);
    },

    useModal(initiallyVisible = false) {
      const [isVisible, setIsVisible] = useFacetState(initiallyVisible);
      return useMemo(
        () => ({ isVisible, show: () => setIsVisible(true), hide: () => setIsVisible(false) }),
        [isVisible, setIsVisible],
      );
    },

    Component(properties) {
      const { showModal, updateModal, hideModal } = useContext(ModalContext);
      // entries are found by the very record that was handed over last
      const handed = useRef(properties);
      useEffect(() => {
        showModal(component, handed.current);
        return () => hideModal(component, handed.current);
      }, [component, showModal, hideModal]);
      useEffect(() => {
        if (!differs(handed.current, properties)) return;
        updateModal(component, handed.current, properties);
        handed.current = properties;
      }, [component, updateModal, properties]);
      return null;
    },
  };
}
