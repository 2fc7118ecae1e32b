import { decodePathValue } from '#router/routePatterns';
import { playerShowcasedGalleryFacet } from '#runtime/catalogue/progress';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouteParams, useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { ScreenshotDetailsLayout } from '../details/screenshotDetailsLayout';
import { useScreenshotNarrationSuffix } from '../details/screenshotNarrationSuffix';
import { showcaseDetailsPath, useShowcaseQuery } from '../screenshotPaths';
import { listShowcase, usePlayerShowcase } from './showcase';

/** One of the screenshots that another player shows; the first one, if the path names none of them. */
export function ShowcaseDetailsRoute() {
  const { t } = useTranslation('ShowcaseDetailsRoute');
  const { replace } = useRouterApi();
  const query = useShowcaseQuery();
  const list = useFacetMap(listShowcase, [], [usePlayerShowcase()]);
  const index = useFacetMap(
    (screenshots, { id = '' }) => {
      const place = screenshots.findIndex((each) => each.id === decodePathValue(id));
      return place < 0 && screenshots.length > 0 ? 0 : place;
    },
    [],
    [list, useRouteParams()],
  );
  const screenshot = useFacetMap((screenshots, place) => screenshots[place], [], [list, index]);
  return (
    <ScreenshotDetailsLayout
      title={useFacetMap(({ playerName }) => t('.title', [playerName]), [t], [query])}
      variant="view"
      screenshot={screenshot}
      index={index}
      length={useFacetMap(({ length }) => length, [], [list])}
      screenshotNarrationSuffix={useScreenshotNarrationSuffix(screenshot)}
      onGoToIndex={useFacetCallback(
        ({ loadShowcasedScreenshot }, screenshots, player) =>
          (place: number) => {
            const next = screenshots[place];
            if (!next) return;
            if (next.showcased) loadShowcasedScreenshot(next.id);
            replace(showcaseDetailsPath(next.id, player));
          },
        [replace],
        [useSharedFacet(playerShowcasedGalleryFacet), list, query],
      )}
    />
  );
}
