import { type ComponentType, memo } from 'react';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useVisit, type Visit, VisitContext } from '#runtime/services/visit';
import { RouteStateProvider } from './routeState';

/**
 * For a screen that begins anew, with all that it holds, each time the player comes to it or to another thing on it.
 * On the way back it stands as they left it.
 */
export function newForEachVisit(Screen: ComponentType): ComponentType {
  const Content = memo(Screen);
  return function ScreenOfVisits() {
    const visit = useVisit();
    const latest = useFacetUnwrap(useFacetMap((current) => current?.id ?? NO_VALUE, [], [visit]));
    // the first one begins only once the screen has been mounted
    const id = latest === NO_VALUE ? 0 : latest;
    return (
      <OneVisit key={id} id={id} visit={visit}>
        <Content />
      </OneVisit>
    );
  };
}

interface OneVisitProps {
  id: number;
  visit: Facet<Visit | undefined>;
  children: React.ReactNode;
}

/** What belongs to an earlier visit learns nothing of the next one before it goes. */
function OneVisit({ id, visit, children }: OneVisitProps) {
  const own = useFacetMap((current) => (current?.id === id ? current : undefined), [id], [visit]);
  return (
    <VisitContext value={own}>
      <RouteStateProvider value={useFacetMap((current) => current !== undefined, [], [own])}>
        {children}
      </RouteStateProvider>
    </VisitContext>
  );
}
