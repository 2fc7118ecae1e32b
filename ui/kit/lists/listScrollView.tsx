import { type PropsWithChildren, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from '#primitives/scrollView';
import { Mount, WhenValue } from '#runtime/facets/components';
import { DeferredMount, useIsDeferring, useIsPaused } from '#runtime/facets/deferredMount';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useReturnToRow } from './returnToRow';

/** True until all that the window shows of a scroll view has been mounted, and while its owner is loading. */
export function useIsListLoading(loading: FacetOr<boolean> = false): Facet<boolean> {
  const isPaused = useIsPaused();
  return useFacetMap(
    (isWaiting, isDeferring) => isWaiting || isDeferring || isPaused,
    [isPaused],
    [useFacetWrap(loading), useIsDeferring()],
  );
}

/** A scroll view with its spinner until the rows that the window shows have been mounted. */
export function ListScrollView({ loading, innerRef, ...props }: ScrollViewProps) {
  const ownRef = useRef<HTMLElement>(null);
  const listRef = innerRef ?? ownRef;
  const isLoading = useIsListLoading(loading);
  useReturnToRow(listRef, props.gamepadAlias, isLoading);
  return <ScrollView {...props} innerRef={listRef} loading={isLoading} />;
}

/** The rows in a `ListScrollView`: none while mounting is paused. */
export function ListRows({ data, children }: PropsWithChildren<{ data: Facet<unknown> }>) {
  if (useIsPaused()) return null;
  return (
    <>
      {children}
      <WhenValue data={data}>
        {/* ends the spinner where no row defers its mounting */}
        <DeferredMount />
      </WhenValue>
    </>
  );
}

/** Shows its children in the place of the rows while there are none. */
export const EmptyMessage = ({ listLength, children }: PropsWithChildren<{ listLength: Facet<number> }>) => (
  <Mount when={useFacetMap((length) => length === 0, [], [listLength])}>
    <DeferredMount>{children}</DeferredMount>
  </Mount>
);
