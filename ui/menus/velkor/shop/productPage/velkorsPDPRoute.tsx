/*
 * Shows the product page in its own colour tokens and screen frame, or a message in its place when
 * multiplayer is denied. The product element is built once and handed to FirstMatch twice: as the
 * case for a player who needs the account banner, and as what is left when no case holds. The
 * facets for a beta build and for the account need steer both the banners in the header and the
 * hiding of the upsell button.
 */
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { AccountStateBanner } from '#kit/messages/banner/accountStateBanner';
import { AccountStateBannerLocation } from '#kit/messages/banner/bannerPlaces';
import {
  MultiplayerPermissionMessage,
  PlatformMultiplayerDisabledMessage,
} from '#kit/messages/multiplayerMessages';
import {
  useIsMultiplayerDeniedByParent,
  useIsMultiplayerDeniedByPlatform,
} from '#kit/permissions/multiplayerPermission';
import { FirstMatch } from '#kit/shared/firstMatch';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { Spacing } from '#primitives/spacing';
import { buildSettingsFacet } from '#runtime/catalogue/gameOptions';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { useNeedsAccountBanner } from '../needsAccountBanner';
import { PurchaseVelkorOnRetailBanner } from './purchaseVelkorOnRetailBanner';
import { VelkorsPDPContent } from './velkorsPDPContent';

/** The page that sells Velkors. */
export function VelkorsPDPRoute() {
  const { t } = useTranslation('VelkorsPDPScreen');
  const needsAccount = useNeedsAccountBanner();
  const isBeta = useFacetMap(({ isAnyBeta }) => isAnyBeta, [], [useSharedFacet(buildSettingsFacet)]);
  // One reason is enough to hide the upsell button: a beta build without an account need gives
  // [true, false], which includes true. Both banners can show together, and each brings its own
  // gap, so an absent banner leaves no empty space.
  const product = (
    <VelkorsPDPContent
      hideUpsellButton={useFacetMap((...reasons) => reasons.includes(true), [], [isBeta, needsAccount])}
      header={
        <>
          <Spacing size={3} />
          <Mount when={isBeta}>
            <PurchaseVelkorOnRetailBanner />
            <Spacing size={3} />
          </Mount>
          <Mount when={needsAccount}>
            <AccountStateBanner tab={AccountStateBannerLocation.VelkorsPDP} />
            <Spacing size={3} />
          </Mount>
        </>
      }
      footer={<InputLegend.Space />}
    />
  );
  // The account need stands before the two denials because its banner is part of the product's
  // header, which a denial message replaces. The permission hooks run on each render, whichever
  // case is chosen, as the list is built before FirstMatch sees it.
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <ZodiredScreenLayout
        title={t('.title')}
        screenAnalyticsId="Velkors-PDP"
        gamepadAlias="velkors-pdp"
        delegateByAlias="velkors-pdp-scrollview"
      >
        <Grid>
          <Grid.Row fullHeight>
            <Grid.Column wideSize={12} narrowSize={8}>
              <FirstMatch
                cases={[
                  [needsAccount, product],
                  [
                    useIsMultiplayerDeniedByParent(),
                    <MultiplayerPermissionMessage
                      key="parental"
                      variant="parental"
                      inputLegendExtraSpace={<InputLegend.Space />}
                    />,
                  ],
                  [useIsMultiplayerDeniedByPlatform(), <PlatformMultiplayerDisabledMessage key="platform" />],
                ]}
              >
                {product}
              </FirstMatch>
            </Grid.Column>
          </Grid.Row>
        </Grid>
      </ZodiredScreenLayout>
    </SemanticTokenCollectionProvider>
  );
}
