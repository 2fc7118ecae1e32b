import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { oncePerSecond, type SendOnce, useSendOnce } from '#menus/shared/sendOnce';
import { type InboxMessage, InviteStatus, inboxFacet } from '#runtime/catalogue/messages';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap, useFacetState, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsRouteActive } from '#runtime/services/routing';

interface InvitationAnswers {
  /** Once, however often it is pressed. */
  accept(message: InboxMessage): void;
  /** Sends another answer, if none is on its way to the same invitation. */
  answerOnce: SendOnce;
}

const InvitationAnswersContext = createContext<InvitationAnswers>({ accept() {}, answerOnce() {} });

export const useInvitationAnswers = () => useContext(InvitationAnswersContext);

const InviteExpiredModal = createMessageDialog<{ sender: string; onClose: () => void }>(
  'Velkors.InviteExpiredModals',
  ({ sender, onClose }) => ({
    title: '.header',
    // in a list of many, the player may have answered others since
    texts: [useFacetWrap(sender), '.message'],
    buttons: [{ label: '.ok', alias: 'invite-expired-modal-ok' }],
    hideCloseButton: true,
    onClose,
  }),
);

interface AcceptedInvitationsProps {
  /** Called once for each. */
  onAccept?: (message: InboxMessage) => void;
  /** The player has read that it was too late. */
  onWithdraw?: () => void;
}

/**
 * Remembers what the player has accepted, for the rows of a list show one invitation after the other, and tells when
 * the game finds out that it was too late.
 */
export function AcceptedInvitations({
  onAccept,
  onWithdraw,
  children,
}: PropsWithChildren<AcceptedInvitationsProps>) {
  const inbox = useSharedFacet(inboxFacet);
  const [accepted, setAccepted] = useFacetState<readonly string[]>([]);
  const [answerOnce] = useSendOnce(inbox, oncePerSecond);
  const accept = useFacetCallback(
    (data, pressed) => (message: InboxMessage) => {
      const { instanceId } = message;
      if (pressed.includes(instanceId)) return;
      answerOnce(() => {
        setAccepted([...pressed, instanceId]);
        data.acceptInvitation(instanceId);
        onAccept?.(message);
      }, instanceId);
    },
    [answerOnce, setAccepted, onAccept],
    [inbox, accepted],
  );
  const expired = useFacetMap(
    ({ inboxMessages }, pressed): InboxMessage | undefined =>
      inboxMessages.find(
        ({ instanceId, invStatus }) => invStatus === InviteStatus.EXPIRED && pressed.includes(instanceId),
      ),
    [],
    [inbox, accepted],
  );
  const withdraw = useFacetCallback(
    (data, pressed) => (instanceId: string) => {
      setAccepted(pressed.filter((each) => each !== instanceId));
      data.rejectInvitation(instanceId);
      onWithdraw?.();
    },
    [setAccepted, onWithdraw],
    [inbox, accepted],
  );
  return (
    <InvitationAnswersContext value={useMemo(() => ({ accept, answerOnce }), [accept, answerOnce])}>
      {children}
      <Mount when={useIsRouteActive()}>
        <UnwrapFacet data={expired}>
          {(invitation) =>
            invitation && (
              <InviteExpiredModal.Component
                key={invitation.instanceId}
                sender={invitation.sender}
                onClose={() => withdraw(invitation.instanceId)}
              />
            )
          }
        </UnwrapFacet>
      </Mount>
    </InvitationAnswersContext>
  );
}
