import type { ReactNode } from 'react';
import { ItemList } from '#primitives/listedItem';
import { Map } from '#runtime/facets/components';
import { MountInTurn } from '#runtime/facets/deferredMount';
import { useFacetMemo } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import './itemBlocks.css';

const BLOCK_LENGTH = 20;

const cutIntoBlocks = <T,>(items: readonly T[]): T[][] =>
  Array.from({ length: Math.ceil(items.length / BLOCK_LENGTH) }, (_, index) =>
    items.slice(index * BLOCK_LENGTH, (index + 1) * BLOCK_LENGTH),
  );

interface ItemBlocksProps<T> {
  array: Facet<readonly T[]>;
  children: (item: Facet<T>, index: number) => ReactNode;
}

/**
 * The items of a list in blocks, of which all but the first wait for their turn: a change in one block neither
 * renders nor lays out the items of the others.
 */
export function ItemBlocks<T>({ array, children }: ItemBlocksProps<T>) {
  const blocks = useFacetMemo((items) => cutIntoBlocks(items), [], [array]);
  return (
    <ItemList>
      <Map array={blocks}>
        {(block, blockIndex) => (
          <fast-div className="item-block">
            <MountInTurn isFirst={blockIndex === 0}>
              <Map array={block}>{(item, index) => children(item, blockIndex * BLOCK_LENGTH + index)}</Map>
            </MountInTurn>
          </fast-div>
        )}
      </Map>
    </ItemList>
  );
}
