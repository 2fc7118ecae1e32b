/*
 * Finds the screenshot that the address names within the list the gallery showed, and hands it to
 * the layout together with its place. The search parameters give order and group, these give the
 * list, and the id gives the index in it. Turning the page only changes the address, from which
 * everything is then worked out again.
 */
import { decodePathValue } from '#router/routePatterns';
import { screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouteParams, useRouterApi, useSearchParams } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useVisitEffect } from '#runtime/services/visit';
import { ScreenshotFilter, useScreenshotGroups } from '../screenshotGroups';
import { ScreenshotSortOrder, useScreenshotPage } from '../screenshotPage';
import { screenshotDetailsPath } from '../screenshotPaths';
import { ScreenshotDetailsLayout } from './screenshotDetailsLayout';
import { useScreenshotNarrationSuffix } from './screenshotNarrationSuffix';

const { NewestFirst, OldestFirst } = ScreenshotSortOrder;

/** The order and the group in which the gallery showed the screenshot; without both, all from the newest on. */
function useListChoice() {
  // The two count only together: with '?sort=1' alone, the order is ignored as well and the
  // default list is used.
  const choice = useFacetMap(
    (search) =>
      search.has('sort') && search.has('filter')
        ? { sort: Number(search.get('sort')), filter: Number(search.get('filter')) }
        : { sort: NewestFirst, filter: ScreenshotFilter.ShowAll },
    [],
    [useSearchParams()],
  );
  // Whatever isn't the number of `NewestFirst` is taken as `OldestFirst`, so the list gets one of
  // the two orders.
  return {
    sortOrder: useFacetMap(({ sort }) => (sort === NewestFirst ? NewestFirst : OldestFirst), [], [choice]),
    filter: useFacetMap(({ filter }): ScreenshotFilter => filter, [], [choice]),
  };
}

/** One of the player's own screenshots. */
export function ScreenshotDetailsRoute() {
  const { t } = useTranslation('ScreenshotDetailsRoute');
  const { goBack, replace } = useRouterApi();
  const { sortOrder, filter } = useListChoice();
  const list = useScreenshotPage(useScreenshotGroups(), sortOrder, filter);
  // -1 if the list doesn't hold the id, for instance before it is filled. The lookup below then
  // gives undefined, which the layout shows as loading.
  const index = useFacetMap(
    ({ fullData }, { id = '' }) => fullData.findIndex((each) => each.id === decodePathValue(id)),
    [],
    [list, useRouteParams()],
  );
  const screenshot = useFacetMap(({ fullData }, place) => fullData[place], [], [list, index]);
  // Leaves once the gallery is known to be empty. A count of 0 during counting is no reason to go,
  // or the screen could close before the number has arrived.
  useVisitEffect(
    (_visit, { count, isLoadingCount }) => {
      if (count <= 0 && !isLoadingCount) goBack();
    },
    [goBack],
    [useSharedFacet(screenshotGalleryFacet)],
  );
  return (
    <ScreenshotDetailsLayout
      title={t('.title')}
      variant="manage"
      screenshot={screenshot}
      index={index}
      length={useFacetMap(({ fullData }) => fullData.length, [], [list])}
      screenshotNarrationSuffix={useScreenshotNarrationSuffix(screenshot)}
      onGoToIndex={useFacetCallback(
        ({ fullData }, sort, group) =>
          (place: number) => {
            // Before the first or after the last place there is no entry, and the page stays.
            // Otherwise the address is replaced, so going back leads to the gallery and not
            // through the pages turned; order and group go along to keep the list the same.
            const next = fullData[place];
            if (next) replace(screenshotDetailsPath(next.id, sort, group));
          },
        [replace],
        [list, sortOrder, filter],
      )}
    />
  );
}
