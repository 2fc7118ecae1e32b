import { Button } from '#controls/button/button';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import type { Order } from './order';

interface PurchaseButtonProps {
  order: Order;
  price: Facet<string>;
  hasAcceptedTerms: Facet<boolean>;
  onClick(): void;
}

export function PurchaseButton({ order, price, hasAcceptedTerms, onClick }: PurchaseButtonProps) {
  const { t } = useTranslation('VelkorsPurchaseSubscriptionRoute');
  const label =
    order.subscriptionId !== ''
      ? '.heroButton.renew'
      : order.plan === 'trial'
        ? '.heroButton.trial'
        : '.heroButton.create';
  return (
    <SurfacePanel>
      <Button
        linebreak
        variant="hero"
        inputLegend={t('.select')}
        disabled={useFacetMap((hasAccepted) => !hasAccepted, [], [hasAcceptedTerms])}
        narrationSuffix={useFacetMap(
          (hasAccepted) =>
            hasAccepted
              ? ''
              : joinNarration([t('.purchaseButton.disabled'), t('.purchaseButton.disabled.hint')]),
          [t],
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
