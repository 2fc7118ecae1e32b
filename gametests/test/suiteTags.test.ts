/*
 * Requires a suite tag in last place, apart from one class and one test; a test without tags
 * counts as astray too.
 */
import { expect, it } from 'vitest';
import { gameTests } from './packs';

it('ends the tags of every test with its suite', () => {
  const astray = gameTests
    .map(({ registration }) => registration)
    .filter(({ className, testName }) => className !== 'zq_mining' && testName !== 'get_components')
    .filter(({ tags }) => !tags.at(-1)?.startsWith('suite:'))
    .map(({ testName }) => testName);
  expect(astray).toEqual([]);
});
