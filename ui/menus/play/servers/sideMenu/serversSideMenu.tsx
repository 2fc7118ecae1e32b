/*
 * Builds the side menu of the servers tab from two engine lists. Both are mapped to the same entry
 * shape, so one section component and one item component serve featured and added servers alike.
 * The button for adding a server stands above them where the device supports it. The loading state
 * is handed in by the tab body, which also uses it for the details.
 */
import { Button } from '#controls/button/button';
import { Icons } from '#kit/icons/icons';
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { Spacing } from '#primitives/spacing';
import {
  externalServerWorldListFacet,
  NetworkWorldType,
  thirdPartyWorldListFacet,
} from '#runtime/catalogue/networkWorlds';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { useRouterApi } from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider } from '#theme/tokens/tokenAccess';
import { SERVER_TAB } from '../../join/joinNetworkWorld';
import { useServersDisabled } from '../../online/onlineTabState';
import { ServerFocusAlias } from '../serverFocusAlias';
import { type ServerMenuEntry, ServerSideMenuItem } from './serverSideMenuItem';

/**
 * Opens the screen for adding a server. It is disabled by the shared rule for servers, while the
 * lists below it stay open to look at.
 */
function AddServerButton() {
  const { t } = useTranslation('PlayScreen.serverTab');
  // Pushes, unlike the menu items, which replace: going back from the add screen returns to the
  // servers.
  const { push } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  return (
    <SideMenu.Item>
      <Button
        linebreak
        Icon={Icons.Plus}
        inputLegend={t('.addServer')}
        disabled={useServersDisabled()}
        onClick={() => {
          recordButton({ button: 'AddServer', screen: SERVER_TAB });
          push('/play/servers/add');
        }}
      >
        {t('.addServer')}
      </Button>
    </SideMenu.Item>
  );
}

interface SectionProps {
  /** Key of its title. */
  title: '.featuredServer' | '.externalServer';
  /**
   * Also gives the number in the title, so the count and the rows can't drift apart.
   */
  servers: Facet<readonly ServerMenuEntry[]>;
}

/**
 * A titled group of servers. The same label serves as the visible divider and as the narration of
 * the group.
 */
function Section({ title, servers }: SectionProps) {
  const { t } = useTranslation('PlayScreen.serverTab');
  // The number is passed to the translation as text: three servers give ['3'].
  const label = useFacetMap(({ length }) => t(title, [`${length}`]), [t, title], [servers]);
  return (
    <>
      <SideMenu.Divider label={label} />
      <NarrationGroup text={label}>
        <SideMenu.ItemList items={servers} renderItem={({ item }) => <ServerSideMenuItem item={item} />} />
      </NarrationGroup>
    </>
  );
}

/**
 * The engine's list may be absent, which gives an empty section instead of an error. The ids are
 * used as they are, since they are text already.
 */
const useFeaturedServers = (): Facet<readonly ServerMenuEntry[]> =>
  useFacetMap(
    ({ thirdPartyWorlds }) =>
      (thirdPartyWorlds ?? []).map(({ id, name, msgOfTheDay, image }) => ({
        label: name,
        value: id,
        type: NetworkWorldType.ThirdParty,
        message: msgOfTheDay,
        image,
      })),
    [],
    [useSharedFacet(thirdPartyWorldListFacet)],
  );

/**
 * The numeric id becomes text here, 2 becoming '2', to match what stands in the path and what the
 * item compares. These servers have no picture, and the empty image makes the item leave out its
 * icon.
 */
const useAddedServers = (): Facet<readonly ServerMenuEntry[]> =>
  useFacetMap(
    ({ externalServerWorlds }) =>
      externalServerWorlds.map(({ id, name, msgOfTheDay }) => ({
        label: name,
        value: `${id}`,
        type: NetworkWorldType.External,
        message: msgOfTheDay,
        image: '',
      })),
    [],
    [useSharedFacet(externalServerWorldListFacet)],
  );

/** The servers that the game recommends, and those that the player has added. */
export function ServersSideMenu({ loading }: { loading: Facet<boolean> }) {
  const { t: narrate } = useTranslation('PlayScreen.serverTab.narration');
  // Read once and used twice below, for the test whether there is a section and for its rows.
  const addedServers = useAddedServers();
  // Governs the button alone: servers already in the list are still shown on a device that can't
  // add more.
  const canAdd = useFacetMap(
    ({ supportsManualAddedServers }) => supportsManualAddedServers,
    [],
    [useSharedFacet(deviceInformationFacet)],
  );
  // The featured section is there even with no entries, whereas the section of added servers is
  // mounted only from the first one on, so it never shows a count of zero.
  return (
    <RoleProvider role="neutralAlpha60">
      <NarrationGroup text={narrate('.context')}>
        <SideMenu
          loading={loading}
          role="neutralAlpha60"
          gamepadAlias={ServerFocusAlias.SERVER_SIDE_MENU}
          spacingAroundSideMenu={<Spacing size={useBreakpoint() === 'narrow' ? 1 : 2} />}
        >
          <Mount when={canAdd}>
            <AddServerButton />
          </Mount>
          <Section title=".featuredServer" servers={useFeaturedServers()} />
          <Mount when={useFacetMap(({ length }) => length > 0, [], [addedServers])}>
            <Section title=".externalServer" servers={addedServers} />
          </Mount>
          <Spacing size={4} />
        </SideMenu>
      </NarrationGroup>
    </RoleProvider>
  );
}
