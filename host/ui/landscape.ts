/** In blocks; each is a few pixels wide, so that it can have some grain. */
const SIZE = { width: 64, height: 36 };
const GRAIN = 4;

const colors = {
  sun: ['#fff0bd'],
  leaves: ['#3f7d32', '#4b9140', '#356b2a'],
  wood: ['#6b4a2b', '#7a5633'],
  grass: ['#6dab45', '#7cba50', '#5f9a3c'],
  earth: ['#8a6243', '#7b5639', '#966c4b'],
  stone: ['#7d7f83', '#8a8c90', '#707276'],
} as const;

const surface = (x: number) => Math.round(21 + 2.4 * Math.sin(x / 7) + 1.6 * Math.sin(x / 3.1 + 2));
const trees = [9, 23, 47, 58];

function blockAt(x: number, y: number): keyof typeof colors | undefined {
  const ground = surface(x);
  if (y > ground + 3) return 'stone';
  if (y > ground) return 'earth';
  if (y === ground) return 'grass';
  if (x >= 49 && x < 53 && y >= 4 && y < 8) return 'sun';
  for (const tree of trees) {
    const height = surface(tree) - y;
    if (x === tree && height <= 3) return 'wood';
    if (Math.abs(x - tree) <= (height < 6 ? 2 : 1) && height > 2 && height < 7) return 'leaves';
  }
  return undefined;
}

/** From 0 to 1, scattered, and the same on every start. */
function speckle(x: number, y: number): number {
  const noise = Math.abs(Math.sin(x * 12.9898 + y * 78.233)) * 43_758.5453;
  return noise - Math.floor(noise);
}

/** The picture of a little world of blocks, for the screens of the page to stand over. */
export function drawLandscape(): string {
  const canvas = document.createElement('canvas');
  canvas.width = SIZE.width * GRAIN;
  canvas.height = SIZE.height * GRAIN;
  const context = canvas.getContext('2d') as CanvasRenderingContext2D;
  for (let x = 0; x < canvas.width; x += 1)
    for (let y = 0; y < canvas.height; y += 1) {
      const block = blockAt(Math.floor(x / GRAIN), Math.floor(y / GRAIN));
      if (!block) continue;
      const shades = colors[block];
      context.fillStyle = shades[Math.floor(speckle(x, y) * shades.length)] as string;
      context.fillRect(x, y, 1, 1);
    }
  return `url("${canvas.toDataURL()}")`;
}
