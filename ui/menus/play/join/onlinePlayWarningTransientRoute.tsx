/*
 * Shows a warning before online play and, on proceeding, joins the world named by the path. The
 * type segment selects both the wording and the way to join, while the id is decoded before it is
 * used. Proceeding also sets the option that switches off the warning concerned; going back leaves
 * the options as they are.
 */
import { Button } from '#controls/button/button';
import { networkWorldTypeSegment } from '#menus/shared/networkWorlds/networkWorldTypeSegment';
import { TransientScreenLayout } from '#menus/shared/transientScreen/transientScreenLayout';
import { useJoinVelkorWorld } from '#menus/velkor/join/joinVelkorWorld';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { decodePathValue } from '#router/routePatterns';
import { JoinVelkorSource } from '#runtime/catalogue/enums';
import { notificationOptionsFacet } from '#runtime/catalogue/messages';
import { NetworkWorldType } from '#runtime/catalogue/networkWorlds';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacetPropSetter } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouteParams, useRouterApi, useSearchParams } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useJoinLanOrFriendServer, useJoinNetworkServer } from './joinNetworkWorld';

/**
 * The names on the left are matched to the types by position, so both lists must keep the same
 * order. The values are path segments, ready to be compared with the type in the route's
 * parameters.
 */
const [external, velkor, thirdParty, lan] = [
  NetworkWorldType.External,
  NetworkWorldType.Velkor,
  NetworkWorldType.ThirdParty,
  NetworkWorldType.LAN,
].map(networkWorldTypeSegment);

/** Joins what the path names, and remembers that the player has read the warning about it. */
function useProceed(pathId: Facet<string>): () => void {
  const params = useRouteParams();
  const joinServer = useJoinNetworkServer();
  const joinLanOrFriend = useJoinLanOrFriendServer();
  // The Velkor's id is bound here as a facet, which is why joinVelkor is called without an
  // argument below.
  const joinVelkor = useJoinVelkorWorld({
    worldId: pathId,
    screen: 'VelkorsTabContent',
    button: 'PlayVelkor',
    telemetryLocation: JoinVelkorSource.PlayScreen,
  });
  const hideIpWarning = useSharedFacetPropSetter(
    notificationOptionsFacet,
    'doNotShowMultiplayerIpSafetyWarning',
  );
  const hideOnlineWarning = useSharedFacetPropSetter(
    notificationOptionsFacet,
    'doNotShowMultiplayerOnlineSafetyWarning',
  );
  return useFacetCallback(
    ({ type, id }, query) =>
      () => {
        // A missing id stays undefined, so that the default parameter of the server joins can fill
        // in the id of the loaded details. A present one is decoded: l%2F1 becomes l/1.
        const worldId = id && decodePathValue(id);
        // An added server has a warning option of its own. The early return keeps the online
        // warning in place for the other kinds of world.
        if (type === external) {
          hideIpWarning(true);
          joinServer.external(worldId);
          return;
        }
        // A nearby or friend's world has no loaded details to fall back on, so without an id
        // nothing is joined. For isFriendWorld the presence of the parameter counts, not its
        // value.
        if (type === velkor) joinVelkor();
        else if (type === thirdParty) joinServer.thirdParty(worldId);
        else if (type === lan && worldId) joinLanOrFriend(worldId, query.has('isFriendWorld'));
        // Reached for an unknown type as well, which joins nothing but still counts as having read
        // the warning.
        hideOnlineWarning(true);
      },
    [joinServer, joinLanOrFriend, joinVelkor, hideIpWarning, hideOnlineWarning],
    [params, useSearchParams()],
  );
}

/**
 * Shared by the scroll view and the button: the view hands its focus to the element with this
 * alias, so the two must match.
 */
const proceedAlias = 'online-play-warning-proceed-button';

/** Tells once, before the player first plays with others online, what to beware of. */
export function OnlinePlayWarningTransientRoute() {
  const { t } = useTranslation('PlayScreen.onlinePlayWarning');
  const { goBack } = useRouterApi();
  const params = useRouteParams();
  // The default gives decodePathValue a string even when the path has no id.
  const pathId = useFacetMap(({ id = '' }) => decodePathValue(id), [], [params]);
  // The type third-party leads to '.thirdParty.header' and '.thirdParty.body'; other types, known
  // or not, get the generic pair.
  const group = useFacetMap(
    ({ type }) => (type === thirdParty ? '.thirdParty' : '.multiplayerGeneric'),
    [],
    [params],
  );
  const header = useFacetMap((name) => t(`${name}.header`), [t], [group]);
  const body = useFacetMap((name) => t(`${name}.body`), [t], [group]);
  return (
    <TransientScreenLayout.Root
      title={t('.title')}
      gamepadAlias="online-play-transient-route"
      screenAnalyticsId="online-play-warning"
      disableBackButton={false}
    >
      <NarrationGroup text={useFacetMap((...texts) => joinNarration(texts), [], [header, body])}>
        <ScrollView delegateFocusByAlias={proceedAlias}>
          <TransientScreenLayout.Body>
            <Text type="body">{header}</Text>
            <Spacing size={3} />
            <Text type="captionLong">{body}</Text>
          </TransientScreenLayout.Body>
          <TransientScreenLayout.Footer>
            <Button horizontal inputLegend={t('.back')} onClick={goBack}>
              {t('.back')}
            </Button>
            <Spacing size={3} />
            <Button
              horizontal
              variant="primary"
              inputLegend={t('.proceed')}
              gamepadAlias={proceedAlias}
              onClick={useProceed(pathId)}
            >
              {t('.proceed')}
            </Button>
          </TransientScreenLayout.Footer>
        </ScrollView>
      </NarrationGroup>
    </TransientScreenLayout.Root>
  );
}
