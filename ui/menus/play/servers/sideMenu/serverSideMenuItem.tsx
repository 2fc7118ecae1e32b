/*
 * Draws one server in the side menu and makes it the chosen one when the player selects it.
 * Selecting records telemetry and replaces the path; nothing is marked here directly. The tab body
 * reads the new path and loads the details, and the mark moves once those details carry this
 * item's id. Everything shown is mapped from the item facet, so the row follows when the facet
 * gets another server.
 */
import { useJoinedNarration } from '#kit/shared/joinedNarration';
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { networkWorldTypeSegment } from '#menus/shared/networkWorlds/networkWorldTypeSegment';
import { HighlightedIcon } from '#menus/shared/pictures/highlightedIcon';
import { Text } from '#primitives/text';
import { path } from '#router/routePatterns';
import { NetworkWorldType } from '#runtime/catalogue/networkWorlds';
import { Mount } from '#runtime/facets/components';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { SERVER_TAB } from '../../join/joinNetworkWorld';
import { useServerDetails } from '../serverDetails';

/** A server as the player chooses it. */
export interface ServerMenuEntry {
  /**
   * Shown as the title, read out by the narration and sent with the telemetry as the name of the
   * selected server.
   */
  label: string;
  /** The id, as it stands in paths. */
  value: string;
  /**
   * Decides the last segment of the path and which button name is recorded.
   */
  type: NetworkWorldType.ThirdParty | NetworkWorldType.External;
  /** The message of the day. */
  message: string;
  /**
   * Empty for servers that the player has added; the row then has no icon cell.
   */
  image: string;
}

/**
 * The hooks inside the JSX below run on every render in the same order, since none stands behind a
 * condition. Keep it so when adding parts: Mount decides what is shown, not whether a hook is
 * called.
 */
export function ServerSideMenuItem({ item }: { item: Facet<ServerMenuEntry> }) {
  const { t } = useTranslation('PlayScreen.serverTab');
  const { replace } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  const label = useFacetMap((server) => server.label, [], [item]);
  const message = useFacetMap((server) => server.message, [], [item]);
  const image = useFacetMap((server) => server.image, [], [item]);
  // the details may lag behind the path: the mark tells what is shown
  const selected = useFacetMap(({ value }, { id }) => value === String(id), [], [item, useServerDetails()]);
  // Label, id and type are taken from the item together, so the telemetry and the path speak of
  // the same server.
  const select = useFacetCallback(
    ({ label: selectedServerName, value, type }) =>
      () => {
        recordButton({
          button: type === NetworkWorldType.External ? 'SelectExternalServer' : 'SelectThirdPartyServer',
          screen: SERVER_TAB,
          details: { selectedServerName },
        });
        // Replaces instead of pushing, so looking through ten servers leaves no ten steps to go
        // back through. The id goes through the path tag because the tab body runs it through
        // decodePathValue.
        replace(path`/play/servers/${value}/${networkWorldTypeSegment(type)}`);
      },
    [recordButton, replace],
    [item],
  );
  return (
    <SideMenu.ListItem
      value={item}
      itemId={useFacetMap(({ value }) => value, [], [item])}
      selected={selected}
      onSelect={select}
      narrationText={useJoinedNarration(label, message)}
      inputLegend={t('.sideMenuInputLegend')}
      hasSubtitle
    >
      <SideMenu.ItemRow isTall>
        <Mount when={useFacetMap(Boolean, [], [image])}>
          <SideMenu.ItemCell>
            <DeferredMount>
              <HighlightedIcon iconSrc={image} variant="large" border selected={selected} />
            </DeferredMount>
          </SideMenu.ItemCell>
        </Mount>
        <SideMenu.ItemMain>
          <Text type="body" overflowEllipsis>
            {label}
          </Text>
          <Mount when={useFacetMap(Boolean, [], [message])}>
            <Text type="captionShort" variant="dimmer" overflowEllipsis>
              {message}
            </Text>
          </Mount>
        </SideMenu.ItemMain>
      </SideMenu.ItemRow>
    </SideMenu.ListItem>
  );
}
