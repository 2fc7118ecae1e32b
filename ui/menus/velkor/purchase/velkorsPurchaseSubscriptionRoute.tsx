/*
 * Puts the purchase screen together: it reads the order from the route, holds the name and the
 * agreement, and hands both to the parts that need them. A press on the button goes through
 * `usePurchaseSteps`, which may end in `purchase.buy`; from then on `PurchaseDialogs` follows the
 * same `purchase` and tells how it went. When money may have been taken, it calls back, and the
 * agreement is withdrawn.
 */
import { Checkbox } from '#controls/checkbox/checkbox';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { useSetFocusWhenPossible } from '#focus/contexts';
import { Grid } from '#kit/layout/grid';
import { ProfanityWarningModalRoute, useProfanityCheck } from '#kit/messages/profanityCheck';
import { ShowWhile } from '#kit/messages/showWhile';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { newForEachVisit } from '#router/newForEachVisit';
import { offerRepositoryFacet } from '#runtime/catalogue/velkors';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useRouteParams, useSearchParams } from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { LegalLinks } from './legalLinks';
import { type Order, readOrder } from './order';
import { usePreparation } from './preparation';
import { usePurchase } from './purchase';
import { PurchaseButton } from './purchaseButton';
import { PurchaseDialogs } from './purchaseDialogs';
import { usePurchaseSteps } from './purchaseSteps';
import { SubscriptionBanner } from './subscriptionBanner';
import { Terms } from './terms';
import { VelkorNameField } from './velkorNameField';
import './velkorsPurchaseSubscriptionRoute.css';

/** Where the player buys a Velkor, or another month of one. */
export const VelkorsPurchaseSubscriptionRoute = newForEachVisit(() => {
  // Unwrapped once below, so that `PurchaseScreen` and all its hooks work with a plain `Order`.
  const order = useFacetMap(readOrder, [], [useRouteParams(), useSearchParams()]);
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <UnwrapFacet data={order}>{(current) => <PurchaseScreen order={current} />}</UnwrapFacet>
    </SemanticTokenCollectionProvider>
  );
});

/**
 * Shared by the checkbox and by the call that moves the focus to it; the two must stay the same.
 */
const AGREEMENT_ALIAS = 'velkors-purchase-agreement';

/**
 * Sent to analytics as the id of the screen. The type demands one for each plan.
 */
const screenNames: Readonly<Record<Order['plan'], string>> = {
  core: 'Velkors-Core',
  plus: 'Velkors-Plus',
  trial: 'Velkors-Plus-Free-Trial',
};

function PurchaseScreen({ order }: { order: Order }) {
  const { t } = useTranslation('VelkorsPurchaseSubscriptionRoute');
  const { background, border } = useColorTokens('neutral');
  const isNarrow = useBreakpoint() === 'narrow';
  // A trial is one of Plus, so it takes the price, the terms and the banner of Plus.
  const isPlus = order.plan !== 'core';
  // Empty while the store hasn't told it. Kept apart from `price`, as `isPriceKnown` compares it
  // with the empty string.
  const knownPrice = useFacetMap(
    (offers) => (isPlus ? offers.plusSubscriptionPrice : offers.coreSubscriptionPrice),
    [isPlus],
    [useSharedFacet(offerRepositoryFacet)],
  );
  // For display alone. Example: '' becomes '…', while the button is still told that the price
  // isn't known.
  const price = useFacetMap((amount) => amount || '…', [], [knownPrice]);
  // Starts with the name from the order; from then on the field changes it, and `purchase` and the
  // steps read the same facet.
  const [velkorName, setVelkorName] = useFacetState(order.velkorName);
  const [hasAcceptedTerms, setHasAcceptedTerms] = useFacetState(false);
  // The field checks the name on blur. The steps show the same warning if a player presses the
  // button with such a name, so closing it works alike for both.
  const [checkName, profanityWarning] = useProfanityCheck(false);
  const purchase = usePurchase(order, velkorName);
  // `purchase` has to exist by now, as its `buy` is the last of the steps.
  const proceed = usePurchaseSteps({
    order,
    velkorName,
    warnOfProfanity: profanityWarning.show,
    buy: purchase.buy,
  });
  usePreparation(purchase);
  const setFocusWhenPossible = useSetFocusWhenPossible();
  // Passed on as `onPaid`. The player has to tick the box again before another purchase, and the
  // focus moves there, away from the button they may still be pressing.
  const askForAgreementAgain = () => {
    setHasAcceptedTerms(false);
    setFocusWhenPossible(AGREEMENT_ALIAS);
  };
  // A renewal has the same title for all plans; otherwise the plan picks it, as in
  // '.header.trial'. Each press calls `proceed(false)`, so an earlier yes to the Trovecard
  // question doesn't carry over. The profanity warning at the end is for names caught here;
  // `PurchaseDialogs` has its own for names that the game refuses after the order.
  return (
    <ZodiredScreenLayout
      title={t(order.subscriptionId ? '.header.renew' : `.header.${order.plan}`)}
      screenAnalyticsId={screenNames[order.plan]}
      gamepadAlias="velkors-purchase-subscription"
    >
      <Grid>
        <Grid.Row fullHeight>
          <Grid.Column wideSize={12} narrowSize={8}>
            <ScrollView delegateFocusFromMemory>
              <Spacing size={3} />
              <fast-div className={joinClassNames('purchase-form', background.base, border.base)}>
                <SubscriptionBanner
                  isPlus={isPlus}
                  isTrial={order.plan === 'trial'}
                  price={price}
                  isNarrow={isNarrow}
                />
                <VelkorNameField value={velkorName} onChange={setVelkorName} onBlur={checkName} />
                <LegalLinks isNarrow={isNarrow} />
                <Terms isPlus={isPlus} />
                <SemanticTokenCollectionProvider collection={zodiredTokenCollection}>
                  <Checkbox
                    title={t('.checkboxLabel')}
                    value={hasAcceptedTerms}
                    onChange={setHasAcceptedTerms}
                    gamepadAlias={AGREEMENT_ALIAS}
                    hintNarration={useFacetMap(
                      (hasAccepted) => (hasAccepted ? undefined : t('.checkboxUncheckedHint')),
                      [t],
                      [hasAcceptedTerms],
                    )}
                  />
                </SemanticTokenCollectionProvider>
                <PurchaseButton
                  order={order}
                  price={price}
                  isPriceKnown={useFacetMap((amount) => amount !== '', [], [knownPrice])}
                  hasAcceptedTerms={hasAcceptedTerms}
                  onClick={() => proceed(false)}
                />
              </fast-div>
              <Spacing size={3} />
              <InputLegend.Space />
            </ScrollView>
          </Grid.Column>
        </Grid.Row>
      </Grid>
      <PurchaseDialogs order={order} purchase={purchase} onPaid={askForAgreementAgain} />
      <ShowWhile is={profanityWarning.isVisible}>
        <ProfanityWarningModalRoute.Component onClose={profanityWarning.hide} />
      </ShowWhile>
    </ZodiredScreenLayout>
  );
}
