/*
 * Draws the player characters as pixel pictures: a shared body drawing is stamped once, then the
 * drawings for a character's styles go over it, coloured from that character's own palette. The
 * drawings and the palette template come from one text sheet, parsed when the module loads.
 * drawFigure gives the whole figure, drawPortrait lays its top square on a coloured ground, and
 * drawCharacters returns both for each id in the table.
 */
import { blank, crop, fill, fillPalette, lay, type Picture, readSheet, shade, stamp } from './canvas';
import characterParts from './characterParts.txt?raw';

const sheet = readSheet(characterParts);

type Style = 'short' | 'long' | 'curly' | 'beard' | 'scarf' | 'cap' | 'bun' | 'braids';

/** From which row of the body each style begins. */
const styleRows: Readonly<Record<Style, number>> = {
  short: -1,
  long: -1,
  curly: -2,
  beard: 6,
  scarf: -1,
  cap: -2,
  bun: -4,
  braids: -1,
};

interface Character {
  /**
   * Stamped in this order, so a later style covers an earlier one where they overlap. Each name is
   * also the name of a drawing in the sheet.
   */
  styles: readonly Style[];
  skin: string;
  hair: string;
  top: string;
  trousers: string;
  /** Of belts, scarves, caps and ribbons. */
  accent: string;
  eyes?: string;
}

/** The characters that new players choose from, by id. */
const characters: Readonly<Record<string, Character>> = {
  ada: {
    styles: ['long'],
    skin: '#f2c9a1',
    hair: '#c8562b',
    top: '#3c8527',
    trousers: '#5a4632',
    accent: '#f5b52e',
    eyes: '#2f6b45',
  },
  bram: {
    styles: ['short', 'beard'],
    skin: '#e0ac82',
    hair: '#5a3a22',
    top: '#c33636',
    trousers: '#35507a',
    accent: '#3a3b3d',
  },
  chidi: {
    styles: ['curly'],
    skin: '#6b4029',
    hair: '#2a1d18',
    top: '#f5b52e',
    trousers: '#2c4a52',
    accent: '#7a2f2a',
  },
  dilys: {
    styles: ['bun'],
    skin: '#eec3a4',
    hair: '#d9d9dc',
    top: '#7345e5',
    trousers: '#3a3b5a',
    accent: '#c58fff',
  },
  emre: {
    styles: ['cap'],
    skin: '#c98e62',
    hair: '#2d2320',
    top: '#e6e8eb',
    trousers: '#4a5a34',
    accent: '#2e6be5',
  },
  freya: {
    styles: ['braids'],
    skin: '#f5d3b3',
    hair: '#f2cc5a',
    top: '#2a63ab',
    trousers: '#6d4b32',
    accent: '#d8403a',
    eyes: '#2a63ab',
  },
  goro: {
    styles: ['short'],
    skin: '#efc59a',
    hair: '#1f2024',
    top: '#3a3b3d',
    trousers: '#66676a',
    accent: '#ff9b2f',
  },
  hana: {
    styles: ['scarf'],
    skin: '#b97b52',
    hair: '#2a1d18',
    top: '#c9574a',
    trousers: '#4a2c40',
    accent: '#2fa89a',
  },
  ivo: {
    styles: ['beard'],
    skin: '#8d5a3b',
    hair: '#8c8d90',
    top: '#2fa89a',
    trousers: '#3a3b3d',
    accent: '#ecc793',
  },
};

const WIDTH = 24;
/**
 * Rows kept free above the body for hair and caps. It matches the smallest value in styleRows: a
 * bun at -4 starts at row 4 - 4 = 0, so a style that begins higher needs a larger value here.
 */
const BODY_TOP = 4;

function drawBody({ styles, skin, hair, top, trousers, accent, eyes = '#4a3324' }: Character): Picture {
  const colors = {
    skin,
    skinShade: shade(skin),
    hair,
    hairShade: shade(hair),
    top,
    topShade: shade(top),
    trousers,
    trousersShade: shade(trousers),
    accent,
    eyes,
    mouth: shade(shade(skin)),
    shoes: '#4f3a2c',
  };
  const palette = fillPalette(sheet.palette, colors);
  const body = sheet.drawings.body ?? [];
  const picture = stamp(blank(WIDTH, BODY_TOP + body.length), 0, BODY_TOP, body, palette);
  // stamp paints into the picture it is given, which is why its result can be dropped here. For
  // bram, short starts at row 3 and beard at row 10.
  for (const style of styles)
    stamp(picture, 0, BODY_TOP + styleRows[style], sheet.drawings[style] ?? [], palette);
  return picture;
}

/** One of the characters, from head to foot. */
export const drawFigure = (id: string): Picture => drawBody(characters[id] as Character);

/** Head and shoulders on a ground in the character's own colour. */
const drawPortrait = (id: string): Picture =>
  lay(
    fill(blank(WIDTH, WIDTH), [0, 0, WIDTH, WIDTH], shade(characters[id]?.accent ?? '')),
    0,
    0,
    crop(drawFigure(id), [0, 0, WIDTH, WIDTH]),
  );

export const drawCharacters = (): Record<string, Picture> =>
  Object.fromEntries(
    Object.keys(characters).flatMap((id) => [
      [`character-doll-${id}`, drawFigure(id)],
      [`character-thumbnail-${id}`, drawPortrait(id)],
    ]),
  );
