/*
 * Holds the dialogs for a renewal that can't go on at once. One merely tells the player so. The
 * other maps the shared subscriptions to the id that belongs to its Velkor and watches the
 * outcome, whether the id comes from a load already under way or from a press on its button. Once
 * there is an id, it closes and hands the id to `onRenew`.
 */
import { Modal } from '#controls/modal/modal';
import { useHideModal } from '#controls/modal/modalManager';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import {
  SubscriptionsState,
  velkorsSubscriptionsDataFacet,
  velkorsSubscriptionsMethodsFacet,
} from '#runtime/catalogue/velkors';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { findSubscriptionId } from './velkorDetails';

export const RenewVelkorsInPreviewModal = createMessageDialog(
  'PlayScreen.velkorsTab.renewVelkorsInPreviewModal',
  () => ({
    texts: ['.description'],
    buttons: [{ label: '.closeAction', testId: 'close', alias: 'renewVelkorsInPreviewModalCancel' }],
  }),
);

interface MissingSubscriptionInputs {
  velkorId: string;
  /** Called as soon as the subscription is known. */
  onRenew(subscriptionId: string): void;
}

/** Looks for the subscription again, and goes on by itself when it is found. */
export const RenewVelkorsMissingSubscriptionIdModal = createMessageDialog<MissingSubscriptionInputs>(
  'PlayScreen.velkorsTab.renewVelkorsMissingSubscriptionIdModal',
  ({ velkorId, onRenew }) => {
    const close = useHideModal();
    const subscriptions = useSharedFacet(velkorsSubscriptionsDataFacet);
    const subscriptionId = useFacetMap(
      (data) => findSubscriptionId(data, velkorId),
      [velkorId],
      [subscriptions],
    );
    useFacetEffect(
      (id) => {
        // No id means that the subscriptions aren't loaded or none fits the Velkor; the dialog
        // then stays and waits for the next change.
        if (!id) return;
        // Closes first, so that this is done before `onRenew` shows something of its own.
        close();
        onRenew(id);
      },
      [close, onRenew],
      [subscriptionId],
    );
    // Compared with `true` because the facet may have no value yet. That counts as not loading, so
    // the description and the button show instead of the spinner.
    const isLoading =
      useFacetUnwrap(
        useFacetMap(({ state }) => state === SubscriptionsState.LOADING, [], [subscriptions]),
      ) === true;
    const searchAgain = useFacetCallback(
      (methods) => () => {
        // The old outcome is dropped before the new search begins. While the state is LOADING the
        // button is gone, so a second search can't be set off over the first; `keepsOpen` leaves
        // the dialog there for the outcome.
        methods.reset();
        methods.initialize();
      },
      [],
      [useSharedFacet(velkorsSubscriptionsMethodsFacet)],
    );
    return {
      texts: [!isLoading && '.description'],
      children: isLoading && <Modal.Spinner />,
      buttons: [
        !isLoading && {
          label: '.tryAgain',
          testId: 'renew-try-again',
          alias: 'renewVelkorsMissingSubscriptionIdModal',
          keepsOpen: true,
          onClick: searchAgain,
        },
      ],
      titlebarGamepadAlias: 'renewVelkorsMissingSubscriptionIdModalClose',
    };
  },
);
