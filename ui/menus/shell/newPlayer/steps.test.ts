/*
 * Checks which screen follows each step for given variants and players, and which variant wins
 * when several flags are present. The table covers paths, the end of the steps as 'world', and
 * undefined where a variant lacks the step.
 */
import { expect, test } from 'vitest';
import { GameMode } from '#runtime/catalogue/enums';
import { Difficulty } from '#runtime/catalogue/worldCreation';
import { findNextStep, findVariant, NewPlayerPathVariant, type Step } from './steps';

/**
 * The short names follow the letters within the flag strings and keep the table rows narrow.
 */
const { NoSignInScreen: B, AllScreens: C, NoControlScreen: D, None } = NewPlayerPathVariant;
const onTouch = { isSignedIn: false, needsTouchControls: true };
const withMouse = { isSignedIn: false, needsTouchControls: false };
const signedIn = { isSignedIn: true, needsTouchControls: false };

test.each<[Step, NewPlayerPathVariant, typeof onTouch, string | undefined]>([
  ['worldChoice', B, onTouch, '/new-player-path/character-selector/0/3'],
  ['worldChoice', C, withMouse, '/new-player-path/sign-in/0/3'],
  ['worldChoice', C, signedIn, '/new-player-path/character-selector/0/3'],
  ['worldChoice', D, onTouch, '/new-player-path/character-selector/0/3'],
  ['worldChoice', None, onTouch, '/new-player-path/0/3/touch-control-selection'],
  ['worldChoice', None, withMouse, 'world'],
  ['characterSelector', B, onTouch, '/new-player-path/0/3/touch-control-selection'],
  ['characterSelector', C, withMouse, '/new-player-path/summary/0/3'],
  ['characterSelector', D, onTouch, '/new-player-path/summary/0/3'],
  ['characterSelector', None, onTouch, undefined],
  ['touchControls', None, onTouch, 'world'],
  ['skippedTouchControls', C, onTouch, '/new-player-path/summary/0/3'],
  ['skippedTouchControls', D, onTouch, undefined],
])('after %s with %s', (step, variant, player, expected) => {
  const target = findNextStep(step, variant, player);
  // A path builder is called with survival and hard, which gives the '/0/3' in the expected paths;
  // 'world' and undefined are compared as they are.
  expect(typeof target === 'function' ? target(GameMode.SURVIVAL, Difficulty.HARD) : target).toBe(expected);
});

test('of several variants the first counts', () => {
  // C wins although D stands before it, because findVariant searches in its own order of B, C, D.
  // The unrelated flag is ignored.
  expect(findVariant(['zodired.parties', D, C])).toBe(C);
  expect(findVariant([])).toBe(None);
});
