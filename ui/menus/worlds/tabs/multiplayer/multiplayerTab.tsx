/*
 * Chooses what the multiplayer tab shows for the platform, the account and the settings mode.
 * Obstacles on a console come first, then the short list for a Velkor, and otherwise the full set
 * of fields. A shared hook compares the platform with one entry of the account, and the lock from
 * the neighbouring module disables the fields without removing them.
 */
import { useContext } from 'react';
import { BevelDivider } from '#kit/layout/bevelDivider';
import { GuestAccountMessage, GuestAccountPlatform } from '#kit/messages/accountMessages';
import { hasConsoleNetwork, isNintendoPlatform, isPlayStationPlatform } from '#kit/permissions/platforms';
import { FirstMatch } from '#kit/shared/firstMatch';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import type { Platform } from '#runtime/catalogue/deviceEnums';
import { userAccountFacet } from '#runtime/catalogue/players';
import { Mount } from '#runtime/facets/components';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useTranslation } from '#runtime/services/translation';
import { SettingsSection } from '../../fields/settingsSection';
import { useWorldSetting } from '../../page/worldSettingsData';
import { WorldSettingsModeContext } from '../../page/worldSettingsMode';
import { WorldSettingsTabContainer } from '../../page/worldSettingsTabContainer';
import { useMultiplayerLock } from './multiplayerLock';
import { AccountSignInPanel, NintendoPromotionPanel, PlayerAccessPanel } from './multiplayerPanels';
import { MultiplayerSwitch } from './multiplayerSwitch';
import { PlatformPlayerAccessField, PlayerAccessField } from './playerAccessFields';
import { PlayerPermissionsField } from './playerPermissionsField';
import { SharingSwitch } from './sharingSwitch';

/** Whether the player has such a console, but not yet what playing online takes there. */
const useLacks = (
  isConsole: (platform: Platform) => boolean,
  access: 'isSignedInPlatformNetwork' | 'hasPremiumNetworkAccess' | 'isLoggedInWithOrvantaAccount',
): Facet<boolean> =>
  useFacetMap(
    (platform, account) => isConsole(platform) && !account[access],
    [isConsole, access],
    [useContext(PlatformContext), useSharedFacet(userAccountFacet)],
  );

/** Who can play in the world, and what they may do there. */
export function MultiplayerTab() {
  const [warning] = useWorldSetting('multiplayer', 'generalWarningState');
  // A plain boolean, which is wrapped into a facet below because the cases are all facets.
  const isOnVelkor = useContext(WorldSettingsModeContext) === WorldSettingsMode.EDIT_VELKOR;
  // The first case that is true wins, so the order carries meaning. A Nintendo guest without a
  // subscription matches both the sign-in and the offer, and has to sign in first. A PlayStation
  // player who is signed in but has no subscription matches neither console case: there the fields
  // stay, and the multiplayer switch leads to the offer.
  return (
    <WorldSettingsTabContainer label=".multiplayerTabLabel" multiplayerWarningState={warning}>
      <FirstMatch
        cases={[
          [
            useLacks(isNintendoPlatform, 'isSignedInPlatformNetwork'),
            <GuestMessage key="nintendo" platform={GuestAccountPlatform.Nintendo} />,
          ],
          [
            useLacks(isPlayStationPlatform, 'isSignedInPlatformNetwork'),
            <GuestMessage key="playstation" platform={GuestAccountPlatform.Playstation} />,
          ],
          [useLacks(isNintendoPlatform, 'hasPremiumNetworkAccess'), <NintendoPromotionPanel key="offer" />],
          [useFacetWrap(isOnVelkor), <VelkorFields key="velkor" />],
        ]}
      >
        <Fields />
      </FirstMatch>
    </WorldSettingsTabContainer>
  );
}

const GuestMessage = ({ platform }: { platform: GuestAccountPlatform }) => (
  <>
    <BevelDivider />
    <GuestAccountMessage context={platform} borderless />
  </>
);

/**
 * There is no multiplayer switch here. Friendly fire still obeys the same lock as in the full
 * list, and who may play is managed on the page of members.
 */
const VelkorFields = () => (
  <>
    <DeferredMount>
      <SharingSwitch
        name="friendlyFire"
        texts=".friendlyFire"
        disabled={useMultiplayerLock('areSettingsDisabled')}
      />
    </DeferredMount>
    <PlayerAccessPanel />
  </>
);

function Fields() {
  const { t } = useTranslation('CreateNewWorld.multiplayer');
  const disabled = useMultiplayerLock('areSettingsDisabled');
  const [hasPlatformAccess] = useWorldSetting('multiplayer', 'platformPlayerAccessSupported');
  // An account is required only where hasConsoleNetwork holds for the platform. Elsewhere this
  // stays false even for a player without one, who then still gets the field for who may join.
  const needsAccount = useLacks(hasConsoleNetwork, 'isLoggedInWithOrvantaAccount');
  const isOnNintendo = useFacetMap(isNintendoPlatform, [], [useContext(PlatformContext)]);
  // The switch stands outside the section, since it governs the settings in it. The sign-in panel
  // and the field for who may join hang on the same facet with opposite conditions, so they take
  // each other's place once the player has an account. Visibility on the local network is not
  // offered on Nintendo consoles. The sharing switches stay in view when multiplayer is off, but
  // disabled.
  return (
    <>
      <DeferredMount>
        <MultiplayerSwitch />
      </DeferredMount>
      <SettingsSection t={t}>
        <Mount when={hasPlatformAccess}>
          <PlatformPlayerAccessField />
        </Mount>
        <Mount when={needsAccount}>
          <DeferredMount>
            <AccountSignInPanel />
          </DeferredMount>
        </Mount>
        <Mount when={needsAccount} condition={false}>
          <PlayerAccessField />
        </Mount>
        <PlayerPermissionsField />
        <Mount when={isOnNintendo} condition={false}>
          <DeferredMount>
            <SharingSwitch name="visibleToLanPlayers" texts=".visibleToLanPlayers" disabled={disabled} />
          </DeferredMount>
        </Mount>
        <DeferredMount>
          <SharingSwitch name="friendlyFire" texts=".friendlyFire" disabled={disabled} />
        </DeferredMount>
        <DeferredMount>
          <SharingSwitch name="locatorBarEnabled" texts=".locatorBar" disabled={disabled} />
        </DeferredMount>
      </SettingsSection>
    </>
  );
}
