import { createContext, type PropsWithChildren, useCallback, useContext } from 'react';
import { createFacetContext, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { NO_VALUE } from '#runtime/facets/values';

/** Told of a focusable control below; returns what to call when that can no longer be focused. */
// biome-ignore lint/suspicious/noConfusingVoidType: a listener that has nothing to undo returns nothing
type OnChildFocusableMounted = () => void | (() => void);

export const ChildFocusableMountedContext = createContext<OnChildFocusableMounted>(() => {});

type ProviderProps = PropsWithChildren<{ onChildFocusableMounted: OnChildFocusableMounted }>;

export const ChildFocusableMountedProvider = ({ onChildFocusableMounted, children }: ProviderProps) => (
  <ChildFocusableMountedContext value={onChildFocusableMounted}>{children}</ChildFocusableMountedContext>
);

/** Counts the focusable controls below the provider that gets `onChildFocusableMounted`. */
export function useChildFocusables() {
  const tellEnclosing = useContext(ChildFocusableMountedContext);
  const [numberOfChildFocusables, setNumber] = useFacetState(0);
  const hasChildFocusable = useFacetMap((count) => count > 0, [], [numberOfChildFocusables]);
  const onChildFocusableMounted = useCallback(() => {
    const add = (difference: number) =>
      setNumber((count) => (count === NO_VALUE ? count : count + difference));
    const undo = tellEnclosing();
    add(1);
    return () => {
      add(-1);
      undo?.();
    };
  }, [tellEnclosing, setNumber]);
  return { hasChildFocusable, numberOfChildFocusables, onChildFocusableMounted };
}

/** Whether the enclosing scroll view holds anything that can be focused. */
export const HasChildFocusableContext = createFacetContext(false as boolean);
export const useHasChildFocusable = () => useContext(HasChildFocusableContext);
