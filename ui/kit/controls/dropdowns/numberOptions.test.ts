/*
 * Checks the texts and the aliases that numbering gives to a list of two options, with and without
 * a stem.
 */
import { expect, test } from 'vitest';
import { numberOptions } from './numberOptions';

test('options know their places, and keep aliases of their own', () => {
  const options = [
    { value: 0, label: 'All', gamepadAlias: 'all' },
    { value: 3, label: 'Featured' },
  ];
  const describe = (place: string[]) => place.join(' of ');
  expect(
    numberOptions(options, describe).map(({ enumeration, gamepadAlias }) => [enumeration, gamepadAlias]),
  ).toEqual([
    ['1 of 2', 'all'],
    ['2 of 2', undefined],
  ]);
  // A stem replaces the alias 'all' too, since the numbered alias is spread after the option's own
  // fields.
  expect(numberOptions(options, describe, 'filter-').map(({ gamepadAlias }) => gamepadAlias)).toEqual([
    'filter-1',
    'filter-2',
  ]);
});
