/*
 * Makes the small pictures of hearts, books, signal bars, smoke and frames, many of them as strips
 * of frames. For a strip, a draw function is called with 0 up to and including the given count, so
 * strip(8) holds nine frames and the last is the one that stays. The draw functions therefore know
 * their own count, and the two numbers must change together.
 */
import {
  blank,
  copy,
  crop,
  fill,
  grey,
  joinFrames,
  lay,
  layCentred,
  type Picture,
  paint,
  recolor,
} from './canvas';
import { noise } from './noise';
import { part } from './parts';

/** Frames that are played, and the one that stays. */
const strip = (frames: number, draw: (frame: number) => Picture): Picture =>
  joinFrames([...Array(frames + 1).keys()].map(draw));

/** A slanted light across what is painted; at 0 it is about to enter, at 1 it has left. */
function shine(picture: Picture, progress: number, light = '#ffffff99'): Picture {
  const { width, height, pixels } = picture;
  const lit = copy(picture);
  // The light is a diagonal where x + y is near front. It runs from -4 to 4 past width + height,
  // so no pixel is lit at either end.
  const front = progress * (width + height + 8) - 4;
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++)
      if ((pixels[(y * width + x) * 4 + 3] ?? 0) > 0 && Math.abs(x + y - front) < 2.5)
        paint(lit, x, y, light);
  return lit;
}

function drawHighlight(frame: number): Picture {
  const light = blank(24, 24);
  // Frame 8 is the resting one and stays empty. The others move the light by 7 diagonals each,
  // from -0.5 to 48.5.
  if (frame === 8) return light;
  const front = ((frame + 0.5) / 8) * 56 - 4;
  for (let y = 0; y < 24; y++)
    for (let x = 0; x < 24; x++) {
      const distance = Math.abs(x + y - front);
      if (distance < 7) paint(light, x, y, distance < 3 ? '#ffffffb3' : '#ffffff4d');
    }
  return light;
}

function drawSmoke(frame: number): Picture {
  const smoke = blank(22, 39);
  for (let puff = 0; puff < 9; puff++) {
    // Each puff sets out 0.6 frames after the one before, so the ninth, 4.8 behind, first shows in
    // frame 5. Frame 10 is left empty for the rest.
    const age = frame - puff * 0.6;
    if (age < 0 || frame >= 10) continue;
    const size = Math.max(2, 7 - Math.floor(age / 2));
    const left = Math.round(4 + noise(31, puff) * 10 + Math.sin(age + puff) * 1.5);
    const top = Math.round(30 - age * 3 - noise(32, puff) * 4);
    // The alpha as two hex digits: 200 gives c8 at age 0, and 20 gives 14 at age 9.
    const strength = Math.round(Math.max(0, 200 - age * 20))
      .toString(16)
      .padStart(2, '0');
    // Two crossing rectangles leave the corners open, which makes the puff look round.
    fill(smoke, [left, top + 1, size, size - 2], `#8c8d90${strength}`);
    fill(smoke, [left + 1, top, size - 2, size], `#b1b2b5${strength}`);
  }
  return smoke;
}

function drawPing(frame: number): Picture {
  // The lit bar goes 0, 1, 2, 2, 1, 0, up and down again, and the resting frame 6 equals frame 0.
  // All three bars end on the same lowest row.
  const bars = blank(8, 10);
  for (let bar = 0; bar < 3; bar++)
    fill(
      bars,
      [bar * 3, 7 - bar * 3, 2, 3 + bar * 3],
      frame % 6 === bar || frame % 6 === 5 - bar ? '#ffffff' : '#6b6c6e',
    );
  return bars;
}

/** The book of achievements, in colour as far up as the share of them that is unlocked. */
function drawBook(share: number): Picture {
  const page = part('book');
  // The first row in colour: a page 20 rows high at a share of 0.25 gives 15, so the lowest five
  // rows keep their colour over the grey copy.
  const top = Math.round(page.height * (1 - share));
  const book = lay(grey(page), 0, top, crop(page, [0, top, page.width, page.height - top]));
  return layCentred(blank(24, 24), book);
}

function drawFullBook(frame: number): Picture {
  // The light crosses twice in the 40 frames. The sparks set out 5 frames apart and repeat after
  // 40, so the last frame is the same as the first.
  const book = shine(drawBook(1), (frame % 20) / 19);
  for (let spark = 0; spark < 8; spark++) {
    const age = (frame + spark * 5) % 40;
    if (age < 16) fill(book, [2 + ((spark * 7) % 20), 20 - age, 1, 2], age < 8 ? '#ffe27a' : '#f5b52e99');
  }
  return book;
}

/**
 * Loaded once and used by several sprites; shine works on a copy and leaves it unchanged.
 */
const heart = part('hardcoreHeart');

/** Cut into stone. */
const engrave = (picture: Picture): Picture =>
  recolor(grey(picture), (light) => {
    // Squeezes the light from 0 to 255 into 40 to 129, so that the shape stays visible but dull.
    const stone = 40 + Math.round(light * 0.35);
    return [stone, stone, stone + 4];
  });

/** A frame around a picture of 16 by 9, grown over with thorns. */
function drawThorns(bark: string, lit: string): Picture {
  const frame = blank(128, 72);
  const sides = [
    [0, 0, 128, 4],
    [0, 68, 128, 4],
    [0, 0, 4, 72],
    [124, 0, 4, 72],
  ] as const;
  // All four sides get their outline before any bark, or the outline of a later side would cut
  // through the corners.
  for (const side of sides) fill(frame, side, '#1e1e1f');
  for (const [left, top, width, height] of sides)
    fill(frame, [left + 1, top + 1, width - 2, height - 2], bark);
  // Steps of 7 give the thorns along the top lengths of 3, 1, 2 and so on. Those at the bottom
  // start higher when they are longer, so that they still touch the frame.
  for (let at = 5; at < 123; at += 7) {
    fill(frame, [at, 1, 3, 1], lit);
    fill(frame, [at, 4, 2, 1 + (at % 3)], '#1e1e1f');
    fill(frame, [at + 2, 67 - (at % 2), 2, 1 + (at % 2)], '#1e1e1f');
  }
  for (let at = 6; at < 66; at += 7) {
    fill(frame, [4, at, 1 + (at % 3), 2], '#1e1e1f');
    fill(frame, [123 - (at % 2), at + 2, 1 + (at % 2), 2], '#1e1e1f');
  }
  return frame;
}

/** A square frame for the picture of an achievement or a reward. */
function drawSetting(rim: string, ground: string): Picture {
  const setting = fill(blank(24, 24), [0, 0, 24, 24], '#1e1e1f');
  // Each fill covers the middle of the last, which leaves a rim two pixels wide around a ground of
  // 16 by 16.
  fill(setting, [1, 1, 22, 22], rim);
  fill(setting, [1, 1, 22, 1], '#ffffff66');
  fill(setting, [1, 22, 22, 1], '#00000055');
  fill(setting, [3, 3, 18, 18], '#1e1e1f');
  return fill(setting, [4, 4, 16, 16], ground);
}

export const drawSprites = (): Record<string, Picture> => ({
  'icon-highlight-spritesheet': strip(8, drawHighlight),
  'hardcore-heart': heart,
  'hardcore-heart-dead': grey(heart),
  'hardcore-heart-engraved': engrave(heart),
  'hardcore-heart-animation': strip(14, (frame) => shine(heart, Math.min(1, frame / 10))),
  'hardcore-smoke-animation': strip(10, drawSmoke),
  pingAnimation: strip(6, drawPing),
  ...Object.fromEntries(
    [0, 25, 50, 75, 100].map((percent) => [`achievements-book-${percent}`, drawBook(percent / 100)]),
  ),
  'achievements-book-animation': strip(40, drawFullBook),
  'achievement-frame-locked': drawSetting('#6b6c6e', '#313233'),
  'achievement-frame-unlocked': drawSetting('#f5b52e', '#48494a'),
  'reward-frame-locked': drawSetting('#58585a', '#313233'),
  'reward-frame-unlocked': drawSetting('#8a4fd6', '#48494a'),
  'hardcore-world-border': drawThorns('#9c2323', '#d8403a'),
  'hardcore-world-border-grey': drawThorns('#58585a', '#8c8d90'),
});
