/*
 * Draws a side view of a land, pixel by pixel, from a table of colours and plant names and from a
 * seed that gives the same picture every time. The layers go on from back to front: sky, hills,
 * plants, ground, props and water, so the order of the calls decides what hides what. One surface
 * function tells the plants, the soil and the props how high the ground is, which keeps them
 * together on uneven land. Scattered features read noise at different offsets, so that stars,
 * clouds and plants are not placed by the same numbers.
 */
import { blank, fill, lay, type Picture, paint } from './canvas';
import { noise } from './noise';
import { part } from './parts';

interface Land {
  /** From the top down. */
  sky: readonly string[];
  light?: 'sun' | 'moon';
  hasStars?: boolean;
  clouds?: string;
  /** The hills behind, the farthest first. */
  hills: readonly string[];
  /** The lit edge of the ground, what lies under it, and what is strewn in there. */
  ground: readonly [edge: string, top: string, soil: string, speck: string];
  /**
   * The deep colour carries an alpha, since it is laid over ground that is already drawn.
   */
  water?: readonly [edge: string, deep: string];
  /**
   * Names for part, which throws on one that no sheet draws. A name listed twice is planted twice.
   */
  plants: readonly string[];
}

/**
 * The satisfies check holds each entry to Land and yet keeps the keys, from which LandName is
 * made; a plain annotation would widen them to string.
 */
const lands = {
  plains: {
    sky: ['#4a9bea', '#63abee', '#7fbcf2', '#a9d6f8', '#cfe9fb'],
    light: 'sun',
    clouds: '#ffffff',
    hills: ['#8fc7a0', '#63a86a'],
    ground: ['#b5ec9a', '#6cc349', '#93694a', '#6d4b32'],
    plants: ['tree', 'tree', 'poppy'],
  },
  forest: {
    sky: ['#5aa6d8', '#7cbbe0', '#a3d1e6', '#cbe6ec'],
    clouds: '#ffffffcc',
    hills: ['#5f9a86', '#3d7a5c', '#2c5f45'],
    ground: ['#8fd06a', '#3c8527', '#93694a', '#6d4b32'],
    plants: ['tree', 'spruce', 'tree'],
  },
  snow: {
    sky: ['#7fa9d6', '#a2c1e2', '#c6d9ec', '#e3edf6'],
    light: 'sun',
    hills: ['#b9c9dc', '#d5e0ec'],
    ground: ['#ffffff', '#e6eef6', '#93694a', '#6d4b32'],
    plants: ['spruce', 'spruce'],
  },
  desert: {
    sky: ['#58a8e0', '#8cc4e6', '#c3ddd9', '#f2e2b8'],
    light: 'sun',
    hills: ['#e6c48a', '#d9ad6a'],
    ground: ['#fff0c0', '#ecd293', '#d9b36c', '#c99a5e'],
    plants: ['cactus', 'cactus'],
  },
  ocean: {
    sky: ['#4a9bea', '#7fbcf2', '#b6dcf8', '#dff0fb'],
    light: 'sun',
    clouds: '#ffffff',
    hills: ['#7fb6c9'],
    ground: ['#ecd293', '#d9b36c', '#93694a', '#6d4b32'],
    water: ['#a9e2ff', '#2a63abcc'],
    plants: ['tree'],
  },
  night: {
    sky: ['#0e1230', '#171c44', '#232a5c', '#343c78'],
    light: 'moon',
    hasStars: true,
    hills: ['#232c4c', '#1b2440'],
    ground: ['#5f8f78', '#2f5a4a', '#4a3a44', '#35292f'],
    plants: ['spruce', 'tree'],
  },
  mushrooms: {
    sky: ['#8a7fc0', '#ab9fd2', '#cbc1e2', '#e6ddf0'],
    clouds: '#ffffffaa',
    hills: ['#9b8fb4', '#7d7299'],
    ground: ['#cfc4dc', '#8f8399', '#93694a', '#6d4b32'],
    plants: ['giantMushroom', 'giantMushroom'],
  },
  badlands: {
    sky: ['#4f9ad6', '#8fbfdc', '#d6cdb8', '#f0c98f'],
    light: 'sun',
    hills: ['#d98a56', '#b9603a', '#9a4a2e'],
    ground: ['#f0a868', '#c96a3c', '#a9502f', '#e0b080'],
    plants: ['cactus'],
  },
  cave: {
    sky: ['#26272b', '#2c2d32', '#333439', '#3a3b40'],
    hills: ['#46474d', '#55565c'],
    ground: ['#9a9ca2', '#77797f', '#5d5f65', '#494b50'],
    plants: [],
  },
  nether: {
    sky: ['#2a0d10', '#401316', '#5c1a1a', '#7c261c'],
    hills: ['#4a1518', '#6b1f1f'],
    ground: ['#c9574a', '#8a2f2c', '#6b2224', '#4f181a'],
    water: ['#ffe27a', '#e8702acc'],
    plants: [],
  },
  void: {
    sky: ['#0a0812', '#100d1c', '#171229', '#1f1836'],
    hasStars: true,
    hills: [],
    ground: ['#e6e4b8', '#cfcc98', '#b3b07c', '#97945f'],
    plants: [],
  },
} satisfies Readonly<Record<string, Land>>;

export type LandName = keyof typeof lands;

/** A line of steps, up to `rise` pixels high, that changes every `span` pixels. */
function slope(seed: number, x: number, span: number, rise: number): number {
  // Blends the noise of the two nearest marks: x 35 with a span of 28 lies a quarter of the way
  // from mark 1 to mark 2, so it takes three quarters of the first and one quarter of the second.
  const step = Math.floor(x / span);
  const share = (x % span) / span;
  const height = noise(seed, step) * (1 - share) + noise(seed, step + 1) * share;
  // Halving before the rounding and doubling after it leaves only even heights: a rise of 5.76 at
  // height 0.6 gives round(1.728) * 2 = 4. Near height 1 it gives 6, slightly more than rise.
  return Math.round((height * rise) / 2) * 2;
}

export interface View {
  width?: number;
  height?: number;
  seed?: number;
  /** Height of the ground as a share of the picture. */
  level?: number;
  /** Drawings on the ground: their middle as a share of the width, and how far they float above it. */
  props?: readonly (readonly [drawing: string | Picture, middle: number, above?: number])[];
  hasPlants?: boolean;
}

function drawSky(picture: Picture, { sky, light, hasStars = false, clouds }: Land, seed: number): void {
  const { width, height } = picture;
  sky.forEach((color, band) => {
    // Each band is filled down to the bottom and the next one covers its lower part, so rounding
    // can leave no gap. Five colours on 72 rows start at rows 0, 11, 22, 32 and 43.
    const top = Math.round((band * height * 0.75) / sky.length);
    fill(picture, [0, top, width, height - top], color);
  });
  if (light) {
    // Keeps the light between 15 and 80 percent of the width, which is column 19 to 102 of 128.
    const left = Math.round(width * (0.15 + noise(seed, 90) * 0.65));
    const top = Math.round(height * 0.1);
    fill(picture, [left - 2, top - 2, 12, 12], '#ffffff44');
    fill(picture, [left, top, 8, 8], light === 'sun' ? '#fff6c0' : '#e6e8eb');
  }
  for (let star = 0; hasStars && star < width / 4; star++) {
    const left = Math.floor(noise(seed, 200 + star) * width);
    paint(picture, left, Math.floor(noise(seed, 400 + star) * height * 0.6), '#ffffffaa');
  }
  for (let cloud = 0; clouds && cloud < width / 40; cloud++) {
    // A cloud may begin up to 8 pixels left of the picture, so that some are cut by the edge.
    const left = Math.floor(noise(seed, 50 + cloud) * width) - 8;
    const top = Math.floor(height * (0.08 + noise(seed, 60 + cloud) * 0.25));
    fill(picture, [left, top, 22, 4], clouds);
    fill(picture, [left + 6, top - 2, 10, 2], clouds);
  }
}

function drawHills(picture: Picture, { hills }: Land, seed: number, level: number): void {
  const { width, height } = picture;
  hills.forEach((color, row) => {
    // Each nearer row starts 9 percent of the height lower, or it would hide the one behind it. At
    // level 0.3 and 72 rows the bases are 38.88, 32.4 and 25.92 pixels high, before the slope is
    // added.
    const base = height * (level + 0.24 - row * 0.09);
    for (let x = 0; x < width; x++) {
      const top = Math.round(height - base - slope(seed + row * 13, x, 22 - row * 4, height * 0.22));
      fill(picture, [x, top, 1, height - top], color);
    }
  });
}

function drawGround(picture: Picture, { ground }: Land, seed: number, surface: (x: number) => number): void {
  const [edge, turf, soil, speck] = ground;
  for (let x = 0; x < picture.width; x++) {
    const top = surface(x);
    fill(picture, [x, top, 1, picture.height - top], soil);
    // Specks begin below the deepest turf, which is 4 pixels. Since slope is even, the tops of all
    // columns are odd or even together, so two columns that share x >> 1 get their specks on the
    // same rows, as blocks of 2 by 2.
    for (let y = top + 4; y < picture.height; y += 2)
      if (noise(seed + 5, (x >> 1) * 97 + y) < 0.25) fill(picture, [x, y, 1, 2], speck);
    fill(picture, [x, top, 1, 3 + (noise(seed, (x >> 1) + 500) < 0.4 ? 1 : 0)], turf);
    paint(picture, x, top, edge);
  }
}

function drawWater(picture: Picture, { water }: Land, seed: number, level: number): void {
  if (!water) return;
  const { width, height } = picture;
  const [edge, deep] = water;
  // With a level above 0 this lies below the flat ground line: at 0.3 and 72 rows the water starts
  // at row 55 and the ground at row 50 or higher, so a strip of shore stays dry.
  const top = Math.round(height * (1 - level * 0.8));
  fill(picture, [0, top, width, height - top], deep);
  // Four neighbouring columns share one number, which breaks the bright edge into dashes.
  for (let x = 0; x < width; x++) if (noise(seed, (x >> 2) + 800) < 0.6) paint(picture, x, top, edge);
}

/** A piece of the world, seen from the side. */
export function drawLandscape(
  name: LandName,
  { width = 128, height = 72, seed = 1, level = 0.3, props = [], hasPlants = true }: View = {},
): Picture {
  const land: Land = lands[name];
  const picture = blank(width, height);
  const surface = (x: number) => Math.round(height * (1 - level)) - slope(seed + 99, x, 28, height * 0.08);
  const put = (drawing: Picture, middle: number, above = 0) => {
    const left = middle - Math.floor(drawing.width / 2);
    // The added 1 sets the lowest row of the drawing on the surface row itself. Only the height at
    // the middle counts, so a wide drawing may overhang a slope.
    lay(picture, left, surface(middle) - drawing.height - above + 1, drawing);
  };
  drawSky(picture, land, seed);
  drawHills(picture, land, seed, level);
  if (hasPlants)
    land.plants.forEach((plant, place, { length }) => {
      // Each plant keeps to the middle 60 percent of its own share of the width: the first of
      // three on 128 columns stands between 9 and 34.
      put(part(plant), Math.round(width * ((place + 0.2 + noise(seed, 70 + place) * 0.6) / length)));
    });
  // Drawn after the plants, to cover their roots, and before the props, which stand in front of
  // it.
  drawGround(picture, land, seed, surface);
  for (const [drawing, middle, above] of props)
    put(typeof drawing === 'string' ? part(drawing) : drawing, Math.round(width * middle), above);
  drawWater(picture, land, seed, level);
  return picture;
}
