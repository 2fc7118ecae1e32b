/*
 * Draws one plan as a card, with title, monthly price, feature list and buy button. The plan
 * object supplies translation keys, the price field and routes, so the same code serves both
 * plans. The picker state arrives as a facet and steers two things here: the card's loading look
 * and whether the button can be pressed. The trial facet changes the Plus button and is also
 * handed to the feature list.
 */
import { Button } from '#controls/button/button';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { offerRepositoryFacet } from '#runtime/catalogue/velkors';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { PlanCard } from './planCard';
import { PlanFeatureList } from './planFeatureList';
import type { PlanPickerState } from './planPickerState';
import type { Plan } from './plans';
import './planOffer.css';

interface PlanOfferProps {
  plan: Plan;
  state: Facet<PlanPickerState>;
  hasFreeTrial: Facet<boolean>;
}

/** A plan with its price, and the way to buy it. */
export function PlanOffer({ plan, state, hasFreeTrial }: PlanOfferProps) {
  const { t } = useTranslation('VelkorsPlanPickerScreen');
  // Uses the plan's own field name as the key into the offers, so the Core card reads
  // coreSubscriptionPrice.
  const price = useFacetMap((offers) => offers[plan.price], [plan], [useSharedFacet(offerRepositoryFacet)]);
  const isLoading = useFacetMap((current) => current === 'show-spinner', [], [state]);
  return (
    <PlanCard
      reflectionRole={plan.reflectionRole}
      narration={useFacetMap((text) => t(plan.narration, [text]), [t, plan], [price])}
      isLoading={isLoading}
      planTitle={
        <>
          <Text type="header5A" align="center">
            {t(plan.title)}
          </Text>
          <Spacing size={2} />
          <fast-div className="plan-price">
            <Text type="header4B" variant="stronger" align="center">
              {price}
            </Text>
            <Text type="body">/{t('.priceMonthly')}</Text>
          </fast-div>
        </>
      }
      button={<BuyButton plan={plan} state={state} hasFreeTrial={hasFreeTrial} />}
    >
      <PlanFeatureList isCorePlan={plan.name === 'core'} hasFreeTrial={hasFreeTrial} isLoading={isLoading} />
    </PlanCard>
  );
}

function BuyButton({ plan, state, hasFreeTrial }: PlanOfferProps) {
  const { t } = useTranslation('VelkorsPlanPickerScreen');
  const { push } = useRouterApi();
  const isSoldHere = useFeatureFlag('zodired.velkorsZirvoUIPurchaseEnabled');
  // Needs a definite true from the facet, so a trial that is not yet known counts as none. Core
  // keeps its normal label even when the player has a free trial.
  const isTrial = useFacetUnwrap(hasFreeTrial) === true && plan.name === 'plus';
  const label = t(isTrial ? '.buyVelkorsPlusButtonTrial' : plan.buyButton);
  return (
    <Button
      variant={isTrial ? 'primary' : 'secondary'}
      linebreak
      inputLegend={label}
      gamepadAlias={plan.buyButtonAlias}
      narrationSuffix={t(plan.buyButtonHint)}
      disabled={useFacetMap(
        (current) => current === plan.soldOutState || current === 'show-account-state-banner',
        [plan],
        [state],
      )}
      onClick={() => {
        // The trial matters to the purchase route but not to gameScreen. Plus with a trial goes to
        // /velkors-purchase-subscription/plus-free-trial when the flag is on, and to
        // /velkors-plus-pdp?tab=default when it is off.
        const offer = isTrial ? 'plus-free-trial' : plan.name;
        push(isSoldHere ? `/velkors-purchase-subscription/${offer}` : plan.gameScreen);
      }}
    >
      {label}
    </Button>
  );
}
