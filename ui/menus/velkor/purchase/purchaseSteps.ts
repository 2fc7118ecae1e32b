/*
 * Decides what a press of the purchase button leads to. The account, the profanity filter, the
 * payment record and the typed name go into `nextPurchaseStep`, which names one step, and a table
 * turns that name into an action. Just one action buys; the others open a dialog or go to another
 * screen. The question to the owner of a Trovecard comes back into the same function with the
 * confirmation set.
 */
import { checkProfanity } from '#kit/messages/profanityCheck';
import { signInPath } from '#menus/shared/signInPath';
import { profanityFilterFacet, userAccountFacet } from '#runtime/catalogue/players';
import { velkorsPurchaseQueriesFacet } from '#runtime/catalogue/velkors';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { HasTrovecardModal } from './dialogs/hasTrovecardModal';
import {
  privilegeBlockedVariant,
  VelkorsMultiplayerPrivilegeBlockedModal,
} from './dialogs/velkorsMultiplayerPrivilegeBlockedModal';
import { nextPurchaseStep, type PurchaseStep } from './nextPurchaseStep';
import type { Order } from './order';
import { playerBannedPath } from './playerBannedPath';

interface Steps {
  order: Order;
  /**
   * Checked for profanity at each press, whether or not the field has already warned of it.
   */
  velkorName: Facet<string>;
  warnOfProfanity(): void;
  buy(): void;
}

/** Buys, or leads to what has to be done before; `hasConfirmed` once the owner of a Trovecard has agreed. */
export function usePurchaseSteps({ order, velkorName, warnOfProfanity, buy }: Steps) {
  const { push } = useRouterApi();
  const showTrovecardQuestion = HasTrovecardModal.useShowModal();
  const showBlockedMultiplayer = VelkorsMultiplayerPrivilegeBlockedModal.useShowModal();
  // The type is written out because the function refers to itself in its own initializer, from
  // which TypeScript can't infer one.
  const proceed: (hasConfirmed: boolean) => void = useFacetCallback(
    (account, filter, { purchaseDisabledDueToStoreVersion }, name) =>
      (hasConfirmed: boolean) => {
        // Agreeing to the Trovecard question doesn't call `buy` outright: `proceed(true)` chooses
        // the step anew, so whatever else stands in the way is still found.
        const actions: Readonly<Record<PurchaseStep, () => void>> = {
          'warn-of-profanity': warnOfProfanity,
          'sign-in': () => push(signInPath('VelkorsPurchaseSubscription')),
          'ask-owner-of-trovecard': () => showTrovecardQuestion({ onConfirm: () => proceed(true) }),
          'offer-premium-network': () => account.showPremiumNetworkUpsellModal(),
          'tell-of-ban': () => push(playerBannedPath(account)),
          'tell-of-blocked-multiplayer': () =>
            showBlockedMultiplayer({
              variant: privilegeBlockedVariant(account.userPermissions.multiplayer.denyReasons),
            }),
          'update-game': () => push('/update-version'),
          buy,
        };
        const step = nextPurchaseStep({
          order,
          account,
          hasProfanity: checkProfanity(filter, name),
          isOutdated: purchaseDisabledDueToStoreVersion,
          hasConfirmed,
        });
        // One step for each press. After signing in or updating, the player has to press the
        // button again.
        actions[step]();
      },
    [order, push, showTrovecardQuestion, showBlockedMultiplayer, warnOfProfanity, buy],
    [
      useSharedFacet(userAccountFacet),
      useSharedFacet(profanityFilterFacet),
      useSharedFacet(velkorsPurchaseQueriesFacet),
      velkorName,
    ],
  );
  return proceed;
}
