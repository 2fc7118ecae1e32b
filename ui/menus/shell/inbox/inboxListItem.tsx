/*
 * Draws one row of the inbox list: an action that opens the message, followed by those that
 * answer, join or delete it. The row is first reduced to a facet of its message, which the parts
 * share, and the rules from inboxStatus decide which of them are mounted. Opening and joining push
 * a route, rejecting calls the shared inbox data, and deleting only opens a modal. The actions
 * also tell narration their place among the buttons of the row, so those numbers have to change
 * along with the buttons.
 */
import type { ComponentType } from 'react';
import trash from '#assets/trash.png';
import { Badge } from '#kit/controls/tags/badge';
import { Tag } from '#kit/controls/tags/tag';
import { Icons } from '#kit/icons/icons';
import { ListItem } from '#kit/lists/listItem';
import type { SectionRow } from '#kit/lists/virtualSections';
import { placeInList } from '#kit/shared/placeInList';
import { useVelkorPlayRoute } from '#menus/shared/velkorPlayRoute';
import { EllipsisText } from '#primitives/ellipsisText';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { path } from '#router/routePatterns';
import { InboxCategory, type InboxMessage, inboxFacet } from '#runtime/catalogue/messages';
import { Mount, With } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useInvitationAnswers } from './acceptedInvitations';
import { DeleteInboxMessageModal } from './deleteInboxMessageModal';
import { canJoin, isNew, isPendingInvitation, statusOf } from './inboxStatus';
import { useMessageActionTelemetry } from './inboxTelemetry';
import './inboxListItem.css';

interface MessageProps {
  message: Facet<InboxMessage>;
}

/** Draws nothing for the title of a section. */
export function InboxListRow({ item }: { item: Facet<SectionRow<InboxMessage>> }) {
  const { t } = useTranslation('InboxListItem.narration');
  // A section title carries no message, so it gives no value here, and what is mapped from
  // `message` has nothing to show either.
  const message = useFacetMap((row) => (row.isHeader ? NO_VALUE : row.data), [], [item]);
  // Reads the row instead of `message` because the position comes from the row. That position is
  // counted within the section, not over the whole list.
  const narration = useFacetMap(
    (row) => {
      if (row.isHeader) return '';
      const { inboxCategory, title, read, sender } = row.data;
      return joinNarration([
        inboxCategory,
        title,
        t(read ? '.readPost' : '.unreadPost'),
        sender && t('.postedBy', [sender]),
        t('.messageEnumeration', placeInList(row.localIndex, row.sectionLength)),
      ]);
    },
    [t],
    [item],
  );
  return (
    <ListItem disableDeferredMount itemId={useFacetMap(({ instanceId }) => instanceId, [], [message])}>
      <NarrationGroup text={narration}>
        <InboxViewAction message={message} />
        <InboxRowActions message={message} />
      </NarrationGroup>
    </ListItem>
  );
}

function InboxViewAction({ message }: MessageProps) {
  const { t } = useTranslation('InboxListItem');
  const { t: tSpoken } = useTranslation('InboxListItem.narration');
  const { push } = useRouterApi();
  const recordAction = useMessageActionTelemetry();
  // The path needs both `id` and `instanceId`, so the callback is bound to the whole message.
  const open = useFacetCallback(
    (current) => () => {
      recordAction('View', current);
      push(path`/message/${current.id}/${current.instanceId}/`);
    },
    [recordAction, push],
    [message],
  );
  // Goes by the category alone, whether or not the invitation has been answered. It also hides the
  // date below: a Mount with `condition={false}` shows its content while the facet is false, so an
  // invitation has only its status tag there.
  const isInvitation = useFacetMap(
    ({ inboxCategory }) => inboxCategory === InboxCategory.INVITES,
    [],
    [message],
  );
  return (
    <ListItem.Action
      inputLegend={t('.view')}
      onClick={open}
      narrationText={useFacetMap(
        (isAnswerable) =>
          joinNarration([tSpoken('.view'), tSpoken('.buttonSiblings', placeInList(0, isAnswerable ? 3 : 2))]),
        [tSpoken],
        [isInvitation],
      )}
    >
      <Mount when={useFacetMap(isNew, [], [message])}>
        <Spacing size={2} />
        <Badge />
        <Spacing size={1} />
      </Mount>
      <ListItem.Main
        beside={
          <fast-div className="inbox-date-and-status">
            <Mount when={isInvitation} condition={false}>
              <Text type="body" variant="dimmer" overflowEllipsis>
                {useFacetMap(({ dateString }) => dateString, [], [message])}
              </Text>
            </Mount>
            <InboxStatusTag message={message} />
          </fast-div>
        }
      >
        <Text type="body">
          <EllipsisText>{useFacetMap(({ title }) => title ?? '', [], [message])}</EllipsisText>
        </Text>
        <Text type="captionShort" variant="dimmer">
          <EllipsisText>{useFacetMap(({ sender }) => sender, [], [message])}</EllipsisText>
        </Text>
      </ListItem.Main>
      <Spacing size={1} />
    </ListItem.Action>
  );
}

/**
 * With passes on only a status that exists, which is why StatusTag can take a non-null one; a
 * message without a status gets no tag.
 */
function InboxStatusTag({ message }: MessageProps) {
  const { t } = useTranslation('InboxListItem');
  return (
    <With data={useFacetMap(statusOf, [], [message])}>{(status) => <StatusTag status={status} t={t} />}</With>
  );
}

/**
 * `t` is handed down so that the keys in a status are looked up in the scope `InboxListItem`.
 */
interface StatusTagProps {
  status: Facet<NonNullable<ReturnType<typeof statusOf>>>;
  t: ReturnType<typeof useTranslation>['t'];
}

/**
 * The text of a status is a list with the translation key first and its parameters after it:
 * `['.key', 'a', 'b']` becomes `t('.key', ['a', 'b'])`.
 */
const StatusTag = ({ status, t }: StatusTagProps) => (
  <Tag role={useFacetMap(({ role }) => role, [], [status])} align="center">
    {useFacetMap(({ text: [key, ...parameters] }) => t(key, parameters), [t], [status])}
  </Tag>
);

interface RowActionProps {
  /** Names its texts. */
  name: 'accept' | 'reject' | 'join' | 'delete';
  /**
   * The index starts at 0 with the view action, which the count includes: `[1, 3]` is the second
   * of three buttons.
   */
  place: readonly [index: number, count: number];
  Icon: ComponentType;
  onClick: () => void;
}

/**
 * `name` is a key in two scopes: `.accept` is the visible label in one and the spoken text in the
 * other. Only `join` speaks its visible label, so any other new name needs a text in both.
 */
function RowAction({ name, place, Icon, onClick }: RowActionProps) {
  const { t } = useTranslation('InboxListItem');
  const { t: tSpoken } = useTranslation('InboxListItem.narration');
  const label = t(`.${name}`);
  return (
    <ListItem.AdditionalAction
      inputLegend={label}
      narrationText={joinNarration([
        name === 'join' ? label : tSpoken(`.${name}`),
        tSpoken('.buttonSiblings', placeInList(...place)),
      ])}
      onClick={onClick}
    >
      <Icon />
      <Text type="captionTiny">{label}</Text>
    </ListItem.AdditionalAction>
  );
}

/**
 * RowAction takes a component, not an element. Defined outside the render so that its identity
 * stays the same and React does not mount it anew each time.
 */
const TrashIcon = () => <Image src={trash} imageRendering="pixelated" className="inbox-action-icon" />;

function InboxRowActions({ message }: MessageProps) {
  const { push } = useRouterApi();
  const recordAction = useMessageActionTelemetry();
  const invitation = useInvitationAnswers();
  const showDeletion = DeleteInboxMessageModal.useShowModal();
  // Records nothing itself: the list hands AcceptedInvitations a callback that records accepted
  // invitations.
  const accept = useFacetCallback((current) => () => invitation.accept(current), [invitation], [message]);
  // The rejection and its telemetry are handed over as one function, so neither can run without
  // the other being reached; `instanceId` names the invitation being answered.
  const reject = useFacetCallback(
    (current, data) => () =>
      invitation.answerOnce(() => {
        data.rejectInvitation(current.instanceId);
        recordAction('RejectInvite', current);
      }, current.instanceId),
    [recordAction, invitation],
    [message, useSharedFacet(inboxFacet)],
  );
  // The target is worked out from the message's `worldId` ahead of the press, so pressing only
  // pushes a route that is already there.
  const join = useFacetCallback(
    (current, target) => () => {
      push(target);
      recordAction('Velkors', current);
    },
    [push, recordAction],
    [message, useVelkorPlayRoute(useFacetMap(({ worldId }) => worldId, [], [message]))],
  );
  // The press deletes nothing; it hands the message to the modal as its `item`.
  const askToDelete = useFacetCallback((item) => () => showDeletion({ item }), [showDeletion], [message]);
  const isPending = useFacetMap(isPendingInvitation, [], [message]);
  const isJoinable = useFacetMap(canJoin, [], [message]);
  // A pending invitation gets accept and reject but no delete, so it must be answered first. A
  // message that is not pending gets delete: at `[2, 3]` after join when it can be joined,
  // otherwise at `[1, 2]`, straight after the view action.
  return (
    <>
      <Mount when={isPending}>
        <RowAction name="accept" place={[1, 3]} Icon={Icons.Checkmark} onClick={accept} />
        <RowAction name="reject" place={[2, 3]} Icon={Icons.Cross} onClick={reject} />
      </Mount>
      <Mount when={isJoinable}>
        <RowAction name="join" place={[1, 3]} Icon={Icons.Enter} onClick={join} />
      </Mount>
      <Mount when={isPending} condition={false}>
        <Mount when={isJoinable}>
          <RowAction name="delete" place={[2, 3]} Icon={TrashIcon} onClick={askToDelete} />
        </Mount>
        <Mount when={isJoinable} condition={false}>
          <RowAction name="delete" place={[1, 2]} Icon={TrashIcon} onClick={askToDelete} />
        </Mount>
      </Mount>
    </>
  );
}
