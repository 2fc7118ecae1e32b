import { type ComponentType, memo, useRef, useState } from 'react';
import { velkorIdIn } from '#menus/shared/routeVelkorId';
import { newForEachVisit } from '#router/newForEachVisit';
import { path } from '#router/routePatterns';
import { useFacetMap } from '#runtime/facets/hooks';
import { type RouteParams, useRouteParams, useRouterApi } from '#runtime/services/routing';
import { useVisitEffect } from '#runtime/services/visit';
import { lastPreparation, type Preparation } from './preparation';

interface StoriesScreenOptions {
  entryTab?(params: RouteParams): string;
  /** For a path that names the Velkor in its own way. */
  idIn?(params: RouteParams): string;
}

/**
 * For a screen about the stories of a Velkor: it is new for each visit. When a link or a step back leads here and the
 * game doesn't hold those stories, the screen would show and change another Velkor's. So it gives way: to the entry,
 * which prepares them and leads to what `entryTab` names, or else to the screen before.
 */
export function storiesScreen(
  Screen: ComponentType,
  { entryTab, idIn = velkorIdIn }: StoriesScreenOptions = {},
): ComponentType {
  const Content = memo(Screen);
  const isOfAnother = (last: Preparation | undefined, velkorId: string): boolean =>
    velkorId !== '' && (last ? last.velkorId !== velkorId : entryTab !== undefined);
  return newForEachVisit(() => {
    const { goBack, replace } = useRouterApi();
    const isOther = useFacetMap(
      (last, params) => isOfAnother(last, idIn(params)),
      [],
      [lastPreparation, useRouteParams()],
    );
    const [isLost] = useState(() => isOther.get() === true);
    const ours = useRef<Preparation>(undefined);
    useVisitEffect(
      ({ params, query }, last) => {
        const velkorId = idIn(params);
        ours.current ??= last;
        if (last === ours.current && !isOfAnother(last, velkorId)) return;
        if (entryTab)
          replace(
            path`/velkors-story-entry-route/${entryTab(params)}/${velkorId}?page=${query.get('page') ?? 1}`,
          );
        else goBack();
      },
      [goBack, replace],
      [lastPreparation],
    );
    return isLost ? null : <Content />;
  });
}
