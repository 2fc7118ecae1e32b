/*
 * Flattens the chosen list entry, the name of its owner and the subscriptions into one record,
 * which the parts of the column read through `VelkorDetailsContext`. The record is worked out anew
 * when one of these inputs changes. Without an entry `noVelkor` takes its place, so readers need
 * no check for undefined. Optional values of the entry get their defaults here too, and not in the
 * parts.
 */
import {
  SubscriptionsState,
  type VelkorListEntry,
  type VelkorsSubscriptionsDataData,
  velkorsSubscriptionsDataFacet,
} from '#runtime/catalogue/velkors';
import { createFacetContext, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';

/** What the parts of the column show of the chosen Velkor. */
export interface VelkorDetails {
  isVelkorOwner: boolean;
  expired: boolean;
  closed: boolean;
  /** Never for the owner, whose place is kept. */
  full: boolean;
  maxPlayers: number;
  /**
   * The world's id as a string, fit for routes and telemetry. Code that calls the engine with a
   * number has to convert it back, as `useLeaveVelkor` does.
   */
  velkorId: string;
  velkorName: string;
  /** Empty while the subscriptions are not known. */
  velkorSubscriptionId: string;
  velkorOwnerName: string;
  areStoriesNotificationsEnabled: boolean;
  /**
   * Filled even while the notifications are off; it is for the reader to check
   * `areStoriesNotificationsEnabled` as well.
   */
  storiesUnreadCount: number;
  /**
   * Finished text: how long ago the world was saved, or '-' if no time is known. It is renewed
   * when an input changes, not as time goes by.
   */
  lastPlayed: string;
  slotName: string;
}

/**
 * A single shared object, so each pass without an entry gives the same reference.
 */
const noVelkor: VelkorDetails = {
  isVelkorOwner: false,
  expired: false,
  closed: false,
  full: false,
  maxPlayers: 0,
  velkorId: '',
  velkorName: '',
  velkorSubscriptionId: '',
  velkorOwnerName: '',
  areStoriesNotificationsEnabled: false,
  storiesUnreadCount: 0,
  lastPlayed: '-',
  slotName: '',
};

/**
 * Readers outside a provider get the record without a Velkor.
 */
export const VelkorDetailsContext = createFacetContext(noVelkor);

/** What the player pays for the Velkor with; empty while that is not known. */
export const findSubscriptionId = (
  { state, subscriptions }: VelkorsSubscriptionsDataData,
  velkorId: string,
): string =>
  (state === SubscriptionsState.DONE &&
    subscriptions?.find((subscription) => String(subscription.velkorId) === velkorId)?.subscriptionId) ||
  '';

export function useVelkorDetails(
  entry: Facet<VelkorListEntry | undefined>,
  velkorOwnerName: Facet<string>,
): Facet<VelkorDetails> {
  const { f } = useTranslation('PlayScreen.velkorsTab');
  return useFacetMemo(
    (current, ownerName, subscriptions): VelkorDetails => {
      if (!current) return noVelkor;
      const { isOwner, world, areStoriesNotificationsEnabled, unreadStoryCount } = current;
      // Converted before the search, since `findSubscriptionId` compares strings: a world with the
      // id 42 gives '42' and finds the subscription whose `velkorId` reads '42'.
      const velkorId = String(world.id);
      return {
        isVelkorOwner: isOwner,
        expired: world.expired,
        closed: world.closed,
        full: !isOwner && world.full,
        maxPlayers: world.maxPlayers ?? 0,
        velkorId,
        velkorName: world.velkorName,
        velkorSubscriptionId: findSubscriptionId(subscriptions, velkorId),
        velkorOwnerName: ownerName,
        areStoriesNotificationsEnabled: areStoriesNotificationsEnabled ?? false,
        storiesUnreadCount: unreadStoryCount ?? 0,
        lastPlayed: world.lastSaved ? f.getHowLongAgoAsString(world.lastSaved) : '-',
        slotName: world.slotName,
      };
    },
    [f],
    [entry, velkorOwnerName, useSharedFacet(velkorsSubscriptionsDataFacet)],
  );
}
