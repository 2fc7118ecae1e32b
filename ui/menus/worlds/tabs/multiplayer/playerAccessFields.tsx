/*
 * Draws two toggle groups that decide who may join a world, one for the console network's setting
 * and one for the setting of the shared account. Both get their options from `accessOptions`,
 * which takes labels from one common set of keys and descriptions from keys that begin with
 * `texts`. The platform field derives its title, choices and lock from facets, while the shared
 * field always offers the same three levels. Each choice goes straight back to the world setting
 * it was read from.
 */
import { useContext } from 'react';
import { isNintendoPlatform, isPlayStationPlatform } from '#kit/permissions/platforms';
import type { Platform } from '#runtime/catalogue/deviceEnums';
import { PlayerAccess } from '#runtime/catalogue/worldCreation';
import { useFacetMap } from '#runtime/facets/hooks';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { DeferredToggles } from '../../fields/deferredToggles';
import { useWorldSetting } from '../../page/worldSettingsData';
import { useMultiplayerLock } from './multiplayerLock';

/**
 * These are parts of translation keys, not texts to show. With `texts` as '.nintendoPlayerAccess',
 * FRIENDS becomes '.nintendoPlayerAccessFriendsDescription', but its label stays
 * '.playerAccessFriendsLabel'. A further level needs an entry here as well as those keys.
 */
const accessNames = {
  [PlayerAccess.INVITED]: 'Invited',
  [PlayerAccess.FRIENDS]: 'Friends',
  [PlayerAccess.FRIENDS_OF_FRIENDS]: 'FriendsOfFriends',
};

/** `texts` begins the keys of what a network calls these players. */
const accessOptions = (t: ScopedTranslate, texts: string, offered: readonly PlayerAccess[]) =>
  offered.map((value) => ({
    value,
    label: t(`.playerAccess${accessNames[value]}Label`),
    description: t(`${texts}${accessNames[value]}Description`),
  }));

const everyAccess = [PlayerAccess.INVITED, PlayerAccess.FRIENDS, PlayerAccess.FRIENDS_OF_FRIENDS];
const friendsAccess = [PlayerAccess.FRIENDS, PlayerAccess.FRIENDS_OF_FRIENDS];

/**
 * A platform that is neither of the two gets '.playerAccess', the same beginning that the shared
 * field uses, so both fields then describe their levels in the same words.
 */
const textsOf = (platform: Platform) =>
  isNintendoPlatform(platform)
    ? '.nintendoPlayerAccess'
    : isPlayStationPlatform(platform)
      ? '.playstationPlayerAccess'
      : '.playerAccess';

/** Who may join through the network of the console. */
export function PlatformPlayerAccessField() {
  const { t } = useTranslation('CreateNewWorld.multiplayer');
  const platform = useContext(PlatformContext);
  const [access, change] = useWorldSetting('multiplayer', 'platformPlayerAccess');
  const [isEnabled] = useWorldSetting('multiplayer', 'platformPlayerAccessEnabled');
  // This alone doesn't bring up the choice of invited players: on a Nintendo platform the list
  // stays at two levels even when it is true, elsewhere it makes three.
  const [canInvite] = useWorldSetting('multiplayer', 'platformPlayerInviteAccessSupported');
  return (
    <DeferredToggles
      title={useFacetMap((device) => t(`${textsOf(device)}Title`), [t], [platform])}
      options={useFacetMap(
        (device, hasInvites) =>
          accessOptions(
            t,
            textsOf(device),
            hasInvites && !isNintendoPlatform(device) ? everyAccess : friendsAccess,
          ),
        [t],
        [platform, canInvite],
      )}
      wrapToggleText
      value={access}
      disabled={useFacetMap(
        (isOn, areDisabled) => !isOn || areDisabled,
        [],
        [isEnabled, useMultiplayerLock('areSettingsDisabled')],
      )}
      onChange={change}
    />
  );
}

/** Who may join through the account that all platforms share. */
export function PlayerAccessField() {
  const { t } = useTranslation('CreateNewWorld.multiplayer');
  const [access, change] = useWorldSetting('multiplayer', 'playerAccess');
  // Where the platform has a field as well, the plain title would fit both, so this one then names
  // its account.
  const [isOneOfTwo] = useWorldSetting('multiplayer', 'platformPlayerAccessSupported');
  return (
    <DeferredToggles
      title={useFacetMap(
        (needsName) => t(needsName ? '.orvantaPlayerAccessTitle' : '.playerAccessTitle'),
        [t],
        [isOneOfTwo],
      )}
      options={accessOptions(t, '.playerAccess', everyAccess)}
      wrapToggleText
      value={access}
      disabled={useMultiplayerLock('areSettingsDisabled')}
      disabledNarrationSuffix={t('.multiplayerSettingsDisabledNarrationHint')}
      onChange={change}
    />
  );
}
