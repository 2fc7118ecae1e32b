import { expect, it } from 'vitest';
import { parseLayout } from './layout';

it.each([
  ['set glas 0 0 0', 'Line 2: Unknown block "glas"'],
  ['set chest 0 0 0\nitems 0 0 0 dirrt', 'Line 3: Unknown item "dirrt"'],
  ['entity zombi 0 0 0', 'Line 2: Unknown entity "zombi"'],
])('refuses %j', (line, message) => {
  expect(() => parseLayout(`size 1 1 1\n${line}`)).toThrow(message);
});
