import { Button } from '../../../controls/button/button';
import { SurfacePanel } from '../../../controls/surfacePanel/surfacePanel';
import { ReconcilerState, velkorsPurchaseReconcilerQueriesFacet } from '../../../runtime/catalogue/velkors';
import { useFacetMap } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import type { Facet } from '../../../runtime/facets/values';
import { joinNarration } from '../../../runtime/services/narration/narrationReading';
import { useTranslation } from '../../../runtime/services/translation';
import type { Order } from './order';

const { PREPARING_APP_STORE, APP_STORE_READY } = ReconcilerState;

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
  // until the game knows of no earlier purchase, the player might pay for the same thing twice
  const isSearching = useFacetMap(
    ({ state }) => state === PREPARING_APP_STORE || state === APP_STORE_READY,
    [],
    [useSharedFacet(velkorsPurchaseReconcilerQueriesFacet)],
  );
  return (
    <SurfacePanel>
      <Button
        variant="hero"
        inputLegend={t('.select')}
        disabled={useFacetMap(
          (hasAccepted, searches) => !hasAccepted || searches,
          [],
          [hasAcceptedTerms, isSearching],
        )}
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
        {useFacetMap((amount) => t(label, [amount]), [t, label], [price])}
      </Button>
    </SurfacePanel>
  );
}
