/*
 * Checks how the document follows the language: its direction, the address of its first
 * stylesheet, and the order of its fonts. The functions under test look for links in the real
 * document, so the test page's own sheets are parked in a fragment meanwhile and put back
 * afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { applyTextDirection, localeFonts } from './documentLocale';

const root = document.documentElement;
const sheets = document.createDocumentFragment();
beforeEach(() => {
  // the test page has sheets of its own
  sheets.append(...document.querySelectorAll('link[rel="stylesheet"]'));
});
afterEach(() => {
  // The tests' links must go before the parked ones return, or this would remove those as well.
  for (const link of document.querySelectorAll('link')) link.remove();
  document.head.append(sheets);
  root.removeAttribute('dir');
  vi.restoreAllMocks();
});

/**
 * Without an address the link has no href attribute at all, which is the case the second error
 * message is for.
 */
function addSheet(address?: string): HTMLLinkElement {
  const link = document.createElement('link');
  link.rel = 'stylesheet';
  if (address) link.setAttribute('href', address);
  document.head.append(link);
  return link;
}

test('only the first sheet follows the direction, and twice is once', () => {
  const links = [addSheet('data:,page.css'), addSheet('data:,theme.css')];
  const state = (isRtl: boolean) => {
    applyTextDirection(isRtl);
    return [root.getAttribute('dir'), ...links.map((link) => link.getAttribute('href'))];
  };
  expect(state(true)).toEqual(['rtl', 'data:,page.rtl.css', 'data:,theme.css']);
  // The old ".rtl" is taken off before a new one is added, so no "page.rtl.rtl.css" arises.
  expect(state(true)).toEqual(['rtl', 'data:,page.rtl.css', 'data:,theme.css']);
  expect(state(false)).toEqual([null, 'data:,page.css', 'data:,theme.css']);
});

test('a page without a usable sheet keeps its direction and says so', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  applyTextDirection(true);
  addSheet();
  applyTextDirection(true);
  expect(error.mock.calls).toEqual([
    ['No stylesheet link tag found, RTL is not applied'],
    ['Something wrong with style attribute, RTL is not applied'],
  ]);
  expect(root.hasAttribute('dir')).toBe(false);
});

// A bare "ar" and "zh_HK" match no pattern of their own and get the general order; "zh-TW" is read
// as "zh_TW".
test.each([
  ['en_US', 'Noto Sans,Noto Sans SC,Noto Sans TC,Noto Sans JP,Noto Sans KR,Noto Sans AR,'],
  ['zh_HK', 'Noto Sans,Noto Sans SC,'],
  ['ar', 'Noto Sans,Noto Sans SC,'],
  ['ar_SA', 'Noto Sans AR,Noto Sans,'],
  ['ja_JP', 'Noto Sans JP,Noto Sans TC,'],
  ['ko_KR', 'Noto Sans KR,'],
  ['zh_TW', 'Noto Sans TC,'],
  ['zh-TW', 'Noto Sans TC,'],
  ['zh_CN', 'Noto Sans SC,'],
])('locale %s reads %s', (locale, start) => {
  const fonts = localeFonts(locale);
  // The comma that ends each expected start keeps "Noto Sans" from passing for "Noto Sans AR".
  expect(fonts.startsWith(start)).toBe(true);
  expect(fonts.endsWith(',Noto Sans Mongolian,Noto Sans Syriac,Noto Sans TamilSupplement')).toBe(true);
});
