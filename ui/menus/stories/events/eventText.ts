/*
 * Builds the sentence shown for an event and the longer text that is read aloud. The card calls
 * useEventText first and hands the result to useEventNarration, so that what is heard contains
 * what is seen. Both return facets that follow the event and the language.
 */
import type { StoryPlayer } from '#runtime/catalogue/velkorStories';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useIsNarrowWindowFacet } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import type { EventPostProps } from './eventPost';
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
  // The width of the window chooses the cap: with caps of 5 and 1, a narrow window passes 1 as
  // maxDisplayedPlayers. Since caps is a dependency, callers should pass a constant object and not
  // build one per render.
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

/** What is read of an event; each kind has an end of its own. */
export function useEventNarration(
  { storyFeedElementCount, timePostedNarration }: EventPostProps,
  text: Facet<string>,
  end: Facet<string>,
): Facet<string> {
  const { t } = useTranslation('VelkorsStories.feedEvent');
  // The values after the count are read in the order of the facet list: time, text, end.
  // Reordering that list changes what is heard.
  return useFacetMap(
    (elementCount, ...rest) =>
      joinWithPauses([
        t('.title'),
        t('.narration.textblock'),
        t('.enumeration', ['1', `${elementCount}`]),
        ...rest,
      ]),
    [t],
    [storyFeedElementCount, timePostedNarration, text, end],
  );
}
