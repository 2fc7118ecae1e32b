/*
 * Chooses how an opened inbox message is drawn and marks it as read. `designOf` turns category and
 * template into the name of a design, and `designs` turns that name into a component, which gets
 * the message as a facet and follows later changes by itself. Most designs are
 * `MessageDetailsLayout` with a different body; the tidemark design brings its own page. Adding a
 * design takes an entry in `designs` and a way for `designOf` to return its name.
 */
import { type ComponentType, useRef } from 'react';
import gameInvite from '#assets/gameInviteDefaultImage.png';
import velkorInvite from '#assets/velkorsDefaultImage.png';
import { isSet } from '#kit/shared/isSet';
import { ListedItem } from '#primitives/listedItem';
import { ScrollView } from '#primitives/scrollView';
import {
  InboxCategory,
  type InboxMessage,
  InviteType,
  inboxFacet,
  MessageTemplate,
} from '#runtime/catalogue/messages';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { AcceptedInvitations } from '../acceptedInvitations';
import { InviteActions, InviteDetailsText } from './invitation';
import { MessageDetailsLayout } from './messageDetailsLayout';
import {
  MessageBodyText,
  MessageContentList,
  MessageImageBody,
  TidemarkMessageDetails,
} from './messagePanels';

export interface MessageProps {
  message: Facet<InboxMessage>;
}

/** Opening an invitation doesn't answer it: only other messages count as read. */
function useMarkRead(message: Facet<InboxMessage>): void {
  // The delivery last reported as read. The inbox may publish the message again while `read` is
  // still false, and this keeps the report from being repeated. It holds an `instanceId` and not a
  // flag, so that a newer delivery that takes the place of this one is reported too.
  const marked = useRef<string>(undefined);
  const markRead = useFacetCallback(
    (inbox) => (instanceId: string) => inbox.setNotificationRead(instanceId),
    [],
    [useSharedFacet(inboxFacet)],
  );
  useFacetEffect(
    ({ read, inboxCategory, instanceId }) => {
      if (read || inboxCategory === InboxCategory.INVITES || marked.current === instanceId) return;
      // Noted before the call, so that an update caused by the call itself finds the delivery
      // already marked.
      marked.current = instanceId;
      markRead(instanceId);
    },
    [markRead],
    [message],
  );
}

const TextMessage = ({ message }: MessageProps) => (
  <MessageDetailsLayout message={message} content={MessageBodyText} />
);
/**
 * The body shows picture 0 in large, so the column takes picture 1. A message with a single
 * picture gets the default one in the column.
 */
const ImageMessage = ({ message }: MessageProps) => (
  <MessageDetailsLayout message={message} content={MessageImageBody} imageIndex={1} />
);
const ListMessage = ({ message }: MessageProps) => (
  <MessageDetailsLayout message={message} content={MessageContentList} />
);

/**
 * Title and default picture come from the type of the invitation and not from the message: GAME
 * has its own, every other type gets those for a Velkor. The title passed here wins over the
 * message's, whereas the picture steps in just where the message has none loaded.
 */
function Invitation({ message }: MessageProps) {
  const { t } = useTranslation('InboxMessageDetailsRoute');
  const isGame = useFacetMap(({ invType }) => invType === InviteType.GAME, [], [message]);
  return (
    // an invitation that was taken back reads as if the player had declined it
    <AcceptedInvitations onWithdraw={useRouterApi().goBack}>
      <MessageDetailsLayout
        message={message}
        content={InviteDetailsText}
        title={useFacetMap((is) => t(is ? '.gameInvite' : '.velkorInvite'), [t], [isGame])}
        imageDefault={useFacetMap((is) => (is ? gameInvite : velkorInvite), [], [isGame])}
      >
        {/* a newer one may take its place where the path doesn't say which */}
        <ListedItem id={useFacetMap(({ instanceId }) => instanceId, [], [message])}>
          <InviteActions message={message} />
        </ListedItem>
      </MessageDetailsLayout>
    </AcceptedInvitations>
  );
}

/**
 * `satisfies` checks that each component takes the message props and still keeps the exact keys,
 * from which the names in the map below are typed.
 */
const designs = {
  text: TextMessage,
  image: ImageMessage,
  list: ListMessage,
  tidemark: TidemarkMessageDetails,
  invitation: Invitation,
} satisfies Record<string, ComponentType<MessageProps>>;

/**
 * Templates with and without a button share a design, because the column draws whatever buttons
 * the message has. A template that isn't listed gives undefined, which ends in the empty view.
 */
const designOfTemplate = new Map<string, keyof typeof designs>([
  [MessageTemplate.IMAGETEXT, 'text'],
  [MessageTemplate.HEROIMAGECTA, 'text'],
  [MessageTemplate.SHOWCASECTA, 'text'],
  [MessageTemplate.SHOWCASENOCTA, 'text'],
  [MessageTemplate.IMAGETNAILCTA, 'image'],
  [MessageTemplate.CONTENTLISTCTA, 'list'],
  [MessageTemplate.CONTENTLISTNOCTA, 'list'],
]);

/**
 * The order matters. The category comes first, so an invitation is drawn as one whatever its
 * template says. A TIDEMARK message that lacks `tidemark` or `subtitle` falls through to the map,
 * which has no entry for that template, and so has no design.
 */
function designOf({ inboxCategory, template, tidemark, subtitle }: InboxMessage) {
  if (inboxCategory === InboxCategory.INVITES) return 'invitation';
  if (template === MessageTemplate.TIDEMARK && isSet(tidemark) && isSet(subtitle)) return 'tidemark';
  return designOfTemplate.get(template);
}

/** A message in the design of its kind; of one that only newer games know, the title is read and nothing shown. */
export function MessageDetailsContent({ message }: MessageProps) {
  useMarkRead(message);
  // Two kinds of nothing have to be kept apart: NO_VALUE means that the facet holds no message yet
  // and draws nothing, while undefined means that the message is there but has no design.
  const design = useFacetUnwrap(useFacetMap(designOf, [], [message]));
  const title = useFacetMap((current) => current.title ?? '', [], [message]);
  if (design === NO_VALUE) return null;
  if (design === undefined) return <ScrollView emptyFocusableNarrationText={title} />;
  const Design = designs[design];
  // When the design changes, React sees another component type and mounts it afresh, so state
  // inside the old design is lost.
  return <Design message={message} />;
}
