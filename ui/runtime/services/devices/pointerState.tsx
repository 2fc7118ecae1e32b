/*
 * Shares one facet that says whether a drag is going on, and the function that changes it, with
 * the components below a provider. Without a provider the state stays normal and setting it does
 * nothing.
 */
import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import { useFacetState } from '../../facets/hooks';
import { createStaticFacet, type Facet } from '../../facets/values';

export enum PointerState {
  NORMAL = 'normal',
  /** Controls ignore hover. */
  DRAGGING = 'dragging',
}

export const PointerStateContext = createContext<{
  pointerState: Facet<PointerState>;
  setPointerState(state: PointerState): void;
}>({ pointerState: createStaticFacet(PointerState.NORMAL), setPointerState() {} });

export function PointerStateProvider({ children }: PropsWithChildren) {
  const [pointerState, setPointerState] = useFacetState(PointerState.NORMAL);
  // Kept between renders, so that a new render of the provider alone does not render the readers
  // of the context again.
  const value = useMemo(() => ({ pointerState, setPointerState }), [pointerState, setPointerState]);
  return <PointerStateContext value={value}>{children}</PointerStateContext>;
}

export const usePointerState = () => useContext(PointerStateContext).pointerState;
