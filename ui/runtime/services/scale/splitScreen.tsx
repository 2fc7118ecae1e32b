/*
 * Provides how the screen is divided between players and which viewport this page fills. The
 * driver takes this from the shared facet and renders its children once the facet has data; the
 * provider can also be used directly with fixed values. The safe zone reads the context to find
 * the edges on the border of the screen.
 */
import { createContext, type PropsWithChildren, useMemo } from 'react';
import { SplitScreenDirection, splitScreenFacet } from '../../catalogue/runtimeServices';
import { UnwrapFacet } from '../../facets/components';
import { useSharedFacet } from '../../facets/sharedFacets';

export interface SplitScreen {
  numActivePlayers: number;
  direction: SplitScreenDirection;
  /** Index of this page's viewport. */
  position: number;
}

/**
 * Without a provider above, the page counts as the only viewport, so all of its edges are border
 * edges.
 */
export const SplitScreenContext = createContext<SplitScreen>({
  numActivePlayers: 1,
  direction: SplitScreenDirection.HORIZONTAL,
  position: 0,
});

export function SplitScreenDriver({ children }: PropsWithChildren) {
  return (
    <UnwrapFacet data={useSharedFacet(splitScreenFacet)}>
      {(data) =>
        data && (
          <SplitScreenProvider
            numActivePlayers={data.numActivePlayers}
            direction={data.splitScreenDirection}
            position={data.splitScreenPosition}
          >
            {children}
          </SplitScreenProvider>
        )
      }
    </UnwrapFacet>
  );
}

/**
 * The direction may be left out since it matters for two players only; the edge tests ignore it
 * for other counts.
 */
type SplitScreenProviderProps = PropsWithChildren<
  Pick<SplitScreen, 'numActivePlayers' | 'position'> & Partial<Pick<SplitScreen, 'direction'>>
>;

export function SplitScreenProvider({
  numActivePlayers,
  direction = SplitScreenDirection.HORIZONTAL,
  position,
  children,
}: SplitScreenProviderProps) {
  // A new object on each render would make all readers of the context render again, even with
  // equal values.
  const splitScreen = useMemo(
    () => ({ numActivePlayers, direction, position }),
    [numActivePlayers, direction, position],
  );
  return <SplitScreenContext value={splitScreen}>{children}</SplitScreenContext>;
}
