import { ScrollView, type ScrollViewProps } from '../../focus/controls/scrollView';
import { DeferredMount, useIsDeferring, useIsPaused } from '../../runtime/facets/deferredMount';
import { useFacetMap, useFacetWrap } from '../../runtime/facets/hooks';
import type { Facet } from '../../runtime/facets/values';
import { WhenValue } from '../../runtime/facets/whenValue';

/** A scroll view with its spinner until the rows inside it have been mounted. */
export function ListScrollView({ loading = false, ...props }: ScrollViewProps) {
  const isPaused = useIsPaused();
  const isLoading = useFacetMap(
    (isWaiting, isDeferring) => isWaiting || isDeferring || isPaused,
    [isPaused],
    [useFacetWrap(loading), useIsDeferring()],
  );
  return <ScrollView {...props} loading={isLoading} />;
}

/** Ends the spinner of a list that has its data, also where no row defers its mounting. */
export const SpinnerEnd = ({ data }: { data: Facet<unknown> }) => (
  <WhenValue facet={data}>
    <DeferredMount />
  </WhenValue>
);
