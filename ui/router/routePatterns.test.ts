/*
 * Runs route patterns in both directions: matching paths against them and filling values into
 * them. The table pairs a pattern and a path with the expected parameters, or with false for no
 * match. The last test writes awkward values with `path` and reads them back.
 */
import { expect, test } from 'vitest';
import { compileRoutePattern, decodePathValue, fillRoutePattern, path } from './routePatterns';

test.each([
  ['/play/:tab/:id?/:type?', '/play/servers', { tab: 'servers' }],
  ['/play/:tab/:id?/:type?', '/play/servers/7/local', { tab: 'servers', id: '7', type: 'local' }],
  ['/play/:tab/:id?/:type?', '/play/servers/7/local/edit', false],
  ['/play/:tab/:id?/:type?', '/play/velkors/', { tab: 'velkors' }],
  ['/play/:tab/:id?/:type?', '/play/', false],
  ['/new-player-path', '/new-player-path/mode', false],
  ['/achievements/:tab?', '/achievements', {}],
  ['/achievements/:tab?', '/achievements/', {}],
  ['/edit/:id/general', '/edit/a%20b/general', { id: 'a%20b' }],
  ['/items/:name[:index]', '/items/furnace_input[12]', { name: 'furnace_input', index: '12' }],
  ['/items/:name[:index]', '/items/furnace_input', false],
  ['/a.b', '/a-b', false],
  ['/', '/', {}],
  ['/', '', false],
])('%s against %s', (pattern, pathname, params) => {
  // False stays false; parameters, even an empty set, are wrapped the way a match holds them.
  expect(compileRoutePattern(pattern)(pathname)).toEqual(params && { params });
});

test('a target takes over the values as they are, and no slash for a missing one', () => {
  // '$&' would insert the matched text if it were a plain replacement string; returned from a
  // function, it stays literal.
  expect(fillRoutePattern('/edit/:id/:tab?/:page?', { id: '$&%20', page: '2' })).toBe('/edit/$&%20/2');
});

test('values in a path come back whole, and ordinary ones stay readable', () => {
  const id = 'a/b?c#100%';
  const query = 'Fish & chips + peas';
  const written = path`/world/${id}?name=${query}&count=${3}`;
  // Splits at the right place because the id's own '?' has been written as '%3F'.
  const [pathname = '', search] = written.split('?');
  expect(decodePathValue(String((compileRoutePattern('/world/:id')(pathname) || null)?.params.id))).toBe(id);
  expect(new URLSearchParams(search).get('name')).toBe(query);
  // Before a '?', '&' and '+' have no special meaning and stay unescaped.
  expect(path`/world/${'x=Å [1]&+'}`).toBe('/world/x=Å [1]&+');
  // A lone '%' is no valid escape, so decoding throws and the text is returned unchanged.
  expect(decodePathValue('100%')).toBe('100%');
});
