import { type ComponentType, memo, type PropsWithChildren } from 'react';
import { useFacetMap, useFacetMemo, useFacetUnwrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { OccasionContext, useVisit, type Visit, VisitContext } from '#runtime/services/visit';
import { RouteStateProvider } from './routeState';

type KeyOf = (visit: Visit) => string;

const keyOfVisit: KeyOf = ({ id }) => `${id}`;

/**
 * For a screen that begins anew, with all that it holds, each time the player comes to it or to another thing on it.
 * On the way back it stands as they left it. Name the `parameter` that tells one thing from another if the path or its
 * query says more, such as which tab of a tab is open.
 */
export function newForEachVisit(Screen: ComponentType, parameter?: string): ComponentType {
  const Content = memo(Screen);
  const keyOf: KeyOf = parameter ? ({ arrival, params }) => `${arrival} ${params[parameter]}` : keyOfVisit;
  return function ScreenOfVisits() {
    const visit = useVisit();
    const occasion = useFacetMemo((current) => (current ? keyOf(current) : NO_VALUE), [], [visit]);
    const key = useFacetUnwrap(occasion);
    // the first visit begins once the screen has been mounted
    if (key === NO_VALUE) return null;
    return (
      <OccasionContext value={occasion}>
        <OwnVisits key={key} ownKey={key} keyOf={keyOf} visit={visit}>
          <Content />
        </OwnVisits>
      </OccasionContext>
    );
  };
}

interface OwnVisitsProps {
  ownKey: string;
  keyOf: KeyOf;
  visit: Facet<Visit | undefined>;
}

/** What belongs to an earlier visit learns nothing of the next one before it goes. */
function OwnVisits({ ownKey, keyOf, visit, children }: PropsWithChildren<OwnVisitsProps>) {
  const own = useFacetMap(
    (current) => (current && keyOf(current) === ownKey ? current : undefined),
    [keyOf, ownKey],
    [visit],
  );
  return (
    <VisitContext value={own}>
      <RouteStateProvider value={useFacetMap((current) => current !== undefined, [], [own])}>
        {children}
      </RouteStateProvider>
    </VisitContext>
  );
}
