/*
 * Runs each test over the whole enum and compares names, so that a platform wrongly in or out of a
 * group shows up by name.
 */
import { expect, test } from 'vitest';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { canOpenWebLinks, isConsolePlatform, isKeyboardPlatform } from './platforms';

/**
 * A numeric enum also maps its numbers back to names, so its values hold both; only the numbers
 * are platforms.
 */
const platforms = Object.values(Platform).filter((value) => typeof value === 'number');

test.each([
  ['are consoles', isConsolePlatform, 'ZELL NX_HANDHELD PS4 NX_TV PS5'],
  ['have a keyboard', isKeyboardPlatform, 'DXA DOV32'],
  ['open web links', canOpenWebLinks, 'IOS GOOGLE DXA ZELL DOV32 MACOS'],
])('which platforms %s', (_, is, names) => {
  expect(platforms.filter(is).map((platform) => Platform[platform])).toEqual(names.split(' '));
});
