/*
 * Shows the button that orders and keeps it disabled until the price is known and the terms are
 * accepted. The order picks the label, the price fills it in, and a press is only handed on to the
 * caller.
 */
import { Button } from '#controls/button/button';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import type { Order } from './order';

interface PurchaseButtonProps {
  order: Order;
  price: Facet<string>;
  /**
   * Kept apart from the price, which is merely text to show and may be a placeholder.
   */
  isPriceKnown: Facet<boolean>;
  hasAcceptedTerms: Facet<boolean>;
  onClick(): void;
}

export function PurchaseButton({
  order,
  price,
  isPriceKnown,
  hasAcceptedTerms,
  onClick,
}: PurchaseButtonProps) {
  const { t } = useTranslation('VelkorsPurchaseSubscriptionRoute');
  // A subscription id goes before the plan, so a renewal reads as one whatever plan it is for.
  const label =
    order.subscriptionId !== ''
      ? '.heroButton.renew'
      : order.plan === 'trial'
        ? '.heroButton.trial'
        : '.heroButton.create';
  // not before the store has sent anything at all, either
  const canBuy =
    useFacetUnwrap(
      useFacetMap((...conditions) => !conditions.includes(false), [], [isPriceKnown, hasAcceptedTerms]),
    ) === true;
  // The hint is read out only while the terms are not accepted. If just the price is missing, the
  // player hears that the button is disabled and no more. The trial label gets no amount.
  return (
    <SurfacePanel>
      <Button
        linebreak
        variant="hero"
        inputLegend={t('.select')}
        disabled={!canBuy}
        narrationSuffix={useFacetMap(
          (hasAccepted) =>
            joinNarration([
              !canBuy && t('.purchaseButton.disabled'),
              !hasAccepted && t('.purchaseButton.disabled.hint'),
            ]),
          [t, canBuy],
          [hasAcceptedTerms],
        )}
        onClick={onClick}
      >
        {useFacetMap(
          (amount) => t(label, label === '.heroButton.trial' ? [] : [amount]),
          [t, label],
          [price],
        )}
      </Button>
    </SurfacePanel>
  );
}
