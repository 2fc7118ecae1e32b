/*
 * Shows one translated sentence in an informative banner, wrapped in the zodired token collection
 * so that it does not depend on the colours of the page around it.
 */
import { Banner } from '#kit/messages/banner/banner';
import { useTranslation } from '#runtime/services/translation';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';

/** Tells players of test builds where they can buy a Velkor. */
export function PurchaseVelkorOnRetailBanner() {
  const { t } = useTranslation('PurchaseVelkorOnRetailBanner');
  return (
    <SemanticTokenCollectionProvider collection={zodiredTokenCollection}>
      <Banner role="informative">
        <Banner.Text>{t('.text')}</Banner.Text>
      </Banner>
    </SemanticTokenCollectionProvider>
  );
}
