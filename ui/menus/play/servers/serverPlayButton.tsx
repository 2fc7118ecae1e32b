/*
 * Builds the play button for the server whose details the game has loaded, so no id has to be
 * passed in. The same details decide what is narrated, which join is called, which warning applies
 * and where that warning is found. A press goes through the join gate, which gets the join, the
 * flag for the warning and its path together.
 */
import { useRef } from 'react';
import { Button } from '#controls/button/button';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { Landmark } from '#focus/engine/landmark';
import { networkWorldTypeSegment } from '#menus/shared/networkWorlds/networkWorldTypeSegment';
import { useJoinGate } from '#menus/social/join/joinGate';
import { Spacing } from '#primitives/spacing';
import { path } from '#router/routePatterns';
import { notificationOptionsFacet } from '#runtime/catalogue/messages';
import { type NetworkWorldDetails, NetworkWorldType, PingStatus } from '#runtime/catalogue/networkWorlds';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { useJoinNetworkServer } from '../join/joinNetworkWorld';
import { useServersDisabled } from '../online/onlineTabState';
import { ServerState } from './details/serverState';
import { isAddedServer, useServerDetails } from './serverDetails';
import { ServerFocusAlias } from './serverFocusAlias';

/** Joins the server whose details are shown, the first time by way of a warning. */
function usePlay(details: Facet<NetworkWorldDetails>): () => void {
  const { thirdParty, external } = useJoinNetworkServer();
  // The facet holds a function already bound to the id and type at hand, so a press joins the
  // server that is shown at that time. A type that is neither of the two joins nothing.
  const join = useFacetMap(
    ({ id, type }) =>
      () => {
        if (type === NetworkWorldType.ThirdParty) thirdParty(id);
        else if (type === NetworkWorldType.External) external(id);
      },
    [thirdParty, external],
    [details],
  );
  // The two warnings are remembered apart: having dismissed the one for featured servers does not
  // skip the one for added servers. Every type other than ThirdParty goes by the IP warning.
  const hasSeenWarning = useFacetMap(
    ({ type }, { doNotShowMultiplayerOnlineSafetyWarning, doNotShowMultiplayerIpSafetyWarning }) =>
      type === NetworkWorldType.ThirdParty
        ? doNotShowMultiplayerOnlineSafetyWarning
        : doNotShowMultiplayerIpSafetyWarning,
    [],
    [details, useSharedFacet(notificationOptionsFacet)],
  );
  // An added server with the id 2 gives '/online-play-warning/external/2'.
  const warningPath = useFacetMap(
    ({ id, type }) => path`/online-play-warning/${networkWorldTypeSegment(type)}/${id}`,
    [],
    [details],
  );
  return useJoinGate({ join, hasSeenWarning, warningPath });
}

/**
 * Any other ping status is narrated as unavailable.
 */
const pingSuffixes: { readonly [S in PingStatus]?: string } = {
  [PingStatus.Low]: '.PlaySuffixExtServerLowPing',
  [PingStatus.Medium]: '.PlaySuffixExtServerMediumPing',
  [PingStatus.High]: '.PlaySuffixExtServerHighPing',
};

/** A featured server tells of its ping and players by itself. */
function narrationSuffix(server: NetworkWorldDetails, t: ScopedTranslate): string {
  if (!isAddedServer(server)) return t('.PlaySuffix');
  const { pingStatus, playerCount } = server;
  // Only exactly one player takes the singular; 0 goes with the text for many. Low ping and 3
  // players give the low ping text, a space, then the text for many with '3' filled in.
  const players = playerCount === 1 ? '.PlaySuffixExtServerOnePlayer' : '.PlaySuffixExtServerManyPlayers';
  return `${t(pingSuffixes[pingStatus] ?? '.PlaySuffixExtServerUnavailablePing')} ${t(players, [`${playerCount}`])}`;
}

interface ServerPlayButtonProps {
  loading: Facet<boolean>;
  /** Puts ping and players above the button. */
  showServerDetails?: boolean;
}

/** Leads onto the server whose details are shown. */
export function ServerPlayButton({ loading, showServerDetails = false }: ServerPlayButtonProps) {
  const { t } = useTranslation('PlayScreen.serverTab');
  // Ties the landmark to the panel's element, and stays null when the button is shown without the
  // panel.
  const ref = useRef<HTMLElement>(null);
  const details = useServerDetails();
  // Built before the choice of layout because its properties call hooks, which must run in the
  // same order on every render. One true obstacle is enough to disable the button, so a further
  // reason can simply join that list.
  const button = (
    <Button
      variant="hero"
      horizontal
      delayedClick
      inputLegend={t('.Play')}
      narrationSuffix={useFacetMap((server) => narrationSuffix(server, t), [t], [details])}
      gamepadAlias={ServerFocusAlias.SERVER_DESCRIPTION}
      data-testid="server-play-button"
      disabled={useFacetMap((...obstacles) => obstacles.includes(true), [], [loading, useServersDisabled()])}
      onClick={usePlay(details)}
    >
      {t('.Play')}
    </Button>
  );
  if (!showServerDetails) return button;
  return (
    <Landmark containerRef={ref}>
      <fast-div ref={ref} className="server-play-panel">
        <SurfacePanel role="neutral100" border>
          <ServerState />
          <Spacing size={4} />
          {button}
        </SurfacePanel>
      </fast-div>
    </Landmark>
  );
}
