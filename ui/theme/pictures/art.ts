import artParts from './artParts.txt?raw';
import { blank, type Picture, paint, readSheet, stamp } from './canvas';

const { palette, drawings } = readSheet(artParts);

/** A drawing, the middle of its foot, and how far it floats above the ground. */
type Prop = readonly [name: string, middle: number, above?: number];

/** An island of grass with things on it. */
function drawIsland(width: number, height: number, ground: number, props: readonly Prop[]): Picture {
  const picture = blank(width, height);
  const edge = 6;
  for (let x = edge; x < width - edge; x++) {
    const inward = Math.min(x - edge, width - edge - 1 - x);
    const depth = Math.min(height - ground, 3 + Math.floor(inward / 4) + ((x * 7) % 3));
    const grass = 2 + ((x * 5) % 3 === 0 ? 1 : 0);
    for (let down = 0; down < depth; down++) {
      const soil = (x * x + down * 11) % 9 < 2 ? 'K' : 'k';
      const color = down === 0 ? 'h' : down < grass ? 'g' : down === grass ? 'G' : soil;
      paint(picture, x, ground + down, palette[color] ?? '');
    }
  }
  for (const [name, middle, above = 0] of props) {
    const rows = drawings[name] ?? [];
    stamp(
      picture,
      middle - Math.floor((rows[0]?.length ?? 0) / 2),
      ground - above - rows.length,
      rows,
      palette,
    );
  }
  return picture;
}

const scenes: Readonly<Record<string, readonly Prop[]>> = {
  'no-internet-art': [
    ['tree', 22],
    ['tower', 62],
    ['cloud', 96, 14],
    ['cross', 96, 15],
  ],
  error: [
    ['tree', 24],
    ['robot', 64],
    ['warning', 98],
  ],
  'online-safety-child': [
    ['tree', 104],
    ['child', 40],
    ['shield', 68, 4],
    ['lock', 68, 10],
  ],
  'online-safety-adult': [
    ['tree', 104],
    ['adult', 40],
    ['shield', 68, 4],
    ['lock', 68, 10],
  ],
  'signed-out-art': [
    ['tree', 24],
    ['gate', 64],
    ['adult', 96],
  ],
  'parental-online-safety': [
    ['adult', 30],
    ['child', 46],
    ['shield', 74, 4],
    ['lock', 74, 10],
    ['tree', 106],
  ],
  'online-safety': [
    ['tree', 24],
    ['shield', 64, 4],
    ['check', 64, 11],
    ['adult', 98],
  ],
  'generic-empty': [
    ['tree', 26],
    ['emptyChest', 66],
  ],
};

export const drawArt = (): Record<string, Picture> => ({
  ...Object.fromEntries(
    Object.entries(scenes).map(([name, props]) => [name, drawIsland(128, 48, 38, props)]),
  ),
  'under-construction-art-cropped': drawIsland(130, 36, 28, [
    ['tree', 20],
    ['cone', 40],
    ['barrier', 66],
    ['cone', 92],
    ['robot', 112],
  ]),
});
