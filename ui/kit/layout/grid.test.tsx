/*
 * Checks in a real browser where the grid puts its columns, since only real layout shows wrapping,
 * gutters and hidden cells. `layOut` sets the window's width, renders three columns and gives back
 * one triple of left edge, width and line for each. The table runs it on both sides of each
 * breakpoint, and the last test looks at heights instead.
 */
import { afterAll, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from '#runtime/renderer/render';
import { frames } from '../../../host/testing/time';
import { Grid, type GridProps } from './grid';

afterAll(() => page.viewport(1280, 720));

/** Left edge and width of each cell's content, and its line, in a page as wide as the window. */
async function layOut(width: number, props: GridProps) {
  await page.viewport(width, 720);
  // the window tells its new size before the next frame
  await frames();
  // One rem is 10px here, so limits in rem are easy to read as pixels: a `maxWidth` of 60 is
  // 600px, and a `narrowBreakpointWidth` of 128 is 1280px, just above a window of 1279.
  document.documentElement.style.fontSize = '10px';
  document.body.style.cssText = 'margin: 0; --base2Scale: 2px; --base2ScaleNeg: -2px';
  const root = document.body.appendChild(document.createElement('div'));
  const cell = <fast-div data-testid="cell" style={{ height: '10px' }} />;
  const unmount = render(
    <Grid {...props}>
      <Grid.Row>
        <Grid.Column wideSize={4} narrowSize={8}>
          {cell}
        </Grid.Column>
        <Grid.Column wideSize={8} narrowSize={4}>
          {cell}
        </Grid.Column>
        <Grid.Column wideSize={0} narrowSize={4}>
          {cell}
        </Grid.Column>
      </Grid.Row>
    </Grid>,
    root,
  );
  // Cells are 10px high and the body has no margin, so the top edge divided by 10 is the number of
  // the line, from 0.
  const cells = [...root.querySelectorAll('[data-testid="cell"]')].map((element) => {
    const box = element.getBoundingClientRect();
    return [Math.round(box.left), Math.round(box.width), box.top / 10];
  });
  unmount();
  root.remove();
  return cells;
}

/**
 * An element with `display: none` has an empty box at the origin.
 */
const hidden = [0, 0, 0];
test.each<[string, number, GridProps, number[][]]>([
  ['wide', 1280, {}, [[24, 400, 0], [440, 816, 0], hidden]],
  ['wide, gutters stay', 1280, { noGutters: true }, [[24, 400, 0], [440, 816, 0], hidden]],
  ['wide, with short rows', 1280, { maxWidth: 60 }, [[348, 184, 0], [548, 384, 0], hidden]],
  ['middle', 1279, {}, [[16, 410, 0], [434, 829, 0], hidden]],
  ['middle without gutters', 1279, { noGutters: true }, [[0, 426, 0], [426, 853, 0], hidden]],
  ['still middle', 700, {}, [[16, 217, 0], [241, 443, 0], hidden]],
  [
    'narrow',
    699,
    {},
    [
      [8, 683, 0],
      [8, 339, 1],
      [351, 339, 1],
    ],
  ],
  [
    'narrow by its own limit',
    1279,
    { narrowBreakpointWidth: 128 },
    [
      [8, 1263, 0],
      [8, 629, 1],
      [641, 629, 1],
    ],
  ],
])('a %s grid', async (_name, width, props, expected) => {
  expect(await layOut(width, props)).toEqual(expected);
});

// The box is 300px high and the first row takes 50, so 250 are left for the list, which has to
// scroll its 1000px instead of growing.
test('a row that takes the rest of the height keeps high content inside', () => {
  const root = document.body.appendChild(document.createElement('div'));
  root.style.cssText = 'display: flex; height: 300px';
  const unmount = render(
    <Grid>
      <Grid.Row>
        <fast-div style={{ height: '50px' }} />
      </Grid.Row>
      <Grid.Row fullHeight>
        <Grid.Column wideSize={12}>
          <fast-div data-testid="list" style={{ overflow: 'auto' }}>
            <fast-div style={{ height: '1000px' }} />
          </fast-div>
        </Grid.Column>
      </Grid.Row>
    </Grid>,
    root,
  );
  expect(root.querySelector('[data-testid="list"]')?.clientHeight).toBe(250);
  unmount();
  root.remove();
});
