import { useRef } from 'react';
import type { LocalWorld } from '#runtime/catalogue/localWorlds';
import { nextFrame } from '#runtime/facets/frames';
import {
  useFacetCallback,
  useFacetEffect,
  useFacetMap,
  useFacetMemo,
  useFacetState,
} from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi, useSearchParams } from '#runtime/services/routing';
import { useVisitEffect } from '#runtime/services/visit';
import type { ListedNetworkWorld } from '../worlds/worldTags';
import { countWorldPages, cutWorldPage } from './paging';

export interface ListedWorlds {
  lastPlayedWorld: Facet<LocalWorld | null>;
  /** The others on this device. */
  localWorlds: Facet<readonly LocalWorld[]>;
  lanAndFriendWorlds: Facet<readonly ListedNetworkWorld[]>;
}

interface PageOptions {
  /** Called for each page that is shown. */
  onPagination(): void;
  /** Called instead of letting the focus go with the worlds of the last page. */
  focusFirstWorld(): void;
}

/** The page that the path asks for, at most the last one. */
function useCurrentPage(totalPages: Facet<number>, { onPagination, focusFirstWorld }: PageOptions) {
  const { replace } = useRouterApi();
  const [chosenPage, setChosenPage] = useFacetState(1);
  const currentPage = useFacetMap((page, total) => Math.min(page, total), [], [chosenPage, totalPages]);
  const requestedPage = useFacetMap((query) => Number(query.get('page')), [], [useSearchParams()]);
  useFacetEffect(
    (page) => {
      if (Number.isInteger(page) && page > 0) setChosenPage(page);
    },
    [setChosenPage],
    [requestedPage],
  );
  // not behind another screen: the path keeps the page, and there may be as many again when the player comes back
  useVisitEffect(
    (_visit, page, total) => {
      if (page <= total) return;
      setChosenPage(total);
      replace('/play/all');
    },
    [setChosenPage, replace],
    [chosenPage, totalPages],
  );

  const isFocusDue = useRef(false);
  const shownPage = useRef(0);
  const tellPage = useLatestCallback((page: number) => {
    if (shownPage.current) onPagination();
    shownPage.current = page;
    if (isFocusDue.current) nextFrame(focusFirstWorld);
    isFocusDue.current = false;
  });
  useFacetEffect(tellPage, [tellPage], [currentPage]);

  const changeWorldGridPage = useFacetCallback(
    (current) => (page: number) => {
      if (page === current) return;
      isFocusDue.current = true;
      replace(`/play/all/?page=${page}`);
    },
    [replace],
    [currentPage],
  );
  return { currentPage, changeWorldGridPage };
}

interface PaginationOptions extends ListedWorlds, PageOptions {
  /** How many places the world played last takes. */
  heroItemSlots: 1 | 2;
}

/** The worlds of the current page. */
export function useWorldPagination({
  lastPlayedWorld,
  localWorlds,
  lanAndFriendWorlds,
  heroItemSlots,
  ...options
}: PaginationOptions) {
  const heroSlots = useFacetMap((hero) => (hero ? heroItemSlots : 0), [heroItemSlots], [lastPlayedWorld]);
  const totalPages = useFacetMap(
    (slots, local, others) => countWorldPages(local.length + others.length, slots),
    [],
    [heroSlots, localWorlds, lanAndFriendWorlds],
  );
  const { currentPage, changeWorldGridPage } = useCurrentPage(totalPages, options);
  const shown = useFacetMemo(
    cutWorldPage<ListedNetworkWorld, LocalWorld>,
    [],
    [currentPage, heroSlots, lanAndFriendWorlds, localWorlds],
  );
  return {
    totalPages,
    currentPage,
    changeWorldGridPage,
    /** The world played last, alone; only the first page has it. */
    hero: useFacetMap(
      (page, world) => (page === 1 && world ? [world] : []),
      [],
      [currentPage, lastPlayedWorld],
    ),
    currentLanAndFriendWorldData: useFacetMap((page) => page.currentLanAndFriendWorldData, [], [shown]),
    currentLocalWorldData: useFacetMap((page) => page.currentLocalWorldData, [], [shown]),
    lanWorldIndexOffset: useFacetMap((page) => page.lanWorldIndexOffset, [], [shown]),
    localWorldIndexOffset: useFacetMap((page) => page.localWorldIndexOffset, [], [shown]),
  };
}
