/*
 * Asks the player whether to unlink the account, then shows how the game gets on with it. The
 * shared account record joins the parts: the question's button starts the work on it, and its
 * accountUnlinkState decides whether the spinner, the success or the failure is shown. Closing a
 * result resets that state and leaves the route.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { ProgressSpinnerModal } from '#kit/messages/progressSpinnerModal';
import { ShowWhile } from '#kit/messages/showWhile';
import { useCurrentPlayerProfile } from '#menus/social/friends/profileRecords';
import { TaskState } from '#runtime/catalogue/enums';
import { userAccountFacet } from '#runtime/catalogue/players';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsRouteActive, useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';

const scope = 'AccountUnlinkRoute';
const screen = 'AccountUnlink';

const AccountUnlinkModal = createMessageDialog<{ callsign: string }>(scope, ({ callsign }) => {
  const { goBack } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  const unlink = useFacetCallback(
    (account) => () => {
      // This only starts the work. The route learns the outcome from accountUnlinkState, so
      // nothing here goes back or closes the question.
      account.unlinkOrvantaAccount();
      recordButton({ button: 'Unlink', screen });
    },
    [recordButton],
    [useSharedFacet(userAccountFacet)],
  );
  // Makes the handler for both ways out, which differ only in the name that telemetry gets. The
  // Cancel button has keepsOpen because this handler already leaves; closing the dialog as well
  // would bring in onClose and a second goBack.
  const leave = (button: string) => () => {
    recordButton({ button, screen });
    goBack();
  };
  return {
    title: '.header',
    texts: [['.unlinkLine1', callsign], '.unlinkLine2', '.unlinkLine3'],
    alignLeft: true,
    buttons: [
      // stays under what comes of it
      {
        label: '.unlinkButton',
        variant: 'destructive',
        alias: 'unlinkButton',
        keepsOpen: true,
        onClick: unlink,
      },
      { label: '.cancelButton', alias: 'cancelButton', keepsOpen: true, onClick: leave('Cancel') },
    ],
    onClose: leave('Close'),
  };
});

const AccountUnlinkResultModal = createMessageDialog<{ isDone: boolean }>(scope, ({ isDone }) => {
  const { goBack } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  const finish = useFacetCallback(
    (account) => () => {
      // Has to happen before the route is left for good: a DONE or FAILED that stayed in the
      // record would bring up the old result on the next visit.
      account.clearAccountUnlinkState();
      recordButton({ button: 'CloseResults', screen });
      goBack();
    },
    [recordButton, goBack],
    [useSharedFacet(userAccountFacet)],
  );
  // The button has no onClick of its own. It closes the dialog, and onClose does the work, so the
  // button and other ways of closing end in the same reset.
  return {
    title: isDone ? '.successHeader' : '.failHeader',
    texts: [isDone ? '.successBody' : '.failBody'],
    alignLeft: true,
    buttons: [{ label: '.closeResultsButton', variant: 'primary', alias: 'closeResultsButton' }],
    onClose: finish,
  };
});

/** Parts the game from the player's account, after a question. */
export function AccountUnlinkRoute() {
  const { t } = useTranslation(scope);
  const state = useFacetMap(
    ({ accountUnlinkState }) => accountUnlinkState,
    [],
    [useSharedFacet(userAccountFacet)],
  );
  // The profile or its data may be absent; the fallback keeps this a string, as the question's
  // callsign requires.
  const callsign = useFacetMap((profile) => profile?.data?.zntName ?? '', [], [useCurrentPlayerProfile()]);
  // The question depends on the route being active, the other three on the task state. As that
  // holds one value at a time, no two of them show together, and before the work starts none does.
  return (
    <>
      <Mount when={useIsRouteActive()}>
        <UnwrapFacet data={callsign}>
          {(name) => <AccountUnlinkModal.Component callsign={name} />}
        </UnwrapFacet>
      </Mount>
      <ShowWhile is={useFacetMap((current) => current === TaskState.RUNNING, [], [state])}>
        <ProgressSpinnerModal.Component title={t('.progressHeader')} />
      </ShowWhile>
      <ShowWhile is={useFacetMap((current) => current === TaskState.DONE, [], [state])}>
        <AccountUnlinkResultModal.Component isDone />
      </ShowWhile>
      <ShowWhile is={useFacetMap((current) => current === TaskState.FAILED, [], [state])}>
        <AccountUnlinkResultModal.Component isDone={false} />
      </ShowWhile>
    </>
  );
}
