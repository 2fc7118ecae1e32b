/*
 * Shows one screenshot out of another player's showcase and lets the viewer step through the rest
 * in slot order. The id in the path is turned into an index in the arranged list, and stepping
 * replaces the path, from which the index follows again. It loads no gallery, so when the game
 * holds that of another player it leaves for a screen that does.
 */
import { useContext } from 'react';
import { decodePathValue } from '#router/routePatterns';
import { playerShowcasedGalleryFacet } from '#runtime/catalogue/progress';
import { useFacetCallback, useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { RouterHistoryContext, useRouteParams, useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useVisitEffect } from '#runtime/services/visit';
import { ownerOf, useRecordOfPlayer } from '../../recordOfPlayer';
import { ScreenshotDetailsLayout } from '../details/screenshotDetailsLayout';
import { useScreenshotNarrationSuffix } from '../details/screenshotNarrationSuffix';
import { showcaseDetailsPath, useShowcaseQuery } from '../screenshotPaths';
import { arrangeShowcase, listShowcase } from './showcase';

/** One of the screenshots that another player shows; the first one, if the path names none of them. */
export function ShowcaseDetailsRoute() {
  const { t } = useTranslation('ShowcaseDetailsRoute');
  const { replace, goBack } = useRouterApi();
  const query = useShowcaseQuery();
  const gallery = useSharedFacet(playerShowcasedGalleryFacet);
  const own = useRecordOfPlayer(
    playerShowcasedGalleryFacet,
    useFacetMap(({ zuid }) => zuid, [], [query]),
  );
  const list = useFacetMemo(
    (current) => listShowcase(arrangeShowcase(current?.screenshots ?? [])),
    [],
    [own],
  );
  // True if this screen was reached by going back or forward in the history.
  const isReturn = useFacetMap(({ action }) => action === 'POP', [], [useContext(RouterHistoryContext)]);
  const index = useFacetMap(
    (screenshots, { id = '' }, isBack) => {
      const place = screenshots.findIndex((each) => each.id === decodePathValue(id));
      // With four screenshots and an unknown id, a pushed screen shows index 0. On a return the
      // index stays -1, which lets the effect below leave, and with an empty list there is nothing
      // to fall back to.
      return place < 0 && screenshots.length > 0 && !isBack ? 0 : place;
    },
    [],
    [list, useRouteParams(), isReturn],
  );
  // Going back is tried first, as a replacement would put a second showcase on top of the one
  // behind. It waits while the list is loading, because an empty list then says nothing about the
  // id. An empty owner causes no replacement.
  useVisitEffect(
    (visit, place, isBack, owner, current) => {
      // the game holds somebody else's, and the screen of all of them loads the right ones: mostly the one behind
      if (place < 0 && isBack && !current?.isLoadingScreenshots) goBack();
      else if (owner !== '' && owner !== visit.query.get('zuid'))
        replace(`/screenshot-showcase?${visit.query}`);
    },
    [goBack, replace],
    [index, isReturn, ownerOf(playerShowcasedGalleryFacet), own],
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
            // An index outside the list is ignored.
            if (!next) return;
            if (next.showcased) loadShowcasedScreenshot(next.id);
            // Replacing keeps a single history entry however many screenshots are looked through,
            // so one step back leaves them all.
            replace(showcaseDetailsPath(next.id, player));
          },
        [replace],
        [gallery, list, query],
      )}
    />
  );
}
