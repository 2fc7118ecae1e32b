/*
 * Draws the small looping scenes for signing in, and a still of each. A scene is a land, a seed
 * and a function that places the props for each step; everything is drawn once, when the module
 * loads. The animations and the stills come from the same scenes, so a still matches the first
 * frame of its film.
 */
import type { Animation } from './animations';
import type { Picture } from './canvas';
import { drawFigure } from './characters';
import { drawLandscape, type LandName, type View } from './landscapes';

/** How far a floating thing has risen, in each of its steps. */
const float = [0, 1, 2, 2, 1, 0];
const calm = 25;

type Props = NonNullable<View['props']>;

/**
 * Land and seed stay the same through all frames, so the ground holds still and only the props
 * move. The length of float sets the number of frames, six.
 */
const drawScene = (
  land: LandName,
  seed: number,
  props: (rise: number, step: number) => Props,
): Animation => ({
  frames: float.map((rise, step) => drawLandscape(land, { seed, props: props(rise, step) })),
  delay: calm,
});

/**
 * One for each step of float, since the dressing room looks them up by step.
 */
const figures = ['ada', 'chidi', 'dilys', 'emre', 'hana', 'goro'];

/** What signing in is good for. */
const scenes: Readonly<Record<string, Animation>> = {
  Prompts_Achievements: drawScene('plains', 61, (rise) => [
    ['pedestal', 0.5],
    ['trophy', 0.5, 12],
    ['star', 0.2, 10 + rise * 2],
    ['star', 0.8, 14 - rise * 2],
  ]),
  Prompts_Friends: drawScene('forest', 62, (_, step) => [
    [drawFigure('bram'), 0.35],
    [drawFigure('freya'), 0.65],
    ['speech', step < 3 ? 0.22 : 0.8, 32],
  ]),
  Prompts_Launch: drawScene('plains', 63, (rise) => [
    ['fort', 0.3],
    [drawFigure('ada'), 0.6],
    ['balloons', 0.85, 6 + rise * 2],
  ]),
  Prompts_Dressing_Room: drawScene('mushrooms', 64, (_, step) => [
    [drawFigure(figures[step] ?? ''), 0.5],
    ['star', 0.25, 24],
    ['star', 0.75, 24],
  ]),
  Prompts_Save_Purchases: drawScene('desert', 65, (rise) => [
    ['item-chest', 0.5],
    ['diamond', 0.5, 20 + rise * 2],
    ['cloud', 0.2, 30],
  ]),
  Prompts_Servers: drawScene('snow', 66, (rise) => [
    ['fort', 0.25],
    [drawFigure('hana'), 0.5, rise],
    [drawFigure('ivo'), 0.75, 2 - rise],
  ]),
  Cape: drawScene('plains', 67, (rise) => [
    ['cape', 0.5, 8 + rise],
    ['star', 0.22, 14],
    ['star', 0.78, 14],
  ]),
};

/**
 * The names follow the files: Cape gives "Sign-in_Cape_Animated", the others have a space, as in
 * "Sign-in_Prompts_Friends Animated".
 */
export const signInAnimations = Object.fromEntries(
  Object.entries(scenes).map(([name, scene]) => [
    `Sign-in_${name}${name === 'Cape' ? '_' : ' '}Animated`,
    scene,
  ]),
);

/** Each scene in its first step, for players who let nothing move. */
export const drawSignIn = (): Record<string, Picture> =>
  Object.fromEntries(
    Object.entries(scenes).flatMap(
      ([
        name,
        {
          frames: [first],
        },
      ]) => (first ? [[`Sign-in_${name}`, first]] : []),
    ),
  );
