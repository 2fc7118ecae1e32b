/*
 * Draws the two parts of an invitation's page: the text that explains it and the buttons that
 * answer it. Both read the same message facet, so what they show follows `invStatus` in the inbox
 * and not the press of a button. NONE brings accept, reject and view profile; ACCEPTED and JOIN
 * bring the join button unless the invitation is to a game; REJECTED changes the text and leaves
 * no buttons. Declining is the one answer that also leaves the page, and it waits for the inbox to
 * report the new status first.
 */
import { useRef } from 'react';
import { Button, type ButtonProps } from '#controls/button/button';
import { NarratedBlock } from '#kit/shared/narratedBlock';
import { placeInList } from '#kit/shared/placeInList';
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { useVelkorPlayRoute } from '#menus/shared/velkorPlayRoute';
import { profilePathByZuid } from '#menus/social/friends/profilePaths';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import {
  type InboxMessage,
  InviteStatus,
  InviteType,
  inboxFacet,
  MessageStyle,
} from '#runtime/catalogue/messages';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useVisitEffect } from '#runtime/services/visit';
import { MessageStyleProvider } from '../../announcements/callToActionButton';
import { useInvitationAnswers } from '../acceptedInvitations';

interface InvitationProps {
  message: Facet<InboxMessage>;
}

/**
 * Translation keys, shown as a list below the opening sentence of an invitation of type VELKORS.
 */
const notes = ['.invitationNote1', '.invitationNote2', '.invitationNote3', '.invitationNote4'];

/** What an invitation is for, or that it was declined. */
export function InviteDetailsText({ message }: InvitationProps) {
  const { t } = useTranslation('InboxMessageDetailsRoute');
  return (
    <UnwrapFacet data={message}>
      {({ invStatus, invType, sender }) => {
        // Just two wordings exist: any type other than GAME gets the Velkor texts.
        const isGame = invType === InviteType.GAME;
        if (invStatus === InviteStatus.REJECTED) {
          const message1 = t(
            isGame ? '.gameInvitationRejectedMessage' : '.velkorsInvitationRejectedMessage',
            [sender],
          );
          const message2 = t('.invitationRejectedMessageDetails');
          return (
            <NarratedBlock narrationText={`${message1} ${message2}`}>
              <Text type="paragraphs">{message1}</Text>
              <Spacing size={4} />
              <Text type="paragraphs">{message2}</Text>
            </NarratedBlock>
          );
        }
        // The sender fills the placeholder of the first sentence. A game invitation consists of
        // that sentence alone, as its list of notes stays empty.
        const first = t(isGame ? '.gameInvitationNote0' : '.invitationNote0', [sender]);
        const items = invType === InviteType.VELKORS ? notes.map((key) => t(key)) : [];
        return (
          <NarratedBlock narrationText={joinNarration([first, ...items])}>
            <Text type="paragraphs">{first}</Text>
            <Spacing size={4} />
            <Text.List items={items} />
          </NarratedBlock>
        );
      }}
    </UnwrapFacet>
  );
}

/** Answers an invitation, or follows one that was accepted. */
export function InviteActions({ message }: InvitationProps) {
  const { push, goBack } = useRouterApi();
  // Remembers that the player declined on this page. Without it, opening an invitation that was
  // declined earlier would satisfy the status check below and send the player straight back. It is
  // a ref because nothing drawn depends on it.
  const isRejected = useRef(false);
  const invitation = useInvitationAnswers();
  const accept = useFacetCallback((current) => () => invitation.accept(current), [invitation], [message]);
  // The flag is set before the inbox is told, so that a status change that arrives during the call
  // already finds it. Both steps run inside `answerOnce`, under the `instanceId` of this delivery,
  // so the flag isn't raised when that function doesn't run its callback.
  const reject = useFacetCallback(
    ({ instanceId }, data) =>
      () =>
        invitation.answerOnce(() => {
          isRejected.current = true;
          data.rejectInvitation(instanceId);
        }, instanceId),
    [invitation],
    [message, useSharedFacet(inboxFacet)],
  );
  // Second half of declining: `reject` raises the flag, and this goes back once the message itself
  // says REJECTED. Either condition alone keeps the page open.
  useVisitEffect(
    (_visit, { invStatus }) => {
      if (!isRejected.current || invStatus !== InviteStatus.REJECTED) return;
      // Lowered before leaving, so that a later update of the same rejected message doesn't go
      // back a second time.
      isRejected.current = false;
      goBack();
    },
    [goBack],
    [message],
  );
  // The route to play depends on the `worldId` of the message, and the press pushes whatever
  // target that hook gives.
  const join = useFacetCallback(
    (target) => () => push(target),
    [push],
    [useVelkorPlayRoute(useFacetMap(({ worldId }) => worldId, [], [message]))],
  );
  const viewProfile = useFacetCallback(
    ({ senderZuid }) =>
      () =>
        push(profilePathByZuid(senderZuid)),
    [push],
    [message],
  );
  // This and `isJoinable` can't both hold, as they ask for different values of `invStatus`; at
  // most one group of buttons is mounted.
  const isPending = useFacetMap(({ invStatus }) => invStatus === InviteStatus.NONE, [], [message]);
  // Excludes games and lets every other type through, which is wider than `canJoin` in the inbox
  // status, where the type must be VELKORS.
  const isJoinable = useFacetMap(
    ({ invStatus, invType }) =>
      invType !== InviteType.GAME && (invStatus === InviteStatus.ACCEPTED || invStatus === InviteStatus.JOIN),
    [],
    [message],
  );
  // Accept takes its look from the message's own style, while join is fixed to the Velkors style.
  // The `index` and `count` given to the buttons are written by hand, so adding or removing one
  // means renumbering its group.
  return (
    <>
      <Spacing size={2} />
      <Mount when={isPending}>
        <UnwrapFacet data={useFacetMap(({ style }) => style, [], [message])}>
          {(style) => (
            <MessageStyleProvider style={style}>
              <AnswerButton name="accept" variant="primary" index={0} count={3} onClick={accept} />
            </MessageStyleProvider>
          )}
        </UnwrapFacet>
        <Spacing size={2} />
        <AnswerButton name="reject" index={1} count={3} onClick={reject} />
        <Spacing size={2} />
        <AnswerButton name="viewProfile" index={2} count={3} onClick={viewProfile} />
      </Mount>
      <Mount when={isJoinable}>
        <MessageStyleProvider style={MessageStyle.Velkors}>
          <AnswerButton name="join" variant="primary" index={0} count={1} onClick={join} />
        </MessageStyleProvider>
      </Mount>
    </>
  );
}

/**
 * The keys do triple duty: they are the names that `AnswerButton` accepts, the translation keys of
 * the labels and the way to the test ids. `join` has no test id, and React leaves out an attribute
 * that is undefined.
 */
const testIds = {
  accept: 'message-side-menu-accept',
  reject: 'message-side-menu-reject',
  viewProfile: 'message-side-menu-view-profile',
  join: undefined,
};

interface AnswerButtonProps extends Pick<ButtonProps, 'variant' | 'onClick'> {
  /** Of its label. */
  name: keyof typeof testIds;
  /**
   * Counted from zero within the buttons shown together: reject is 1 of a `count` of 3.
   */
  index: number;
  count: number;
}

/**
 * One label serves as the visible text and as the input legend, and the narration adds the
 * button's place among its siblings.
 */
function AnswerButton({ name, index, count, ...button }: AnswerButtonProps) {
  const { t } = useTranslation('InboxMessageDetailsRoute');
  const label = t(`.${name}`);
  return (
    <SideMenu.Item>
      <Button
        linebreak
        {...button}
        inputLegend={label}
        narrationSuffix={t('.narration.buttonSiblings', placeInList(index, count))}
        data-testid={testIds[name]}
      >
        {label}
      </Button>
    </SideMenu.Item>
  );
}
