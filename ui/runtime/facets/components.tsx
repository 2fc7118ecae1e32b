import { type PropsWithChildren, type ReactNode, useRef } from 'react';
import { type FacetOr, useFacetMap, useFacetMemo, useFacetUnwrap } from './hooks';
import { type Facet, NO_VALUE } from './values';

interface MountProps {
  when: FacetOr<boolean>;
  condition?: boolean;
  children?: ReactNode;
}

export function Mount({ when, condition = true, children }: MountProps): ReactNode {
  return useFacetUnwrap(when) === condition ? children : null;
}

/** Makes what is inside it when the condition first holds, and keeps it from then on. */
export function KeptMount({ from, children }: PropsWithChildren<{ from: FacetOr<boolean> }>): ReactNode {
  const holds = useFacetUnwrap(from) === true;
  const hasHeld = useRef(holds);
  hasHeld.current ||= holds;
  return hasHeld.current && children;
}

/** Draws nothing until the facet has a value; later values don't render it again. */
export function WhenValue({ data, children }: { data: Facet<unknown>; children?: ReactNode }) {
  const hasValue = useFacetUnwrap(useFacetMap(() => true, [], [data]));
  return hasValue === true ? children : null;
}

/** Draws what `children` makes of the facet's value, again on each new one; nothing without a value. */
export function UnwrapFacet<T>({ data, children }: { data: Facet<T>; children: (value: T) => ReactNode }) {
  const value = useFacetUnwrap(data);
  return value === NO_VALUE ? null : children(value as T);
}

const isPresent = <T,>(value: T): value is T & {} => value !== null && value !== undefined;

interface WithProps<T> {
  data: Facet<T>;
  children: (data: Facet<NonNullable<T>>) => ReactNode;
}

/** Draws its children while the value is not empty; they never see an empty one. */
export function With<T>({ data, children }: WithProps<T>): ReactNode {
  const present = useFacetUnwrap(useFacetMap(isPresent, [], [data]));
  const value = useFacetMemo((current) => (isPresent(current) ? current : NO_VALUE), [], [data]);
  return present === true ? children(value as Facet<NonNullable<T>>) : null;
}

interface MapProps<T> {
  array: Facet<readonly T[]>;
  children: (item: Facet<T>, index: number, length: number) => ReactNode;
}

/** One child for each place in the list: a changed item reaches its child without a render. */
export function Map<T>({ array, children }: MapProps<T>): ReactNode {
  const length = useFacetUnwrap(useFacetMap((items) => items.length, [], [array]));
  if (length === NO_VALUE) return null;
  return Array.from({ length }, (_, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a child belongs to its place, not to its item
    <MapItem key={index} array={array} index={index} length={length}>
      {children}
    </MapItem>
  ));
}

function MapItem<T>({
  array,
  index,
  length,
  children,
}: MapProps<T> & { index: number; length: number }): ReactNode {
  const item = useFacetMap(
    (items) => (index < items.length ? (items[index] as T) : NO_VALUE),
    [index],
    [array],
  );
  return children(item, index, length);
}
