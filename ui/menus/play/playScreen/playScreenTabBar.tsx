/*
 * Draws the tab bar of the play screen and turns a chosen tab into telemetry, a new path and a new
 * focus, in that order. The selected tab is read back from the route, so no separate state has to
 * be kept in step with the path. The label for all worlds carries a live count from several lists,
 * and the narration title depends on the platform and the input in use.
 */
import serversPicture from '#assets/UI_Menu_ServerTab.png';
import velkorsPicture from '#assets/UI_Menu_VelkorsTab.png';
import { useSetFocus } from '#focus/contexts';
import type { TabBarTab } from '#kit/controls/tabs/tab';
import { TabBar } from '#kit/controls/tabs/tabBar';
import { isDovraPlatform } from '#kit/permissions/platforms';
import { HighlightedIcon } from '#menus/shared/pictures/highlightedIcon';
import { path } from '#router/routePatterns';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { friendworldlistFacet } from '#runtime/catalogue/networkWorlds';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useIsFocusInputGamepad } from '#runtime/services/devices/deviceContexts';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouteParams, useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useDefaultVelkorId } from '../velkors/velkorOrder';
import { useLanWorlds } from '../worlds/networkWorlds';
import { useOwnedLocalWorlds } from '../worlds/ownedLocalWorlds';
import { PlayScreenTab } from './playScreenTab';
import { worldsTabPicture } from './worldsTabPicture';

const { All, Velkors, Servers } = PlayScreenTab;
/**
 * Passed to the tab bar as its namespace and used again to work out a tab's focus alias. Both must
 * agree, or the focus would be sent to an alias that no tab has.
 */
const TABS = 'play-screen';

/** The tabs' names in telemetry. */
const buttonNames: Readonly<Record<string, string>> = {
  [All]: 'AllWorldsTab',
  [Velkors]: 'VelkorsTab',
  [Servers]: 'ServersTab',
};

/**
 * Adds local and network worlds, and friends' worlds only with the feature flag: 10, 3 and 2 give
 * 15 with it and 13 without. The flag is a plain value and so stands in the dependencies, not
 * among the facets.
 */
function useWorldCount(): Facet<number> {
  const countsFriends = useFeatureFlag('zodired.friendsInWorldsTab');
  return useFacetMap(
    (local, lan, { friendWorlds }) => local.length + lan.length + (countsFriends ? friendWorlds.length : 0),
    [countsFriends],
    [useOwnedLocalWorlds().data, useLanWorlds().worlds, useSharedFacet(friendworldlistFacet)],
  );
}

/** Tells how the friends are reached from here. */
function useNarrationTitle(): Facet<string> {
  const { t } = useTranslation('PlayScreen');
  return useFacetMap(
    ({ platform, inputMethods }, isGamepad) => {
      const title = t('.narration.title');
      // Checked before touch, so a Dovra device with both kinds of input hears about the Y key
      // unless a gamepad is in use.
      if (isDovraPlatform(platform) && !isGamepad)
        return joinNarration([title, t('.friendsDrawerShortcut', ['Y'])]);
      // Without touch the title is empty, so not even the name of the screen is passed on.
      return inputMethods.includes(InputMethod.TOUCH)
        ? joinNarration([title, t('.mobileFriendsDrawerNarration')])
        : '';
    },
    [t],
    [useSharedFacet(deviceInformationFacet), useIsFocusInputGamepad()],
  );
}

interface PlayScreenTabBarProps {
  disableShortcuts: Facet<boolean>;
}

/** The tabs of the play screen. The path holds the selection, and the history only the last one. */
export function PlayScreenTabBar({ disableShortcuts }: PlayScreenTabBarProps) {
  const { t } = useTranslation('PlayScreen');
  const { replace } = useRouterApi();
  const setFocus = useSetFocus();
  const recordButton = useButtonPressedTelemetry();
  // The default Velkor's id comes from a facet, so the path is built with the id current at the
  // time of the choice.
  const select = useFacetCallback(
    (velkorId) => (tab: string) => {
      // A tab without an entry in `buttonNames` is recorded under its own value.
      recordButton({ button: buttonNames[tab] ?? tab, screen: 'Play' });
      // The tab for Velkors needs an id in its path, as in /play/velkors/71; the others get by
      // with their name.
      replace(tab === Velkors ? path`/play/velkors/${velkorId}` : `/play/${tab}`);
      // The focus is moved explicitly, since a bumper can turn the tab while the focus is
      // elsewhere.
      setFocus(TabBar.getFocusAlias(TABS, tab));
    },
    [recordButton, replace, setFocus],
    [useDefaultVelkorId()],
  );
  // The tabs are built anew when the count changes, as it is part of the first label.
  const tabs = useFacetMap(
    (worldCount) => {
      const tab = (value: PlayScreenTab, label: string, picture: string): TabBarTab => ({
        value,
        label,
        icons: {
          selected: <HighlightedIcon iconSrc={picture} selected />,
          unselected: <HighlightedIcon iconSrc={picture} />,
        },
        'data-testid': `play-screen-tab-bar-${value}`,
      });
      return [
        tab(All, t('.allWorlds', [`${worldCount}`]), worldsTabPicture),
        tab(Velkors, t('.velkors'), velkorsPicture),
        tab(Servers, t('.servers'), serversPicture),
      ];
    },
    [t],
    [useWorldCount()],
  );
  // A route without a tab, or with an empty one, selects `All`. The shortcuts need the opposite of
  // `disableShortcuts`, hence the mapping.
  return (
    <TabBar
      tabs={tabs}
      value={useFacetMap(({ tab }) => tab || All, [], [useRouteParams()])}
      onChange={select}
      gamepadAliasNamespace={TABS}
      narrationTitle={useNarrationTitle()}
      enableGamepadShortcuts={useFacetMap((isOff) => !isOff, [], [disableShortcuts])}
    />
  );
}
