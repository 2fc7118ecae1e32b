/*
 * Works out whether the two buttons of the side menu are disabled and what is read aloud for them.
 * It combines the page's world with the player's account and the device, and returns facets, so
 * the buttons follow each of these as they change. Both buttons share the check of online play but
 * weigh it differently.
 */
import { useIsMultiplayerDenied } from '#kit/permissions/multiplayerPermission';
import { GameMode } from '#runtime/catalogue/enums';
import { userAccountFacet } from '#runtime/catalogue/players';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { Difficulty } from '#runtime/catalogue/worldCreation';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { useWorldSettingsData } from './worldSettingsData';

/**
 * The `Record` type demands an entry for each game mode, so a new mode does not compile until it
 * has a label. Three modes share the unknown one.
 */
const gameModeLabels: Readonly<Record<GameMode, string>> = {
  [GameMode.SURVIVAL]: '.gameModeSurvivalLabel',
  [GameMode.CREATIVE]: '.gameModeCreativeLabel',
  [GameMode.ADVENTURE]: '.gameModeAdventureLabel',
  [GameMode.UNKNOWN]: '.gameModeUnknownLabel',
  [GameMode.SPECTATOR]: '.gameModeUnknownLabel',
  [GameMode.DEFAULT]: '.gameModeUnknownLabel',
};

const difficultyLabels: Readonly<Record<Difficulty, string>> = {
  [Difficulty.PEACEFUL]: '.difficultyPeacefulLabel',
  [Difficulty.EASY]: '.difficultyEasyLabel',
  [Difficulty.NORMAL]: '.difficultyNormalLabel',
  [Difficulty.HARD]: '.difficultyHardLabel',
};

interface WorldSettingsButtonState {
  /** For the button that makes or opens the world on this device. */
  disableMainButton: Facet<boolean>;
  /** For the one that does so on a Velkor. */
  disableSecondaryButton: Facet<boolean>;
  /** Tells players who have the page read aloud what they are about to enter. */
  buttonHint: Facet<string>;
}

/** The state of the buttons in the side menu; `hintKey` takes game mode, difficulty and name. */
export function useWorldSettingsButton(
  t: ScopedTranslate,
  hintKey: string,
  secondaryDisabled: FacetOr<boolean> = false,
): WorldSettingsButtonState {
  // Two translators are at work: `tLabel` finds the names of modes and difficulties in this scope,
  // and the caller's `t` puts them into its own hint sentence.
  const { t: tLabel } = useTranslation('WorldSettingsButton');
  const world = useWorldSettingsData();
  const isMultiplayer = useFacetMap(({ multiplayer }) => multiplayer.multiplayerGame, [], [world]);
  const isBanned = useFacetMap((account) => account.isBanned, [], [useSharedFacet(userAccountFacet)]);
  // A ban counts like a denied permission, so the buttons need to look at one facet instead of
  // two.
  const mayNotPlayOnline = useFacetMap(
    (isDenied, banned) => isDenied || banned,
    [],
    [useIsMultiplayerDenied(), isBanned],
  );
  // Lack of storage concerns the main button alone, as that one uses this device. For a banned
  // player with multiplayer off, the main button gives `false || (false && true)`, which is
  // enabled, while the secondary one is disabled by `!isOnline`. In the hint `||` is needed rather
  // than `??`, because a world without a name has an empty string there.
  return {
    disableMainButton: useFacetMap(
      ({ isStorageLow, isStorageFull }, needsOthers, isExcluded) =>
        isStorageLow || isStorageFull || (needsOthers && isExcluded),
      [],
      [useSharedFacet(deviceInformationFacet), isMultiplayer, mayNotPlayOnline],
    ),
    disableSecondaryButton: useFacetMap(
      (isOnline, isOff, isExcluded) => !isOnline || isOff || isExcluded,
      [],
      [isMultiplayer, useFacetWrap(secondaryDisabled), mayNotPlayOnline],
    ),
    buttonHint: useFacetMap(
      ({ general: { gameMode, difficulty, isHardcore, worldName } }) =>
        t(hintKey, [
          tLabel(gameModeLabels[gameMode]),
          tLabel(isHardcore ? '.hardcoreModeTitle' : difficultyLabels[difficulty]),
          worldName || tLabel('.worldNamePlaceholder'),
        ]),
      [t, hintKey, tLabel],
      [world],
    ),
  };
}
