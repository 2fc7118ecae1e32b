import type { StoryPlayer } from '../../../runtime/catalogue/velkorStories';
import { useFacetMap } from '../../../runtime/facets/hooks';
import type { Facet } from '../../../runtime/facets/values';
import { useIsNarrowWindowFacet } from '../../../runtime/services/scale/breakpoints';
import { useTranslation } from '../../../runtime/services/translation';
import { getVelkorEventText } from './velkorEventText';

interface EventTextParameters {
  eventId: Facet<string>;
  eventMetadata: Facet<string>;
  players: Facet<readonly StoryPlayer[]>;
  /** How many players it names. */
  caps: Readonly<Record<'full' | 'narrow', number>>;
}

/** Tells of an event in a sentence that the window has room for. */
export function useEventText({ eventId, eventMetadata, players, caps }: EventTextParameters): Facet<string> {
  const { t } = useTranslation('VelkorsStories.feedEvent');
  return useFacetMap(
    (id, metadata, playerData, isNarrow) =>
      getVelkorEventText({
        t,
        eventId: id,
        eventMetadata: metadata,
        playerData,
        maxDisplayedPlayers: isNarrow ? caps.narrow : caps.full,
      }),
    [t, caps],
    [eventId, eventMetadata, players, useIsNarrowWindowFacet(70)],
  );
}
