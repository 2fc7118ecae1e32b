import { expect, it } from 'vitest';
import { firstPack, secondPack } from './packs';

/** These run only when asked for by name, or by a tag of their own. */
const OUTSIDE = ['effect_invisibility', 'get_components'];

it('ends the tags of every test with its suite', () => {
  const astray = [...firstPack, ...secondPack]
    .map(({ registration }) => registration)
    .filter(({ className, testName }) => className !== 'zq_mining' && !OUTSIDE.includes(testName))
    .filter(({ tags }) => !tags.at(-1)?.startsWith('suite:'))
    .map(({ testName }) => testName);
  expect(astray).toEqual([]);
});
