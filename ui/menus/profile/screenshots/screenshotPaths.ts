/*
 * Builds the paths of the two details pages and reads the showcase's query back into an object.
 * The writer and the reader of that query must agree on its three parameter names.
 */
import { path } from '#router/routePatterns';
import { PlayerRelation } from '#runtime/catalogue/enums';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useSearchParams } from '#runtime/services/routing';
import type { ScreenshotFilter } from './screenshotGroups';
import type { ScreenshotSortOrder } from './screenshotPage';

/** A screenshot of the player's own, among those that the gallery shows. */
export const screenshotDetailsPath = (id: string, sort: ScreenshotSortOrder, filter: ScreenshotFilter) =>
  path`/screenshot-details/${id}?sort=${sort}&filter=${filter}`;

/** The player whose showcase is open. */
export interface ShowcaseQuery {
  zuid: string;
  playerName: string;
  relation: PlayerRelation;
}

/**
 * A plain template encodes nothing, so the two texts are encoded here; the relation is a number
 * and needs no encoding.
 */
export const showcaseQuery = ({ zuid, playerName, relation }: ShowcaseQuery): string =>
  `zuid=${encodeURIComponent(zuid)}&playerName=${encodeURIComponent(playerName)}&relation=${relation}`;

/**
 * The query is added outside the path tag, as it is already encoded and its separators must stay
 * as they are.
 */
export const showcaseDetailsPath = (id: string, query: ShowcaseQuery): string =>
  path`/showcase-details/${id}?` + showcaseQuery(query);

/**
 * Without a relation in the path the showcase counts as the player's own; the texts fall back to
 * empty ones.
 */
export const useShowcaseQuery = (): Facet<ShowcaseQuery> =>
  useFacetMap(
    (params) => ({
      zuid: params.get('zuid') ?? '',
      playerName: params.get('playerName') ?? '',
      relation: Number(params.get('relation') ?? PlayerRelation.Self),
    }),
    [],
    [useSearchParams()],
  );
