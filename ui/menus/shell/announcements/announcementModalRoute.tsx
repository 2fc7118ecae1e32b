/*
 * Finds the message that the path names among those of the messaging service, and shows it in the
 * design that its template asks for. A layout effect copies the match into local state, which lets
 * the shown message outlast a reload of the list. `Announcement` then checks in turn that the
 * message exists, has a known template and is complete, and shows an error dialog if not.
 */
import type { ComponentProps, ComponentType } from 'react';
import { newForEachVisit } from '#router/newForEachVisit';
import { decodePathValue } from '#router/routePatterns';
import { type Message, MessagingStatus, playermessagingserviceFacet } from '#runtime/catalogue/messages';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetLayoutEffect, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import { useIsRouteActive, useRouteParams } from '#runtime/services/routing';
import { AnnouncementErrorModal } from './announcementErrorModal';
import { type Design, designOf, isComplete } from './announcementRules';
import {
  HeroImageAnnouncement,
  ImageTextAnnouncement,
  ImageThumbnailAnnouncement,
} from './modalAnnouncements';
import { ShowcaseAnnouncement } from './showcaseAnnouncement';
import { TidemarkAnnouncement } from './tidemarkAnnouncement';

/**
 * Typed over every `Design`, so a new design doesn't compile until it has a component here.
 */
const components: Readonly<Record<Design, ComponentType<{ announcement: Message }>>> = {
  imageText: ImageTextAnnouncement,
  imageThumbnail: ImageThumbnailAnnouncement,
  heroImage: HeroImageAnnouncement,
  showcase: ShowcaseAnnouncement,
  tidemark: TidemarkAnnouncement,
};

/** Not while the route is hidden: the game may drop a message that has led elsewhere. */
const AnnouncementError = (props: ComponentProps<typeof AnnouncementErrorModal.Component>) => (
  <Mount when={useIsRouteActive()}>
    <AnnouncementErrorModal.Component {...props} />
  </Mount>
);

/**
 * The order matters: the template has to be mapped to a design before completeness can be checked
 * against it.
 */
function Announcement({ message }: { message: Message | undefined }) {
  if (!message) return <AnnouncementError errorMessage=".errorNoMessage" />;
  const design = designOf(message.template);
  if (!design) return <AnnouncementError errorMessage=".errorUnsupportedTemplate" />;
  // The designs rely on this check, for instance on two pictures and a button for
  // `imageThumbnail`.
  if (!isComplete(message, design)) return <AnnouncementError errorMessage=".errorInvalidTemplate" />;
  const Design = components[design];
  return <Design announcement={message} />;
}

/** Shows the announcement that the game has opened. */
export const AnnouncementModalRoute = newForEachVisit(() => {
  // NO_VALUE means that nothing has been settled yet and nothing is shown; undefined means that
  // the message was looked for and is gone, which shows an error.
  const [message, setMessage] = useFacetState<Message | undefined>(NO_VALUE, null);
  useFacetLayoutEffect(
    ({ status, data }, { id = '' }) => {
      // The id in the path is encoded, so it is decoded before comparing. A path without one looks
      // for an empty id.
      const latest = data.messages.find((each) => each.id === decodePathValue(id));
      // While loading, a first match waits until loading is over, and a shown message stays if the
      // list lacks it; if the list has it, the newer copy is taken. In any other status the result
      // counts, even when it is undefined.
      const isLoading = status === MessagingStatus.LOADING;
      // the player may be reading it while the game looks for more
      setMessage((shown) => (isLoading && (shown === NO_VALUE || !latest) ? shown : latest));
    },
    [setMessage],
    [useSharedFacet(playermessagingserviceFacet), useRouteParams()],
  );
  return <UnwrapFacet data={message}>{(shown) => <Announcement message={shown} />}</UnwrapFacet>;
});
