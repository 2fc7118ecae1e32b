/*
 * Turns the path into a chosen server, has its details loaded and lays out the side menu beside
 * the details column. The path is the source of truth: a menu item replaces it, the selection is
 * derived from it, and an effect passes the selection to the engine. The details come back through
 * a shared facet that the columns read, so for a moment they may still belong to the server chosen
 * before.
 */
import { useRef } from 'react';
import { Landmark } from '#focus/engine/landmark';
import { Grid } from '#kit/layout/grid';
import { networkWorldTypeSegment } from '#menus/shared/networkWorlds/networkWorldTypeSegment';
import { decodePathValue } from '#router/routePatterns';
import { TaskState } from '#runtime/catalogue/enums';
import { buildSettingsFacet } from '#runtime/catalogue/gameOptions';
import {
  externalServerWorldListFacet,
  NetworkWorldType,
  networkWorldDetailsFacet,
  thirdPartyWorldListFacet,
} from '#runtime/catalogue/networkWorlds';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useRouteParams, useWhileShown } from '#runtime/services/routing';
import { ServerDetailsColumn } from './details/serverDetailsColumn';
import { ServerFocusAlias } from './serverFocusAlias';
import { ServersSideMenu } from './sideMenu/serversSideMenu';
import './serversTabBody.css';

/**
 * Comes from the same function that the menu items use to build their paths, so writing and
 * reading a path can't disagree on the segment.
 */
const EXTERNAL = networkWorldTypeSegment(NetworkWorldType.External);

/** The server that the path names, else the first featured one; empty while there is none. */
function useSelection(): { id: Facet<string>; type: Facet<NetworkWorldType> } {
  // Example: /play/servers/99/external with no added server 99 gives no named id, so the result is
  // the first featured id with the type ThirdParty. Ids of featured servers are not checked
  // against their list.
  const params = useRouteParams();
  const featured = useSharedFacet(thirdPartyWorldListFacet);
  const named = useFacetMap(
    ({ id, type }, { externalServerWorlds }) => {
      const serverId = id && decodePathValue(id);
      // The path holds text, so the id in the list is turned into a string before the strict
      // comparison. Removing the shown server from the list makes this true and moves the
      // selection on.
      const isGone =
        type === EXTERNAL && !externalServerWorlds.some((server) => String(server.id) === serverId);
      return isGone ? undefined : serverId;
    },
    [],
    [params, useSharedFacet(externalServerWorldListFacet)],
  );
  // Both values depend on the named id. If the type were read from the path alone, a missing added
  // server would pair a featured id with the type External.
  return {
    id: useFacetMap(
      (id, { thirdPartyWorlds }) => id ?? thirdPartyWorlds?.[0]?.id ?? '',
      [],
      [named, featured],
    ),
    type: useFacetMap(
      (id, { type }) =>
        id !== undefined && type === EXTERNAL ? NetworkWorldType.External : NetworkWorldType.ThirdParty,
      [],
      [named, params],
    ),
  };
}

/** The servers beside the one that is chosen. */
export function ServersTabBody() {
  const rowRef = useRef<HTMLElement>(null);
  const detailsRef = useRef<HTMLElement>(null);
  const scrollViewRef = useRef<HTMLElement>(null);
  const details = useSharedFacet(networkWorldDetailsFacet);
  // Any state other than DONE counts as loading, a failed fetch included, except in a dev build,
  // which doesn't wait for the featured list.
  const isMenuLoading = useFacetMap(
    ({ fetchThirdPartyWorldsTaskState }, { isDevBuild }) =>
      fetchThirdPartyWorldsTaskState !== TaskState.DONE && !isDevBuild,
    [],
    [useSharedFacet(thirdPartyWorldListFacet), useSharedFacet(buildSettingsFacet)],
  );
  // The menu counts too, because the fallback selection is taken from the featured list.
  const areDetailsLoading = useFacetMap(
    ({ hasLoadedDetails }, isLoading) => isLoading || !hasLoadedDetails,
    [],
    [details, isMenuLoading],
  );

  const load = useFacetCallback(
    (data) => (id: string, type: NetworkWorldType) => data.loadNetworkWorldDetails(id, type),
    [],
    [details],
  );
  const selection = useSelection();
  // Runs for a new id or type. The third source hands over a constant instead of the details, so
  // their content plays no part in what is loaded.
  useFacetEffect(
    (id, type, _canLoad) => {
      load(id, type);
      // The same scroll view serves one server after another; without this, a new server would
      // open as far down as the last one was left.
      if (scrollViewRef.current) scrollViewRef.current.scrollTop = 0;
    },
    [load],
    [useWhileShown(selection.id), useWhileShown(selection.type), useFacetMap(() => true, [], [details])],
  );
  // The outer landmark hands focus to the side menu, or to what it remembers; the inner one hands
  // it to the description of the server.
  return (
    <Landmark
      containerRef={rowRef}
      delegateFocusByAlias={ServerFocusAlias.SERVER_SIDE_MENU}
      delegateFocusFromMemory
    >
      <Grid.Row innerRef={rowRef} fullHeight>
        <Grid.Column wideSize={4} narrowSize={3}>
          <ServersSideMenu loading={isMenuLoading} />
        </Grid.Column>
        <Grid.Column wideSize={8} narrowSize={5}>
          <Landmark containerRef={detailsRef} delegateFocusByAlias={ServerFocusAlias.SERVER_DESCRIPTION}>
            <fast-div ref={detailsRef} className="server-details-column">
              <ServerDetailsColumn loading={areDetailsLoading} scrollViewRef={scrollViewRef} />
            </fast-div>
          </Landmark>
        </Grid.Column>
      </Grid.Row>
    </Landmark>
  );
}
