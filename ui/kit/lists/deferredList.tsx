import type { ReactNode, RefObject } from 'react';
import type { ScrollViewProps } from '../../focus/controls/scrollView';
import { Map, Mount } from '../../runtime/facets/components';
import { DeferredMount, DeferredMountProvider, useIsPaused } from '../../runtime/facets/deferredMount';
import { type FacetOr, useFacetMap, useFacetWrap } from '../../runtime/facets/hooks';
import type { Facet } from '../../runtime/facets/values';
import { ListScrollView, SpinnerEnd } from './listScrollView';

export interface DeferredListItem<T> {
  itemFacet: Facet<T>;
  index: number;
  listLengthFacet: Facet<number>;
}

interface ItemsProps<T> {
  data: FacetOr<readonly T[]>;
  renderItem: (item: DeferredListItem<T>) => ReactNode;
  /** Between the items, and between them and what stands above and below. */
  itemSeparator?: ReactNode;
  emptyMessage?: ReactNode;
}

export interface DeferredListProps<T>
  extends ItemsProps<T>,
    Pick<
      ScrollViewProps,
      | 'loading'
      | 'horizontal'
      | 'gamepadAlias'
      | 'delegateFocusByAlias'
      | 'delegateFocusFromMemory'
      | 'scrollIntoViewAlign'
      | 'scrollIntoViewSpeedFactor'
      | 'padSpinnerVertically'
      | 'renderTracker'
    > {
  header?: ReactNode;
  footer?: ReactNode;
  scrollViewRef?: RefObject<HTMLElement | null> | undefined;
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
  return (
    <DeferredMountProvider>
      <DeferredListScrollView {...scrollView} innerRef={scrollViewRef}>
        {header && (
          <>
            {header}
            {itemSeparator}
          </>
        )}
        <Items
          data={data}
          renderItem={renderItem}
          itemSeparator={itemSeparator}
          emptyMessage={emptyMessage}
        />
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

function Items<T>({ data, renderItem, itemSeparator, emptyMessage }: ItemsProps<T>) {
  const items = useFacetWrap(data);
  const listLengthFacet = useFacetMap(({ length }) => length, [], [items]);
  const isEmpty = useFacetMap((length) => length === 0, [], [listLengthFacet]);
  if (useIsPaused()) return null;
  return (
    <>
      <Map array={items}>
        {(itemFacet, index) => (
          <>
            {index > 0 && itemSeparator}
            {renderItem({ itemFacet, index, listLengthFacet })}
          </>
        )}
      </Map>
      <Mount when={isEmpty}>
        <DeferredMount>{emptyMessage}</DeferredMount>
      </Mount>
      <SpinnerEnd data={items} />
    </>
  );
}
