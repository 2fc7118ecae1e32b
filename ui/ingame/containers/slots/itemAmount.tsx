import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import './itemAmount.css';

/** How many items a stack has; a single one needs no number. */
export function ItemAmount({ amount }: { amount: Facet<number> }) {
  const className = useFacetMap(
    (count) => (count < 2 ? 'item-amount item-amount-hidden' : 'item-amount'),
    [],
    [amount],
  );
  return (
    <fast-div className={className}>
      <fast-text text={useFacetMap((count) => (count === 0 ? '' : String(count)), [], [amount])} />
    </fast-div>
  );
}
