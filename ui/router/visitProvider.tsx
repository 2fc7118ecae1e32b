import { type PropsWithChildren, useContext, useRef } from 'react';
import { useFacetLayoutEffect, useFacetState } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { type RouteMatch, type RouteParams, RouterHistoryContext } from '#runtime/services/routing';
import { OccasionContext, type Visit, VisitContext } from '#runtime/services/visit';

/** What in a query only says where on the screen to go. */
const placesOnScreen = ['page', 'alias', 'nodeId'];

/** What a location is about, which neither another tab or page nor the control to be focused changes. */
function subjectOf(params: RouteParams, search: string): string {
  const query = new URLSearchParams(search);
  for (const place of placesOnScreen) query.delete(place);
  return JSON.stringify([{ ...params, tab: undefined }, query.toString()]);
}

/** Tells the screen of a route of each visit. */
export function VisitProvider({ match, children }: PropsWithChildren<{ match: Facet<RouteMatch | false> }>) {
  const [visit, setVisit] = useFacetState<Visit | undefined>(undefined);
  const [occasion, setOccasion] = useFacetState<string>(NO_VALUE);
  const last = useRef({ id: -1, arrival: -1, isStepBack: false, subject: '' });
  useFacetLayoutEffect(
    (current, { action, list }) => {
      const isHere = visit.get() !== undefined;
      if (!current) {
        // a step back drops the screen: what an earlier place in the history shows is another one
        if (isHere && action === 'POP') last.current.subject = '';
        setVisit(undefined);
        return;
      }
      const { params } = current;
      const search = list.at(-1)?.search ?? '';
      const subject = subjectOf(params, search);
      const isSame = subject === last.current.subject;
      if (isSame && isHere) return;
      const isReturn = isSame && action === 'POP';
      const id = last.current.id + (isReturn ? 0 : 1);
      const arrival = last.current.arrival + (isReturn || isHere ? 0 : 1);
      const isStepBack = isReturn ? last.current.isStepBack : action === 'POP';
      last.current = { id, arrival, isStepBack, subject };
      // a path that is replaced under its screen is the screen's doing, such as when the template in it has been applied
      const isReplaced = isHere && action !== 'PUSH' && action !== 'POP';
      // before the visit, which may begin with a dialog
      if (!isReturn && !isReplaced) setOccasion(`${id}`);
      setVisit({ id, arrival, isStepBack, params, query: new URLSearchParams(search) });
    },
    [visit, setVisit, setOccasion],
    [match, useContext(RouterHistoryContext)],
  );
  return (
    <OccasionContext value={occasion}>
      <VisitContext value={visit}>{children}</VisitContext>
    </OccasionContext>
  );
}
