/*
 * Puts notices above the server details: one where a developer build rules out third party
 * servers, one for a high ping. At most one of them shows at a time.
 */
import { Notice } from '#kit/messages/banner/notice';
import { Spacing } from '#primitives/spacing';
import { PingStatus } from '#runtime/catalogue/networkWorlds';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { useDevBuildServersWarning } from '../../online/onlineTabState';
import { useServerDetails } from '../serverDetails';

/** For developers alone, and so in no other language. */
const DEV_BUILD_NOTICE =
  'Third party servers are not available in Dov32 builds, to access this type of servers use an DXA build';

/** Warns of what makes playing on the server hard. */
export function ServerNotifications() {
  const { t } = useTranslation('PlayScreen.serverTab.ServerNotifications');
  const isDevBuild = useDevBuildServersWarning();
  // The developer notice wins: with a high ping and that notice up, this is false, since a slow
  // way hardly matters to a server that cannot be used.
  const isSlow = useFacetMap(
    ({ pingStatus }, hasNone) => pingStatus === PingStatus.High && !hasNone,
    [],
    [useServerDetails(), isDevBuild],
  );
  // Each spacer is mounted with its notice, so no gap is left when there is none.
  return (
    <>
      <Mount when={isDevBuild}>
        <Notice text={DEV_BUILD_NOTICE} />
        <Spacing size={2} />
      </Mount>
      <Mount when={isSlow}>
        <Notice text={t('.highPingWarning')} />
        <Spacing size={2} />
      </Mount>
    </>
  );
}
