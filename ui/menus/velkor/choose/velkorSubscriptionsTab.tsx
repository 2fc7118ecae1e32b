/*
 * Fills the shared choice list with the player's unpaired Velkor worlds and starts a preview
 * Velkor from the one that is clicked. A click goes through `createVelkor`, which first asks
 * whether a creation is running, then gives the game its order and only then tells the owner of
 * the tab.
 */
import type { DeferredListItem } from '#kit/lists/deferredList';
import { ownedUnpairedVelkorWorldsSelector } from '#runtime/catalogue/selectors';
import { unpairedVelkorsListFacet, type VelkorWorld } from '#runtime/catalogue/velkors';
import { createPreviewVelkorFacet } from '#runtime/catalogue/velkorWorlds';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { ChooseVelkorListItem } from './chooseVelkorListItem';
import { isRunning } from './previewVelkorCreation';
import { VelkorChoiceList } from './velkorChoiceList';

interface VelkorSubscriptionsTabProps {
  /**
   * Called once the order has been given, not when the Velkor is finished; a click that is ignored
   * doesn't reach it.
   */
  onItemClick(): void;
}

/** The subscriptions that a new preview Velkor can be made from. */
export const VelkorSubscriptionsTab = ({ onItemClick }: VelkorSubscriptionsTabProps) => (
  <VelkorChoiceList
    velkors={useSharedFacet(ownedUnpairedVelkorWorldsSelector)}
    renderItem={(item) => <Subscription {...item} onItemClick={onItemClick} />}
    emptyTitle=".emptyState.noSubscriptionErrorTitle"
    onTryAgain={useFacetCallback(
      (list) => () => list.forceFetchUnpairedVelkorsList(),
      [],
      [useSharedFacet(unpairedVelkorsListFacet)],
    )}
  />
);

/**
 * A component of its own, as each item needs hooks bound to its own facet.
 */
function Subscription({
  itemFacet,
  index,
  listLengthFacet,
  onItemClick,
}: DeferredListItem<VelkorWorld> & VelkorSubscriptionsTabProps) {
  const createVelkor = useFacetCallback(
    ({ id }, preview) =>
      () => {
        // the player may not see yet that the game is at work
        if (isRunning(preview)) return;
        // The command is given the id as text, so 71 goes out as "71".
        preview.createPreviewVelkorFromSubscriptionId(`${id}`);
        onItemClick();
      },
    [onItemClick],
    [itemFacet, useSharedFacet(createPreviewVelkorFacet)],
  );
  return (
    <ChooseVelkorListItem
      velkor={itemFacet}
      index={index}
      maxIndex={listLengthFacet}
      asSubscription
      onItemClick={createVelkor}
    />
  );
}
