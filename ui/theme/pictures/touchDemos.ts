/*
 * Draws three short films of the same little story, one for each touch scheme: a figure walks to a
 * block, breaks it, and the pieces fall. The step number alone decides where everything is, so any
 * frame can be drawn without the one before it. The world is drawn once and copied for each step,
 * and the controls and the finger go on top of it.
 */
import { copy, fill, lay, type Picture, paint, tint } from './canvas';
import { drawFigure } from './characters';
import { drawLandscape } from './landscapes';
import { part } from './parts';

const WIDTH = 200;
const HEIGHT = 96;
const STEPS = 24;
/** When the player has arrived, and when the block breaks. */
const ARRIVAL = 12;
/**
 * Pressing starts two steps after the arrival, at 14, and lasts to 17; the remaining steps show
 * the pieces.
 */
const BREAK = 18;

type Scheme = 'touch' | 'classic' | 'crosshair';

const idle = '#ffffff66';
const active = '#ffffffcc';

function fillCircle(
  picture: Picture,
  centerX: number,
  centerY: number,
  radius: number,
  color: string,
): Picture {
  // The extra 0.3 widens the tips of the circle: at radius 6 the pixel at (6, 1) is 6.08 away and
  // is painted, where a bare radius would leave a single pixel.
  for (let y = -radius; y <= radius; y++)
    for (let x = -radius; x <= radius; x++)
      if (Math.hypot(x, y) <= radius + 0.3) paint(picture, centerX + x, centerY + y, color);
  return picture;
}

function drawJoystick(picture: Picture, isHeld: boolean): void {
  fillCircle(picture, 28, 70, 15, idle);
  fillCircle(picture, isHeld ? 36 : 28, 70, 6, active);
}

/**
 * Only the right arrow is ever pressed, as the figure walks to the right.
 */
function drawArrows(picture: Picture, isHeld: boolean): void {
  const arrows = [
    ['arrow-up', 22, 50, false],
    ['arrow-left', 8, 64, false],
    ['arrow-right', 36, 64, isHeld],
    ['arrow-down', 22, 78, false],
  ] as const;
  for (const [icon, left, top, isPressed] of arrows) {
    fill(picture, [left, top, 13, 13], isPressed ? active : idle);
    const arrow = tint(part(`${icon}@0.5x.icon`), '#1e1e1f');
    lay(picture, left + Math.floor((13 - arrow.width) / 2), top + Math.floor((13 - arrow.height) / 2), arrow);
  }
}

function drawCrosshair(picture: Picture, left: number, top: number): void {
  fill(picture, [left - 4, top, 9, 1], '#ffffff');
  fill(picture, [left, top - 4, 1, 9], '#ffffff');
}

function drawFinger(picture: Picture, left: number, top: number, isPressing: boolean): void {
  if (isPressing) fillCircle(picture, left, top, 6, idle);
  const hand = part('touch');
  const outline = tint(hand, '#1e1e1f');
  // Four dark copies, each one pixel off, make the outline; the hand has to come last to cover
  // their middle.
  for (const [x, y] of [
    [-1, 0],
    [1, 0],
    [0, -1],
    [0, 1],
  ] as const)
    lay(picture, left - 4 + x, top + y, outline);
  lay(picture, left - 4, top, hand);
}

/** One step of how a player walks to a block and breaks it. */
function drawStep(scheme: Scheme, world: Picture, step: number): Picture {
  const isWalking = step < ARRIVAL;
  const isBreaking = step >= ARRIVAL + 2 && step < BREAK;
  // The world is shared by all steps and all films, so it must not be painted on directly.
  const picture = copy(world);
  const block = part('item-grass-block');
  if (step < BREAK) lay(picture, 128, 42, block);
  else
    for (let chip = 0; chip < 6; chip++)
      fill(picture, [128 + chip * 3, 48 + ((chip * 5) % 7) + (step - BREAK) * 3, 2, 2], '#93694a');
  const figure = drawFigure('ada');
  // Twelve steps of 4 pixels take the figure from column 40 to 88, where it stays.
  const walked = Math.min(step, ARRIVAL) * 4;
  // Odd steps lift the figure by a pixel while it walks. Row 59 is fixed and not read from the
  // ground, so another seed or level for the world would leave the feet in the air or in the soil.
  lay(picture, 40 + walked, 59 - figure.height - (isWalking ? step % 2 : 0), figure);

  if (scheme === 'classic') drawArrows(picture, isWalking);
  else drawJoystick(picture, isWalking);
  if (scheme === 'crosshair') {
    drawCrosshair(picture, 136, 50);
    fillCircle(picture, 178, 72, 9, isBreaking ? active : idle);
    lay(picture, 172, 66, tint(part('pickaxe@0.5x.icon'), '#1e1e1f'));
  }
  // The finger rests on the walking control until the arrival, then moves to the break button in
  // the crosshair scheme and to the block itself in the other two.
  const [left, top] = isWalking
    ? [scheme === 'classic' ? 43 : 36, 72]
    : scheme === 'crosshair'
      ? [178, 74]
      : [136, 52];
  drawFinger(picture, left, top, isWalking || isBreaking);
  return picture;
}

/** The films that show each way to play by touch. */
export function drawTouchDemos(): Record<string, Picture[]> {
  const world = drawLandscape('plains', {
    width: WIDTH,
    height: HEIGHT,
    seed: 71,
    level: 0.4,
    hasPlants: false,
  });
  return Object.fromEntries(
    (['touch', 'classic', 'crosshair'] as const).map((scheme) => [
      `video_${scheme}`,
      Array.from({ length: STEPS }, (_, step) => drawStep(scheme, world, step)),
    ]),
  );
}
