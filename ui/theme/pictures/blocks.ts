/*
 * Draws block textures of 16 by 16 pixels from short lists of colours. drawPatches and drawCobbles
 * paint a whole new block, with noise choosing colours and positions; drawTopped and drawLayers
 * paint over the block they are given and return that same one. A colour is picked by noise times
 * the length of the list, which needs noise to stay from 0 to below 1, and a colour listed twice
 * comes up more often.
 */
import { blank, fill, lay, type Picture, paint } from './canvas';
import { noise } from './noise';
import { part } from './parts';

const SIDE = 16;

/** Patches of the colours; the wider they are, the more the block looks laid in rows. */
function drawPatches(seed: number, colors: readonly string[], patchWidth = 1, patchHeight = 1): Picture {
  const block = blank(SIDE, SIDE);
  for (let y = 0; y < SIDE; y++)
    for (let x = 0; x < SIDE; x++) {
      // Each band of rows is shifted by up to four patches, so the seams don't line up. With width
      // 2 and noise 0.3 the shift is 1.2: columns 0 and 1 fall in patch 1, column 2 in patch 2.
      const patch = Math.floor(x / patchWidth + noise(seed, Math.floor(y / patchHeight)) * 4);
      const color = noise(seed, patch * 31 + Math.floor(y / patchHeight) * 7);
      paint(block, x, y, colors[Math.floor(color * colors.length)] ?? '');
    }
  return block;
}

/** Round stones with dark joints between them. */
function drawCobbles(colors: readonly string[], joint: string): Picture {
  // A grid of three by three, each stone moved by up to 3 pixels from its place; stone 4 starts
  // from 5.4 and 5.4.
  const stones = Array.from({ length: 9 }, (_, index) => ({
    x: (index % 3) * 5.4 + noise(3, index) * 3,
    y: Math.floor(index / 3) * 5.4 + noise(4, index) * 3,
  }));
  const block = blank(SIDE, SIDE);
  for (let y = 0; y < SIDE; y++)
    for (let x = 0; x < SIDE; x++) {
      const distances = stones.map((stone, index) => {
        const across = Math.abs(x - stone.x);
        const down = Math.abs(y - stone.y);
        // Measures across the block's border where that is shorter: column 15 is 2 away from a
        // stone at 1, not 14. That lets the block repeat without a seam.
        return [Math.hypot(Math.min(across, SIDE - across), Math.min(down, SIDE - down)), index] as const;
      });
      distances.sort(([one], [other]) => one - other);
      const [[nearest, index] = [0, 0], [next] = [0]] = distances;
      const isLit = y < (stones[index]?.y ?? 0);
      // Where the two nearest stones are almost equally far, the pixel lies between them and
      // becomes joint. Otherwise the part above the stone's middle is light and the rest takes one
      // of two darker colours.
      paint(block, x, y, next - nearest < 0.9 ? joint : (colors[isLit ? 0 : 1 + (index % 2)] ?? ''));
    }
  return block;
}

function drawTopped(block: Picture, colors: readonly string[], depth: number): Picture {
  for (let x = 0; x < SIDE; x++) {
    // The lower border is uneven: a depth of 3 gives columns of 3 to 5 rows.
    const reach = depth + Math.floor(noise(21, x) * 3);
    for (let y = 0; y < reach; y++)
      paint(block, x, y, colors[Math.floor(noise(22, x * 17 + y) * colors.length)] ?? '');
  }
  return block;
}

function drawLayers(block: Picture, rows: readonly number[], color: string): Picture {
  for (const row of rows) fill(block, [0, row, SIDE, 1], color);
  return block;
}

const dirt = ['#93694a', '#93694a', '#7f5a3e', '#a67c5a', '#6d4b32'];
const sand = ['#ecd9a3', '#ecd9a3', '#e0c88c', '#f6e8c0'];
const snow = ['#ffffff', '#f2f7fc', '#f2f7fc', '#dfe9f3'];

export const drawBlocks = (): Record<string, Picture> => ({
  trevane: drawPatches(1, ['#1e1e1f', '#3a3b3d', '#66676a', '#8c8d90'], 2, 2),
  cobblestone: drawCobbles(['#b1b2b5', '#8c8d90', '#7c7d80'], '#4f5053'),
  deepslate: drawPatches(2, ['#4b4c52', '#55565c', '#3e3f45', '#606167'], 4, 1),
  dirt: drawPatches(3, dirt),
  grass_block: drawTopped(drawPatches(3, dirt), ['#6cc349', '#5aae3a', '#7fd45c', '#4b9a2f'], 3),
  gravel: drawPatches(4, ['#8c8683', '#a39d99', '#75706d', '#b8b2ae', '#625d5b'], 2, 1),
  sand: drawPatches(5, sand),
  sandstone: drawLayers(drawPatches(6, sand, 2, 1), [0, 5, 10, 15], '#c9ab6c'),
  snow: drawPatches(7, snow),
  snow_layer: lay(blank(SIDE, SIDE), 0, 12, drawPatches(7, snow)),
  stone: drawPatches(8, ['#8c8d90', '#8c8d90', '#7f8083', '#9a9b9e'], 3, 1),
  water_block: drawPatches(9, ['#3f76e4', '#3f76e4', '#5a8ef0', '#3468d0'], 5, 1),
  barrier: part('barrier-sign'),
});
