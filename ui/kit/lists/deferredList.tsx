/*
 * Renders the items of a list through ItemBlocks in a scroll view, with header, footer, separators
 * and a message for the empty list around them. The data becomes one facet, from which both the
 * blocks and the shared length derive. The remaining props go to the scroll view unchanged.
 */
import type { ReactNode, RefObject } from 'react';
import type { ScrollViewProps } from '#primitives/scrollView';
import { DeferredMountProvider } from '#runtime/facets/deferredMount';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { ItemBlocks } from './itemBlocks';
import { EmptyMessage, ListRows, ListScrollView } from './listScrollView';

export interface DeferredListItem<T> {
  /**
   * Belongs to a place in the list rather than to one item: after a change of the data it may
   * deliver another item, so read it when needed instead of keeping its value.
   */
  itemFacet: Facet<T>;
  index: number;
  /**
   * The same facet for all items of the list.
   */
  listLengthFacet: Facet<number>;
}

interface DeferredListProps<T>
  extends Pick<
    ScrollViewProps,
    | 'loading'
    | 'horizontal'
    | 'gamepadAlias'
    | 'delegateFocusByAlias'
    | 'delegateFocusFromMemory'
    | 'focusableWhenEmpty'
    | 'scrollIntoViewAlign'
    | 'scrollIntoViewSpeedFactor'
    | 'padSpinnerVertically'
    | 'renderTracker'
  > {
  data: FacetOr<readonly T[]>;
  renderItem: (item: DeferredListItem<T>) => ReactNode;
  /** Between the items, and between them and what stands above and below. */
  itemSeparator?: ReactNode;
  emptyMessage?: ReactNode;
  header?: ReactNode;
  footer?: ReactNode;
  scrollViewRef?: RefObject<HTMLElement | null>;
}

export const DeferredListScrollView = ListScrollView;

/** A list that mounts all its items, a few in each frame. */
export function DeferredList<T>({
  data,
  renderItem,
  itemSeparator,
  emptyMessage,
  header,
  footer,
  scrollViewRef,
  ...scrollView
}: DeferredListProps<T>) {
  const items = useFacetWrap(data);
  const listLengthFacet = useFacetMap(({ length }) => length, [], [items]);
  // Header and footer each bring their own separator, and each item from the second on has one
  // before it. With "|" between them, a and b give header|a|b|footer. An empty list keeps the
  // outer two, so the message stands between them.
  return (
    <DeferredMountProvider>
      <DeferredListScrollView {...scrollView} innerRef={scrollViewRef}>
        {header && (
          <>
            {header}
            {itemSeparator}
          </>
        )}
        <ListRows data={items}>
          <ItemBlocks array={items}>
            {(itemFacet, index) => (
              <>
                {index > 0 && itemSeparator}
                {renderItem({ itemFacet, index, listLengthFacet })}
              </>
            )}
          </ItemBlocks>
          <EmptyMessage listLength={listLengthFacet}>{emptyMessage}</EmptyMessage>
        </ListRows>
        {footer && (
          <>
            {itemSeparator}
            {footer}
          </>
        )}
      </DeferredListScrollView>
    </DeferredMountProvider>
  );
}
