/*
 * Holds the drawing code against what the pages use: the image files in the assets folder must
 * have the size of the pictures drawn here, and the border slices of the themes must fit inside
 * them. Both tests share one set of drawings, made when the module loads.
 */
import { expect, test } from 'vitest';
import { type FlatTheme, flattenThemeTokens } from '../variables/flattenTheme';
import { gameplayTheme } from '../variables/gameplayTheme';
import { themeVariables } from '../variables/themeVariables';
import { animations, drawPictures } from './pictures';

const pictures = drawPictures();

test('the browser reads every written picture at the size it was drawn', async () => {
  const files = import.meta.glob<string>('../../assets/*', { query: '?url', import: 'default', eager: true });
  // An animation is measured by its first frame alone.
  const drawn = new Map([
    ...Object.entries(pictures).map(([name, picture]) => [`${name}.png`, picture] as const),
    ...Object.entries(animations).map(([name, { frames }]) => [`${name}.gif`, frames[0]] as const),
  ]);
  await Promise.all(
    [...drawn].map(async ([name, picture]) => {
      // Needs a real browser, as decode is what proves that the file can be read.
      const image = new Image();
      image.src = files[`../../assets/${name}`] ?? '';
      await image.decode().catch(() => expect.fail(`${name} cannot be read`));
      expect([image.naturalWidth, image.naturalHeight], name).toEqual([picture?.width, picture?.height]);
    }),
  );
});

/** The textures of a theme and its modes, each with its slices. */
function slicedTextures(theme: FlatTheme): [name: string, slices: number[]][] {
  // Modes are nested objects, so their textures are gathered by the same function.
  return Object.entries(theme).flatMap(([key, value]) => {
    if (typeof value === 'object') return slicedTextures(value);
    if (!key.endsWith('borderImageSource')) return [];
    const slices =
      String(theme[key.replace(/Source$/, 'Slice')])
        .match(/\d+/g)
        ?.map(Number) ?? [];
    return [[/([^/]+)\.png/.exec(String(value))?.[1] ?? '', slices]];
  });
}

test.each([
  ['menus', themeVariables],
  ['gameplay', gameplayTheme],
])('the frames of the %s theme keep a middle between their slices', (_, theme) => {
  for (const [name, [top = 0, right = 0, bottom = 0, left = 0]] of slicedTextures(
    flattenThemeTokens(theme),
  )) {
    // Strictly greater, because equal would leave no pixel between the slices to stretch: slices
    // of 4 and 4 need a width of at least 9.
    expect(pictures[name]?.width, name).toBeGreaterThan(left + right);
    expect(pictures[name]?.height, name).toBeGreaterThan(top + bottom);
  }
});
