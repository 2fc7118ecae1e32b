/*
 * Wraps the list of servers in the online tab and supplies what to show in its other states.
 * OnlineTab chooses between these pieces; the body itself knows nothing of sign-in, connection or
 * permissions.
 */
import { AccountStateBanner } from '#kit/messages/banner/accountStateBanner';
import { AccountStateBannerLocation } from '#kit/messages/banner/bannerPlaces';
import { OnlineContentKind } from '#menus/shared/online/signInRequired';
import { Spacing } from '#primitives/spacing';
import { useTranslation } from '#runtime/services/translation';
import { OnlineTab, OnlineTabMessageLayout } from '../online/onlineTab';
import { PlayScreenGenericError } from '../online/playScreenGenericError';
import { ServersTabBody } from './serversTabBody';

/** The servers that the player can join. */
export function ServersTab() {
  const { t } = useTranslation('PlayScreen.serverTab');
  // Used for both the signed-out and the blocked state: the banner stands above the same body, so
  // servers can be looked at even when they can't be joined.
  const toLookAt = (
    <>
      <Spacing size={2} />
      <AccountStateBanner tab={AccountStateBannerLocation.ServersTab} />
      <ServersTabBody />
    </>
  );
  return (
    <OnlineTab
      kind={OnlineContentKind.SERVERS}
      noInternetText={t('.noInternetMessage')}
      signedOut={toLookAt}
      blocked={toLookAt}
      noContent={
        <OnlineTabMessageLayout>
          <PlayScreenGenericError context="servers" />
        </OnlineTabMessageLayout>
      }
    >
      <ServersTabBody />
    </OnlineTab>
  );
}
