import type { PropsWithChildren } from 'react';
import { ScrollView, type ScrollViewProps } from '../../primitives/scrollView';
import { Mount, WhenValue } from '../../runtime/facets/components';
import { DeferredMount, useIsDeferring, useIsPaused } from '../../runtime/facets/deferredMount';
import { type FacetOr, useFacetMap, useFacetWrap } from '../../runtime/facets/hooks';
import type { Facet } from '../../runtime/facets/values';

/** True until all that a scroll view holds has been mounted, and while its owner is loading. */
export function useIsListLoading(loading: FacetOr<boolean> = false): Facet<boolean> {
  const isPaused = useIsPaused();
  return useFacetMap(
    (isWaiting, isDeferring) => isWaiting || isDeferring || isPaused,
    [isPaused],
    [useFacetWrap(loading), useIsDeferring()],
  );
}

/** A scroll view with its spinner until the rows inside it have been mounted. */
export const ListScrollView = ({ loading, ...props }: ScrollViewProps) => (
  <ScrollView {...props} loading={useIsListLoading(loading)} />
);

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
