/*
 * Turns the game's safe zone into pixel insets and hands them down by context. The driver unwraps
 * the shared facet and holds its children back until there is data; the provider combines that
 * data with the split screen from the context above and the current window size. It therefore
 * belongs inside a split screen provider, or it computes for a single player.
 */
import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import { type SafeZoneData, safeZoneFacet } from '../../catalogue/runtimeServices';
import { UnwrapFacet } from '../../facets/components';
import { useFacetUnwrap } from '../../facets/hooks';
import { useSharedFacet } from '../../facets/sharedFacets';
import { computeInsets, type Insets } from './safeZoneInsets';
import { SplitScreenContext } from './splitScreen';
import { type WindowSize, windowSize } from './windowSize';

export const SafeZoneContext = createContext<Insets>({ top: 0, bottom: 0, left: 0, right: 0 });

/** How far to keep from each edge of the viewport. */
export const useSafeZone = () => useContext(SafeZoneContext);

export function SafeZoneDriver({ children }: PropsWithChildren) {
  return (
    <UnwrapFacet data={useSharedFacet(safeZoneFacet)}>
      {(data) => data && <SafeZoneInsetsProvider {...data}>{children}</SafeZoneInsetsProvider>}
    </UnwrapFacet>
  );
}

export function SafeZoneInsetsProvider({
  safeAreaX,
  safeAreaY,
  screenPositionX,
  screenPositionY,
  children,
}: PropsWithChildren<SafeZoneData>) {
  const splitScreen = useContext(SplitScreenContext);
  // The cast drops the case without a value: this facet is created with a measured size.
  const size = useFacetUnwrap(windowSize) as WindowSize;
  // Keeps the same object while no input changes, so that readers of the context don't render
  // again along with the provider.
  const insets = useMemo(
    () => computeInsets({ safeAreaX, safeAreaY, screenPositionX, screenPositionY }, splitScreen, size),
    [safeAreaX, safeAreaY, screenPositionX, screenPositionY, splitScreen, size],
  );
  return <SafeZoneContext value={insets}>{children}</SafeZoneContext>;
}
