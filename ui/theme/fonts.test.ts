/*
 * Reads the raw font stylesheet and checks that no pair of face and weight lacks a file whose name
 * has "-latin-" followed by a digit.
 */
import { expect, test } from 'vitest';
import sheet from './fonts.css?raw';

test('every weight of a face has the Latin letters', () => {
  const faces = [...sheet.matchAll(/font-family: "(.*?)";\s*font-weight: (.*?);\s*src: url\("(.*?)"/g)];
  const named = (isMeant: (file: string) => boolean) =>
    new Set(faces.flatMap(([, name, weight, file = '']) => (isMeant(file) ? [`${name} ${weight}`] : [])));
  expect(named((file) => /-latin-\d/.test(file))).toEqual(named(() => true));
  // Two empty sets would also be equal, so a pattern that matched nothing must fail here.
  expect(faces.length).toBeGreaterThan(8);
});
