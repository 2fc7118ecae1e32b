/*
 * Checks that keys without a text become words, a title taking its parent's name, and that `%s`
 * takes a parameter.
 */
import { expect, test } from 'vitest';
import { textOf } from './texts';

test.each([
  ['kwui.Velkors.PDP.buyButtonCore', [], 'Buy button core'],
  ['kwui.EditWorld.saveTemplateModal.title', [], 'Save template modal'],
  ['kwui.Worlds.worldCount', ['3'], 'World count 3'],
  ['kwui.BaseTextField.hint', ['Name'], 'Type to change Name'],
])('%s with %j says "%s"', (key, parameters, text) => {
  expect(textOf(key, parameters)).toBe(text);
});
