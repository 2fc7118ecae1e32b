import type { PropsWithChildren } from 'react';
import { createFacetContext } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import type { DelegationEventType } from '../enums';

/** Asks the landmarks right below its provider to hand focus out again. */
export interface DelegationEvent {
  /** Milliseconds since the epoch; 0 while nothing has been asked. */
  readonly date: number;
  /** Absent: by the landmark's own rule. */
  readonly event?: DelegationEventType;
  readonly alias?: string;
}

export const DelegationEventContext = createFacetContext<DelegationEvent | undefined>(undefined);

export const DelegationEventProvider = ({
  delegationEvent,
  children,
}: PropsWithChildren<{ delegationEvent: Facet<DelegationEvent | undefined> }>) => (
  <DelegationEventContext value={delegationEvent}>{children}</DelegationEventContext>
);

/** Every value but undefined makes the landmarks below hand focus out again. */
export const RedelegateFocusContext = createFacetContext<unknown>(undefined);
