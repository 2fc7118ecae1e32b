/*
 * Provides the insets that keep content away from the viewport's edges, and the split screen state
 * they depend on. The two drivers read shared facets of the game and hand plain values to the two
 * providers, which can also be used with values from elsewhere. `SafeZoneInsetsProvider` takes the
 * split screen from context, so `SplitScreenDriver` or `SplitScreenProvider` has to stand above
 * it; otherwise it calculates for a single player.
 */
import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import {
  type SafeZoneData,
  SplitScreenDirection,
  safeZoneFacet,
  splitScreenFacet,
} from '../catalogue/runtimeServices';
import { createFacetContext, useFacetUnwrap } from '../facets/hooks';
import { useSharedFacet } from '../facets/sharedFacets';
import { UnwrapFacet } from '../facets/whenValue';
import { computeInsets, type Insets, type SplitScreen } from './safeZoneInsets';
import { type WindowSize, windowSize } from './windowSize';

/**
 * Without a provider there is no distance to any edge.
 */
export const SafeZoneContext = createContext<Insets>({ top: 0, bottom: 0, left: 0, right: 0 });

export const SplitScreenContext = createContext<SplitScreen>({
  numActivePlayers: 1,
  direction: SplitScreenDirection.HORIZONTAL,
  position: 0,
});

/**
 * Holds a facet, so users of `useScreenAnimationEnabled` get a facet and not a plain boolean.
 */
export const ScreenAnimationEnabledContext = createFacetContext<boolean>(true);

/** How far to keep from each edge of the viewport. */
export const useSafeZone = () => useContext(SafeZoneContext);

export const useScreenAnimationEnabled = () => useContext(ScreenAnimationEnabledContext);

export function SplitScreenDriver({ children }: PropsWithChildren) {
  return (
    <UnwrapFacet data={useSharedFacet(splitScreenFacet)}>
      {({ numActivePlayers, splitScreenDirection, splitScreenPosition }) => (
        <SplitScreenProvider
          numActivePlayers={numActivePlayers}
          direction={splitScreenDirection}
          position={splitScreenPosition}
        >
          {children}
        </SplitScreenProvider>
      )}
    </UnwrapFacet>
  );
}

type SplitScreenProviderProps = PropsWithChildren<
  Pick<SplitScreen, 'numActivePlayers' | 'position'> & Partial<Pick<SplitScreen, 'direction'>>
>;

export function SplitScreenProvider({
  numActivePlayers,
  direction = SplitScreenDirection.HORIZONTAL,
  position,
  children,
}: SplitScreenProviderProps) {
  // Keeps the same object while the three values are equal; a new one would make the insets below
  // be computed again.
  const splitScreen = useMemo(
    () => ({ numActivePlayers, direction, position }),
    [numActivePlayers, direction, position],
  );
  return <SplitScreenContext value={splitScreen}>{children}</SplitScreenContext>;
}

export function SafeZoneDriver({ children }: PropsWithChildren) {
  // Without data nothing is rendered, the children included.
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
  // The cast takes NO_VALUE out of the type: this relies on `windowSize` having a value from the
  // first render on.
  const size = useFacetUnwrap(windowSize) as WindowSize;
  // Depends on the single fields, so a new data object with equal values keeps the insets and
  // doesn't render their consumers again.
  const insets = useMemo(
    () => computeInsets({ safeAreaX, safeAreaY, screenPositionX, screenPositionY }, splitScreen, size),
    [safeAreaX, safeAreaY, screenPositionX, screenPositionY, splitScreen, size],
  );
  return <SafeZoneContext value={insets}>{children}</SafeZoneContext>;
}
