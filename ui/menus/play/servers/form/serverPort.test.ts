/*
 * Checks `correctPort` around its limits: undefined means that the text may stay, anything else is
 * the port replacing it.
 */
import { expect, test } from 'vitest';
import { correctPort } from './serverPort';

test.each([
  ['0', undefined],
  ['0019132', undefined],
  ['65535', undefined],
  ['65536', '65535'],
  ['99999999999999999999', '65535'],
  ['', '19132'],
  ['-1', '19132'],
  ['80a', '19132'],
  ['8.0', '19132'],
  [' 80', '19132'],
  ['٨٠', '19132'],
])('port "%s" becomes %s', (text, port) => {
  expect(correctPort(text)?.[0]).toBe(port);
});
