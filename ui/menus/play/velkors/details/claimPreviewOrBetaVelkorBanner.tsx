/*
 * Shows an informative banner whose link opens the screen for choosing a Velkor. The text follows
 * the build settings: `.text.beta` if `isBetaBuild` holds, and `.text.preview` otherwise. Nothing
 * here checks that the build is a preview, so whoever mounts the banner has to decide that. The
 * token collection is provided around the whole banner, which puts the text and the link under the
 * same theme.
 */
import { Banner } from '#kit/messages/banner/banner';
import { buildSettingsFacet } from '#runtime/catalogue/gameOptions';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';

/** Tells players of test builds that a Velkor to try waits for them. */
export function ClaimPreviewOrBetaVelkorBanner() {
  const { t } = useTranslation('ClaimPreviewOrBetaVelkorBanner');
  const { push } = useRouterApi();
  return (
    <SemanticTokenCollectionProvider collection={zodiredTokenCollection}>
      <Banner role="informative">
        <Banner.Text>
          {useFacetMap(
            ({ isBetaBuild }) => t(isBetaBuild ? '.text.beta' : '.text.preview'),
            [t],
            [useSharedFacet(buildSettingsFacet)],
          )}
        </Banner.Text>
        <Banner.Link
          data-testId="velkors-tab-claim-preview-velkor-banner-link"
          onClick={() => push('/velkors-choose-velkor/velkor-subscriptions')}
        >
          {t('.link')}
        </Banner.Link>
      </Banner>
    </SemanticTokenCollectionProvider>
  );
}
