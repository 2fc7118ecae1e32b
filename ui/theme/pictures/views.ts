/*
 * Turns a table of scenes into the pictures of worlds, cards and banners, and adds logos and
 * placeholders to them. A key of the table may hold several file names with spaces between, and
 * its value is handed on to drawLandscape, which fills in the size, seed and level that a scene
 * leaves out. The figures in the table are drawn when the module loads, while the landscapes wait
 * for a call of drawViews. All results go into one record by file name, where the entries written
 * after the table replace any of the same name.
 */
import { crop, fill, grey, lay, layCentred, type Picture } from './canvas';
import { drawFigure } from './characters';
import { drawLandscape, type LandName, type View } from './landscapes';
import { brickwork, drawLettering, plain } from './lettering';
import { part } from './parts';

/** By the names of the pictures that show them. */
const views: Readonly<Record<string, readonly [LandName, View?]>> = {
  'world-preview-default thumbnail-default': ['plains', { seed: 3, props: [['house', 0.45]] }],
  'preset-ClassicFlat': ['plains', { seed: 8 }],
  'preset-TunnelersDream': [
    'cave',
    {
      props: [
        ['minecart', 0.3],
        ['item-torch', 0.55, 8],
        ['diamond', 0.8],
      ],
    },
  ],
  'preset-WaterWorld': ['ocean', { seed: 5, level: 0.45 }],
  'preset-Overworld': ['forest', { seed: 6 }],
  'preset-SnowyKingdom': ['snow', { seed: 2, props: [['fort', 0.6]] }],
  'preset-Desert': ['desert', { seed: 4 }],
  'preset-TheVoid': ['void', { level: 0.1 }],
  'screenshot-sample-1': ['plains', { seed: 11, props: [['fort', 0.7]] }],
  'screenshot-sample-2': ['desert', { seed: 12, props: [[drawFigure('emre'), 0.5]] }],
  'screenshot-sample-3': ['snow', { seed: 13, props: [['house', 0.3]] }],
  'screenshot-sample-4': ['ocean', { seed: 14 }],
  'screenshot-sample-5': [
    'night',
    {
      seed: 15,
      props: [
        ['house', 0.6],
        ['campfire', 0.35],
      ],
    },
  ],
  'screenshot-sample-6': ['mushrooms', { seed: 16 }],
  'screenshot-sample-7': ['badlands', { seed: 17 }],
  'screenshot-sample-8': ['nether', { seed: 18, props: [['netherPortal', 0.6]] }],

  'survival-card': [
    'night',
    {
      seed: 21,
      props: [
        ['house', 0.25],
        ['campfire', 0.5],
        [drawFigure('bram'), 0.75],
      ],
    },
  ],
  'creative-card': [
    'plains',
    {
      seed: 22,
      props: [
        ['fort', 0.25],
        [drawFigure('freya'), 0.55],
        ['item-grass-block', 0.85, 18],
      ],
    },
  ],
  'peaceful-card': [
    'plains',
    {
      seed: 23,
      props: [
        ['house', 0.6],
        ['poppy', 0.2],
        ['poppy', 0.35],
      ],
    },
  ],
  'easy-card': [
    'forest',
    {
      seed: 24,
      props: [
        ['sprout', 0.7],
        [drawFigure('chidi'), 0.3],
      ],
    },
  ],
  'normal-card': [
    'badlands',
    {
      seed: 25,
      props: [
        ['sprout', 0.75],
        [drawFigure('emre'), 0.3],
      ],
    },
  ],
  'hard-card': [
    'nether',
    {
      seed: 26,
      props: [
        ['threeHeads', 0.65, 6],
        ['sprout', 0.25],
      ],
    },
  ],

  'default gameInviteDefaultImage': [
    'plains',
    {
      seed: 31,
      props: [
        [drawFigure('ada'), 0.35],
        [drawFigure('goro'), 0.6],
      ],
    },
  ],
  'velkorsDefaultImage velkors-default-picture': ['plains', { seed: 32, props: [['fort', 0.5]] }],
  Velkors_Default_Thumbnail_3840: [
    'plains',
    {
      seed: 33,
      width: 240,
      level: 0.25,
      props: [
        ['fort', 0.5],
        ['house', 0.25],
        ['house', 0.74],
      ],
    },
  ],
  'velkors-splash': [
    'plains',
    {
      seed: 34,
      props: [
        ['fort', 0.5],
        [drawFigure('hana'), 0.2],
        [drawFigure('ivo'), 0.82],
      ],
    },
  ],
  'velkors-promo-persistent': [
    'night',
    {
      seed: 35,
      props: [
        ['fort', 0.5],
        ['campfire', 0.25],
      ],
    },
  ],
  'velkors-promo-free': [
    'forest',
    {
      seed: 36,
      props: [
        [drawFigure('ada'), 0.25],
        [drawFigure('chidi'), 0.5],
        [drawFigure('goro'), 0.75],
      ],
    },
  ],
  'velkors-promo-easy': [
    'snow',
    {
      seed: 37,
      props: [
        ['fort', 0.35],
        ['shield', 0.75, 14],
        ['check', 0.75, 21],
      ],
    },
  ],
  'velkors-hero-content': [
    'mushrooms',
    {
      seed: 38,
      props: [
        ['item-chest', 0.3],
        ['diamond', 0.55, 10],
        ['star', 0.8, 14],
      ],
    },
  ],
  'velkors-hero-perks': [
    'desert',
    {
      seed: 39,
      props: [
        ['stall', 0.4],
        [drawFigure('dilys'), 0.75],
      ],
    },
  ],
  'celebration-world': [
    'plains',
    {
      seed: 40,
      props: [
        ['balloons', 0.2],
        ['cake', 0.5],
        ['balloons', 0.8],
      ],
    },
  ],
  'blank-milestone': ['plains', { seed: 41, hasPlants: false, props: [['pedestal', 0.5]] }],
  'timeline-opt-in': [
    'plains',
    {
      seed: 42,
      props: [
        ['board', 0.35],
        [drawFigure('freya'), 0.7],
      ],
    },
  ],
  capeIncentive: ['forest', { seed: 43, props: [[drawFigure('emre'), 0.5]] }],
  'velkors-key-art': [
    'forest',
    {
      seed: 44,
      width: 160,
      height: 200,
      level: 0.25,
      props: [
        ['fort', 0.5, 30],
        [drawFigure('ada'), 0.3],
        [drawFigure('bram'), 0.5],
        [drawFigure('hana'), 0.7],
      ],
    },
  ],
  'trove-card-image': [
    'desert',
    {
      seed: 45,
      width: 475,
      height: 65,
      props: [
        ['stall', 0.2],
        ['item-chest', 0.5],
        ['star', 0.6, 14],
        ['diamond', 0.4, 14],
      ],
    },
  ],
  'trove-card-image-sm': [
    'desert',
    {
      seed: 46,
      width: 490,
      height: 90,
      props: [
        ['stall', 0.2],
        ['item-chest', 0.5],
        ['star', 0.6, 20],
        ['diamond', 0.4, 20],
      ],
    },
  ],
};

/**
 * Only the highest row of squares gets the light colour, since plain lights the rows up to size
 * and the letters start at row 1. The side is one pixel thinner than a square: size 2 stands out
 * by 1 and size 3 by 2.
 */
const violet = (size: number) => plain(size, '#e3c8ff', '#c58fff', '#6a35b0');

/** A place for a picture: plain ground with a sign in its middle. */
const drawPlace = (width: number, height: number, sign: Picture): Picture =>
  layCentred(
    fill(
      { width, height, pixels: new Uint8ClampedArray(width * height * 4) },
      [0, 0, width, height],
      '#48494a',
    ),
    sign,
  );

/**
 * The same land, seed and house as the default world preview, in grey with a cloud over it, so the
 * two look like one world in two states. A change to that entry of the table has to be made here
 * too, and in the texture pack, which is cut from the same scene.
 */
const waiting = (): Picture =>
  layCentred(grey(drawLandscape('plains', { seed: 3, props: [['house', 0.45]] })), part('cloud'), 0, -8);

/**
 * Each call draws everything anew. The texture pack is cut at fixed pixels, columns 44 to 67 and
 * rows 30 to 53, around the house, whose middle is at column 58 (0.45 of 128); moving the house or
 * resizing the scene means choosing that cut again.
 */
export const drawViews = (): Record<string, Picture> => ({
  ...Object.fromEntries(
    Object.entries(views).flatMap(([names, [land, view]]) => {
      // A scene without a view is allowed by the type and is drawn with the defaults alone.
      const picture = drawLandscape(land, view);
      // Names that share a key also share one Picture object, so painting on one of them later
      // would change the others as well. It also means that a file name in the table cannot
      // contain a space itself.
      return names.split(' ').map((name) => [name, picture]);
    }),
  ),
  'cloud-sync-default': waiting(),
  missing_image_asset: drawPlace(128, 72, part('missing-image@0.5x.icon')),
  'empty-slot-large': drawPlace(128, 72, part('add')),
  'empty-slot-small': drawPlace(64, 36, part('add')),
  'brickmoor-texture-pack': crop(
    drawLandscape('plains', { seed: 3, props: [['house', 0.45]] }),
    [44, 30, 24, 24],
  ),
  'brickmoor-logo': drawLettering('BRICKMOOR', brickwork),
  'velkors-logo': drawLettering('VELKORS', violet(2)),
  'velkors-title': drawLettering('VELKORS', violet(3)),
  'velkors-banner-core': drawBanner('CORE', 'plains'),
  'velkors-banner-plus': drawBanner('PLUS', 'mushrooms'),
});

/**
 * Declared below drawViews, which works because it is read only once drawViews is called. A call
 * while this module is still loading would throw.
 */
const drawBanner = (word: string, land: LandName): Picture => {
  // Each letter takes 17 pixels at size 3, so a word of four is 70 wide and 26 high and covers
  // columns 10 to 79 of the 160. The fort has its middle at column 128; a longer word grows
  // towards it. A letter that the sheet lacks leaves a gap and raises no error.
  const lettering = drawLettering(word, plain(3, '#fff6c0', '#ffe27a', '#b97b1c'));
  return lay(
    drawLandscape(land, { width: 160, height: 48, seed: 51, hasPlants: false, props: [['fort', 0.8]] }),
    10,
    10,
    lettering,
  );
};
