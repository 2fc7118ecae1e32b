/*
 * Shows the post that the comments belong to, either as an event, whose text and picture are
 * looked up by its id, or as a story with its own author, body and image. CommentedPost derives a
 * facet that holds a value just for a loaded event and chooses the view by it. A missing post or
 * an event that is not loaded yet falls to the story view, which puts empty strings in place of
 * absent fields.
 */
import { SideStoryPostContainer, StoryPostContainerType } from '#menus/shared/sideStoryPostContainer';
import { type StoryPost, velkorsStoriesPlayersFacet } from '#runtime/catalogue/velkorStories';
import { Mount, With } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { useEventText } from '../events/eventText';
import { getVelkorEventImage, getVelkorEventTreatmentSize, isVelkorEvent } from '../events/velkorEvents';
import { mediumEventPlayerCaps } from '../events/velkorEventText';
import { useStoryAuthor } from '../posts/storyAuthor';
import { findStoryPlayer } from '../storyPlayers';

/** How the picture of an event is shown. */
function containerTypeOf(eventId: string): StoryPostContainerType {
  // Other ids are ruled out first, so the size is looked up for Velkor events alone.
  if (!isVelkorEvent(eventId)) return StoryPostContainerType.STORY;
  return getVelkorEventTreatmentSize(eventId) === 'large'
    ? StoryPostContainerType.LARGE_EVENT
    : StoryPostContainerType.MEDIUM_EVENT;
}

function CommentedEvent({ event }: { event: Facet<StoryPost> }) {
  const { t } = useTranslation('VelkorsStories.CommentsScreen');
  // The body of an event holds its id instead of words to show; text, picture and container type
  // all follow from it.
  const eventId = useFacetMap(({ body }) => body, [], [event]);
  return (
    <SideStoryPostContainer
      sender={t('.velkorEvent')}
      timestamp={useFacetMap(({ timePosted }) => timePosted, [], [event])}
      content={useEventText({
        eventId,
        eventMetadata: useFacetMap(({ eventMetadata }) => eventMetadata, [], [event]),
        players: useFacetMap(
          ({ eventPlayerZuids }, { players }) =>
            eventPlayerZuids.map((zuid) => findStoryPlayer(players, zuid)),
          [],
          [event, useSharedFacet(velkorsStoriesPlayersFacet)],
        ),
        // large ones name nobody
        caps: mediumEventPlayerCaps,
      })}
      image={useFacetMap((id) => getVelkorEventImage(id) ?? '', [], [eventId])}
      containerType={useFacetMap(containerTypeOf, [], [eventId])}
    />
  );
}

function CommentedStory({ story }: { story: Facet<StoryPost | undefined> }) {
  // Hooks cannot be skipped, so while there is no post the author is looked up with an empty zuid.
  const author = useStoryAuthor(useFacetMap((post) => ({ authorZuid: post?.authorZuid ?? '' }), [], [story]));
  return (
    <SideStoryPostContainer
      sender={useFacetMap(({ callsign }) => callsign, [], [author])}
      timestamp={useFacetMap((post) => post?.timePosted ?? '', [], [story])}
      content={useFacetMap((post) => post?.body ?? '', [], [story])}
      image={useFacetMap((post) => post?.image ?? '', [], [story])}
    />
  );
}

interface CommentedPostProps {
  /** None while the loaded part of the feed lacks it. */
  post: Facet<StoryPost | undefined>;
}

/** What the comments are about. */
export function CommentedPost({ post }: CommentedPostProps) {
  // Both flags have to be set: an event with isEventLoaded false maps to undefined, and changes to
  // the event view when the flag turns true.
  const event = useFacetMap(
    (story) => (story?.isEvent && story.isEventLoaded ? story : undefined),
    [],
    [post],
  );
  // Both conditions hang on the same facet, one being the reverse of the other, so the two views
  // are not shown together. CommentedEvent gets the narrowed facet, CommentedStory the full one
  // that may be undefined.
  return (
    <>
      <With data={event}>{(loaded) => <CommentedEvent event={loaded} />}</With>
      <Mount when={useFacetMap((loaded) => loaded === undefined, [], [event])}>
        <CommentedStory story={post} />
      </Mount>
    </>
  );
}
