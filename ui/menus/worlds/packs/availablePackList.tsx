/*
 * Draws a list of packs that can be activated, with a message in its place while there are none.
 * The caller supplies the packs, the texts and the alias, so own packs, subscription packs and
 * behavior packs share it.
 */
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import type { Pack } from '#runtime/catalogue/templatesAndPacks';
import { Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import type { PackListName } from './packKinds';
import { PackList } from './rows/packList';
import { PackListItem } from './rows/packListItem';
import { useLength } from './worldPackLists';

interface AvailablePackListProps {
  packs: Facet<readonly Pack[]>;
  listName: PackListName;
  /** Lets the rows tell their places. */
  listLength?: Facet<number>;
  /**
   * Has to match the alias that the pack kind holds for the same list, because aliasAfterAction
   * can send the focus there once the last pack has gone.
   */
  emptyAlias: string;
  emptyTitle: FacetOr<string>;
  emptyText: FacetOr<string>;
}

/** Packs that the player can activate. */
export const AvailablePackList = ({
  packs,
  listName,
  listLength,
  emptyAlias,
  emptyTitle,
  emptyText,
}: AvailablePackListProps) => (
  <>
    <Mount when={useFacetMap((length) => length === 0, [], [useLength(packs)])}>
      <EmptyStateMessage gamepadAlias={emptyAlias} title={emptyTitle} text={emptyText} />
    </Mount>
    <PackList packs={packs}>
      {(row) => <PackListItem {...row} listName={listName} listLength={listLength} />}
    </PackList>
  </>
);
