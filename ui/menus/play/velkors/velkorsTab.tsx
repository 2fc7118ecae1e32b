/*
 * Sets the Velkors tab inside its own token collection and gives OnlineTab a view for each account
 * state: a product page for the signed-out player, a banner above the list for the blocked one,
 * and the list alone as the normal content. Both restricted views turn off the header buttons. The
 * translated offline text is passed as a prop, so OnlineTab does the choosing and this component
 * only supplies the choices.
 */
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { AccountStateBanner } from '#kit/messages/banner/accountStateBanner';
import { AccountStateBannerLocation } from '#kit/messages/banner/bannerPlaces';
import { OnlineContentKind } from '#menus/shared/online/signInRequired';
import { Spacing } from '#primitives/spacing';
import { useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { OnlineTab } from '../online/onlineTab';
import { useLeaveVelkor } from './details/leaveVelkor';
import { VelkorsProductPage } from './velkorsProductPage';
import { VelkorsTabBody } from './velkorsTabBody';

/** The player's own Velkors, and those that they have joined. */
export function VelkorsTab() {
  const { t } = useTranslation('PlayScreen.velkorsTab');
  // Created above OnlineTab because the blocked body and the normal body are separate elements
  // that share this one action.
  const leave = useLeaveVelkor();
  // The signed-out page takes this as a prop, while the blocked view places it above the body,
  // which has no banner prop.
  const banner = (
    <>
      <Spacing size={2} />
      <AccountStateBanner tab={AccountStateBannerLocation.VelkorsTab} />
    </>
  );
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <OnlineTab
        kind={OnlineContentKind.VELKORS}
        noInternetText={t('.noInternetMessage')}
        signedOut={
          <VelkorsProductPage
            banner={banner}
            disableHeaderButtons
            footer={<InputLegend.Space extraSpace={<Spacing size={2} />} />}
          />
        }
        blocked={
          <>
            {banner}
            <VelkorsTabBody disableHeaderButtons onLeaveVelkor={leave} />
          </>
        }
      >
        <VelkorsTabBody onLeaveVelkor={leave} />
      </OnlineTab>
    </SemanticTokenCollectionProvider>
  );
}
