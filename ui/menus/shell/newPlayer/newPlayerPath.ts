/*
 * Holds what the steps of the new player's path share: the active variant, the choices made so far
 * and the move to the next step. Mode and difficulty travel in the route's parameters, from which
 * `useNewPlayerPathParams` reads them along with their text keys. `useGoOn` asks `findNextStep`
 * for a target, given the step, the variant, the input device and the accounts, and then either
 * pushes a path or has the world made.
 */
import { useContext } from 'react';
import { InputMethod, Platform } from '#runtime/catalogue/deviceEnums';
import { GameMode } from '#runtime/catalogue/enums';
import { userAccountFacet } from '#runtime/catalogue/players';
import { deviceInformationFacet, inputFacet } from '#runtime/catalogue/runtimeServices';
import { Difficulty } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { FeatureFlagsContext } from '#runtime/services/features/featureFlags';
import { useRouteParams, useRouterApi } from '#runtime/services/routing';
import { findNextStep, findVariant, NewPlayerPathVariant, type Step } from './steps';

export const useNewPlayerPathVariant = (): NewPlayerPathVariant =>
  findVariant(useContext(FeatureFlagsContext));

export const useIsNewPlayerPathVariantActive = (): boolean =>
  useNewPlayerPathVariant() !== NewPlayerPathVariant.None;

/**
 * These words also end the translation keys of survival, so each needs a text of the same name.
 */
const difficultyKeys = {
  [Difficulty.PEACEFUL]: 'peaceful',
  [Difficulty.EASY]: 'easy',
  [Difficulty.NORMAL]: 'normal',
  [Difficulty.HARD]: 'hard',
} as const;

/** What the player has chosen on the way, with the names that texts and icons have for it. */
export function useNewPlayerPathParams() {
  return useFacetMap(
    (params) => {
      // A missing or unreadable parameter becomes NaN, which equals no mode and no difficulty: the
      // keys then fall back to survival and normal, while the numbers handed on stay NaN.
      const mode: GameMode = Number.parseInt(params.mode ?? '', 10);
      const difficulty: Difficulty = Number.parseInt(params.difficulty ?? '', 10);
      const difficultyKey = difficultyKeys[difficulty] ?? 'normal';
      // Creative has one text for all difficulties. The path 0/3 gives `.survival.hard`, and 1/2
      // gives `.creative`.
      return mode === GameMode.CREATIVE
        ? ({ mode, modeKey: 'creative', difficulty, difficultyKey, translationKey: '.creative' } as const)
        : ({
            mode,
            modeKey: 'survival',
            difficulty,
            difficultyKey,
            translationKey: `.survival.${difficultyKey}`,
          } as const);
    },
    [],
    [useRouteParams()],
  );
}

/** Players on a touch screen choose how they will move, unless the device has buttons, too. */
export const useNeedsTouchControlSelection = (): Facet<boolean> =>
  useFacetMap(
    ({ currentInputType }, { platform }) =>
      currentInputType === InputMethod.TOUCH && platform !== Platform.NX_HANDHELD,
    [],
    [useSharedFacet(inputFacet), useSharedFacet(deviceInformationFacet)],
  );

/**
 * Both values are handed on at every step, as the next path is built from them.
 */
export type GoOn = (mode: GameMode, difficulty: Difficulty) => void;

/** Leads the player from a step to the next, or into the world. */
export function useGoOn(step: Step, createAndStart?: GoOn): GoOn {
  const variant = useNewPlayerPathVariant();
  const { push } = useRouterApi();
  return useFacetCallback(
    (needsTouchControls, account) => (mode: GameMode, difficulty: Difficulty) => {
      // Being signed in to one of the two accounts is not enough to count as signed in.
      const isSignedIn = account.isSignedInPlatformNetwork && account.isLoggedInWithOrvantaAccount;
      const target = findNextStep(step, variant, { needsTouchControls, isSignedIn });
      // A step that can be the last before the world has to pass `createAndStart`, as without it
      // nothing happens here. Any other target is a function that builds the next path.
      if (target === 'world') createAndStart?.(mode, difficulty);
      else if (target) push(target(mode, difficulty));
      else console.error('This should not be reachable');
    },
    [step, variant, push, createAndStart],
    [useNeedsTouchControlSelection(), useSharedFacet(userAccountFacet)],
  );
}
