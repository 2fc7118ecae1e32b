import { useState } from 'react';
import type { DelegationEvent } from '#focus/engine/delegationEvents';
import { DelegationEventType } from '#focus/enums';
import { useFacetState } from '#runtime/facets/hooks';

/** Lets a screen ask a landmark to hand its focus on; the facet goes to a `DelegationEventProvider` around it. */
export function useDelegateFocus() {
  const [delegationEventFacet, setEvent] = useFacetState<DelegationEvent>({ date: 0 });
  const [delegateFocus] = useState(() => {
    const ask = (event?: DelegationEventType, alias?: string) => setEvent({ date: Date.now(), event, alias });
    return Object.assign(() => ask(), {
      first: () => ask(DelegationEventType.FIRST_CHILD),
      memory: () => ask(DelegationEventType.MEMORY),
      alias: (alias: string) => ask(DelegationEventType.ALIAS, alias),
    });
  });
  return { delegationEventFacet, delegateFocus };
}
