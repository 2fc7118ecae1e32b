/*
 * Draws islands of grass with props on them, as pictures for empty pages, errors and the like.
 * drawIsland paints the ground column by column and then lays the props in their listed order, so
 * a later one covers an earlier one: a lock has to follow its shield. drawArt draws each scene of
 * the table once, gives it to every name in its key and adds two scenes with sizes of their own.
 * The ground varies by arithmetic on the coordinates, so it comes out the same on every run.
 */
import { blank, lay, type Picture, paint } from './canvas';
import { part } from './parts';

/** A drawing, the middle of its foot, and how far it floats above the ground. */
type Prop = readonly [drawing: string | Picture, middle: number, above?: number];

/**
 * From the top of the island down: one row of edge, then turf, one row of shadow, and soil with
 * specks of stones.
 */
const [edge, turf, shadow, soil, stones] = ['#b5ec9a', '#6cc349', '#3c8527', '#93694a', '#6d4b32'];

/** An island of grass with things on it. */
function drawIsland(width: number, height: number, ground: number, props: readonly Prop[]): Picture {
  const picture = blank(width, height);
  const margin = 6;
  for (let x = margin; x < width - margin; x++) {
    // Distance to the nearer end, 0 at both: in a width of 128 the ground runs from column 6 to
    // column 121.
    const inward = Math.min(x - margin, width - margin - 1 - x);
    // The island gets thicker towards its middle, with a ragged underside, but never leaves the
    // picture. With height 48 and ground 38, column 6 is 3 deep, while column 64 would be 3 + 14 +
    // 1 = 18 and is held to 10.
    const depth = Math.min(height - ground, 3 + Math.floor(inward / 4) + ((x * 7) % 3));
    // Every third column has its turf one row deeper, so the border to the soil isn't a straight
    // line.
    const grass = 2 + ((x * 5) % 3 === 0 ? 1 : 0);
    for (let down = 0; down < depth; down++) {
      // Two of the nine remainders give a stone. Column 7 at depth 3 has 49 + 33 = 82, remainder
      // 1, a stone; column 64 has 4129, remainder 7, soil.
      const earth = (x * x + down * 11) % 9 < 2 ? stones : soil;
      paint(
        picture,
        x,
        ground + down,
        down === 0 ? edge : down < grass ? turf : down === grass ? shadow : earth,
      );
    }
  }
  for (const [drawing, middle, above = 0] of props) {
    const prop = typeof drawing === 'string' ? part(drawing) : drawing;
    // A prop's lowest row lies just above the ground row: with ground 38 it is row 37, and row 23
    // when the prop floats by 14. Rows that reach above the picture are cut off, since painting
    // outside does nothing.
    lay(picture, middle - Math.floor(prop.width / 2), ground - above - prop.height, prop);
  }
  return picture;
}

/** By the names of the pictures that show them. */
const scenes: Readonly<Record<string, readonly Prop[]>> = {
  'no-internet-art connection_error': [
    ['tree', 22],
    ['tower', 62],
    ['cloud', 96, 14],
    ['redCross', 96, 15],
  ],
  'error ErrorImage generic-error generic-error-art': [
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
  'online-safety-adult blocked-adding-friends-image': [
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
  'parental-online-safety parental-control-block-image': [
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
  'generic-empty GenericEmptyState empty-state-art': [
    ['tree', 26],
    ['emptyChest', 66],
  ],
  'permissions-missing access-denied': [
    ['tree', 24],
    ['gate', 64],
    ['shield', 96, 4],
    ['lock', 96, 10],
  ],
  Parties_Empty: [
    ['balloons', 34],
    ['cake', 64],
    ['balloons', 94],
  ],
  People_Empty: [
    ['adult', 40],
    ['campfire', 66],
    ['tree', 100],
  ],
  'no-followers no-members': [
    ['tree', 26],
    ['campfire', 62],
    ['adult', 88],
    ['question', 104, 24],
  ],
  'invites_empty NoVelkorsInvites': [
    ['tree', 26],
    ['mailbox', 64],
    ['poppy', 92],
  ],
  invites_empty_error: [
    ['tree', 26],
    ['mailbox', 60],
    ['warning', 94],
  ],
  'search-error-image no-filtered-templates': [
    ['tree', 26],
    ['magnifier', 62, 4],
    ['question', 92, 12],
  ],
  'load-error-image gallery-load-error achievements-error': [
    ['robot', 44],
    ['cloud', 84, 14],
    ['redCross', 84, 15],
  ],
  'NoNews empty-list': [
    ['tree', 26],
    ['board', 64],
    ['poppy', 94],
  ],
  NoVelkorsNews: [
    ['fort', 38],
    ['board', 76],
    ['tree', 106],
  ],
  FeedbackEmpty: [
    ['adult', 44],
    ['speech', 66, 18],
    ['tree', 102],
  ],
  'Velkors-Empty': [
    ['fort', 64],
    ['spruce', 96],
    ['cloud', 34, 16],
  ],
  'Velkors-Missing': [
    ['fort', 40],
    ['signpost', 74],
    ['question', 98, 14],
  ],
  'preproduction-access-art-velkors': [
    ['cone', 26],
    ['fort', 54],
    ['barrier', 92],
  ],
  'vazerar-cropped': [
    ['poppy', 30],
    ['dream-vazerar', 62],
    ['warning', 96],
  ],
  'trove-card-promotion-static': [
    ['diamond', 36, 4],
    ['item-chest', 64],
    ['star', 94, 6],
  ],
  'no-content-art': [
    ['spruce', 28],
    ['emptyChest', 64],
    ['signpost', 98],
  ],
  'nintendo-subscription-island': [
    ['house', 38],
    ['adult', 66],
    ['child', 82],
    ['tree', 106],
  ],
  'no-achievements-in-progress': [
    ['tree', 26],
    ['pedestal', 62],
    ['adult', 90],
  ],
  'no-achievements-unlocked': [
    ['tree', 26],
    ['pedestal', 64],
    ['lock', 64, 16],
  ],
  'all-achievements-unlocked': [
    ['star', 32, 6],
    ['pedestal', 64],
    ['trophy', 64, 12],
    ['star', 96, 6],
  ],
  'achievements-on-preview': [
    ['cone', 30],
    ['trophy', 62],
    ['barrier', 94],
  ],
  'nothing-to-see': [
    ['cactus', 36],
    ['signpost', 66],
    ['cactus', 98],
  ],
  'no-showcaseable': [
    ['tree', 26],
    ['easel', 64],
    ['poppy', 94],
  ],
  'store-error': [
    ['tree', 24],
    ['stall', 60],
    ['warning', 96],
  ],
};

/**
 * Names in a key are separated by spaces, so a picture's name can't contain one. If a name stood
 * in two keys, the later scene would win.
 */
export const drawArt = (): Record<string, Picture> => ({
  ...Object.fromEntries(
    Object.entries(scenes).flatMap(([names, props]) => {
      // All names of a key share this one picture, so painting on it under one name would change
      // the others too.
      const island = drawIsland(128, 48, 38, props);
      return names.split(' ').map((name) => [name, island]);
    }),
  ),
  'under-construction-art-cropped': drawIsland(130, 36, 28, [
    ['tree', 20],
    ['cone', 40],
    ['barrier', 66],
    ['cone', 92],
    ['robot', 112],
  ]),
  'no-worlds-yet-art': drawIsland(112, 48, 38, [
    ['tree', 24],
    ['item-grass-block', 54],
    ['item-pickaxe', 78],
  ]),
});
