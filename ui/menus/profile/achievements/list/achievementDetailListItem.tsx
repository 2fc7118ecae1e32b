/*
 * Joins a list row to the router, so that a click opens the page of the achievement the row holds
 * at that time.
 */
import { path } from '#router/routePatterns';
import type { Achievement } from '#runtime/catalogue/progress';
import { type FacetOr, useFacetCallback } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { AchievementListItem } from './achievementListItem';

interface AchievementDetailListItemProps {
  item: Facet<Achievement>;
  /** From 0. */
  index: FacetOr<number>;
  listLength: Facet<number>;
  gamepadAlias?: string;
  disabled?: Facet<boolean>;
}

/** A row that opens the achievement's own page. */
export function AchievementDetailListItem(row: AchievementDetailListItemProps) {
  const { push } = useRouterApi();
  // The row's item can change while the row stays mounted, so the id is taken from the facet and
  // not fixed at the first render.
  const open = useFacetCallback(
    ({ id }) =>
      () =>
        push(path`/achievement-detail/${id}`),
    [push],
    [row.item],
  );
  return <AchievementListItem {...row} onClick={open} />;
}
